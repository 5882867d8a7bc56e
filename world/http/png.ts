/*
 * Builds a PNG file byte by byte: `portrait` paints raw rows of pixels, zlib compresses them, and
 * `chunk` frames each section with its length and checksum. The same name and size give the same
 * picture.
 */
import { deflateSync } from "node:zlib"

/** A square portrait made from a name: one colour, a lighter round face. Stands for players' photos. */
export function portrait(name: string, size = 128): Buffer {
  const hue = [...name].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) % 360, 7)
  const back = rgb(hue, 0.55)
  const face = rgb((hue + 30) % 360, 0.8)
  // Each row starts with an extra byte. It stays 0, PNG's mark for an unfiltered row, hence the `+
  // 1` in the offsets.
  const rows = Buffer.alloc(size * (size * 3 + 1))
  for (let y = 0; y < size; y++)
    for (let x = 0; x < size; x++) {
      const inside =
        Math.hypot(x - size / 2, y - size * 0.45) < size * 0.28 || Math.hypot(x - size / 2, y - size) < size * 0.36
      rows.set(inside ? face : back, y * (size * 3 + 1) + 1 + x * 3)
    }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(size, 0)
  header.writeUInt32BE(size, 4)
  header.set([8, 2, 0, 0, 0], 8)
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
  return Buffer.concat([
    signature,
    chunk("IHDR", header),
    chunk("IDAT", deflateSync(rows)),
    chunk("IEND", Buffer.alloc(0)),
  ])
}

function rgb(hue: number, light: number): number[] {
  // Channels stay within 0 to 255 only for a light from 0.2 to 0.8: hue 0 with 0.8 gives 255, 153,
  // 153.
  return [0, 8, 4].map(n => {
    const k = (n + hue / 30) % 12
    return Math.round(255 * (light - 0.2 * Math.max(-1, Math.min(k - 3, 9 - k, 1))))
  })
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, "latin1"), data])
  const whole = Buffer.alloc(body.length + 8)
  whole.writeUInt32BE(data.length, 0)
  whole.set(body, 4)
  // The checksum covers type and data, but not the length.
  whole.writeUInt32BE(crc32(body), body.length + 4)
  return whole
}

function crc32(bytes: Buffer): number {
  let crc = ~0
  for (const byte of bytes) {
    crc ^= byte
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0)
  }
  // `~` gives a signed number, and `writeUInt32BE` throws on negative ones.
  return ~crc >>> 0
}
