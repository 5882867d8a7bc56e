/*
 * Draws the props that stand on the ground of a landscape. The table pairs a name with a scale and
 * a paint routine that works in its own coordinates: x 0 is the middle, y 0 the ground, and
 * heights are negative. `familyOfThings` turns such a table into a family: its pattern, built from
 * the keys, yields the name and the optional colour, and its `paint` moves the origin to the
 * ground, adds a shadow, scales and hands over to the thing. Within a routine later shapes cover
 * earlier ones, so the order of the calls runs from back to front.
 */
import { at, type Canvas, cut, ellipse, fill, glyph, stroke } from "../brush"
import { papers, shade, skins, tint } from "../colours"
import type { Family } from "./Family"

/** Things in the landscapes of events. Each stands in the middle of the picture's lower edge. */
const SIZE = 200

export const wood = "#A9683F"
const dark = "#8E2F45"
export const cream = "#FFF7E0"
const gold = papers.gold

/**
 * `paint` receives a finished CSS colour, not the name of one. It may leave the transform changed,
 * because `familyOfThings` paints nothing after it.
 */
export interface Thing {
  /** `paint` draws the thing about 120 high; `scale` enlarges it. */
  scale: number
  /** `colour` is the colour of its cloth. */
  paint(canvas: Canvas, colour: string): void
}

/**
 * Returns a path for a rectangle with its upper left corner at `x`, `y`. With rounding it starts
 * after that corner and runs clockwise in relative steps: a box of 20 by 10 with `round` 3 goes 14
 * right, 4 down, 14 left and 4 up, with a quarter circle between each. `round` may be at most half
 * the shorter side, otherwise the straight steps change sign and the outline crosses itself. The
 * path closes itself, so several boxes can be joined into one string.
 */
export const box = (x: number, y: number, width: number, height: number, round = 0) =>
  round
    ? `M${x + round} ${y}h${width - 2 * round}a${round} ${round} 0 0 1 ${round} ${round}v${height - 2 * round}` +
      `a${round} ${round} 0 0 1 ${-round} ${round}h${2 * round - width}a${round} ${round} 0 0 1 ${-round} ${-round}` +
      `v${2 * round - height}a${round} ${round} 0 0 1 ${round} ${-round}Z`
    : `M${x} ${y}h${width}v${height}h${-width}Z`

/** A roof with turned-up eaves. */
const roof = (y: number) =>
  `M-100 ${y}Q-62 ${y - 5} -45 ${y - 26}L45 ${y - 26}Q62 ${y - 5} 100 ${y}Q80 ${y + 7} 60 ${y + 4}L-60 ${y + 4}Q-80 ${y + 7} -100 ${y}Z`

/** A market stall. `paintWares` paints what lies on the counter, 44 above the ground. */
export function paintStall(canvas: Canvas, colour: string, paintWares = paintBuns): void {
  // Back wall and posts come first, then the wares, then the counter. The wares therefore have to
  // be painted before the counter, which hides their feet: a bun reaches down to -50 + 15 = -35,
  // but the counter begins at -44.
  fill(canvas, box(-76, -96, 152, 90, 4), shade(colour, 0.45))
  for (const x of [-80, 71]) fill(canvas, box(x, -104, 9, 104, 3), wood)
  paintWares(canvas)
  cut(canvas, box(-86, -44, 172, 44, 6), shade(colour, 0.78))
  fill(canvas, box(-86, -44, 172, 9, 4), tint(colour, 0.25))
  ellipse(canvas, 0, -17, 13, 13, gold)
  const stripeWidth = 184 / 6
  for (let i = 0; i < 6; i++) {
    const x = -92 + i * stripeWidth
    // Narrows the upper edge of the awning towards the middle, so -92 at the bottom becomes about
    // -79 at the top. Neighbouring stripes compute their shared corners from the same x and leave
    // no gap.
    const slant = (at: number) => at * 0.86
    // The arc runs from right to left and bulges downwards. Its horizontal radius is half a
    // stripe, which makes it exactly half an ellipse, hanging 15 below -96.
    cut(
      canvas,
      `M${slant(x)} -134L${slant(x + stripeWidth)} -134L${x + stripeWidth} -96A${stripeWidth / 2} 15 0 0 1 ${x} -96Z`,
      i % 2 ? cream : colour,
      0.25,
    )
  }
  fill(canvas, box(-82, -140, 164, 9, 4), gold)
}

