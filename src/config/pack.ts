import { ByteArray } from "../base/ByteArray"
import type { Cell } from "./columns"

/**
 * The packed table file, which holds many tables in one download: a checksum, the number of entries, then for each
 * entry its name, its length and its compressed and scrambled rows. The build writes it. The game and the world read
 * it.
 */

export type Cells = readonly Cell[]
type Bytes = Uint8Array<ArrayBuffer>

/** Each byte is stored as the complement of its XOR with this number. */
const SCRAMBLE = 0x5a

export function writePack(entries: readonly (readonly [name: string, data: Bytes])[]): Bytes {
  const pack = new ByteArray()
  pack.writeShort(0)
  pack.writeShort(entries.length)
  for (const [name, data] of entries) {
    pack.writeString(name)
    pack.writeInt(data.length)
    pack.writeBytes(data)
  }
  pack.position = 0
  pack.writeShort(checksum(pack.bytes))
  return pack.bytes
}

/** Returns the packed entries by name. Throws an error if the file is damaged or incomplete. */
export function readPack(bytes: Bytes): Map<string, Bytes> {
  const pack = new ByteArray(bytes)
  if (bytes.length < 4 || pack.readShort() !== checksum(bytes)) throw new Error("the table file is damaged")
  const entries = new Map<string, Bytes>()
  for (let count = pack.readShort(); count > 0; count--) {
    const name = pack.readString()
    const size = pack.readInt()
    entries.set(name, bytes.subarray(pack.position, pack.position + size))
    pack.position += size
  }
  return entries
}

export function writeRows(rows: readonly Cells[]): Bytes {
  const data = new ByteArray()
  data.writeInt(rows.length)
  for (const row of rows) data.writeString(JSON.stringify(row))
  data.compress()
  return scramble(data.bytes)
}

export function readRows(data: Bytes): Cells[] {
  const rows = new ByteArray(scramble(data))
  rows.uncompress()
  return parse(rows)
}

const textOf = new TextDecoder()

/**
 * Each row is stored as its length and a JSON text. Overwriting the lengths with commas and spaces turns all rows into
 * one JSON text, which is parsed many times faster.
 */
function parse(rows: ByteArray): Cells[] {
  const { bytes } = rows
  const count = rows.readInt()
  if (!count) return []
  for (let i = 0; i < count; i++) {
    const start = rows.position
    const length = rows.readInt()
    bytes.fill(BLANK, start, start + 4)
    bytes[start] = i ? COMMA : OPEN
    rows.position += length
  }
  return JSON.parse(`${textOf.decode(bytes.subarray(4))}]`)
}

const BLANK = 0x20
const COMMA = 0x2c
const OPEN = 0x5b

/** Returns a scrambled copy. Scrambling twice restores the bytes. */
function scramble(bytes: Bytes): Bytes {
  // Four bytes at a time.
  const words = new Uint32Array(Math.ceil(bytes.length / 4))
  const copy = new Uint8Array(words.buffer, 0, bytes.length)
  copy.set(bytes)
  const mask = ~(SCRAMBLE * 0x01010101)
  for (let i = 0; i < words.length; i++) words[i]! ^= mask
  return copy
}

/** Returns the checksum of all bytes after the first two, as a signed 16-bit number. */
function checksum(bytes: Bytes): number {
  let low = 1
  let high = 0
  for (let i = 2; i < bytes.length; ) {
    const end = Math.min(i + 5000, bytes.length)
    while (i < end) high += low += bytes[i++]!
    low %= 251
    high %= 241
  }
  return (((high << 8) | low) << 16) >> 16
}
