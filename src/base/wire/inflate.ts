import { Unzlib, unzlibSync } from "fflate"

/** No message is anywhere near it, unpacked. */
const LONGEST = 1 << 26
/** So few bytes can't get too long when unpacked: nothing is packed tighter than a thousand to one. */
const HARMLESS = LONGEST >> 10

/** Thrown for a few packed bytes that would fill the memory. */
export class TooLong extends RangeError {}

export function inflate(packed: Uint8Array): Uint8Array<ArrayBuffer> {
  if (packed.length <= HARMLESS) return unzlibSync(packed)
  const parts: Uint8Array[] = []
  let length = 0
  const stream = new Unzlib(part => {
    length += part.length
    if (length > LONGEST) throw new TooLong(`a message of more than ${LONGEST} bytes`)
    parts.push(part)
  })
  for (let start = 0; start < packed.length; start += HARMLESS)
    stream.push(packed.subarray(start, start + HARMLESS), start + HARMLESS >= packed.length)
  const whole = new Uint8Array(length)
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}
