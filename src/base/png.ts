/*
 * Builds a PNG in memory. encodePng puts a filter byte before each row of pixels, compresses all
 * rows as one zlib stream and joins the signature with three chunks. chunk frames its data with
 * length, name and checksum, all numbers big-endian.
 */
import { zlibSync } from "fflate"

const SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10]
/** 8 bits per channel, RGBA, default compression and filters, not interlaced. */
const FORMAT = [8, 6, 0, 0, 0]

/** Encodes RGBA pixels as a PNG file. */
export function encodePng(width: number, height: number, pixels: Uint8Array): Uint8Array<ArrayBuffer> {
  const row = width * 4
  // Each row starts with a filter type. 0 means no filter.
  const rows = new Uint8Array((row + 1) * height)
  // With width 2, row 1 is copied from bytes 8–15 to 10–17. Byte 9 keeps its initial 0 as the
  // filter type.
  for (let y = 0; y < height; y++) rows.set(pixels.subarray(y * row, (y + 1) * row), y * (row + 1) + 1)
  const parts = [
    Uint8Array.from(SIGNATURE),
    chunk("IHDR", Uint8Array.from([...bytesOf(width), ...bytesOf(height), ...FORMAT])),
    chunk("IDAT", zlibSync(rows)),
    chunk("IEND", new Uint8Array()),
  ]
  const file = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0))
  let at = 0
  for (const part of parts) {
    file.set(part, at)
    at += part.length
  }
  return file
}

function chunk(name: string, data: Uint8Array): Uint8Array {
  const named = Uint8Array.from([...name].map(letter => letter.charCodeAt(0)))
  const whole = new Uint8Array(data.length + 12)
  whole.set(bytesOf(data.length))
  whole.set(named, 4)
  whole.set(data, 8)
  // The checksum covers the name and the data, but not the length before them.
  whole.set(bytesOf(crc32(whole.subarray(4, data.length + 8))), data.length + 8)
  return whole
}

function bytesOf(value: number): number[] {
  return [24, 16, 8, 0].map(shift => (value >>> shift) & 255)
}

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let rest = byte
  for (let bit = 0; bit < 8; bit++) rest = rest & 1 ? (rest >>> 1) ^ 0xedb88320 : rest >>> 1
  return rest
})

function crc32(bytes: Uint8Array): number {
  let rest = -1
  for (const byte of bytes) rest = crcTable[(rest ^ byte) & 255]! ^ (rest >>> 8)
  // The shift makes the result unsigned.
  return ~rest >>> 0
}
