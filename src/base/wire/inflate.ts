import { Unzlib, unzlibSync } from "fflate"

/** The maximum size of a decompressed message, in bytes. Real messages are much smaller. */
const MAX_LENGTH = 1 << 26
/** Data of this size can't exceed the maximum, because the compression ratio is at most about 1000. */
const CHUNK = MAX_LENGTH >> 10

/** Thrown for messages that would use too much memory when decompressed. */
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
