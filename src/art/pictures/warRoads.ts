import { at, type Canvas, glyph, stroke, token } from "../brush"
import { papers, shade, tint } from "../colours"
import { guildHouses } from "../effects/guildHouses"
import { paintPiece } from "../rigs/cuts"

/** Scenes of the guild war for its help pages. The origin is the centre of the page. */

const sand = "#F6E3B8"
/** The roads from the player's hall, below, to the other one. */
const roads = ["M-80 190C-260 60 -250 -70 -64 -130", "M0 140L0 -130", "M80 190C260 60 250 -70 64 -130"]
/** The middle of each road. */
const middles = [
  [-203, -10],
  [0, -44],
  [203, -10],
] as const

/** A sign on a road: its glyph and its colour. */
type Sign = readonly [name: string, colour: string]

/** Paints the halls of two guilds and the three roads between them, with a sign on each road or on both halls. */
export function warRoads(...signs: readonly (Sign | null)[]) {
  return (canvas: Canvas): void => {
    for (const road of roads) stroke(canvas, road, shade(sand, 0.8), 62)
    for (const road of roads) stroke(canvas, road, sand, 50)
    for (const road of roads) stroke(canvas, road, tint(sand, 0.45), 26)
    paintHouse(canvas, "guildhall", 0, -110, 0.72)
    paintHouse(canvas, "guildhall", 0, 256, 0.92)
    if (!signs.length) {
      paintSign(canvas, ["crossed-swords", papers.coral], 0, -68, 76)
      paintSign(canvas, ["shield", papers.sky], 0, 284, 80)
    }
    for (const [i, [x, y]] of middles.entries()) if (signs[i]) paintSign(canvas, signs[i], x, y, 104)
  }
}

/** Paints the store, where the war's ribbons are spent. */
export function warStore(canvas: Canvas): void {
  paintHouse(canvas, "guildshop", 0, 180, 2.1)
}

function paintHouse(canvas: Canvas, name: string, x: number, y: number, size: number): void {
  at(
    canvas,
    x,
    y,
    () => {
      for (const { piece, isAir } of Object.values(guildHouses[name]!.parts)) if (!isAir) paintPiece(canvas, piece)
    },
    size,
  )
}

function paintSign(canvas: Canvas, [name, colour]: Sign, x: number, y: number, size: number): void {
  at(canvas, x - size / 2, y - size / 2, () => {
    token(canvas, size, colour)
    glyph(canvas, name, size / 2, size * 0.47, size * 0.62, "#fff", 0.22)
  })
}
