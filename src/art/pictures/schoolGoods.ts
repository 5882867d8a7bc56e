/*
 * Draws small item pictures from path strings and hands them, as one record of painters, to
 * familyOfGoods. Painters work around the origin and lay later shapes over earlier ones, so the
 * order of calls decides what stays visible. ticket runs its mark inside the callback that it
 * passes to at, so the mark tilts with the ticket.
 */
import { at, type Canvas, cut, ellipse, fill, glyph, lift, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import { board } from "./landBrush"

const { coral, gold, ink, teal, violet, white } = papers
const star = "M0 -13L3.8 -4.6L13 -3.6L6 2.6L8 11.6L0 7L-8 11.6L-6 2.6L-13 -3.6L-3.8 -4.6Z"

/** Paints a ticket with a mark in its middle. */
function ticket(canvas: Canvas, colour: string, mark: () => void): void {
  const paint = () => {
    // The half circles of radius 8 bite into the short edges, because sweep flag 0 bends both arcs
    // inwards; with 1 they would bulge out.
    cut(canvas, "M-44 -25H44V-8A8 8 0 0 0 44 8V25H-44V8A8 8 0 0 0 -44 -8Z", colour)
    stroke(canvas, "M-26 -19V19M26 -19V19", tint(colour, 0.6), 3)
    mark()
  }
  at(canvas, 0, 0, paint, 1, -20)
}

/** Items of the school term, and tickets of other features, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  hall_pass: canvas => ticket(canvas, teal, () => at(canvas, 0, 0, () => fill(canvas, star, white), 1.3)),
  paper_clip(canvas) {
    const wire = "M12 -18V18A12 12 0 0 1 -12 18V-26A16 16 0 0 1 20 -26V22A21 21 0 0 1 -21 22V-14"
    lift(canvas, () => at(canvas, 0, 0, () => stroke(canvas, wire, papers.blue, 7), 0.96, 32), { down: 3, blur: 2 })
    // The glint repeats the scale 0.96 and the turn 32 of the wire below; with other values the
    // two would drift apart.
    at(canvas, -1, -1, () => stroke(canvas, wire, tint(papers.blue, 0.45), 2), 0.96, 32)
  },
  praise_star(canvas) {
    cut(canvas, "M-22 -44H-2L8 -8H-8Z", papers.danger)
    cut(canvas, "M22 -44H2L-8 -8H8Z", coral)
    // The disc starts at y -11 and so hides the ribbon ends at -8.
    lift(canvas, () => ellipse(canvas, 0, 16, 27, 27, shade(gold, 0.86)))
    ellipse(canvas, 0, 15, 22, 22, gold)
    at(canvas, 0, 15, () => fill(canvas, star, white), 1.25)
  },
  scholar_gown(canvas) {
    cut(canvas, "M-24 2H24V24C10 36 -10 36 -24 24Z", shade(violet, 0.6))
    cut(canvas, "M0 -32L46 -10L0 12L-46 -10Z", shade(violet, 0.78))
    fill(canvas, "M0 -27L35 -10L0 7L-35 -10Z", violet)
    stroke(canvas, "M0 -10L34 -4V20", gold, 4)
    cut(canvas, "M34 16L41 36H27Z", gold)
  },
  school_cone(canvas) {
    for (const [x, y, colour] of [
      [-14, -24, gold],
      [14, -24, papers.sky],
      [0, -32, papers.pink],
    ] as const)
      lift(canvas, () => ellipse(canvas, x, y, 12, 12, colour), { down: 2, blur: 2 })
    cut(canvas, "M-28 -20H28L4 44Q0 48 -4 44Z", coral)
    fill(canvas, "M-21 0H21L14 18H-14Z", tint(coral, 0.55))
    at(canvas, 0, 8, () => fill(canvas, star, white), 0.7)
    cut(canvas, "M-31 -24L-18 -14L-6 -24L6 -14L18 -24L31 -14L26 -6H-26Z", white)
  },
  pencil_case(canvas) {
    const pencil = () => {
      cut(canvas, "M-6 -44L6 -44L6 26L0 42L-6 26Z", gold)
      fill(canvas, "M-6 26H6L0 42Z", "#FFE3B8")
      // At y 36.7 the point is 6 * 5.3 / 16 = 2 wide to each side, so the lead meets the slanted
      // edges.
      fill(canvas, "M-2 36.7H2L0 42Z", ink)
      fill(canvas, "M-6 -44H6V-34H-6Z", papers.pink)
      fill(canvas, "M-6 -34H6V-30H-6Z", papers.disabled)
    }
    const ruler = () => {
      board(canvas, -9, -44, 18, 88, 3, teal)
      // The step of 9 makes y alternate between even and odd, so long and short marks take turns:
      // -36 reaches to x 2, -27 to -1. An even step would make all marks long.
      for (let y = -36; y < 40; y += 9) stroke(canvas, `M-7 ${y}H${y % 2 ? -1 : 2}`, white, 2.4, "butt")
    }
    at(canvas, 0, 0, ruler, 1, 42)
    at(canvas, 0, 0, pencil, 1, -42)
  },
  carnival_ticket: canvas => ticket(canvas, papers.blue, () => glyph(canvas, "party-popper", 0, 0, 40, white)),
  tournament_ticket: canvas => ticket(canvas, coral, () => glyph(canvas, "laurels-trophy", 0, 0, 40, white)),
}

export const schoolGoods: Family[] = [familyOfGoods(goods)]
