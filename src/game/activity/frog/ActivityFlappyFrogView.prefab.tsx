import {
  Button,
  Countdown,
  HelpButton,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Title,
  Token,
} from "../../../ui/kit"
import { GamePrize } from "../common/parts"

export default (
  <Page background="kit/plain-8/night">
    <Sprite width={1080} height={1800} picture="ui/atlas/festival/land_space" solid />
    <Row top={24} width={700} height={80} justify="between">
      <HelpButton />
      <Title text="Leap, frog, leap!" look="go" width={460} />
      <Sprite name="btnClose" size={72} picture="kit/token-72/danger/x" press={4} />
    </Row>
    <Countdown width={380} top={116} />
    <Sheet look="paper" width={300} height={150} y={330} gap={0}>
      <Label text="Your best flight" size="small" color="warm" />
      <Label name="txtBest" fontSize={72} color="good" height={84} />
    </Sheet>
    <Node width={300} height={300} y={60}>
      <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} y={-120} scale={2.4} />
    </Node>
    <Token name="btnRank" glyph="trophy" look="gold" size={84} x={290} y={330} />
    <GamePrize height={220} bottom={170} />
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={40} />
  </Page>
)
