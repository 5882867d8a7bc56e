import type { Canvas } from "../brush"

/** How pictures of one kind are painted, whatever atlas or folder they lie in. */
export interface Family {
  /** "<folder>/<name>", as in "icon_equip/broadsword". */
  paths: RegExp
  /** 100 by 100 when not given. */
  size?: [width: number, height: number] | ((match: RegExpExecArray) => [number, number])
  border?: [number, number, number, number]
  bleed?: number
  paint(canvas: Canvas, width: number, height: number, match: RegExpExecArray): void
}