function paintBuns(canvas: Canvas): void {
  for (const [i, x] of [-44, 0, 44].entries()) {
    ellipse(canvas, x, -50, 21, 15, "#A95F28")
    ellipse(canvas, x, -56, 21, 14, i % 2 ? "#E8A04C" : "#D98A3A")
    ellipse(canvas, x, -58, 11, 7, "#FFD27A")
  }
}

/**
 * The keys become part of a regular expression and of the picture's path, so they must not contain
 * characters with a special meaning in either.
 */
const things: Record<string, Thing> = {
  stall: { scale: 1.02, paint: (canvas, colour) => paintStall(canvas, colour) },
  wheel: {
    scale: 1,
    paint(canvas, colour) {
      cut(canvas, box(-62, -16, 124, 16, 7), shade(colour, 0.6))
      fill(canvas, "M-44 -14L-16 -60L16 -60L44 -14Z", shade(colour, 0.72))
      const [y, radius] = [-104, 86]
      // Two half circles, because a single SVG arc that ends where it starts draws nothing.
      cut(
        canvas,
        `M${-radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`,
        colour,
      )
      const wedges = [cream, papers.coral, papers.gold, papers.violet]
      const signs = ["present", "cut-diamond", "two-coins", "star", "key", "locked-chest", "crown", "cut-diamond"]
      for (let i = 0; i < 8; i++) {
        // Each wedge spans an eighth of a turn around its middle. Subtracting a quarter turn puts
        // wedge 0 at the top, from -112.5° to -67.5°, so the pointer rests on the middle of the
        // first sign. In this loop `at` is an angle and hides the imported function of that name.
        const [from, to, at] = [i - 0.5, i + 0.5, i].map(part => (part * Math.PI) / 4 - Math.PI / 2) as [
          number,
          number,
          number,
        ]
        canvas.fillStyle = wedges[i % 4]!
        canvas.beginPath()
        // Starting at the hub makes `fill` close the shape to a slice. Without it only the segment
        // between arc and chord would be filled.
        canvas.moveTo(0, y)
        canvas.arc(0, y, radius - 12, from, to)
        canvas.fill()
        const paper = shade(wedges[i % 4]!, 0.55)
        glyph(canvas, signs[i]!, Math.cos(at) * 50, y + Math.sin(at) * 50, 24, paper)
      }
      // The dots lie 22.5° apart at radius 80, midway between the edge of the wedges at 74 and the
      // rim at 86.
      for (let i = 0; i < 16; i++) {
        const at = (i * Math.PI) / 8
        ellipse(canvas, Math.cos(at) * 80, y + Math.sin(at) * 80, 4, 4, i % 2 ? cream : gold)
      }
      ellipse(canvas, 0, y, 20, 20, gold)
      glyph(canvas, "star", 0, y, 24, cream)
      // The pointer comes last because it overlaps the wedges: its tip is 62 above the hub, 12
      // inside their edge. Its top is at -200, which is 8 above the upper edge of a picture 200
      // high.
      cut(canvas, `M-15 ${y - 96}L15 ${y - 96}L0 ${y - 62}Z`, cream)
    },
  },
  pass: {
    scale: 1.5,
    paint(canvas, colour) {
      // Moves the origin into the ticket before turning it, so that it tilts in place instead of
      // swinging around the ground point. The lowest corner, at the left, then ends about 5 above
      // the ground.
      canvas.translate(0, -56)
      canvas.rotate(-0.14)
      // The gaps of 24 at the sides are bridged by arcs of radius 12 that bend inwards, which
      // gives half-round notches.
      cut(canvas, "M-54 -40H54V-10A12 12 0 0 0 54 14V44H-54V14A12 12 0 0 0 -54 -10Z", gold)
      stroke(canvas, "M-44 -32H44M-44 36H44", "#FFF0B8", 3)
      ellipse(canvas, 0, 2, 26, 26, colour)
      glyph(canvas, "star", 0, 1, 38, cream)
    },
  },
  tasks: {
    scale: 1.55,
    paint(canvas, colour) {
      cut(canvas, box(-38, -98, 76, 90), cream)
      for (const y of [-106, -14]) cut(canvas, box(-46, y, 92, 14, 7), colour)
      for (const [i, y] of [-80, -58, -36].entries()) {
        fill(canvas, box(-4, y, 32, 7, 3), papers.edge)
        // The first two rows are ticked in green, the last one keeps the pale colour of its line
        // and looks open.
        stroke(canvas, `M-28 ${y + 2}L-21 ${y + 8}L-11 ${y - 4}`, i < 2 ? "#4FAF5A" : papers.edge, 5)
      }
    },
  },
  gift: {
    scale: 1.55,
    paint(canvas, colour) {
      cut(canvas, box(-42, -58, 84, 58, 8), shade(colour, 0.82))
      fill(canvas, box(-9, -58, 18, 58), gold)
      cut(canvas, box(-49, -74, 98, 24, 7), colour)
      fill(canvas, box(-10, -74, 20, 24), "#FFD666")
      cut(
        canvas,
        "M0 -74C-34 -70 -44 -104 -24 -104C-10 -104 -2 -88 0 -74C2 -88 10 -104 24 -104C44 -104 34 -70 0 -74Z",
        gold,
      )
      fill(
        canvas,
        "M-6 -79C-24 -80 -30 -96 -22 -97C-14 -97 -8 -88 -6 -79ZM6 -79C24 -80 30 -96 22 -97C14 -97 8 -88 6 -79Z",
        "#D9912A",
      )
    },
  },
  candles: {
    scale: 1.5,
    paint(canvas, colour) {
      cut(canvas, "M-60 -16H60Q52 0 34 0H-34Q-52 0 -60 -16Z", colour)
      for (const [x, height, size] of [
        [-33, 38, 0.8],
        [33, 28, 0.8],
        [0, 60, 1],
      ] as const) {
        // The candles all end at -14, slightly below the dish's upper edge at -16, so they seem to
        // stand in it. The middle one reaches -74, and its flame starts from there.
        const top = -14 - height
        cut(canvas, box(x - 14, top, 28, height, 5), x ? shade(cream, 0.94) : cream)
        at(
          canvas,
          x,
          top,
          () => {
            stroke(canvas, "M0 2V-6", papers.ink, 4)
            cut(canvas, "M0 -40C19 -22 17 -4 0 -3C-17 -4 -17 -18 0 -40Z", papers.orange)
            fill(canvas, "M0 -24C9 -16 7 -6 0 -5C-8 -6 -8 -14 0 -24Z", "#FFE08A")
          },
          size,
        )
      }
    },
  },
  pumpkin: {
    scale: 1.3,
    // Takes no colour, so a colour in the path still matches but changes nothing. The same holds
    // for the other routines without that parameter.
    paint(canvas) {
      const skin = "#F08A2C"
      cut(canvas, "M-6 -92C-8 -112 6 -122 20 -124L24 -112C14 -110 10 -102 12 -90Z", "#4F8F4A")
      cut(
        canvas,
        "M-48 -4C-88 -14 -88 -82 -44 -88C-20 -96 20 -96 44 -88C88 -82 88 -14 48 -4C24 2 -24 2 -48 -4Z",
        shade(skin, 0.86),
      )
      fill(canvas, "M-16 0C-44 -12 -44 -84 -14 -92H14C44 -84 44 -12 16 0Z", skin)
      const glow = "#FFE9A8"
      fill(canvas, "M-44 -52L-16 -52L-30 -72ZM44 -52L16 -52L30 -72Z", glow)
      fill(canvas, "M-48 -40L-30 -32L-16 -40L0 -32L16 -40L30 -32L48 -40C34 -6 -34 -6 -48 -40Z", glow)
    },
  },
  cottage: {
    scale: 1.4,
    paint(canvas, colour) {
      const glow = "#FFE08A"
      // The chimney goes down to -76, while the roof's slope passes it between about -97 and -81.
      // Painting the roof later hides the foot.
      fill(canvas, box(26, -116, 16, 40, 2), shade(wood, 0.7))
      cut(canvas, box(-48, -68, 96, 68, 3), tint(colour, 0.55))
      cut(canvas, "M-62 -62L0 -122L62 -62Q0 -52 -62 -62Z", shade(colour, 0.75))
      ellipse(canvas, 0, -82, 9, 9, glow)
      cut(canvas, "M-17 0V-34A17 17 0 0 1 17 -34V0Z", "#F08A2C")
      stroke(canvas, "M0 -48V-3", shade("#F08A2C", 0.7), 2.5)
      ellipse(canvas, 9, -22, 3, 3, glow)
      for (const x of [-42, 26]) {
        fill(canvas, box(x, -44, 16, 20, 3), glow)
        stroke(canvas, `M${x + 8} -44V-24M${x} -34H${x + 16}`, shade(colour, 0.6), 2)
      }
    },
  },
  eggs: {
    scale: 1.3,
    paint(canvas) {
      // The back of the nest comes before the eggs and the jagged rim after them, which makes the
      // eggs lie inside. The middle egg is last of the three, since it overlaps both others.
      cut(canvas, "M-72 -30C-60 10 60 10 72 -30C40 -18 -40 -18 -72 -30Z", wood)
      for (const [x, y, turn] of [
        [-34, -44, -0.24],
        [34, -44, 0.24],
        [0, -52, 0],
      ] as const) {
        at(canvas, x, y, () => {
          canvas.rotate(turn)
          cut(canvas, "M0 -44C20 -44 30 -12 30 6C30 26 16 34 0 34C-16 34 -30 26 -30 6C-30 -12 -20 -44 0 -44Z", gold)
          ellipse(canvas, -10, -12, 6, 13, "#FFF0B8")
        })
      }
      cut(
        canvas,
        "M-76 -32L-60 -18L-44 -30L-26 -14L-8 -28L10 -14L28 -28L46 -16L62 -30L76 -32C66 8 -66 8 -76 -32Z",
        "#C98A4B",
      )
    },
  },
  podium: {
    scale: 1.25,
    paint(canvas, colour) {
      cut(canvas, box(-68, -48, 48, 48, 5), shade(colour, 0.85))
      cut(canvas, box(20, -34, 48, 34, 5), shade(colour, 0.72))
      cut(canvas, box(-24, -72, 48, 72, 5), colour)
      // These numerals are also legible on mirrored screens.
      for (const [place, x, y] of [
        ["I", 0, -40],
        ["II", -44, -22],
        ["III", 44, -16],
      ] as const) {
        canvas.font = "600 26px Fredoka, sans-serif"
        canvas.textAlign = "center"
        canvas.fillStyle = cream
        // `y` is the middle of the numeral, but `fillText` counts from the baseline, hence the 9
        // further down: "I" at -40 is written on -31.
        canvas.fillText(place, x, y + 9)
      }
      cut(canvas, "M-22 -124H22V-106C22 -92 12 -86 4 -84V-78H14V-72H-14V-78H-4V-84C-12 -86 -22 -92 -22 -106Z", gold)
      stroke(canvas, "M-22 -118C-38 -118 -34 -98 -20 -100M22 -118C38 -118 34 -98 20 -100", gold, 5)
      glyph(canvas, "star", 0, -106, 20, cream)
    },
  },
  star: {
    scale: 1.3,
    paint(canvas) {
      const shape = "M0 -116L17 -81L55 -76L28 -49L34 -11L0 -29L-34 -11L-28 -49L-55 -76L-17 -81Z"
      // A stroke lies half inside its path. The dark one reaches 7 beyond the shape and the gold
      // one 3, so a dark rim of 4 remains around the enlarged, rounded star.
      stroke(canvas, shape, "#D9912A", 14)
      stroke(canvas, shape, gold, 6)
      fill(canvas, shape, gold)
    },
  },
  riddles: {
    scale: 1,
    paint(canvas, colour) {
      for (const x of [-70, 64]) cut(canvas, box(x, -120, 10, 120, 3), wood)
      stroke(canvas, "M-66 -104H66", "#F0D9A8", 2)
      const slips: [x: number, length: number, paper: string][] = [
        [-46, 62, "#FFC9D6"],
        [-16, 50, "#FFE08A"],
        [16, 70, cream],
        [47, 54, "#A9DDF0"],
      ]
      for (const [x, length, paper] of slips) {
        // The lower edge has a notch 8 deep: a slip of length 62 has its corners at -36 and the
        // notch at -44.
        cut(canvas, `M${x - 14} -98H${x + 14}V${length - 98}L${x} ${length - 106}L${x - 14} ${length - 98}Z`, paper)
        // The slip with the question sign is recognised by its paper. Changing that colour in the
        // table also removes the sign, and a second cream slip would get one too.
        if (paper === cream) glyph(canvas, "help", x, -66, 30, papers.danger)
        else stroke(canvas, `M${x - 6} -84H${x + 6}M${x - 6} -75H${x + 6}M${x - 6} -66H${x + 2}`, shade(paper, 0.7), 3)
      }
      // Painted after the posts to cover their tops at -120. The roof is 200 wide, the full width
      // of the picture at scale 1, so a larger scale would cut off the eaves.
      cut(canvas, roof(-118), colour)
      fill(canvas, box(-46, -148, 92, 7, 3), gold)
    },
  },
  find: {
    scale: 1.05,
    paint(canvas, colour) {
      for (const [i, x] of [-84, -28, 28].entries()) {
        // Raises every other fold by 6. The right edge of one panel always gets the same offset as
        // the left edge of the next, here -6 and then 0, so the zigzag has no steps.
        const [left, right] = i % 2 ? [-6, 0] : [0, -6]
        cut(canvas, `M${x} ${left - 106}L${x + 56} ${right - 106}V${right + 2}L${x} ${left + 2}Z`, "#F2C77A")
        fill(
          canvas,
          `M${x + 5} ${left - 98}L${x + 51} ${right - 98}V${right - 8}L${x + 5} ${left - 8}Z`,
          i % 2 ? tint(colour, 0.35) : colour,
        )
      }
      ellipse(canvas, -56, -78, 12, 12, "#FFE9A8")
      fill(canvas, "M-79 -32Q-60 -58 -33 -44V-14L-79 -10ZM33 -44Q52 -66 79 -34V-12L33 -14Z", "#3E8C7E")
      // The handle is painted before the ring, which covers its upper end.
      cut(canvas, "M26 -26L52 6L42 14L17 -18Z", gold)
      ellipse(canvas, 4, -50, 37, 37, gold)
      ellipse(canvas, 4, -50, 29, 29, "#D6F0F7")
      glyph(canvas, "fox-head", 4, -48, 42, "#F0803C")
      stroke(canvas, "M-18 -62A25 25 0 0 1 -4 -75", "#FFFFFF", 4)
    },
  },
  map: {
    scale: 1.4,
    paint(canvas, colour) {
      cut(canvas, "M-62 -92L-22 -104L22 -92L62 -104V-14L22 -2L-22 -14L-62 -2Z", "#F7DFA6")
      fill(canvas, "M-22 -104L22 -92V-2L-22 -14Z", "#E9C983")
      fill(canvas, "M-54 -60L-40 -84L-26 -63Z", shade(colour, 0.8))
      fill(canvas, "M-36 -62L-24 -82L-10 -57Z", colour)
      canvas.setLineDash([8, 8])
      stroke(canvas, "M-46 -20C-20 -44 0 -8 16 -32S30 -66 40 -70", shade(wood, 0.8), 5)
      // The dashes are state of the canvas. Without this reset the cross below would be dashed as
      // well.
      canvas.setLineDash([])
      stroke(canvas, "M32 -86L50 -70M50 -86L32 -70", papers.danger, 8)
    },
  },
  bones: {
    scale: 1.45,
    paint(canvas, colour) {
      const bone =
        "M-30 -7C-28 -22 -50 -22 -48 -6C-62 -2 -58 18 -44 14C-40 24 -28 18 -30 7H30C28 18 40 24 44 14C58 18 62 -2 48 -6C50 -22 28 -22 30 -7Z"
      at(canvas, -16, -62, () => cut(canvas, bone, "#EADBBE"), 0.9, 62)
      at(canvas, 18, -60, () => cut(canvas, bone, cream), 0.9, -56)
      // The bowl follows the bones, so it covers their lower ends and they seem to stick out of
      // it.
      cut(canvas, "M-62 -44H62L50 -4Q49 0 45 0H-45Q-49 0 -50 -4Z", colour)
      fill(canvas, "M-62 -44H62L59 -34H-59Z", tint(colour, 0.3))
      glyph(canvas, "paw-print", 0, -17, 28, cream)
    },
  },
  parcel: {
    scale: 1.5,
    paint(canvas, colour) {
      cut(canvas, box(-54, -66, 108, 66, 6), "#D29A5E")
      cut(canvas, "M-42 -92H42L54 -64H-54Z", "#E6B57C")
      fill(canvas, "M-10 -92H10L13 -64V0H-13V-64Z", colour)
      fill(canvas, "M-10 -92H10L13 -64H-13Z", tint(colour, 0.3))
      cut(canvas, box(20, -30, 26, 20, 3), cream)
      stroke(canvas, "M25 -23H41M25 -17H35", "#B98A58", 2.5)
    },
  },
  cards: {
    scale: 1.45,
    paint(canvas, colour) {
      cut(canvas, "M-58 -84L-12 -98L12 -12L-34 2Z", "#B79BF2")
      cut(canvas, "M14 -98L60 -82L32 2L-14 -12Z", colour)
      glyph(canvas, "star", -40, -72, 20, "#6B4DB5")
      glyph(canvas, "star", 44, -72, 20, shade(colour, 0.65))
      cut(canvas, box(-29, -104, 58, 86, 8), cream)
      stroke(canvas, box(-24, -99, 48, 76, 5), "#E8B04A", 2.5)
      ellipse(canvas, 0, -61, 17, 17, "#FFD666")
      // This disc has the colour of the card and covers the upper right of the yellow one, leaving
      // a crescent. It has to change together with the card.
      ellipse(canvas, 7, -66, 14, 14, cream)
    },
  },
  castle: {
    scale: 1,
    paint(canvas, colour) {
      const wall = "#EFE2CF"
      const far = shade(wall, 0.86)
      const dim = "#5B4660"
      // Six blocks of 10 with gaps of 6, joined to one path with the wall further down, so that
      // both are cut out as a single shape. They reach down to -63, 3 into the wall at -66. All
      // boxes run clockwise, so under the nonzero rule the overlap leaves no holes.
      const battlements = [-45, -29, -13, 3, 19, 35].map(x => box(x, -75, 10, 12, 2)).join("")
      stroke(canvas, "M0 -176V-192", wood, 3)
      fill(canvas, "M1 -192L24 -185L1 -177Z", papers.danger)
      cut(canvas, box(-27, -136, 54, 90), far)
      cut(canvas, "M-36 -132L0 -178L36 -132Q0 -124 -36 -132Z", colour)
      fill(canvas, "M-36 -132L0 -178L-8 -128Q-24 -129 -36 -132Z", tint(colour, 0.25))
      fill(canvas, "M-8 -92V-108A8 8 0 0 1 8 -108V-92Z", dim)
      for (const side of [-1, 1]) {
        const x = 66 * side
        cut(canvas, box(x - 20, -104, 40, 104, 2), far)
        // The lit strip is on the left of both towers. It isn't mirrored with `side`, because the
        // light comes from one direction.
        fill(canvas, box(x - 20, -104, 12, 104, 2), wall)
        cut(canvas, `M${x - 28} -101L${x} -150L${x + 28} -101Q${x} -93 ${x - 28} -101Z`, colour)
        fill(canvas, `M${x - 28} -101L${x} -150L${x - 8} -97Q${x - 20} -98 ${x - 28} -101Z`, tint(colour, 0.25))
        fill(canvas, `M${x - 6} -62V-76A6 6 0 0 1 ${x + 6} -76V-62Z`, dim)
      }
      cut(canvas, `${box(-48, -66, 96, 66)}${battlements}`, wall)
      fill(canvas, "M-27 0V-28A27 27 0 0 1 27 -28V0Z", far)
      fill(canvas, "M-20 0V-28A20 20 0 0 1 20 -28V0Z", dim)
      // The bars end just inside the arch: at x 10 its edge is at about -45, and the bar starts at
      // -44.
      stroke(canvas, "M-10 -44V-8M0 -47V-8M10 -44V-8M-19 -32H19M-19 -18H19", gold, 3)
      for (const [x, y] of [
        [-42, -46],
        [30, -50],
        [-44, -16],
        [34, -20],
      ] as const)
        fill(canvas, box(x, y, 11, 6, 2), far)
    },
  },
  kennel: {
    scale: 1.4,
    paint(canvas, colour) {
      const board = tint(wood, 0.25)
      cut(canvas, "M-46 0V-62L0 -104L46 -62V0Z", board)
      stroke(canvas, "M-45 -20H45M-45 -40H45M-45 -60H45", shade(board, 0.84), 2.5)
      fill(canvas, "M-27 0V-32A27 27 0 0 1 27 -32V0Z", shade(wood, 0.7))
      fill(canvas, "M-21 0V-32A21 21 0 0 1 21 -32V0Z", "#3A2333")
      for (const x of [-9, 9]) {
        ellipse(canvas, x, -28, 6, 7, "#FFE08A")
        ellipse(canvas, x, -27, 2.2, 5, papers.ink)
      }
      cut(canvas, "M0 -122L66 -60L54 -46L0 -96L-54 -46L-66 -60Z", colour)
      fill(canvas, "M0 -122L66 -60L62 -55L0 -113L-62 -55L-66 -60Z", tint(colour, 0.3))
      glyph(canvas, "paw-print", 0, -76, 24, cream)
    },
  },
  den: {
    scale: 1.35,
    paint(canvas, colour) {
      const stone = "#A79FB8"
      cut(canvas, "M-70 0L-66 -44L-44 -84L-6 -108L34 -98L60 -62L70 0Z", stone)
      fill(canvas, "M-44 -84L-6 -108L34 -98L8 -82L-30 -72Z", tint(stone, 0.35))
      fill(canvas, "M34 -98L60 -62L70 0H44L42 -52L8 -82Z", shade(stone, 0.86))
      fill(canvas, box(-38, -56, 76, 56), "#33263D")
      // A thief in a mask looks out.
      fill(
        canvas,
        "M-37 -41Q-24 -46 -12 -39Q0 -46 13 -41Q13 -22 -2 -23Q-9 -24 -12 -29Q-15 -24 -22 -23Q-37 -22 -37 -41Z",
        colour,
      )
      for (const x of [-24, 0]) {
        ellipse(canvas, x, -33, 6, 5.5, cream)
        // The pupils are 2 right of the middle, so the thief looks towards the sack.
        ellipse(canvas, x + 2, -33, 2.6, 3.6, papers.ink)
      }
      for (const x of [-46, 36]) cut(canvas, box(x, -58, 10, 58, 2), wood)
      cut(canvas, box(-54, -68, 108, 13, 4), tint(wood, 0.2))
      // The sack with the loot
      for (const [x, y, paper] of [
        [36, -33, papers.pink],
        [51, -35, papers.sky],
      ] as const) {
        // The sweets come before the sack, whose upper edge hides their lower parts.
        fill(canvas, `M${x} ${y}L${x - 11} ${y - 7}V${y + 6}ZM${x} ${y}L${x + 11} ${y - 7}V${y + 6}Z`, tint(paper, 0.4))
        ellipse(canvas, x, y, 7, 7, paper)
      }
      cut(canvas, "M30 -29Q44 -24 58 -29L55 -21Q73 -2 58 0H30Q15 -2 33 -21Z", "#E6B57C")
      stroke(canvas, "M33 -21Q44 -16 55 -21", colour, 4)
    },
  },
  figure: {
    scale: 1.45,
    paint(canvas, colour) {
      const steel = "#B9C4D6"
      const [skin] = skins
      cut(canvas, box(-44, -12, 88, 12, 5), wood)
      fill(canvas, box(-44, -12, 88, 4, 2), tint(wood, 0.3))
      cut(canvas, "M36 -104L42 -94V-44H30V-94Z", "#E4EAF3")
      fill(canvas, "M36 -104L42 -94V-44H36Z", steel)
      fill(canvas, box(34, -40, 4, 14, 2), wood)
      cut(canvas, box(24, -47, 24, 6, 3), gold)
      cut(canvas, "M-16 -62H16Q28 -54 36 -38L28 -30L20 -36L27 -12H-27Z", colour)
      fill(canvas, "M-22 -32H22L24 -24H-24Z", shade(wood, 0.7))
      fill(canvas, box(-6, -34, 12, 12, 2), gold)
      ellipse(canvas, 33, -34, 6, 6, skin)
      cut(canvas, "M-24 -90V-82A24 24 0 0 0 24 -82V-90Z", skin)
      for (const x of [-8, 10]) ellipse(canvas, x, -77, 2.8, 4, papers.ink)
      cut(canvas, "M-4 -108C-16 -124 14 -132 26 -112C14 -114 8 -112 4 -106Z", papers.danger)
      // The helmet is open below -84 between -20 and 22, which leaves the eyes at -77 visible. It
      // also covers the foot of the plume.
      cut(canvas, "M-29 -66C-34 -122 34 -122 29 -66H22V-84H-20V-66Z", steel)
      fill(canvas, "M-29 -90H29V-83H-29Z", shade(steel, 0.82))
      cut(canvas, "M-46 -52Q-30 -50 -24 -56Q-18 -50 -2 -52Q-2 -24 -24 -14Q-46 -24 -46 -52Z", gold)
      fill(canvas, "M-41 -47Q-30 -46 -24 -50Q-18 -46 -7 -47Q-8 -27 -24 -20Q-40 -27 -41 -47Z", shade(colour, 0.8))
      glyph(canvas, "star", -24, -36, 18, cream)
    },
  },
  slingshot: {
    scale: 1.4,
    paint(canvas) {
      cut(
        canvas,
        "M-12 0L-11 -38C-14 -58 -52 -66 -54 -118C-54 -130 -34 -130 -33 -118C-31 -84 -8 -72 0 -66C8 -72 31 -84 33 -118C34 -130 54 -130 54 -118C52 -66 14 -58 11 -38L12 0Z",
        wood,
      )
      for (const x of [-56, 31]) fill(canvas, box(x, -116, 25, 9, 4), gold)
      fill(canvas, "M-48 -110L-40 -112L-14 -44L-24 -34ZM48 -110L40 -112L14 -44L24 -34Z", papers.coral)
      cut(canvas, box(-29, -52, 58, 30, 13), dark)
      ellipse(canvas, 0, -44, 24, 24, "#FFD666")
      ellipse(canvas, -2, -46, 19, 19, "#FFE9A8")
    },
  },
}

