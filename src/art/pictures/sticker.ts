import type { Canvas } from "../brush"
import { papers } from "../colours"
import { type Piece, paintPiece } from "../rigs/cuts"

/** How far stickers reach beyond their box: more of the paper below them is filled than by a flat sign. */
export const beyond = 7
/** How far the outline reaches beyond the papers. */
const outline = 2.6
const shadow = 2

/** A figure or a thing in its own colours, outlined in ink and as large as its picture allows, on whatever paper lies below. */
export function sticker(canvas: Canvas, width: number, height: number, piece: Piece): void {
  const { left, top, right, bottom } = edgesOf(piece)
  const more = 2 * (beyond - outline - shadow)
  const scale = Math.min((width + more) / (right - left), (height + more) / (bottom - top))
  canvas.translate(width / 2, height / 2 - shadow)
  canvas.scale(scale, scale)
  canvas.translate(-(left + right) / 2, -(top + bottom) / 2)
  canvas.lineCap = canvas.lineJoin = "round"
  canvas.strokeStyle = papers.ink
  for (const { d, line, thick = 3, lifted } of piece) {
    if (!lifted && !line) continue
    canvas.lineWidth = (2 * outline) / scale + (line ? thick : 0)
    canvas.stroke(new Path2D(d))
  }
  paintPiece(canvas, piece)
}

/** Where the papers end. Points that only bend a curve lie farther out. */
function edgesOf(piece: Piece) {
  let [left, top, right, bottom] = [1e9, 1e9, -1e9, -1e9]
  const reach = (x: number, y: number, around: number) => {
    left = Math.min(left, x - around)
    right = Math.max(right, x + around)
    top = Math.min(top, y - around)
    bottom = Math.max(bottom, y + around)
  }
  for (const { d, line, thick = 3 } of piece) {
    const half = line ? thick / 2 : 0
    let [x, y] = [0, 0]
    for (const [, command, numbers] of d.matchAll(/([MLCQ])([^A-Z]*)/g)) {
      const values = numbers!.match(/-?[\d.]+/g)!.map(Number)
      const step = command === "C" ? 6 : command === "Q" ? 4 : 2
      for (let i = 0; i < values.length; i += step) {
        const points = [x, y, ...values.slice(i, i + step)]
        for (const t of step === 2 ? [1] : [0.2, 0.35, 0.5, 0.65, 0.8, 1])
          reach(along(points, 0, t), along(points, 1, t), half)
        ;[x, y] = points.slice(-2) as [number, number]
      }
    }
  }
  return { left, top, right, bottom }
}

/** One coordinate of a line or a curve at `t` of its way. */
function along(points: readonly number[], axis: 0 | 1, t: number): number {
  let values = points.filter((_, i) => i % 2 === axis)
  while (values.length > 1) values = values.slice(1).map((value, i) => values[i]! + (value - values[i]!) * t)
  return values[0]!
}
