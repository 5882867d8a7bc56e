/**
 * Hides message bodies from a casual look. The table is part of the game server's build: both ends must hold the same
 * 256 values. Done twice, the body is plain again.
 */
export function scramble(id: number, body: Uint8Array): void {
  let index = id & 255
  for (let i = 0; i < body.length; i++) {
    body[i]! ^= table[index]!
    index = (index + 1) & 255
  }
}

const table = makeTable()

function makeTable(): Uint8Array {
  const values = new Uint8Array(256)
  let state = 0x51ed270b
  for (let i = 0; i < 256; i++) {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    values[i] = state >>> 24
  }
  return values
}
