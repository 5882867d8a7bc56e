/*
 * Lays out the farm screen: the farm with its houses, fields and thieves, the header with
 * counters, and the row of doors at the bottom. Small components build the repeated parts, and the
 * page at the end puts them together. Node names form the paths by which code finds the parts;
 * `FarmHeader`, for example, writes to `top/goods/seed/txtNum`, so renaming a node breaks such
 * lookups. Parts that depend on the state of the farm mostly start with `active={false}` and
 * appear only when code activates them. Siblings are drawn in their order here, later ones on top.
 */
import {
  Bar,
  BonusSign,
  type Children,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Sprite,
} from "../../../ui/kit"
import { housePlaces, MOST_FIELDS } from "./fields/layout"

/** An item's icon and count: `<name>/{imgIcon,txtNum}`. `plus` shows that more can be bought. */
const Counter = ({ name, width = 124, plus }: { name: string; width?: number; plus?: boolean }) => (
  <Node name={name} width={width} height={64} press>
    <Sprite width={width} height={46} picture="kit/sheet-18/paper" />
    <Sprite name="imgIcon" size={34} left={8} y={3} />
    <Label name="txtNum" bold left={44} right={plus ? 30 : 10} y={3} />
    {plus && <Sprite size={20} right={9} y={3} picture="kit/glyph-20/go/plus" />}
  </Node>
)

/** A countdown with a progress bar: `<name>/{txtTime,bar}`. */
const Time = ({ name, width = 150, children }: { name: string; width?: number; children?: Children }) => (
  <Sprite name={name} width={width} height={52} picture="kit/sheet-18/paper">
    {children}
    <Label name="txtTime" bold left={42} right={8} top={2} />
    <Bar name="bar" width={width - 24} height={12} look="go" bottom={8} />
  </Sprite>
)

/** `layField` sets the positions of the fields and thieves. The farthest ones are drawn first. */
const farthestFirst = Array.from({ length: MOST_FIELDS }, (_, i) => MOST_FIELDS - 1 - i)
/**
 * Each entry serves as both the node name and the end of the skeleton path: `seed` gives the node
 * `bed/seed` with `effect/screen/crop_seed`. Renaming an entry therefore changes which skeleton is
 * loaded. The order is also the drawing order within a bed, with `fruit` on top.
 */
const layers = ["seed", "bloom", "fruit"]
/**
 * Shared by the three round action icons, which lie on the same spot. All start hidden, so code
 * has to activate the one that fits and hide the one shown before. `fetch` is wider because it
 * also shows a number, so it sets its own size.
 */
const actionIcon = { size: 76, active: false } as const

/**
 * `index` counts from 0 but the node name from 1, so index 0 becomes `land1`. With three fields,
 * `farthestFirst` would be 2, 1, 0: `land3` is drawn first and `land1` last, on top of the others.
 * The node has no position of its own here. `glow` comes before `bed` and is larger, 360 by 220
 * against 300 by 160, so it shows as a rim around the plot. In the time panel `growing` starts
 * visible and `gathering` hidden; switching between them means changing both.
 */
const Field = ({ index }: { index: number }) => (
  <Node name={`land${index + 1}`} width={300} height={156} press={2}>
    <Node name="plot" width={300} height={160}>
      <Sprite name="glow" width={360} height={220} picture="kit/glow-170/FFE9A0" active={false} />
      <Node name="bed" width={300} height={160}>
        <Sprite name="imgLand" width={300} height={160} picture="ui/atlas/farm_main/zy_img_tiandi" />
        {layers.map(layer => (
          <Skeleton name={layer} skeleton={`effect/screen/crop_${layer}`} defaultAnimation="idle" />
        ))}
      </Node>
    </Node>
    <Node name="lock" width={230} height={96} active={false}>
      <Sprite size={52} y={24} picture="kit/token-52/disabled/padlock" />
      <Plain width={240} height={34} y={-24} look="paper" radius={17}>
        <Label name="txtDesc" size="small" bold width={214} />
      </Plain>
    </Node>
    <Node name="time" width={190} height={116} y={-44} active={false}>
      <Label name="txtStatus" size="small" on="ink" width={190} top={0} />
      <Time name="panel">
        <Skeleton
          name="badge"
          skeleton="effect/screen/Qx_tx_zhuangyuan_zhuangtai"
          defaultAnimation="chixu_lv"
          x={-50}
          y={8}
          scale={0.5}
        />
        <Icon name="growing" glyph="hourglass" size={28} color="blue" left={11} top={4} />
        <Icon name="gathering" glyph="wheat" size={30} color="orange" left={10} top={3} active={false} />
      </Time>
    </Node>
    <Node name="action" width={120} height={96} y={12} active={false}>
      <Sprite name="plant" {...actionIcon} picture="kit/token-76/go/plant-seed" />
      <Sprite name="gather" {...actionIcon} picture="kit/token-76/gold/wheat" />
      <Sprite name="steal" {...actionIcon} picture="kit/token-76/violet/robber" />
      <Sprite name="fetch" width={132} height={64} picture="kit/sheet-24/gold" active={false}>
        <Icon glyph="amphora" size={38} left={10} y={3} />
        <Label name="txtNum" size="name" on="gold" left={48} right={8} y={3} />
      </Sprite>
    </Node>
  </Node>
)

