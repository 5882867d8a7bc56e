/*
 * Paints the farm's fields and hedge, and lists its goods with a colour for tintedGoods. The
 * fields share paintBed, which takes an outline and a colour and derives the other tones from that
 * colour. The outlines are fixed paths for a picture of 300 by 160, so they don't follow a change
 * of size.
 */
import { type Canvas, cut, fill } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Family } from "./Family"
import { tintedGoods } from "./tintedGoods"

/** A field to the left of the path, in perspective. `right` is the right end of its upper edge. */
const leftBed = {
  bed: "M38 10C39 6 42 4 46 4L286 4C292 4 294 7 294 11L290 134C290 139 287 142 282 142L14 142C8 142 5 138 6 133Z",
  lower: "M8 128L5 146C5 152 8 156 14 156L282 156C287 156 290 153 290 148L291 128Z",
  right: 286,
}
/** A field in the middle of a picture. */
const middleBed = {
  bed: "M38 10C39 6 42 4 46 4L254 4C258 4 261 6 262 10L294 133C295 138 292 142 286 142L14 142C8 142 5 138 6 133Z",
  lower: "M8 128L5 146C5 152 8 156 14 156L286 156C292 156 295 152 295 146L292 128Z",
  right: 254,
}
/**
 * Runs across the full width, and relies on paintBed's clip to end at the slanted sides.
 */
const furrows = "M0 58L300 58M0 118L300 118"

/**
 * Paints the front edge first and the surface over it. Each furrow is stroked twice along the same
 * line, wide and dark, then narrow and light. The factor shown scales both: 0.5 turns widths of 30
 * and 7 into 15 and 3.5.
 */
function paintBed(canvas: Canvas, { bed, lower, right }: typeof leftBed, colour: string, shown: number): void {
  cut(canvas, lower, shade(colour, 0.68))
  fill(canvas, bed, colour)
  canvas.save()
  canvas.clip(new Path2D(bed))
  for (const [thick, tone] of [
    [30, shade(colour, 0.86)],
    [7, tint(colour, 0.14)],
  ] as const) {
    canvas.strokeStyle = tone
    canvas.lineWidth = thick * shown
    canvas.stroke(new Path2D(furrows))
  }
  canvas.restore()
  canvas.strokeStyle = tint(colour, 0.28)
  canvas.lineWidth = 3
  canvas.stroke(new Path2D(`M46 6L${right} 6`))
}

export const farm: Family[] = [
  tintedGoods({
    amphora: "#E8743B",
    planks: "#C08049",
    "plant-seed": "#9A5E36",
    seedling: "#3F9E52",
    sprout: "#D9861A",
    "fertilizer-bag": "#B87A3E",
    "honey-jar": "#FFB52E",
    "watering-can": papers.danger,
    cabbage: "#2F8A4C",
    aubergine: "#6B3FB8",
    "pumpkin-lantern": "#F07F1D",
  }),
  {
    paths: /^farm_main\/zy_img_tiandi(02)?$/,
    size: [300, 160],
    // The group is undefined without the 02, which gives the brown field with full furrows.
    paint: (canvas, _width, _height, [, isLocked]) =>
      paintBed(canvas, leftBed, isLocked ? "#D9C79E" : "#A06A48", isLocked ? 0.5 : 1),
  },
  {
    paths: /^farm_main\/bed$/,
    size: [300, 160],
    paint: canvas => paintBed(canvas, middleBed, "#A06A48", 1),
  },
  // The hedge behind the buttons at the bottom.
  {
    paths: /^farm_main\/hedge$/,
    size: [760, 190],
    paint(canvas, width, height) {
      for (const [down, colour] of [
        [0, "#67B56E"],
        [22, "#4A9A63"],
      ] as const) {
        let edge = `M0 ${height}L0 ${30 + down}`
        // Ten bumps of 76 fill the width of 760 exactly; another width would let the last one run
        // past the edge. Each bump peaks three quarters of the way to its control points, at 30 -
        // 0.75 * 24 = 12 for the back row and 34 for the front.
        for (let x = 0; x < width; x += 76)
          edge += `C${x + 12} ${6 + down} ${x + 64} ${6 + down} ${x + 76} ${30 + down}`
        cut(canvas, `${edge}L${width} ${height}Z`, colour)
      }
    },
  },
]
