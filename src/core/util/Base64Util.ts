/** A function call can only take a limited number of arguments. */
const CHUNK = 0x8000

/** Base64 for texts. Like the publisher's services, it encodes each UTF-16 unit separately in up to three bytes. */
export const Base64Util = {
  encodeString(text: string): string {
    const bytes: number[] = []
    for (const unit of codesOf(text.replaceAll("\r\n", "\n"))) {
      if (unit < 0x80) bytes.push(unit)
      else if (unit < 0x800) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 63))
      else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 63), 0x80 | (unit & 63))
    }
    return btoa(textOf(bytes))
  },

  encodeBytes(bytes: Uint8Array): string {
    return btoa(textOf(bytes))
  },

  /** Ignores characters that aren't part of base64. */
  decodeString(text: string): string {
    const bytes = codesOf(atob(text.replace(/[^A-Za-z0-9+/]/g, "")))
    const letters: number[] = []
    for (let i = 0; i < bytes.length; ) {
      const first = bytes[i++]!
      const next = () => (bytes[i++] ?? 0) & 63
      if (first < 0x80) letters.push(first)
      else if (first < 0xe0) letters.push(((first & 31) << 6) | next())
      else letters.push(((first & 15) << 12) | (next() << 6) | next())
    }
    return textOf(letters)
  },

  /** Returns the content of a data URL, or undefined outside of browsers. */
  base64ToBlob(dataUrl: string): Blob | undefined {
    if (typeof document === "undefined") return undefined
    const [head = "", data = ""] = dataUrl.split(",")
    const type = /^data:([^;]*)/.exec(head)?.[1] ?? ""
    return new Blob([Uint8Array.from(codesOf(atob(data)))], { type })
  },
}

function codesOf(text: string): number[] {
  return Array.from({ length: text.length }, (_, i) => text.charCodeAt(i))
}

function textOf(codes: readonly number[] | Uint8Array): string {
  let text = ""
  for (let i = 0; i < codes.length; i += CHUNK) text += String.fromCharCode(...codes.slice(i, i + CHUNK))
  return text
}
