/** Reads the size of a picture from the header of its file: PNG, JPEG, GIF or WebP. Returns null for other formats. */
export function pictureSize(bytes: Uint8Array): { width: number; height: number } | null {
  // The bytes may be a section of a larger buffer, so the view needs their offset. It reads
  // big-endian unless told otherwise.
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  // Covers the fixed offsets below, the last of which reads bytes 28 and 29.
  if (bytes.length < 30) return null
  if (data.getUint32(0) === 0x89504e47) return { width: data.getUint32(16), height: data.getUint32(20) }
  if (data.getUint32(0) === 0x47494638) return { width: data.getUint16(6, true), height: data.getUint16(8, true) }
  if (data.getUint32(0) === 0x52494646 && data.getUint32(8) === 0x57454250) return webpSize(data)
  return data.getUint16(0) === 0xffd8 ? jpegSize(data) : null
}

function webpSize(data: DataView): { width: number; height: number } | null {
  const uint24 = (at: number) => data.getUint16(at, true) | (data.getUint8(at + 2) << 16)
  const kind = data.getUint32(12)
  if (kind === 0x56503858) return { width: uint24(24) + 1, height: uint24(27) + 1 }
  if (kind === 0x5650384c) {
    // Two fields of 14 bits, each holding the size minus one: 300 by 200 is stored as 299 and 199.
    const bits = data.getUint32(21, true)
    return { width: (bits & 0x3fff) + 1, height: ((bits >>> 14) & 0x3fff) + 1 }
  }
  return { width: data.getUint16(26, true) & 0x3fff, height: data.getUint16(28, true) & 0x3fff }
}

/** Finds the segment with the frame header. */
function jpegSize(data: DataView): { width: number; height: number } | null {
  // The size ends 9 bytes after the marker starts. A segment's length counts its own two bytes but
  // not the marker: with length 6, the step leads from 2 to 10.
  for (let at = 2; at + 9 <= data.byteLength; at += 2 + data.getUint16(at + 2)) {
    const marker = data.getUint16(at)
    if (marker < 0xff00) return null
    // Three markers within this range don't start a frame.
    const isFrame = marker >= 0xffc0 && marker <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(marker)
    if (isFrame) return { width: data.getUint16(at + 7), height: data.getUint16(at + 5) }
  }
  return null
}
