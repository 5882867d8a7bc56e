/*
 * Paints whole scenes, single figures and small items on a canvas, and joins them at the end into
 * one list of families for lookup. Scenes use absolute coordinates that start at LEFT and TOP,
 * while figures and items are painted around their own origin, then placed, scaled and turned with
 * `at`. Painting runs from back to front, so later shapes hide the ends of earlier ones and the
 * order of calls matters. Scattered details get their positions from index arithmetic instead of
 * random numbers, so a picture comes out the same each time. The lily, the crown and some items
 * appear in several pictures.
 */
import { at, type Canvas, cut, ellipse, fill, lift, plate, stroke } from "../brush"
import { brown, papers, shade, tint } from "../colours"
import { beastPortrait } from "../rigs/beast"
import { paintPiece } from "../rigs/cuts"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import {
  BOTTOM,
  cloud,
  gradient,
  grass,
  groundBelow,
  type LandThing,
  LEFT,
  landFamilies,
  landSign,
  landThings,
  RIGHT,
  TOP,
} from "./landBrush"

/** The frog festival: a pond between two willows, with a lily pad for each player, and the festival's items. */

const { go: leaf, gold, ink, white } = papers
/**
 * From the rear layer of leaves to the front one. The index also sets the reach, length and
 * thickness in paintWillow, so a fourth colour would add a still smaller layer.
 */
const willow = ["#3F9070", "#52A77F", "#6FC194"]

/** Lily pads: x, y, size, and whether the pad has a flower. */
const pads = [
  [360, 900, 132, false],
  [112, 862, 96, false],
  [604, 862, 96, false],
  [236, 834, 44, true],
  [492, 790, 40, false],
  [210, 968, 50, false],
  [516, 972, 54, false],
  [360, 1016, 44, false],
  [668, 968, 46, false],
  [52, 976, 42, false],
  [-70, 880, 70, true],
  [800, 900, 80, false],
] as const

/**
 * `size` is the horizontal radius. The pad is seen at a slant, so its vertical radius is 0.4 of
 * that: 132 gives 52.8.
 */
export function paintPad(canvas: Canvas, size: number, hasFlower: boolean): void {
  const notched = (part: number) => {
    const [across, up] = [size * part, size * part * 0.4]
    // From the centre to the rim just above the axis, then the long way round to just below it.
    // The flags "1 0" choose that long arc; the short one would paint just the wedge that has to
    // stay open on the right.
    return `M0 0L${across * 0.97} ${up * -0.24}A${across} ${up} 0 1 0 ${across * 0.98} ${up * 0.2}Z`
  }
  // Three copies at falling offsets: the shadow on the water 8 lower, the dark rim 4 lower, and
  // the leaf at 0. What stays visible of the rim looks like the pad's thickness.
  at(canvas, 0, 8, () => fill(canvas, notched(1), "rgba(22,84,96,.35)"))
  at(canvas, 0, 4, () => lift(canvas, () => fill(canvas, notched(1), "#3F8F62"), { down: 2, blur: 3 }))
  fill(canvas, notched(1), leaf)
  at(canvas, -size * 0.05, -size * 0.02, () => fill(canvas, notched(0.78), tint(leaf, 0.18)))
  // The flower keeps its scale of 0.9 on pads of any size, so it looks larger on small ones.
  if (hasFlower) at(canvas, -size * 0.3, -2, () => paintLily(canvas), 0.9)
}

function paintLily(canvas: Canvas): void {
  // Outer petals come first and the upright one last, so that each pair overlaps the one behind
  // it. The colours get lighter in the same order.
  for (const lean of [-1, 1, -0.6, 0.6, 0])
    cut(
      canvas,
      `M-6 0Q${lean * 34 - 10} -20 ${lean * 30} -32Q${lean * 20 + 12} -14 6 0Z`,
      Math.abs(lean) === 1 ? "#F58BB8" : lean ? "#FFB3D0" : "#FFDCEA",
    )
  ellipse(canvas, 0, -4, 8, 4, gold)
}

