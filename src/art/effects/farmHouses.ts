/*
 * Builds the farm's buildings and the scarecrow as data: path strings become cuts, cuts become
 * parts with a joint, and `motion` moves parts by the same keys that name them in `parts`. A new
 * moving part therefore needs its name in both records, while parts made with `fixed` stand still.
 * Parts are listed from back to front, so the hothouse's plants lie between its back and its
 * front. Paths have the ground at y 0 and negative y above it. The art of the barn, its vane and
 * the vane's motion are shared by `barn` and `barnfest`, so an edit to them shows in both.
 */
import { papers, shade, tint } from "../colours"
import { mark, oval, type Piece, paper, pen } from "../rigs/cuts"
import { times } from "./Effect"
import { arch, box, darkWood, fixed, type House, hinged, hollow, placed, wood } from "./houseParts"

/**
 * The hothouse's big pane uses this colour as it is. Its reflection and the window in the door are
 * tints of it, so they follow a change here.
 */
const glass = "#BDE6F5"

/** A sail of the mill, rotated around the centre of the wheel. */
function sail(turn: number): Piece {
  // `turn` is in radians. The rotation is baked into the coordinates, so the four sails can form
  // one piece that the mill's motion turns as a whole.
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)]
  // Rotates a point around 0, 0. With a quarter turn, 2 -26 becomes "26.0 2.0". Rounding to one
  // decimal also keeps float residue such as 1.6e-15 out of the path.
  const at = (x: number, y: number) => `${(x * cos - y * sin).toFixed(1)} ${(x * sin + y * cos).toFixed(1)}`
  const area = (...points: [number, number][]) => `M${points.map(([x, y]) => at(x, y)).join("L")}Z`
  // Each line starts with its own M, so several can be joined into one path, as the four laths
  // below are.
  const line = (x: number, y: number, toX: number, toY: number) => `M${at(x, y)}L${at(toX, toY)}`
  // Cloth first, then the laths, then the spar over both. The laths start at y -36, -49, -62 and
  // -75, which keeps them inside the cloth.
  return [
    paper(area([2, -26], [30, -30], [30, -88], [2, -84]), papers.paper),
    pen(times(4, i => line(4, -36 - i * 13, 28, -40 - i * 13)).join(""), papers.edge, 2.5),
    pen(line(0, 0, 0, -94), darkWood, 6),
  ]
}

/**
 * Cuts are painted in this order. The tower with the blue dome comes first, so that the barn's
 * wall, which reaches x 74, covers the tower's left edge at x 58.
 */
const barn = [
  paper(box(58, -104, 96, 0), papers.edge),
  paper("M54 -100C58 -130 96 -130 100 -100Z", papers.blue),
  pen("M58 -70L96 -70M58 -36L96 -36", shade(papers.edge, 0.85), 4),
  paper("M-74 0L-74 -66L-50 -104L0 -128L50 -104L74 -66L74 0Z", "#EF6A50"),
  mark("M50 -104L74 -66L74 0L56 0L56 -80Z", "#D9553D"),
  pen("M-82 -58L-54 -109L0 -134L54 -109L82 -58", papers.paper, 10),
  paper(box(-30, -58, 30, 0), "#C24B38"),
  pen("M-30 -58L30 0M30 -58L-30 0M-30 -58L30 -58L30 0L-30 0Z", papers.paper, 5),
  mark(oval(0, -86, 14), hollow),
  mark("M-11 -80L11 -80L9 -75L-9 -75Z", papers.gold),
  // The pole of the vane, which doesn't turn.
  pen("M0 -134L0 -160", darkWood, 4),
]
/**
 * The joint is the peak of the roof, where the pole starts. Its x of 0 matters: the motion scales
 * the vane sideways, which has to mirror it around the pole.
 */
const vane = hinged([0, -134], paper("M-24 -162L-9 -169L15 -167L26 -160L15 -154L-9 -156Z", papers.gold))
/**
 * The width passes through zero to -1 and back, which looks like a vane swinging around, while the
 * height stays 1. The last key equals the first, so a repeat doesn't jump.
 */
const turning = { vane: { scale: "0 1 1, 1 0.5 1, 1.5 -0.9 1, 3 -1 1, 3.5 0.6 1, 4 1 1" } }

