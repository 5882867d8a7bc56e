/** Returns a random number from 0 to below 1. */
export type Draw = () => number

/** Creates a random generator that always returns the same sequence for the same name. */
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

/** Returns a random integer, both ends included. */
export function between(min: number, max: number, draw: Draw = Math.random): number {
  return min + Math.floor(draw() * (max - min + 1))
}

/** Returns a seed for the random numbers of a fight. */
export function newSeed(): number {
  return between(1, 1_000_000)
}

export function pickOne<T>(list: readonly T[], draw: Draw = Math.random): T {
  return list[between(0, list.length - 1, draw)]!
}

/** Returns a random entry. The probability is proportional to the weight. */
export function pickBy<T>(list: readonly T[], weightOf: (entry: T) => number, draw: Draw = Math.random): T {
  let at = draw() * list.reduce((sum, entry) => sum + weightOf(entry), 0)
  for (const entry of list) {
    at -= weightOf(entry)
    if (at < 0) return entry
  }
  return list[0]!
}

/** Returns the entries in random order. */
export function shuffled<T>(list: readonly T[], draw: Draw = Math.random): T[] {
  const rest = [...list]
  return list.map(() => rest.splice(between(0, rest.length - 1, draw), 1)[0]!)
}
