import { at, type Canvas, cut, ellipse, fill, glyph, lift, plate } from "../brush"
import { papers } from "../colours"
import { slingBand, slingFork, slingPouch } from "../effects/slingshot"
import { beastPortrait } from "../rigs/beast"
import { paintPiece } from "../rigs/cuts"
import { paintMole } from "./frogs"
import { FITTING, paintFitting, paintPipe } from "./pipes"
import { paintPickaxe } from "./shaft"

/** Scenes of minigames for help pages. The origin is the centre of the page. */

const CELL = 132
/** The open sides of a pipe: right, below, left, above. */
const arms: Readonly<Record<string, string>> = {
  "─": "rl",
  "│": "ba",
  "┐": "lb",
  "└": "ra",
  "┘": "la",
  "┬": "rlb",
  "┴": "rla",
}
const sides: Readonly<Record<string, readonly [x: number, y: number]>> = {
  r: [1, 0],
  b: [0, 1],
  l: [-1, 0],
  a: [0, -1],
}
const fittings: Readonly<Record<string, string>> = {
  B: "fhj_ui_dc02",
  R: "fhj_ui_dc01",
  b: "fhj_ui_dp03",
  r: "fhj_ui_dp01",
  y: "fhj_ui_dp02",
}
const lights: Readonly<Record<string, string>> = { b: "#62D3FF", r: "#FF7466", y: "#FFD95C" }

interface Puzzle {
  /** One string per row: pipes as box-drawing characters, B and R for sources, b, r and y for lamps. */
  cells: readonly string[]
  /** The colour of the light in each cell. */
  light: readonly string[]
  /** Marks the cell in the middle as being rotated. */
  turns?: boolean
}

/** Paints a few cells of the pipe puzzle. */
export function puzzle({ cells, light, turns }: Puzzle) {
  return (canvas: Canvas): void => {
    const [across, down] = [cells[0]!.length * CELL, cells.length * CELL]
    lift(canvas, () => plate(canvas, -across / 2 - 18, -down / 2 - 18, across + 36, down + 36, 36, "#5C4B7E"))
    for (const [row, line] of cells.entries())
      for (const [column, sign] of [...line].entries()) {
        const isTurned = !!turns && row === (cells.length - 1) / 2 && column === (line.length - 1) / 2
        at(canvas, (column + 0.5) * CELL - across / 2, (row + 0.5) * CELL - down / 2, () => {
          plate(canvas, 4 - CELL / 2, 4 - CELL / 2, CELL - 8, CELL - 8, 18, isTurned ? "#7A66A3" : "#4E3F6E")
          if (isTurned) canvas.rotate(0.6)
          paintCell(canvas, sign, light[row]![column]!, (x, y) => arms[cells[row + y]?.[column + x] ?? ""])
        })
      }
    if (turns) glyph(canvas, "clockwise-rotation", 0, -CELL * 1.15, 96, papers.gold, 0.3)
  }
}

function paintCell(
  canvas: Canvas,
  sign: string,
  light: string,
  armsBeside: (x: number, y: number) => string | undefined,
): void {
  const facing: Readonly<Record<string, string>> = { r: "l", l: "r", a: "b", b: "a" }
  // Sources and lamps face the adjacent pipe.
  const open = arms[sign] ?? Object.keys(sides).find(side => armsBeside(...sides[side]!)?.includes(facing[side]!)) ?? ""
  // Paths run from one end through the centre to the next, so that corners are drawn correctly.
  const ends = [...open].map(side => `${(sides[side]![0] * CELL) / 2} ${(sides[side]![1] * CELL) / 2}`)
  const path = ends.map((end, i) => (i === 1 ? `L${end}` : `M${end}L0 0`)).join("")
  if (path) paintPipe(canvas, new Path2D(path), lights[light])
  const fitting = fittings[sign]
  if (!fitting) return
  if (lights[light]) {
    canvas.globalAlpha = 0.4
    ellipse(canvas, 0, 0, 54, 54, lights[light])
    canvas.globalAlpha = 1
  }
  canvas.translate(-FITTING / 2, -FITTING / 2)
  paintFitting(canvas, fitting)
}

/** Paints a drawn slingshot and the path of its pebble. */
export function sling(target: string) {
  return (canvas: Canvas): void => {
    const pouch = { x: 44, y: 190 }
    at(canvas, -70, -160, () => paintPiece(canvas, beastPortrait(target)), 1.3)
    for (let dot = 1; dot <= 4; dot++) ellipse(canvas, 8 - dot * 15, 8 - dot * 36, 10 - dot, 10 - dot, "#fff")
    at(canvas, 0, 160, () => {
      canvas.scale(1.4, 1.4)
      const band = (x: number) =>
        cut(canvas, `M${x} -100L${x + 8} -100L${pouch.x / 1.4} 42L${pouch.x / 1.4 - 8} 42Z`, slingBand)
      band(44)
      paintPiece(canvas, slingFork)
      band(-52)
      canvas.translate(pouch.x / 1.4, 126)
      paintPiece(canvas, slingPouch)
      lift(canvas, () => ellipse(canvas, 0, -92, 17, 17, "#9AA3B5"))
    })
  }
}

/** Paints two equal pickaxes, and the better one that they become. */
export function merge(canvas: Canvas): void {
  const tile = (x: number, y: number, size: number, level: number) => {
    lift(canvas, () => plate(canvas, x - size / 2, y - size / 2, size, size, 30, papers.paper))
    at(canvas, x, y, () => paintPickaxe(canvas, level), size / 136)
  }
  plate(canvas, -280, -370, 560, 700, 28, "#3E3358")
  tile(-120, -130, 180, 3)
  tile(120, -130, 180, 3)
  glyph(canvas, "plus", 0, -130, 44, "#fff")
  lift(canvas, () => fill(canvas, "M-14 -18H14V14H36L0 50L-36 14H-14Z", papers.gold))
  tile(0, 170, 220, 4)
}

/** Paints a mole that approaches the pond. */
export function mole(canvas: Canvas): void {
  at(canvas, 0, 190, () => paintMole(canvas), 2.4)
}

/** Paints a frog that jumps between two rocks. */
export function leap(canvas: Canvas): void {
  for (const [y, height] of [
    [-380, 250],
    [130, 260],
  ] as const) {
    lift(canvas, () => plate(canvas, 40, y, 120, height, 14, "#B5A2E6"))
    plate(canvas, 30, y < 0 ? y + height - 44 : y, 140, 44, 14, "#8E7CC8")
  }
  for (let dot = 1; dot <= 5; dot++) ellipse(canvas, -70 - dot * 34, 40 + dot * dot * 7, 10 - dot, 10 - dot, "#fff")
  at(canvas, -30, 90, () => {
    canvas.rotate(-0.25)
    canvas.scale(1.1, 1.1)
    paintPiece(canvas, beastPortrait("beast_frog"))
  })
}
