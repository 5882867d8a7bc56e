import type { Size } from "./build"
import { Badge, Icon } from "./controls"
import type { Children, Element } from "./jsx-runtime"
import { Node, Row } from "./layout"
import { Sprite } from "./nodes"
import { type Look, plainOf, sheetOf } from "./paper"
import { Plain } from "./surfaces"
import { Label } from "./text"

/** Replaces the button for using an item while the item is in use. */
export function InUse({ text = "In use", width = 176 }: { text?: string; width?: number }): Element {
  return (
    <Plain name="imgUsed" row live width={width} height={44} gap={8} pad={[0, 12]} radius={22}>
      <Icon glyph="tick" size={26} color="go" />
      <Label text={text} hug bold color="good" />
    </Plain>
  )
}

/** A ring around the selected item. Hidden at first. */
export function Chosen({ radius = 24, ...size }: Size & { size?: number; radius?: number }): Element {
  return <Sprite name="imgSelected" {...size} picture={`kit/ring-${radius}/coral`} active={false} />
}

/** A small label over the corner of something new or recommended. */
export function Slip({ text, width = 84, look = "coral" }: { text: string; width?: number; look?: Look }): Element {
  return (
    <Sprite name="imgNew" width={width} height={36} picture={sheetOf(look, 12)}>
      <Label text={text} size="small" on={look} width={width - 14} y={3} />
    </Sprite>
  )
}

/** The hint below a result that a tap anywhere closes the screen. */
export function GoOn(): Element {
  return (
    <Plain look="ink" width={340} height={48} radius={24} opacity={0.7}>
      <Label text="Tap anywhere to go on" color="white" width={316} />
    </Plain>
  )
}

interface CountdownProps {
  width?: number
  look?: "ink" | "paper"
  /** The width follows the text. Use it in `live` rows. */
  fits?: boolean
}

/** A remaining time, `time/txtTime`. Use the look "ink" over landscapes and "paper" elsewhere. */
export function Countdown({ width = 232, look = "ink", fits }: CountdownProps): Element {
  const dark = look === "ink"
  return (
    <Plain
      name="time"
      row
      live
      fits={fits}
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

/** The title of a group, followed by a thin line to the edge. */
export function Heading({ text, width = 640 }: { text: string; width?: number }): Element {
  return (
    <Row name="heading" live width={width} height={36} gap={12} justify="start">
      <Label text={text} size="name" width={width - 52} hug />
      <Sprite
        width={40}
        height={4}
        picture={plainOf("edge", 2)}
        opacity={0.6}
        components={[{ type: "LayoutItem", grow: 1 }]}
      />
    </Row>
  )
}

interface EntryProps extends Size {
  text: string
  look?: Look
  /** Adds a red dot, `red`, hidden at first. */
  badge?: boolean
  children?: Children
}

/** A button in a landscape, with its name on a sheet below. */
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

/** A rank: one of the medals `rank1` to `rank3`, or the number `txtPlace`. Set it with `showMedal`. */
export function Medal({ size = 52 }: { size?: number }): Element {
  return (
    <Node name="place" width={size + 4} height={size + 8}>
      {[1, 2, 3].map(place => (
        <Sprite name={`rank${place}`} size={size} picture={medalOf(place)} active={false} />
      ))}
      <Label name="txtPlace" size="name" color="soft" width={size + 4} />
    </Node>
  )
}

/** Returns the picture of the medal for the first, second or third place. */
export const medalOf = (place: number) => `ui/atlas/common/common_ICON_paiming0${place}`
