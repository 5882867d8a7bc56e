/*
 * Lays out the window of gems: the ring of worn gems beside their totals, a row of filters, and a
 * body that lists gems or sets. Much of the body lies on top of each other, such as the slot
 * buttons and the title of a set, or the two lists; the view activates the parts that fit the
 * present listing. The details with up to two gem cards cover everything and start hidden.
 */
import {
  Badge,
  Choice,
  Dim,
  Label,
  List,
  Node,
  Plain,
  RichText,
  Row,
  ScrollText,
  Sheet,
  Sprite,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"
import { GemButtons, GemPaper, GemRing, GemSlot } from "./gemBlocks"

/**
 * Five gems fill this width exactly: 5 * 104 + 4 * 16 + 2 * 24 = 632.
 */
const WIDTH = 632

/**
 * The coral sprite lies over the quiet sheet and marks the filter in use. It starts hidden, and
 * the view switches it whenever it draws the list.
 */
const Filter = ({ text }: { text: string }) => (
  <Node width={150} height={64} press>
    <Sheet width={150} height={58} radius={22} look="quiet" />
    <Sprite name="imgChosen" width={150} height={58} picture="kit/sheet-22/coral" active={false} />
    <Label text={text} on="quiet" width={134} y={3} />
  </Node>
)

/**
 * The height of 140 is a minimum, equal to `MIN_HEIGHT` in the view, which raises it if the bonus
 * texts need more room. The text starts 44 below the top, so the 60 that the view adds to its
 * height leave 16 beneath it.
 */
const set = (
  <Node
    name="set"
    width={WIDTH - 24}
    height={140}
    components={[{ type: "Sprite", picture: "kit/sheet-24/white" }]}
    press
    live
  >
    <Sprite size={88} left={16} y={4} picture="kit/token-88/violet" />
    <Sprite name="imgIcon" size={52} left={34} y={7} />
    <Label name="txtName" size="name" align="left" left={122} width={440} top={10} />
    <RichText name="txtBonus" align="left" lines={3} left={122} width={460} top={44} />
    <Badge name="imgDot" right={6} top={2} active={false} />
  </Node>
)

/**
 * The names are the view's way to its nodes; `slot` numbers from 1 to 6 are part of them. `detail`
 * comes last and so lies above the rest, with a shade that closes it when tapped. Two cards fit
 * side by side: 2 * 340 + 12 = 692 of 700. If the worn card is hidden, the row centres the
 * remaining one, and the view places the buttons to match.
 */
export default (
  <Window mask="still" title="Gems" width={680} height={1150} gap={12}>
    <Node name="top" width={WIDTH} height={448}>
      <GemRing name="ring" size={310} left={0} />
      <Well width={310} height={448} right={0} top={0}>
        <ScrollText name="totals" text="txtTotals" size={20} plain width={278} height={428} />
      </Well>
      <Label
        name="txtNothing"
        text="No gem is set in your artifact yet."
        color="soft"
        lines={3}
        width={260}
        right={24}
      />
    </Node>
    <Row name="filters" width={WIDTH} height={64} gap={12} justify="start">
      <Filter name="btnPos" text="By slot" />
      <Filter name="btnType" text="By set" />
      <Choice name="btnAttr" width={300} />
    </Row>
    <Node name="body" width={WIDTH} height={468}>
      <Well width={WIDTH} height={468} />
      <Row name="slots" width={WIDTH - 24} height={64} top={10} gap={8}>
        {[1, 2, 3, 4, 5, 6].map(slot => (
          <Node name={`btn${slot}`} width={94} height={64} press>
            <Plain width={94} height={56} radius={22} look="quiet" />
            <Sprite name="imgChosen" width={94} height={56} picture="kit/plain-22/coral" active={false} />
            <Sprite name="imgNumeral" size={48} y={3} />
            <Badge right={-4} top={-4} active={false} />
          </Node>
        ))}
      </Row>
      <Node name="setTitle" width={WIDTH - 24} height={64} top={10} active={false}>
        <Token name="btnBack" glyph="left" look="quiet" size={60} left={0} />
        <Label name="txtName" size="name" width={440} />
      </Node>
      <List
        name="gems"
        row={<GemSlot name="gem" size={104} />}
        columns={5}
        gap={16}
        pad={[12, 24]}
        width={WIDTH}
        height={378}
        top={84}
      />
      <List name="sets" row={set} pad={12} width={WIDTH} height={448} top={10} />
      <Label
        name="txtNoSlotGem"
        text="You have no gem for this place. Trials bring some."
        color="soft"
        lines={2}
        width={440}
        top={260}
      />
      <Label name="txtNoSetGem" text="You have no gem of this set." color="soft" lines={2} width={440} top={260} />
    </Node>
    <Node name="detail" width={720} height={1600} top={-300} active={false}>
      <Dim name="shade" />
      <Row name="cards" width={700} height={536} gap={12} justify="center" y={40} live>
        <GemPaper name="chosen" width={340} />
        <GemPaper name="worn" width={340} />
      </Row>
      <GemButtons name="buttons" width={640} y={-285} />
    </Node>
  </Window>
)
