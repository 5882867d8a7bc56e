/*
 * Paints and registers the snake game's pictures: a landscape for each level, the apple and the
 * pieces of the snake. Landscapes are drawn from the same rectangles that the prefab turns into
 * nodes, so what the player sees agrees with what the snake collides with. The snake's pieces
 * share colours and widths where they meet at cell edges, so that neighbouring cells look like one
 * body.
 */
import { type Canvas, cut, ellipse, fill } from "../../../../art/brush"
import { papers, shade, tint } from "../../../../art/colours"
import { grow } from "../../../../art/plants"
import { paintCliff } from "../paintCliff"
import type { Rect } from "../rects"
import { registerPictures } from "../registerPictures"
import { levels } from "./levels"
import { CELL } from "./SnakeDefine"

const HILL = "#6FB35E"
const SKIN = "#F7A93B"
const BELLY = "#FFE2A3"
const half = CELL / 2

/** Size of a level's picture. `top` is the y position of its upper edge. */
export const background = { width: 1400, height: 600, top: 60 }

// SnakeVo rotates these pieces, so each must keep its unrotated direction: the head looks right,
// the tail's broad end is on the right, and both corners start at the left edge.
registerPictures("snake", {
  ...Object.fromEntries(
    levels.map((level, i) => [
      `level${i + 1}`,
      [background.width, background.height, canvas => paintLevel(canvas, level)],
    ]),
  ),
  apple: [60, 60, paintApple],
  head: [CELL, CELL, paintHead],
  body: [CELL, CELL, canvas => paintTube(canvas, "M-25 0H25")],
  tail: [CELL, CELL, paintTail],
  back: [CELL, CELL, canvas => paintTube(canvas, "M-25 0Q0 0 0 25")],
  tripe: [CELL, CELL, canvas => paintTube(canvas, "M-25 0Q0 0 0 -25")],
})

function paintLevel(canvas: Canvas, { ground1, ground2, gdOver, gdEnd }: (typeof levels)[number]): void {
  // Puts the level's origin at (700, 60). Level y points up and canvas y down, so y is negated
  // from here on: a ground top at -150 is painted at 60 + 150 = 210.
  canvas.translate(background.width / 2, background.top)
  const thorns = gdOver!
  for (let x = -700; x <= 700; x += 46) {
    // Varies the spikes between 64 and 84 without randomness: x = -700 gives 64, x = -654 gives
    // 79.
    const high = 64 + (Math.abs(x * 7) % 5) * 5
    // With the trap's top at -450 this is 454, so the tips lie between 454 and 434, at most 16
    // above the trap.
    const y = -thorns.y - thorns.height + 4
    cut(
      canvas,
      `M${x - 34} ${y + 110}L${x - 12} ${y + 20}L${x} ${y + 64 - high}L${x + 14} ${y + 24}L${x + 34} ${y + 110}Z`,
      "#7A5BA8",
    )
    fill(canvas, `M${x - 6} ${y + 30}L${x} ${y + 64 - high}L${x + 2} ${y + 40}Z`, "#A98BD6")
  }
  // The outer cliffs continue beyond the edges of a phone.
  const beyond = 30
  // Only the outer side grows: x goes from -350 to -380 while the right edge stays at -100. The
  // rectangle used for collisions is unchanged.
  if (ground1)
    paintCliff(canvas, { ...ground1, x: ground1.x - beyond, width: ground1.width + beyond }, background.height)
  if (ground2) paintCliff(canvas, { ...ground2, width: ground2.width + beyond }, background.height)
  paintHome(canvas, gdEnd!)
}

/** Paints the goal: a hole in a hill with a lamp beside it. */
function paintHome(canvas: Canvas, { x, y }: Rect): void {
  canvas.save()
  // The middle of the goal cell's lower edge, so the hill stands on the ground under the cell.
  canvas.translate(x + half, -y)
  cut(canvas, "M-66 0C-62 -64 -30 -92 4 -90C34 -88 40 -40 40 0Z", HILL)
  fill(canvas, "M-44 -40C-36 -62 -18 -74 0 -76C-14 -62 -26 -50 -30 -36Z", tint(HILL, 0.3))
  cut(canvas, "M-28 0V-30Q-26 -58 0 -58Q26 -58 28 -30V0Z", "#C99B6B")
  fill(canvas, "M-20 0V-28Q-18 -48 0 -48Q18 -48 20 -28V0Z", "#4A2F3F")
  canvas.restore()
  canvas.save()
  canvas.translate(x - 52, -y)
  grow(canvas, "lamp", "#C99B6B", 0, 0, 0.6)
  canvas.restore()
}

function paintApple(canvas: Canvas): void {
  canvas.translate(30, 32)
  cut(canvas, "M0 -14C10 -24 26 -18 24 0C22 16 10 24 0 20C-10 24 -22 16 -24 0C-26 -18 -10 -24 0 -14Z", papers.danger)
  fill(canvas, "M-14 -10C-10 -16 -4 -14 -6 -8C-8 -2 -16 2 -16 -4Z", tint(papers.danger, 0.5))
  fill(canvas, "M-2 -12Q-2 -24 4 -28L7 -26Q2 -20 2 -12Z", "#8A5A3C")
  fill(canvas, "M4 -20Q12 -30 22 -24Q14 -14 4 -20Z", papers.go)
}

/** Paints a piece of the body along an SVG path. */
function paintTube(canvas: Canvas, svgPath: string): void {
  canvas.translate(half, half)
  const path = new Path2D(svgPath)
  // Widest first, as each stroke covers the middle of the one before; a 3 unit outline remains on
  // both sides.
  for (const [width, colour] of [
    [40, shade(SKIN, 0.82)],
    [34, SKIN],
    [12, BELLY],
  ] as const) {
    canvas.lineWidth = width
    canvas.strokeStyle = colour
    canvas.stroke(path)
  }
}

function paintTail(canvas: Canvas): void {
  canvas.translate(half, half)
  // The broad end is 40, 34 and 12 high in these three layers, like the strokes of `paintTube`.
  fill(canvas, "M25 -20Q-6 -18 -23 -3Q-26 0 -23 3Q-6 18 25 20Z", shade(SKIN, 0.82))
  fill(canvas, "M25 -17Q-4 -15 -19 0Q-4 15 25 17Z", SKIN)
  fill(canvas, "M25 -6Q4 -4 -8 0Q4 4 25 6Z", BELLY)
}

/** Paints the head from above, looking to the right. */
function paintHead(canvas: Canvas): void {
  canvas.translate(half, half)
  // Comes first so that the head covers the tongue's root.
  fill(canvas, "M18 -3H27L33 -8L31 0L33 8L27 3H18Z", papers.danger)
  fill(canvas, "M-25 -20H-4C16 -26 26 -14 25 0C26 14 16 26 -4 20H-25Z", shade(SKIN, 0.82))
  fill(canvas, "M-25 -17H-4C12 -23 22 -12 21 0C22 12 12 23 -4 17H-25Z", SKIN)
  for (const side of [-1, 1]) {
    ellipse(canvas, 3, side * 12, 8, 8, papers.white)
    ellipse(canvas, 6, side * 12, 4.5, 4.5, papers.ink)
    // The glint is shifted up in both eyes, not mirrored, so the light comes from one side.
    ellipse(canvas, 7.5, side * 12 - 1.5, 1.6, 1.6, papers.white)
  }
}
