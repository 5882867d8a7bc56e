/*
 * Paints the match-3 beads and the digits on chapter tokens, with one family for each. The text
 * after "bead_" picks colour and sign from the table.
 */
import { ellipse, glyph, token, write } from "../brush"
import { outlineOn, papers, qualities, tint } from "../colours"
import type { Family } from "./Family"

/** The beads of the Halloween event's match-3 game. */
const beads: Readonly<Record<string, readonly [colour: string, sign: string]>> = {
  sweet: [papers.danger, "wrapped-sweet"],
  ghost: ["#58AEEA", "ghost"],
  hat: [qualities[1], "pointy-hat"],
  pumpkin: [papers.gold, "pumpkin-lantern"],
  bat: ["#9B6BE0", "evil-bat"],
}

export const beadGame: Family[] = [
  {
    paths: /^halloween_game\/bead_(\w+)$/,
    size: [104, 104],
    // An unknown kind is painted as the sweet. Width serves for both directions, so the size must
    // stay square.
    paint(canvas, size, _height, [, kind]) {
      const [colour, sign] = beads[kind!] ?? beads.sweet!
      token(canvas, size, colour)
      ellipse(canvas, size * 0.36, size * 0.2, 16, 7, tint(colour, 0.6))
      glyph(canvas, sign, size / 2, size * 0.49, size * 0.6, "#fff", 0.3)
    },
  },
  // The digits on the orange tokens of chapters.
  {
    paths: /^halloween_game\/wsj_ui_num0(\d)$/,
    size: [56, 72],
    // "wsj_ui_num07" gives a 7; names with two digits after the zero don't match.
    paint: (canvas, width, height, [, digit]) =>
      write(canvas, digit!, width / 2, height / 2 + 3, 62, papers.white, outlineOn(papers.orange), 7),
  },
]
