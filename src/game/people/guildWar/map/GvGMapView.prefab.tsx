/*
 * Lays out the battle map: a head with status and time, both bases, three roads between them, and
 * buttons and chat below. Small components build the mirrored parts, with the guild's own side on
 * the left and the enemy's on the right. The view finds everything by path, such as
 * `map/roads/road2/own/count`, so names put together here must match the ones it puts together.
 */
import {
  Badge,
  Bar,
  Button,
  ChatLine,
  CloseButton,
  type Element,
  HelpButton,
  Label,
  type Look,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Slip,
  Sprite,
  Token,
} from "../../../../ui/kit"
import { LeagueBadge } from "../parts"

/**
 * Gives each side its colour. `satisfies` checks the values but keeps the two keys, so that `Side`
 * is "own" or "enemy" and not any string.
 */
const sides = { own: "sky", enemy: "coral" } as const satisfies Record<string, Look>
type Side = keyof typeof sides
/**
 * Mirrors a position: a distance of 6 means 6 from the left edge for the own side, and 6 from the
 * right edge for the enemy.
 */
const edgeOf = (side: Side, distance: number) => (side === "own" ? { left: distance } : { right: distance })

/** The flag over a lost road or base. */
const Lost = ({ x = 0, y = 0 }: { x?: number; y?: number }) => (
  <Skeleton name="lost" skeleton="effect/screen/qizhi" defaultAnimation="empty" x={x} y={y} />
)

/**
 * Named `ownHome` or `enemyHome`. The view makes the sign higher and moves the name if there is a
 * realm tag to show below it. The flag is shifted by 70 towards the middle of the map.
 */
const Home = ({ side }: { side: Side }): Element => (
  <Node name={`${side}Home`} width={270} height={250} top={0} {...edgeOf(side, 6)}>
    <Skeleton name="house" skeleton="effect/screen/village_guildhall" defaultAnimation="idle" y={-64} scale={0.8} />
    <Sheet name="sign" look={sides[side]} width={262} height={64} bottom={0} pad={0}>
      <Label name="txtName" on={sides[side]} width={236} top={8} />
      <Label name="txtServer" size="small" on={sides[side]} width={236} top={25} />
    </Sheet>
    <Lost y={-30} x={side === "own" ? 70 : -70} />
  </Node>
)

/**
 * Only the own end has `imgMine`, the mark of the player's road, and a badge, which starts out
 * hidden. The view therefore looks for these two on the own end alone. `txtNum` holds the number
 * of members or, during the battle, the word for a lost road.
 */
const RoadEnd = ({ side }: { side: Side }): Element => (
  <Node name={side} width={150} height={120} {...edgeOf(side, 0)} press={4}>
    <Sprite size={96} picture={`kit/token-96/${sides[side]}/${side === "own" ? "shield" : "crossed-swords"}`} y={8} />
    <Plain name="count" look="ink" width={108} height={38} radius={19} bottom={0}>
      <Label name="txtNum" bold color="white" width={100} />
    </Plain>
    {side === "own" && <Sprite name="imgMine" size={52} left={0} top={0} picture="kit/token-52/gold/position-marker" />}
    {side === "own" && <Badge right={28} top={8} active={false} />}
    <Lost y={-20} x={side === "own" ? 40 : -40} />
  </Node>
)

/**
 * `battle` covers the middle of the road and holds two alternatives: `fighting` with the score,
 * and `result`, which has no picture until the view loads one.
 */
const Road = ({ road }: { road: number }): Element => (
  <Node name={`road${road}`} width={692} height={130}>
    <Sprite width={560} height={80} picture="kit/sheet-24/paper" />
    <Sprite width={520} height={6} y={4} picture="kit/plain-3/edge" />
    <RoadEnd side="own" />
    <RoadEnd side="enemy" />
    <Node name="battle" width={200} height={120} press={4}>
      <Node name="fighting" width={200} height={120}>
        <Sprite size={92} y={10} picture="kit/token-92/danger/crossed-swords" />
        <Plain look="ink" width={140} height={38} radius={19} bottom={0}>
          <Label name="txtNums" bold color="white" width={130} />
        </Plain>
      </Node>
      <Sprite name="result" size={104} />
    </Node>
  </Node>
)

/**
 * Each name becomes a node below `buttons`, where the view attaches its click handler. Entries
 * without a look leave the choice to `Token`.
 */
const buttons: readonly [name: string, glyph: string, text: string, look?: Look][] = [
  ["btnReward", "present", "Prizes", "gold"],
  ["btnRank", "podium", "Ranks", "gold"],
  ["btnExchange", "shop", "Shop", "gold"],
  ["btnGuide", "light-bulb", "Guide"],
  ["btnNotice", "scroll-unfurled", "Notice"],
  ["btnPlan", "armor-upgrade", "Plan"],
  ["btnReport", "papers", "Reports", "coral"],
]

/**
 * The roads get their y from `330 - road * 165`, which gives 165, 0 and -165 for roads 1, 2 and 3.
 * With a height of 130 each, that leaves 35 between neighbours.
 */
export default (
  <Page background="scenery/autumn/page">
    <Sheet name="head" look="paper" width={500} height={124} top={20} pad={0}>
      <Label name="txtStatus" size="name" width={400} top={12} />
      <Bar name="bar" width={420} height={32} label="txtTime" top={62} />
    </Sheet>
    <HelpButton size={68} left={14} top={28} />
    <CloseButton right={12} top={26} />
    <Node name="map" width={720} height={740} y={66}>
      <Home side="own" />
      <Home side="enemy" />
      <Sprite size={100} top={100} picture="kit/token-100/ink/crossed-swords" opacity={0.9} />
      <Node name="roads" width={692} height={480} bottom={0}>
        {[1, 2, 3].map(road => (
          <Road road={road} y={330 - road * 165} />
        ))}
      </Node>
    </Node>
    <Node name="league" width={700} height={130} bottom={200}>
      <LeagueBadge name="btnGroup" right={64} top={0} />
      <Sprite name="btnFold" size={60} right={0} top={12} picture="kit/token-60/quiet/right" press={4} />
      <Button name="btnSeason" look="gold" icon="laurel-crown" label="txtSeason" small width={200} left={4} top={10} />
    </Node>
    <Row name="buttons" live width={712} height={110} bottom={84} gap={24}>
      {buttons.map(([name, glyph, text, look]) => (
        <Token name={name} glyph={glyph} text={text} look={look} size={76} badge>
          {name === "btnNotice" && <Slip text="New" width={64} top={-14} left={-6} />}
        </Token>
      ))}
    </Row>
    <ChatLine width={700} bottom={12} />
  </Page>
)
