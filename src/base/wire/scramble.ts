/**
 * Hides message bodies from a casual look. The table is part of the game server's build: both ends must hold the same
 * 256 values. Done twice, the body is plain again.
 */
export function scramble(id: number, body: Uint8Array): void {
  const fours = body.length & ~3
  let i = 0
  // Every byte of the game's traffic passes here; four a turn take half the time.
  for (; i < fours; i += 4) {
    const at = (id + i) & 255
    body[i]! ^= table[at]!
    body[i + 1]! ^= table[at + 1]!
    body[i + 2]! ^= table[at + 2]!
    body[i + 3]! ^= table[at + 3]!
  }
  for (; i < body.length; i++) body[i]! ^= table[(id + i) & 255]!
}

/** The 256 values, and the first ones again for those who read on beyond the end. */
const table = makeTable()

function makeTable(): Uint8Array {
  const values = new Uint8Array(256 + 3)
  let state = 0x51ed270b
  for (let i = 0; i < 256; i++) {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    values[i] = state >>> 24
  }
  values.copyWithin(256, 0, 3)
  return values
}