/** Paints a willow that leans over the water. */
export function paintWillow(canvas: Canvas): void {
  // The origin lies in the crown, and the trunk's foot is 420 below it.
  cut(canvas, "M-60 420C-40 300 -30 180 -70 40L0 20C10 160 20 300 50 420Z", "#7A5A4A")
  fill(canvas, "M-40 420C-24 300 -16 180 -44 60L-26 50C-8 180 -8 300 -14 420Z", "#93705C")
  for (const [layer, colour] of willow.entries()) {
    // The reach shrinks from 250 to 204 and 158, and the basic length from 330 to 260 and 190, so
    // the darker layers behind stay visible around the lighter ones.
    const [reach, low] = [250 - layer * 46, 330 - layer * 70]
    for (let i = 0; i <= 12; i++) {
      // Runs from -1 at the left end to 1 at the right end, with 0 in the middle.
      const part = i / 6 - 1
      const x = part * reach
      const top = -150 + layer * 8 + 150 * part * part
      // Strands are shorter towards the sides, and the remainder adds 0 to 49 so that their ends
      // look uneven. In layer 0 the middle strand (i = 6) gets 330 - 0 + 222 % 50 = 352 and hangs
      // from -150 to 202.
      const long = low - 110 * Math.abs(part) + ((i * 37 + layer * 23) % 50)
      stroke(canvas, `M${x * 0.8} ${top}Q${x * 1.06} ${top + long * 0.4} ${x} ${top + long}`, colour, 24 - layer * 3)
    }
    // Painted after the strands of the same layer, because these circles hide their upper ends.
    lift(canvas, () => {
      canvas.fillStyle = colour
      canvas.beginPath()
      for (let i = 0; i <= 6; i++) {
        const part = i / 3 - 1
        const [x, y, radius] = [part * reach * 0.78, -130 + layer * 6 + 90 * part * part, 74 - layer * 12]
        // Without this move, a line would join each circle to the one before. The arc's end angle
        // of 7 exceeds a full turn, which closes the circle.
        canvas.moveTo(x + radius, y)
        canvas.arc(x, y, radius, 0, 7)
      }
      canvas.fill()
    })
  }
}

/** Paints cattails at the edge of the water. */
export function paintReeds(canvas: Canvas): void {
  for (const [x, high, lean] of [
    [-34, 150, -14],
    [-12, 190, -4],
    [14, 164, 8],
    [38, 130, 18],
  ] as const) {
    stroke(canvas, `M${x} 0Q${x} ${-high / 2} ${x + lean} ${-high}`, "#4C8F56", 6)
    // The head reaches 22 below the tip of the stem, so no gap shows, and turns by half of the
    // lean to follow the bend.
    at(canvas, x + lean, -high, () => plate(canvas, -8, -30, 16, 52, 8, brown), 1, lean / 2)
  }
  // Of these leans, -60 alone is divisible by 4, so one blade gets the darker green.
  for (const lean of [-60, -26, 30, 62])
    fill(canvas, `M-8 0Q${lean * 0.3} -70 ${lean} -120Q${lean * 0.6} -60 10 0Z`, lean % 4 ? "#5DAA63" : "#4C9A5C")
}

/**
 * Goes from the sky over hills and willows to the water, the pads and the near banks.
 */
