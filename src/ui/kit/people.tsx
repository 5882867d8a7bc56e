import type { Children, Element } from "./jsx-runtime"
import { Column, Node } from "./layout"
import { Medal, medalOf } from "./marks"
import { Sprite } from "./nodes"
import { type Look, plainOf, sheetOf } from "./paper"
import { GuildPinItem, TitleBadge } from "./parts"
import { Sheet } from "./surfaces"
import { Label } from "./text"

/** A player's picture, `imgIcon`, cut to a disc. Until it is ready, the default one is shown. */
export function Portrait({ size = 84 }: { size?: number }): Element {
  return <Sprite name="imgIcon" size={size} fill="disc" loadingPicture="ui/atlas/common/grxx_ui_morentouxiang" />
}

/** The size of a head's frame, compared with the head. The frame covers the hoop. */
const HEAD_FRAME = 1.14

/** A player's picture in a round frame: `mask/imgIcon`, `imgHeadFrame`, and optionally `level/txtLevel`. */
export function Head({ size = 96, level }: { size?: number; level?: boolean }): Element {
  // The hoop covers the portrait's edge.
  const inner = Math.round(size * 0.88)
  return (
    <Node name="head" width={size} height={size} press>
      <Node name="mask" width={inner} height={inner}>
        <Portrait size={inner} />
      </Node>
      <Sprite size={size} picture={`kit/hoop-${size}/white`} />
      <Sprite name="imgHeadFrame" size={Math.round(size * HEAD_FRAME)} active={false} />
      {level && (
        <Sprite name="level" width={64} height={28} bottom={-10} picture={plainOf("ink", 14)}>
          <Label name="txtLevel" size="small" bold color="white" width={56} />
        </Sprite>
      )}
    </Node>
  )
}

/** The player's picture in a ranking: `imgFrame/frame/{imgIcon,imgHeadFrame}`. `guilds` adds a guild's flag. */
export function RankHead({ size = 64, guilds }: { size?: number; guilds?: boolean }): Element {
  return (
    <Node name="imgFrame" width={size} height={size}>
      {guilds && <GuildPinItem scale={(size + 8) / 256} />}
      <Node name="frame" width={size} height={size}>
        <Portrait size={size - 6} />
        <Sprite size={size} picture={`kit/hoop-${size}/white`} />
        <Sprite name="imgHeadFrame" size={Math.round(size * HEAD_FRAME)} active={false} />
      </Node>
    </Node>
  )
}

interface RankRowProps {
  /** The row of the player's own rank. */
  own?: boolean
  width?: number
  /** For rankings of guilds. */
  guilds?: boolean
  /** Adds the realm below the name: `serverId`. */
  realms?: boolean
  /** Adds a `TitleBadge` before the score. */
  titled?: boolean
  children?: Children
}

/** A row of a ranking: a `Medal`, a `RankHead`, `name` and `score`. The player's own row also has `no_rank`. */
export function RankRow({ own, width, guilds, realms, titled, children }: RankRowProps): Element {
  // The own row is wider than those of the list. Its columns stand below theirs.
  const [high, edge] = own ? [100, 6] : [92, 0]
  return (
    <Sheet name={own ? "meRank" : "itemRank"} width={width} height={high} look={own ? "sky" : "white"}>
      <Medal left={edge + 16} top={high / 2 - 36} />
      {own && (
        <Label name="no_rank" size="small" lines={2} width={74} left={edge + 6} top={high / 2 - 30} active={false} />
      )}
      <RankHead size={64} guilds={guilds} left={edge + 90} top={high / 2 - 36} />
      <Label name="name" bold align="left" left={edge + 172} width={titled ? 196 : 260} top={high / 2 - 20} />
      {titled && <TitleBadge width={104} left={edge + 374} top={20} />}
      {realms && (
        <Label name="serverId" size="small" color="soft" align="left" left={edge + 172} width={220} top={high / 2} />
      )}
      <Label name="score" bold={own} align="right" left={titled ? 480 : 436} right={edge + 16} top={high / 2 - 20} />
      {children}
    </Sheet>
  )
}

interface PersonProps {
  /** Names of labels below the player's name. */
  about?: string | readonly string[]
  /** More children below them. */
  below?: Children
  height?: number
  width?: number
  look?: Look
  /** Children before the player's picture, such as a rank. */
  before?: Children
  /** Buttons at the right. */
  children?: Children
  /** The width to keep free for children that are placed by their edges. */
  room?: number
}

/** A player in a list: `head`, `txtName` and the labels in `about`. */
export function PersonRow({
  about = [],
  below,
  height = 116,
  width,
  look,
  before,
  room,
  children,
}: PersonProps): Element {
  return (
    <Sheet name="itemRole" look={look} row width={width} height={height} pad={[8, 16]} gap={16}>
      {before}
      <Head size={84} level />
      <Column gap={4}>
        <Label name="txtName" size="name" align="left" />
        {[about].flat().map(name => (
          <Label name={name} size="small" color="soft" align="left" />
        ))}
        {below}
      </Column>
      {room && <Node width={room - 32} height={0} />}
      {children}
    </Sheet>
  )
}

const steps = [
  { height: 180, look: "quiet", place: 2, at: { left: 0 } },
  { height: 162, look: "orange", place: 3, at: { right: 0 } },
  { height: 206, look: "gold", place: 1, at: {} },
] as const satisfies { height: number; look: Look; place: number; at: object }[]

interface PodiumProps {
  width?: number
  guilds?: boolean
  /** More children for each of the three places. */
  children?: Children
}

/** The first three of a ranking: `rank1` to `rank3` with `medal`, `role/click`, `name`, `score` and a `RankHead`. */
export function Podium({ width = 652, guilds, children }: PodiumProps): Element {
  const wide = Math.floor((width - 34) / 3)
  return (
    <Node name="mainRank" width={width} height={470}>
      {steps.map(({ height, look, place, at }) => (
        <Node name={`rank${place}`} width={wide} height={470} {...at}>
          <Sprite width={wide - 10} height={height} bottom={0} picture={sheetOf(look, 24)} />
          {/* Wide wings of the second place would reach beyond narrow screens. */}
          <Node name="role" width={10} height={10} x={place === 2 ? 6 : 0} bottom={height - 16}>
            <Node name="click" width={190} height={230} y={110} press={0} />
          </Node>
          {/* In front of the figure's shadow. */}
          <Sprite name="medal" size={64} right={20} bottom={height - 74} picture={medalOf(place)} />
          <RankHead size={60} guilds={guilds} left={18} bottom={height - 80} />
          <Label name="name" on={look} width={wide - 26} bottom={40} />
          <Label name="score" size="small" on={look} width={wide - 26} bottom={14} />
          {children}
        </Node>
      ))}
    </Node>
  )
}
