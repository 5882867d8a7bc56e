/*
 * Paints the parking_dec decorations and the yard behind them, and adds a few tinted goods. A path
 * such as parking_dec/fence_plank is split into thing and style, which look up a size and a
 * builder in things; the builder runs when the picture is painted and returns cuts, back to front,
 * for paintPiece. byLand takes timber and floor from lands, and the yard takes its ground from
 * there. In box the four numbers are left, top, right and bottom.
 */
import type { Canvas } from "../brush"
import { papers, shade, tint } from "../colours"
import { arch, box, darkWood, hollow, marble, stone, wood } from "../effects/houseParts"
import { pageSize, paintPage, themeFor } from "../maps"
import { type Cut, mark, oval, type Piece, paintPiece, paper, pen } from "../rigs/cuts"
import type { Family } from "./Family"
import { tintedGoods } from "./tintedGoods"

/** Colours of the wood, straw and sand in each land. */
const lands: Readonly<Record<string, readonly [timber: string, floor: string, ground: string]>> = {
  meadow: [wood, "#F4D58A", "#EFD6A2"],
  autumn: ["#A8603C", "#F7C873", "#EBC48A"],
  snow: ["#8E9CC4", "#EAF1FF", "#DCE6F7"],
  town: ["#9A7FC0", "#F0DDB4", "#E6D3B0"],
}

/**
 * Decorations of a stable yard, `parking_dec/<thing>_<style>`. Each stands on the picture's lower edge. `yard_<land>`
 * is the landscape behind them.
 */
const things: Readonly<Record<string, readonly [width: number, height: number, styles: Record<string, () => Piece>]>> =
  {
    /** The house at the far end. Its sign shows the yard's name. */
    door: [
      340,
      250,
      {
        barn: () => house(papers.go, "#E9B98A", []),
        // roses is a constant declared further down. The arrow delays the read until the picture
        // is painted; read directly here, it would throw while the module loads.
        rose: () => house("#F58AA9", "#FFF1E4", roses),
        keep: () => house(papers.violet, marble, [...turret(-142), ...turret(142)]),
      },
    ],
    fence: [
      280,
      70,
      {
        plank: () => [
          ...[-44, -26].map(y => paper(box(-138, y, 138, y + 10), shade(wood, 1.1))),
          ...along(6, 260, x => paper(box(x - 8, -58, x + 8, 0), wood)),
        ],
        picket: () => [
          ...[-42, -22].map(y => paper(box(-138, y, 138, y + 8), "#EAD9C4")),
          ...along(9, 264, x => paper(`M${x - 9} 0L${x - 9} -50L${x} -62L${x + 9} -50L${x + 9} 0Z`, papers.white)),
        ],
        hedge: () => [
          paper(
            "M-138 0C-146 -30 -130 -58 -104 -52C-84 -66 -52 -64 -36 -54C-14 -66 18 -66 34 -54C54 -66 88 -64 104 -52C130 -58 146 -30 138 0Z",
            "#5FAF6D",
          ),
          mark(
            "M-122 -32C-112 -46 -88 -46 -80 -38C-92 -38 -108 -34 -122 -32ZM-10 -40C4 -52 26 -50 34 -40C20 -42 4 -42 -10 -40Z",
            tint("#5FAF6D", 0.3),
          ),
          ...along(7, 230, (x, i) => mark(oval(x, -18 - (i % 3) * 10, 7), i % 2 ? "#FBA3CF" : papers.white)),
        ],
      },
    ],
    light: [
      64,
      140,
      {
        lantern: () => [
          pen("M0 0L0 -100", darkWood, 8),
          pen("M0 -98L18 -98L18 -92", darkWood, 5),
          paper("M6 -90L30 -90L27 -62L9 -62Z", papers.gold),
          mark(oval(18, -76, 6, 8), papers.white),
          paper("M2 -88L18 -102L34 -88Z", "#6B5B73"),
        ],
        // The body spans y -130 to -74, so each gold band lies half over one of its ends.
        lampion: () => [
          pen("M0 0L0 -110", darkWood, 7),
          paper(oval(0, -102, 25, 28), papers.danger),
          mark(oval(-7, -106, 8, 15), tint(papers.danger, 0.35)),
          paper(box(-11, -134, 11, -126), papers.gold),
          paper(box(-11, -78, 11, -70), papers.gold),
        ],
        crystal: () => [
          paper("M-16 0L-12 -34L12 -34L16 0Z", stone),
          paper("M0 -122L20 -78L0 -34L-20 -78Z", papers.sky),
          mark("M0 -122L-8 -78L0 -34L-20 -78Z", papers.white),
        ],
      },
    ],
    board: [
      140,
      150,
      byLand(timber => [
        ...[-50, 50].map(x => paper(box(x - 6, -128, x + 6, 0), shade(timber, 0.8))),
        paper(box(-64, -122, 64, -30), timber),
        mark(box(-54, -112, 54, -40), papers.inset),
        paper("M-74 -118L0 -146L74 -118L70 -108L0 -134L-70 -108Z", shade(timber, 0.72)),
      ]),
    ],
    spot: [
      310,
      200,
      byLand((timber, floor) => [
        // A parking bay, seen slightly from above: straw between three low walls.
        mark("M-146 -2L-124 -150L124 -150L146 -2Z", shade(floor, 0.8)),
        mark("M-136 -10L-116 -142L116 -142L136 -10Z", floor),
        ...along(9, 220, (x, i) =>
          pen(`M${x} ${-34 - (i % 3) * 30}L${x + 22} ${-42 - (i % 3) * 30}`, shade(floor, 0.9), 4),
        ),
        paper(box(-130, -186, 130, -146), timber),
        mark(box(-130, -186, 130, -178), tint(timber, 0.3)),
        ...along(7, 236, x => pen(`M${x} -176L${x} -148`, shade(timber, 0.86), 3)),
        ...[-1, 1].map(side =>
          paper(`M${side * 118} -160L${side * 132} -160L${side * 154} 0L${side * 134} 0Z`, shade(timber, 0.86)),
        ),
        ...[-1, 1].map(side => paper(oval(side * 144, -8, 12), shade(timber, 1.12))),
      ]),
    ],
    stage: [
      200,
      70,
      byLand((timber, floor) => [
        paper(oval(0, -22, 96, 22), shade(timber, 0.72)),
        mark(box(-96, -40, 96, -22), shade(timber, 0.72)),
        paper(oval(0, -40, 96, 22), floor),
        mark(oval(0, -40, 76, 15), tint(floor, 0.4)),
      ]),
    ],
  }

