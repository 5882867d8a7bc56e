import type { Canvas } from "../brush"
import { papers } from "../colours"
import { type Piece, paintPiece } from "../rigs/cuts"

/** How far stickers extend beyond their box, in order to fill more of the background than a flat glyph. */
export const stickerReach = 7
/** Width of the outline around the pieces. */
const outline = 2.6
const shadow = 2

/** Paints a piece in its own colours with an ink outline, scaled to fit the picture. */
export function sticker(canvas: Canvas, width: number, height: number, piece: Piece): void {
  const { left, top, right, bottom } = edgesOf(piece)
  const more = 2 * (stickerReach - outline - shadow)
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

/** Returns the exact bounds of the pieces. Control points of curves can lie outside. */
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

/** Returns a coordinate of a line or Bézier curve at `t`, 0 to 1. */
function along(points: readonly number[], axis: 0 | 1, t: number): number {
  let values = points.filter((_, i) => i % 2 === axis)
  while (values.length > 1) values = values.slice(1).map((value, i) => values[i]! + (value - values[i]!) * t)
  return values[0]!
}
