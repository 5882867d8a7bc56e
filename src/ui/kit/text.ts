import type { PrefabComponent } from "../../engine/Prefab"
import { heightOfLine, layOutText, shrinkText } from "../../engine/text/TextBlock"
import { type Box, PrefabError, room, type Size } from "./build"
import { type Ink, inkOf, type Look, textOn } from "./paper"

/** The smallest letters a player is asked to read. */
const smallest = 16

interface TextProps extends Size {
  /** English; the build gives it its id in `Language_ui`. Texts that code sets are left out. */
  text?: string
  /** The text's id where one is given. */
  LanguageNo?: number
  /** 22 when not given. Titles 36, names 27. */
  size?: number
  color?: Ink
  /** The coloured paper it stands on: white with an outline in a shade of it. */
  on?: Look
  outline?: Ink
  outlineWidth?: number
  bold?: boolean
  align?: "left" | "center" | "right"
  lineHeight?: number
}

export interface LabelProps extends TextProps {
  /** How many lines have room. Longer texts get smaller letters. */
  lines?: number
  /** Only as wide as its text, for texts that never change. */
  hug?: boolean
  /** Its height follows the text, downwards. */
  wrap?: boolean
  gradient?: readonly [Ink, Ink]
}

/** A text in one style. In a row it takes what the others leave over. */
export function Label({ lines = 1, hug, wrap, gradient, ...props }: LabelProps): Box {
  const style = styleOf(props)
  const { text = "" } = props
  const width = props.width ?? (hug ? even(layOutText(text, style).width) : room().width)
  const height = props.height ?? (room().fixed?.height ? room().height : even(lines * heightOfLine(style)))
  if (shrinkText(text, style, width, height).fontSize < smallest && !wrap)
    throw new PrefabError(`"${text}" doesn't fit into ${Math.round(width)} x ${Math.round(height)}`)
  const component = {
    type: "Label",
    ...style,
    gradient: gradient?.map(inkOf),
    overflow: wrap ? "resizeHeight" : "shrink",
  } as PrefabComponent
  const node = { name: "Label", width: Math.round(width), height: Math.round(height), components: [component] }
  if (!wrap) return { width, height, nodes: [node] }
  return { width, height, nodes: [{ ...node, anchorY: 1, y: height / 2 }] }
}

/** A text whose parts differ; see the engine's `RichText` for its marks. It grows downwards. */
export function RichText({ lines = 1, ...props }: TextProps & { lines?: number }): Box {
  const style = styleOf(props)
  const width = props.width ?? room().width
  const height = props.height ?? even(lines * heightOfLine(style))
  const component = { type: "RichText", ...style, maxWidth: Math.round(width) } as PrefabComponent
  const x = { left: -width / 2, center: 0, right: width / 2 }[style.horizontalAlign]
  const anchorX = { left: 0, center: 0.5, right: 1 }[style.horizontalAlign]
  const node = { name: "RichText", width, height, x, y: height / 2, anchorX, anchorY: 1, components: [component] }
  return { width, height, nodes: [node] }
}

function even(size: number): number {
  return 2 * Math.ceil(size / 2)
}

function styleOf(props: TextProps) {
  const { text, LanguageNo, size = 22, on, bold = !!on, align = "center", lineHeight } = props
  const shown = on ? textOn(on) : { color: inkOf("text") }
  return {
    text,
    LanguageNo,
    fontSize: size,
    bold,
    horizontalAlign: align,
    lineHeight,
    ...shown,
    ...(props.color !== undefined && { color: inkOf(props.color) }),
    ...(props.outline !== undefined && { outlineColor: inkOf(props.outline), outlineWidth: 2.5 }),
    ...(props.outlineWidth !== undefined && { outlineWidth: props.outlineWidth }),
  }
}
