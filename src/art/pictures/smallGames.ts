import { plate } from "../brush"
import { type Land, lands, layers, paintLayer, paintSky, themeOf } from "../scenery"
import type { Family } from "./Family"

const [WIDTH, HEIGHT] = [584, 120]

/** The list of small games: a strip of the land in which each is played, dark at the side where its name stands. */
export const smallGames: Family[] = [
  {
    paths: /^game_center\/land_(\w+)$/,
    size: [WIDTH, HEIGHT],
    paint(canvas, width, height, [, name]) {
      const theme = themeOf(lands.find(land => land === name) ?? ("meadow" satisfies Land))
      paintSky(canvas, width, height, theme)
      canvas.save()
      canvas.scale(0.5, 0.5)
      for (const layer of layers) {
        canvas.save()
        canvas.translate(0, 176 - layer.above)
        paintLayer(canvas, layer, theme, 0, width * 2)
        canvas.restore()
      }
      canvas.restore()
      canvas.globalAlpha = 0.16
      plate(canvas, 0, 0, width, height, 0, "#3A2E4D")
    },
  },
]
