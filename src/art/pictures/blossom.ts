/*
 * Paints the festival's landscape, its items and the objects that stand in the landscape. The
 * landscape uses fixed scene coordinates and is painted from far to near, with the tree between
 * the far bank and the near ground. Items and objects are drawn around their own origin, and
 * flower, lamp and the loose petal are shared among them. Where a painter sets globalAlpha it puts
 * it back to 1 itself, because the next shapes use the same canvas. The list at the end hands the
 * tables and paintLand to helpers that make families of them.
 */
import { at, type Canvas, cut, ellipse, fill, glyph, lift, plate, stroke, write } from "../brush"
import { papers, tint } from "../colours"
import type { Family } from "./Family"
import { familyOfGoods } from "./familyOfGoods"
import {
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

/** The blossom festival: a pond at sunset below a large cherry tree, and the things on its banks. */

const plum = "#8A4A5E"
/**
 * Also the default centre of a flower, so a change shows on the flowers of the tree and the fan,
 * which pass no colour for it.
 */
const rose = "#E0608F"
const { gold } = papers

/** Discs that form a cluster of blossoms: x, y and radius. */
type Cluster = readonly (readonly [x: number, y: number, radius: number])[]

/** Clusters from back to front. Each is smaller and lighter than the one behind it. */
const crown: readonly (readonly [colour: string, heap: Cluster])[] = [
  [
    "#C9557F",
    [
      [256, 286, 40],
      [304, 244, 54],
      [330, 322, 50],
      [396, 344, 52],
      [470, 352, 52],
      [544, 380, 54],
      [616, 410, 56],
      [690, 446, 60],
      [766, 486, 62],
      [846, 500, 62],
      [910, 520, 60],
      [384, 236, 66],
      [480, 232, 66],
      [580, 232, 66],
      [680, 240, 74],
      [430, 290, 70],
      [520, 300, 84],
      [620, 330, 90],
      [720, 350, 96],
      [820, 330, 110],
      [900, 400, 110],
      [800, 430, 70],
    ],
  ],
  [
    "#EC7AA4",
    [
      [288, 262, 34],
      [340, 276, 46],
      [410, 300, 46],
      [484, 306, 48],
      [556, 332, 50],
      [630, 362, 52],
      [704, 398, 52],
      [782, 424, 54],
      [862, 440, 56],
      [380, 222, 46],
      [460, 214, 52],
      [550, 214, 54],
      [640, 226, 60],
      [724, 262, 66],
      [470, 262, 54],
      [560, 274, 64],
      [650, 300, 68],
      [740, 340, 74],
      [820, 330, 90],
      [900, 360, 80],
    ],
  ],
  [
    "#FFA5C2",
    [
      [334, 238, 30],
      [388, 254, 36],
      [450, 254, 38],
      [516, 268, 40],
      [584, 290, 42],
      [652, 316, 42],
      [716, 344, 42],
      [784, 366, 44],
      [860, 380, 46],
      [420, 214, 34],
      [490, 208, 40],
      [566, 212, 44],
      [642, 232, 50],
      [714, 270, 54],
      [540, 244, 40],
      [610, 262, 40],
      [680, 298, 40],
      [780, 300, 66],
      [870, 300, 70],
    ],
  ],
  [
    "#FFCEDD",
    [
      [376, 232, 19],
      [402, 224, 22],
      [452, 216, 25],
      [482, 204, 24],
      [534, 216, 28],
      [568, 204, 26],
      [606, 232, 30],
      [640, 216, 28],
      [680, 250, 30],
      [714, 236, 34],
      [762, 268, 34],
      [806, 250, 38],
      [870, 274, 40],
    ],
  ],
]

/** Single flowers in the crown: x, y, rotation and size. */
const flowers = [
  [262, 300, 0, 0.5],
  [300, 262, 25, 0.6],
  [338, 338, 50, 0.62],
  [358, 322, 75, 0.42],
  [418, 318, 100, 0.62],
  [470, 372, 125, 0.7],
  [494, 360, 150, 0.46],
  [560, 346, 175, 0.7],
  [612, 430, 200, 0.74],
  [640, 418, 225, 0.5],
  [640, 376, 250, 0.55],
  [694, 470, 275, 0.8],
  [520, 280, 300, 0.55],
  [660, 330, 325, 0.6],
  [396, 262, 350, 0.5],
  [780, 452, 20, 0.7],
  [846, 410, 60, 0.6],
] as const

/**
 * Centred on the origin and 28 high, so that it turns on the spot. The landscape and both petal
 * objects use it.
 */
const loosePetal = "M0 -14C12 -12 14 6 2 14L0 10L-4 13C-12 4 -10 -10 0 -14Z"

/**
 * x, y, rotation and size. The position in the list decides the colour, so inserting an entry
 * swaps the colours of those after it.
 */
const fallenPetals = [
  [40, 250, 30, 1],
  [210, 380, -40, 0.9],
  [250, 500, 70, 0.8],
  [60, 600, 10, 0.7],
  [690, 640, -30, 1],
  [250, 880, 80, 0.7],
  [120, 960, 60, 0.8],
  [670, 960, 20, 0.9],
  [420, 1080, -20, 0.9],
  [250, 1130, 50, 0.8],
  [690, 1080, 100, 1],
  [20, 760, 40, 1.3],
  [560, 1090, 70, 0.8],
] as const

/** Paints a flower: one petal, rotated five times. */
function flower(canvas: Canvas, colour: string, heart = rose): void {
  // The base of the petal lies on the origin and its notched tip points up, about 24 away. Turning
  // it around the origin therefore closes the flower without any offset.
  const petal = "M0 0C-4 -3 -11.5 -10 -8.3 -19C-7 -24 -3 -26 0 -23C3 -26 7 -24 8.3 -19C11.5 -10 4 -3 0 0Z"
  // The turns are 0, 72, 144, 216 and 288 degrees.
  for (let i = 0; i < 5; i++) at(canvas, 0, 0, () => fill(canvas, petal, colour), 1, i * 72)
  // Comes last to cover the point where the petals meet.
  ellipse(canvas, 0, 0, 4.5, 4.5, heart)
}

/**
 * The shapes run past the scene's sides, out to LEFT and RIGHT, so that wider views have ground
 * and sky there too.
 */
function paintLand(canvas: Canvas): void {
  // The rectangle is larger than the range of the gradient; beyond 0 and 640 the canvas goes on
  // with the first and last colour.
  canvas.fillStyle = gradient(canvas, 0, 640, [
    [0, "#6A6FC0"],
    [0.45, "#C58CCB"],
    [0.8, "#FFAFB4"],
    [1, "#FFD8A8"],
  ])
  canvas.fillRect(LEFT, TOP, RIGHT - LEFT, 900)
  // The halo of the sun. The discs overlap, so within the smaller one they cover 1 - 0.8 * 0.7 =
  // 44% of the sky and outside it 20%.
  for (const [radius, colour, strength] of [
    [180, "#FFD0A0", 0.2],
    [138, "#FFC79A", 0.3],
  ] as const) {
    canvas.globalAlpha = strength
    ellipse(canvas, 156, 520, radius, radius, colour)
  }
  // Without this, the sun and everything after it would be translucent as well.
  canvas.globalAlpha = 1
  lift(canvas, () => ellipse(canvas, 156, 520, 98, 98, "#FF9C78"))
  // Moved by 5 to the upper left, the lighter disc leaves a rim that is about 15 wide at the lower
  // right and only 1 at the upper left.
  ellipse(canvas, 151, 515, 90, 90, "#FFB389")
  cloud(canvas, 108, 306, 0.72, "#E3A6CC")
  cloud(canvas, 70, 440, 0.56, "#FFC9C4")
  // The path text begins with a bare height, that of the left edge; groundBelow supplies the rest
  // of the outline.
  groundBelow(
    canvas,
    "566C-120 590 -60 580 0 556C60 520 110 570 190 566S330 520 420 556S620 520 720 548S840 560 900 540",
    "#C884B4",
  )
  groundBelow(canvas, "620C-100 640 -60 614 0 604C90 580 170 622 280 606S520 590 720 610S860 600 900 596", "#8F76B4")

  // Water, from 740 down to 1160. The far bank painted next covers its upper edge, and the near
  // ground hides its lower one.
  canvas.fillStyle = gradient(canvas, 740, 1086, [
    [0, "#C88CC4"],
    [0.35, "#6F78C8"],
    [1, "#4558A8"],
  ])
  canvas.fillRect(LEFT, 740, RIGHT - LEFT, 420)
  // Only the lower edge depends on the argument; the upper edge stays where it is. At the right
  // end, for example, the shore lies at 784 for 0 and at 796 for 12.
  const farBank = (down: number) =>
    `M${LEFT} 690C-120 690 -60 680 0 664C110 636 220 652 340 676S590 664 720 640S860 640 900 630V${784 + down}H720` +
    `C640 ${800 + down} 560 ${778 + down} 480 ${760 + down}S300 ${740 + down} 220 ${760 + down}S80 ${768 + down} 0 ${748 + down}` +
    `S-140 ${760 + down} ${LEFT} ${750 + down}Z`
  // The dark version reaches 12 further down. The light one on top leaves just that strip visible,
  // which gives the bank a thickness.
  lift(canvas, () => fill(canvas, farBank(12), "#4F8F86"))
  cut(canvas, farBank(0), "#6DAF98")
  // Pink patches on the bank, painted before the tree so that the trunk stands on them. The height
  // is a fifth of the half width but at most 12: 26 gives 5.2, while 106 would give 21.2 and is
  // capped.
  for (const [x, y, across] of [
    [606, 772, 106],
    [500, 752, 26],
    [470, 740, 14],
    [548, 742, 18],
    [680, 744, 30],
    [780, 760, 40],
  ] as const)
    ellipse(canvas, x, y, across, Math.min(across / 5, 12), "#F0A9C0")
  // The sun's reflection: bars below the sun that become narrower and fainter towards the viewer.
  for (const [x, y, across, strength] of [
    [156, 800, 118, 0.5],
    [166, 826, 84, 0.42],
    [150, 850, 60, 0.34],
  ] as const) {
    canvas.globalAlpha = strength
    ellipse(canvas, x, y, across, 8, "#FFD0A8")
  }
  canvas.globalAlpha = 1
  // The foot of the trunk is at about 782, on the shore of the far bank, so the tree has to follow
  // the bank.
  paintTree(canvas)

  groundBelow(
    canvas,
    "1040C-120 1050 -60 1030 0 1010C100 980 220 1010 330 1040S560 1020 720 990S860 980 900 990",
    "#5F9C86",
  )
  groundBelow(
    canvas,
    "1190C-100 1196 -60 1190 0 1180C140 1160 300 1196 440 1186S640 1166 720 1176S860 1180 900 1170",
    "#477F73",
  )
  // Tufts as x, y and size. They stand near the upper edges of the ground and must follow it, or
  // it would cover them.
  grass(canvas, "#7DB79A", [
    [-90, 1046, 1],
    [40, 1030, 1],
    [270, 1062, 0.8],
    [560, 1048, 0.9],
    [690, 1020, 1],
    [800, 1020, 0.9],
  ])
  // Only tall screens show the foot of the bank.
  groundBelow(
    canvas,
    "1350C-100 1356 -60 1352 0 1344C120 1326 260 1352 400 1346S620 1322 720 1338S860 1346 900 1336",
    "#3D7268",
  )
  grass(canvas, "#5F9C86", [
    [70, 1330, 1],
    [300, 1336, 0.9],
    [476, 1334, 1],
    [664, 1326, 1],
  ])
  // The sizes are halved below, so 0.8 gives a flower at 0.4 of its drawn size.
  for (const [x, y, size] of [
    [120, 1322, 0.8],
    [560, 1312, 0.8],
    [620, 1360, 1],
    [30, 1392, 0.9],
    [694, 1402, 0.8],
  ] as const)
    at(canvas, x, y, () => flower(canvas, "#FFD3E2", "#FFE08A"), size * 0.5)
  // Painted last, because some petals are still in the air, in front of the sky and the tree. Even
  // positions are pink and odd ones pale.
  for (const [i, [x, y, turn, size]] of fallenPetals.entries())
    at(canvas, x, y, () => fill(canvas, loosePetal, i % 2 ? "#FFE3EC" : "#FFB3CB"), size, turn)
}

/**
 * Uses the coordinates of the scene, so it must be called without a shift or scale of its own.
 */
function paintTree(canvas: Canvas): void {
  lift(canvas, () => {
    // Two outlines in one path, the long branch to the left and the trunk with its other branches.
    // As a single fill they are lifted together, without a shadow between them.
    fill(
      canvas,
      "M640 600C590 480 480 428 320 410C316 404 318 398 326 396C470 404 570 430 640 500Z" +
        "M566 782C604 740 606 660 590 590C574 520 520 470 440 440L446 420C520 436 572 468 600 510C610 470 606 430 596 390L620 386" +
        "C636 440 640 480 642 520C664 490 700 470 740 460V492C700 506 672 540 664 590C652 660 660 740 694 778Q630 794 566 782Z",
      "#7A4B5A",
    )
  })
  fill(canvas, "M600 566C612 660 606 740 566 782Q588 788 602 787C626 720 624 650 600 566Z", "#9A6470")
  // Each cluster is lifted as a whole, so it casts a shadow on the cluster behind it but its own
  // discs cast none on each other.
  for (const [colour, heap] of crown)
    lift(canvas, () => {
      canvas.fillStyle = colour
      canvas.beginPath()
      for (const [x, y, radius] of heap) {
        // Moves to the point where the arc starts. Otherwise the path would gain a line from the
        // previous disc to this one.
        canvas.moveTo(x + radius, y)
        // An end angle of 7 is more than a full turn of about 6.28, and the canvas then draws the
        // complete circle.
        canvas.arc(x, y, radius, 0, 7)
      }
      canvas.fill()
    })
  // Every third flower, starting with the first, is almost white.
  for (const [i, [x, y, turn, size]] of flowers.entries())
    at(canvas, x, y, () => flower(canvas, i % 3 ? "#FFE3EC" : "#FFFAFB"), size, turn)
}

/** Paints a lantern that floats on the water or is held. */
function lamp(canvas: Canvas, paper: string): void {
  // The glows come first so that the lantern's body stays crisp on top of them. The highlight
  // further down is derived from the paper's colour, so any colour can be passed.
  glow(canvas, 0, -16, 84)
  glow(canvas, 0, 34, 17, 30)
  cut(canvas, "M-34 -4L34 -4L25 9L-25 9Z", plum)
  cut(canvas, "M-23 -46L23 -46L26 -3L-26 -3Z", paper)
  fill(canvas, "M-12 -42L12 -42L14 -5L-14 -5Z", tint(paper, 0.5))
  plate(canvas, -26, -50, 52, 6, 3, plum)
}

/** The festival's items, each about 90 high around its centre. */
const goods: Readonly<Record<string, (canvas: Canvas) => void>> = {
  // A petal reaches about 24 from the centre, so a scale of 1.85 makes the flower about 89 high,
  // in line with the other items.
  cherry_blossom: canvas => at(canvas, 0, 0, () => flower(canvas, "#FF8FB4", "#FFF0C4"), 1.85),
  wishing_lamp(canvas) {
    cut(canvas, "M-42 24L42 24L30 40L-30 40Z", plum)
    cut(canvas, "M-28 -32L28 -32L32 25L-32 25Z", "#E5484D")
    // A large orange flame with a small pale one inside, both on top of the red paper.
    cut(canvas, "M0 -22C14 -6 14 10 0 14C-14 10 -14 -6 0 -22Z", "#FFB65C")
    fill(canvas, "M0 -8C7 0 7 9 0 11C-7 9 -7 0 0 -8Z", "#FFF0B8")
    plate(canvas, -32, -38, 64, 8, 4, plum)
  },
  blossom_box(canvas) {
    // The stems start at y 14, below the rim of the pot, which is painted last and hides their
    // ends.
    stroke(canvas, "M2 14C-12 -2 14 -8 -4 -26M2 -6L20 -16", plum, 8)
    for (const [x, y, radius, colour] of [
      [-24, -16, 15, "#E0608F"],
      [24, -14, 16, "#E0608F"],
      [0, -28, 20, "#F58BB0"],
      [-18, -22, 12, "#FFB3CB"],
      [20, -22, 11, "#FFB3CB"],
    ] as const)
      lift(canvas, () => ellipse(canvas, x, y, radius, radius * 0.86, colour), { down: 2, blur: 2 })
    for (const [x, y] of [
      [-2, -32],
      [-24, -18],
      [24, -16],
    ] as const)
      at(canvas, x, y, () => flower(canvas, "#FFF3F6", "#FFE08A"), 0.4)
    cut(canvas, "M-38 12H38L30 42H-30Z", "#4E9BA8")
    plate(canvas, -42, 10, 84, 9, 4, "#7CC4CC")
    ellipse(canvas, 0, 30, 6, 6, gold)
  },
  pond_candle(canvas) {
    cut(canvas, "M-40 26C-30 12 30 12 40 26C24 42 -24 42 -40 26Z", "#6DAF98")
    cut(canvas, "M-12 -10H12V26H-12Z", papers.paper)
    stroke(canvas, "M0 -10V-18", papers.ink, 3)
    // The flame ends at -14 and covers the top of the wick, which stays visible from there down to
    // the candle at -10.
    cut(canvas, "M0 -46C14 -30 14 -16 0 -14C-14 -16 -14 -30 0 -46Z", papers.orange)
    fill(canvas, "M0 -32C7 -25 7 -18 0 -16C-7 -18 -7 -25 0 -32Z", "#FFE08A")
  },
}

/** Things in the landscape, at the size at which they are shown. */
const things: Readonly<Record<string, LandThing>> = {
  wishes: {
    size: 300,
    above: 166,
    paint(canvas) {
      for (const [x, paper] of [
        [-58, "#FFE08A"],
        [0, papers.white],
        [58, "#A9E3DC"],
      ] as const) {
        // The strings begin inside the wheel, which is painted later and hides their upper ends.
        // The middle one starts lower than the other two.
        stroke(canvas, `M${x} ${x ? 84 : 104}V132`, "#C84A78", 3)
        cut(canvas, `M${x - 11} 126H${x + 11}V160L${x} 153L${x - 11} 160Z`, paper)
      }
      // A heart with its point on the origin, so that eight of them, turned by 45 degrees each,
      // form a wheel.
      const wish = "M0 0L-47.2 -73.2C-59 -115.6 -18.9 -129.8 0 -110.9C18.9 -129.8 59 -115.6 47.2 -73.2Z"
      const signs = ["present", "cut-diamond", "two-coins", "key", "star", "cut-diamond", "two-coins", "love-letter"]
      lift(canvas, () => {
        // All dark outlines come before the coloured hearts. Painted heart by heart, each outline
        // would cover part of its neighbour.
        for (let i = 0; i < 8; i++) at(canvas, 0, 0, () => edged(canvas, wish), 1, i * 45)
      })
      // One sign per heart, so the list must have eight entries to match the outlines. As the
      // number is even, pale and pink also alternate between the last heart and the first.
      for (const [i, sign] of signs.entries()) {
        const isPale = i % 2 === 0
        const paint = () => {
          fill(canvas, wish, isPale ? "#FFF3F6" : "#FF9DBB")
          glyph(canvas, sign, 0, -78, 36, isPale ? "#C84A78" : "#8E2450")
        }
        at(canvas, 0, 0, paint, 1, i * 45)
      }
      // Lights halfway between the hearts, hence the added 0.5: the first is at 22.5 degrees,
      // which is about (102, 42) for a radius of 110.
      for (let i = 0; i < 8; i++) {
        const turn = ((i + 0.5) * Math.PI) / 4
        const [x, y] = [Math.cos(turn) * 110, Math.sin(turn) * 110]
        glow(canvas, x, y, 20)
        ellipse(canvas, x, y, 6, 6, "#FFF0B0")
      }
      // The lower, darker disc shows as an edge beneath the golden hub.
      ellipse(canvas, 0, 3, 33, 33, "#B9781C")
      ellipse(canvas, 0, 0, 32, 32, gold)
      ellipse(canvas, 0, 0, 26, 26, "#FFF0C4")
      flower(canvas, "#F58BB0", "#FFE08A")
      // Sits over the first heart with its tip down, ending at the upper edge of the sign there.
      // It belongs to the picture and doesn't turn by itself.
      const pointer = "M0 -94L-20 -132Q0 -140 20 -132Z"
      cut(canvas, pointer, "#FFFBEA")
      stroke(canvas, pointer, "#8E2450", 5)
    },
  },
  teahouse: {
    size: 212,
    above: 10,
    paint(canvas) {
      board(canvas, -66, -70, 132, 70, 4, "#FFE9D2")
      plate(canvas, -66, -12, 132, 14, 3, plum)
      // Light from the windows, painted on the wall but before the panes and the door, which stay
      // clear.
      glow(canvas, 0, -36, 76)
      for (const x of [-52, 16]) plate(canvas, x, -56, 36, 36, 4, "#FFC860")
      stroke(canvas, "M-34 -56V-20M-52 -38H-16M34 -56V-20M16 -38H52", "#A9605A", 3)
      plate(canvas, -11, -58, 22, 58, 3, "#5B3550")
      cut(canvas, "M-13 -62H13V-26L6 -31L0 -26L-6 -31L-13 -26Z", rose)
      glyph(canvas, "teapot", 0, -46, 19, "#FFFFFF")
      // The roof follows the walls because its eaves cover their upper edge and the top of the
      // door.
      cut(
        canvas,
        "M-104 -58Q-62 -72 -44 -116L44 -116Q62 -72 104 -58Q90 -46 70 -52L-70 -52Q-90 -46 -104 -58Z",
        "#4F7C8A",
      )
      fill(canvas, "M-44 -116L44 -116Q48 -106 52 -99L-52 -99Q-48 -106 -44 -116Z", "#76A5AE")
      plate(canvas, -48, -122, 96, 9, 4, gold)
    },
  },
  /** A bridge with five lanterns for the stages of an event. The last two aren't lit. */
  bridge: {
    size: 290,
    above: 20,
    paint(canvas) {
      const [left, right] = [
        "M-142 8C-140 -12 -118 -10 -106 -10C-92 -12 -72 -8 -70 8C-86 16 -126 16 -142 8Z",
        "M70 8C72 -12 94 -10 106 -10C120 -12 140 -8 142 8C126 16 86 16 70 8Z",
      ]
      for (const islet of [left, right]) cut(canvas, islet, "#5F9C86")
      cut(canvas, "M-116 4Q0 -96 116 4L86 4Q0 -58 -86 4Z", "#D9574E")
      stroke(canvas, "M-112 -3Q0 -100 112 -3", "#FF9A86", 6)
      stroke(canvas, "M-100 -34Q0 -118 100 -34", "#D9574E", 7)
      // Centres of the lanterns, following the curve of the bridge. Each post starts 12 below the
      // centre and is 40 high, so the middle one spans -84 to -44 and just reaches the deck, whose
      // top is at -46 there.
      const lanterns = [
        [-100, -54],
        [-54, -83],
        [0, -96],
        [54, -83],
        [100, -54],
      ] as const
      for (const [i, [x, y]] of lanterns.entries()) {
        const isLit = i < 3
        // Has to come before the post and the lantern, or the light would wash over them.
        if (isLit) glow(canvas, x, y, 38)
        plate(canvas, x - 5, y + 12, 10, 40, 3, "#B8413F")
        board(canvas, x - 9, y - 10, 18, 20, 4, isLit ? "#FFE08A" : "#B59AB8")
        plate(canvas, x - 11, y - 13, 22, 5, 2, "#7A2F45")
      }
    },
  },
  puzzle: {
    size: 230,
    above: 8,
    paint(canvas) {
      lift(canvas, () =>
        fill(canvas, "M-96 0C-112 -60 -104 -132 -88 -160C-70 -186 66 -188 88 -162C106 -130 112 -60 96 0Z", "#7D76A6"),
      )
      fill(
        canvas,
        "M-88 -160C-70 -186 66 -188 88 -162C60 -174 -56 -174 -80 -150C-94 -120 -98 -60 -88 0L-96 0C-112 -60 -104 -132 -88 -160Z",
        "#A8A2CC",
      )
      const bush = "M-22 0C-26 -20 -10 -34 -2 -22C10 -28 26 -14 22 0Q0 9 -22 0Z"
      for (const x of [-88, 88]) at(canvas, x, -3, () => cut(canvas, bush, "#5F9C86"))
      // The board is 150 wide and holds three rows of three tiles of 46, which are 138 wide in
      // total. This leaves a margin of 6, so the first tile starts at (-69, -158).
      plate(canvas, -75, -164, 150, 150, 12, "#3B3560")
      const corner = "M46 23H23V46"
      // One pipe per tile, row by row, in the tile's own coordinates. Openings lie at 23, the
      // middle of an edge, so that pipes of neighbouring tiles meet.
      const pipes = [
        "M23 0V46",
        corner,
        "M0 23H46",
        "M0 23H46",
        "M23 46V23H0",
        "M23 0V23H46",
        corner,
        "M23 0V23H46",
        "M0 23H46",
      ]
      // Tiles on the solved route: in from the left, down in the centre, then out to the right.
      // They must agree with the path of light below.
      const lit = [3, 4, 7, 8]
      for (const [i, pipe] of pipes.entries())
        at(canvas, -69 + (i % 3) * 46, -158 + Math.floor(i / 3) * 46, () => {
          plate(canvas, 1.5, 1.5, 43, 43, 8, lit.includes(i) ? "#6F67A8" : "#5B548E")
          stroke(canvas, pipe, "#332D58", 17, "butt")
          // Tiles on the route only get the dark channel, since the light is drawn across them
          // afterwards.
          if (!lit.includes(i)) stroke(canvas, pipe, "#A79FD2", 8, "butt")
        })
      // The route in the coordinates of the board. The second row has its middle at -158 + 46 + 23
      // = -89 and the third at -43; the ends stick out 3 beyond the tiles.
      const path = "M-72 -89H0V-43H72"
      // Three strokes from wide and faint to narrow and almost white make the line seem to shine.
      canvas.globalAlpha = 0.3
      stroke(canvas, path, "#5FF0D8", 17)
      canvas.globalAlpha = 1
      stroke(canvas, path, "#8FFBE6", 9)
      stroke(canvas, path, "#F2FFFB", 3.5)
      ellipse(canvas, -72, -89, 11, 11, "#F2FFFB")
      ellipse(canvas, -72, -89, 6.5, 6.5, "#5FF0D8")
      canvas.globalAlpha = 0.25
      ellipse(canvas, 72, -43, 30, 30, "#8FFBE6")
      canvas.globalAlpha = 1
      at(canvas, 72, -42, () => flower(canvas, "#D6FFF5", "#2FB8A0"), 0.85)
    },
  },
  fan: {
    size: 196,
    above: 22,
    paint(canvas) {
      // Returns the point on rib i at the given distance from the pivot, as text for a path. The
      // angles go from -162 degrees for 0 to -18 for 9, symmetric about the vertical.
      const ray = (i: number, reach: number) => {
        const turn = ((-162 + i * 16) * Math.PI) / 180
        return `${(Math.cos(turn) * reach).toFixed(1)} ${(Math.sin(turn) * reach).toFixed(1)}`
      }
      // Nine panels lie between ten ribs, so each panel also uses rib i + 1.
      for (let i = 0; i < 9; i++)
        fill(canvas, `M${ray(i, 34)}L${ray(i, 92)}L${ray(i + 1, 92)}L${ray(i + 1, 34)}Z`, i % 2 ? "#7FC4D0" : "#93D3DC")
      for (let i = 0; i < 10; i++) stroke(canvas, `M0 0L${ray(i, 37)}`, plum, 5)
      // Follows the outer edge of the panels: its ends are the points of ribs 0 and 9 at a
      // distance of 92.
      stroke(canvas, "M-87.5 -28.4A92 92 0 0 1 87.5 -28.4", "#FFF3D6", 6)
      stroke(canvas, "M-74 -34Q-50 -46 -38 -62Q-30 -70 -20 -72", "#7A4B4A", 5)
      for (const [x, y, size] of [
        [-60, -46, 0.62],
        [-36, -68, 0.7],
        [-52, -27, 0.45],
      ] as const)
        at(canvas, x, y, () => flower(canvas, "#FFDCE7"), size)
      ellipse(canvas, 0, 0, 7, 7, gold)
      // The handle comes before the disc, which hides its upper end.
      cut(canvas, "M44 -22L66 8L56 15L35 -14Z", gold)
      lift(canvas, () => ellipse(canvas, 26, -46, 36, 36, gold), { down: 3, blur: 2 })
      ellipse(canvas, 26, -46, 28, 28, papers.paper)
      // The bird is drawn larger and shrunk to 0.42 to fit the disc. Its eye at (18, -54), for
      // instance, ends up near (32, -50).
      at(
        canvas,
        24,
        -27,
        () => {
          cut(canvas, "M-40 -24L-70 -44L-66 -12Z", "#3C6FB8")
          cut(canvas, "M-46 -34C-52 -100 52 -100 46 -34C46 5 -46 5 -46 -34Z", "#4AA5EE")
          ellipse(canvas, 12, -20, 28, 18, "#FFF1D6")
          cut(canvas, "M34 -46L62 -34L34 -26Z", "#FFB02E")
          ellipse(canvas, 18, -54, 7, 10, papers.ink)
          ellipse(canvas, 21, -58, 2.6, 2.6, "#FFFFFF")
          fill(canvas, "M-34 -38Q-10 -50 -4 -22Q-26 -10 -34 -38Z", "#3C6FB8")
        },
        0.42,
      )
      // A gleam on the glass, so it has to lie above the bird.
      stroke(canvas, "M5 -58A23 23 0 0 1 18 -69", "#FFFFFF", 4)
    },
  },
  tablet: {
    size: 142,
    above: 6,
    paint(canvas) {
      board(canvas, -6, -126, 12, 128, 4, "#7A4B4A")
      board(canvas, -44, -128, 88, 11, 5, "#A9683F")
      stroke(canvas, "M-22 -118L0 -104M22 -118L0 -104", rose, 4)
      // Covers the lower ends of the two cords, which meet at -104, just inside the tip of the
      // board.
      cut(canvas, "M0 -108L50 -84L50 -18L-50 -18L-50 -84Z", "#F2CFA0")
      fill(canvas, "M0 -108L50 -84L50 -76L0 -100L-50 -76L-50 -84Z", "#C98552")
      // Three lines of a list, 19 apart. The tick marks the first; the rings below sit beside the
      // middle of the other two.
      for (const y of [-71, -52, -33]) plate(canvas, -8, y, 44, 7, 3, "#CFA26E")
      stroke(canvas, "M-36 -68L-30 -62L-20 -74", "#3E9E4C", 5)
      for (const y of [-49, -30]) {
        ellipse(canvas, -28, y, 7.5, 7.5, "#CFA26E")
        // A smaller pale disc turns the one beneath it into a ring.
        ellipse(canvas, -28, y, 4.5, 4.5, "#FFF3DC")
      }
    },
  },
  /** The raft with the podium for the first three places. */
  raft: {
    size: 180,
    above: 26,
    paint(canvas) {
      ellipse(canvas, 0, 12, 82, 10, "rgba(47,60,134,.35)")
      cut(canvas, "M-80 -4H80L66 14H-66Z", plum)
      plate(canvas, -80, -8, 160, 9, 4, "#C98552")
      // These numerals are also legible on mirrored screens.
      for (const [place, x, high, colour] of [
        ["II", -42, 42, "#F58BB0"],
        ["III", 42, 30, "#E0759C"],
        ["I", 0, 62, "#FF9DBB"],
      ] as const) {
        // All blocks stand on the deck at -8, so the top is at -8 minus the height: -70 for the
        // first place. The middle block overlaps its neighbours by 2 on each side and is therefore
        // last in the list.
        board(canvas, x - 22, -8 - high, 44, high, 5, colour)
        write(canvas, place, x, 11 - high, 24, papers.paper)
      }
      // About 23 in radius at this size, so it rests on top of the middle block.
      at(canvas, 0, -92, () => flower(canvas, gold, "#FFF0C4"), 0.95)
      for (const x of [-70, 70]) at(canvas, x, -8, () => lamp(canvas, "#FFB65C"), 0.42)
    },
  },
  petal: { size: 36, above: 18, paint: canvas => fill(canvas, loosePetal, "#FFB3CB") },
  petal_pale: { size: 36, above: 18, paint: canvas => fill(canvas, loosePetal, "#FFE3EC") },
  /** The light that runs through the pipes. */
  light: {
    size: 60,
    above: 30,
    paint(canvas) {
      // A faint halo first, then full strength for the core.
      canvas.globalAlpha = 0.4
      ellipse(canvas, 0, 0, 24, 24, "#8FFBE6")
      canvas.globalAlpha = 1
      ellipse(canvas, 0, 0, 11, 11, "#F2FFFB")
    },
  },
  lamp: { size: 180, above: 74, paint: canvas => lamp(canvas, "#FFB65C") },
  lamp_rose: { size: 180, above: 74, paint: canvas => lamp(canvas, "#FF8FA8") },
}

function edged(canvas: Canvas, path: string): void {
  fill(canvas, path, "#B23A6B")
  // Half of the 16 lies outside the path, so a rim of 8 remains once a heart is painted on top.
  stroke(canvas, path, "#B23A6B", 16)
}

/**
 * Order matters here too, as the first family that matches a name paints it. Only landFamilies
 * returns several families and needs spreading.
 */
export const blossom: Family[] = [
  familyOfGoods(goods),
  landSign("blossom", "#E0608F", paintLand, [400, 480, 0.13]),
  ...landFamilies("blossom", paintLand, [330, 470, 0.62], [360, 560, 0.82]),
  landThings(things),
]
