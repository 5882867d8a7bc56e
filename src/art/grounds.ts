import { at, type Canvas, ellipse } from "./brush"
import { papers, shade, tint } from "./colours"
import { type Growth, grow } from "./plants"
import { layers, paintCloud, paintLayer, paintLight, paintSky, period, type Theme } from "./scenery"
import { flower } from "./village"

/** Size of the guild's map, on which members walk. The map's origin is its centre. */
export const groundsSize = [period, 1640] as const

/** Height of the meadow's upper edge above the centre. */
const HORIZON = 400
/** Meadows from far to near: the height of the wavy edge, and the colour. */
const meadows = [
  [396, "#CBE7A2"],
  [-90, "#BFE094"],
  [-460, "#AFD583"],
] as const
const SAND = "#F3DDB0"

/** Sand paths between the houses, from the round place where they meet. `y` points down here. */
const paths: [width: number, d: string][] = [
  [112, "M0 150C-50 330 60 520 -20 860"],
  [92, "M0 110C-10 0 10 -120 0 -270"],
  [66, "M-30 110C-160 90 -300 40 -400 -90"],
  [66, "M30 110C160 90 300 40 410 -90"],
  [52, "M-10 -40C-120 -110 -260 -170 -390 -270"],
  [52, "M10 -40C120 -110 260 -170 390 -270"],
  [58, "M40 160C220 220 420 190 640 300"],
  [58, "M-40 160C-220 230 -430 210 -660 330"],
]
const trees: [kind: Growth, x: number, y: number, size: number][] = [
  ["tree", -650, -330, 0.9],
  ["poplar", -560, -360, 0.8],
  ["tree", -220, -350, 0.72],
  ["poplar", -165, -366, 0.62],
  ["tree", 178, -362, 0.7],
  ["tree", 245, -344, 0.62],
  ["tree", 560, -352, 0.84],
  ["poplar", 650, -330, 0.94],
  ["tree", -690, -60, 1.2],
  ["tree", 700, -40, 1.2],
  ["tree", -706, 620, 1.5],
  ["tree", 712, 640, 1.5],
  ["bush", -600, -180, 0.9],
  ["bush", 590, -176, 0.9],
  ["bush", -690, 260, 1.1],
  ["bush", 690, 200, 1.1],
]
const flowers = [
  [-260, 40],
  [230, 30],
  [-500, 150],
  [520, 120],
  [-150, 300],
  [190, 340],
  [-420, 400],
  [380, 470],
  [-240, 560],
  [150, 620],
  [-580, 520],
  [600, 640],
  [-120, -200],
  [120, -190],
] as const
const petals = [papers.coral, papers.gold, papers.white, papers.pink, papers.violet]

export function paintGrounds(canvas: Canvas, theme: Theme): void {
  const [width, height] = groundsSize
  const line = height / 2 - HORIZON
  paintSky(canvas, width, line, theme)
  at(canvas, 700, 10, () => paintLight(canvas, 720, 260, theme))
  for (const [kind, x] of [180, 620, 1180].entries())
    at(canvas, x, 130 + kind * 25, () => paintCloud(canvas, 190, 80, theme, kind))
  for (const layer of layers.slice(0, -1))
    for (const part of [0, 1])
      at(canvas, part * 720, line - layer.above + 60, () => paintLayer(canvas, layer, theme, part))

  canvas.translate(width / 2, height / 2)
  for (const [above, colour] of meadows) meadow(canvas, above, colour)
  paintPaths(canvas)
  paintPond(canvas, 560, 470)
  for (const [i, [x, y]] of flowers.entries())
    for (const [across, down] of [
      [0, 0],
      [28, 12],
      [-22, 17],
    ] as const)
      flower(canvas, x + across, y + down, 4.4 + (y + 400) / 260, petals[i % petals.length]!)
  for (const [kind, x, y, size] of trees)
    grow(canvas, kind, shade(theme.leaves, kind === "bush" ? 0.96 : 1), x, y, size)
}

/** Draws the area to the left and right of the map, for wide screens. */
export function paintBeside(canvas: Canvas, theme: Theme, part: number): void {
  canvas.translate(-part * 720, 0)
  const line = groundsSize[1] / 2 - HORIZON
  paintSky(canvas, period, line, theme)
  for (const layer of layers.slice(0, -1))
    at(canvas, part * 720, line - layer.above + 60, () => paintLayer(canvas, layer, theme, part))
  canvas.translate(period / 2, groundsSize[1] / 2)
  for (const [above, colour] of meadows) meadow(canvas, above, colour)
}

/** Draws a meadow whose left and right edges match, so that it can repeat. */
function meadow(canvas: Canvas, above: number, colour: string): void {
  const edge = (x: number) =>
    -above + 12 * Math.sin((x / period) * 4 * Math.PI + above) + 7 * Math.sin((x / period) * 10 * Math.PI)
  const half = period / 2
  canvas.beginPath()
  canvas.moveTo(-half, 1000)
  for (let x = -half; x <= half; x += 24) canvas.lineTo(x, edge(x))
  canvas.lineTo(half, 1000)
  canvas.fillStyle = colour
  canvas.fill()
}

function paintPaths(canvas: Canvas): void {
  canvas.lineCap = canvas.lineJoin = "round"
  const stroke = (widen: number, colour: string) => {
    canvas.strokeStyle = colour
    for (const [width, d] of paths) {
      canvas.lineWidth = width + widen
      canvas.stroke(new Path2D(d))
    }
  }
  stroke(20, "#A5CB7C")
  ellipse(canvas, 0, 130, 218, 112, "#A5CB7C")
  stroke(0, SAND)
  ellipse(canvas, 0, 130, 206, 102, SAND)
  stroke(-32, tint(SAND, 0.35))
  ellipse(canvas, 0, 130, 176, 82, tint(SAND, 0.35))
}

function paintPond(canvas: Canvas, x: number, y: number): void {
  ellipse(canvas, x, y, 138, 66, SAND)
  ellipse(canvas, x, y + 4, 122, 55, "#7CCBE8")
  ellipse(canvas, x - 20, y - 4, 82, 28, "#A5DFF2")
  canvas.strokeStyle = "#E9F8FD"
  canvas.lineWidth = 5
  canvas.stroke(new Path2D(`M${x - 70} ${y}q18 -8 36 0M${x + 16} ${y + 24}q18 -8 36 0`))
  for (const [dx, dy] of [
    [66, -18],
    [88, 4],
  ] as const)
    ellipse(canvas, x + dx, y + dy, 19, 9, papers.go)
}
