/*
 * Builds small motifs as lists of cuts, in which later cuts lie over earlier ones, for callers to
 * place, scale and animate. Coordinates surround 0 0, so a piece that is turned or scaled there
 * stays where it is. The star helper yields just a path, which becomes a piece once it is wrapped
 * in a cut. The snowflake and the coin are single values shared by their users, so their cuts must
 * not be changed in place.
 */
import { papers, shade, tint } from "../colours"
import { mark, oval, type Piece, paper, pen, place } from "../rigs/cuts"
import { times } from "./Effect"

/** Small pieces for effects, each drawn around its own origin. */

export const star = (points: number, out: number, within: number): string =>
  `${times(points * 2, i => {
    const radius = i % 2 ? within : out
    const angle = (i / points) * Math.PI - Math.PI / 2
    return `${i ? "L" : "M"}${(Math.cos(angle) * radius).toFixed(1)} ${(Math.sin(angle) * radius).toFixed(1)}`
  }).join("")}Z`

/**
 * `flat` scales the vertical radius alone: size 20 with flat 0.5 gives radii of 20 and 10, a
 * circle seen at a slant.
 */
export const ring = (size: number, thick: number, colour: string, flat = 1): Piece => [
  pen(oval(0, 0, size, size * flat), colour, thick),
]
/**
 * The shape follows i % 3 and the tint i % 2, so six snips in a row all differ: 0 and 3 share a
 * shape, but only 0 is lighter. `i` must be a whole number from 0 up.
 */
export const snip = (i: number, colour: string): Piece => [
  paper(
    ["M-6 5L0 -7L7 4Z", "M-5 -5L5 -4L4 5L-6 4Z", "M-7 0L0 -4L7 0L0 4Z"][i % 3]!,
    i % 2 ? colour : tint(colour, 0.4),
  ),
]
export const leaf = (colour: string): Piece => [
  paper("M0 10C-12 4 -10 -8 0 -14C10 -8 12 4 0 10Z", colour),
  pen("M0 8L0 -8", shade(colour, 0.75), 2),
]
export const drop = (colour: string): Piece => [
  paper("M0 -12C6 -2 8 2 8 5C8 14 -8 14 -8 5C-8 2 -6 -2 0 -12Z", colour),
  mark(oval(-3, 5, 2, 3), tint(colour, 0.6)),
]
export const flame = (colour: string, size = 1): Piece => {
  const piece = [
    paper(
      "M-14 4C-20 -12 -8 -18 -8 -36C4 -28 6 -22 6 -16C10 -20 10 -24 10 -28C20 -16 18 -2 12 6C6 12 -8 12 -14 4Z",
      colour,
    ),
    mark("M-7 5C-10 -4 -2 -10 0 -18C8 -10 10 0 6 6C2 9 -4 9 -7 5Z", tint(colour, 0.65)),
  ]
  return place(piece, 0, 0, size)
}
export const puffs = (colour: string): Piece =>
  [oval(0, 0, 18), oval(-16, 5, 12), oval(16, 6, 13), oval(4, -10, 13)].map(d => paper(d, colour))
export const heart = (colour: string): Piece => [
  paper("M0 12C-20 -2 -14 -16 -6 -14C-2 -13 0 -9 0 -7C0 -9 2 -13 6 -14C14 -16 20 -2 0 12Z", colour),
]
export const flake: Piece = [
  pen("M0 -11L0 11M-9.5 -5.5L9.5 5.5M-9.5 5.5L9.5 -5.5M-3 -9L0 -6L3 -9M-3 9L0 6L3 9", "#FFFFFF", 2.6),
]
/**
 * The inner corners lie at 0.32 of the size, so the default 12 gives 3.84 and thin rays.
 */
export const spark = (colour: string, size = 12): Piece => [paper(star(4, size, size * 0.32), colour)]
export const note = (colour: string): Piece => [
  paper("M-2 8C-10 6 -14 16 -6 18C0 19 2 14 2 10L2 -8L12 -4L12 -12L-2 -18Z", colour),
]
export const coin: Piece = [
  paper(oval(0, 0, 11), papers.gold),
  mark(oval(0, 0, 6.5), "#E5A62B"),
  mark(oval(-1, -1, 5), papers.gold),
]
