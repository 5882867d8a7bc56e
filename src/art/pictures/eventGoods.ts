import { type Canvas, cut, ellipse, fill, lift } from "../brush"
import { papers, tint } from "../colours"
import type { Family } from "./Family"
import { gardenThings, rose } from "./gardenThings"
import { at, stroke } from "./landBrush"

const leaf = "#5DAA63"
const red = "#E5484D"
const orange = "#FF9A3D"

/** Items of the partner festival and of Halloween, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  garden_rose(canvas) {
    stroke(canvas, "M2 -10Q8 18 -4 46", leaf, 6)
    cut(canvas, "M2 20C14 0 34 2 40 8C34 24 16 28 2 20ZM0 32C-12 14 -30 18 -36 24C-28 38 -12 40 0 32Z", leaf)
    lift(canvas, () => rose(canvas, 0, -18, 27, red))
  },
  rose_bouquet(canvas) {
    at(canvas, 0, 48, () => gardenThings.bouquet!.paint(canvas, red), 0.72)
  },
  candle_stub(canvas) {
    cut(canvas, "M-40 30H40Q34 46 20 46H-20Q-34 46 -40 30Z", papers.violet)
    cut(canvas, "M-20 -8Q-8 -14 0 -6Q12 -12 20 -6V32H-20Z", "#FFF7E0")
    fill(canvas, "M-20 -8Q-14 -11 -9 -10V12A4 4 0 0 1 -17 12V8Q-20 10 -20 4Z", papers.white)
    stroke(canvas, "M1 -8V-16", "#3A2E4D", 4)
    cut(canvas, "M1 -50C20 -32 18 -14 1 -13C-16 -14 -16 -28 1 -50Z", orange)
    fill(canvas, "M1 -34C10 -26 8 -16 1 -15C-7 -16 -7 -24 1 -34Z", "#FFE08A")
  },
  midnight_sweet(canvas) {
    for (const side of [-1, 1]) cut(canvas, `M${side * 20} 0L${side * 46} -22Q${side * 40} 0 ${side * 46} 22Z`, orange)
    lift(canvas, () => ellipse(canvas, 0, 0, 28, 26, orange))
    fill(canvas, "M-9 -24.6Q6 0 -9 24.6Q2 27 10 24Q25 0 10 -24Q2 -27 -9 -24.6Z", "#FFE7B8")
    ellipse(canvas, -14, -11, 6, 5, tint(orange, 0.6))
  },
  pumpkin_seed(canvas) {
    for (const [x, y, turn] of [
      [-17, 10, -24],
      [19, 10, 26],
      [0, -4, 2],
    ] as const)
      at(
        canvas,
        x,
        y,
        () => {
          cut(canvas, "M0 -36C20 -14 24 30 0 32C-24 30 -20 -14 0 -36Z", "#F0C45E")
          stroke(canvas, "M0 -22C11 -6 13 18 0 21C-13 18 -11 -6 0 -22Z", "#C98A2B", 3)
        },
        0.92,
        turn,
      )
  },
}

export const eventGoods: Family[] = [
  {
    paths: new RegExp(`^icon_item/(${Object.keys(goods).join("|")})$`),
    paint(canvas, width, height, [, name]) {
      canvas.translate(width / 2, height / 2)
      goods[name!]!(canvas)
    },
  },
]
