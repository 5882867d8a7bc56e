import { type Canvas, cut, ellipse } from "./brush"
import { papers, shade, tint } from "./colours"
import { grow } from "./plants"
import type { Theme } from "./scenery"
import { flower } from "./village"

/** Colours of the sand and the fence and the brightness of flowers, by day and at night. */
const day = { sand: "#F1D9A4", fence: papers.paper as string, bloom: 1 }
const night: typeof day = { sand: "#8593BE", fence: "#A9B4DC", bloom: 0.6 }

/** The path between the fields. It gets wider towards the viewer. */
const path = "M-34 -168C-30 -110 -24 -90 -26 -60L-74 900L74 900L26 -60C24 -90 30 -110 34 -168Z"
/** The paths to the buildings. */
const branches = "M-20 -150C-90 -166 -170 -150 -236 -164M20 -150C90 -166 170 -150 244 -164"

const trees: [x: number, y: number, size: number][] = [
  [-352, -196, 0.72],
  [-112, -214, 0.5],
  [112, -214, 0.52],
  [352, -200, 0.78],
  [-470, -120, 0.9],
  [470, -110, 0.9],
]
const flowers: [x: number, y: number, colour: string][] = [
  [-318, 108, papers.white],
  [330, 84, papers.coral],
  [-334, 268, papers.gold],
  [338, 262, papers.white],
  [-318, 452, papers.coral],
  [-262, 468, papers.coral],
  [322, 448, papers.violet],
  [268, 470, papers.violet],
  [-460, 220, papers.pink],
  [460, 200, papers.gold],
]

/** Draws the meadow of the farm: a path, a fence, trees and flowers. The origin is the centre of the page. */
export function paintFarmGround(canvas: Canvas, theme: Theme): void {
  const { sand, fence, bloom } = theme.light === "moon" ? night : day
  canvas.lineCap = canvas.lineJoin = "round"
  for (const [widen, colour] of [
    [12, shade(theme.ground[1], 0.9)],
    [0, sand],
  ] as const) {
    canvas.strokeStyle = canvas.fillStyle = colour
    canvas.lineWidth = 26 + widen
    canvas.stroke(new Path2D(branches))
    canvas.lineWidth = Math.max(widen, 1)
    canvas.stroke(new Path2D(path))
    canvas.fill(new Path2D(path))
  }
  for (const [x, y, size] of [
    [-12, -20, 8],
    [18, 60, 10],
    [-20, 150, 11],
    [26, 250, 13],
    [-30, 330, 14],
    [22, 420, 15],
    [-16, 500, 15],
  ] as const)
    ellipse(canvas, x, y, size, size * 0.42, shade(sand, 0.92))

  for (const [x, y, size] of trees) grow(canvas, "tree", theme.leaves, x, y, size)
  for (const side of [-1, 1]) paintFence(canvas, side, fence)
  grow(canvas, "bush", theme.leaves, 330, 20, 0.7)
  for (const [x, y, colour] of flowers)
    for (const [across, down] of [
      [0, 0],
      [25, 9],
      [-20, 15],
    ] as const)
      flower(canvas, x + across, y + down, 5, shade(colour, bloom))
  for (const [x, y] of [
    [-340, 30],
    [344, 172],
    [-342, 360],
    [346, 370],
    [150, 478],
    [-140, 470],
  ] as const)
    grow(canvas, "grass", theme.leaves, x, y, 0.9)
}

/** Draws the fence on both sides, from the path outwards. */
function paintFence(canvas: Canvas, side: number, colour: string): void {
  const [from, to] = [44, 540]
  for (const y of [-108, -92])
    cut(
      canvas,
      `M${side * from} ${y}L${side * to} ${y}L${side * to} ${y + 7}L${side * from} ${y + 7}Z`,
      shade(colour, 0.93),
    )
  for (let x = from + 8; x < to; x += 36) {
    const at = side * x
    cut(canvas, `M${at - 7} -74L${at - 7} -114L${at} -123L${at + 7} -114L${at + 7} -74Z`, tint(colour, 0.3))
  }
}
