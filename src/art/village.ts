import { type Canvas, ellipse } from "./brush"
import { papers, shade, tint } from "./colours"
import { grow } from "./plants"
import type { Theme } from "./scenery"

/** Sand paths between the houses, from the middle of the page. Distant paths are narrower. */
const paths: [width: number, d: string][] = [
  [62, "M60 800C0 600 90 440 30 330C-10 230 20 120 0 -40"],
  [48, "M30 330C-40 300 -120 300 -190 284"],
  [44, "M6 130C80 120 150 120 222 96"],
  [42, "M0 70C-80 60 -160 50 -236 20"],
  [34, "M0 -50C-60 -130 -170 -150 -232 -240"],
  [32, "M0 -50C10 -140 -10 -200 10 -280"],
  [34, "M0 -50C90 -90 170 -120 238 -194"],
]
/** Colours by day and at night: sand, water, reflections, and the brightness of flowers. */
const day = { sand: "#F1D9A4", water: "#7CCBE8", gleam: "#A5DFF2", bloom: 1 }
const night: typeof day = { sand: "#8593BE", water: "#3E62B4", gleam: "#5C82CF", bloom: 0.6 }

const trees: [x: number, y: number, size: number][] = [
  [-330, -190, 0.5],
  [-118, -262, 0.42],
  [128, -262, 0.46],
  [330, -150, 0.62],
  [-340, 110, 0.78],
  [340, 20, 0.66],
  [-330, 470, 1],
  [318, 520, 0.95],
  [-60, 620, 0.9],
]
/** Flower beds, and the positions of the flowers in each. */
const flowers = [
  [-300, -60],
  [-120, 0],
  [120, 20],
  [310, -40],
  [-90, 190],
  [110, 210],
  [-310, 200],
  [300, 210],
  [-260, 380],
  [-110, 430],
  [130, 470],
  [240, 620],
  [-220, 600],
  [-480, 300],
  [480, 300],
] as const
const bed = [
  [0, 0],
  [24, 10],
  [-18, 15],
] as const
const petals = [papers.coral, papers.gold, papers.white, papers.pink, papers.violet]

/** Draws the ground of the village: paths, a pond, trees and flowers. The origin is the centre of the page. */
export function paintVillageGround(canvas: Canvas, theme: Theme): void {
  const { sand, water, gleam, bloom } = theme.light === "moon" ? night : day
  canvas.lineCap = canvas.lineJoin = "round"
  const stroke = (widen: number, colour: string) => {
    canvas.strokeStyle = colour
    for (const [width, d] of paths) {
      canvas.lineWidth = width + widen
      canvas.stroke(new Path2D(d))
    }
  }
  stroke(12, shade(theme.ground[1], 0.9))
  stroke(0, sand)
  stroke(-18, tint(sand, 0.25))
  ellipse(canvas, 0, -52, 96, 40, sand)
  ellipse(canvas, 0, -52, 78, 31, tint(sand, 0.25))

  ellipse(canvas, 214, 322, 118, 50, shade(theme.ground[1], 0.86))
  ellipse(canvas, 214, 326, 108, 43, water)
  ellipse(canvas, 196, 318, 70, 22, gleam)
  canvas.strokeStyle = tint(gleam, 0.8)
  canvas.lineWidth = 4
  canvas.stroke(new Path2D("M150 320C164 314 178 314 192 320M226 340C238 335 250 335 262 340"))

  for (const [i, [x, y]] of flowers.entries())
    for (const [across, down] of bed)
      flower(canvas, x + across, y + down, 3.4 + (y + 200) / 200, shade(petals[i % 5]!, bloom))
  for (const [x, y, size] of trees) grow(canvas, "tree", theme.leaves, x, y, size)
}

export function flower(canvas: Canvas, x: number, y: number, size: number, colour: string): void {
  for (const turn of [0, 1.57, 3.14, 4.71])
    ellipse(canvas, x + Math.cos(turn) * size, y + Math.sin(turn) * size, size, size, colour)
  ellipse(canvas, x, y, size * 0.7, size * 0.7, tint(colour, 0.6))
}
