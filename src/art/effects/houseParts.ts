import { brown, papers, shade } from "../colours"
import { type Cut, mark, oval, type Piece, paper, place } from "../rigs/cuts"
import type { Motion } from "../rigs/motion"
import { star } from "./shapes"

/** A part of a house. It rotates around `joint`. */
export interface Part {
  joint: [x: number, y: number]
  piece: Piece
  alpha?: number
  /** Light or smoke. It is left out while the house is only planned. */
  isAir?: boolean
}

export interface House {
  /** Parts by slot name, from back to front. */
  parts: Record<string, Part>
  motion: Motion
}

export const wood = "#B5794E"
export const darkWood = brown
export const stone = "#B7B2C6"
export const marble = "#D6CFE4"
export const hollow = "#4A3730"

export const fixed = (...piece: Cut[]): Part => ({ joint: [0, 0], piece })
/** A piece that is drawn in place and rotates around `joint`. */
export const hinged = (joint: Part["joint"], ...piece: Cut[]): Part => ({ joint, piece })
/** A piece that is drawn around its own centre and moved to x, y. */
export const placed = (x: number, y: number, piece: Piece): Part => ({ joint: [x, y], piece: place(piece, x, y) })
export const air = (x: number, y: number, piece: Piece): Part => ({ ...placed(x, y, piece), isAir: true })

export const box = (left: number, top: number, right: number, bottom: number) =>
  `M${left} ${top}L${right} ${top}L${right} ${bottom}L${left} ${bottom}Z`
export const arch = (left: number, top: number, right: number, bottom: number) =>
  `M${left} ${bottom}L${left} ${top + 14}C${left} ${top - 4} ${right} ${top - 4} ${right} ${top + 14}L${right} ${bottom}Z`
export const gear = (size: number, colour: string): Piece => [
  paper(star(9, size, size * 0.76), colour),
  mark(oval(0, 0, size * 0.36), shade(colour, 0.7)),
  mark(oval(0, 0, size * 0.2), papers.paper),
]
