/*
 * Paints the moon festival: its landscape, a field for the slingshot, the counter, the string of
 * lanterns, and the items and figures. The festival's landscape and the field share one far
 * background and add their own nearer ground, from back to front. Hares, lanterns, stones and
 * cakes are drawn around their own origins, then moved, scaled and turned into place wherever they
 * are needed. The list at the end ties these painters to paths. Where transparency is set by hand
 * it must be set back, or it carries over to later strokes.
 */
import { at, type Canvas, cut, ellipse, fill, glyph, lift, plate, stroke, token } from "../brush"
import { brown, papers, shade, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import {
  BOTTOM,
  board,
  cloud,
  glow,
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

/** The moon festival: a lit path from a hare's stall to the wheel in front of a full moon, and the things beside it. */

const { gold, ink } = papers
/**
 * Shared by the hare's body and the paws on the counter, which are separate pictures and have to
 * match.
 */
const fur = "#F4EFFA"
const cloth = "#8E2F45"
const red = "#E8503F"
const orange = "#F2913D"
/** The upper edge of the hare's counter. */
const TABLE = 1102
/**
 * Enough for the string: the control points of its curves go no lower than 462.
 */
const STRING_HEIGHT = 480

/**
 * Each entry is x, y and size. The star's outline reaches 1 from its centre, so a size of 7 makes
 * it 14 across.
 */
const stars = [
  [60, 196, 7],
  [120, 300, 4],
  [44, 400, 5],
  [668, 214, 5],
  [620, 330, 7],
  [690, 420, 4],
  [226, 186, 4],
  [520, 178, 5],
  [-100, 150, 6],
  [-60, 320, 4],
  [800, 120, 6],
  [840, 300, 5],
  [300, -60, 5],
  [90, -120, 6],
  [560, -150, 5],
  [700, 20, 4],
] as const

/** Pagodas: x, foot, size and number of storeys. */
const towers = [
  [52, 618, 0.95, 2],
  [146, 622, 0.8, 1],
  [584, 622, 0.85, 1],
  [668, 616, 1, 3],
  [-80, 618, 0.9, 3],
  [790, 620, 0.9, 2],
] as const

/**
 * Builds from the ground up, because the wall of a storey begins 46 above the foot of the one
 * below and has to cover its roof ridge at 56.
 */
function paintTower(canvas: Canvas, storeys: number): void {
  for (let i = 0; i < storeys; i++) {
    // Widths shrink by a fifth of the ground floor per storey while heights stay the same: the
    // third storey has 0.6. A sixth would have no width, so five is the limit.
    const size = 1 - i * 0.2
    at(canvas, 0, -48 * i, () => {
      plate(canvas, -32 * size, -34, 64 * size, 36, 2, "#513E82")
      for (const x of [-16, 4]) plate(canvas, x * size, -24, 12 * size, 18, 2, "#FFD27A")
      const [eave, top] = [52 * size, 23 * size]
      cut(
        canvas,
        `M${-eave} -32Q${-eave * 0.6} -37 ${-top} -56L${top} -56Q${eave * 0.6} -37 ${eave} -32L${eave * 0.6} -28L${-eave * 0.6} -28Z`,
        "#413268",
      )
    })
  }
}

/** Paints everything behind the nearer meadows. */
function paintFar(canvas: Canvas): void {
  canvas.fillStyle = gradient(canvas, 0, 640, [
    [0, "#2B2258"],
    [0.55, "#54408E"],
    [1, "#B56F9E"],
  ])
  // Starts at -260 and ends at 640, exactly where the gradient ends. Above 0 the gradient's first
  // colour simply continues.
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 900)
  for (const [x, y, size] of stars)
    at(canvas, x, y, () => fill(canvas, "M0 -1L.28 -.28L1 0L.28 .28L0 1L-.28 .28L-1 0L-.28 -.28Z", "#FFF3C4"), size)
  for (const [radius, strength] of [
    [300, 0.08],
    [262, 0.13],
  ] as const) {
    // Two discs make the halo. Inside a radius of 262 they add up to about 0.2 (1 - 0.92 * 0.87),
    // while the ring out to 300 keeps 0.08.
    canvas.globalAlpha = strength
    ellipse(canvas, 360, 396, radius, radius, "#FFD98A")
  }
  // Without this the moon and the hills after it would be painted at 0.13.
  canvas.globalAlpha = 1
  lift(canvas, () => ellipse(canvas, 360, 396, 226, 226, "#FFE7A6"))
  // Smaller and moved up to the left, this leaves a warm rim 6 wide on the left and 22 on the
  // right.
  ellipse(canvas, 352, 388, 212, 212, "#FFF2C6")
  const hareSilhouette =
    "M-46 -34C-52 -100 52 -100 46 -34C46 5 -46 5 -46 -34ZM-26 -74C-42 -110 -40 -136 -28 -138C-14 -136 -6 -108 -6 -80Z" +
    "M10 -80C10 -112 18 -138 32 -138C42 -132 40 -104 28 -74Z"
  // The outline repeats the ears and body of `paintHare`, so a change to the hare's shape has to
  // be made in both places.
  at(canvas, 276, 376, () => fill(canvas, hareSilhouette, "#FBDF98"), 1, -14)
  for (const [x, y, radius] of [
    [450, 290, 26],
    [492, 352, 14],
    [414, 246, 10],
  ] as const)
    ellipse(canvas, x, y, radius, radius, "#FBDF98")
  cloud(canvas, 96, 492, 1.15, "#8A68B4")
  cloud(canvas, 652, 452, 0.95, "#8A68B4")
  groundBelow(
    canvas,
    "574C-120 590 -60 592 0 560C70 520 130 566 210 548S400 590 520 552S660 530 720 560S860 570 900 550",
    "#6A4F9C",
  )
  // The towers go between two hills. The nearer one, painted next, hides a tower's foot wherever
  // its edge lies higher, as at x 668.
  for (const [x, y, size, storeys] of towers) at(canvas, x, y, () => paintTower(canvas, storeys), size)
  groundBelow(canvas, "620C-100 632 -60 622 0 612C120 590 220 640 360 628S600 590 720 616S860 620 900 612", "#3F4C8C")
}

/** Paints the meadow of the slingshot, on which targets stand up to the feet of the towers. */
export function paintField(canvas: Canvas): void {
  // Raising the far view by 250 brings the towers' feet from about 620 to 370 and makes room for
  // the field. Its own hills now end at 1310 instead of 1560, so the grounds that follow must
  // cover the rest.
  at(canvas, 0, -250, () => paintFar(canvas))
  groundBelow(canvas, "520C-100 528 -60 518 0 508C130 484 250 520 380 508S620 484 720 514S860 518 900 508", "#3C4E90")
  groundBelow(canvas, "760C-100 768 -60 764 0 752C120 728 240 756 372 782S620 728 720 748S860 752 900 742", "#37488A")
  groundBelow(
    canvas,
    "1030C-100 1036 -60 1030 0 1018C150 990 280 1030 420 1024S640 990 720 1012S860 1020 900 1010",
    "#33437C",
  )
  grass(canvas, "#4A649F", [
    [60, 640, 0.6],
    [330, 600, 0.5],
    [668, 680, 0.7],
    [120, 900, 0.8],
    [560, 870, 0.8],
    [660, 1100, 1],
    [60, 1180, 1],
    [420, 1290, 1],
    [-90, 1000, 1],
    [800, 1010, 1],
  ])
  // Stones stand near both sides, which keeps the middle free, and are larger lower down, where
  // the ground is nearer.
  for (const [x, y, size] of [
    [34, 560, 0.5],
    [688, 570, 0.5],
    [26, 1010, 0.9],
    [694, 990, 0.9],
  ] as const)
    at(canvas, x, y, () => paintStone(canvas), size)
}

/**
 * Works from back to front: far view, two meadows, path, grass and stones, and finally the light
 * that falls over all of them.
 */
function paintLand(canvas: Canvas): void {
  paintFar(canvas)
  groundBelow(canvas, "730C-100 736 -60 728 0 716C130 690 250 724 380 712S620 690 720 722S860 726 900 716", "#3A4F8C")
  groundBelow(canvas, "902C-100 910 -60 908 0 896C120 872 240 896 372 926S620 872 720 892S860 896 900 886", "#33437C")
  // A darker, wider path goes under the bright one and shows as its border: 18 on either side at
  // the top, 44 at the bottom.
  fill(
    canvas,
    "M268 736C250 800 430 830 410 900C396 950 250 980 236 1110C226 1230 130 1330 96 1560H452C470 1380 520 1260 520 1110C520 1000 560 940 540 880C520 820 470 800 452 736Z",
    "#6D5F9E",
  )
  // The path is brightest at its far end, where the glow lies, and keeps the last colour from 1110
  // down to the lower edge.
  canvas.fillStyle = gradient(canvas, 736, 1110, [
    [0, "#FFD59A"],
    [0.4, "#C79BB0"],
    [1, "#8E79B4"],
  ])
  canvas.fill(
    new Path2D(
      "M286 736C272 796 450 836 432 902C416 956 290 990 274 1110C262 1240 172 1340 140 1560H408C424 1380 480 1260 480 1110C486 1000 530 940 512 884C494 826 446 800 434 736Z",
    ),
  )
  grass(canvas, "#4A649F", [
    [236, 836, 0.6],
    [522, 742, 0.5],
    [694, 904, 0.8],
    [222, 1066, 0.9],
    [590, 1076, 0.9],
    [-90, 1000, 1],
    [800, 1010, 1],
  ])
  for (const [x, y, size] of [
    [512, 800, 0.5],
    [262, 786, 0.46],
    [318, 872, 0.66],
    [530, 935, 0.8],
  ] as const)
    at(canvas, x, y, () => paintStone(canvas), size)
  glow(canvas, 360, 600, 250)
  // The second glow is flattened to 70 so that it lies on the ground where the path begins.
  glow(canvas, 360, 748, 300, 70, 0.7)
}

/** Paints a lit stone beside the path. */
function paintStone(canvas: Canvas): void {
  // The origin is the middle of the stone's foot. Both glows come first, a round one behind the
  // stone and a flat one on the ground.
  glow(canvas, 0, -16, 66)
  glow(canvas, 0, 0, 60, 16, 0.7)
  cut(canvas, "M-15 -38L15 -38L18 0L-18 0Z", "#FFB454")
  fill(canvas, "M-7 -32L7 -32L9 -6L-9 -6Z", "#FFE9A0")
  plate(canvas, -19, -43, 38, 7, 3, "#A9483C")
  plate(canvas, -21, -3, 42, 6, 3, "#A9483C")
}

/** Paints a lantern. The origin is the point from which it hangs. */
function paintLantern(canvas: Canvas, paper: string): void {
  // The glow is centred on the middle of the paper, at 31. The tassel is painted before the paper
  // and the gold caps after it, so that the joints are covered.
  glow(canvas, 0, 31, 74)
  stroke(canvas, "M0 0L0 10", "#5B3550", 2)
  cut(canvas, "M0 46L-6 76L6 76Z", gold)
  cut(canvas, "M-25 31C-25 4 25 4 25 31C25 58 -25 58 -25 31Z", paper)
  fill(canvas, "M-13 31C-13 7 13 7 13 31C13 55 -13 55 -13 31Z", tint(paper, 0.22))
  fill(canvas, "M-5 31C-5 8 5 8 5 31C5 54 -5 54 -5 31Z", tint(paper, 0.55))
  for (const y of [7, 50]) plate(canvas, -11, y, 22, 6, 3, gold)
}

/** Paints a hare, about 140 high above the origin. */
function paintHare(canvas: Canvas, isAmazed = false): void {
  // The ears come before the body, whose top at about -83 covers their lower ends.
  cut(canvas, "M-26 -74C-42 -110 -40 -136 -28 -138C-14 -136 -6 -108 -6 -80Z", fur)
  cut(canvas, "M10 -80C10 -112 18 -138 32 -138C42 -132 40 -104 28 -74Z", fur)
  const ears =
    "M-22 -84C-32 -110 -32 -126 -26 -128C-18 -124 -12 -106 -12 -86ZM16 -86C17 -108 23 -126 30 -127C35 -122 32 -104 24 -84Z"
  fill(canvas, ears, "#F7A8CF")
  cut(canvas, "M-46 -34C-52 -100 52 -100 46 -34C46 5 -46 5 -46 -34Z", fur)
  fill(canvas, "M-38 -40C-40 -66 -22 -80 -2 -80C-20 -72 -30 -58 -30 -38C-30 -32 -38 -32 -38 -40Z", "#FFFFFF")
  // The face is centred on x 8 instead of 0: eyes at -8 and 24, cheeks at -22 and 38. This makes
  // the hare look a little to the right.
  for (const x of [-8, 24]) {
    ellipse(canvas, x, -51, 6, 9, ink)
    ellipse(canvas, x + 2, -55, 2.4, 2.4, "#FFFFFF")
  }
  for (const [x, wide] of [
    [-22, 8],
    [38, 6],
  ] as const)
    ellipse(canvas, x, -38, wide, 5.5, "#FFC2B8")
  fill(canvas, "M3 -43Q8 -46 13 -43Q12 -37 8 -36Q4 -37 3 -43Z", "#E5707F")
  if (isAmazed) ellipse(canvas, 8, -29, 5, 5.5, "#8E3B4A")
  else stroke(canvas, "M8 -36L8 -34M0 -33Q4 -28 8 -33Q12 -28 16 -33", ink, 2.6)
}

/** Paints a mooncake, seen slightly from above. */
function paintCake(canvas: Canvas): void {
  // Ten discs, 36 degrees apart on an ellipse, make the scalloped edge, and a larger disc fills
  // the middle. It is painted twice: 9 lower in brown as the cake's side, then at 0 as its top.
  const rim = (y: number, colour: string) => {
    for (let i = 0; i < 10; i++) {
      const turn = (i * Math.PI) / 5
      ellipse(canvas, 21 * Math.cos(turn), y + 13 * Math.sin(turn), 8, 8, colour)
    }
    ellipse(canvas, 0, y, 24, 15, colour)
  }
  lift(canvas, () => rim(9, "#A95F28"), { down: 3, blur: 2 })
  rim(0, "#D98A3A")
  ellipse(canvas, 0, 0, 19, 11.5, "#F0B25E")
  for (let i = 0; i < 5; i++) {
    // Subtracting a quarter turn makes the first petal point straight up, to 0, -4.6.
    const turn = (i * 2 * Math.PI) / 5 - Math.PI / 2
    ellipse(canvas, 7 * Math.cos(turn), 4.6 * Math.sin(turn), 4.2, 3, "#C97B30")
  }
  ellipse(canvas, 0, 0, 3.4, 2.4, "#FFE0A0")
}

/** Paints the hare's counter, across the whole screen and down to its lower edge. */
function paintTable(canvas: Canvas): void {
  const width = RIGHT - LEFT
  lift(canvas, () => plate(canvas, LEFT, TABLE, width, 90, 0, "#B5573F"), { down: -3, blur: 5 })
  plate(canvas, LEFT, TABLE, width, 10, 0, "#D9795A")
  // The cloth overlaps the last 10 of the counter's front, and its shadow falls upwards onto it.
  lift(canvas, () => plate(canvas, LEFT, TABLE + 80, width, BOTTOM - TABLE, 0, cloth), { down: -3, blur: 5 })
  canvas.globalAlpha = 0.55
  // Odd rows start 40 further right, half the distance between circles, so that the rings
  // interlock like waves.
  for (let row = 0; row < 4; row++)
    for (let x = LEFT + (row % 2) * 40; x <= RIGHT; x += 80)
      for (const radius of [30, 19, 8]) {
        canvas.strokeStyle = "#B5485A"
        canvas.lineWidth = 3
        canvas.beginPath()
        // An end angle of 7 is more than a full turn, so the arc is a whole circle.
        canvas.arc(x, TABLE + 182 + row * 76, radius, 0, 7)
        canvas.stroke()
      }
  canvas.globalAlpha = 1
  // The screen's 1080 hold exactly 18 of these scallops, which therefore end flush with the right
  // edge.
  for (let x = LEFT; x < RIGHT; x += 60) fill(canvas, `M${x} ${TABLE + 80}A30 22 0 0 0 ${x + 60} ${TABLE + 80}Z`, gold)
  plate(canvas, LEFT, TABLE + 76, width, 9, 0, "#FFDA78")
  // The paws belong to the table's picture, since `paintHare` draws none. They rise 8 above the
  // counter's upper edge.
  for (const x of [308, 394]) {
    cut(canvas, `M${x - 17} ${TABLE + 4}a17 12 0 1 0 34 0a17 12 0 1 0 -34 0Z`, fur)
    stroke(canvas, `M${x - 5} ${TABLE + 7}v6M${x + 5} ${TABLE + 7}v6`, "#CDBFDF", 2.4)
  }
}

/** Paints a card with a coloured sign, in a frame of the same colour. */
function paintCard(canvas: Canvas, colour: string, sign: string): void {
  // Everything is gathered in one function so that the card turns by 7 degrees as a whole.
  const paint = () => {
    board(canvas, -31, -43, 62, 86, 9, "#FFFBEA")
    plate(canvas, -25, -37, 50, 74, 6, tint(colour, 0.72))
    glyph(canvas, sign, 0, 0, 46, colour)
    for (const side of [-1, 1]) ellipse(canvas, side * 18, side * 30, 3.4, 3.4, colour)
  }
  at(canvas, 0, 0, paint, 1, -7)
}

/** The festival's items, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  blossom_card: canvas => paintCard(canvas, "#E5568F", "flower-emblem"),
  joy_card: canvas => paintCard(canvas, "#E8703A", "party-popper"),
  moon_card: canvas => paintCard(canvas, "#C98A1B", "moon"),
  circle_card: canvas => paintCard(canvas, "#1F9A8E", "yin-yang"),
  night_card: canvas => paintCard(canvas, "#5A48B0", "night-sky"),
  moon_cracker(canvas) {
    stroke(canvas, "M12 -24C18 -38 28 -28 31 -36", brown, 5)
    ellipse(canvas, 32, -37, 9, 9, orange)
    ellipse(canvas, 32, -37, 5, 5, "#FFE9A8")
    lift(canvas, () => ellipse(canvas, -4, 8, 35, 35, "#5A48B0"))
    ellipse(canvas, -18, -7, 8, 6, "#8E7EDC")
    fill(canvas, "M4 -12A22 22 0 1 0 14 24A20 20 0 0 1 4 -12Z", "#FFE08A")
    // The cap is painted last to hide where the fuse, starting at 12, -24, meets the ball.
    cut(canvas, "M0 -30L20 -26L18 -16L-2 -20Z", gold)
  },
  festival_coat(canvas) {
    cut(canvas, "M-18 -40L-46 -22L-36 6L-24 0L-28 42H28L24 0L36 6L46 -22L18 -40L0 -26Z", red)
    fill(canvas, "M-18 -40L0 -26L18 -40L9 -43L0 -35L-9 -43Z", "#FFF0C4")
    stroke(canvas, "M0 -24V38", gold, 5)
    stroke(canvas, "M-25 36H25M-40 -2L-30 -6M40 -2L30 -6", gold, 5)
    for (const y of [-12, 4, 20]) stroke(canvas, `M-9 ${y}H9`, gold, 4)
  },
  hare_chest(canvas) {
    // The hare stands at 20 and the chest, painted afterwards, begins at 2, so the hare looks out
    // over its edge.
    at(canvas, -2, 20, () => paintHare(canvas), 0.46)
    board(canvas, -38, 2, 76, 40, 7, "#B5573F")
    plate(canvas, -38, 2, 76, 9, 4, "#D9795A")
    for (const x of [-28, 20]) plate(canvas, x, 2, 8, 40, 1, gold)
    ellipse(canvas, 0, 23, 9, 9, gold)
    // A disc in the chest's own colour trims the gold one to a crescent, so it has to change along
    // with the board.
    ellipse(canvas, 3, 21, 7, 7, "#B5573F")
  },
  mooncake: canvas => at(canvas, 0, -4, () => paintCake(canvas), 1.5),
  lantern_ticket(canvas) {
    at(
      canvas,
      0,
      0,
      () => {
        // The two arcs bend inwards and cut a notch of radius 8 into either side.
        cut(canvas, "M-26 -44H26V-8A8 8 0 0 0 26 8V44H-26V8A8 8 0 0 0 -26 -8Z", red)
        stroke(canvas, "M-18 -36H18M-18 36H18", "#FFB9A0", 3)
        ellipse(canvas, 0, 0, 15, 17, gold)
        ellipse(canvas, 0, 0, 7, 16, "#FFE9A8")
        for (const y of [-18, 14]) plate(canvas, -8, y, 16, 4, 2, cloth)
      },
      1,
      16,
    )
  },
  lucky_sprig(canvas) {
    stroke(canvas, "M-30 38C-10 20 10 -4 24 -38", "#5B3550", 6)
    for (const [x, y, turn] of [
      [-14, 24, -60],
      [4, 4, 10],
      [12, -14, -70],
    ] as const)
      at(canvas, x, y, () => cut(canvas, "M0 0C8 -16 30 -18 40 -4C30 10 10 12 0 0Z", "#3E8C6E"), 0.8, turn)
    for (const [x, y] of [
      [-22, 14],
      [-4, -10],
      [24, -34],
      [10, 22],
      [30, -8],
    ] as const) {
      // Four petals of radius 6 lie 6 from the centre, so they meet there, under the dot painted
      // after them.
      for (const [across, up] of [
        [6, 0],
        [-6, 0],
        [0, 6],
        [0, -6],
      ] as const)
        ellipse(canvas, x + across, y + up, 6, 6, "#FFB52E")
      ellipse(canvas, x, y, 4, 4, "#FFF0B8")
    }
  },
  moon_pebble(canvas) {
    cut(canvas, "M-40 6C-42 -18 -18 -32 8 -31C32 -30 44 -10 39 10C32 33 -36 33 -40 6Z", "#8791A8")
    fill(canvas, "M-34 1C-34 -16 -14 -26 8 -25C28 -24 37 -9 33 4C26 20 -30 20 -34 1Z", "#C3CAD8")
    fill(canvas, "M2 -21A17 17 0 1 0 16 7A15 15 0 0 1 2 -21Z", "#FFD23F")
  },
}

const things: Readonly<Record<string, LandThing>> = {
  moon_wheel: {
    size: 300,
    above: 12,
    // The axle is 152 above the foot and the pointer's top 132 above the axle. With the 12 below
    // the foot that makes 296 of the 300 available.
    paint(canvas) {
      board(canvas, -116, -30, 232, 30, 12, cloth)
      plate(canvas, -98, -44, 196, 26, 10, "#C4473A")
      plate(canvas, -98, -44, 196, 7, 3, gold)
      at(canvas, 0, -152, () => {
        cut(canvas, "M-14 -10L-76 126H-52L0 20L52 126H76L14 -10Z", "#A63A3A")
        lift(canvas, () => ellipse(canvas, 0, 5, 122, 122, "#8E2C35"))
        ellipse(canvas, 0, 0, 122, 122, "#D9453C")
        // Within this callback the name stands for the four sector colours and hides the imported
        // palette; `gold` was taken from the palette earlier.
        const papers = ["#FFF3D6", "#FF8A65", "#FFD666", "#B79BF2"]
        const signs = ["present", "cut-diamond", "two-coins", "moon", "key", "love-letter", "star", "cut-diamond"]
        for (const [i, sign] of signs.entries()) {
          // Four colours for eight sectors: opposite ones, such as 0 and 4, match.
          const paper = papers[i % 4]!
          const wedge = () => {
            // The wedge points up and spans 45 degrees: 105 times the sine and cosine of 22.5
            // gives 40.2 and 97. Another number of signs would need a new outline and a new angle
            // in the turn below.
            fill(canvas, "M0 0L-40.2 -97A105 105 0 0 1 40.2 -97Z", paper)
            glyph(canvas, sign, 0, -70, 36, shade(paper, 0.55))
          }
          at(canvas, 0, 0, wedge, 1, i * 45)
        }
        for (let i = 0; i < 16; i++) {
          const [x, y] = [114 * Math.cos((i * Math.PI) / 8), 114 * Math.sin((i * Math.PI) / 8)]
          // Bulbs are 22.5 degrees apart. The even ones glow and sit over the middle of a sector,
          // the odd ones on the borders.
          if (i % 2 === 0) glow(canvas, x, y, 17)
          ellipse(canvas, x, y, 5.2, 5.2, i % 2 ? "#FFFBEA" : "#FFD23F")
        }
        ellipse(canvas, 0, 3, 33, 33, "#B9781C")
        ellipse(canvas, 0, 0, 32, 32, gold)
        ellipse(canvas, 0, 0, 26, 26, "#FFE9A8")
        at(canvas, -2, 19, () => paintHare(canvas), 0.42)
        const pointer = "M0 -90L-20 -128Q0 -136 20 -128Z"
        cut(canvas, pointer, "#FFFBEA")
        stroke(canvas, pointer, "#8E2C35", 5)
      })
    },
  },
  moon_lantern: { size: 160, above: 116, paint: canvas => paintLantern(canvas, red) },
  moon_lantern_orange: { size: 160, above: 116, paint: canvas => paintLantern(canvas, orange) },
  /** The hare behind the counter. */
  moon_hare: { size: 190, above: 10, paint: canvas => at(canvas, 0, 0, () => paintHare(canvas, true), 1.22) },
  /** A hare that walks along the path with a lantern. */
  moon_guest: {
    size: 150,
    above: 12,
    paint(canvas) {
      // Pole, tail and feet come before the hare so that its body covers where they join; the sash
      // comes after it.
      const paint = () => {
        stroke(canvas, "M40 -30L78 -100", "#8A4A3E", 6)
        at(canvas, 78, -98, () => paintLantern(canvas, orange), 0.7)
        cut(canvas, "M-61 -26a13 13 0 1 0 26 0a13 13 0 1 0 -26 0Z", "#FFFFFF")
        cut(canvas, "M-35 -3a13 8 0 1 0 26 0a13 8 0 1 0 -26 0ZM10 -3a14 8 0 1 0 28 0a14 8 0 1 0 -28 0Z", "#D2CED7")
        paintHare(canvas)
        cut(canvas, "M-46 -24C-20 -10 24 -10 46 -26L45 -14C24 2 -20 2 -44 -10Z", red)
      }
      // The hare stands left of the centre to make room for its lantern: 78 becomes 78 * 0.72 -
      // 10, about 46 of the 75 up to the edge.
      at(canvas, -10, 0, paint, 0.72)
    },
  },
  /** Tickets on a plate, a prize of the wheel. */
  moon_tickets: {
    size: 130,
    above: 14,
    paint(canvas) {
      ellipse(canvas, 0, 0, 62, 12, "rgba(91,35,64,.4)")
      lift(canvas, () => ellipse(canvas, 0, -8, 60, 14, "#F7F1FF"))
      ellipse(canvas, 0, -11, 50, 10, "#CDBBE6")
      // A ticket already turns itself by 16, so these angles add to that: -14 ends as 2, 12 as 28
      // and -2 as 14.
      for (const [x, y, turn] of [
        [-22, -34, -14],
        [22, -34, 12],
        [0, -40, -2],
      ] as const)
        at(canvas, x, y, () => goods.lantern_ticket!(canvas), 0.66, turn)
    },
  },
}

