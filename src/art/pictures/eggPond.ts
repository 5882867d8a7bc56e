/*
 * Paints a tall pond landscape and, as a picture of its own, a single lily pad without a flower.
 * The landscape is layered from far to near: sky, hills, willows, water, pads, and finally the
 * near bank with its plants. Each layer hides the lower edge of what lies behind it, so the order
 * of the calls matters. Both pictures use the same paintPad, which keeps the pads alike.
 */
import { at, ellipse, lift } from "../brush"
import { papers } from "../colours"
import type { Family } from "./Family"
import { paintPad, paintReeds, paintWillow } from "./frogs"
import { BOTTOM, cloud, gradient, grass, groundBelow, LEFT, landThings, RIGHT, TOP } from "./landBrush"

/** The near end of the frogs' pond, where golden eggs lie on lily pads. */
export const eggPond: Family[] = [
  {
    paths: /^festival\/land_egg_pond$/,
    size: [RIGHT - LEFT, BOTTOM - TOP],
    paint(canvas) {
      // Moves the origin so that the numbers below can be land coordinates, which start at LEFT
      // and TOP instead of 0.
      canvas.translate(-LEFT, -TOP)
      canvas.fillStyle = gradient(canvas, -140, 330, [
        [0, "#58B7B4"],
        [0.55, "#A9E0C8"],
        [1, "#F8F4CC"],
      ])
      canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 700)
      cloud(canvas, 400, 206, 0.6, papers.white)
      groundBelow(
        canvas,
        "300C-120 280 -60 250 0 256C90 270 170 230 280 246S520 280 620 250S820 240 900 270",
        "#A4D8B8",
      )
      groundBelow(
        canvas,
        "336C-120 326 -60 306 0 308C120 316 230 290 360 300S600 326 720 302S850 306 900 316",
        "#7FC29A",
      )
      // The willows come before the water, which covers whatever reaches below its edge at about y
      // 370 to 396.
      at(canvas, -80, 170, () => paintWillow(canvas), 0.7, -3)
      at(canvas, 800, 180, () => paintWillow(canvas), 0.7, 3)
      canvas.fillStyle = gradient(canvas, 360, 1120, [
        [0, "#BDEBDD"],
        [0.3, "#7ED0D2"],
        [1, "#3A93A8"],
      ])
      canvas.fill(new Path2D(`M${LEFT} 396C-60 380 120 370 360 370S780 380 ${RIGHT} 396V1200H${LEFT}Z`))
      // Streaks of light on the water, fainter towards the viewer: strength falls from 0.6 to 0.2.
      for (const [x, y, across, strength] of [
        [360, 392, 190, 0.6],
        [352, 412, 130, 0.45],
        [250, 620, 70, 0.3],
        [470, 840, 80, 0.25],
        [250, 1010, 60, 0.2],
      ] as const) {
        canvas.globalAlpha = strength
        ellipse(canvas, x, y, across, 6, "#FFF6D0")
      }
      // Without this the pads and the bank would keep the last streak's opacity of 0.2.
      canvas.globalAlpha = 1
      for (const [x, y, size, hasFlower] of [
        [30, 470, 40, true],
        [694, 500, 38, false],
        [254, 640, 30, false],
        [690, 760, 46, true],
        [28, 860, 48, false],
        [466, 990, 36, true],
      ] as const)
        at(canvas, x, y, () => paintPad(canvas, size, hasFlower))
      groundBelow(
        canvas,
        "1060C-120 1050 -60 1040 0 1034C120 1020 230 1066 360 1062S610 1020 720 1036S850 1050 900 1060",
        "#86C66E",
      )
      for (const x of [4, 718]) at(canvas, x, 1066, () => paintReeds(canvas), 0.8)
      grass(canvas, "#5A9E50", [
        [80, 1140, 1],
        [330, 1150, 0.9],
        [560, 1144, 1],
      ])
    },
  },
  landThings({
    egg_pad: {
      size: 150,
      above: 75,
      paint(canvas) {
        lift(canvas, () => paintPad(canvas, 68, false), { down: 2, blur: 2, strength: 0.2 })
      },
    },
  }),
]
