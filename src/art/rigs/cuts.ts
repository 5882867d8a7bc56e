import { getOrAdd } from "../../base/getOrAdd"
import { SpriteFrame } from "../../engine/assets/Asset"
import { lift } from "../brush"

/** One shape of a piece. Paths may only use absolute M, L, C, Q and Z. */
export interface Cut {
  d: string
  fill?: string
  line?: string
  thick?: number
  /** A separate sheet with a shadow, not a mark on the sheet below. */
  lifted?: boolean
}

/** Shapes that move together: sheets and the marks on them, from back to front. */
export type Piece = readonly Cut[]

export const paper = (d: string, fill: string): Cut => ({ d, fill, lifted: true })
export const mark = (d: string, fill: string): Cut => ({ d, fill })
export const pen = (d: string, line: string, thick = 3): Cut => ({ d, line, thick })

export function oval(x: number, y: number, width: number, height = width): string {
  const [a, b] = [width * 0.5523, height * 0.5523]
  return `M${x - width} ${y}C${x - width} ${y - b} ${x - a} ${y - height} ${x} ${y - height}C${x + a} ${y - height} ${x + width} ${y - b} ${x + width} ${y}C${x + width} ${y + b} ${x + a} ${y + height} ${x} ${y + height}C${x - a} ${y + height} ${x - width} ${y + b} ${x - width} ${y}Z`
}

/** Mirrors a shape horizontally at x. */
export const mirror = (d: string, at = 0) => mapPoints(d, (x, y) => [2 * at - x, y])

/** Returns the shape and its reflection. */
export const withMirrored = (d: string, at = 0) => d + mirror(d, at)

export const shift = (d: string, across: number, down: number) => mapPoints(d, (x, y) => [x + across, y + down])

/** Moves and scales a piece. */
export const place = (piece: Piece, across: number, down: number, size = 1): Piece =>
  piece.map(cut => ({
    ...cut,
    d: mapPoints(cut.d, (x, y) => [x * size + across, y * size + down]),
    ...(cut.thick && { thick: cut.thick * size }),
  }))

/** Rotates a piece clockwise around the origin, in degrees. */
export function turn(piece: Piece, degrees: number): Piece {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)]
  return piece.map(cut => ({ ...cut, d: mapPoints(cut.d, (x, y) => [x * cos - y * sin, x * sin + y * cos]) }))
}

/** Moves all points of a shape. */
export function mapPoints(d: string, move: (x: number, y: number) => [number, number]): string {
  return d.replace(/(-?[\d.]+)\s+(-?[\d.]+)/g, (_, x, y) =>
    move(Number(x), Number(y))
      .map(value => +value.toFixed(2))
      .join(" "),
  )
}

export interface Box {
  left: number
  top: number
  width: number
  height: number
}

const boxes = new WeakMap<Piece, Box>()

/** Returns the bounds of a piece without its shadows, rounded outwards to integers. */
export function boxOf(piece: Piece): Box {
  return getOrAdd(boxes, piece, () => measure(piece))
}

function measure(piece: Piece): Box {
  let [left, top, right, bottom] = [1e9, 1e9, -1e9, -1e9]
  for (const { d, thick = 0, line } of piece) {
    const around = line ? thick / 2 : 0
    const numbers = d.match(/-?(?:\d+\.?\d*|\.\d+)/g)!.map(Number)
    for (let i = 0; i < numbers.length; i += 2) {
      left = Math.min(left, numbers[i]! - around)
      right = Math.max(right, numbers[i]! + around)
      top = Math.min(top, numbers[i + 1]! - around)
      bottom = Math.max(bottom, numbers[i + 1]! + around)
    }
  }
  left = Math.floor(left)
  top = Math.floor(top)
  return { left, top, width: Math.ceil(right) - left, height: Math.ceil(bottom) - top }
}

/** How far shadows extend beyond a piece. */
const bleed = 8
const frames = new Map<string, SpriteFrame>()

/** Returns the picture of a piece. Equal pieces share one picture. `detail` is the number of pixels per unit. */
export function frameOf(piece: Piece, detail = 1): SpriteFrame {
  const key = `${detail}${JSON.stringify(piece)}`
  let frame = frames.get(key)
  if (!frame) {
    const { left, top, width, height } = boxOf(piece)
    const paint = (canvas: CanvasRenderingContext2D) => {
      canvas.scale(detail, detail)
      canvas.translate(-left, -top)
      paintPiece(canvas, piece)
    }
    frame = new SpriteFrame(`cut/${frames.size}`, width * detail, height * detail, { paint }, null, bleed * detail)
    frames.set(key, frame)
  }
  return frame
}

export function paintPiece(canvas: CanvasRenderingContext2D, piece: Piece): void {
  canvas.lineCap = canvas.lineJoin = "round"
  for (const { d, fill, line, thick = 3, lifted } of piece) {
    const path = new Path2D(d)
    const draw = () => {
      if (fill) {
        canvas.fillStyle = fill
        canvas.fill(path)
      }
      if (line) {
        canvas.strokeStyle = line
        canvas.lineWidth = thick
        canvas.stroke(path)
      }
    }
    if (lifted) lift(canvas, draw, { down: 2.5, blur: 1.6, strength: 0.36 })
    else draw()
  }
}
