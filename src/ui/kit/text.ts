import type { Texts } from "../../../build/generated/texts"
import { alignShare, lineHeightOf, shrinkText } from "../../engine/text/TextBlock"
import { anchor, type Box, childrenOf, inGerman, PrefabError, room, type Size, wrap } from "./build"
import type { Children } from "./jsx-runtime"
import { placeFreely } from "./layout"
import { type Ink, inkOf, type Look, textOn } from "./paper"

/** Font sizes by the role of a text. */
const roles = { title: 36, name: 27, text: 24, small: 20 } as const
type TextRole = keyof typeof roles

/** The smallest font size that a text may be shrunk to. */
const smallest = 16

interface TextProps extends Size {
  /** The English text, which the build replaces by its text id. Leave it out if code sets the text. */
  text?: string
  /** The text id, if the text must have a certain one. */
  LanguageNo?: Texts
  /** "text" by default. Titles and names are bold. */
  size?: TextRole
  /** Replaces `size`, for decorative counters and results. */
  fontSize?: number
  color?: Ink
  /** The colour of the background. On coloured ones the text is white, with an outline in a darker shade. */
  on?: Look
  outline?: Ink
  outlineWidth?: number
  bold?: boolean
  align?: "left" | "center" | "right"
  lineHeight?: number
  children?: Children
}

interface LabelProps extends TextProps {
  /** The maximum number of lines. Longer texts are shrunk. */
  lines?: number
  /** The label grows downwards with its text. */
  wrap?: boolean
  /** The label is only as wide as its text, up to its given width. For `live` rows. */
  hug?: boolean
  /** Colours at the top and the bottom of the letters. */
  gradient?: readonly [Ink, Ink]
}

/** A text in one style. Without a width it takes the remaining width of its row. */
export function Label({ lines = 1, wrap: grows, hug, gradient, children, ...props }: LabelProps): Box {
  const style = styleOf(props)
  const { text = "" } = props
  const size = {
    width: props.width ?? room().width,
    height: props.height ?? (room().fixed?.height ? room().height : even(lines * lineHeightOf(style))),
  }
  for (const shown of grows ? [] : [text, inGerman(text)])
    if (!isReadable(shown, style, size))
      throw new PrefabError(`"${shown}" doesn't fit into ${Math.round(size.width)} x ${Math.round(size.height)}`)
  const colours = gradient && ([inkOf(gradient[0]), inkOf(gradient[1])] as const)
  const overflow = grows ? "resizeHeight" : hug ? "none" : "shrink"
  const node = wrap({ ...size, nodes: placeFreely(childrenOf(children), size) }, "Label")
  node.components = [{ type: "Label", ...style, gradient: colours, overflow, maxWidth: hug ? size.width : undefined }]
  if (grows) anchor(node, 0.5, 1)
  return { ...size, nodes: [node] }
}

/** Whether a text fits into a label without being shrunk too much. */
export function isReadable(
  text: string,
  style: { fontSize: number; bold?: boolean; lineHeight?: number },
  { width, height }: { width: number; height: number },
): boolean {
  return shrinkText(text, style, width, height).fontSize >= smallest
}

interface RichTextProps extends TextProps {
  lines?: number
  /** Wide texts are drawn smaller instead of wrapping. */
  shrinks?: boolean
}

/** A text with markup, see the engine's `RichText`. It grows downwards. */
export function RichText({ lines = 1, shrinks, children, ...props }: RichTextProps): Box {
  const style = styleOf(props)
  const size = { width: props.width ?? room().width, height: props.height ?? even(lines * lineHeightOf(style)) }
  const node = wrap({ ...size, nodes: placeFreely(childrenOf(children), size) }, "RichText")
  node.components = [{ type: "RichText", ...style, maxWidth: Math.round(size.width), shrinks }]
  anchor(node, alignShare[style.horizontalAlign], 1)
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
