import { registerComponent, withValues } from "../Component"
import { type Touch, TouchEvent } from "../input"
import { NodeEvent } from "../Node"
import { hasLettersFromRight, writeAdvances } from "../text/advances"
import { balanceLines, joinSingleWords } from "../text/balanceLines"
import { breakLines } from "../text/breakLines"
import { type Link, parseMarkup, type StyledRange } from "../text/parseMarkup"
import { advancesFor, alignShare, lineHeightOf } from "../text/TextBlock"
import type { TextRun } from "../text/TextRun"
import { defaultText, type TextValues } from "./Label"

interface RichTextValues extends TextValues {
  /** Lines wrap at this width. 0: only at line breaks. */
  maxWidth: number
  /** Texts wider than `maxWidth` are drawn smaller instead of wrapping. */
  shrinks: boolean
}

interface LinkedRun extends TextRun {
  width: number
  link?: Link
}

/** Touches that move further than this are no taps on a link. */
const maxTapDistance = 14

/**
 * Shows a text with several styles: `<b>`, `<color=#rrggbb>`, `<outline color=#rrggbb width=2>`, `<br/>`, and links,
 * `<on click=name param=x>`, which emit `NodeEvent.Link`. The node takes the size of the text.
 */
export class RichText extends withValues<RichTextValues>({
  ...defaultText,
  horizontalAlign: "left",
  maxWidth: 0,
  shrinks: false,
}) {
  #runs: LinkedRun[] = []

  /** The drawn pieces of text. */
  get runs(): readonly TextRun[] {
    return this.#runs
  }

  override changed(): void {
    if (this.node) this.#layOut()
    super.changed()
  }

  /** Whether the parts of each line are placed from right to left. */
  protected startsRight(_text: string): boolean {
    return false
  }

  #layOut(): void {
    const { node, maxWidth, shrinks, bold, color, outlineColor, outlineWidth } = this
    const { text, stretches: parsed } = parseMarkup(this.text)
    const startsRight = this.startsRight(text)
    const stretches = startsRight ? parsed.flatMap(stretch => splitCount(text, stretch)) : parsed
    const advances = advancesFor(text.length)
    for (const { start, end, style } of stretches)
      writeAdvances(text.slice(start, end), style.bold ?? bold, advances, start)
    const room = maxWidth && !shrinks ? maxWidth / this.fontSize : Number.POSITIVE_INFINITY
    const broken = breakLines(text, advances, room)
    // Texts that are aligned to the left use the whole width, like the paragraphs above and below them.
    const balance = this.horizontalAlign === "left" ? joinSingleWords : balanceLines
    const lines = balance(broken, text, advances, room)
    const widest = Math.max(...lines.map(line => line.width))
    const fontSize = shrinks && maxWidth ? Math.min(this.fontSize, maxWidth / widest) : this.fontSize
    const lineHeight = lineHeightOf(this)
    const width = maxWidth || Math.ceil(widest * fontSize)
    const share = alignShare[this.horizontalAlign]
    const look = { share, fontSize, lineHeight, bold, color, outlineColor, outlineWidth }
    const left = -width * node.anchorX
    const top = -lines.length * lineHeight * (1 - node.anchorY)
    this.#runs = lines.flatMap((line, i) => {
      const y = top + i * lineHeight
      const runs = stretches.flatMap(({ start, end, style }): LinkedRun[] => {
        const from = Math.max(start, line.start)
        const to = Math.min(end, line.end)
        if (from >= to) return []
        let length = 0
        for (let at = from; at < to; at++) length += advances[at]! * fontSize
        return [{ ...look, text: text.slice(from, to), x: 0, y, width: length, ...style }]
      })
      let x = left + (width - line.width * fontSize) * share
      for (const run of startsRight ? fromLeft(runs) : runs) {
        run.x = x
        x += run.width
      }
      if (startsRight) for (const run of runs.slice(1)) run.follows = true
      return runs
    })
    // Without links, touches pass through to nodes behind the text.
    this.onTouch = stretches.some(({ style }) => style.link) ? this.#follow : undefined
    node.setSize(width, lines.length * lineHeight)
  }

  #follow(event: TouchEvent, touch: Touch): void {
    if (event !== TouchEvent.End) return
    if (Math.hypot(touch.x - touch.startX, touch.y - touch.startY) > maxTapDistance) return
    const { x, y } = touch.in(this.node)
    const hit = this.#runs.find(
      run => run.link && x >= run.x && x <= run.x + run.width && -y >= run.y && -y <= run.y + run.lineHeight,
    )
    if (hit?.link) this.node.emit(NodeEvent.Link, hit.link.param, hit.link.name)
  }
}

/** The end of a count whose first number has another style: "/5" in `<b>3</b>/5`. */
const restOfCount = /(?<=\w)\/\d[\w.,]*\b/y

/** Separates the end of a count from words behind it, so that the count keeps its order. */
function splitCount(text: string, { start, end, style }: StyledRange): StyledRange[] {
  restOfCount.lastIndex = start
  const middle = restOfCount.test(text.slice(0, end)) ? restOfCount.lastIndex : start
  return [
    { start, end: middle, style },
    { start: middle, end, style },
  ]
}

/** Sorts the runs of a right-to-left line by their places. Neighbours without right-to-left letters keep their order. */
function fromLeft(runs: readonly LinkedRun[]): LinkedRun[] {
  const sorted: LinkedRun[] = []
  let neighbours = 0
  for (const run of runs) {
    const keepsOrder = isReadFromLeft(run.text)
    if (!keepsOrder) neighbours = 0
    sorted.splice(neighbours, 0, run)
    if (keepsOrder) neighbours++
  }
  return sorted
}

function isReadFromLeft(text: string): boolean {
  return /[\p{L}\p{N}]/u.test(text) && !hasLettersFromRight(text)
}

declare module "../Component" {
  interface ComponentNames {
    RichText: RichText
  }
}
registerComponent("RichText", RichText)
