/*
 * Turns a table of drawn buildings into dolls. Each building has named parts, which become bones
 * and slots, and a motion that addresses the parts by the same names. A name is split into a
 * building and an optional plan suffix; the building supplies parts and motion, and a shadow is
 * put beneath them. For a plan, the same parts are recoloured, floating ones are hidden and the
 * motion is dropped, so the two forms keep the same outline without being drawn twice.
 */
import { papers, shade, tint, toNumber } from "../colours"
import { mark, oval, type Piece, paper, pen } from "../rigs/cuts"
import type { Doll, DollSlot } from "../rigs/doll"
import { animationsOf } from "../rigs/motion"
import { rise, times } from "./Effect"
import { farmHouses } from "./farmHouses"
import { guildHouses } from "./guildHouses"
import {
  air,
  arch,
  box,
  darkWood,
  fixed,
  gear,
  type House,
  hinged,
  hollow,
  marble,
  placed,
  stone,
  wood,
} from "./houseParts"
import { heart, puffs, spark } from "./shapes"

/**
 * The order of parts is the order of drawing: the smoke of `science` comes before the house and
 * rises behind its chimney, and the horse of `parking` stands between `back` and `front`. Hinged
 * parts are drawn in the coordinates of the building and turn around the given point, while placed
 * and floating ones are drawn around 0 0 and moved. Keys in `motion` must match those in `parts`.
 * The gears of `science` turn by -360 and 640 in the same time, about the inverse ratio of their
 * sizes, 30 and 17. Entries below replace spread ones of the same name.
 */
