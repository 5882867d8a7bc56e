/** Names of the monsters' skeletons. */
const figures = [
  "beast_ghost",
  "beast_bat",
  "beast_crow",
  "beast_spider",
  "beast_imp",
  "beast_pumpkin",
  "beast_mushroom",
]
/** The hit points of each monster, by chapter of the match-3 game. */
const strengths = [6, 8, 10, 12, 14, 17, 20]
const CELLS = 36
/** The number of cells in a row. */
const SIDE = 6
/** The number of different beads. */
const BEADS = 5
/** The number of monsters per chapter. */
const MONSTERS = 4

/** The beads with which a chapter begins: the same for all players, and without runs of three. */
function beadsOf(chapter: number): number[] {
  const beads: number[] = []
  let seed = chapter * 7919
  for (let cell = 0; cell < CELLS; cell++) {
    const isRun = (bead: number) =>
      (cell % SIDE > 1 && beads[cell - 1] === bead && beads[cell - 2] === bead) ||
      (beads[cell - SIDE] === bead && beads[cell - 2 * SIDE] === bead)
    let bead = 0
    do {
      seed = (seed * 16_807) % 2_147_483_647
      bead = 1 + (seed % BEADS)
    } while (isRun(bead))
    beads.push(bead)
  }
  return beads
}

const idOf = (chapter: number, place: number) => 10 * chapter + place

export const chapters = strengths.map((strength, i) => ({
  chapter_id: i + 1,
  monster: [1, 2, 3, 4].map(place => idOf(i + 1, place)),
  initial_bead: beadsOf(i + 1),
  open_day: i + 1,
  limit: Math.round(1.4 * strength),
  star_step: [0.8, 1, 1.2].map(share => Math.round(share * strength)),
}))

export const monsters = strengths.flatMap((monster_hp, i) =>
  Array.from({ length: MONSTERS }, (_, place) => ({
    monster_id: idOf(i + 1, place + 1),
    spine: figures[(i + place * 2) % figures.length],
    monster_hp,
    scale: 11_000,
  })),
)
