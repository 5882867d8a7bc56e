import { papers, shade, tint } from "./colours"
import { glyphs } from "./glyphSet"

/** Tools for all generated pictures: cut paper with a lip, a light line inside the edge and a soft shadow. */
export type Canvas = CanvasRenderingContext2D

/** How far the shadow of a piece extends beyond it. */
export const shadowReach = 14
/** Height of the lip at the lower edge of a sheet. */
export const lip = 7

/** Paints with one soft shadow below everything that `paint` draws. */
export function lift(canvas: Canvas, paint: () => void, { down = 5, blur = 3, strength = 0.32 } = {}): void {
  // Canvas shadows ignore the scale and mirroring of the transform.
  const scale = Math.abs(canvas.getTransform().a)
  canvas.save()
  canvas.shadowColor = `rgba(58,46,77,${strength})`
  canvas.shadowOffsetY = down * scale
  canvas.shadowBlur = blur * 2 * scale
  paint()
  canvas.restore()
}

/** Paints with x, y as the origin. `turn` is in degrees, clockwise. */
export function at(canvas: Canvas, x: number, y: number, paint: () => void, size = 1, turn = 0): void {
  canvas.save()
  canvas.translate(x, y)
  canvas.rotate((turn * Math.PI) / 180)
  canvas.scale(size, size)
  paint()
  canvas.restore()
}

/** The visible part of the canvas, in the painter's coordinates. Large pictures are painted in bands. */
export interface VisibleArea {
  left: number
  top: number
  right: number
  bottom: number
}

export function visibleArea(canvas: Canvas): VisibleArea {
  const { a, d, e, f } = canvas.getTransform()
  const { width, height } = canvas.canvas
  return { left: -e / a, top: -f / d, right: (width - e) / a, bottom: (height - f) / d }
}

/** Whether a thing at x, y that extends by `reach` is outside the visible part. */
export function isOutside({ left, top, right, bottom }: VisibleArea, x: number, y: number, reach: number): boolean {
  return x < left - reach || x > right + reach || y < top - reach || y > bottom + reach
}

/** Paints a small piece of paper. A string is an SVG path. */
export function cut(canvas: Canvas, path: string | Path2D, colour: string, strength = 0.38): void {
  lift(canvas, () => fill(canvas, path, colour), { down: 3, blur: 2, strength })
}

export function fill(canvas: Canvas, path: string | Path2D, colour: string): void {
  canvas.fillStyle = colour
  canvas.fill(typeof path === "string" ? new Path2D(path) : path)
}

/** Draws a line along an SVG path. */
export function stroke(
  canvas: Canvas,
  path: string,
  colour: string,
  thick: number,
  ends: CanvasLineCap = "round",
): void {
  canvas.strokeStyle = colour
  canvas.lineWidth = thick
  canvas.lineCap = ends
  canvas.lineJoin = "round"
  canvas.stroke(new Path2D(path))
}

export function plate(
  canvas: Canvas,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  colour: string,
): void {
  canvas.fillStyle = colour
  canvas.beginPath()
  canvas.roundRect(x, y, width, height, Math.min(radius, width / 2, height / 2))
  canvas.fill()
}

/** Fills an ellipse. `across` and `up` are its radii. */
export function ellipse(canvas: Canvas, x: number, y: number, across: number, up: number, colour: string): void {
  canvas.fillStyle = colour
  canvas.beginPath()
  canvas.ellipse(x, y, across, up, 0, 0, 7)
  canvas.fill()
}

/** Draws the outline of a rounded rectangle. */
export function border(
  canvas: Canvas,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  colour: string,
  thick = 3,
): void {
  canvas.strokeStyle = colour
  canvas.lineWidth = thick
  canvas.beginPath()
  canvas.roundRect(x, y, width, height, Math.max(0, Math.min(radius, width / 2, height / 2)))
  canvas.stroke()
}

/** Paints a raised sheet of paper. */
export function sheet(
  canvas: Canvas,
  width: number,
  height: number,
  radius: number,
  colour: string,
  lipped = lip,
): void {
  // The lip casts the shadow; the face then covers all but its lower edge.
  lift(canvas, () => plate(canvas, 0, 0, width, height, radius, shade(colour, 0.84)))
  face(canvas, width, height - lipped, radius, colour)
}

/** Paints the face of a sheet without lip and shadow, as in a pressed button. */
export function face(canvas: Canvas, width: number, height: number, radius: number, colour: string): void {
  plate(canvas, 0, 0, width, height, radius, colour)
  canvas.globalAlpha = 0.8
  border(canvas, 2.5, 2.5, width - 5, height - 5, radius - 3, tint(colour, 0.7))
  canvas.globalAlpha = 1
}

