/*
 * Lays out the settings for protecting guests: a switch, a slider for the tax, a choice of who
 * gets the offer, and the bonuses from decorations. The list of payers is placed beside the
 * popup's content and starts hidden. Behind its sheet lies a layer, larger than the list's own
 * node, that blocks input.
 */
import {
  BlockInput,
  Button,
  Choice,
  Grid,
  HelpButton,
  Icon,
  Label,
  Node,
  Plain,
  Popup,
  Row,
  Sheet,
  Slider,
  Switch,
} from "../../../../ui/kit"

const WIDTH = 560
/**
 * Shared by the button and the list's rows, so both have the same width. The sheet adds 16 for its
 * padding of 8 on either side.
 */
const CHOICE = 340

/**
 * The order gives the node names, `gain0` to `gain5`, so a value is matched to its icon by index.
 * In three columns, 3 × 172 + 2 × 8 = 532 fits into the grid's 536.
 */
const gains = [
  { glyph: "crown-coin", text: "Coins" },
  { glyph: "magnifying-glass", text: "Finds" },
  { glyph: "saddle", text: "Lore" },
  { glyph: "crossed-swords", text: "Attack" },
  { glyph: "shield", text: "Defence" },
  { glyph: "hearts", text: "Health" },
]

/** The list that `btnPayers` opens. */
const payers = (
  <Node name="payers" width={720} height={1280} active={false}>
    <BlockInput name="back" width={1280} height={2000} />
    <Sheet name="list" width={CHOICE + 16} pad={8} gap={0} solid>
      {[0, 1, 2, 3].map(i => (
        <Node name={`payer${i}`} width={CHOICE} height={60} press>
          <Icon name="imgMark" glyph="tick" size={28} color="go" left={16} />
          <Label name="txtName" align="left" left={56} right={8} />
        </Node>
      ))}
    </Sheet>
  </Node>
)

/**
 * Around the slider, each label ends 124 from its edge, which leaves 312 of the 560 for a slider
 * of 240.
 */
export default (
  <Popup mask title="Protection" width={640} beside={payers}>
    <Row name="head" width={WIDTH} height={64} gap={16}>
      <Label text="Protect guests for money" align="left" />
      <Switch />
      <HelpButton />
    </Row>
    <Node name="tax" width={WIDTH} height={108}>
      <Label name="txtLeast" size="small" color="soft" align="right" width={60} left={64} bottom={17} />
      <Label name="txtMost" size="small" color="soft" align="left" width={60} right={64} bottom={17} />
      <Slider width={240} label="txtValue" bottom={0} />
    </Node>
    <Row width={WIDTH} height={64} gap={16}>
      <Label text="Offered to" align="left" />
      <Choice name="btnPayers" width={CHOICE} />
    </Row>
    <Plain width={WIDTH} height={172} radius={24}>
      <Label text="What your decorations add" size="small" color="soft" width={500} top={10} />
      <Grid name="gains" columns={3} width={WIDTH - 24} height={116} top={44} gap={8}>
        {gains.map(({ glyph, text }, i) => (
          <Node name={`gain${i}`} width={172} height={52}>
            <Icon glyph={glyph} size={34} color="coral" left={4} />
            <Label text={text} size="small" color="soft" align="left" left={46} right={0} top={0} />
            <Label name="txtGain" size="small" bold color="good" align="left" left={46} right={0} bottom={0} />
          </Node>
        ))}
      </Grid>
    </Plain>
    <Button name="btnSure" text="Confirm" width={260} />
  </Popup>
)
