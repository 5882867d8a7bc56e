/*
 * Paints the track piece, the line and the gate post of the runner game and registers them. The
 * track is one tile that repeats along the run, and its scenery is placed by fixed arithmetic, so
 * all pieces look alike.
 */
import { type Canvas, cut, ellipse, fill, plate } from "../../../../art/brush"
import { papers, shade, tint } from "../../../../art/colours"
import { type Growth, grow } from "../../../../art/plants"
import { flower } from "../../../../art/village"
import { registerPictures } from "../registerPictures"
import { TrackSize } from "./RunningGameDefine"

/** Size of a track piece. It includes the scenery on both sides for wide screens, and overlaps the next piece. */
export const track = { width: 2000, height: TrackSize.y + 2 }
const GRASS = "#A9D37F"
const SAND = "#F3DDB0"

registerPictures("runner", {
  track: [track.width, track.height, paintTrack],
  line: [680, 110, paintLine],
  post: [36, 190, paintPost],
})

function paintTrack(canvas: Canvas): void {
  const { width, height } = track
  canvas.fillStyle = GRASS
  canvas.fillRect(0, 0, width, height)
  // Only x is centred; y still counts from the top edge.
  canvas.translate(width / 2, 0)
  canvas.fillStyle = "#93C26C"
  // The strip is 712 wide and the sand 680, which leaves a verge of 16 on each side.
  canvas.fillRect(-356, 0, 712, height)
  canvas.fillStyle = SAND
  canvas.fillRect(-340, 0, 680, height)
  for (let y = 40; y < height; y += 180) plate(canvas, -7, y, 14, 90, 7, tint(SAND, 0.6))
  // Scatters darker spots over the sand, with x from -300 to 299.
  for (let i = 0; i < 14; i++) {
    const [x, y] = [((i * 197) % 600) - 300, 30 + ((i * 131) % 660)]
    ellipse(canvas, x, y, 12 + (i % 3) * 5, 6 + (i % 3) * 2, shade(SAND, 0.93))
  }
  const kinds: Growth[] = ["tree", "bush", "poplar", "tree", "blossom", "bush"]
  // y grows with `i`, so nearer plants are painted over farther ones. The sides alternate.
  for (let i = 0; i < 24; i++) {
    const side = i % 2 ? 1 : -1
    const far = 440 + ((i * 157) % 540)
    const y = 190 + i * 21
    if (i % 4 === 1) flower(canvas, side * 385, y, 7, [papers.coral, papers.gold, papers.violet][i % 3]!)
    // The pink goes to index 4 of each six, which is the blossom.
    grow(canvas, kinds[i % kinds.length]!, i % 6 === 4 ? "#F7A8C8" : "#6DB56A", side * far, y, 1.15)
  }
}

/** Paints the start and finish line. */
function paintLine(canvas: Canvas): void {
  cut(canvas, "M0 14H680V96H0Z", papers.white)
  // Squares alternate between the upper and the lower row; 17 of 40 fill the width of 680.
  for (let i = 0; i < 17; i++) plate(canvas, i * 40, i % 2 ? 14 : 55, 40, 41, 0, papers.ink)
  fill(canvas, "M0 14H680V20H0Z", papers.coral)
  fill(canvas, "M0 90H680V96H0Z", papers.coral)
}

function paintPost(canvas: Canvas): void {
  cut(canvas, "M8 180V26H28V180Z", "#C99B6B")
  cut(canvas, "M2 30Q18 -6 34 30Z", papers.gold)
}