/** Skeletons of the farm's buildings and the scarecrow. */
export const farmHouses: Readonly<Record<string, House>> = {
  barn: { parts: { barn: fixed(...barn), vane }, motion: turning },

  /** The barn with paper flags, for a spring event. */
  barnfest: {
    parts: {
      barn: fixed(...barn),
      vane,
      flags: hinged(
        [0, -98],
        pen("M-74 -66C-40 -40 40 -40 74 -66", papers.paper, 3),
        ...times(6, i => {
          // Six flags at x -58, -35, -12, 11, 34 and 57, within the string's ends at -74 and 74.
          const x = -58 + i * 23
          // Follows the sag of the string: the outer flags hang from y -56, the two in the middle
          // from -48. Change it together with the curve of the string.
          const y = -46 - 4 * Math.abs(i - 2.5)
          const colour = [papers.gold, papers.sky, papers.pink][i % 3]!
          // A triangle that points down, 16 wide and 18 high. The first one is "M-66 -56L-50
          // -56L-58 -38Z".
          return paper(`M${x - 8} ${y}L${x + 8} ${y}L${x} ${y + 18}Z`, colour)
        }),
      ),
    },
    motion: { ...turning, flags: { turn: "0 -1.5, 1 1.5, 2 -1.5, 3 1.5, 4 -1.5" } },
  },

  mill: {
    parts: {
      tower: fixed(
        paper("M-50 0L-32 -124L32 -124L50 0Z", "#FFF1D6"),
        mark("M22 -124L32 -124L50 0L32 0Z", "#EAD6B2"),
        paper("M-42 -120C-40 -172 40 -172 42 -120Z", papers.violet),
        mark("M-26 -132C-22 -152 -8 -158 4 -158C-8 -150 -14 -142 -16 -130Z", tint(papers.violet, 0.4)),
        paper(arch(-17, -50, 17, 0), wood),
        mark(oval(9, -20, 3), papers.gold),
        paper(oval(0, -82, 13), "#7CC8EE"),
        pen("M-13 -82L13 -82M0 -95L0 -69", papers.paper, 4),
      ),
      sails: placed(0, -132, [
        ...times(4, i => sail((i * Math.PI) / 2)).flat(),
        paper(oval(0, 0, 11), papers.gold),
        mark(oval(-2, -2, 4), tint(papers.gold, 0.5)),
      ]),
    },
    motion: { sails: { turn: "0 0, 9 -360 line" } },
  },

  hothouse: {
    parts: {
      back: fixed(
        paper("M-92 0L-92 -76C-88 -118 -46 -128 0 -128C46 -128 88 -118 92 -76L92 0Z", papers.paper),
        mark("M-82 -4L-82 -74C-78 -108 -42 -118 0 -118C42 -118 78 -108 82 -74L82 -4Z", glass),
        mark("M-64 -104L-36 -113L-70 -20L-82 -20L-82 -54Z", tint(glass, 0.5)),
      ),
      plants: hinged(
        [0, -4],
        ...[-56, -30, 32, 58].flatMap((x, i) => [
          paper(oval(x, -22, 17, 24), i % 2 ? "#4FA968" : "#6DBE6B"),
          mark(oval(x - 5, -34, 6), i % 2 ? papers.danger : papers.coral),
          mark(oval(x + 7, -20, 5), papers.danger),
        ]),
      ),
      front: fixed(
        pen("M-82 -60L82 -60M-46 -112L-46 -4M46 -112L46 -4", papers.paper, 5),
        paper(box(-21, -74, 21, -2), papers.go),
        mark(box(-13, -66, 13, -36), tint(glass, 0.3)),
        mark(oval(12, -22, 3), papers.gold),
        paper(box(-98, -8, 98, 4), wood),
      ),
    },
    motion: { plants: { turn: "0 -1.2, 1 1.2, 2 -1.2, 3 1.2, 4 -1.2" } },
  },

  scarecrow: {
    parts: {
      pole: fixed(pen("M0 0L0 -70", darkWood, 8)),
      coat: hinged(
        [0, -20],
        pen("M-58 -68L58 -74", darkWood, 6),
        paper("M-48 -84L48 -90L50 -60L24 -58L28 -24L12 -32L0 -20L-12 -32L-28 -24L-24 -56L-50 -54Z", papers.blue),
        paper("M-8 -50L6 -52L8 -38L-6 -36Z", papers.coral),
        ...[-1, 1].map(side =>
          pen(
            `M${side * 50} -70L${side * 68} -78M${side * 50} -68L${side * 70} -66M${side * 50} -64L${side * 66} -54`,
            "#E0A93C",
            4,
          ),
        ),
        paper(oval(0, -104, 23, 22), "#F2CF9A"),
        pen(
          "M-12 -112L-5 -105M-5 -112L-12 -105M5 -112L12 -105M12 -112L5 -105M-9 -94C-4 -90 4 -90 9 -94",
          papers.ink,
          3,
        ),
        paper("M-40 -118C-20 -126 20 -126 40 -118C26 -110 -26 -110 -40 -118Z", "#E0A93C"),
        paper("M-20 -120C-18 -148 18 -148 20 -120Z", "#EFBE52"),
        mark("M-20 -124L20 -124L20 -118L-20 -118Z", papers.danger),
      ),
    },
    motion: { coat: { turn: "0 -2, 1 2, 2 -1, 3 3, 4 -2" } },
  },
}
