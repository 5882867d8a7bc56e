/*
 * Lays out the main relic window: the purse and loadout picker on top, two shelves of places, a
 * summary of what was found, and the buttons to find a relic or use the shown loadout.
 * `RelicMainView` fills it and looks nodes up by path, so names and nesting have to match there.
 * The list of loadouts is a hidden layer over the rest until the picker is tapped.
 */
import {
  Button,
  Choice,
  InUse,
  Label,
  List,
  Node,
  Plain,
  Row,
  Sheet,
  Sprite,
  Token,
  Well,
  Window,
} from "../../../ui/kit"
import { Price, Purse } from "../../shared/blocks"
import { relicPictures } from "./public/relicPictures"

/**
 * The slot is 182 high, so its top is at 91. A frame of 136 centred at 23 also ends at 23 + 68 =
 * 91, which leaves the space below for the name.
 */
const Place = ({ place }: { place: number }) => (
  <Node name={`slot${place}`} width={146} height={182} press>
    {relicPictures(136, 23)}
    <Label name="txtLevel" on="ink" width={110} top={98} />
    <Label name="txtName" size="small" color="soft" width={146} bottom={6} />
  </Node>
)

/**
 * Four places fit a shelf: 4 * 146 + 3 * 8 = 608 of 620 units.
 */
const Shelf = ({ places }: { places: number[] }) => (
  <Node width={624} height={212}>
    <Sheet width={624} height={26} bottom={2} look="edge" radius={10} />
    <Row width={620} height={182} top={0} gap={8}>
      {places.map(place => (
        <Place place={place} />
      ))}
    </Row>
  </Node>
)

/**
 * The line separates a row from the one above, so the view hides it in the first row.
 */
const plan = (
  <Node name="itemPlan" width={280} height={64} press={2}>
    <Plain name="line" width={264} height={2} top={0} look="night" radius={2} />
    <Label name="txtName" bold color="paper" width={250} />
  </Node>
)

/**
 * `plans` comes last to lie over the window. Its mask is larger than the layer, blocks input to
 * what is below, and closes the list when tapped.
 */
export default (
  <Window title="Relics" width={680} gap={16}>
    <Row name="top" width={632} height={60} gap={12}>
      <Purse name="purse" width={168} />
      <Choice name="btnPlan" width={300} height={60} />
      <Token name="btnRename" glyph="quill" look="quiet" size={60} />
      <Token name="btnBook" glyph="open-book" look="sky" size={60} />
    </Row>
    <Node name="shelves" width={632} height={432}>
      <Shelf name="upper" top={0} places={[1, 2, 3, 4]} />
      <Shelf name="lower" top={218} places={[5, 6, 7]} />
    </Node>
    <Well name="sum" width={632} height={76}>
      <Label text="Found" size="small" color="soft" align="left" left={22} width={90} />
      <Label name="txtFound" bold align="right" left={112} width={98} />
      <Node name="effect" width={400} height={36} right={22}>
        <Label text="Health bonus" size="small" color="soft" align="left" left={48} width={192} />
        <Label name="txtEffect" size="name" color="good" align="right" right={0} width={152} />
      </Node>
      <Label
        name="txtEmpty"
        text="Relics make you stronger, worn or not"
        size="small"
        color="soft"
        align="right"
        right={22}
        width={400}
      />
    </Well>
    <Row width={632} height={116} gap={32}>
      <Node name="find" width={260} height={116}>
        <Price name="price" width={160} top={0} />
        <Button name="btnFind" text="Find a relic" look="gold" width={260} bottom={0} height={66} />
      </Node>
      <Node name="use" width={260} height={116}>
        <Button name="btnSwitch" text="Use this set" width={260} height={66} bottom={0} />
        <InUse bottom={8} />
      </Node>
    </Row>
    <Node name="plans" width={720} height={1280} top={-200} active={false}>
      <Node name="mask" width={1200} height={2400} components={[{ type: "BlockInput" }]} />
      <Sprite
        name="list"
        width={300}
        height={286}
        x={18}
        y={128}
        picture="kit/sheet-22/ink"
        solid
        components={[{ type: "Clip", clip: "pop" }]}
      >
        <List name="scroll" row={plan} gap={0} pad={[12, 8]} left={0} right={0} top={0} bottom={8} />
      </Sprite>
    </Node>
  </Window>
)
