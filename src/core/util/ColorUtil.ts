/**
 * Turns hex colour texts into channel numbers from 0 to 255, opacity included, and back.
 */
export interface Color {
  r: number
  g: number
  b: number
  a?: number
}

/** Converts colours such as "#FF8000", or "#FF8000FF" with opacity. */
export const ColorUtil = {
  isHex(text: string): boolean {
    return /^#([\da-f]{3}|[\da-f]{6}|[\da-f]{8})$/i.test(text)
  },

  hexToRgba(text: string): Required<Color> | undefined {
    if (!ColorUtil.isHex(text)) return undefined
    // The text "#FF8000" has length 7, so the pair at 7 is missing and opacity becomes 255.
    const pair = (at: number, missing: number) =>
      text.length > at ? Number.parseInt(text.slice(at, at + 2), 16) : missing
    return { r: pair(1, 0), g: pair(3, 0), b: pair(5, 0), a: pair(7, 255) }
  },

  rgbaToHex({ r, g, b, a }: Color): string {
    // An opacity of 0 is still written, as "00".
    const parts = a === undefined ? [r, g, b] : [r, g, b, a]
    return `#${parts
      .map(part => part.toString(16).padStart(2, "0"))
      .join("")
      .toUpperCase()}`
  },
}
