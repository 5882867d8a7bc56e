/*
 * Describes the guild's buildings as parts and motions under each building's name. Helpers turn
 * boxes, arches and drawn paths into cuts, and `fixed`, `hinged`, `placed` and `air` wrap these
 * with a joint. `motion` addresses parts by their keys; where keys are generated, as `sleep0` and
 * `sleep1` in the den, both records have to use the same prefix and count. The order of parts is
 * their depth: the shop's scales hang in front of the stall but behind the awning. Letters and
 * embers made with `air` are left out of a planned house, so a building has to look complete
 * without them.
 */
import { papers, shade, tint } from "../colours"
import { mark, mirror, oval, type Piece, paper, pen } from "../rigs/cuts"
import { rise, times } from "./Effect"
import { air, arch, box, darkWood, fixed, type House, hinged, hollow, marble, placed, stone, wood } from "./houseParts"
import { flame, spark } from "./shapes"

/**
 * Base of the hall's violet tones: the strip along the ridge tints it by 0.35, the strokes for
 * tiles shade it with 0.82 and the gable's edge with 0.9. The gable needs a tone of its own
 * because it is painted over the roof of the wings. That roof fills y -122 to -58, the gable's
 * edge comes down to y -104, and in a single tone the two would merge where they overlap. A new
 * base colour carries the other tones along, but a changed factor can lose this contrast.
 */
const roof = "#7C5BD0"
/**
 * Colour of the hall's walls and also of the star on its banner, so a change recolours both. The
 * wings are painted first, up to y -66, with a shaded strip along their lowest 10 units. The
 * middle, x -54 to 54 with its peak at y -184, follows after the roof of the wings and hides the
 * roof and the strip behind it. The windows at x -72 and 72 are 13 wide to either side, so their
 * inner edges at -59 and 59 stay clear of the middle wall. Widening the middle by more than 5
 * units would cover them.
 */
const plaster = "#FFF4DD"

/** A sword above the gate, which crosses its reflection. */
const sword: Piece = [
  pen("M24 -118L36 -108", darkWood, 6),
  paper("M-34 -164L-24 -163L28 -122L21 -114L-31 -155Z", "#DDE3EE"),
  pen("M-28 -159L22 -119", "#A9B2C6", 2),
  pen("M17 -109L31 -127", papers.gold, 6),
  mark(oval(39, -105, 5), papers.gold),
]