function paintLand(canvas: Canvas): void {
  canvas.fillStyle = gradient(canvas, -40, 640, [
    [0, "#58B7B4"],
    [0.55, "#A9E0C8"],
    [1, "#F8F4CC"],
  ])
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 960)
  for (const [radius, strength] of [
    [190, 0.25],
    [146, 0.4],
  ] as const) {
    canvas.globalAlpha = strength
    ellipse(canvas, 360, 420, radius, radius, "#FFF6C8")
  }
  // The opacity has to be back at 1 before the sun, or everything after it would be translucent.
  canvas.globalAlpha = 1
  lift(canvas, () => ellipse(canvas, 360, 420, 106, 106, "#FFE9A0"))
  ellipse(canvas, 354, 414, 98, 98, "#FFF4C4")
  cloud(canvas, 250, 300, 0.6, white)
  cloud(canvas, 520, 360, 0.5, white)
  groundBelow(canvas, "610C-120 590 -60 560 0 566C90 580 170 540 280 556S520 590 620 560S820 550 900 580", "#A4D8B8")
  groundBelow(canvas, "650C-120 640 -60 620 0 622C120 630 230 600 360 612S600 640 720 616S850 620 900 630", "#7FC29A")
  // The trunks end near y 850, well below the water's edge at about 700. The water has to follow
  // the willows to hide their feet.
  at(canvas, -20, 430, () => paintWillow(canvas), 1, -3)
  at(canvas, 748, 440, () => paintWillow(canvas), 1, 3)

  canvas.fillStyle = gradient(canvas, 690, 1120, [
    [0, "#BDEBDD"],
    [0.35, "#6EC6CB"],
    [1, "#3A93A8"],
  ])
  canvas.beginPath()
  canvas.fill(new Path2D(`M${LEFT} 716C-60 700 120 690 360 690S780 700 ${RIGHT} 716V1200H${LEFT}Z`))
  // Glints of the sun, which stands at x 360: the first three get narrower and fainter with the
  // distance from the far shore. The other two lie aside.
  for (const [x, y, across, strength] of [
    [360, 716, 170, 0.6],
    [352, 740, 120, 0.45],
    [372, 762, 78, 0.35],
    [150, 930, 60, 0.25],
    [590, 1010, 70, 0.2],
  ] as const) {
    canvas.globalAlpha = strength
    ellipse(canvas, x, y, across, 6, "#FFF6D0")
  }
  canvas.globalAlpha = 1
  for (const [x, y, size, hasFlower] of pads) at(canvas, x, y, () => paintPad(canvas, size, hasFlower))
  groundBelow(
    canvas,
    "1060C-120 1050 -60 1040 0 1034C120 1020 230 1066 360 1062S610 1020 720 1036S850 1050 900 1060",
    "#86C66E",
  )
  for (const [x, y, size] of [
    [8, 1060, 0.9],
    [716, 1060, 0.9],
    [-120, 1080, 1.1],
    [850, 1080, 1.1],
  ] as const)
    at(canvas, x, y, () => paintReeds(canvas), size)
  groundBelow(
    canvas,
    "1210C-100 1216 -60 1206 0 1200C140 1180 300 1214 440 1206S640 1186 720 1196S860 1200 900 1190",
    "#6DB25C",
  )
  grass(canvas, "#5A9E50", [
    [80, 1240, 1],
    [330, 1250, 0.9],
    [560, 1244, 1],
    [690, 1256, 0.8],
    [-80, 1230, 1],
    [820, 1236, 1],
  ])
}

