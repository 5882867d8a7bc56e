/*
 * Paints a pillow and a bed in the colour passed in, taking seams and folds from shades of it.
 * Both drawings extend upwards from about y 0, and each entry carries its own scale.
 */
import { cut, ellipse, fill, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Thing } from "./things"

/** Decorations of the pyjama party. */
export const partyThings: Record<string, Thing> = {
  pillow: {
    scale: 1.5,
    paint(canvas, colour) {
      cut(
        canvas,
        "M-58 -94Q-64 -104 -52 -102Q0 -88 52 -102Q64 -104 58 -94Q46 -54 58 -14Q64 -4 52 -6Q0 -20 -52 -6Q-64 -4 -58 -14Q-46 -54 -58 -94Z",
        colour,
      )
      stroke(canvas, "M-42 -88Q0 -78 42 -88Q34 -54 42 -20Q0 -30 -42 -20Q-34 -54 -42 -88Z", shade(colour, 0.86), 3)
      for (const [x, y] of [
        [-22, -66],
        [4, -50],
        [26, -68],
        [-16, -36],
        [24, -36],
      ] as const)
        ellipse(canvas, x, y, 5, 5, papers.pink)
    },
  },
  bed: {
    scale: 1.1,
    paint(canvas, colour) {
      // The parts are layered from back to front: bedposts, mattress, pillow, blanket. The blanket
      // starts at x -30 and so covers the pillow's right edge.
      cut(canvas, "M-90 -104Q-80 -118 -66 -104V0H-90ZM70 -70Q80 -80 90 -70V0H70Z", "#A9683F")
      cut(canvas, "M-72 -46H78V-12H-72Z", papers.white)
      cut(
        canvas,
        "M-64 -72Q-60 -80 -30 -76Q-14 -74 -18 -58Q-20 -44 -34 -44H-56Q-70 -46 -64 -72Z",
        tint(papers.sky, 0.5),
      )
      cut(canvas, "M-22 -58Q20 -70 80 -54V-10H-30Z", colour)
      // This strip repeats the blanket's upper curve, so the two outlines must be changed
      // together.
      fill(canvas, "M-22 -58Q20 -70 80 -54V-44Q20 -60 -24 -48Z", tint(colour, 0.5))
      for (const [x, y] of [
        [4, -34],
        [34, -40],
        [60, -26],
        [26, -20],
      ] as const)
        ellipse(canvas, x, y, 5, 5, papers.gold)
    },
  },
}
