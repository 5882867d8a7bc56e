/** Outlines of glyphs by name, 512 by 512. The boot screen adds those that it shows, the game adds all others. */
export const glyphs: Record<string, string> = {}

export function addGlyphs(more: Record<string, string>): void {
  Object.assign(glyphs, more)
}
