import { type Canvas, ellipse, glyph, lift, plate, token } from "../brush"
import { papers, shade, tint } from "../colours"
import type { Family } from "./Family"

/** Pipes without light, named by their openings, with their sources and lamps. The game draws the light. */
const WIDE = 26
/** Side length of a source and of a lamp. */
export const FITTING = 72
const edge = "#4B3F6E"
const body = "#D3CBEA"
const bed = "#A79BCB"

/** Paths run from one arm through the centre of the cell to the next. Pictures are centred on their bounds. */
const pipes: Readonly<Record<string, { size: [number, number]; path: string }>> = {
  sdhd_ui_lianjiehui: { size: [50, 32], path: "M0 16L50 16" },
  sdhd_ui_lianjiehui02: { size: [100, 32], path: "M0 16L100 16" },
  sdhd_ui_lianjiehui03: { size: [66, 66], path: "M17.6 0L17.6 48.4L66 48.4" },
  sdhd_ui_lianjiehui04: { size: [100, 66], path: "M0 17.6L100 17.6M50 17.6L50 66" },
}

/** Sources by the colour of their light, lamps by the colour that they need. */
const fittings: Readonly<Record<string, readonly [colour: string, sign: string]>> = {
  fhj_ui_dc02: ["#4FA8E8", "lightning-trio"],
  fhj_ui_dc01: ["#E8574C", "lightning-trio"],
  fhj_ui_dp03: ["#4FA8E8", "light-bulb"],
  fhj_ui_dp01: ["#E8574C", "light-bulb"],
  fhj_ui_dp02: ["#F2B93A", "light-bulb"],
}

export const pipeGame: Family[] = [
  {
    paths: /^act_sakura_game2\/(sdhd_ui_lianjiehui\d*)$/,
    size: ([, name]) => pipes[name!]?.size ?? [100, 32],
    paint: (canvas, _width, _height, [, name]) => paintPipe(canvas, new Path2D(pipes[name!]?.path)),
  },
  {
    paths: /^act_sakura_game2\/(fhj_ui_d[cp]\d\d)$/,
    size: [FITTING, FITTING],
    paint: (canvas, _width, _height, [, name]) => paintFitting(canvas, name!),
  },
]

/** Paints a pipe, with light in it if `light` is given. */
export function paintPipe(canvas: Canvas, path: Path2D, light?: string): void {
  canvas.lineJoin = "round"
  for (const [colour, wide] of [
    [edge, WIDE],
    [body, WIDE - 6],
    [bed, 14],
    [light, 12],
  ] as const) {
    if (!colour) continue
    canvas.strokeStyle = colour
    canvas.lineWidth = wide
    canvas.stroke(path)
  }
}

export function paintFitting(canvas: Canvas, name: string): void {
  const [colour, sign] = fittings[name] ?? [papers.gold, "light-bulb"]
  const middle = FITTING / 2
  if (name.startsWith("fhj_ui_dc")) {
    lift(canvas, () => plate(canvas, 6, 4, FITTING - 12, FITTING - 10, 18, shade(colour, 0.72)))
    plate(canvas, 6, 2, FITTING - 12, FITTING - 14, 18, colour)
    glyph(canvas, sign, middle, middle - 4, 42, "#fff", 0.25)
    return
  }
  token(canvas, FITTING, papers.paper)
  ellipse(canvas, middle, middle - 3, 27, 27, tint(colour, 0.6))
  glyph(canvas, sign, middle, middle - 3, 44, colour, 0.2)
}
