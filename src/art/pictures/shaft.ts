/*
 * Draws the icon_mining pictures. A pattern matches the path, and its captured group, if it has
 * one, reaches paint through the match and sets the colour and details. Ore and pickaxe numbers
 * count from 1 and start over at the first colour when the list ends. paintPickaxe is exported and
 * draws around the origin, so the caller moves the canvas there first.
 */
import { at, type Canvas, cut, ellipse, fill, glyph, lift, plate, sheet } from "../brush"
import { papers, qualities, shade, tint } from "../colours"
import type { Family } from "./Family"

/** The colours of the mining event's ore, by hardness. */
const ores = [
  "#C99A68",
  "#B98A5C",
  "#A08A80",
  "#7FA07C",
  "#6A9DB5",
  "#7D7FB8",
  "#9A73AE",
  "#B0607E",
  "#C2684E",
  "#C9964A",
  "#5FA39A",
  "#5F6796",
  "#4F4468",
]
const block = 112
const tool = 112

export const shaft: Family[] = [
  {
    paths: /^icon_mining\/ore_(\d+)$/,
    size: [block, block],
    paint(canvas, width, height, [, number]) {
      const hardness = Number(number)
      // Hardness 14 is back at the first of the 13 colours. A number 0 would give index -1, which
      // holds no colour.
      const colour = ores[(hardness - 1) % ores.length]!
      sheet(canvas, width, height, 22, colour)
      // Harder ore contains more crystals.
      const grains = Math.min(3, 1 + Math.floor(hardness / 3))
      // Each place is x, y and size, the main crystal first, because slice keeps the front of the
      // list: one for hardness 1 and 2, two for 3 to 5, three from 6.
      const places = [
        [56, 50, 44],
        [28, 76, 26],
        [84, 28, 26],
      ] as const
      // Two crystals lie to the left of the centre.
      const right = grains === 2 ? 8 : 0
      // With two crystals the group moves 8 right and 4 up, so the large one goes from 56, 50 to
      // 64, 46.
      for (const [x, y, size] of places.slice(0, grains))
        glyph(canvas, "minerals", x + right, y - right / 2, size, tint(colour, 0.55), 0.25)
    },
  },
  {
    paths: /^icon_mining\/ore_(gift|blast)$/,
    size: [block, block],
    paint(canvas, width, height, [, kind]) {
      const isGift = kind === "gift"
      sheet(canvas, width, height, 22, isGift ? papers.gold : papers.danger)
      plate(canvas, 12, 10, width - 24, height - 32, 14, tint(isGift ? papers.gold : papers.danger, 0.5))
      glyph(
        canvas,
        isGift ? "present" : "dynamite",
        width / 2,
        height / 2 - 4,
        68,
        isGift ? papers.coral : papers.ink,
        0.2,
      )
    },
  },
  {
    paths: /^icon_mining\/pickaxe_(\d+)$/,
    size: [tool, tool],
    paint(canvas, width, _height, [, number]) {
      canvas.translate(width / 2, width / 2)
      paintPickaxe(canvas, Number(number))
    },
  },
  {
    paths: /^icon_mining\/gift$/,
    size: [tool, tool],
    paint(canvas, width, height) {
      lift(canvas, () => plate(canvas, 18, 40, width - 36, height - 54, 12, shade(papers.coral, 0.84)))
      plate(canvas, 18, 36, width - 36, height - 56, 12, papers.coral)
      plate(canvas, width / 2 - 8, 36, 16, height - 56, 0, papers.gold)
      cut(canvas, `M12 28h${width - 24}v22h-${width - 24}Z`, tint(papers.coral, 0.2))
      fill(canvas, `M${width / 2 - 9} 28h18v22h-18Z`, papers.gold)
      for (const side of [-1, 1]) {
        at(canvas, width / 2 + side * 16, 20, () => {
          canvas.rotate(side * 0.5)
          ellipse(canvas, 0, 0, 17, 10, papers.gold)
          ellipse(canvas, 0, 0, 8, 4, shade(papers.gold, 0.8))
        })
      }
    },
  },
]

/** Paints a pickaxe of the mining event around the origin, 112 wide. */
export function paintPickaxe(canvas: Canvas, level: number): void {
  const metal = qualities[(level - 1) % qualities.length]!
  // The turn stays on the canvas after the return, so a caller that paints more afterwards has to
  // save and restore.
  canvas.rotate(Math.PI / 4)
  cut(canvas, "M-6 -34L6 -34L7 52Q0 58 -7 52Z", "#A8744A")
  fill(canvas, "M-6 -34L-1 -34L-1 54Q-5 55 -7 52Z", "#C08C5C")
  // When the colours repeat, the head has teeth.
  const isFine = level > qualities.length
  const head = isFine
    ? "M-54 -4L-46 -30Q-22 -54 0 -54Q22 -54 46 -30L54 -4L36 -20L28 -10L20 -26Q0 -32 -20 -26L-28 -10L-36 -20Z"
    : "M-52 -8Q-34 -50 0 -50Q34 -50 52 -8Q28 -30 0 -28Q-28 -30 -52 -8Z"
  cut(canvas, head, shade(metal, 0.78))
  // The canvas is turned, so this moves the light head 4 along the handle, not straight up, and
  // bares a dark edge of the copy below.
  canvas.translate(0, -4)
  fill(canvas, head, metal)
  canvas.translate(0, 4)
  fill(canvas, "M-34 -30Q-18 -46 0 -46Q14 -46 22 -42Q-8 -42 -34 -30Z", tint(metal, 0.6))
  plate(canvas, -10, -54, 20, 26, 6, isFine ? papers.gold : "#7D5A3E")
}
