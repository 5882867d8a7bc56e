import { portraitOf } from "../rigs/beast"
import { paintPiece } from "../rigs/cuts"
import type { Family } from "./Family"

/** Beasts whom the player sends into a fight, as they stand there. */
export const beasts: Family[] = [
  {
    paths: /^icon_reversion_war\/(\w+)$/,
    size: [120, 120],
    paint(canvas, width, height, [, name]) {
      canvas.translate(width / 2, height - 12)
      canvas.scale(0.86, 0.86)
      paintPiece(canvas, portraitOf(name!))
    },
  },
]
