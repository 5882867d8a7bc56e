/*
 * Paints the tower game's battlefield and its tower in code, and registers both when the module is
 * imported. The field is built from the same constants as the game rules, so moving a corner in
 * `BirthPoint` or changing `AttackRange` also changes the picture. Within each painter, later
 * shapes cover earlier ones, so the order of the calls matters.
 */
import { type Canvas, cut, ellipse, fill, plate } from "../../../../art/brush"
import { papers, shade, tint } from "../../../../art/colours"
import { type Growth, grow } from "../../../../art/plants"
import { registerPictures } from "../registerPictures"
import { AttackRange, BirthPoint, CAMERA_Y } from "./TowerGameDefine"

/**
 * The land's prefab takes its size from here too, so the picture isn't stretched.
 */
export const field = { width: 2200, height: 1900 }
const GRASS = "#B5DB88"
const SAND = "#F3DDB0"
const STONE = "#E9DFCB"
const ROOF = "#9B7BEA"

registerPictures("tower", {
  field: [field.width, field.height, paintField],
  tower: [220, 300, paintTower],
})

/** Paints the paths from the four corners to the tower, and a ring of stones that marks the tower's range. */
function paintField(canvas: Canvas): void {
  canvas.fillStyle = GRASS
  canvas.fillRect(0, 0, field.width, field.height)
  // Puts the origin on the tower, at 1100, 750. The prefab moves the sprite by `CAMERA_Y`, and
  // this shift cancels that out. Canvas y grows downwards, hence the negated y of the corners
  // below.
  canvas.translate(field.width / 2, field.height / 2 + CAMERA_Y)
  ellipse(canvas, 0, 0, AttackRange + 10, AttackRange + 10, tint(GRASS, 0.2))
  canvas.lineCap = "round"
  // Each colour is drawn for all four paths before the next, so that the paths merge at the tower
  // without edges across them. The widths are 106, 86 and 56.
  for (const [widen, colour] of [
    [20, "#A5CB7C"],
    [0, SAND],
    [-30, tint(SAND, 0.35)],
  ] as const) {
    canvas.strokeStyle = colour
    canvas.lineWidth = 86 + widen
    for (const { x, y } of BirthPoint) {
      canvas.beginPath()
      // The paths start beyond the corners: 300, 500 becomes 510, 850.
      canvas.moveTo(x * 1.7, -y * 1.7)
      canvas.lineTo(0, 0)
      canvas.stroke()
    }
    ellipse(canvas, 0, 10, 150 + widen / 2, 100 + widen / 2, colour)
  }
  for (const { x, y } of BirthPoint) {
    ellipse(canvas, x, -y, 58, 30, shade(SAND, 0.82))
    ellipse(canvas, x, -y - 2, 46, 22, "#6B4A6E")
  }
  const plants: [kind: Growth, x: number, y: number][] = []
  const kinds: Growth[] = ["tree", "bush", "poplar", "tree", "rock", "pine"]
  for (let i = 0; i < 120; i++) {
    // Fixed multipliers scatter the plants the same way at every painting. For i = 1 this gives
    // -673, 53, where a bush grows.
    const [x, y] = [((i * 397) % 2140) - 1070, ((i * 613) % 1560) - 560]
    // The paths run 300 across for 500 down, a ratio of 0.6, so this is the horizontal distance to
    // the nearest path.
    const isOnWay = Math.abs(Math.abs(y) * 0.6 - Math.abs(x)) < 130
    // On phones, the bar with the round, the buttons and the edges of the screen would hide half of these.
    const isHidden = (y < -380 && Math.abs(x) < 280) || y > 600 || Math.abs(Math.abs(x) - 370) < 50
    if (isOnWay || isHidden || Math.hypot(x, y) < 290) continue
    // Only grass grows between 290 and 480 from the tower.
    plants.push([Math.hypot(x, y) < 480 ? "grass" : kinds[i % kinds.length]!, x, y])
  }
  // Plants lower in the picture are painted last, so they overlap those behind them.
  plants.sort((a, b) => a[2] - b[2])
  for (const [kind, x, y] of plants) grow(canvas, kind, kind === "rock" ? "#B7B2C6" : "#6DB56A", x, y, 1.05)
}

function paintTower(canvas: Canvas): void {
  // The origin is the middle of the tower's foot, 14 above the lower edge. Heights are negative,
  // up to the roof's tip at -274.
  canvas.translate(110, 286)
  canvas.globalAlpha = 0.16
  ellipse(canvas, 6, -4, 98, 18, papers.ink)
  // Without this, the tower would be as faint as its shadow.
  canvas.globalAlpha = 1
  cut(canvas, "M-66 0L-52 -150H52L66 0Z", STONE)
  fill(canvas, "M18 0L14 -150H52L66 0Z", shade(STONE, 0.9))
  for (const [x, y] of [
    [-40, -40],
    [-14, -74],
    [22, -30],
    [-38, -112],
    [18, -112],
  ] as const)
    plate(canvas, x, y, 24, 11, 5, shade(STONE, 0.84))
  cut(canvas, "M-68 -146H68V-178H46V-164H22V-178H-22V-164H-46V-178H-68Z", tint(STONE, 0.25))
  cut(canvas, "M-46 -166V-206H46V-166Z", STONE)
  cut(canvas, "M-62 -202L0 -274L62 -202Z", ROOF)
  fill(canvas, "M-62 -202L0 -274L-6 -202Z", tint(ROOF, 0.25))
  fill(canvas, "M-13 -170V-186Q0 -204 13 -186V-170Z", papers.ink)
  cut(canvas, "M-20 0V-38Q0 -66 20 -38V0Z", "#8A5A3C")
}
