/** Style of a part of a rich text. Missing fields are those of the whole text. */
interface Style {
  bold?: boolean
  color?: number
  outlineColor?: number
  outlineWidth?: number
  link?: Link
}

export interface Link {
  /** The value of the attribute `click`. */
  name: string
  param: string
}

/** A range of the plain text in one style. */
export interface StyledRange {
  start: number
  end: number
  style: Style
}

const tags = /<(\/?)(b|bold|color|outline|on|br)\b([^<>]*)>/gi
const attributes = /(\w*)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/g
const entities: Record<string, string> = { "&lt;": "<", "&gt;": ">", "&quot;": '"', "&apos;": "'", "&amp;": "&" }

/** Splits a rich text into its plain text and the styles. Unknown tags are kept as text. */
export function parseMarkup(markup: string): { text: string; stretches: StyledRange[] } {
  const stretches: StyledRange[] = []
  const open: { tag: string; style: Style }[] = []
  let text = ""
  const add = (part: string) => {
    if (!part) return
    const plain = part.includes("&") ? part.replace(/&(lt|gt|quot|apos|amp);/g, entity => entities[entity]!) : part
    stretches.push({ start: text.length, end: text.length + plain.length, style: open.at(-1)?.style ?? {} })
    text += plain
  }
  let at = 0
  for (const match of markup.matchAll(tags)) {
    add(markup.slice(at, match.index))
    at = match.index + match[0].length
    const tag = match[2]!.toLowerCase()
    if (tag === "br") add("\n")
    else if (!match[1]) open.push({ tag, style: { ...open.at(-1)?.style, ...styleOf(tag, match[3]!) } })
    else {
      const index = open.findLastIndex(entry => entry.tag === tag)
      if (index >= 0) open.splice(index, 1)
    }
  }
  add(markup.slice(at))
  return { text, stretches }
}

function styleOf(tag: string, rest: string): Style {
  if (tag === "b" || tag === "bold") return { bold: true }
  const values: Record<string, string> = {}
  for (const [, name, ...value] of `${tag}${rest}`.matchAll(attributes)) values[name!] = value.find(part => part) ?? ""
  if (tag === "color") return { color: parseColor(values.color) }
  if (tag === "on") return { link: { name: values.click ?? "", param: values.param ?? "" } }
  return { outlineColor: parseColor(values.color) ?? 0, outlineWidth: Number.parseFloat(values.width ?? "") || 1 }
}

/** Parses "#rrggbb". The "#" and leading digits can be missing. */
function parseColor(text = ""): number | undefined {
  const color = Number.parseInt(text.replace("#", ""), 16)
  return Number.isNaN(color) ? undefined : color & 0xffffff
}