const houses: Readonly<Record<string, House>> = {
  ...guildHouses,
  ...farmHouses,

  mine: {
    parts: {
      hill: fixed(
        paper("M-112 0C-108 -56 -82 -84 -56 -92C-40 -128 24 -136 48 -104C84 -100 108 -50 112 0Z", "#A08A80"),
        mark(
          "M-84 -34C-78 -62 -62 -76 -46 -80C-36 -104 -6 -118 14 -114C-8 -100 -20 -92 -26 -70C-46 -66 -66 -56 -84 -34Z",
          "#B7A298",
        ),
        mark("M64 -88C82 -78 94 -48 96 -20C84 -36 76 -58 64 -88Z", "#8A766C"),
        mark(arch(-42, -74, 42, 0), hollow),
        paper(box(-54, -66, -40, 0), wood),
        paper(box(40, -66, 54, 0), wood),
        paper("M-62 -80L62 -84L62 -66L-62 -64Z", shade(wood, 1.12)),
        pen("M-18 0L-26 22M18 0L26 22", "#6B5B73", 5),
        pen("M-24 8L24 8M-28 18L28 18", darkWood, 5),
      ),
      lamp: hinged(
        [0, -66],
        pen("M0 -66L0 -56", darkWood, 3),
        paper(oval(0, -47, 9, 11), papers.gold),
        mark(oval(-2, -50, 3, 4), papers.paper),
      ),
      cart: hinged(
        [0, 14],
        paper(oval(-12, -17, 13), papers.sky),
        paper(oval(10, -18, 14), papers.gold),
        paper(oval(0, -22, 11), papers.violet),
        paper("M-32 -16L32 -16L25 10L-25 10Z", "#6B5B8C"),
        mark("M-32 -16L32 -16L31 -10L-31 -10Z", "#8F7FB0"),
        paper(oval(-15, 13, 8), hollow),
        paper(oval(15, 13, 8), hollow),
      ),
    },
    motion: {
      lamp: { turn: "0 -7, 1 7, 2 -7, 3 7, 4 -7" },
      cart: { turn: "0 0, 1.8 0, 2 -3, 2.2 3, 2.4 0, 4 0", move: "0 0 0, 1.8 0 0, 2.1 0 5 out, 2.4 0 0 in, 4 0 0" },
    },
  },

  science: {
    parts: {
      ...Object.fromEntries(times(3, i => [`smoke${i}`, { ...air(44, -146, puffs("#F1EAF2")), alpha: 0.75 }])),
      house: fixed(
        paper(box(32, -140, 56, -90), papers.coral),
        paper(box(-64, -78, 64, 0), papers.paper),
        paper("M-82 -70L-46 -124L52 -124L84 -70Z", papers.blue),
        mark("M-46 -124L52 -124L56 -116L-51 -116Z", tint(papers.blue, 0.4)),
        paper(arch(14, -52, 46, 0), wood),
        mark(oval(39, -24, 3), papers.gold),
      ),
      small: placed(2, -86, gear(17, papers.coral)),
      large: placed(-30, -42, gear(30, papers.gold)),
    },
    motion: {
      ...Object.fromEntries(times(3, i => [`smoke${i}`, rise(64, i / 3, { seconds: 4, sway: 10, grow: 0.8 })])),
      large: { turn: "0 0, 4 -360 line" },
      small: { turn: "0 0, 4 640 line" },
    },
  },

  farm: {
    parts: {
      barn: fixed(
        paper(box(58, -104, 96, 0), papers.edge),
        paper("M54 -100C58 -130 96 -130 100 -100Z", papers.blue),
        pen("M58 -70L96 -70M58 -36L96 -36", shade(papers.edge, 0.85), 4),
        paper("M-64 0L-64 -62L-44 -100L0 -122L44 -100L64 -62L64 0Z", "#EF6A50"),
        pen("M-72 -54L-48 -104L0 -128L48 -104L72 -54", papers.paper, 9),
        paper(box(-26, -50, 26, 0), "#C24B38"),
        pen("M-26 -50L26 0M26 -50L-26 0M-26 -50L26 -50L26 0L-26 0Z", papers.paper, 4),
        mark(oval(0, -80, 13), hollow),
        mark("M-10 -74L10 -74L8 -70L-8 -70Z", papers.gold),
        pen("M0 -128L0 -152", darkWood, 4),
      ),
      vane: hinged([0, -128], paper("M-22 -154L-8 -160L14 -158L24 -152L14 -146L-8 -148Z", papers.gold)),
      corn: hinged(
        [-80, 8],
        ...times(4, i => pen(`M${-96 + i * 11} 8L${-98 + i * 12} ${-26 - (i % 2) * 8}`, "#E0A93C", 4)),
        ...times(4, i => paper(oval(-98 + i * 12, -32 - (i % 2) * 8, 5, 11), papers.gold)),
      ),
    },
    motion: {
      vane: { scale: "0 1 1, 1 0.5 1, 1.5 -0.9 1, 3 -1 1, 3.5 0.6 1, 4 1 1" },
      corn: { turn: "0 -5, 1 5, 2 -3, 3 6, 4 -5" },
    },
  },

  statue: {
    parts: {
      stand: fixed(
        paper("M-62 0L-54 -18L54 -18L62 0Z", shade(stone, 0.88)),
        paper(box(-38, -52, 38, -16), stone),
        mark(box(-26, -42, 26, -28), papers.gold),
        paper("M-30 -52C-34 -100 34 -100 30 -52Z", marble),
        paper("M13 -76L44 -112L52 -106L27 -60Z", marble),
        paper("M44 -108L52 -164L58 -168L60 -160L54 -106Z", tint(stone, 0.7)),
        paper("M36 -116L64 -106L62 -100L34 -110Z", papers.gold),
        paper(oval(0, -108, 23, 24), marble),
        mark("M-24 -110C-28 -138 28 -138 24 -110C12 -120 -12 -120 -24 -110Z", stone),
        pen("M-9 -106L-9 -102M9 -106L9 -102", "#8F84A8", 4),
      ),
      glint: air(57, -164, spark(papers.white, 17)),
    },
    motion: { glint: { scale: "0 0, 1.6 0, 1.9 1.2 out, 2.3 0, 4 0", turn: "0 0, 1.6 0, 2.3 90, 4 90" } },
  },

  parking: {
    parts: {
      back: fixed(
        paper(box(-84, -64, 84, 0), "#D9A066"),
        mark(box(-66, -52, -12, 0), hollow),
        mark(box(12, -52, 66, 0), hollow),
      ),
      horse: hinged(
        [-38, -4],
        paper(
          "M-58 0C-60 -22 -52 -38 -38 -44L-36 -54L-28 -46C-18 -42 -12 -32 -8 -22C-12 -14 -22 -16 -28 -24C-30 -14 -26 -6 -24 0Z",
          "#C98B5B",
        ),
        mark("M-58 -4C-62 -26 -52 -42 -38 -46C-46 -32 -50 -18 -48 -2Z", hollow),
        mark(oval(-28, -34, 3), papers.ink),
      ),
      front: fixed(
        paper(box(-70, -20, -8, 0), wood),
        paper(box(8, -20, 70, 0), wood),
        pen("M-64 -15L-14 -5M64 -15L14 -5", darkWood, 4),
        paper("M-100 -54L-74 -106L74 -106L100 -54Z", papers.go),
        mark("M-74 -106L74 -106L78 -98L-78 -98Z", tint(papers.go, 0.4)),
        pen("M-50 -98L-66 -58M0 -98L0 -58M50 -98L66 -58", shade(papers.go, 0.86), 4),
        paper(
          "M-14 -78C-14 -94 14 -94 14 -78C14 -68 10 -62 9 -60L3 -62C8 -72 6 -84 0 -84C-6 -84 -8 -72 -3 -62L-9 -60C-10 -62 -14 -68 -14 -78Z",
          papers.gold,
        ),
      ),
    },
    motion: { horse: { turn: "0 0, 0.5 6, 1 -4, 1.5 5, 2 0, 4 0", move: "0 0 0, 2 0 0, 2.4 -14 0, 3.4 -14 0, 4 0 0" } },
  },

  slave: {
    parts: {
      flag: hinged(
        [0, -156],
        pen("M0 -150L0 -196", darkWood, 5),
        paper("M2 -194C16 -202 30 -188 48 -194L38 -180L48 -168C30 -162 16 -176 2 -168Z", papers.coral),
      ),
      tower: fixed(
        paper("M-40 0L-34 -130L34 -130L40 0Z", stone),
        mark("M-40 0L-34 -130L-20 -130L-22 0Z", tint(stone, 0.3)),
        paper(
          "M-46 -122L-46 -154L-30 -154L-30 -142L-8 -142L-8 -154L8 -154L8 -142L30 -142L30 -154L46 -154L46 -122Z",
          shade(stone, 0.9),
        ),
        mark(`${box(-12, -66, 4, -58)}${box(10, -90, 26, -82)}${box(-10, -120, 6, -112)}`, shade(stone, 0.86)),
        mark(arch(-15, -108, 15, -76), hollow),
        pen("M-6 -104L-6 -76M6 -104L6 -76", "#8F84A8", 4),
        paper(arch(-17, -42, 17, 0), wood),
        mark(oval(9, -18, 3), papers.gold),
      ),
      lamp: hinged([26, -58], pen("M22 -58L30 -58", darkWood, 4), paper(oval(31, -48, 6, 8), papers.gold)),
    },
    motion: {
      flag: { scale: "0 1 1, 0.5 0.92 1.02, 1 1 1, 1.5 0.94 1.02, 2 1 1" },
      lamp: { turn: "0 -6, 1 6, 2 -6" },
    },
  },

  marry: {
    parts: {
      bower: fixed(
        paper(box(-72, -14, 72, 0), "#E8C9D8"),
        mark(arch(-44, -84, 44, -14), "#B8537E"),
        ...[-62, -34, 34, 62].map(x => paper(box(x - 6, -80, x + 6, -12), papers.white)),
        paper("M-84 -72C-78 -112 -36 -124 0 -154C36 -124 78 -112 84 -72Z", papers.pink),
        mark("M-50 -104C-34 -118 -14 -126 0 -142C-4 -118 -20 -104 -28 -84Z", "#FBA3CF"),
        ...times(6, i => paper(oval(-70 + i * 28, -72, 14, 9), i % 2 ? papers.white : "#FBA3CF")),
      ),
      heart: placed(0, -44, heart(papers.danger)),
      ...Object.fromEntries(times(2, i => [`love${i}`, air(i ? 18 : -14, -150, heart(papers.pink))])),
    },
    motion: {
      heart: { scale: "0 1.3, 0.3 1.6 out, 0.6 1.3, 0.8 1.55 out, 1.2 1.3, 2 1.3" },
      ...Object.fromEntries(times(2, i => [`love${i}`, rise(56, i / 2, { seconds: 4, sway: 9, grow: 0.9 })])),
    },
  },
}

