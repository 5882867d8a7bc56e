import type { Canvas } from "../brush"

/** Paints all pictures whose path matches a pattern, in atlases and as single files. */
export interface Family {
  /** Matches "<folder>/<name>", such as "icon_equip/broadsword". */
  paths: RegExp
  /** Default: 100 by 100. */
  size?: [width: number, height: number] | ((match: RegExpExecArray) => [number, number])
  /** Widths of the edges that aren't stretched: left, top, right, bottom. */
  border?: [number, number, number, number]
  /** How far the picture extends beyond its size on each side, for shadows. */
  bleed?: number
  paint(canvas: Canvas, width: number, height: number, match: RegExpExecArray): void
}
