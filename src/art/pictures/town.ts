/*
 * Paints the coin and the icons of the board, chosen by the path of the picture. Coin, house and
 * wheel are drawn from shapes; the remaining names are looked up in a table that gives a glyph and
 * its colour.
 */
import { cut, ellipse, fill, glyph, lift } from "../brush"
import { papers } from "../colours"
import type { Family } from "./Family"

/** Things on the cells of the dice board: houses are pictures, everything else is a glyph. */
const signs: Readonly<Record<string, readonly [sign: string, colour: string]>> = {
  start: ["finish-line", papers.coral],
  luck: ["four-leaf-clover", papers.go],
  bad: ["raven", papers.danger],
  prison: ["prisoner", papers.violet],
  police: ["handcuffs", papers.blue],
  tax: ["receive-money", papers.orange],
  gifts: ["present", papers.pink],
}

/**
 * The last pattern also matches "house" and "wheel". Their own entries have to stay ahead of it
 * for a lookup that takes the first match.
 */
export const town: Family[] = [
  {
    paths: /^icon_item\/town_coin$/,
    paint(canvas, width, height) {
      canvas.translate(width / 2, height / 2)
      lift(canvas, () => ellipse(canvas, 0, 0, 43, 43, "#C97F1B"))
      ellipse(canvas, 0, -1, 37, 37, papers.gold)
      ellipse(canvas, 0, -1, 29, 29, "#FFE08A")
      fill(canvas, "M-14 -2H14V17H-14Z", "#FFF7E0")
      fill(canvas, "M-21 0L0 -20L21 0Z", "#E8705C")
      fill(canvas, "M-4 5H4V17H-4Z", "#A9744F")
    },
  },
  {
    paths: /^icon_monopoly\/house$/,
    // Uses fixed coordinates from 8 to 92 and ignores the size.
    paint(canvas) {
      cut(canvas, "M18 46L82 46L82 88L18 88Z", "#FFF3DC")
      cut(canvas, "M8 48L50 12L92 48Z", "#E8705C")
      fill(canvas, "M42 62L58 62L58 88L42 88Z", "#A9744F")
      fill(canvas, "M24 56L36 56L36 68L24 68ZM64 56L76 56L76 68L64 68Z", papers.sky)
    },
  },
  {
    paths: /^icon_monopoly\/wheel$/,
    paint(canvas, size) {
      const [middle, radius] = [size / 2, size * 0.41]
      lift(canvas, () => ellipse(canvas, middle, middle, size * 0.47, size * 0.47, papers.violet))
      for (let i = 0; i < 8; i++) {
        canvas.fillStyle = [papers.gold, "#FFF7E0", papers.coral, "#FFF7E0"][i % 4]!
        canvas.beginPath()
        canvas.moveTo(middle, middle)
        // Wedge 0 is centred on the right, at angle 0, so wedge 6 is the one under the pointer at
        // the top.
        canvas.arc(middle, middle, radius, ((i - 0.5) * Math.PI) / 4, ((i + 0.5) * Math.PI) / 4)
        canvas.fill()
      }
      ellipse(canvas, middle, middle, size * 0.11, size * 0.11, papers.violet)
      cut(canvas, `M${middle - 11} 0H${middle + 11}L${middle} 24Z`, papers.danger)
    },
  },
  {
    paths: /^icon_monopoly\/(\w+)$/,
    paint(canvas, size, _height, [, name]) {
      // Names without an entry get the sign of `start`.
      const [sign, colour] = signs[name!] ?? signs.start!
      glyph(canvas, sign, size / 2, size / 2, size * 0.9, colour, 0.2)
    },
  },
]
