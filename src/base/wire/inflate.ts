import { Unzlib, unzlibSync } from "fflate"

/** No message is anywhere near it, unpacked. */
const MAX_LENGTH = 1 << 26
/** So few bytes can't get too long when unpacked: nothing is packed tighter than a thousand to one. */
const CHUNK = MAX_LENGTH >> 10

/** Thrown for a few packed bytes that would fill the memory. */
export class MessageTooLong extends RangeError {}

export function inflate(packed: Uint8Array): Uint8Array<ArrayBuffer> {
  if (packed.length <= CHUNK) return unzlibSync(packed)
  const parts: Uint8Array[] = []
  let length = 0
  const stream = new Unzlib(part => {
    length += part.length
    if (length > MAX_LENGTH) throw new MessageTooLong(`a message of more than ${MAX_LENGTH} bytes`)
    parts.push(part)
  })
  for (let start = 0; start < packed.length; start += CHUNK)
    stream.push(packed.subarray(start, start + CHUNK), start + CHUNK >= packed.length)
  const whole = new Uint8Array(length)
  let at = 0
  for (const part of parts) {
    whole.set(part, at)
    at += part.length
  }
  return whole
}
