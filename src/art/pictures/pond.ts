/*
 * Paints the hammers and enemies of the frog game, chosen by the word that ends the path. An
 * unknown word falls back to the wooden hammer or the mole.
 */
import { cut, fill, glyph, shadowReach, token } from "../brush"
import { hammers, shade, tint } from "../colours"
import type { Family } from "./Family"

/** Visitors of the frogs' pond. */
const enemies: Readonly<Record<string, readonly [colour: string, sign: string]>> = {
  mole: ["#8A7488", "mole"],
  badger: ["#8E8C9C", "raccoon-head"],
  crab: ["#EF6A50", "crab"],
  boar: ["#A5725C", "boar"],
  bear: ["#9A6B4B", "bear-head"],
}

export const pond: Family[] = [
  {
    paths: /^act_frog_game\/hammer_(\w+)$/,
    paint(canvas, size, _height, [, kind]) {
      const colour = hammers[kind!] ?? hammers.wood!
      // The hammer is drawn around its own origin, so the move to the middle must precede the turn
      // of 0.6 radians, about 34 degrees.
      canvas.translate(size / 2, size / 2)
      canvas.rotate(0.6)
      cut(canvas, "M-6 -10L6 -10L6 46L-6 46Z", "#A9744F")
      cut(canvas, "M-36 -40L36 -40L36 -6L-36 -6Z", shade(colour, 0.85))
      // The face ends at -12 and the darker block at -6, which leaves a shaded strip below.
      fill(canvas, "M-36 -42L36 -42L36 -12L-36 -12Z", colour)
      fill(canvas, "M-36 -42L-26 -42L-26 -12L-36 -12ZM26 -42L36 -42L36 -12L26 -12Z", tint(colour, 0.45))
    },
  },
  {
    paths: /^act_frog_game\/enemy_(\w+)$/,
    bleed: shadowReach,
    paint(canvas, size, _height, [, kind]) {
      const [colour, sign] = enemies[kind!] ?? enemies.mole!
      token(canvas, size, colour)
      glyph(canvas, sign, size / 2, size * 0.47, size * 0.64, "#fff", 0.22)
    },
  },
]
