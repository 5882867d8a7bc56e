/** Draws numbers from 0 to below 1. */
export type Draw = () => number

/** Draws that come out the same each time for the same name. */
export function fateOf(name: string): Draw {
  let state = 2_166_136_261
  for (let i = 0; i < name.length; i++) state = Math.imul(state ^ name.charCodeAt(i), 16_777_619)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
}

export function pickOne<T>(list: readonly T[], draw: Draw): T {
  return list[Math.floor(draw() * list.length)]!
}