/** Builds a decoration for each land, in that land's wood and straw. */
function byLand(build: (timber: string, floor: string) => Piece): Record<string, () => Piece> {
  // The names of the lands become the styles: board_snow is built with the timber #8E9CC4. As
  // things calls this while the module loads, lands has to be declared above it.
  return Object.fromEntries(Object.entries(lands).map(([land, [timber, floor]]) => [land, () => build(timber, floor)]))
}

/**
 * Spreads the cuts evenly around 0, from -width / 2 to width / 2. The count has to be at least 2,
 * because 1 divides 0 by 0 and gives NaN. With 7 over 230, the second x is (1 / 6 - 0.5) * 230,
 * rounded to -77.
 */
function along(count: number, width: number, cut: (x: number, i: number) => Cut): Cut[] {
  return Array.from({ length: count }, (_, i) => cut(Math.round((i / (count - 1) - 0.5) * width), i))
}

/**
 * The gable has to follow the long roof to cover its centre, and the extras come last to stand in
 * front of it all. The single leaf covers x -34 to -4 of the gate, so the rest stays open.
 */
function house(roof: string, wall: string, more: Piece): Piece {
  return [
    paper(box(-140, -116, 140, 0), wall),
    mark(box(-140, -14, 140, 0), shade(wall, 0.88)),
    ...[-92, 92].flatMap(x => [
      mark(arch(x - 30, -82, x + 30, 0), hollow),
      paper(box(x - 34, -36, x + 34, 0), wood),
      pen(`M${x - 28} -30L${x + 28} -6M${x + 28} -30L${x - 28} -6`, darkWood, 4),
    ]),
    paper("M-166 -104L-128 -184L128 -184L166 -104Z", roof),
    mark("M-128 -184L128 -184L132 -172L-132 -172Z", tint(roof, 0.35)),
    ...[-96, -48, 48, 96].map(x => pen(`M${x * 0.94} -170L${x * 1.16} -108`, shade(roof, 0.86), 4)),
    paper("M-52 0L-52 -150L0 -214L52 -150L52 0Z", wall),
    paper("M-74 -140L0 -236L74 -140L58 -132L0 -204L-58 -132Z", shade(roof, 0.88)),
    mark(arch(-34, -74, 34, 0), hollow),
    paper("M-34 0L-34 -62L-4 -58L-4 0Z", shade(wood, 1.06)),
    ...more,
  ]
}