/** Paints a recessed area, for lists and figures. */
export function well(canvas: Canvas, width: number, height: number, radius: number, colour: string): void {
  plate(canvas, 0, 0, width, height, radius, colour)
  border(canvas, 1.5, 1.5, width - 3, height - 3, radius - 1, shade(colour, 0.9))
}

/** Paints a round sheet. */
export function token(canvas: Canvas, size: number, colour: string): void {
  const lipped = Math.min(size * 0.06 + 1, 12)
  const radius = (size - lipped) / 2
  const disc = (y: number, colour: string) => ellipse(canvas, size / 2, y, radius, radius, colour)
  lift(canvas, () => disc(radius + lipped, shade(colour, 0.8)))
  disc(radius, colour)
  canvas.strokeStyle = tint(colour, 0.55)
  canvas.lineWidth = 3
  canvas.beginPath()
  canvas.arc(size / 2, radius, radius - 4, 0, 7)
  canvas.stroke()
}

/** Paints a square sheet with a lighter field for a glyph. */
export function slot(canvas: Canvas, size: number, colour: string): void {
  const radius = size * 0.2
  sheet(canvas, size, size, radius, colour)
  plate(canvas, 7, 7, size - 14, size - 20, size * 0.14, tint(colour, 0.36))
}

/** Simple glyphs that the icon set lacks, also 512 by 512. */
export const signs: Readonly<Record<string, string>> = {
  x: bars([112, 112, 400, 400], [400, 112, 112, 400]),
  plus: bars([256, 80, 256, 432], [80, 256, 432, 256]),
  minus: bars([80, 256, 432, 256]),
  tick: bars([72, 272, 200, 400], [200, 400, 440, 130]),
  left: bars([330, 90, 160, 256], [160, 256, 330, 422]),
  right: bars([182, 90, 352, 256], [352, 256, 182, 422]),
  up: bars([90, 330, 256, 160], [256, 160, 422, 330]),
  down: bars([90, 182, 256, 352], [256, 352, 422, 182]),
  star: "M256 44L320 186L476 202L360 306L394 458L256 380L118 458L152 306L36 202L192 186Z",
  dot: "M256 96a160 160 0 1 0 .1 0z",
  "four-leaf-clover": [
    "M264 228c-8-70 10-180 76-180 44 0 56 32 46 58 26-10 58 2 58 46 0 66-110 84-180 76z",
    "M264 244c70-8 180 10 180 76 0 44-32 56-58 46 10 26-2 58-46 58-66 0-84-110-76-180z",
    "M248 244c8 70-10 180-76 180-44 0-56-32-46-58-26 10-58-2-58-46 0-66 110-84 180-76z",
    "M248 228c-70 8-180-10-180-76 0-44 32-56 58-46-10-26 2-58 46-58 66 0 84 110 76 180z",
    "M266 236c4 90 14 160 54 222l-28 18c-36-60-50-140-50-240z",
  ].join(""),
}

/** Returns outlines of thick strokes with round ends. */
function bars(...strokes: [number, number, number, number][]): string {
  const half = 46
  return strokes
    .map(([x1, y1, x2, y2]) => {
      const length = Math.hypot(x2 - x1, y2 - y1)
      const [x, y] = [((y1 - y2) / length) * half, ((x2 - x1) / length) * half]
      return `M${x1 + x} ${y1 + y}A${half} ${half} 0 0 1 ${x1 - x} ${y1 - y}L${x2 - x} ${y2 - y}A${half} ${half} 0 0 1 ${x2 + x} ${y2 + y}Z`
    })
    .join("")
}

/** Paints a glyph, centred at x, y. `cut` is the strength of its shadow. */
export function glyph(canvas: Canvas, name: string, x: number, y: number, size: number, colour: string, cut = 0): void {
  const path = new Path2D(signs[name] ?? glyphs[name] ?? signs.dot)
  at(canvas, x - size / 2, y - size / 2, () => {
    canvas.scale(size / 512, size / 512)
    if (cut)
      at(canvas, 0, 18, () => {
        canvas.globalAlpha = cut
        fill(canvas, path, papers.ink)
      })
    fill(canvas, path, colour)
  })
}

/** Baseline offset as a share of the font size. Browsers differ in how they place `textBaseline = "middle"`. */
const middle = 0.305

/** Paints one line of text, centred at x, y, with an optional outline. */
export function write(
  canvas: Canvas,
  text: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  outline = "",
  thick = 5,
): void {
  canvas.font = `600 ${size}px Fredoka, sans-serif`
  canvas.textAlign = "center"
  const foot = y + middle * size
  if (outline) {
    canvas.lineJoin = "round"
    canvas.lineWidth = thick
    canvas.strokeStyle = outline
    canvas.strokeText(text, x, foot)
  }
  canvas.fillStyle = colour
  canvas.fillText(text, x, foot)
}
