/*
 * Paints equipment icons by finding or building a figure from cut pieces and handing it to
 * sticker. Armour and worn gear share one path pattern, assembled from their names when the module
 * loads, while rings are built here from a small table of metal, stone size and stone colour.
 */
import { papers, shade, tint } from "../colours"
import { mark, oval, type Piece, paper, pen } from "../rigs/cuts"
import { gearNames, gearPortrait } from "../rigs/gear"
import { armour } from "./armour"
import type { Family } from "./Family"
import { sticker, stickerReach } from "./sticker"

/** The hero's equipment: weapons, hats and masks as the figure wears them, other armour, and wedding rings. */
export const equipment: Family[] = [
  {
    paths: new RegExp(`^icon_equip/(${[...armour.keys(), ...gearNames].join("|")})$`),
    bleed: stickerReach,
    // Armour is looked up first, and its function is called only when the icon is painted. Names
    // without armour fall through to gearPortrait.
    paint: (canvas, width, height, [, name]) =>
      sticker(canvas, width, height, armour.get(name!)?.() ?? gearPortrait(name!)),
  },
  {
    paths: /^icon_ring\/((?:(?:engagement|diamond|big-diamond)-)?ring)$/,
    bleed: stickerReach,
    // Each name that the pattern accepts needs an entry in rings, or spreading undefined would
    // throw.
    paint: (canvas, width, height, [, name]) => sticker(canvas, width, height, ringOf(...rings[name!]!)),
  },
]

/** Rings: the colours of the metal and the stone. */
const rings: Readonly<Record<string, [band: string, size: number, stone: string]>> = {
  ring: ["#C08C5C", 0, ""],
  "engagement-ring": ["#D9E0EC", 11, "#B9E4FF"],
  "diamond-ring": [papers.gold, 15, papers.pink],
  "big-diamond-ring": [papers.gold, 22, "#8FE3F7"],
}

/**
 * Size sets the stone's height and width together. For 11, the top is at -41, the lower tip at -41
 * + 22 = -19 and the width 27.5. Size 0 gives notches in the band instead, and the stone colour
 * isn't read.
 */
function ringOf(band: string, size: number, stone: string): Piece {
  const [top, half] = [-30 - size, size * 1.25]
  return [
    pen(oval(0, 14, 34), band, 13),
    pen("M-26 -6C-18 -18 -6 -20 2 -20", tint(band, 0.6), 4),
    pen("M28 30C20 44 6 48 -4 48", shade(band, 0.78), 4),
    ...(size
      ? [
          paper(
            `M${-half} ${top + size * 0.7}L${-half * 0.6} ${top}L${half * 0.6} ${top}L${half} ${top + size * 0.7}L0 ${top + size * 2}Z`,
            stone,
          ),
          mark(
            `M${-half} ${top + size * 0.7}L${-half * 0.6} ${top}L${-half * 0.2} ${top + size * 0.7}L0 ${top + size * 2}Z`,
            tint(stone, 0.6),
          ),
        ]
      : [
          pen(
            "M-36 4L-30 12M-24 -14L-16 -8M-2 -25L0 -15M20 -18L16 -10M35 2L26 6M38 24L28 22M-38 26L-28 24",
            shade(band, 0.66),
            4,
          ),
        ]),
  ]
}