/** Paints the meadow of the mole game from above, with the frogs' lily pad in the middle. */
function paintMeadow(canvas: Canvas): void {
  canvas.fillStyle = "#9AD072"
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 1800)
  // Every second strip of 130 is lighter. The lower edge of a strip lies 70 further left than its
  // upper edge, which makes the stripes slant.
  for (let i = 0; i < 9; i += 2)
    fill(canvas, `M${LEFT + i * 130} ${TOP}h130L${LEFT + i * 130 + 60} 1540h-130Z`, "#A5D87E")
  // The centre of the pond. The mounds, the gap in the grass and the lily pads are placed relative
  // to it.
  const [x, y] = [360, 670]
  for (const [across, up, size] of [
    [-290, -330, 1],
    [280, -300, 0.9],
    [-300, 330, 1],
    [290, 350, 1],
    [-30, -400, 0.8],
    [60, 470, 0.9],
    [-420, 0, 1],
    [430, 40, 1],
  ] as const) {
    const mound = () => {
      ellipse(canvas, 0, 6, 56, 26, "rgba(60,90,40,.25)")
      cut(canvas, "M-52 6C-46 -30 46 -30 52 6C34 18 -34 18 -52 6Z", "#A9744F")
      ellipse(canvas, 0, -8, 28, 9, "#5B3A2E")
    }
    at(canvas, x + across, y + up, mound, size)
  }
  for (let i = 0; i < 46; i++) {
    const [left, down] = [LEFT + ((i * 397) % 1080), TOP + ((i * 683) % 1800)]
    // Keeps tufts and flowers off the pond, whose sandy edge has a radius of 186, and away from
    // the upper and lower ends.
    if (Math.hypot(left - x, down - y) < 230 || down < 170 || down > 1180) continue
    if (i % 3) grass(canvas, "#7DBB5C", [[left, down, 0.7]])
    else {
      // 1.257 is about a fifth of a full turn in radians, which spreads the five petals evenly.
      for (let petal = 0; petal < 5; petal++)
        ellipse(canvas, left + 7 * Math.cos(petal * 1.257), down + 7 * Math.sin(petal * 1.257), 5, 5, white)
      ellipse(canvas, left, down, 4, 4, gold)
    }
  }
  lift(canvas, () => ellipse(canvas, x, y, 186, 186, "#EBD9A4"))
  ellipse(canvas, x, y, 168, 168, "#58B4C6")
  // Moved down by 6, so that the darker water shows 18 wide at the upper edge but just 6 at the
  // lower one, as if the bank cast a shade.
  ellipse(canvas, x, y + 6, 158, 156, "#76CBD6")
  // Sizes are radii. paintLeaf paints a radius of 95, hence the division: 22 becomes a scale of
  // about 0.23.
  for (const [across, up, size, turn] of [
    [-126, -20, 22, 20],
    [118, -52, 20, 130],
    [96, 92, 24, 220],
    [-84, 104, 18, 300],
  ] as const)
    at(canvas, x + across, y + up, () => paintLeaf(canvas), size / 95, turn)
  at(canvas, x, y, () => paintLeaf(canvas), 1, -20)
}

/** Paints a lily pad from above. */
function paintLeaf(canvas: Canvas): void {
  const outline = "M0 0L92 -22A95 95 0 1 0 92 24Z"
  cut(canvas, outline, "#4FAE5A")
  at(canvas, -2, 0, () => fill(canvas, outline, leaf), 0.93)
  // Veins point left, away from the notch, before they are turned. The turns go from -127 to 128
  // in steps of 51, so none falls into the notch at 180.
  for (let i = 1; i < 7; i++) at(canvas, 0, 0, () => stroke(canvas, "M-14 0H-70", "#7CCB7C", 4), 1, i * 51 - 178)
}

/** Paints the night sky that frogs reach when they jump high enough. */
function paintSpace(canvas: Canvas): void {
  canvas.fillStyle = gradient(canvas, -60, 1300, [
    [0, "#1F1B4B"],
    [0.6, "#3F3484"],
    [1, "#7A5AB8"],
  ])
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 1800)
  for (let i = 0; i < 90; i++) {
    // Radii from 1.5 to 4.5. Every fifth star is yellowish.
    const size = 1.5 + (i % 4)
    ellipse(canvas, LEFT + ((i * 397) % 1080), TOP + ((i * 271) % 1560), size, size, i % 5 ? "#CFC6FF" : "#FFF3C4")
  }
  const ringed = () => {
    lift(canvas, () => ellipse(canvas, 0, 0, 84, 84, "#FFB469"))
    for (const [y, high] of [
      [-30, 12],
      [12, 16],
      [48, 8],
    ] as const)
      ellipse(canvas, 0, y, 70, high, "#FFC98C")
    // Comes after the planet and its bands, so the ring crosses in front of them.
    stroke(canvas, "M-110 50C-150 20 150 -90 122 -44C110 -10 -70 72 -110 50Z", "#FFE3B0", 9)
  }
  at(canvas, 590, 456, ringed, 0.88)
  lift(canvas, () => ellipse(canvas, 110, 430, 52, 52, "#7FD0E8"))
  ellipse(canvas, 96, 414, 16, 12, "#A9E4F2")
  ellipse(canvas, 126, 448, 20, 13, "#62B8D4")
  groundBelow(canvas, "1090C-80 1060 20 1110 140 1080S340 1050 460 1090S680 1060 760 1084S860 1100 900 1080", "#6A4FA8")
  groundBelow(canvas, "1180C-60 1150 60 1190 200 1164S420 1150 540 1180S760 1160 900 1176", "#5A4294")
  for (const [x, y, size] of [
    [90, 1320, 46],
    [360, 1336, 30],
    [630, 1310, 54],
    [-70, 1230, 36],
    [800, 1226, 40],
  ] as const) {
    ellipse(canvas, x, y, size, size * 0.3, "#4A3580")
    // Lower and flatter than the dark ellipse, which leaves a rim mostly above: with size 46, 8.6
    // above and 0.6 below.
    ellipse(canvas, x, y + 4, size * 0.86, size * 0.2, "#6E55AC")
  }
}