/** Matches the name of a thing, with an optional colour of its cloth: "stall" or "stall_sky". */
export const familyOfThings = (all: Readonly<Record<string, Thing>>): Family => ({
  paths: new RegExp(`^festival/(${Object.keys(all).join("|")})(?:_(\\w+))?$`),
  size: [SIZE, SIZE],
  bleed: 8,
  // Receives the match of `paths`. For "festival/stall_sky" the name is "stall" and the paper
  // "sky"; for "festival/stall" the paper is undefined. The name is always a key of `all`, since
  // the pattern contains nothing else.
  paint(canvas, width, height, [, name, paper]) {
    const { scale, paint } = all[name!]!
    canvas.translate(width / 2, height - 8)
    // Painted before scaling, so the shadow has the same size under every thing. It extends 7 down
    // from the ground line, which is 8 above the lower edge, and so stays within the picture.
    ellipse(canvas, 0, 0, 74, 7, "rgba(29,21,64,.22)")
    // Scales around the ground point: things grow upwards and sideways, but their feet stay in
    // place.
    canvas.scale(scale, scale)
    // A missing or unknown colour name falls back to `papers.danger`.
    paint(canvas, papers[paper as keyof typeof papers] ?? papers.danger)
  },
})

export const thingFamily = familyOfThings(things)