/**
 * Builds a house of the village, `village_<house>`. The origin is the middle of its foot. With the suffix `_plan` the
 * house is drawn in plain paper, as not yet built.
 */
export function house(name: string): Doll {
  // `village_farm_plan` gives the key `farm` and a `plan` of `_plan`; `village_farm` leaves `plan`
  // undefined. Keys consist of lower-case letters only, so a name with a digit or a capital
  // doesn't match and leaves the key empty.
  const [, key = "", plan] = /^village_([a-z]+)(_plan)?$/.exec(name) ?? []
  // Unknown and empty keys get the `science` building, so that entry has to stay in the table.
  const { parts, motion } = houses[key] ?? houses.science!
  // The shadow belongs to the root and not to a part, so it stays still while parts swing. Its
  // centre at y 4 is slightly below the foot, and at 92 to each side it is wider than some
  // buildings and narrower than others, such as `mine` with 112.
  const shadow: DollSlot = { name: "shadow", bone: "root", piece: [mark(oval(0, 4, 92, 13), papers.ink)], alpha: 0.2 }
  // Every part gets a bone directly under the root, at its own joint, and a slot of the same name,
  // so moving one part never carries another along. The shadow is the first slot and lies under
  // everything else. A part named `root` would replace the root joint, because the parts are
  // spread after it. In a plan, floating parts such as smoke and hearts keep their slots but are
  // hidden, and the empty idle animation leaves the building at rest.
  return {
    size: 1,
    detail: 1.25,
    joints: {
      root: ["", 0, 0],
      ...Object.fromEntries(
        Object.entries(parts).map(([name, { joint }]): [string, Doll["joints"][string]] => [name, ["root", ...joint]]),
      ),
    },
    slots: [
      shadow,
      ...Object.entries(parts).map(([name, { piece, alpha, isAir }]) => ({
        name,
        alpha,
        hidden: !!plan && isAir,
        piece: plan ? inPlainPaper(piece) : piece,
      })),
    ],
    animations: animationsOf({ idle: plan ? {} : motion }, 1),
  }
}

/** Replaces a piece's colours by shades of plain paper of the same brightness. */
function inPlainPaper(piece: Piece): Piece {
  // A cut may have a fill, a line or both. A missing colour has to stay missing, or cuts that are
  // only outlined would be filled and filled ones would get an outline.
  const plain = (colour?: string) => {
    if (!colour) return undefined
    // The shifts below expect a number with red in the highest of three bytes, then green, then
    // blue.
    const value = toNumber(colour)
    // A weighted mean of red, green and blue, with green counting most, as it looks brightest to
    // the eye. The weights add up to 1, so the result runs from 0 for black to 1 for white.
    const light = (0.3 * (value >> 16) + 0.6 * ((value >> 8) & 255) + 0.1 * (value & 255)) / 255
    // The barn door `#C24B38` has the channels 194, 75 and 56, which gives a brightness of about
    // 0.43 and a tint of 0.34. The factor 0.8 keeps even white parts slightly brown, so they still
    // look like paper.
    return tint("#C9B48E", light * 0.8)
  }
  // Each cut is copied, because the table of buildings is created once and serves every call.
  // Changing cuts in place would leave the finished building in plain paper as well.
  return piece.map(cut => ({ ...cut, fill: plain(cut.fill), line: plain(cut.line) }))
}
