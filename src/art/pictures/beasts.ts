import { beastPortrait } from "../rigs/beast"
import { type Piece, paintPiece } from "../rigs/cuts"
import { gearPortrait } from "../rigs/gear"
import { mountPortrait } from "../rigs/mount"
import { wingPortrait } from "../rigs/wing"
import type { Family } from "./Family"
import { sticker, stickerReach } from "./sticker"

/** Pets, mounts and other things that look like their figures in fights. */
export const beasts: Family[] = [
  // Pets that the player sends into a fight.
  {
    paths: /^icon_reversion_war\/(\w+)$/,
    size: [120, 120],
    bleed: 16,
    paint(canvas, width, height, [, name]) {
      canvas.translate(width / 2, height - 12)
      canvas.scale(0.86, 0.86)
      paintPiece(canvas, portraits.beast!(name!))
    },
  },

  // Pets, mounts, wings and artifacts, and the items that unlock or upgrade them.
  {
    paths: /^icon_\w+\/(beast|mount|wing|artifact)_(\w+)$/,
    bleed: stickerReach,
    paint: (canvas, width, height, [, kind, name]) => sticker(canvas, width, height, portraits[kind!]!(name!)),
  },
]

const portraits: Record<string, (name: string) => Piece> = {
  // Smaller wings, so that the body between them stays large.
  beast: name => beastPortrait(name, 0.62),
  mount: mountPortrait,
  wing: wingPortrait,
  artifact: gearPortrait,
}