/**
 * Bushes sit at y -20, -42 and -64 in turn, each blossom 3 left and 4 above the centre of its
 * leaves. The list is built once and reused; house only spreads it into a new one.
 */
const roses: Piece = [-134, -118, -60, 60, 118, 134].flatMap((x, i) => [
  mark(oval(x, -20 - (i % 3) * 22, 14), "#5FAF6D"),
  mark(oval(x - 3, -24 - (i % 3) * 22, 8), i % 2 ? papers.danger : papers.pink),
])

const turret = (x: number): Piece => [
  paper(box(x - 22, -170, x + 22, 0), stone),
  mark(arch(x - 8, -140, x + 8, -108), hollow),
  paper(`M${x - 30} -164L${x} -224L${x + 30} -164Z`, papers.coral),
]

/** Paints the trodden sand in front of the stables and the path that leads there. */
function paintYard(canvas: Canvas, ground: string): void {
  canvas.translate(pageSize[0] / 2, pageSize[1] / 2)
  const yard = "M-330 900C-340 520 -310 60 -256 -120C-160 -160 160 -160 256 -120C310 60 340 520 330 900Z"
  // The pen is 26 wide, so the sand laid over it leaves a rim of 13. The remainders scatter the
  // spots in the same way each time: for i = 3, x is 519 % 500 - 250 = -231 and y is -90 + 291 =
  // 201.
  paintPiece(canvas, [
    pen(yard, shade(ground, 0.84), 26),
    mark(yard, ground),
    ...Array.from({ length: 26 }, (_, i) =>
      mark(
        oval(((i * 173) % 500) - 250, -90 + ((i * 97) % 800), 12 + (i % 4) * 4, 4 + (i % 2)),
        i % 3 ? shade(ground, 0.95) : tint(ground, 0.3),
      ),
    ),
  ])
}

export const stables: Family[] = [
  tintedGoods({
    "crown-coin": "#E59B2E",
    saddle: "#F0694A",
    "book-cover": "#E5574A",
    "brick-pile": "#E0653F",
    "round-straw-bale": "#E8B23A",
    "lantern-flame": "#F08A24",
  }),
  {
    paths: /^parking_dec\/yard_(\w+)$/,
    size: [...pageSize],
    // The theme for meadow is called village, but the page and the ground keep the land's own
    // name. That name has to be a key of lands, although the pattern takes any word.
    paint(canvas, _width, _height, [, land]) {
      canvas.save()
      // Bushes would stand half behind the bays.
      paintPage(canvas, { ...themeFor(land === "meadow" ? "village" : land!), edge: ["grass", "grass"] }, land!)
      // paintYard moves the origin from the page's corner, so canvas state left by paintPage is
      // undone first.
      canvas.restore()
      paintYard(canvas, lands[land!]![2])
    },
  },
  {
    paths: /^parking_dec\/([a-z]+)_([a-z]+)$/,
    // A path such as yard_meadow fits this pattern too, but things has no yard, so the family
    // above has to be tried first.
    size: ([, thing]) => [things[thing!]![0], things[thing!]![1]],
    bleed: 8,
    paint(canvas, width, height, [, thing, style]) {
      // The ground lies 6 above the lower edge, which leaves room for the posts of spot that reach
      // down to y 4.
      canvas.translate(width / 2, height - 6)
      paintPiece(canvas, things[thing!]![2][style!]!())
    },
  },
]
