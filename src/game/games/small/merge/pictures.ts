/*
 * Paints the ground of the merge map and registers it as a picture. The painting is layered from
 * back to front: grass, light patches, paths, small plants, then the ring of trees. Positions come
 * from fixed arithmetic instead of random numbers, so each painting gives the same glade.
 */
import { type Canvas, ellipse } from "../../../../art/brush"
import { papers, tint } from "../../../../art/colours"
import { type Growth, grow } from "../../../../art/plants"
import { flower } from "../../../../art/village"
import { registerPictures } from "../registerPictures"

/** Size of the picture. It is wider than the map, for wide screens. */
export const glade = { width: 2200, height: 1680 }

// `paintGlade` is hoisted, and it reads the colours below only when it runs, so this call can
// stand above them.
registerPictures("merge", { glade: [glade.width, glade.height, paintGlade] })

const GRASS = "#A9D37F"
const LIGHT = "#BFE094"
const SAND = "#F3DDB0"
/** Columns of trees on each side. */
const WOOD = 3

function paintGlade(canvas: Canvas): void {
  const { width, height } = glade
  canvas.fillStyle = GRASS
  canvas.fillRect(0, 0, width, height)
  // From here on, coordinates count from the centre of the picture.
  canvas.translate(width / 2, height / 2)
  for (const [x, y, across, up] of [
    [-60, 60, 640, 560],
    [-330, -480, 330, 200],
    [360, 480, 300, 180],
  ] as const) {
    // The larger ellipse goes first and stays visible as a soft rim.
    ellipse(canvas, x, y, across + 16, up + 12, tint(GRASS, 0.14))
    ellipse(canvas, x, y, across, up, LIGHT)
  }
  canvas.lineCap = "round"
  // The same paths are stroked from widest to narrowest, 92, 74 and 48, which leaves a border on
  // both sides.
  for (const [widen, colour] of [
    [18, "#A5CB7C"],
    [0, SAND],
    [-26, tint(SAND, 0.35)],
  ] as const) {
    canvas.strokeStyle = colour
    canvas.lineWidth = 74 + widen
    canvas.stroke(
      new Path2D(
        "M-200 200C-120 120 -60 60 0 0S200 -40 300 0M0 0C80 140 120 260 150 400M0 0C-140 -220 -360 -380 -500 -600",
      ),
    )
  }
  // Every third spot gets three flowers, the others get grass. For `i` = 1 the spot is (-223,
  // -27).
  for (let i = 0; i < 34; i++) {
    const [x, y] = [((i * 397) % 1240) - 620, ((i * 613) % 1360) - 640]
    const petal = [papers.coral, papers.gold, papers.white, papers.pink, papers.violet][i % 5]!
    if (i % 3) grow(canvas, "grass", "#86BF63", x, y, 1.1)
    else
      for (const [dx, dy] of [
        [0, 0],
        [26, 12],
        [-20, 16],
      ] as const)
        flower(canvas, x + dx, y + dy, 6, petal)
  }
  const kinds: Growth[] = ["tree", "poplar", "bush", "tree", "pine"]
  const trees: [x: number, y: number][] = []
  for (let x = -1080; x <= 1080; x += 118) for (const y of [-720, 850]) trees.push([x, y + ((x * 7) % 40)])
  for (let y = -640; y <= 800; y += 112)
    for (let row = 0; row < WOOD; row++)
      for (const side of [-1, 1]) trees.push([side * (740 + row * 130), y + row * 40])
  // Sorted by y, so that lower trees are painted over the ones behind them.
  trees.sort((a, b) => a[1] - b[1])
  for (const [i, [x, y]] of trees.entries())
    grow(canvas, kinds[i % kinds.length]!, i % 2 ? "#6DB56A" : "#5FA863", x, y, 1.25)
}
