import { colourOf, inks, outlineOn, type Paper, papers, toNumber } from "../../art/colours"

/** A colour scheme: the name of a paper, or a quality of goods such as `q5`. */
export type Look = Paper | `q${number}`

/** Paths of pictures that `src/art` generates. */
export const sheetOf = (look: Look, radius: number) => `kit/sheet-${radius}/${look}`
export const footOf = (look: Look, radius: number) => `kit/foot-${radius}/${look}`
export const pressedOf = (look: Look, radius: number) => `kit/pressed-${radius}/${look}`
export const wellOf = (look: Look, radius: number) => `kit/well-${radius}/${look}`
export const plainOf = (look: Look, radius: number) => `kit/plain-${radius}/${look}`
export const tokenOf = (look: Look, size: number, glyph = "") => `kit/token-${size}/${look}${glyph && `/${glyph}`}`
export const glyphOf = (glyph: string, size: number, colour = "white") => `kit/glyph-${size}/${colour}/${glyph}`
/** The grey version of a picture, for disabled controls. */
export const greyOf = (picture: string) => picture.replace(/^(kit\/(?:sheet|token)-\d+\/)\w+/, "$1disabled")

/** A colour for text: one of the inks, a paper, or 0xRRGGBB. */
export type Ink = keyof typeof inks | Look | number

export function inkOf(ink: Ink): number {
  if (typeof ink === "number") return ink
  return toNumber(ink in inks ? inks[ink as keyof typeof inks] : colourOf(ink))
}

/** The text style for a background: white with an outline in a darker shade, or plain dark text on light paper. */
export function textOn(look: Look): { color: number; outlineColor?: number; outlineWidth?: number } {
  const light: readonly string[] = [papers.paper, papers.white, papers.inset, papers.read]
  const paper = colourOf(look)
  if (light.includes(paper)) return { color: toNumber(papers.ink) }
  return { color: 0xffffff, outlineColor: toNumber(look === "ink" ? papers.ink : outlineOn(paper)), outlineWidth: 2.5 }
}
