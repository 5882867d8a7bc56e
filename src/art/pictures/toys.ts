/*
 * Paints the scenery, items and toys of one event and offers them as picture families. The meadow
 * is a function of its own, used both for the picture without squares and as the ground layer of
 * the full land, which adds the hopscotch rows. Bear, balloon and block are drawn upwards from an
 * origin at their foot, so goods, things and the shop's counter can place the same drawings at
 * different scales.
 */
import { at, type Canvas, cut, ellipse, fill, lift, plate, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import {
  BOTTOM,
  board,
  cloud,
  gradient,
  groundBelow,
  type LandThing,
  LEFT,
  landFamilies,
  landSign,
  landThings,
  RIGHT,
  TOP,
} from "./landBrush"
import { familyOfThings, paintStall } from "./things"

/** Children's day: a meadow under a rainbow, with hopscotch squares and toys. */

const { gold, ink, white } = papers
const pink = "#F58BB8"
const blue = "#5AB4EE"
const mint = "#6FCFA6"
const coral = "#FF8A70"
const lilac = "#B59BF0"

const rainbow = [coral, "#FFB469", "#FFE08A", "#8FDDA8", "#84CBF5", "#BFA6F2"]

/** Rows of hopscotch squares: the centre, the width, and the number of squares. */
const squares = [
  [374, 806, 47, 2],
  [378, 846, 55, 1],
  [372, 894, 66, 2],
  [360, 950, 78, 1],
  [350, 1018, 92, 2],
  [352, 1100, 110, 1],
  [362, 1200, 132, 2],
  [372, 1322, 158, 1],
] as const

/**
 * The position in this list picks the colour of the petals, so inserting a flower recolours those
 * after it.
 */
const flowers = [
  [60, 800],
  [196, 742],
  [560, 760],
  [664, 900],
  [40, 980],
  [214, 1000],
  [520, 1010],
  [690, 1120],
  [180, 1190],
  [540, 1240],
  [-90, 900],
  [-60, 1150],
  [800, 960],
  [820, 1200],
] as const

/** Paints the meadow without the squares, on which buttons have room. */
function paintMeadow(canvas: Canvas): void {
  canvas.fillStyle = gradient(canvas, 0, 660, [
    [0, "#69BFF0"],
    [0.6, "#B4E6F7"],
    [1, "#FFF3D6"],
  ])
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 960)
  canvas.globalAlpha = 0.8
  for (const [i, colour] of rainbow.entries()) {
    canvas.strokeStyle = colour
    canvas.lineWidth = 25
    canvas.beginPath()
    // The radii go from 372 down to 252 in steps of 24. At a width of 25 neighbouring bands
    // overlap by 1, so no sky shows between them. The hills painted later cover the ends at y 660.
    canvas.arc(360, 660, 372 - i * 24, Math.PI, 2 * Math.PI)
    canvas.stroke()
  }
  // Without this reset the clouds and hills would be translucent too.
  canvas.globalAlpha = 1
  cloud(canvas, 10, 600, 1.05, white)
  cloud(canvas, 716, 590, 1.15, white)
  cloud(canvas, 604, 236, 0.62, white)
  cloud(canvas, 96, 330, 0.5, white)
  cloud(canvas, -110, 200, 0.8, white)
  cloud(canvas, 850, 360, 0.7, white)
  // The hills go from far to near, each covering the lower part of the one before. Their path
  // fragments begin with a bare y, so they aren't complete paths by themselves.
  groundBelow(canvas, "630C-120 610 -60 640 0 632C90 600 190 650 300 636S520 600 620 634S820 640 900 616", "#A6E0CC")
  groundBelow(canvas, "690C-120 700 -60 672 0 668C120 650 230 706 360 694S600 650 720 676S850 690 900 672", "#93D8A4")
  groundBelow(canvas, "760C-100 770 -60 742 0 734C150 706 260 752 400 744S640 716 720 738S860 750 900 738", "#B5E488")
  groundBelow(canvas, "960C-100 966 -60 950 0 944C140 918 280 960 400 952S640 926 720 944S860 950 900 940", "#A5DB78")
  groundBelow(
    canvas,
    "1180C-100 1186 -60 1176 0 1168C140 1146 300 1184 440 1174S640 1154 720 1164S860 1170 900 1160",
    "#92CF6A",
  )
  for (const [i, [x, y]] of flowers.entries()) {
    const petals = [white, "#FFD3E4", "#FFE9A0"][i % 3]!
    for (let petal = 0; petal < 5; petal++) {
      const turn = (petal * 2 * Math.PI) / 5
      // The petals spread 7 sideways but only 5 vertically, so the flower looks flattened on the
      // ground.
      ellipse(canvas, x + 7 * Math.cos(turn), y + 5 * Math.sin(turn), 5.5, 4.5, petals)
    }
    ellipse(canvas, x, y, 4, 3.4, gold)
  }
}

function paintLand(canvas: Canvas): void {
  paintMeadow(canvas)
  for (const [i, [x, y, width, count]] of squares.entries())
    for (let side = 0; side < count; side++)
      paintSquare(canvas, x + (side - (count - 1) / 2) * width, y, width, i + side)
}