/** The marker of another player's thief. `clock` shows the remaining part of the theft. */
const Thief = ({ index }: { index: number }) => (
  <Node name={`thief${index + 1}`} width={110} height={150} press={2} active={false}>
    <Node name="body" width={10} height={10} y={-70}>
      <Skeleton name="figure" skeleton="figure/person/thief" defaultAnimation="idle" />
    </Node>
    <Node name="time" width={126} height={84}>
      <Sprite name="clock" size={68} y={14} picture="kit/token-68/gold" fill="radial" fillStart={0.25} />
      <Sprite size={52} y={14} picture="kit/token-52/danger/robber" />
      <Plain width={104} height={32} y={-26} look="danger" radius={16}>
        <Label name="txtTime" size="small" bold color="white" width={96} />
      </Plain>
    </Node>
  </Node>
)

/**
 * Takes its position from `housePlaces`, unlike a field. The node is shifted by 60 and the
 * skeleton back by 60, so the house itself stands at the `y` of its place: for 100 the node is at
 * 160 and the skeleton at 100. `size` scales only the skeleton, which keeps the sign and the
 * countdown equally large on all houses. The node name contains the id of the building, not its
 * index in the list, so reordering the places doesn't change the paths.
 */
const House = ({ place: { id, house, x, y, size } }: { place: (typeof housePlaces)[number] }) => (
  <Node name={`building${id}`} width={200} height={210} x={x} y={y + 60} press={3}>
    <Skeleton name="house" skeleton={`effect/screen/village_${house}`} defaultAnimation="idle" y={-60} scale={size} />
    <Sprite name="sign" width={184} height={44} y={-90} picture="kit/sheet-16/paper">
      <Label name="txtName" size="small" bold align="left" left={12} width={104} y={3} />
      <Label name="txtLevel" size="small" bold color="warm" align="right" right={12} width={52} y={3} />
    </Sprite>
    <Sprite name="canUpgrade" size={40} x={84} y={-52} picture="kit/token-40/go/up" active={false} />
    <Node name="upgrade" width={150} height={52} y={-134} active={false}>
      <Time name="panel">
        <Sprite size={28} left={10} top={4} picture="kit/glyph-28/violet/hourglass" />
      </Time>
    </Node>
  </Node>
)

/**
 * The plates are stacked around one centre, 49 below the top edge: 98 / 2, 1 + 96 / 2 and 7 + 84 /
 * 2. The icon covers most of the clock, which leaves a ring 6 wide to show the remaining time.
 * Without `timed`, the nodes `clock` and `time` don't exist at all, so code may look them up only
 * below doors that set it; here that is `btnSteal`.
 */
const Door = ({ name, glyph, look, text, timed }: DoorProps) => (
  <Node name={name} width={104} height={120} press={4}>
    <Sprite name="selected" size={98} top={0} picture="kit/plain-48/white" opacity={0.9} active={false} />
    {timed && (
      <Sprite
        name="clock"
        size={96}
        top={1}
        picture="kit/plain-48/gold"
        fill="radial"
        fillStart={0.25}
        active={false}
      />
    )}
    <Sprite name="normal" size={84} top={7} picture={`kit/token-84/${look}/${glyph}`} />
    <Label text={text} size="small" on="ink" width={112} bottom={0} />
    {timed && (
      <Plain name="time" look="ink" width={104} height={28} top={-18} radius={14} opacity={0.85} active={false}>
        <Label name="txtTime" size="small" bold color="white" width={98} />
      </Plain>
    )}
  </Node>
)
interface DoorProps {
  name: string
  /**
   * `look` and `glyph` together form the picture path: `night` and `robber` give
   * `kit/token-84/night/robber`.
   */
  glyph: string
  look: string
  /**
   * The caption is fixed here; its label has no node name of its own.
   */
  text: string
  /** Adds a countdown, and a clock around the icon. */
  timed?: boolean
}

