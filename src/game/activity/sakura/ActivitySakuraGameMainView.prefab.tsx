import {
  Badge,
  Button,
  Countdown,
  HelpButton,
  Label,
  List,
  Node,
  Page,
  Row,
  Sprite,
  Title,
  Well,
} from "../../../ui/kit"
import { GamePrize } from "../common/parts"

const level = (
  <Node name="itemLevel" width={132} height={160} press={4}>
    <Sprite name="imgSelect" size={132} y={4} picture="kit/ring-44/gold" active={false} />
    <Sprite name="imgBg" size={112} y={4} picture="kit/token-112/pink" />
    <Label name="txtChapter" fontSize={46} on="pink" width={90} y={8} />
    <Sprite name="lock" size={44} x={34} y={-36} picture="kit/token-44/night/padlock" />
    <Sprite name="done" size={44} x={34} y={-36} picture="kit/token-44/gold/light-bulb" active={false} />
    <Badge right={8} top={4} active={false} />
  </Node>
)

export default (
  <Page background="">
    <Sprite width={1080} height={1800} picture="ui/atlas/festival/land_blossom" solid />
    <Row top={24} width={700} height={80} justify="between">
      <HelpButton />
      <Title text="Lamps by the pond" look="pink" width={460} />
      <Sprite name="btnClose" size={72} picture="kit/token-72/danger/x" press={4} />
    </Row>
    <Countdown width={380} top={116} />
    <Sprite size={340} y={236} picture="ui/atlas/festival/puzzle" />
    <Well look="ink" width={700} height={192} y={-30} pad={0}>
      <List name="scroll" row={level} horizontal gap={12} pad={16} />
    </Well>
    <GamePrize text="For every lamp lit" height={210} bottom={160} />
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={36} />
  </Page>
)