/**
 * Icon, banner and poster are sections of the one `paintLand`, so a change to it shows in all
 * three. `things` has to be declared above, because its keys are read while this list is built.
 */
export const moon: Family[] = [
  familyOfGoods(goods),
  landSign("moon", "#6A4F9C", paintLand, [352, 400, 0.145], canvas =>
    at(canvas, -2, 30, () => paintHare(canvas), 0.36),
  ),
  ...landFamilies("moon", paintLand, [360, 560, 0.62], [360, 470, 0.66]),
  {
    paths: /^festival\/land_moon_field$/,
    size: [RIGHT - LEFT, BOTTOM - TOP],
    paint(canvas) {
      // Moves the landscape's upper left corner, at -180, -260, to the corner of the picture.
      canvas.translate(-LEFT, -TOP)
      paintField(canvas)
    },
  },
  {
    // What the slingshot shoots, as buttons.
    paths: /^autumn_shot\/(moon_pebble|mooncake|moon_cracker)$/,
    bleed: 8,
    paint(canvas, size, _height, [, name]) {
      token(canvas, size, name === "moon_pebble" ? "#4A8FD9" : name === "mooncake" ? "#8E72D6" : "#F2913D")
      at(canvas, size / 2, size * 0.465, () => goods[name!]!(canvas), 0.68)
    },
  },
  {
    // The string of the lanterns.
    paths: /^festival\/moon_string$/,
    size: [RIGHT - LEFT, STRING_HEIGHT],
    paint(canvas) {
      // Unlike the landscapes, the string is not moved down: its heights count from the picture's
      // upper edge.
      canvas.translate(-LEFT, 0)
      // Both halves start at 360, 446. The `T` mirrors the previous control point, which keeps
      // each curve smooth where its two parts join.
      for (const half of ["M360 446Q160 454 -40 214T-180 20", "M360 446Q560 462 760 262T900 80"])
        stroke(canvas, half, "#3B2A5E", 3)
    },
  },
  {
    paths: /^festival\/moon_table$/,
    size: [RIGHT - LEFT, BOTTOM - TABLE],
    bleed: 10,
    paint(canvas) {
      // The paws and the shadow of the counter reach above `TABLE`, which is now the picture's
      // edge; the bleed of 10 gives them room.
      canvas.translate(-LEFT, -TABLE)
      paintTable(canvas)
    },
  },
  landThings(things),
]