/** Paints a mole that comes out of its hole, below a hammer. */
export function paintMole(canvas: Canvas): void {
  // The origin is at the foot of the mound. The mole follows the hole, and its lower edge ends
  // inside it, so it seems to rise out of it.
  ellipse(canvas, 0, 0, 78, 12, "rgba(29,60,40,.25)")
  cut(canvas, "M-74 0C-66 -40 66 -40 74 0C50 12 -50 12 -74 0Z", "#A9744F")
  ellipse(canvas, 0, -22, 44, 12, "#5B3A2E")
  cut(canvas, "M-34 -20C-38 -84 38 -84 34 -20C20 -10 -20 -10 -34 -20Z", "#8A7488")
  ellipse(canvas, 0, -34, 20, 14, "#F0D9CF")
  ellipse(canvas, 0, -42, 8, 6, "#E5707F")
  for (const x of [-13, 13]) ellipse(canvas, x, -54, 4.5, 6, ink)
  const hammer = () => {
    cut(canvas, "M-6 0H6V74H-6Z", "#C98552")
    cut(canvas, "M-38 -26H38V12H-38Z", shade(papers.danger, 0.9))
    fill(canvas, "M-38 -26H38V2H-38Z", papers.danger)
    for (const x of [-38, 26]) fill(canvas, `M${x} -26h12V12h-12Z`, gold)
  }
  // The hammer's origin is in its head, so the turn swings the end of the handle to the lower
  // left, just above the mole.
  at(canvas, 34, -128, hammer, 0.86, 32)
}