/**
 * Inside `farm`, the order puts houses behind fields, and the dog in front of both, with the
 * thieves on top. The rows `own` and `guest` share the same place at the top, so only one of them
 * should be active at a time; `guest` starts hidden. `btnClose` and `btnBack` likewise share the
 * node `home`, and both start active. Rows must hold their children and gaps: the counters in
 * `goods` take 606 plus four gaps of 8, which is 638 of 704, so a wider counter has 66 to spare.
 */
export default (
  <Page background="scenery/farm/page">
    <Node name="farm" width={720} height={1000}>
      <Skeleton
        name="scarecrow"
        skeleton="effect/screen/village_scarecrow"
        defaultAnimation="idle"
        x={-296}
        y={-4}
        scale={0.78}
      />
      {housePlaces.map(place => (
        <House place={place} />
      ))}
      {farthestFirst.map(index => (
        <Field index={index} />
      ))}
      <Skeleton name="dog" skeleton="figure/beast/dog" defaultAnimation="idle" x={-196} y={-452} scale={0.95} />
      <Node name="way" width={10} height={10} />
      {farthestFirst.map(index => (
        <Thief index={index} />
      ))}
    </Node>

    <Node name="top" width={720} height={200} top={14}>
      <Row name="own" width={696} height={64} gap={8} top={0}>
        <Sprite name="level" width={252} height={64} picture="kit/sheet-24/paper" press>
          <Sprite size={50} left={6} y={3} picture="kit/token-50/coral/barn" />
          <Label name="txtLevel" bold align="left" left={64} width={90} top={4} />
          <Sprite name="btnTip" size={30} right={10} top={2} picture="kit/token-30/quiet/help" />
          <Bar width={174} height={22} label="txtExp" look="go" left={64} bottom={11} />
        </Sprite>
        <Counter name="oil" width={170} />
        <Counter name="timber" width={150} />
      </Row>
      <Row name="goods" width={704} height={64} gap={8} top={68}>
        <Counter name="seed" />
        <Counter name="boughtSeed" plus />
        <Counter name="rareSeed" width={104} />
        <Counter name="fertilizer" width={130} />
        <Counter name="boughtFertilizer" plus />
      </Row>
      <Plain name="recover" look="ink" width={120} height={28} x={118} top={128} radius={14} opacity={0.75}>
        <Label name="txtTime" size="small" bold color="white" width={112} />
      </Plain>
      <Row name="guest" width={696} height={64} gap={12} top={0} active={false}>
        <Sheet width={368} height={64} look="paper" radius={24} pad={[4, 16]}>
          <Label name="txtOwner" size="name" />
        </Sheet>
        <Counter name="oil" width={150} />
        <Counter name="water" width={130} />
      </Row>
      <BonusSign left={24} top={148} />
    </Node>

    <Sprite name="btnHelp" size={56} right={16} top={150} picture="kit/token-56/quiet/help" press={4} />

    <Sprite name="hedge" height={190} left={-20} right={-20} bottom={0} picture="ui/atlas/farm_main/hedge" />
    <Node name="bottom" width={720} height={190} bottom={0}>
      <Row name="doors" live width={712} height={120} gap={12} y={-16}>
        <Node name="home" width={104} height={120}>
          <Door name="btnClose" glyph="house" look="coral" text="Home" />
          <Door name="btnBack" glyph="barn" look="coral" text="My farm" />
        </Node>
        <Door name="btnFriend" glyph="three-friends" look="violet" text="Friends" />
        <Door name="btnSteal" glyph="robber" look="night" text="Steal" timed />
        <Door name="btnReport" glyph="notebook" look="sky" text="Log" />
        <Door name="btnShop" glyph="shop" look="orange" text="Shop" />
      </Row>
    </Node>
  </Page>
)
