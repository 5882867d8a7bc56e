import type { Size } from "./build"
import { Badge, Icon } from "./controls"
import type { Children, Element } from "./jsx-runtime"
import { Node } from "./layout"
import { Sprite } from "./nodes"
import { type Look, plainOf, sheetOf } from "./paper"
import { Plain } from "./surfaces"
import { Label } from "./text"

/** Stands where the button would be that puts something to use. It is flat: nothing to tap. */
export function InUse({ text = "In use", width = 176 }: { text?: string; width?: number }): Element {
  return (
    <Plain name="imgUsed" row live width={width} height={44} gap={8} pad={[0, 12]} radius={22}>
      <Icon glyph="tick" size={26} color="go" />
      <Label text={text} hug bold color="good" />
    </Plain>
  )
}

/** Around what is chosen among several. It starts hidden. */
export function Chosen({ radius = 24, ...size }: Size & { size?: number; radius?: number }): Element {
  return <Sprite name="imgSelected" {...size} picture={`kit/ring-${radius}/coral`} active={false} />
}

/** A slip over the corner of something new or recommended. */
export function Slip({ text, width = 84, look = "coral" }: { text: string; width?: number; look?: Look }): Element {
  return (
    <Sprite name="imgNew" width={width} height={36} picture={sheetOf(look, 12)}>
      <Label text={text} size="small" on={look} width={width - 14} y={3} />
    </Sprite>
  )
}

/** How long something still takes or lasts: `time/txtTime`, on dark paper over landscapes, else on light. */
export function Countdown({ width = 232, look = "ink" }: { width?: number; look?: "ink" | "paper" }): Element {
  const dark = look === "ink"
  return (
    <Plain
      name="time"
      row
      live
      width={width}
      height={44}
      gap={8}
      pad={[0, 16]}
      look={look}
      radius={22}
      opacity={dark ? 0.78 : 1}
    >
      <Icon glyph="hourglass" size={26} color={dark ? "gold" : "coral"} />
      <Label name="txtTime" hug bold color={dark ? "white" : "text"} />
    </Plain>
  )
}

/** The name of a group, with a thin line that runs on to the edge. */
export function Heading({ text, width = 640 }: { text: string; width?: number }): Element {
  const written = Math.min(width - 40, 16 * text.length)
  return (
    <Node width={width} height={36}>
      <Label text={text} size="name" align="left" left={0} width={written} />
      <Sprite height={4} left={written + 12} right={0} picture={plainOf("edge", 2)} opacity={0.6} />
    </Node>
  )
}

interface EntryProps extends Size {
  text: string
  look?: Look
  /** Has a red dot `red`, hidden at first. */
  badge?: boolean
  children?: Children
}

/** Something in a landscape that opens more, with its name on a sheet below: both together take the tap. */
export function Entry({ text, look = "white", badge, width = 180, height = 180, children }: EntryProps): Element {
  return (
    <Node name="entry" width={width} height={height} press={5}>
      <Node width={width} height={height - 44} top={0}>
        {children}
      </Node>
      <Sprite width={Math.min(width, 60 + 13 * text.length)} height={48} bottom={0} picture={sheetOf(look, 19)}>
        <Label text={text} on={look} bold left={12} right={12} y={3} />
        {badge && <Badge active={false} right={-14} top={-14} />}
      </Sprite>
    </Node>
  )
}

/** A place among others: a medal, `rank1` to `rank3`, or its number `txtPlace`. `showMedal` fills it. */
export function Medal({ size = 52 }: { size?: number }): Element {
  return (
    <Node name="place" width={size + 4} height={size + 8}>
      {medals.map((look, i) => (
        <Sprite name={`rank${i + 1}`} size={size} picture={`kit/token-${size}/${look}`} active={false}>
          <Label text={String(i + 1)} on={look} width={size - 12} y={2} />
        </Sprite>
      ))}
      <Label name="txtPlace" size="name" color="soft" width={size + 4} />
    </Node>
  )
}
const medals = ["gold", "quiet", "orange"] as const satisfies Look[]
