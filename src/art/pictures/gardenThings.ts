/*
 * Paints the garden's decorations around an origin at ground level, with heights as negative y,
 * and keeps a scale beside each painter. One rose routine serves bouquet, stall and bench, and the
 * stall hands its flowers to `paintStall` as a callback. Later strokes cover earlier ones, so the
 * order of calls is the order of depth.
 */
import { type Canvas, cut, ellipse, fill, glyph, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import { cream, paintStall, type Thing, wood } from "./things"

/**
 * All offsets and radii are fractions of `size`, so a rose keeps its shape at every size. At 20
 * the second ellipse reaches 18 to the left but 13.2 to the right, which leaves the dark rim wider
 * there.
 */
export function rose(canvas: Canvas, x: number, y: number, size: number, colour: string): void {
  ellipse(canvas, x, y, size, size, shade(colour, 0.82))
  ellipse(canvas, x - size * 0.12, y - size * 0.14, size * 0.78, size * 0.76, colour)
  ellipse(canvas, x - size * 0.1, y - size * 0.2, size * 0.46, size * 0.42, tint(colour, 0.35))
  ellipse(canvas, x - size * 0.06, y - size * 0.2, size * 0.2, size * 0.18, shade(colour, 0.8))
}

function paintRoses(canvas: Canvas): void {
  for (const x of [-54, -18, 18, 54]) ellipse(canvas, x, -48, 20, 12, "#5DAA63")
  for (const [i, x] of [-56, -28, 0, 28, 56].entries()) rose(canvas, x, -62, 15, i % 2 ? papers.pink : papers.danger)
}

/** Decorations of the garden for two players. */
export const gardenThings: Record<string, Thing> = {
  bouquet: {
    scale: 1.4,
    paint(canvas, colour) {
      cut(canvas, "M-44 -66L44 -66L12 -2H-12Z", cream)
      fill(canvas, "M-44 -66L0 -66L-12 -2Z", "#F1E3C4")
      for (const [x, y] of [
        [-44, -82],
        [44, -82],
        [0, -122],
        [-26, -112],
        [28, -112],
      ] as const)
        fill(canvas, `M0 -60Q${x - 8} ${y + 8} ${x} ${y - 14}Q${x + 12} ${y + 10} 0 -60Z`, "#5DAA63")
      rose(canvas, -30, -84, 19, colour)
      rose(canvas, 30, -84, 19, tint(colour, 0.3))
      rose(canvas, 0, -100, 21, papers.pink)
      rose(canvas, 0, -70, 18, shade(colour, 0.9))
      cut(canvas, "M0 -34C-26 -52 -30 -20 0 -30C30 -20 26 -52 0 -34Z", papers.gold)
    },
  },
  flower_stall: {
    scale: 1.02,
    paint: (canvas, colour) => paintStall(canvas, colour, paintRoses),
  },
  bench: {
    scale: 1.13,
    paint(canvas, colour) {
      stroke(canvas, "M-84 0V-120Q0 -186 84 -120V0", cream, 11)
      // The remainder of x picks the colour: 0 and both 84s divide by 4 and turn pink, the others
      // take `colour`. Moving a rose sideways can therefore recolour it.
      for (const [x, y, size] of [
        [-82, -118, 13],
        [-58, -138, 12],
        [-30, -150, 14],
        [0, -154, 13],
        [30, -150, 14],
        [58, -138, 12],
        [82, -118, 13],
        [-84, -84, 10],
        [84, -84, 10],
      ] as const)
        rose(canvas, x, y, size, x % 4 ? colour : papers.pink)
      for (const x of [-56, 50]) fill(canvas, `M${x} -30h7V0h-7Z`, shade(wood, 0.7))
      for (const y of [-78, -60]) cut(canvas, `M-62 ${y}H62V${y + 12}H-62Z`, wood)
      cut(canvas, "M-68 -40H68V-26H-68Z", tint(wood, 0.2))
      glyph(canvas, "hearts", 0, -104, 44, colour)
    },
  },
  letter: {
    scale: 1.5,
    paint(canvas, colour) {
      cut(canvas, "M-52 -78H52V-8H-52Z", cream)
      fill(canvas, "M-52 -8L-8 -44H8L52 -8Z", "#F1E3C4")
      cut(canvas, "M-52 -78H52L0 -34Z", papers.white)
      // The seal spans -57 to -27 and so hides the flap's tip at -34.
      ellipse(canvas, 0, -42, 15, 15, colour)
      glyph(canvas, "hearts", 0, -42, 20, cream)
    },
  },
}
