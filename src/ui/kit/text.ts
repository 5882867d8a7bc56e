import type { Texts } from "../../../build/generated/texts"
import { heightOfLine, roomBefore, shrinkText } from "../../engine/text/TextBlock"
import { anchor, type Box, childrenOf, PrefabError, room, type Size, wrap } from "./build"
import type { Children } from "./jsx-runtime"
import { placeFreely } from "./layout"
import { type Ink, inkOf, type Look, textOn } from "./paper"

/** Letters have the size of what they say. */
const roles = { title: 36, name: 27, text: 24, small: 20 } as const
type TextRole = keyof typeof roles

/** The smallest letters a player is asked to read. */
const smallest = 16

interface TextProps extends Size {
  /** English; the build gives it its number. Texts that code sets are left out. */
  text?: string
  /** The text's id where one is given. */
  LanguageNo?: Texts
  /** `text` when not given. Titles and names are bold. */
  size?: TextRole
  /** In place of a role, for counters and results that are more picture than text. */
  fontSize?: number
  color?: Ink
  /** The coloured paper it stands on: white with an outline in a shade of it. */
  on?: Look
  outline?: Ink
  outlineWidth?: number
  bold?: boolean
  align?: "left" | "center" | "right"
  lineHeight?: number
  children?: Children
}

interface LabelProps extends TextProps {
  /** How many lines have room. Longer texts get smaller letters. */
  lines?: number
  /** Its height follows the text, downwards. */
  wrap?: boolean
  /** Its box is only as wide as the text, and never wider than it is here. For rows that are `live`. */
  hug?: boolean
  gradient?: readonly [Ink, Ink]
}

/** A text in one style. In a row it takes what the others leave over. */
export function Label({ lines = 1, wrap: grows, hug, gradient, children, ...props }: LabelProps): Box {
  const style = styleOf(props)
  const { text = "" } = props
  const size = {
    width: props.width ?? room().width,
    height: props.height ?? (room().fixed?.height ? room().height : even(lines * heightOfLine(style))),
  }
  if (!grows && shrinkText(text, style, size.width, size.height).fontSize < smallest)
    throw new PrefabError(`"${text}" doesn't fit into ${Math.round(size.width)} x ${Math.round(size.height)}`)
  const colours = gradient && ([inkOf(gradient[0]), inkOf(gradient[1])] as const)
  const overflow = grows ? "resizeHeight" : hug ? "none" : "shrink"
  const node = wrap({ ...size, nodes: placeFreely(childrenOf(children), size) }, "Label")
  node.components = [{ type: "Label", ...style, gradient: colours, overflow, maxWidth: hug ? size.width : undefined }]
  if (grows) anchor(node, 0.5, 1)
  return { ...size, nodes: [node] }
}

/** A text whose parts differ; see the engine's `RichText` for its marks. It grows downwards. */
export function RichText({ lines = 1, children, ...props }: TextProps & { lines?: number }): Box {
  const style = styleOf(props)
  const size = { width: props.width ?? room().width, height: props.height ?? even(lines * heightOfLine(style)) }
  const node = wrap({ ...size, nodes: placeFreely(childrenOf(children), size) }, "RichText")
  node.components = [{ type: "RichText", ...style, maxWidth: Math.round(size.width) }]
  anchor(node, roomBefore[style.horizontalAlign], 1)
  return { ...size, nodes: [node] }
}

function even(size: number): number {
  return 2 * Math.ceil(size / 2)
}

function styleOf(props: TextProps) {
  const { text, LanguageNo, size = "text", fontSize = roles[size], on, align = "center", lineHeight } = props
  const { bold = !!on || size === "title" || size === "name" } = props
  const shown = on ? textOn(on) : { color: inkOf("text") }
  return {
    text,
    LanguageNo,
    fontSize,
    bold,
    horizontalAlign: align,
    lineHeight,
    ...shown,
    ...(props.color !== undefined && { color: inkOf(props.color) }),
    ...(props.outline !== undefined && { outlineColor: inkOf(props.outline), outlineWidth: 2.5 }),
    ...(props.outlineWidth !== undefined && { outlineWidth: props.outlineWidth }),
  }
}
