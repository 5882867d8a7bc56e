/** Draws numbers from 0 to below 1. */
export type Draw = () => number

/** Draws that come out the same each time for the same name. */
export function seededDraw(name: string): Draw {
  let state = 2_166_136_261
  for (let i = 0; i < name.length; i++) state = Math.imul(state ^ name.charCodeAt(i), 16_777_619)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
}

/** A whole number, both ends included. */
export function between(least: number, most: number, draw: Draw = Math.random): number {
  return least + Math.floor(draw() * (most - least + 1))
}

/** What the chances of a fight begin with. */
export function newSeed(): number {
  return between(1, 1_000_000)
}

export function pickOne<T>(list: readonly T[], draw: Draw = Math.random): T {
  return list[between(0, list.length - 1, draw)]!
}

/** One of the entries; twice the weight comes up twice as often. */
export function pickBy<T>(list: readonly T[], weightOf: (entry: T) => number, draw: Draw = Math.random): T {
  let at = draw() * list.reduce((sum, entry) => sum + weightOf(entry), 0)
  for (const entry of list) {
    at -= weightOf(entry)
    if (at < 0) return entry
  }
  return list[0]!
}

/** All of them in any order. */
export function shuffled<T>(list: readonly T[], draw: Draw = Math.random): T[] {
  const rest = [...list]
  return list.map(() => rest.splice(between(0, rest.length - 1, draw), 1)[0]!)
}
