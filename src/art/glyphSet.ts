/** Outlines of 512 by 512, by name. The first screen brings the few it shows, the game all that are in use. */
export const glyphs: Record<string, string> = {}

export function addGlyphs(more: Record<string, string>): void {
  Object.assign(glyphs, more)
}
