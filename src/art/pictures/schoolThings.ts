/*
 * Paints decorations that stand on a ground line near y 0 and rise into negative y. Parts are laid
 * from back to front, so joints and ends vanish under what follows. The colour passed in dyes some
 * parts, while others keep fixed colours. Here box takes left, top, width, height and corner
 * radius.
 */
import { cut, ellipse, fill, glyph, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import { box, cream, type Thing, wood } from "./things"

const { gold } = papers
const slate = "#2F6B5E"

/** Decorations of the school. */
export const schoolThings: Record<string, Thing> = {
  school: {
    scale: 1,
    paint(canvas, colour) {
      cut(canvas, box(-82, -84, 164, 84, 3), cream)
      fill(canvas, box(-82, -14, 164, 14, 3), "#D9B98C")
      cut(canvas, "M-94 -80L-64 -116H64L94 -80Z", colour)
      cut(canvas, box(-25, -128, 50, 128, 3), tint(cream, 0.4))
      cut(canvas, "M-33 -126L0 -172L33 -126Z", shade(colour, 0.86))
      stroke(canvas, "M0 -172V-188", wood, 3)
      fill(canvas, "M1 -188L22 -182L1 -175Z", papers.danger)
      ellipse(canvas, 0, -130, 9, 9, gold)
      ellipse(canvas, 0, -92, 17, 17, wood)
      ellipse(canvas, 0, -92, 13, 13, cream)
      // The long hand points up and the short one 7 right and 4 down, about 120 degrees from the
      // top, so the clock shows four.
      stroke(canvas, "M0 -92V-101M0 -92L7 -88", papers.ink, 2.5)
      fill(canvas, "M-15 0V-40A15 15 0 0 1 15 -40V0Z", wood)
      stroke(canvas, "M0 -52V-2", shade(wood, 0.7), 2)
      // Each x is a left edge, so the values aren't mirrored: the inner windows end at -31 and
      // start at 32, clear of the tower's 25 to each side.
      for (const x of [-66, -44, 32, 54]) {
        fill(canvas, box(x, -66, 13, 36, 3), "#8FC9E8")
        stroke(canvas, `M${x + 6.5} -66V-30M${x} -48H${x + 13}`, cream, 2)
      }
    },
  },
  board: {
    scale: 1.25,
    paint(canvas, colour) {
      // Painted first, so that the board hides the upper ends of the legs at y -60.
      for (const [from, to] of [
        [-38, -52],
        [38, 52],
      ] as const)
        stroke(canvas, `M${from} -60L${to} -2`, wood, 7)
      cut(canvas, box(-66, -128, 132, 92, 7), wood)
      fill(canvas, box(-58, -120, 116, 76, 4), slate)
      // The row number shortens the lines, which end at x 40, 28 and 16, and leaves the third tick
      // pale.
      for (const [i, y] of [-104, -84, -64].entries()) {
        stroke(canvas, `M-46 ${y}L-41 ${y + 6}L-32 ${y - 6}`, i < 2 ? gold : "#7FA99C", 4)
        stroke(canvas, `M-18 ${y}H${40 - 12 * i}`, "#DDEBE3", 4)
      }
      cut(canvas, box(-66, -42, 132, 9, 3), tint(wood, 0.2))
      fill(canvas, box(20, -49, 26, 8, 3), colour)
      fill(canvas, box(-42, -47, 14, 5, 2), cream)
    },
  },
  satchel: {
    scale: 1.5,
    paint(canvas, colour) {
      stroke(canvas, "M-16 -86C-16 -104 16 -104 16 -86", shade(colour, 0.6), 6)
      cut(canvas, box(-50, -84, 100, 82, 14), shade(colour, 0.8))
      cut(canvas, "M-50 -70A14 14 0 0 1 -36 -84H36A14 14 0 0 1 50 -70V-44Q0 -24 -50 -44Z", colour)
      for (const x of [-30, 20]) {
        fill(canvas, box(x, -62, 10, 42, 3), "#E9B872")
        fill(canvas, box(x - 2, -36, 14, 12, 3), gold)
      }
      cut(canvas, box(-20, -26, 40, 18, 5), tint(colour, 0.25))
    },
  },
  reader: {
    scale: 1.45,
    paint(canvas, colour) {
      cut(canvas, box(-52, -24, 104, 22, 4), papers.violet)
      fill(canvas, box(-46, -20, 98, 13, 3), cream)
      cut(canvas, "M-62 -84Q-30 -98 0 -82Q30 -98 62 -84V-28Q30 -42 0 -26Q-30 -42 -62 -28Z", colour)
      fill(canvas, "M-55 -88Q-28 -100 0 -84V-34Q-28 -48 -55 -36Z", cream)
      fill(canvas, "M55 -88Q28 -100 0 -84V-34Q28 -48 55 -36Z", "#F1E3C4")
      for (const y of [-76, -66, -56]) stroke(canvas, `M-44 ${y}Q-26 ${y - 6} -10 ${y + 1}`, "#C9B48C", 3)
      glyph(canvas, "star", 28, -66, 30, gold)
      // Comes last and ends at y -16, below the cover's -26 in the middle, so its notched end
      // hangs out of the book.
      fill(canvas, "M-4 -84H6V-16L1 -22L-4 -16Z", papers.danger)
    },
  },
}
