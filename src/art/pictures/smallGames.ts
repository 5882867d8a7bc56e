import { at, type Canvas, cut, fill, plate } from "../brush"
import { papers, shade, tint } from "../colours"
import { grow } from "../plants"
import { beastPortrait } from "../rigs/beast"
import { paintPiece } from "../rigs/cuts"
import { type Land, lands, layers, paintCloud, paintLayer, paintLight, paintSky, themeOf } from "../scenery"
import type { Family } from "./Family"

const [WIDTH, HEIGHT] = [584, 120]

/** Rows in the list of minigames: a strip of the game's landscape, darker behind the title. */
export const smallGames: Family[] = [
  {
    paths: /^game_center\/land_(\w+)$/,
    size: [WIDTH, HEIGHT],
    paint(canvas, width, height, [, name]) {
      const land = lands.find(land => land === name) ?? ("meadow" satisfies Land)
      // A landmark would stand behind the title.
      const theme = { ...themeOf(land), hasNoLandmarks: true }
      paintSky(canvas, width, height, theme)
      canvas.save()
      canvas.scale(0.5, 0.5)
      for (const layer of layers) {
        at(canvas, 0, 176 - layer.above, () => paintLayer(canvas, layer, theme, 0, width * 2))
      }
      canvas.restore()
      canvas.globalAlpha = 0.16
      plate(canvas, 0, 0, width, height, 0, papers.ink)
    },
  },
  {
    paths: /^game_hide\/zmc_img_bg0(\d)$/,
    size: [620, 700],
    paint: (canvas, width, height, [, page]) => paintGarden(canvas, width, height, Number(page)),
  },
  {
    // The last frame of an ad's clip. With a second number, the frame at that percentage of the clip.
    paths: /^icon_game_center\/game_center_8_(\d)(?:_(\d+))?$/,
    size: [720, 1172],
    paint: (canvas, width, height, [, clip, percent = 100]) =>
      paintChase(canvas, width, height, Number(clip), Number(percent) / 100),
  },
]

/** Paints the same garden by day, at noon and in the evening, each time with something orange behind the bush. */
function paintGarden(canvas: Canvas, width: number, height: number, page: number): void {
  const land = (["meadow", "forest", "autumn"] as const)[page - 1] ?? "meadow"
  const theme = { ...themeOf(land), hasNoLandmarks: true }
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height, 28)
  canvas.clip()
  paintSky(canvas, width, height, theme)
  at(canvas, page * 60 - 200, 20, () => paintLight(canvas, 720, 260, theme))
  at(canvas, 60 + page * 90, 90, () => paintCloud(canvas, 190, 80, theme, page))
  for (const layer of layers) at(canvas, 0, 390 - layer.above, () => paintLayer(canvas, layer, theme, 34))
  const leaves = theme.leaves
  grow(canvas, "house", papers.coral, 150, 410, 1.5)
  grow(canvas, "tree", leaves, 510, 400, 1.35)
  grow(canvas, "fence", "#C99B6B", 330, 420, 1.1)
  grow(canvas, "sign", "#C99B6B", 90, 600, 1.1)
  at(canvas, 420, 560, () => paintHidden(canvas, page))
  grow(canvas, "bush", shade(leaves, 0.94), 420, 590, 2.1)
  grow(canvas, "bush", leaves, 210, 660, 1.5)
  grow(canvas, "rock", "#B7B2C6", 560, 650, 0.8)
}

/** Paints a fox that runs home behind the bushes and looks back at the end of each clip. */
function paintChase(canvas: Canvas, width: number, height: number, clip: number, progress: number): void {
  const theme = themeOf(clip === 1 ? "meadow" : "autumn")
  const distance = 700 * progress
  paintSky(canvas, width, height, theme)
  at(canvas, 120, 60, () => paintLight(canvas, width, 260, theme))
  at(canvas, 90 - distance * 0.1, 150, () => paintCloud(canvas, 190, 80, theme, clip))
  for (const [i, layer] of layers.entries())
    at(canvas, 0, 560 - layer.above, () => paintLayer(canvas, layer, theme, distance * [0.1, 0.25, 0.6, 1][i]!))
  if (clip > 1) grow(canvas, "house", papers.coral, 1120 - distance, 640, 2.4)
  const leap = Math.abs(Math.sin(progress * 6.5 * Math.PI))
  at(canvas, 180 + 320 * progress, 845 - 45 * leap, () => paintPiece(canvas, beastPortrait("beast_fox")), 2)
  for (let x = -60; x < 1500; x += 130)
    grow(canvas, "bush", shade(theme.leaves, x % 260 ? 0.94 : 1), x - distance, 860, 1.9)
}

/** Paints the orange thing behind the bush. `page` 1 is a pumpkin, 2 a fallen kite, 3 a fox. */
function paintHidden(canvas: Canvas, page: number): void {
  const orange = "#F08A35"
  if (page === 1) {
    cut(canvas, "M-8 -92Q-6 -118 12 -124L20 -116Q8 -108 8 -90Z", papers.go)
    cut(canvas, "M0 -96C70 -112 96 -60 80 0H-80C-96 -60 -70 -112 0 -96Z", orange)
    fill(
      canvas,
      "M-4 -96C-34 -70 -34 -30 -24 0H-34C-48 -40 -44 -80 -4 -96ZM4 -96C34 -70 34 -30 24 0H34C48 -40 44 -80 4 -96Z",
      shade(orange, 0.84),
    )
  } else if (page === 2) {
    cut(canvas, "M30 -150L86 -60L20 20L-30 -70Z", orange)
    fill(canvas, "M30 -150L20 20L-30 -70Z", tint(orange, 0.25))
    cut(canvas, "M-30 -70Q-70 -110 -92 -76L-84 -68Q-64 -92 -34 -60Z", papers.violet)
  } else {
    // Only its ears and its tail are visible.
    at(canvas, -14, 24, () => paintPiece(canvas, beastPortrait("beast_fox")), 1.35)
  }
}
