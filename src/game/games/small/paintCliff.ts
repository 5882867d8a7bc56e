/*
 * Draws a block of earth in layers: a shadowed back, a lighter face, rows of stones, then the
 * grass with its scalloped lower edge.
 */
import { type Canvas, cut, lift, plate } from "../../../art/brush"
import { shade, tint } from "../../../art/colours"
import type { Rect } from "./rects"

const EARTH = "#B07B4F"
const GRASS = "#7CC069"

/** Paints earth with grass on its top edge, down to `depth` below the top. */
export function paintCliff(canvas: Canvas, { x, y, width, height }: Rect, depth: number): void {
  // Flips the y axis, as the canvas counts downwards: `y` 100 with `height` 50 gives -150.
  const top = -y - height
  lift(canvas, () => plate(canvas, x, top, width, depth, 18, shade(EARTH, 0.82)), { down: 6, blur: 6 })
  plate(canvas, x, top, width - 8, depth, 18, EARTH)
  for (let row = 0; row * 62 + 60 < depth; row++)
    for (let at = x + 34 + (row % 2) * 40; at < x + width - 40; at += 92)
      plate(canvas, at, top + 56 + row * 62, 34, 14, 7, row % 2 ? shade(EARTH, 0.9) : tint(EARTH, 0.16))
  let edge = `M${x - 6} ${top + 10}Q${x - 6} ${top} ${x + 8} ${top}H${x + width - 8}Q${x + width + 6} ${top} ${x + width + 6} ${top + 10}`
  // Scallops run from right to left; the clamp ends the last one at the left edge.
  for (let at = x + width + 6; at > x - 5; at -= 32)
    edge += `Q${at - 8} ${top + 38} ${Math.max(at - 32, x - 6)} ${top + 18}`
  cut(canvas, `${edge}Z`, GRASS)
  plate(canvas, x + 12, top + 4, width - 24, 5, 3, tint(GRASS, 0.45))
}
