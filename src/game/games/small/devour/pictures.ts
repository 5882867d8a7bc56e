/*
 * Registers the painters for the pond, the fish bodies, the faces and the crown when it is
 * imported. The pond is drawn from `MoveRange`, so the visible water fits the area the player can
 * reach. Body and face are separate pictures with a common centre, which lets a fish change its
 * expression without a second body.
 */
import { type Canvas, cut, ellipse, fill } from "../../../../art/brush"
import { papers, qualities, shade, tint } from "../../../../art/colours"
import { grow } from "../../../../art/plants"
import { registerPictures } from "../registerPictures"
import { BODY, MoveRange } from "./DevourGameDefine"

/** Size of the picture. It is wider than the water, for wide screens. */
export const pond = { width: 2200, height: 1700 }
const half = BODY / 2
/**
 * The extra 80 gives 40 on each side, so the body stays centred. The tail reaches x = -196, just
 * inside the picture's edge at -200.5.
 */
const FISH = [BODY + 80, BODY] as const

// The order of the four colours gives the names `fish0` to `fish3`. The prefab picks one by number
// modulo 4: fish 17 gets `fish1`.
registerPictures("devour", {
  pond: [pond.width, pond.height, paintPond],
  own: [...FISH, canvas => paintFish(canvas, "#FF9A3C")],
  ...Object.fromEntries(
    [qualities[3], qualities[7], qualities[1], qualities[4]].map((colour, i) => [
      `fish${i}`,
      [...FISH, (canvas: Canvas) => paintFish(canvas, colour)] as const,
    ]),
  ),
  meek: [BODY, BODY, canvas => paintFace(canvas, false)],
  fierce: [BODY, BODY, canvas => paintFace(canvas, true)],
  crown: [180, 130, paintCrown],
})

/** Paints the water, surrounded by sand and reed. */
function paintPond(canvas: Canvas): void {
  const { width, height } = pond
  canvas.fillStyle = "#A9D37F"
  canvas.fillRect(0, 0, width, height)
  canvas.translate(width / 2, height / 2)
  const { Top, Bottom, Left, Right } = MoveRange
  // Fills the move range enlarged by `beyond` on each side: 40 gives a left edge at -740 and a
  // width of 1480. Canvas y points down, hence `-Top`. The corner radius grows along, which keeps
  // the bands equally wide in the corners. Calls must go from large to small, since each covers
  // the middle of the previous one.
  const water = (beyond: number, colour: string) => {
    canvas.fillStyle = colour
    canvas.beginPath()
    canvas.roundRect(Left - beyond, -Top - beyond, Right - Left + 2 * beyond, Top - Bottom + 2 * beyond, 260 + beyond)
    canvas.fill()
  }
  water(110, "#93C26C")
  water(92, "#F3DDB0")
  water(40, "#5DB2DA")
  water(18, "#74C6E6")
  water(-90, "#86D2EC")
  canvas.strokeStyle = "#C9EEF9"
  canvas.lineWidth = 8
  canvas.lineCap = "round"
  // Multiplying and taking the remainder scatters the ripples without random numbers, so every
  // painting looks the same. Ripple 3 lies at x = 133 - 580 = -447 and y = 879 - 580 = 299.
  for (let i = 0; i < 22; i++) {
    const [x, y] = [((i * 431) % 1160) - 580, ((i * 293) % 1120) - 580]
    canvas.stroke(new Path2D(`M${x} ${y}q20 -14 40 0q20 14 40 0`))
  }
  for (const [x, y, size] of [
    [-560, -420, 66],
    [-470, -500, 46],
    [560, 330, 70],
    [480, 430, 48],
    [-590, 400, 52],
    [590, -480, 56],
  ] as const) {
    ellipse(canvas, x, y + 6, size, size * 0.62, "#4F9E78")
    ellipse(canvas, x, y, size, size * 0.62, papers.go)
    // A wedge in the colour of the inner water makes a notch in the leaf.
    fill(canvas, `M${x} ${y}L${x + size} ${y - 16}L${x + size} ${y + 12}Z`, "#86D2EC")
    ellipse(canvas, x - size * 0.3, y - 8, size * 0.24, size * 0.17, papers.pink)
    ellipse(canvas, x - size * 0.3, y - 11, size * 0.12, size * 0.08, papers.white)
  }
  // Plants alternate between the two banks, 770 to 1009 from the middle, which is beyond the
  // water's edge at 740.
  for (let i = 0; i < 40; i++) {
    const side = i % 2 ? 1 : -1
    const y = -740 + ((i * 79) % 1500)
    grow(canvas, i % 3 ? "reed" : "bush", i % 3 ? "#6DB56A" : "#5FA863", side * (770 + ((i * 53) % 240)), y, 1.3)
  }
}

/** Paints a fish that looks to the right. The tail extends beyond the body's square. */
function paintFish(canvas: Canvas, colour: string): void {
  canvas.translate(half + 40, half)
  cut(
    canvas,
    "M-128 0C-170 -74 -196 -78 -192 -40C-190 -16 -190 16 -192 40C-196 78 -170 74 -128 0Z",
    shade(colour, 0.86),
  )
  cut(canvas, "M-50 -128C-40 -176 30 -172 54 -130Z", shade(colour, 0.86))
  // This darker ellipse reaches 150 down and the body 142, which leaves a shaded rim at the belly.
  ellipse(canvas, 0, 4, 146, 146, shade(colour, 0.74))
  ellipse(canvas, 0, -2, 146, 144, colour)
  fill(canvas, "M-110 62C-60 22 70 22 116 60C84 118 40 142 0 142C-44 142 -84 116 -110 62Z", tint(colour, 0.55))
  ellipse(canvas, -46, -84, 40, 20, tint(colour, 0.4))
  cut(canvas, "M-66 20C-108 20 -116 66 -84 74C-60 78 -44 48 -40 30Z", shade(colour, 0.86))
}

function paintFace(canvas: Canvas, isFierce: boolean): void {
  canvas.translate(half, half)
  // Both eyes are right of the centre because the fish looks to the right; flipping the node turns
  // them along.
  for (const x of [14, 92]) {
    ellipse(canvas, x, -24, 31, 35, papers.white)
    ellipse(canvas, x + 9, isFierce ? -18 : -26, 16, 20, papers.ink)
    ellipse(canvas, x + 14, -32, 6, 7, papers.white)
  }
  if (!isFierce) {
    fill(canvas, "M36 34Q58 58 80 34Q58 44 36 34Z", papers.ink)
    return
  }
  fill(canvas, "M-22 -70L42 -44L38 -32L-26 -56ZM128 -70L70 -44L74 -32L132 -56Z", papers.ink)
  fill(canvas, "M14 34Q58 16 104 34Q98 84 58 86Q20 84 14 34Z", papers.ink)
  fill(canvas, "M20 33L34 54L46 28ZM54 27L64 50L76 28ZM84 29L92 50L100 33Z", papers.white)
}

function paintCrown(canvas: Canvas): void {
  canvas.translate(90, 70)
  cut(canvas, "M-66 44L-78 -34L-36 2L0 -54L36 2L78 -34L66 44Z", papers.gold)
  fill(canvas, "M-66 44L-69 26H69L66 44Z", shade(papers.gold, 0.84))
  for (const x of [-36, 0, 36]) ellipse(canvas, x, 20, 8, 8, papers.danger)
}
