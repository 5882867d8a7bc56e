/*
 * Paints one fixed picture of a blossoming tree, from back to front: ground shadow, trunk, heaps
 * of blossom, ribbons. `paintTree` uses only the canvas, so its coordinates hold just for the 680
 * by 690 size that the family states.
 */
import { at, type Canvas, cut, ellipse, fill, lift } from "../brush"
import { papers } from "../colours"
import type { Family } from "./Family"

/** Discs that form a cluster of blossoms: x, y and radius. */
type Cluster = readonly (readonly [x: number, y: number, radius: number])[]

/** Clusters from back to front. */
const crown: readonly (readonly [colour: string, heap: Cluster])[] = [
  [
    "#E77FA6",
    [
      [340, 130, 120],
      [200, 170, 112],
      [480, 170, 112],
      [96, 290, 88],
      [584, 290, 88],
      [130, 388, 84],
      [550, 388, 84],
      [260, 390, 96],
      [420, 390, 96],
      [340, 290, 150],
    ],
  ],
  [
    "#F7A8C4",
    [
      [326, 116, 100],
      [204, 168, 92],
      [452, 160, 92],
      [104, 284, 70],
      [560, 280, 72],
      [140, 370, 66],
      [526, 370, 68],
      [254, 360, 82],
      [406, 362, 82],
      [330, 260, 140],
    ],
  ],
  [
    "#FFC9DB",
    [
      [300, 84, 56],
      [368, 74, 44],
      [190, 142, 52],
      [96, 262, 40],
      [440, 130, 48],
      [548, 250, 42],
    ],
  ],
]

/** Ribbons between the cards: x, y and colour. */
const ribbons = [
  [72, 432, papers.danger],
  [602, 432, papers.violet],
  [180, 452, "#4AA5EE"],
  [500, 452, papers.gold],
] as const

function paintTree(canvas: Canvas): void {
  canvas.globalAlpha = 0.16
  ellipse(canvas, 346, 668, 150, 14, papers.ink)
  // Without this reset the trunk, blossoms and ribbons would be as faint as the shadow.
  canvas.globalAlpha = 1
  cut(
    canvas,
    "M262 668C312 640 318 560 300 470L200 380L226 366L322 430L340 300L366 430L456 362L480 378L384 476C366 560 372 640 424 668Q344 684 262 668Z",
    "#8F5E4A",
  )
  // Shares the trunk's right edge, from 384 476 to 424 668, so both paths must change together.
  fill(canvas, "M352 440L384 476C366 560 372 640 424 668Q396 675 368 676C344 610 346 520 352 440Z", "#A9744F")
  for (const [colour, heap] of crown)
    lift(canvas, () => {
      for (const [x, y, radius] of heap) ellipse(canvas, x, y, radius, radius, colour)
    })
  // The path hangs from its own origin and is 56 long: the ribbon at [72, 432] ends at y = 488.
  for (const [x, y, colour] of ribbons)
    at(canvas, x, y, () => cut(canvas, "M-3 0L-13 52L-4 46L1 56L3 8L8 54L14 45L22 50L5 0Z", colour))
}

/** The tree at which players wish for fate cards. */
export const wishingTree: Family[] = [{ paths: /^fate\/wishing-tree$/, size: [680, 690], paint: paintTree }]
