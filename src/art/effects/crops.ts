import { papers, shade, tint } from "../colours"
import { mark, mirror, oval, type Piece, paper, pen, place, shift } from "../rigs/cuts"
import type { Doll } from "../rigs/doll"
import { animationsOf, type Motion } from "../rigs/motion"
import { times } from "./Effect"
import { star } from "./shapes"

interface Plant {
  leaf: string
  petals: string
  fruit: Piece
}

/** Crops by the words in the names of effects. */
const plants: Record<string, Plant> = {
  baicai: {
    leaf: "#58B368",
    petals: papers.gold,
    fruit: [
      paper(
        "M0 6C-42 8 -52 -22 -40 -44C-34 -34 -28 -32 -22 -32C-26 -48 -14 -64 0 -68C14 -64 26 -48 22 -32C28 -32 34 -34 40 -44C52 -22 42 8 0 6Z",
        "#6FC46E",
      ),
      paper("M0 4C-24 2 -28 -22 -18 -46C-10 -58 10 -58 18 -46C28 -22 24 2 0 4Z", "#C9E8A0"),
      pen("M0 0L0 -44M-2 -14L-13 -30M2 -14L13 -30", "#8CC877", 3.5),
    ],
  },
  qiezi: {
    leaf: "#4FA06A",
    petals: "#B78BEA",
    fruit: [
      paper("M-8 -50C-34 -38 -40 4 -8 6C28 8 36 -30 14 -54Z", "#7E57B5"),
      mark("M-18 -32C-26 -20 -26 -6 -16 -2C-20 -16 -16 -28 -9 -38Z", "#B28FE0"),
      paper("M-16 -46L-6 -58L0 -72L9 -70L9 -60L22 -50L10 -43L2 -50L-6 -40Z", "#5FB257"),
    ],
  },
  hulu: {
    leaf: "#7FB452",
    petals: papers.white,
    fruit: [
      paper("M0 6C-44 8 -50 -46 -20 -48C-8 -54 8 -54 20 -48C50 -46 44 8 0 6Z", "#F79A2E"),
      pen("M-19 -43C-31 -28 -29 -8 -19 1M19 -43C31 -28 29 -8 19 1M0 -47L0 3", "#DE7A1C", 3.5),
      mark("M-31 -34C-37 -22 -35 -10 -29 -4C-31 -16 -29 -26 -24 -36Z", "#FFC877"),
      paper("M-6 -48C-4 -60 4 -66 14 -66L16 -58C8 -58 6 -54 6 -47Z", "#5FB257"),
    ],
  },
}

/** Positions of the eight plants in a bed, from its centre. The far row comes first. */
const rows = [
  { y: -24, from: -90, step: 61, size: 0.56 },
  { y: 38, from: -102, step: 66, size: 0.64 },
]
const places = rows.flatMap(({ y, from, step, size }) => times(4, i => ({ x: from + i * step, y, size })))

const blade = "M0 0C-6 -26 -28 -36 -46 -30C-38 -10 -20 0 0 0Z"
const blossom = (petals: string, x: number, y: number, size: number): Piece => [
  paper(shift(star(6, size, size * 0.55), x, y), petals),
  mark(oval(x, y, size * 0.32), petals === papers.gold ? papers.orange : papers.gold),
]

/** Pictures of a plant: seeds by level, then each crop as a seedling, in bloom and ripe. */
const looks: Record<string, Piece> = {}
for (const [i, colour] of ["#FFF1D6", papers.sky, papers.gold].entries())
  looks[`LV${i + 1}`] = [
    paper("M-36 8C-30 -14 30 -14 36 8C20 16 -20 16 -36 8Z", "#A87350"),
    paper("M-13 -2C-22 -6 -19 -18 -12 -20C-5 -17 -4 -6 -13 -2Z", colour),
    paper("M13 0C4 -4 7 -16 14 -18C21 -15 22 -4 13 0Z", colour),
  ]
