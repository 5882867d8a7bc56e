import {
  Button,
  Chosen,
  Countdown,
  HelpButton,
  Label,
  List,
  Node,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Token,
  Well,
} from "../../../ui/kit"
import { EventPage } from "../common/parts"

const level = (
  <Node name="itemLevel" width={132} height={150} press={4}>
    <Chosen name="imgSelect" size={132} radius={66} />
    <Sprite name="imgBg" size={112} picture="kit/token-112/teal" />
    <Label name="txtChapter" fontSize={46} on="teal" width={90} y={4} />
    <Sprite name="lock" size={44} x={34} y={-40} picture="kit/token-44/night/padlock" />
  </Node>
)

export default (
  <EventPage title="Hands off our pond!" land="pond" look="teal" rules={false}>
    <HelpButton name="tips" left={16} top={20} />
    <Countdown width={380} top={104} />
    <Skeleton skeleton="figure/beast/beast_mole" width={10} height={10} x={-248} y={-232} scale={1.2} />
    <Skeleton skeleton="figure/beast/beast_crab" width={10} height={10} x={244} y={-232} scale={1.2} />
    <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} y={-280} scale={1.9} />
    <Well look="ink" width={700} height={184} top={180} pad={0}>
      <List name="scroll" row={level} horizontal gap={12} pad={16} />
    </Well>
    <Sprite name="btnChallenge" width={700} height={84} top={376} picture="kit/sheet-28/danger" press={5}>
      <Label text="Endless challenge" size="name" on="danger" width={500} y={3} />
      <Sprite name="imgSelect" size={56} right={20} picture="kit/token-56/gold/tick" active={false} />
    </Sprite>
    <Plain name="about" look="ink" width={660} height={56} radius={20} top={472} opacity={0.85}>
      <Label name="txtAbout" size="small" color="white" width={630} />
    </Plain>
    <Row bottom={140} width={700} height={170} gap={16}>
      <Sheet name="best" look="paper" width={440} height={164} gap={0} pad={[8, 16]}>
        <Label name="txtLevel" size="name" width={400} />
        <Label text="Best score" size="small" color="warm" width={400} />
        <Label name="txtBest" fontSize={52} color="good" width={400} height={62} />
      </Sheet>
      <Sheet name="btnHammer" look="paper" width={240} height={164} gap={0} pad={[8, 16]} press={5}>
        <Sprite name="imgIcon" size={96} />
        <Label text="Hammer" size="small" width={200} />
      </Sheet>
    </Row>
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={28} />
    <Token name="btnTask" glyph="scroll-unfurled" text="Tasks" look="teal" size={80} badge left={28} bottom={36} />
    <Token name="btnHelp" glyph="open-book" text="Guide" look="teal" size={80} right={28} bottom={36} />
  </EventPage>
)
