import { portraitOf } from "../rigs/beast"
import { paintPiece } from "../rigs/cuts"
import { mountPortrait } from "../rigs/mount"
import type { Family } from "./Family"
import { sticker } from "./sticker"

/** Beasts as they stand on the road. */
export const beasts: Family[] = [
  // Those whom the player sends into a fight.
  {
    paths: /^icon_reversion_war\/(\w+)$/,
    size: [120, 120],
    paint(canvas, width, height, [, name]) {
      canvas.translate(width / 2, height - 12)
      canvas.scale(0.86, 0.86)
      paintPiece(canvas, portraitOf(name!))
    },
  },

  // Pets and mounts, and the goods that call and raise them.
  {
    paths: /^icon_\w+\/(beast|mount)_(\w+)$/,
    paint: (canvas, width, height, [, kind, name]) =>
      sticker(canvas, width, height, kind === "mount" ? mountPortrait(name!) : portraitOf(name!, folded)),
  },
]

/** Wings leave the bird between them room to be seen. */
const folded = 0.62