/** The buildings on the guild's map. */
export const guildHouses: Readonly<Record<string, House>> = {
  /** A hall with two wings, a gable, and a banner above the door. */
  guildhall: {
    parts: {
      flag: hinged(
        [0, -196],
        pen("M0 -190L0 -240", darkWood, 5),
        paper("M2 -238C18 -246 32 -232 52 -238L42 -224L52 -212C32 -206 18 -220 2 -212Z", papers.gold),
      ),
      hall: fixed(
        paper(box(-136, -66, 136, 0), plaster),
        mark(box(-136, -10, 136, 0), shade(plaster, 0.86)),
        ...[-112, -72, 72, 112].map(x => mark(arch(x - 13, -50, x + 13, -16), "#FFCF73")),
        paper("M-158 -58L-128 -122L128 -122L158 -58Z", roof),
        mark("M-128 -122L128 -122L132 -112L-132 -112Z", tint(roof, 0.35)),
        pen("M-142 -84C-120 -74 -104 -74 -84 -84M84 -84C104 -74 120 -74 142 -84", shade(roof, 0.82), 4),
        paper("M-54 0L-54 -128L0 -184L54 -128L54 0Z", plaster),
        paper("M-74 -112L0 -204L74 -112L58 -104L0 -172L-58 -104Z", shade(roof, 0.9)),
        paper(arch(-22, -56, 22, 0), wood),
        pen("M0 -60L0 0", darkWood, 3),
        mark(oval(-7, -26, 3), papers.gold),
        mark(oval(7, -26, 3), papers.gold),
      ),
      banner: hinged(
        [0, -146],
        pen("M-26 -146L26 -146", papers.gold, 6),
        paper("M-20 -144L20 -144L20 -86L0 -72L-20 -86Z", papers.coral),
        mark("M0 -132L6 -119L20 -118L9 -109L13 -95L0 -103L-13 -95L-9 -109L-20 -118L-6 -119Z", plaster),
      ),
    },
    motion: {
      flag: { scale: "0 1 1, 0.5 0.92 1.02, 1 1 1, 1.5 0.94 1.02, 2 1 1" },
      banner: { turn: "0 -2, 1.5 2, 3 -2" },
    },
  },

  /** A stall with a striped awning and moving scales. */
  guildshop: {
    parts: {
      stall: fixed(
        paper(box(-78, -108, -70, 0), darkWood),
        paper(box(70, -108, 78, 0), darkWood),
        paper(box(-72, -96, 72, -40), "#6E4A4A"),
        paper(oval(-34, -48, 15), papers.gold),
        paper(oval(-14, -52, 16), papers.orange),
        paper(oval(36, -50, 13, 18), papers.sky),
        paper(box(-84, -44, 84, 0), wood),
        mark(box(-84, -44, 84, -36), tint(wood, 0.35)),
        mark(box(-70, -26, 70, -20), shade(wood, 0.85)),
      ),
      scales: hinged(
        [8, -78],
        pen("M8 -78L8 -46M-14 -78L30 -78", "#F1D9A4", 4),
        pen("M-14 -78L-20 -62L-8 -62ZM30 -78L24 -62L36 -62Z", "#F1D9A4", 3),
      ),
      awning: fixed(
        ...[0, 1, 2, 3, 4, 5].map(i =>
          paper(
            `M${-92 + i * 31} -140L${-61 + i * 31} -140L${-61 + i * 31} -100C${-61 + i * 31} -86 ${-92 + i * 31} -86 ${-92 + i * 31} -100Z`,
            i % 2 ? papers.white : papers.danger,
          ),
        ),
      ),
    },
    motion: { scales: { turn: "0 -5, 1 6, 2 -4, 3 5, 4 -5" } },
  },

  /** A notice board with a small roof and a fluttering note. Beside it is a post for the torch, a separate effect. */
  guildboard: {
    parts: {
      board: fixed(
        paper(box(97, -36, 107, 0), darkWood),
        paper(box(-58, -90, -48, 0), darkWood),
        paper(box(48, -90, 58, 0), darkWood),
        paper(box(-66, -104, 66, -30), wood),
        mark(box(-58, -96, 58, -38), tint(wood, 0.35)),
        paper(box(-50, -92, -20, -56), papers.white),
        mark(`${box(-45, -84, -26, -81)}${box(-45, -76, -30, -73)}${box(-45, -68, -28, -65)}`, papers.edge),
        paper(box(22, -72, 50, -44), "#BFE4F4"),
        paper("M-82 -98L0 -136L82 -98L76 -86L0 -120L-76 -86Z", papers.blue),
      ),
      note: hinged([4, -90], paper(box(-12, -92, 18, -56), "#FFE27A"), mark(oval(3, -88, 3), papers.danger)),
    },
    motion: { note: { turn: "0 0, 1.6 0, 1.8 9, 2 -4, 2.3 6, 2.6 0, 4 0" } },
  },

  /** The cave of the boss, with eyes in the dark and rising letters "Z". */
  guildden: {
    parts: {
      den: fixed(
        paper("M-104 0C-112 -44 -84 -92 -46 -100C-22 -136 42 -134 58 -98C96 -88 112 -40 102 0Z", "#8F84A8"),
        mark(
          "M-84 -40C-78 -70 -58 -86 -40 -88C-26 -114 8 -122 24 -112C0 -106 -14 -96 -20 -76C-44 -74 -66 -62 -84 -40Z",
          "#ADA2C4",
        ),
        mark("M-52 0C-58 -50 -30 -82 2 -82C36 -82 58 -46 52 0Z", "#33284A"),
        paper("M-60 4L-50 -16L-34 4Z", stone),
        paper("M34 4L46 -20L64 4Z", stone),
      ),
      eyes: placed(0, -40, [
        mark(oval(-17, 0, 10, 8), papers.gold),
        mark(oval(17, 0, 10, 8), papers.gold),
        mark(oval(-15, 0, 3, 7), papers.ink),
        mark(oval(19, 0, 3, 7), papers.ink),
      ]),
      ...Object.fromEntries(
        times(2, i => [`sleep${i}`, air(56, -106, [pen("M-8 -7L8 -7L-8 7L8 7", papers.white, 4)])]),
      ),
    },
    motion: {
      eyes: {
        scale: "0 1 1, 1.4 1 1, 1.5 1 0.05, 1.62 1 1, 4 1 1",
        move: "0 0 0, 2 0 0, 2.2 5 0, 3.2 5 0, 3.4 0 0, 4 0 0",
      },
      ...Object.fromEntries(times(2, i => [`sleep${i}`, rise(52, i / 2, { seconds: 4, sway: 8, grow: 0.7 })])),
    },
  },

  /** A tent, a campfire and a target. */
  guildcamp: {
    parts: {
      tent: fixed(
        pen("M-84 -118L-70 -96M-58 -120L-70 -96", darkWood, 5),
        paper("M-136 0L-70 -102L-4 0Z", papers.go),
        paper("M-86 0L-70 -84L-54 0Z", hollow),
        mark("M-136 0L-70 -102L-78 -70L-104 0Z", tint(papers.go, 0.3)),
        paper("M58 0L62 -96L72 -96L76 0Z", darkWood),
        paper(oval(67, -96, 26), papers.danger),
        mark(oval(67, -96, 17), papers.white),
        mark(oval(67, -96, 8), papers.danger),
        pen("M8 4L44 -8M8 -8L44 4", darkWood, 8),
      ),
      fire: placed(26, -10, flame("#FF8A3C")),
      ember: air(26, -40, spark(papers.gold, 7)),
    },
    motion: {
      fire: { scale: "0 1 1, 0.2 0.9 1.14, 0.4 1.04 0.94, 0.6 0.94 1.1, 0.8 1 1", turn: "0 -3, 0.4 3, 0.8 -3" },
      ember: rise(70, 0.3, { seconds: 2, sway: 12, grow: 0.4 }),
    },
  },

  /** The gate to the guild war. */
  guildgate: {
    parts: {
      gate: fixed(
        mark("M-52 0L-48 -72C-44 -118 44 -118 48 -72L52 0Z", hollow),
        paper("M-80 0L-74 -74C-70 -150 70 -150 74 -74L80 0L50 0L46 -72C42 -116 -42 -116 -46 -72L-50 0Z", stone),
        mark("M-80 0L-74 -74C-71 -110 -40 -134 -8 -132C-40 -122 -60 -100 -62 -70L-66 0Z", marble),
        pen("M-78 -36L-48 -36M78 -36L48 -36M-70 -92L-46 -80M70 -92L46 -80M0 -132L0 -108", shade(stone, 0.8), 4),
        ...sword,
        ...sword.map(cut => ({ ...cut, d: mirror(cut.d) })),
      ),
    },
    motion: {},
  },
}
