/** Outlines of glyphs by name, 512 by 512. The first screen adds the few that it shows, the game adds all others. */
export const glyphs: Record<string, string> = {}

export function addGlyphs(more: Record<string, string>): void {
  Object.assign(glyphs, more)
}
