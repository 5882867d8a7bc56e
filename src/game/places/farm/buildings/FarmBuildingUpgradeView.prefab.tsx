import {
  Bar,
  Button,
  Icon,
  Label,
  List,
  Node,
  ResourceStrip,
  RichText,
  Row,
  Skeleton,
  Sprite,
  Window,
} from "../../../../ui/kit"
import { OutlinedPrice } from "../../../shared/blocks"
import { SpeedUpPanel } from "../../../shared/hurry/SpeedUpPanel"

const effect = (
  <Sprite name="attr" width={620} height={68} picture="kit/sheet-20/white">
    <Label name="txtName" align="left" left={22} width={290} y={3} />
    <Label name="txtNow" bold align="right" right={178} width={110} y={3} />
    <Icon name="imgUp" glyph="right" size={30} color="go" right={132} y={3} />
    <Label name="txtNext" bold color="good" align="right" right={22} width={94} y={3} />
  </Sprite>
)

export default (
  <Window title="" width={684} gap={16}>
    <Node name="picture" width={640} height={270}>
      <Sprite width={640} height={270} picture="kit/well-24/CDE6A8" />
      <Sprite size={300} picture="kit/rays-300/white" opacity={0.35} />
      <Skeleton name="house" defaultAnimation="idle" y={-74} scale={0.9} />
      <ResourceStrip width={620} top={4} />
      <Row name="level" live width={300} height={48} bottom={4} gap={12}>
        <Label name="txtNow" hug size="name" on="ink" width={110} />
        <Icon name="imgNext" glyph="right" size={32} />
        <Label name="txtNext" hug size="name" on="go" width={110} />
      </Row>
    </Node>
    <Label name="txtDesc" color="soft" width={620} lines={2} />
    <List name="effects" width={636} height={160} row={effect} gap={8} pad={[0, 8]} />
    <Node name="ways" width={640} height={224}>
      <Node name="idle" width={640} height={160}>
        <Row width={420} height={44} top={0} gap={16}>
          <OutlinedPrice name="price" />
          <Sprite size={30} picture="kit/glyph-30/violet/hourglass" />
          <Label name="txtTime" bold color="violet" width={98} align="left" />
        </Row>
        <Button name="btnUpgrade" text="Build" icon="hammer-nails" width={280} bottom={0} />
        <Node name="lock" width={620} height={80} bottom={0}>
          <Sprite size={40} top={0} picture="kit/token-40/disabled/padlock" />
          <RichText name="txtCondition" width={600} align="center" bottom={0} height={34} />
        </Node>
      </Node>
      <Node name="running" width={640} height={224}>
        <Bar name="bar" width={620} height={18} look="violet" top={0} />
        <SpeedUpPanel name="speedUp" width={640} what="Being built" bottom={0} />
      </Node>
      <Label name="txtTop" text="It can't get any better." bold color="good" width={600} />
    </Node>
  </Window>
)