/** The festival's items, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  fat_fly(canvas) {
    for (const side of [-1, 1])
      cut(
        canvas,
        `M0 -12C${side * 20} -50 ${side * 50} -40 ${side * 40} -12C${side * 30} 4 ${side * 10} 0 0 -6Z`,
        "#CDEBF7",
      )
    cut(canvas, "M0 -20C22 -20 24 8 16 24C8 38 -8 38 -16 24C-24 8 -22 -20 0 -20Z", "#4F6A8E")
    stroke(canvas, "M-17 6H17M-15 19H15", "#6FA0C8", 4)
    for (const x of [-10, 10]) ellipse(canvas, x, -22, 9, 9, "#E8503F")
  },
  dewdrop(canvas) {
    cut(canvas, "M0 -42C18 -12 32 2 28 20C22 42 -22 42 -28 20C-32 2 -18 -12 0 -42Z", "#4FB8E0")
    fill(canvas, "M-4 -26C-16 -4 -22 6 -18 18C-14 26 -8 20 -8 10C-8 -2 0 -12 -4 -26Z", "#CDF0FC")
  },
  // The lily grows upwards from its origin. Moved down by 26 and enlarged, it reaches from -22 to
  // 26 and so is roughly centred.
  water_lily: canvas => at(canvas, 0, 26, () => paintLily(canvas), 1.5),
  silver_spoon(canvas) {
    const paint = () => {
      cut(canvas, "M-4 -4H4L7 44H-7Z", "#B9C4D6")
      cut(canvas, "M0 -46C18 -46 20 -10 0 -2C-20 -10 -18 -46 0 -46Z", "#D7DFEC")
      ellipse(canvas, 0, -25, 9, 14, "#B9C4D6")
    }
    at(canvas, 0, 0, paint, 1, 34)
  },
  golden_shell(canvas) {
    // The edge separates it from golden buttons.
    const edge = "#A8601C"
    // Both outlines come before both fillings, which cover the inner half of the 9 wide lines and
    // leave 4.5 outside. An outline painted later would cross the other half of the shell.
    stroke(canvas, "M-34 -4L-22 8L-10 -6L2 8L14 -6L26 8L34 -4C36 44 -36 44 -34 -4Z", edge, 9)
    at(canvas, 6, -22, () => stroke(canvas, "M-18 8C-18 -22 18 -22 18 8L8 -2L-2 8L-10 0Z", edge, 9), 1, 18)
    cut(canvas, "M-34 -4L-22 8L-10 -6L2 8L14 -6L26 8L34 -4C36 44 -36 44 -34 -4Z", gold)
    fill(canvas, "M-26 8C-24 24 -16 30 -8 32C-16 24 -18 14 -16 4Z", "#FFE9A8")
    // Position, turn and path have to match those of the outline above.
    at(canvas, 6, -22, () => cut(canvas, "M-18 8C-18 -22 18 -22 18 8L8 -2L-2 8L-10 0Z", tint(gold, 0.2)), 1, 18)
  },
  /** Its lid is the head of a frog with a crown. */
  frog_king_chest(canvas) {
    cut(canvas, "M-38 8H38V36Q38 43 31 43H-31Q-38 43 -38 36Z", shade(leaf, 0.78))
    cut(canvas, "M-42 12C-42 -28 42 -28 42 12Z", leaf)
    for (const x of [-23, 23]) {
      lift(canvas, () => ellipse(canvas, x, -14, 13, 13, leaf), { down: 2, blur: 2 })
      ellipse(canvas, x, -15, 9, 9, white)
      ellipse(canvas, x, -14, 4.5, 5.5, ink)
    }
    at(canvas, 0, -17, () => paintCrown(canvas), 0.5)
    // The band hides the seam between the lid, which ends at 12, and the box, which starts at 8.
    fill(canvas, "M-42 8H42V16H-42Z", gold)
    ellipse(canvas, 0, 18, 9, 10, gold)
    ellipse(canvas, 0, 19, 3, 4, ink)
  },
}

/**
 * The origin is the middle of the lower edge, so callers give the place where the crown sits.
 */
function paintCrown(canvas: Canvas): void {
  cut(canvas, "M-34 0L-40 -42L-18 -22L0 -54L18 -22L40 -42L34 0Q0 12 -34 0Z", gold)
  for (const [x, y, jewel] of [
    [-18, -8, papers.danger],
    [0, -6, "#4AA5EE"],
    [18, -8, papers.danger],
  ] as const)
    ellipse(canvas, x, y, 5, 5, jewel)
  // These are the tips in the outline above. Change both together.
  for (const [x, y] of [
    [-40, -42],
    [0, -54],
    [40, -42],
  ] as const)
    ellipse(canvas, x, y, 6, 6, "#FFE9A8")
}

/**
 * Figures that rise from y 0 have a small `above`. Those painted around their centre have half of
 * their size there, such as 68 of 136.
 */