/** Paints a hopscotch square in perspective, so it is wide and low. */
function paintSquare(canvas: Canvas, x: number, y: number, width: number, number: number): void {
  const paper = [pink, gold, blue, mint, coral, lilac][number % 6]!
  // Taking 3 off each half leaves a gap of 6 between neighbours. A square of width 110 is 104 wide
  // at its lower edge and 66 high.
  const [half, high] = [width / 2 - 3, width * 0.3]
  // `reach` moves all edges inwards. The upper edge is 8 percent shorter than the lower one, which
  // gives the perspective; the smaller coloured shape leaves a white border.
  const outline = (reach: number) =>
    `M${x - half * 0.92 + reach} ${y - high + reach}H${x + half * 0.92 - reach}L${x + half - reach} ${y + high - reach}H${x - half + reach}Z`
  cut(canvas, outline(0), white)
  fill(canvas, outline(width * 0.06), tint(paper, 0.25))
}

/**
 * The origin is the lower end of the string, and the balloon rises to -150. Its body covers the
 * tip of the knot.
 */
function paintBalloon(canvas: Canvas, colour: string): void {
  stroke(canvas, "M0 -60C12 -36 -12 -22 2 0", "#FFFFFF", 2.5)
  cut(canvas, "M-7 -56L7 -56L0 -66Z", shade(colour, 0.8))
  cut(canvas, "M0 -64C-40 -84 -44 -148 0 -150C44 -148 40 -84 0 -64Z", colour)
  ellipse(canvas, -13, -120, 7, 14, tint(colour, 0.6))
}

/** Paints a small sitting bear. */
function paintBear(canvas: Canvas): void {
  const [fur, belly] = ["#C98A55", "#F0CFA0"]
  for (const x of [-30, 30]) {
    lift(canvas, () => ellipse(canvas, x, -104, 14, 14, fur), { down: 2, blur: 2 })
    ellipse(canvas, x, -103, 7, 7, belly)
  }
  for (const x of [-38, 38]) cut(canvas, `M${x - 12} -54a12 20 0 1 0 24 0a12 20 0 1 0 -24 0Z`, shade(fur, 0.92))
  cut(canvas, "M-36 -34C-36 -70 36 -70 36 -34C36 4 -36 4 -36 -34Z", fur)
  ellipse(canvas, 0, -28, 22, 22, belly)
  for (const x of [-28, 28]) {
    lift(canvas, () => ellipse(canvas, x, -8, 17, 14, fur), { down: 2, blur: 2 })
    ellipse(canvas, x, -8, 9, 8, belly)
  }
  // The head follows the body and ears, because it overlaps both. The bow comes last, across the
  // chin.
  lift(canvas, () => ellipse(canvas, 0, -82, 38, 33, fur))
  ellipse(canvas, 0, -72, 17, 13, belly)
  for (const x of [-14, 14]) {
    ellipse(canvas, x, -88, 4.5, 6, ink)
    ellipse(canvas, x + 1.5, -90, 1.8, 1.8, white)
  }
  ellipse(canvas, 0, -78, 6, 4.4, ink)
  stroke(canvas, "M-6 -69Q0 -64 6 -69", ink, 2.4)
  cut(canvas, "M0 -50L-18 -60V-42ZM0 -50L18 -60V-42Z", coral)
}

/**
 * `x` is the middle of the block and `y` its lower edge.
 */
function paintBlock(canvas: Canvas, x: number, y: number, colour: string, letter: string): void {
  board(canvas, x - 22, y - 44, 44, 44, 7, colour)
  plate(canvas, x - 16, y - 38, 32, 32, 5, tint(colour, 0.55))
  canvas.font = "600 26px Fredoka, sans-serif"
  canvas.textAlign = "center"
  canvas.fillStyle = shade(colour, 0.7)
  canvas.fillText(letter, x, y - 13)
}

