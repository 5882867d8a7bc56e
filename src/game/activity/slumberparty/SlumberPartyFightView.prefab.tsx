/*
 * Lays out the page of the pillow fight: the boss with its level and health, two reward tracks,
 * and the buttons for one or ten pillows. `SlumberPartyFightView` looks up the named nodes by path
 * and fills them in.
 */
import { Bar, Countdown, Label, List, Node, Plain, Row, Sheet, Sprite } from "../../../ui/kit"
import { Price, Purse } from "../../shared/blocks"
import { EventPage, StepCell } from "../common/parts"
import { party } from "./skin"

/**
 * A reward track with its count and a list that scrolls sideways. At x -176 and 176, two tracks of
 * width 344 leave a gap of 8 in the middle.
 */
const track = (name: string, text: string, x: number) => (
  <Sheet name={name} width={344} height={212} look="paper" radius={32} x={x} bottom={234}>
    <Label text={text} size="small" bold align="left" left={20} top={14} width={230} />
    <Label name="txtCount" size="name" color="warm" align="right" right={20} top={10} width={84} />
    <List name="scroll" width={320} height={140} row={<StepCell />} horizontal gap={4} pad={[8, 0]} bottom={14} />
  </Sheet>
)

/**
 * A throw button with its price below the text. The view writes the price, since it depends on the
 * current round.
 */
const button = (name: string, text: string, look: "go" | "gold", x: number) => (
  <Node name={name} width={280} height={112} x={x} bottom={84} press={5}>
    <Sheet width={280} height={112} look={look} radius={32} />
    <Label text={text} size="name" on={look} width={260} y={24} />
    <Price name="price" width={140} bottom={16} />
  </Node>
)

/**
 * `boss` and `target` are small empty nodes that mark positions. The view puts the figure into
 * `boss` and lets the pillows land at `target`, 140 higher, so the two should be moved together.
 */
export default (
  <EventPage title="Pillow fight" {...party}>
    <Sprite size={190} picture="ui/atlas/festival/bed_violet" x={-236} y={70} />
    <Sprite size={150} picture="ui/atlas/festival/pillow_sky" x={244} y={-60} />
    <Sprite size={120} picture="ui/atlas/festival/pillow_white" x={190} y={-110} />
    <Node name="boss" width={10} height={10} y={-64} />
    <Node name="target" width={10} height={10} y={76} />
    <Purse name="coin0" width={176} plus={false} left={16} top={104} />
    <Countdown width={360} top={104} right={16} />
    <Row name="health" width={560} height={64} top={184} gap={12}>
      <Node name="level" width={124} height={52}>
        <Plain look="pink" radius={26} width={124} height={52} />
        <Label name="txtLevel" size="name" on="pink" width={104} />
      </Node>
      <Bar height={34} look="life" label="txtHp" />
    </Row>
    {track("own", "Thrown by you", -176)}
    {track("realm", "Cleared by the realm", 176)}
    {button("btnOne", "Throw one", "go", -160)}
    {button("btnTen", "Throw ten", "gold", 160)}
  </EventPage>
)
