/*
 * Registers and paints the stage and the gift. The stage is built from back to front: sky, light,
 * clouds, scenery, water, then the two cliffs and the flag. Cliffs and flag take their places from
 * `track`, the source of the nodes used for collisions, so what the player sees agrees with what
 * the game checks.
 */
import { type Canvas, cut, fill } from "../../../../art/brush"
import { papers, shade, tint } from "../../../../art/colours"
import { layers, paintCloud, paintLayer, paintLight, paintSky, themeOf } from "../../../../art/scenery"
import { paintCliff } from "../paintCliff"
import { registerPictures } from "../registerPictures"
import { track } from "./track"

/** Size of the background. `top` is the y position of its upper edge. */
export const stage = { width: 680, height: 720, top: 400 }

registerPictures("jumping", {
  stage: [stage.width, stage.height, paintStage],
  gift: [300, 200, paintGift],
})

function paintStage(canvas: Canvas): void {
  const { width, height, top } = stage
  const theme = themeOf("meadow")
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height, 28)
  // Cuts everything painted from here on to the rounded corners.
  canvas.clip()
  paintSky(canvas, width, height, theme)
  // Both the text above and the gift leave the sun and the clouds uncovered.
  paintLight(canvas, width, 324, theme)
  for (const [kind, x] of [16, 478].entries()) {
    canvas.save()
    canvas.translate(x, 150 + kind * 58)
    paintCloud(canvas, 190, 80, theme, kind)
    canvas.restore()
  }
  for (const layer of layers.slice(0, -1)) {
    canvas.save()
    canvas.translate(0, top + 90 - layer.above)
    paintLayer(canvas, layer, theme, 0)
    canvas.restore()
  }
  // Puts the origin at the middle of the track, with y = 0 on the surface of the ground, 400 below
  // the upper edge.
  canvas.translate(width / 2, top)
  paintWater(canvas)
  paintCliff(canvas, track.ground1, height)
  paintCliff(canvas, track.ground2, height)
  paintFlag(canvas, track.gdEnd.x + 12)
}

function paintWater(canvas: Canvas): void {
  for (const [y, colour] of [
    [110, "#7CCBE8"],
    [176, "#5DB2DA"],
    [246, "#4698C8"],
  ] as const) {
    let wave = `M-360 ${y}`
    // Fifteen waves of 48 units run from -360 to 360, past the stage's edges at 340 on both sides.
    // Each later band lies lower and covers the bottom of the one before.
    for (let x = -360; x < 360; x += 48) wave += `q12 -14 24 0q12 14 24 0`
    cut(canvas, `${wave}V400H-360Z`, colour)
  }
}

function paintFlag(canvas: Canvas, x: number): void {
  cut(canvas, `M${x - 4} 4V-128H${x + 4}V4Z`, "#C99B6B")
  cut(canvas, `M${x - 4} -124L${x - 76} -100L${x - 4} -76Z`, papers.coral)
  fill(canvas, `M${x - 4} -118L${x - 50} -102L${x - 4} -100Z`, tint(papers.coral, 0.3))
}

/** Paints the gift that tempts the player to tap in level 1. */
function paintGift(canvas: Canvas): void {
  canvas.translate(150, 108)
  for (let i = 0; i < 12; i++) {
    // The rotation adds up: twelve steps of 30 degrees make a full turn, so the box below is
    // painted upright again.
    canvas.rotate(Math.PI / 6)
    fill(canvas, "M-9 -50L-16 -98H16L9 -50Z", i % 2 ? "#FFE08A" : "#FFF0BF")
  }
  cut(canvas, "M-62 -16H62V56Q62 64 54 64H-54Q-62 64 -62 56Z", papers.danger)
  fill(canvas, "M-62 -16H62V-4H-62Z", shade(papers.danger, 0.82))
  cut(canvas, "M-70 -38H70V-12H-70Z", tint(papers.danger, 0.14))
  cut(canvas, "M-12 -38H12V64H-12Z", papers.gold)
  cut(canvas, "M0 -38C-50 -34 -56 -84 -26 -78C-8 -74 -2 -54 0 -38C2 -54 8 -74 26 -78C56 -84 50 -34 0 -38Z", papers.gold)
}
