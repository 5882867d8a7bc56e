import { at, type Canvas, cut, fill, lift, plate, token } from "../brush"
import type { Family } from "./Family"

/** Tools for painting the landscapes of single events and the things in them. */

// Bounds of a landscape for a screen of 720 by 1280. Larger screens show more of it on every side.
export const LEFT = -180
export const TOP = -260
export const RIGHT = 900
export const BOTTOM = 1540

/** Paints a plate with a shadow. */
export function board(canvas: Canvas, ...about: [number, number, number, number, number, string]): void {
  lift(canvas, () => plate(canvas, ...about), { down: 3, blur: 2 })
}

/** All warm light is this radial gradient, stretched. */
export function glow(canvas: Canvas, x: number, y: number, across: number, up = across, strength = 1): void {
  const light = canvas.createRadialGradient(0, 0, 0, 0, 0, 1)
  light.addColorStop(0, "rgba(255,207,115,.8)")
  light.addColorStop(0.45, "rgba(255,184,92,.3)")
  light.addColorStop(1, "rgba(255,169,77,0)")
  canvas.save()
  canvas.globalAlpha = strength
  canvas.translate(x, y)
  canvas.scale(across, up)
  canvas.fillStyle = light
  canvas.fillRect(-1, -1, 2, 2)
  canvas.restore()
}

export function gradient(canvas: Canvas, from: number, to: number, stops: readonly (readonly [number, string])[]) {
  const colours = canvas.createLinearGradient(0, from, 0, to)
  for (const [at, colour] of stops) colours.addColorStop(at, colour)
  return colours
}

/** Paints ground from an edge downwards. Its shadow falls upwards, on the things behind it. */
export function groundBelow(canvas: Canvas, edge: string, colour: string): void {
  lift(canvas, () => fill(canvas, `M${LEFT} ${edge}V${BOTTOM + 20}H${LEFT}Z`, colour), { down: -3, blur: 5 })
}

export function cloud(canvas: Canvas, x: number, y: number, size: number, colour: string): void {
  const outline =
    "M-120 16C-150 16 -150 -14 -118 -14C-112 -44 -62 -46 -52 -24C-34 -58 26 -54 36 -22C60 -40 100 -28 96 -6C128 -8 130 16 104 16Z"
  at(canvas, x, y, () => cut(canvas, outline, colour), size)
}

export function grass(canvas: Canvas, colour: string, places: readonly (readonly [number, number, number])[]): void {
  const blades = "M-14 0Q-12 -14 -18 -22Q-6 -16 -4 -6Q-4 -22 2 -30Q6 -18 4 -6Q8 -16 18 -18Q10 -10 12 0Z"
  for (const [x, y, size] of places) at(canvas, x, y, () => fill(canvas, blades, colour), size)
}

/** A section of a landscape, by the point at its centre. */
type Section = readonly [x: number, y: number, scale: number]

/** Returns the landscape behind an event's screens, and the sections that its banner and its poster show. */
export function landFamilies(
  name: string,
  paint: (canvas: Canvas) => void,
  banner: Section,
  poster: Section,
): Family[] {
  const view = (picture: string, size: [number, number], [x, y, scale]: Section): Family => ({
    paths: new RegExp(`^festival/${picture}_${name}$`),
    size,
    paint(canvas, width, height) {
      canvas.save()
      canvas.beginPath()
      canvas.roundRect(0, 0, width, height, 24)
      canvas.clip()
      canvas.translate(width / 2, height / 2)
      canvas.scale(scale, scale)
      canvas.translate(-x, -y)
      paint(canvas)
      canvas.restore()
    },
  })
  return [
    {
      paths: new RegExp(`^festival/land_${name}$`),
      size: [RIGHT - LEFT, BOTTOM - TOP],
      paint(canvas) {
        canvas.translate(-LEFT, -TOP)
        paint(canvas)
      },
    },
    view("banner", [632, 128], banner),
    view("poster", [592, 420], poster),
  ]
}

/** Returns an event's icon: a section of its landscape in a round token, and the foreground `paintBefore`. */
export function landSign(
  name: string,
  colour: string,
  paint: (canvas: Canvas) => void,
  [x, y, scale]: Section,
  paintBefore?: (canvas: Canvas) => void,
): Family {
  return {
    paths: new RegExp(`^main/event_${name}$`),
    paint(canvas, size) {
      token(canvas, size, colour)
      canvas.save()
      canvas.beginPath()
      canvas.arc(size / 2, size * 0.465, size * 0.39, 0, 7)
      canvas.clip()
      canvas.translate(size / 2, size * 0.465)
      canvas.save()
      canvas.scale(scale, scale)
      canvas.translate(-x, -y)
      paint(canvas)
      canvas.restore()
      paintBefore?.(canvas)
      canvas.restore()
    },
  }
}

export interface LandThing {
  size: number
  /** Distance of the thing's foot, or of its centre, from the lower edge. */
  above?: number
  paint(canvas: Canvas): void
}

/** Returns the things in a landscape, at the size at which they are shown. */
export function landThings(things: Readonly<Record<string, LandThing>>): Family {
  return {
    paths: new RegExp(`^festival/(${Object.keys(things).join("|")})$`),
    size: ([, name]) => [things[name!]!.size, things[name!]!.size],
    bleed: 8,
    paint(canvas, width, height, [, name]) {
      const { above = 8, paint } = things[name!]!
      canvas.translate(width / 2, height - above)
      paint(canvas)
    },
  }
}