for (const [word, { leaf, petals, fruit }] of Object.entries(plants)) {
  const pair: Piece = [
    paper(shift(blade, 0, -16), leaf),
    paper(shift(mirror(blade), 0, -16), tint(leaf, 0.18)),
    pen("M-6 -22L-30 -36M6 -22L30 -36", shade(leaf, 0.8), 3),
  ]
  looks[`${word}_faya`] = [pen("M0 6C2 -4 -1 -12 0 -22", shade(leaf, 0.85), 6), ...pair]
  looks[`${word}_kaihua`] = [
    ...place(pair, 0, 22, 1.15),
    paper("M0 8C-26 -2 -22 -40 0 -54C22 -40 26 -2 0 8Z", leaf),
    pen("M0 2L0 -40", shade(leaf, 0.8), 3),
    ...blossom(petals, -20, -40, 17),
    ...blossom(tint(petals, 0.35), 17, -50, 19),
  ]
  looks[`${word}_jieguo`] = [...place(pair, 0, 18, 1.1), ...fruit]
}

/** Applies a motion to each of the eight plants. `i` offsets it, so that they don't move in step. */
const forEachPlant = (motion: (i: number) => Motion[string]): Motion =>
  Object.fromEntries(places.map((_, i) => [`plant${i}`, motion(i)]))

const SECONDS = 2.8
/** Plants sway in the wind, each with its own phase. */
const sway = (look: string): Motion =>
  forEachPlant(i => {
    const lean = (time: number) => (2.6 * Math.sin(time * 2 * Math.PI + i * 1.1)).toFixed(1)
    const turns = times(5, key => `${(key * SECONDS) / 4} ${lean(key / 4)}`)
    return { show: `0 ${look}`, turn: turns.join(", "), scale: `0 1 1, ${SECONDS / 2} 0.98 1.03, ${SECONDS} 1 1` }
  })
const grow = (from: string, to: string): Motion =>
  forEachPlant(i => {
    const at = (time: number) => (time + i * 0.05).toFixed(2)
    return {
      show: `0 ${from}, ${at(0.3)} ${to}`,
      scale: `0 1 1, ${at(0.05)} 1 1, ${at(0.29)} 1.16 0.5 in, ${at(0.45)} 0.88 1.26 out, ${at(0.6)} 1.06 0.94, ${at(0.74)} 1 1`,
    }
  })

/**
 * Builds the plants of a field. "Qx_tx_<crop>_<stage>_<next>" grows from one stage to the next, "…_chixu" stays in its
 * stage. `crop_seed`, `crop_bloom` and `crop_fruit` are layers; they differ in how they show a fully grown plant.
 */
export function crop(name: string): Doll {
  const last = /fruit/.test(name) ? "jieguo" : "kaihua"
  const motions: Record<string, () => Motion> = {
    idle: () => forEachPlant(() => ({ show: "0 -" })),
    "*": () => sway("baicai_faya"),
  }
  for (const word of Object.keys(plants)) {
    motions[`Qx_tx_${word}_faya_chixu`] = () => sway(`${word}_faya`)
    motions[`Qx_tx_${word}_kaihua_chixu`] = () => sway(`${word}_${last}`)
    motions[`Qx_tx_${word}_faya_kaihua`] = () => grow(`${word}_faya`, `${word}_kaihua`)
    motions[`Qx_tx_${word}_kaihua_jieguo`] = () => grow(`${word}_kaihua`, `${word}_jieguo`)
    for (const level of ["LV1", "LV2", "LV3"]) {
      motions[`Qx_tx_${level}_zhongzi_chixu`] = () => forEachPlant(() => ({ show: `0 ${level}` }))
      motions[`Qx_tx_${level}_${word}_zhongzi_faya`] = () => grow(level, `${word}_faya`)
    }
  }
  return {
    size: 1,
    joints: {
      root: ["", 0, 0],
      ...Object.fromEntries(
        places.map(({ x, y }, i): [string, Doll["joints"][string]] => [`plant${i}`, ["root", x, y]]),
      ),
    },
    slots: places.map(({ size }, i) => ({ name: `plant${i}`, piece: looks.baicai_faya, others: looks, around: size })),
    animations: animationsOf(motions, 1),
  }
}