/** The event's items, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  balloon_ticket(canvas) {
    // The strings end at 46, the lower edge of the ticket, which is painted afterwards and hides
    // them. At 0.62 a balloon is 93 high, so it reaches up to about -47.
    at(canvas, -14, 46, () => paintBalloon(canvas, pink), 0.62)
    at(canvas, 12, 46, () => paintBalloon(canvas, blue), 0.62, 12)
    cut(canvas, "M-20 22H20V30A5 5 0 0 0 20 40V46H-20V40A5 5 0 0 0 -20 30Z", gold)
  },
  toy_chest(canvas) {
    // Block, bear and ball come before the chest, whose front from 2 downwards hides their lower
    // parts.
    at(canvas, -20, 8, () => paintBlock(canvas, 0, 0, blue, "A"), 0.8, -12)
    at(canvas, 2, 26, () => paintBear(canvas), 0.56)
    lift(canvas, () => ellipse(canvas, 28, -8, 13, 13, pink))
    ellipse(canvas, 24, -13, 4, 3, white)
    board(canvas, -43, 2, 86, 42, 8, coral)
    plate(canvas, -43, 2, 86, 10, 5, tint(coral, 0.4))
    for (const [i, x] of [-24, 0, 24].entries()) ellipse(canvas, x, 28, 8, 8, [gold, white, mint][i]!)
  },
  marble(canvas) {
    lift(canvas, () => ellipse(canvas, 0, 0, 36, 36, "#8FD6F5"))
    fill(canvas, "M-30 -12C-10 -30 8 6 32 -10C30 14 8 12 -4 22C-16 30 -30 16 -30 -12Z", pink)
    fill(canvas, "M-32 4C-16 -8 2 20 24 10C12 30 -20 32 -32 4Z", gold)
    ellipse(canvas, -12, -18, 10, 7, white)
  },
  paper_star(canvas) {
    const points = Array.from({ length: 10 }, (_, i) => {
      // Ten corners, 36° apart and starting at the top, alternate between radius 42 for the tips
      // and 19 for the notches.
      const [turn, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 19 : 42]
      return [reach * Math.cos(turn), reach * Math.sin(turn)] as const
    })
    cut(canvas, `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}Z`, gold)
    for (let i = 0; i < 10; i += 2) {
      // Lightens one half of each ray, from its tip to the following notch. The last tip is 8, so
      // `i + 1` stays within the ten points.
      const [[x, y], [nextX, nextY]] = [points[i]!, points[i + 1]!]
      fill(canvas, `M0 0L${x} ${y}L${nextX} ${nextY}Z`, "#FFE08A")
    }
  },
}

/**
 * The coordinates in each `paint` go no lower than `above`: the kite's tail ends at 122 of 130,
 * the bear's shadow at 11 of 12.
 */
const things: Readonly<Record<string, LandThing>> = {
  toy_kite: {
    size: 200,
    above: 130,
    paint(canvas) {
      stroke(canvas, "M0 46C24 66 -20 80 6 104S-8 118 -2 122", white, 3)
      for (const [x, y, colour] of [
        [10, 68, gold],
        [-4, 94, blue],
      ] as const)
        cut(canvas, `M${x} ${y}l-13 -7v14ZM${x} ${y}l13 -7v14Z`, colour)
      cut(canvas, "M0 -60L40 -10L0 46L-40 -10Z", coral)
      fill(canvas, "M0 -60L40 -10H0ZM0 46L-40 -10H0Z", gold)
      stroke(canvas, "M0 -58V44M-38 -10H38", white, 3)
    },
  },
  toy_balloon_pink: { size: 160, above: 4, paint: canvas => paintBalloon(canvas, pink) },
  toy_balloon_blue: { size: 160, above: 4, paint: canvas => paintBalloon(canvas, blue) },
  toy_balloon_gold: { size: 160, above: 4, paint: canvas => paintBalloon(canvas, gold) },
  /** The guard of the toys. */
  toy_bear: {
    size: 220,
    above: 12,
    paint(canvas) {
      ellipse(canvas, 0, 2, 100, 9, "rgba(29,60,40,.22)")
      // These letters are also legible on mirrored screens.
      paintBlock(canvas, -76, 0, blue, "A")
      paintBlock(canvas, 78, 0, pink, "O")
      at(canvas, 76, -46, () => paintBlock(canvas, 0, 0, gold, "M"), 0.9, 8)
      at(canvas, -2, 0, () => paintBear(canvas), 1.16)
    },
  },
}

/** The toys on the counter of the shop. */
function paintWares(canvas: Canvas): void {
  // The toys' feet are at about -42, just below the counter's upper edge at -44. `paintStall`
  // paints the counter after them, so they seem to stand behind its edge.
  at(canvas, -44, -42, () => paintBear(canvas), 0.42)
  lift(canvas, () => ellipse(canvas, 0, -59, 16, 16, pink))
  fill(canvas, "M-16 -59Q0 -49 16 -59Q14 -51 0 -51T-16 -59Z", gold)
  ellipse(canvas, -5, -66, 5, 4, white)
  at(canvas, 44, -42, () => paintBlock(canvas, 0, 0, mint, "A"), 0.78)
}

export const toys: Family[] = [
  familyOfGoods(goods),
  landSign("toys", "#5AB4EE", paintLand, [360, 540, 0.1], canvas => at(canvas, 0, 30, () => paintBear(canvas), 0.4)),
  ...landFamilies("toys", paintLand, [360, 590, 0.62], [360, 520, 0.78]),
  {
    paths: /^festival\/land_toys_meadow$/,
    size: [RIGHT - LEFT, BOTTOM - TOP],
    paint(canvas) {
      // The scenery uses coordinates that begin at `LEFT` and `TOP`. This moves that corner to the
      // picture's origin, so the whole extent fits its size.
      canvas.translate(-LEFT, -TOP)
      paintMeadow(canvas)
    },
  },
  landThings(things),
  familyOfThings({ toyshop: { scale: 1.02, paint: (canvas, colour) => paintStall(canvas, colour, paintWares) } }),
]
