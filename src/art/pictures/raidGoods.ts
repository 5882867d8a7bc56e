/*
 * Paints each item around the origin, with y growing downwards, and hands the table of painters to
 * `familyOfGoods` to form the exported family. Within an item the parts are layered from back to
 * front, so the order of calls decides what is hidden. Tilted items are drawn upright and then
 * turned as a whole by `at`, whose last two arguments are scale and turn.
 */
import { at, type Canvas, cut, ellipse, fill, lift, plate, stroke } from "../brush"
import { papers, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import { board } from "./landBrush"

const leaf = "#5DAA63"
const caramel = "#F0A552"

/** Items of the candy robbery, the war of the beasts and the hero week, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  wrapped_candy(canvas) {
    at(
      canvas,
      0,
      0,
      () => {
        // The factor mirrors one wrapper end to the other side. Both begin at 18 from the centre,
        // under the ball of radius 27 that is painted next.
        for (const side of [-1, 1])
          cut(canvas, `M${side * 18} 0L${side * 46} -20Q${side * 38} 0 ${side * 46} 20Z`, papers.pink)
        lift(canvas, () => ellipse(canvas, 0, 0, 27, 25, papers.coral))
        // The corners of the stripe lie on the rim of the ball: at x -10 an ellipse of 27 by 25 is
        // 23.2 high. A change to the ball's radii needs new numbers here.
        fill(canvas, "M-10 -23.2Q4 0 -10 23.2Q1 26 9 23.6Q23 0 9 -23.6Q1 -26 -10 -23.2Z", papers.white)
        ellipse(canvas, -15, -9, 5, 5, tint(papers.coral, 0.6))
      },
      1,
      -28,
    )
  },
  sticky_footprint(canvas) {
    at(
      canvas,
      0,
      0,
      () => {
        lift(canvas, () => {
          fill(canvas, "M-20 -14C-14 -28 18 -26 20 -8C21 6 12 12 14 26C16 42 0 48 -8 38C-17 26 -26 2 -20 -14Z", caramel)
          // The toes shrink from the big one outwards, and each is slightly narrower than high:
          // size 9 gives radii of 7.65 and 9.
          for (const [x, y, size] of [
            [-18, -32, 9],
            [-3, -37, 7],
            [9, -35, 6],
            [19, -30, 5.5],
            [26, -22, 5],
          ] as const)
            ellipse(canvas, x, y, size * 0.85, size, caramel)
        })
        stroke(canvas, "M-13 -10C-15 0 -12 10 -8 20", tint(caramel, 0.5), 5)
      },
      0.98,
      14,
    )
  },
  torch_light(canvas) {
    at(
      canvas,
      0,
      0,
      () => {
        // The beam comes first, so that the lamp's head and rim cover its narrow end.
        fill(canvas, "M-20 -20L-34 -52H34L20 -20Z", "rgba(255,253,247,.8)")
        board(canvas, -11, 4, 22, 46, 7, papers.blue)
        cut(canvas, "M-22 -22H22L12 6H-12Z", papers.danger)
        plate(canvas, -24, -27, 48, 9, 4, papers.white)
        plate(canvas, -5, 14, 10, 13, 5, papers.white)
      },
      0.92,
      38,
    )
  },
  juicy_bone(canvas) {
    at(
      canvas,
      0,
      0,
      () => {
        lift(canvas, () => {
          plate(canvas, -40, -6, 80, 12, 5, papers.edge)
          // Two sides times two heights give the four knobs of the bone, at 40 left and right and
          // 8 above and below the shaft.
          for (const side of [-1, 1]) for (const y of [-8, 8]) ellipse(canvas, side * 40, y, 9, 9, papers.edge)
        })
        cut(
          canvas,
          "M-24 -14C-14 -26 16 -26 24 -14C30 -4 30 6 24 14C14 26 -16 26 -24 14C-30 6 -30 -4 -24 -14Z",
          "#D9604C",
        )
        stroke(canvas, "M-14 -11C-6 -16 6 -16 13 -12", "#F2A08C", 6)
      },
      1,
      -32,
    )
  },
  bright_idea(canvas) {
    board(canvas, -14, 18, 28, 24, 7, "#8D86A0")
    for (const y of [24, 32]) plate(canvas, -14, y, 28, 4, 2, "#6C6580")
    // The glass reaches down to y 22 and overlaps the socket, which starts at 18, so no gap shows
    // between them.
    cut(
      canvas,
      "M-14 22C-14 10 -30 4 -30 -16C-30 -34 -16 -46 0 -46C16 -46 30 -34 30 -16C30 4 14 10 14 22Z",
      papers.white,
    )
    fill(canvas, "M0 -38C16 -38 24 -26 22 -12C18 4 -18 4 -22 -12C-24 -26 -16 -38 0 -38Z", "#FFE08A")
    stroke(canvas, "M-6 18V0L-12 -12L-4 -7L0 -15L4 -7L12 -12L6 0V18", papers.orange, 4)
  },
  laurel_sprig(canvas) {
    for (const side of [-1, 1]) {
      // Both branches come from one drawing, mirrored by a scale of -1. Without saving and
      // restoring, the first mirroring would persist and the second branch would land on top of
      // the first.
      canvas.save()
      canvas.scale(side, 1)
      stroke(canvas, "M2 40C34 34 44 -4 22 -38", "#3F8A4C", 4)
      for (const [x, y, turn] of [
        [14, 34, 70],
        [27, 22, 46],
        [33, 5, 22],
        [32, -12, 2],
        [26, -29, -18],
      ] as const) {
        // Two leaves grow from each point, 84 degrees apart: a turn of 70 gives one at 104 and a
        // paler, smaller one at 20.
        at(canvas, x, y, () => cut(canvas, "M0 8C-9 -2 -7 -14 0 -20C7 -14 9 -2 0 8Z", leaf), 0.9, turn + 34)
        at(canvas, x, y, () => cut(canvas, "M0 8C-9 -2 -7 -14 0 -20C7 -14 9 -2 0 8Z", tint(leaf, 0.25)), 0.8, turn - 50)
      }
      canvas.restore()
    }
    // The ribbon is painted last, because it hides the lower ends of both stems at y 40.
    cut(canvas, "M-8 36H8L14 47H-14Z", papers.danger)
  },
}

export const raidGoods: Family[] = [familyOfGoods(goods)]
