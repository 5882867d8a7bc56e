import { at, type Canvas, cut, ellipse, fill, glyph } from "./brush"
import { papers } from "./colours"

/** Size of the wedding hall, in which the guests walk. The hall's origin is its centre. */
export const hallSize = [1440, 1640] as const

/** Size of a lantern on a post, for the side of the aisle. */
export const lampSize = [96, 190] as const

/** The upper edge of the floor. */
const HORIZON = 690
const MIDDLE = 720
const sky = ["#5A3A80", "#A8527F", "#FF9468", "#FFD08A"]
const flowers = ["#FFFFFF", "#FFB061", "#F78DA7", "#F0607F"]
const cream = "#FFF3DC"
const PLANK = "#F0B274"

export function paintHall(canvas: Canvas): void {
  const [width, height] = hallSize
  const light = canvas.createLinearGradient(0, 0, 0, HORIZON)
  for (const [i, colour] of sky.entries()) light.addColorStop(i / (sky.length - 1), colour)
  canvas.fillStyle = light
  canvas.fillRect(0, 0, width, HORIZON)
  ellipse(canvas, 260, HORIZON, 520, 130, "#C9607C")
  ellipse(canvas, 1180, HORIZON, 520, 150, "#B9547A")

  // The moon behind the couple.
  cut(canvas, circle(MIDDLE, 540, 232), cream)
  fill(canvas, circle(MIDDLE, 540, 204), "#FFE6A3")
  for (const [x, y, size] of [
    [650, 470, 26],
    [740, 430, 14],
    [800, 520, 20],
    [690, 580, 12],
  ] as const)
    ellipse(canvas, x, y, size, size, "#F8D689")

  paintFloor(canvas, height)
  paintArch(canvas, 400, 3)
  paintArch(canvas, 640, 7)
  for (const [x, y, size] of [
    [400, 330, 1],
    [1040, 330, 1],
    [190, 250, 1.4],
    [1250, 250, 1.4],
  ] as const)
    paintLantern(canvas, x, y, size)
}

function paintFloor(canvas: Canvas, height: number): void {
  fill(canvas, `M0 ${HORIZON}H1440V${height}H0Z`, "#FFC98C")
  canvas.strokeStyle = PLANK
  canvas.lineWidth = 4
  for (let x = -1440; x <= 2880; x += 240) {
    canvas.beginPath()
    canvas.moveTo(MIDDLE + (x - MIDDLE) * 0.3, HORIZON)
    canvas.lineTo(x, height)
    canvas.stroke()
  }
  // The aisle of the couple, and the path of the guests.
  cut(canvas, "M0 706H1440V766H0Z", "#F2707A")
  cut(canvas, `M610 752H830L970 ${height}H470Z`, "#E95D6C")
  fill(canvas, `M622 752H630L502 ${height}H490ZM810 752H818L950 ${height}H938Z`, papers.gold)
  for (const [y, size] of [
    [850, 50],
    [1000, 70],
    [1190, 92],
    [1420, 116],
  ] as const)
    glyph(canvas, "hearts", MIDDLE, y, size, "#F27F88")
}

export function paintLamp(canvas: Canvas): void {
  ellipse(canvas, 48, 176, 38, 10, "#5A3A8033")
  fill(canvas, "M45 60H51V174H45Z", cream)
  ellipse(canvas, 48, 46, 44, 44, "#FFC08A55")
  ellipse(canvas, 48, 46, 25, 29, "#FF8A66")
  ellipse(canvas, 48, 46, 14, 29, "#FFC08A")
  fill(canvas, "M38 14H58V21H38ZM38 71H58V78H38Z", "#8A4B52")
  for (const [i, x] of [22, 74, 36, 60, 48].entries()) {
    ellipse(canvas, x, 178, 12, 5, "#6BB58A")
    paintFlower(canvas, x, 168 + (i % 3) * 4, 11, flowers[i % flowers.length]!)
  }
}

/** Draws a white arch with flowers. The nearer arch has more colours. */
function paintArch(canvas: Canvas, radius: number, colours: number): void {
  const foot = HORIZON + 40
  canvas.strokeStyle = cream
  canvas.lineWidth = 18
  canvas.beginPath()
  canvas.moveTo(MIDDLE - radius, foot + 60)
  canvas.arc(MIDDLE, foot, radius, Math.PI, 0)
  canvas.lineTo(MIDDLE + radius, foot + 60)
  canvas.stroke()
  const count = Math.round(radius / 14)
  for (let i = 0; i <= count; i++) {
    const angle = Math.PI * (1 + i / count)
    const wave = i % 2 ? 12 : -10
    const [x, y] = [MIDDLE + (radius + wave) * Math.cos(angle), foot + (radius + wave) * Math.sin(angle)]
    const size = 15 + 10 * Math.abs(Math.cos(angle)) + radius / 80
    ellipse(canvas, x + size * 0.8, y + size * 0.6, size * 0.7, size * 0.3, "#6BB58A")
    paintFlower(canvas, x, y, size, flowers[(i * colours) % flowers.length]!)
  }
}

function paintFlower(canvas: Canvas, x: number, y: number, size: number, colour: string): void {
  for (let petal = 0; petal < 5; petal++) {
    const angle = (petal * 2 * Math.PI) / 5
    ellipse(
      canvas,
      x + size * 0.55 * Math.cos(angle),
      y + size * 0.55 * Math.sin(angle),
      size * 0.5,
      size * 0.5,
      colour,
    )
  }
  ellipse(canvas, x, y, size * 0.3, size * 0.3, "#FFE08A")
}

function paintLantern(canvas: Canvas, x: number, y: number, size: number): void {
  at(canvas, x, y, () => {
    canvas.scale(size, size)
    fill(canvas, "M-1 -160H1V-44H-1Z", "#8A4B52")
    ellipse(canvas, 0, 0, 40, 44, "#FF8A66")
    ellipse(canvas, 0, 0, 24, 44, "#FFC08A")
    fill(canvas, "M-16 -50H16V-40H-16ZM-16 40H16V50H-16Z", "#8A4B52")
  })
}

function circle(x: number, y: number, radius: number): Path2D {
  const path = new Path2D()
  path.arc(x, y, radius, 0, 2 * Math.PI)
  return path
}
