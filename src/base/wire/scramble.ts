/**
 * Obfuscates a message body in place. Calling it again restores the body. Client and server must use the same table of
 * 256 values.
 */
export function scramble(id: number, body: Uint8Array): void {
  const fours = body.length & ~3
  let i = 0
  // All messages pass through here. Four bytes per iteration take half the time.
  for (; i < fours; i += 4) {
    const at = (id + i) & 255
    body[i]! ^= table[at]!
    body[i + 1]! ^= table[at + 1]!
    body[i + 2]! ^= table[at + 2]!
    body[i + 3]! ^= table[at + 3]!
  }
  for (; i < body.length; i++) body[i]! ^= table[(id + i) & 255]!
}

/** 256 values, followed by the first three again, because `scramble` reads four at a time. */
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
