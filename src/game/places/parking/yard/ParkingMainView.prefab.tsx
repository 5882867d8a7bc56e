/*
 * Lays out the main parking screen: a scrolling yard with the tools, mount list and preview
 * buttons around it. Small components such as Bay and Timer are repeated over the coordinates from
 * spots.ts, so layout and logic share one set of positions and ids. The private yard and the
 * public floor both exist in the tree from the start, and ParkingMainView switches between them.
 * It finds the nodes by their name paths, so a renamed or moved node needs the same change there.
 */
import {
  Bar,
  Button,
  type Element,
  HelpButton,
  Icon,
  Label,
  Landscape,
  List,
  type Look,
  Node,
  Page,
  Plain,
  ResourceStrip,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"
import { Debuff } from "../parts"
import { FIRST_PUBLIC, PUBLIC_WIDTH, privateSpots, publicSpots } from "./spots"

/**
 * Coordinates count from the centre, so the yard reaches from -450 to 450. The lower lamps, 140
 * high at y -380, end exactly at -450.
 */
const HEIGHT = 900

/** A parking spot, with anchors for the mount and its driver. */
const Bay = ({ id, at: [x, y], land }: { id: number; at: readonly [number, number]; land: string }) => (
  <Node name={`spot${id}`} width={300} height={210} x={x} y={y} press={0}>
    <Sprite name="imgSpot" width={310} height={200} picture={`ui/atlas/parking_dec/spot_${land}`} />
    <Icon name="free" glyph="plus" size={68} color="8A6F4D" y={-26} opacity={0.5} />
    <Node name="car" width={10} height={10} x={-48} y={-56} />
    <Node name="driver" width={10} height={10} x={98} y={-74} />
    <Bar name="health" width={88} height={16} look="life" x={80} y={70} progress={1} active={false} />
    <Sprite name="own" size={36} x={-48} y={88} picture="kit/token-36/gold/down" active={false} />
  </Node>
)

/** The parked time of a spot. It is above all spots, because large mounts overlap the next one. */
const Timer = ({ id, at: [x, y] }: { id: number; at: readonly [number, number] }) => (
  <Plain
    name={`timer${id}`}
    look="ink"
    width={150}
    height={36}
    radius={18}
    x={x}
    y={y - 99}
    opacity={0.86}
    active={false}
  >
    <Icon glyph="hourglass" size={22} color="gold" left={12} />
    <Label name="txtTime" size="small" bold color="white" left={38} right={10} />
  </Plain>
)

/** A decoration. */
const Piece = ({ picture, width, height }: { picture: string; width: number; height: number }) => (
  <Sprite width={width} height={height} picture={`ui/atlas/parking_dec/${picture}`} />
)

/** A pair of lamps. Both hang towards the middle. */
const lamps = (first: number, x: number, y: number) =>
  [-1, 1].map((side, i) => (
    <Piece
      name={`light${first + i}`}
      picture="light_lantern"
      width={64}
      height={140}
      x={side * x}
      y={y}
      scaleX={-side}
    />
  ))

/**
 * The private yard. Its names are the ones that ParkingMainView looks up: lamps(0) and lamps(2)
 * make light0 to light3, the fences are fence0 and fence1, and the spots are numbered from 1. The
 * pictures given here are just the initial ones, since the view loads those of the decorations in
 * use over them. The board holds both the owner's coin icon and the visitor's tax label, and the
 * view shows one of the two.
 */
const own = (
  <Node name="own" width={720} height={HEIGHT}>
    <Node name="door" width={340} height={250} y={290} press={0}>
      <Sprite name="imgDoor" width={340} height={250} picture="ui/atlas/parking_dec/door_barn" />
      <Sheet name="sign" width={210} height={52} y={-4} look="paper" radius={18} pad={0}>
        <Label name="txtName" size="name" width={186} />
      </Sheet>
    </Node>
    <Node name="board" width={140} height={150} x={-268} y={228} press={4}>
      <Sprite name="imgBoard" width={140} height={150} picture="ui/atlas/parking_dec/board_meadow" />
      <Icon name="setting" glyph="two-coins" size={52} color="coral" y={2} />
      <Label name="txtTax" size="name" width={104} y={0} />
    </Node>
    {[-1, 1].map((side, i) => (
      <Piece name={`fence${i}`} picture="fence_plank" width={280} height={70} x={side * 208} y={136} />
    ))}
    <Node name="stage" width={200} height={170} x={254} y={216} press={4}>
      <Sprite name="imgStage" width={200} height={70} bottom={0} picture="ui/atlas/parking_dec/stage_meadow" />
      <Node name="car" width={10} height={10} x={-12} y={-42} />
      <Sprite name="manage" size={44} bottom={-6} right={4} picture="kit/token-44/gold/cog" />
    </Node>
    {lamps(0, 58, 122)}
    {privateSpots.map((at, i) => (
      <Bay id={i + 1} at={at} land="meadow" />
    ))}
    {privateSpots.map((at, i) => (
      <Timer id={i + 1} at={at} />
    ))}
    {lamps(2, 327, -380)}
  </Node>
)

/** The mounts in the front row are drawn above those behind them. */
const backFirst = [...publicSpots.entries()].sort(([, [, a]], [, [, b]]) => b - a)

/** The houses of a public car park: their positions and looks. */
const houses = [
  [-584, "rose"],
  [-292, "barn"],
  [0, "keep"],
  [292, "barn"],
  [584, "rose"],
] as const

/**
 * The public floor, hidden until the view receives a public car park. The houses stand at the x
 * values of the five spot columns, from -584 to 584. A bay 300 wide at 584 ends at 734, just
 * inside the half width of 736. Sorting keeps the original index beside each coordinate, so the
 * spots are drawn as 11, 13, 15, 17, 19 and then 12 to 20 in steps of two, yet each id still fits
 * its place and its timer.
 */
const common = (
  <Node name="common" width={PUBLIC_WIDTH} height={HEIGHT} active={false}>
    {houses.map(([x, look], i) => (
      <Piece name={`house${i}`} picture={`door_${look}`} width={340} height={250} x={x} y={150} />
    ))}
    {houses.map(([x], i) => (
      <Piece name={`fence${i}`} picture="fence_picket" width={280} height={70} x={x} y={128} />
    ))}
    {backFirst.map(([i, at]) => (
      <Bay id={i + FIRST_PUBLIC} at={at} land="town" />
    ))}
    {publicSpots.map((at, i) => (
      <Timer id={i + FIRST_PUBLIC} at={at} />
    ))}
  </Node>
)

/**
 * The template for the rows that ParkedCar fills. The tick and the time share the space beside the
 * icon, and the row shows one of them depending on how long the mount has been parked. The bar's
 * label is found as health/txtHealth, so both names belong together.
 */
const row = (
  <Node name="itemCar" width={148} height={104} press>
    <Sheet width={148} height={104} look="paper" radius={20} pad={0} />
    <Sprite name="imgIcon" size={46} left={8} top={11} />
    <Icon name="limit" glyph="tick" size={34} color="go" right={12} top={16} active={false} />
    <Label name="txtTime" size="small" bold width={82} right={4} top={20} />
    <Bar name="health" width={128} height={24} look="life" label="txtHealth" bottom={14} progress={1} />
  </Node>
)

/**
 * A button of the bottom bar. The white plate comes first so that it lies behind the picture, and
 * it starts hidden; for the buttons that open panels, ParkingMainView shows it while their panel
 * is open.
 */
const Tool = ({ name, glyph, text, look, badge }: ToolProps): Element => (
  <Node name={name} width={108} height={120} press={4}>
    <Sprite name="selected" size={98} top={1} picture="kit/plain-48/white" opacity={0.9} active={false} />
    <Sprite size={84} top={8} picture={`kit/token-84/${look}/${glyph}`} />
    <Label text={text} size="small" on="ink" width={118} bottom={-4} />
    {badge && <Node name="dot" width={10} height={10} right={12} top={12} />}
  </Node>
)
interface ToolProps {
  name: string
  /**
   * Together with the look it forms the picture path: coral and house give
   * kit/token-84/coral/house. A new combination therefore needs a matching picture.
   */
  glyph: string
  text: string
  look: Look
  /**
   * Adds the dot node that holds a red point. ParkingMainView looks up this node for btnReport and
   * btnDec, so both must set it.
   */
  badge?: boolean
}

/**
 * The nesting yard, view, content is the path that ParkingMainView uses to reach both car parks,
 * and it widens content for public floors while yard stays 720 wide. Several nodes share a place
 * and must not be visible together: btnClose with btnBack, cars with btnUnfold, and preview with
 * bar. The list leaves 76 free on its right, which fits the fold button of 64 with a gap of 12.
 */
export default (
  <Page background="">
    <Landscape name="imgBg" picture="ui/atlas/parking_dec/yard_meadow" solid />
    <Node
      name="yard"
      width={720}
      height={HEIGHT}
      y={20}
      components={[{ type: "ScrollView", horizontal: true, vertical: false, wheel: false }]}
    >
      <Node name="view" width={720} height={HEIGHT}>
        <Node name="content" width={720} height={HEIGHT}>
          {own}
          {common}
        </Node>
      </Node>
    </Node>

    <Row name="top" left={16} right={16} top={14} height={76} gap={12} justify="between">
      <Row width={236} height={64} gap={8} justify="start">
        <HelpButton name="btnGuide" />
        <Token name="btnRule" glyph="scroll-unfurled" look="orange" size={64} />
        <Node name="btnCollect" width={64} height={64} left={72} press={4}>
          <Sprite name="normal" size={64} picture="kit/token-64/disabled/hearts" />
          <Sprite name="selected" size={64} picture="kit/token-64/danger/hearts" active={false} />
        </Node>
      </Row>
      <ResourceStrip width={360} />
    </Row>
    <Node name="worn" width={72} height={96} left={18} top={100}>
      <Debuff />
    </Node>

    <Node name="cars" width={700} height={116} bottom={158} active={false}>
      <List name="scroll" left={0} right={76} top={0} height={116} gap={8} pad={4} row={row} horizontal />
      <Token name="btnFold" glyph="down" look="quiet" size={64} right={0} />
    </Node>
    <Token name="btnUnfold" glyph="horse-head" look="teal" size={68} right={16} bottom={180} />

    <Row name="preview" width={560} height={96} bottom={40} gap={24} active={false}>
      <Button name="btnNo" text="Not this" look="quiet" width={240} />
      <Button name="btnUse" text="Use it" width={240} />
    </Row>
    <Row name="bar" width={704} height={126} bottom={18} gap={24}>
      <Node name="leave" width={108} height={120}>
        <Tool name="btnClose" glyph="house" text="Home" look="coral" />
        <Tool name="btnBack" glyph="barn" text="My yard" look="coral" />
      </Node>
      <Tool name="btnReport" glyph="notebook" text="Log" look="sky" badge />
      <Tool name="btnDec" glyph="paint-roller" text="Decorate" look="pink" badge />
      <Tool name="btnShop" glyph="shop" text="Shop" look="orange" />
      <Tool name="btnSpace" glyph="compass" text="Visit" look="go" />
    </Row>
  </Page>
)
