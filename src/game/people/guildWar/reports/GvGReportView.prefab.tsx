/*
 * Builds the report window: a tab for each of three roads, a list and a text for an empty list.
 * The row template holds the contents of all kinds of reports at once, on two alternative sheets,
 * and the view switches these parts on and off for each report.
 */
import type { PrefabComponent } from "../../../../engine/Prefab"
import {
  Badge,
  Bar,
  type Element,
  Empty,
  Head,
  Label,
  List,
  type Look,
  Node,
  Row,
  Sprite,
  Tab,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"

/** Height of rows with a duel. */
const HIGH = 216

/**
 * One fighter of a duel. Both sides use the same distances, measured from the left for `atk` and
 * from the right for `def`, so `at(96)` puts the names 96 from opposite edges and the sides mirror
 * each other.
 */
const Side = ({ side }: { side: "atk" | "def" }): Element => {
  const at = (distance: number) => (side === "atk" ? { left: distance } : { right: distance })
  const align = side === "atk" ? "left" : "right"
  return (
    <Node name={side} width={260} height={120} {...at(20)} top={68}>
      <Head size={80} {...at(0)} top={10} />
      <Label name="txtName" bold align={align} width={156} {...at(96)} top={6} />
      <Bar name="bar" width={150} height={22} look="life" {...at(96)} top={44} />
      <Sprite name="btnBuff" size={44} {...at(96)} top={72} picture="kit/token-44/gold/lion" press={3} />
    </Node>
  )
}

/** Keeps the distances to the top and bottom of rows, whose heights differ. */
const stretch = (top: number, bottom?: number): { components: PrefabComponent[] } => ({
  components: [{ type: "Widget", top, bottom }],
})

/** The sheet behind a report, with the time in its upper edge. */
const back = (name: string, look: Look) => (
  <Sprite name={name} width={628} height={HIGH} picture={`kit/sheet-24/${look}`} {...stretch(0, 0)}>
    <Label name="txtTime" size="small" on={look} align="left" width={440} left={16} top={10} {...stretch(10)} />
  </Sprite>
)

/**
 * The white sheet leaves 42 free at the top and 15 at the bottom, which makes the 57 taken off its
 * height: 216 - 57 = 159. In lower rows the widget keeps these two distances and the sheet
 * shrinks.
 */
const row = (
  <Node name="itemReport" width={628} height={HIGH}>
    {back("bgWon", "sky")}
    {back("bgLost", "coral")}
    <Sprite width={612} height={HIGH - 57} top={42} picture="kit/plain-18/white" {...stretch(42, 15)} />
    <Node name="streak" width={612} height={120} y={-14}>
      <Head size={88} left={20} top={14} />
      <Label name="txtWhat" align="left" lines={3} width={460} left={128} top={16} />
    </Node>
    <Node name="duel" width={628} height={HIGH}>
      <Side side="atk" />
      <Side side="def" />
      <Token name="btnReplay" glyph="play-button" look="go" size={64} top={56} />
      <Node name="end" width={64} height={64} top={129}>
        <Sprite name="won" size={64} picture="ui/atlas/gvg/gvg_img_shengli" />
        <Sprite name="lost" size={64} picture="ui/atlas/gvg/gvg_img_shibai" />
      </Node>
    </Node>
    <Node name="fallen" width={612} height={120} y={-14}>
      <Label name="txtWhat" size="name" lines={2} width={560} top={28} />
    </Node>
  </Node>
)

/**
 * The names `road1` to `road3` have to match the prefix `tabs/road` that the view gives to its tab
 * row.
 */
export default (
  <Window title="Reports" width={684} height={1080}>
    <Row name="tabs" width={640} height={84} gap={8}>
      {[1, 2, 3].map(road => (
        <Tab name={`road${road}`} width={204}>
          <Badge right={4} top={4} active={false} />
        </Tab>
      ))}
    </Row>
    <Well grow width={648}>
      <List name="scroll" row={row} />
    </Well>
    <Empty text="All is quiet on this road." glyph="papers" top={480} />
  </Window>
)
