/*
 * Draws a slingshot and the objects used with it, and wraps a chosen object in a doll with one
 * moving bone. The fork and the pouch share one coordinate system, so they fit together without an
 * offset. Objects are looked up by the end of a name, and a plain pebble stands in for unknown
 * ones.
 */
import { papers, shade, tint } from "../colours"
import { mark, oval, type Piece, paper, pen } from "../rigs/cuts"
import type { Doll } from "../rigs/doll"
import { animationsOf, type Motion } from "../rigs/motion"

/** The fork of the slingshot. The origin is the middle of its handle. */
export const slingFork: Piece = [
  paper(
    "M-11 30L-11 -34C-40 -44 -62 -70 -62 -104L-42 -104C-42 -76 -22 -58 0 -56C22 -58 42 -76 42 -104L62 -104C62 -70 40 -44 11 -34L11 30Z",
    "#A9744F",
  ),
  mark("M-11 30L-11 -34C-40 -44 -62 -70 -62 -104L-54 -104C-54 -72 -32 -50 -4 -42L-4 30Z", "#BD8960"),
  paper("M-9 -5L9 -5Q13 -5 13 -1L13 19Q13 23 9 23L-9 23Q-13 23 -13 19L-13 -1Q-13 -5 -9 -5Z", papers.danger),
  pen("M-12 4L12 1M-12 11L12 8M-12 18L12 15", shade(papers.danger, 0.8), 2.5),
]
export const slingBand = "#C9604E"
/**
 * The upper edge at y -94 lies just below the tips of the fork at y -104, and its width of 36 fits
 * the gap of 84 between them.
 */
export const slingPouch: Piece = [paper("M-18 -94L18 -94C22 -84 14 -74 0 -74C-14 -74 -22 -84 -18 -94Z", "#6B4630")]

/** Projectiles and targets of slingshot games. The origin is the centre, or the foot of things that stand. */
const things: Record<string, Piece> = {
  pebble: [paper(oval(0, 0, 20, 19), "#9AA3B5"), mark(oval(-6, 6, 8, 6), "#C3CAD8")],
  mooncake: [
    paper(oval(0, 0, 22, 22), "#C9843C"),
    mark(oval(0, 0, 17, 17), "#E3A75B"),
    pen("M-9 0L9 0M0 -9L0 9M-7 -7L7 7M-7 7L7 -7", "#B8722F", 3),
  ],
  bomb: [
    paper(oval(0, 2, 21, 21), papers.ink),
    mark(oval(-7, -5, 7, 6), "#7C6C96"),
    pen("M10 -16C16 -26 22 -24 24 -32", "#C9A06A", 4),
    mark(oval(24, -33, 6, 6), papers.gold),
  ],
  stone: [
    paper("M-42 0C-44 -26 -22 -42 2 -41C28 -40 43 -22 42 2C41 28 22 41 -2 41C-26 41 -41 26 -42 0Z", "#8E95A9"),
    mark("M-30 -8C-28 -24 -12 -32 4 -31L-6 -12L-24 -2Z", "#B3B9CA"),
    mark("M8 12L28 4L26 22L10 30Z", shade("#8E95A9", 0.86)),
  ],
  mud: [
    mark(
      "M-58 4C-62 -22 -30 -30 -12 -26C10 -40 42 -32 48 -12C66 -2 56 24 34 26C16 40 -20 36 -30 26C-48 28 -60 18 -58 4Z",
      "#8A5F43",
    ),
    mark("M-40 2C-40 -12 -16 -18 0 -14C16 -20 34 -10 32 2C30 16 -6 22 -20 14C-32 16 -40 10 -40 2Z", "#A47754"),
    mark(oval(14, -4, 7, 5), tint("#A47754", 0.4)),
  ],
}

/**
 * Half a turn in each half of the time keeps the speed even, and -360 looks like 0, so a repeat
 * shows no jump.
 */
const turning: Motion = { body: { turn: "0 0, 0.5 -180, 1 -360" } }

/**
 * For a name of word characters, the kind is all that follows the first underscore: `thing_bomb`
 * gives `bomb`, but `my_thing_bomb` gives `thing_bomb`, which has no drawing and becomes a pebble.
 */
export function slingshotThing(name: string): Doll {
  const [, kind = "pebble"] = /_(\w+)$/.exec(name) ?? []
  const piece = things[kind] ?? things.pebble!
  // Width and height change in opposite directions, 0.9 by 1.08 and then 1.08 by 0.92, so the
  // object seems squeezed rather than resized. Both tracks return to rest at .22.
  const shake: Motion = {
    body: { scale: "0 1 1, .06 .9 1.08, .14 1.08 .92, .22 1 1", turn: "0 0, .06 -5, .14 5, .22 0" },
  }
  return {
    size: 1,
    joints: { root: ["", 0, 0], body: ["root", 0, 0] },
    slots: [{ name: "body", piece }],
    animations: animationsOf(
      {
        idle: {},
        idle2: { body: { scale: "0 1 1, .3 1.08 .94, .6 1 1" } },
        run: turning,
        hit: shake,
        "*": {},
      },
      1,
    ),
  }
}
