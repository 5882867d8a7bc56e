import { type Canvas, plate } from "../brush"
import { type Land, layers, paintLayer, paintLight, paintSky, themeOf } from "../scenery"
import type { Family } from "./Family"

/** A strip of a land with round corners; its horizon lies so far down. */
function paintStrip(canvas: Canvas, width: number, height: number, land: Land, horizon: number, scale: number): void {
  const theme = themeOf(land)
  plate(canvas, 0, 0, width, height, 24, theme.ground[0])
  canvas.save()
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height, 24)
  canvas.clip()
  paintSky(canvas, width, horizon + 60, theme)
  paintLight(canvas, width, horizon, theme)
  for (const layer of layers) {
    canvas.save()
    canvas.translate(0, horizon - layer.above * scale)
    canvas.scale(scale, scale)
    paintLayer(canvas, layer, theme, 0, width / scale)
    canvas.restore()
  }
  canvas.restore()
}

/** What events are known by: strips of their lands, and the things that stand in them. */
export const festival: Family[] = [
  {
    paths: /^festival\/banner_(\w+)$/,
    size: [632, 128],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 118, 0.4),
  },
  {
    paths: /^festival\/poster_(\w+)$/,
    size: [592, 420],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 330, 0.8),
  },
]