const things: Readonly<Record<string, LandThing>> = {
  frog_game: {
    size: 190,
    above: 14,
    paint: paintMole,
  },
  frog_king: {
    size: 176,
    above: 12,
    paint(canvas) {
      canvas.scale(1.4, 1.4)
      paintPiece(canvas, beastPortrait("beast_frog"))
      // The scale of 1.4 applies here too, so the crown ends up at 0.77 of its size and stays on
      // the head if that scale changes.
      at(canvas, 17, -78, () => paintCrown(canvas), 0.55)
    },
  },
  frog_crown: {
    size: 90,
    above: 16,
    paint: paintCrown,
  },
  fat_fly: {
    size: 136,
    above: 68,
    // An item of about 90 becomes about 117 high, which fits into 136.
    paint: canvas => at(canvas, 0, 0, () => goods.fat_fly!(canvas), 1.3),
  },
  silver_spoon: {
    size: 136,
    above: 68,
    paint: canvas => at(canvas, 0, 0, () => goods.silver_spoon!(canvas), 1.3),
  },
  /** The small moon from which the frog leaps. */
  frog_moon: {
    size: 260,
    above: 130,
    paint(canvas) {
      // A radius of 122 in a half size of 130 leaves 8 at the edge for the shadow.
      lift(canvas, () => ellipse(canvas, 0, 0, 122, 122, "#8E7CC8"))
      ellipse(canvas, -8, -8, 111, 111, "#A08EDC")
      for (const [x, y, size] of [
        [-58, -30, 24],
        [34, -58, 17],
        [50, 16, 30],
        [-20, 48, 20],
      ] as const) {
        ellipse(canvas, x, y, size, size * 0.6, "#6F5EAC")
        ellipse(canvas, x + 1, y + 3, size * 0.84, size * 0.44, "#8572C2")
      }
    },
  },
  dragonfly: {
    size: 110,
    above: 55,
    paint(canvas) {
      // Wings point right before they are turned. -24 and 204 mirror each other across the body,
      // which then covers the roots of the wings.
      for (const [turn, size] of [
        [-24, 1],
        [20, 0.86],
        [156, 0.86],
        [204, 1],
      ] as const)
        at(canvas, 0, 0, () => cut(canvas, "M0 0C10 -14 40 -14 46 -2C40 8 10 8 0 0Z", "#D6F4F8"), size, turn)
      cut(canvas, "M-5 -12H5L3 44H-3Z", "#3CA6C8")
      ellipse(canvas, 0, -16, 9, 9, "#2F86A8")
      for (const x of [-6, 6]) ellipse(canvas, x, -20, 4, 4, "#FFE08A")
    },
  },
}

export const frogs: Family[] = [
  familyOfGoods(goods),
  {
    paths: /^festival\/land_(meadow_above|space)$/,
    size: [RIGHT - LEFT, BOTTOM - TOP],
    paint(canvas, _width, _height, [, land]) {
      // Moves the scene's corner at LEFT, TOP to the picture's corner at 0, 0.
      canvas.translate(-LEFT, -TOP)
      if (land === "space") paintSpace(canvas)
      else paintMeadow(canvas)
    },
  },
  {
    paths: /^festival\/space_ground$/,
    size: [993, 480],
    paint(canvas, width, height) {
      canvas.fillStyle = gradient(canvas, 0, height, [
        [0, "#8E7CC8"],
        [1, "#5A4294"],
      ])
      canvas.fillRect(0, 0, width, height)
      plate(canvas, 0, 0, width, 10, 0, "#B9A9E8")
      // Nearer craters are larger and further apart.
      for (const [y, count, scale] of [
        [38, 9, 1],
        [122, 6, 1.6],
        [256, 4, 2.4],
        [420, 3, 3],
      ] as const)
        for (let i = 0; i < count; i++) {
          // Craters sit in the middle of equal cells: with 9 in 993, the first is at about 55 and
          // the next 110 further. Sizes vary between 18 and 38 times the scale, which is small
          // enough that craters in a row don't touch and none is cut at the sides.
          const [x, size] = [((i + 0.5) * width) / count, scale * (18 + ((i * 7) % 5) * 5)]
          // The last two digits are the opacity, 40% here and a third below, so the ground's
          // gradient shows through.
          ellipse(canvas, x, y, size, size * 0.36, "#4A358066")
          ellipse(canvas, x, y + 3 * scale, size * 0.84, size * 0.24, "#B9A9E855")
        }
    },
  },
  landSign("pond", leaf, paintLand, [360, 800, 0.2], canvas =>
    at(canvas, -1, 12, () => paintPiece(canvas, beastPortrait("beast_frog")), 0.34),
  ),
  ...landFamilies("pond", paintLand, [360, 784, 0.87], [360, 497, 0.78]),
  landThings(things),
]
