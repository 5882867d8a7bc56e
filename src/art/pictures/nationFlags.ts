/*
 * Paints flags on a field of 90 by 60. The last word of the picture's name is looked up in a table
 * of painters, and a code without an entry gets three stripes whose colours and direction come
 * from a hash of the name. Stripe and cross helpers return painters, so simple flags are a single
 * call, while the others lay shapes over such a ground. The exported family sets a rounded clip
 * before it runs a painter and adds the border afterwards.
 */
import { at, border, type Canvas, ellipse, fill, glyph } from "../brush"
import { papers } from "../colours"
import { hash, wordsOf } from "../names"
import type { Family } from "./Family"

const [width, height] = [90, 60]
const red = "#DD3B3B"
const blue = "#2F5DA8"
const green = "#3E9E4C"
const { gold: yellow, orange } = papers
const white = "#FFFFFF"
const black = "#2B2533"
const sky = "#7DBEEA"

type Paint = (canvas: Canvas) => void

/** Equal stripes, from the top or from the left. */
const rows =
  (...colours: string[]): Paint =>
  canvas =>
    colours.forEach((colour, i) => {
      const high = height / colours.length
      // The extra half unit runs under the next stripe, so no seam shows where two meet. With
      // three colours the stripes start at 0, 20 and 40 and are 20.5 high; the last one runs past
      // the lower edge.
      fill(canvas, `M0 ${i * high}h${width}v${high + 0.5}h${-width}Z`, colour)
    })
const columns =
  (...colours: string[]): Paint =>
  canvas =>
    colours.forEach((colour, i) => {
      const wide = width / colours.length
      fill(canvas, `M${i * wide} 0h${wide + 0.5}v${height}h${-wide}Z`, colour)
    })

/** A cross whose upright is nearer to the mast, with an optional inner cross. */
const nordic =
  (ground: string, cross: string, inner?: string): Paint =>
  canvas => {
    rows(ground)(canvas)
    // The upright is centred on x 32 instead of 45. A thickness of 18 gives an upright from 23 to
    // 41 and a crossbar from 21 to 39. The lengths 60 and 90 are written out here and don't follow
    // `height` and `width`.
    const bars = (thick: number) => `M${32 - thick / 2} 0h${thick}v60h${-thick}ZM0 ${30 - thick / 2}h90v${thick}h-90Z`
    // With an inner cross the outer one widens to 18, so that 4.5 of it stays visible on both
    // sides of the inner 9.
    fill(canvas, bars(inner ? 18 : 13), cross)
    if (inner) fill(canvas, bars(9), inner)
  }

const disc = (canvas: Canvas, x: number, y: number, radius: number, colour: string) =>
  ellipse(canvas, x, y, radius, radius, colour)
const star = (canvas: Canvas, x: number, y: number, size: number, colour: string) =>
  glyph(canvas, "star", x, y, size, colour)

/** Crosses and diagonals of 90 x 60. */
const union: Paint = canvas => {
  rows(blue)(canvas)
  // Each white shape goes under its narrower red one, and the upright cross comes after the
  // diagonals to cover their crossing.
  fill(canvas, "M0 0H12L90 52V60H78L0 8ZM90 0H78L0 52V60H12L90 8Z", white)
  fill(canvas, "M0 0H5L90 57V60H85L0 3ZM90 0H85L0 57V60H5L90 3Z", red)
  fill(canvas, "M36 0H54V60H36ZM0 21H90V39H0Z", white)
  fill(canvas, "M40 0H50V60H40ZM0 25H90V35H0Z", red)
}

const mapleLeaf =
  "M0 -17L4 -10L9 -12L8 -4L14 -8L13 -4L17 -1L9 6L10 9L1.5 8L2 17H-2L-1.5 8L-10 9L-9 6L-17 -1L-13 -4L-14 -8L-8 -4L-9 -12L-4 -10Z"

/** Flags by country code. */
const flags: Readonly<Record<string, Paint>> = {
  us(canvas) {
    rows(red, white, red, white, red, white, red)(canvas)
    // Seven stripes are about 8.57 high, so 34.3 ends the blue field at the lower edge of the
    // fourth stripe.
    fill(canvas, "M0 0H42V34.3H0Z", blue)
    for (let i = 0; i < 8; i++) disc(canvas, 6 + (i % 4) * 10, 11 + Math.floor(i / 4) * 12, 2.4, white)
  },
  gb: union,
  de: rows(black, red, yellow),
  fr: columns(blue, white, red),
  es: rows(red, yellow, yellow, red),
  pt(canvas) {
    rows(red)(canvas)
    fill(canvas, "M0 0H36V60H0Z", green)
    disc(canvas, 36, 30, 12, yellow)
    disc(canvas, 36, 30, 6.5, red)
  },
  br(canvas) {
    rows(green)(canvas)
    fill(canvas, "M45 6L82 30L45 54L8 30Z", yellow)
    disc(canvas, 45, 30, 13, blue)
  },
  it: columns(green, white, red),
  tr(canvas) {
    rows(red)(canvas)
    disc(canvas, 35, 30, 15, white)
    // A smaller disc in the ground colour, moved 4.5 to the right, cuts the white one down to a
    // crescent that opens to the right.
    disc(canvas, 39.5, 30, 12, red)
    star(canvas, 56, 30, 15, white)
  },
  ru: rows(white, blue, red),
  pl: rows(white, red),
  nl: rows(red, white, blue),
  se: nordic(blue, yellow),
  no: nordic(red, white, blue),
  dk: nordic(red, white),
  fi: nordic(white, blue),
  at: rows(red, white, red),
  ch(canvas) {
    rows(red)(canvas)
    fill(canvas, "M39 12H51V24H63V36H51V48H39V36H27V24H39Z", white)
  },
  ca(canvas) {
    // Naming white twice makes the middle band 45 wide, between red bands of 22.5.
    columns(red, white, white, red)(canvas)
    at(canvas, 45, 30, () => fill(canvas, mapleLeaf, red), 1.15)
  },
  mx(canvas) {
    columns(green, white, red)(canvas)
    disc(canvas, 45, 30, 8, "#A9683F")
  },
  ar(canvas) {
    rows(sky, white, sky)(canvas)
    disc(canvas, 45, 30, 7, yellow)
  },
  au(canvas) {
    rows(blue)(canvas)
    // The half scale fits the whole 90 by 60 drawing into the upper left quarter, 45 by 30.
    at(canvas, 0, 0, () => union(canvas), 0.5)
    star(canvas, 22, 46, 15, white)
    for (const [x, y] of [
      [68, 12],
      [57, 27],
      [79, 24],
      [68, 48],
    ] as const)
      star(canvas, x, y, 10, white)
  },
  in(canvas) {
    rows(orange, white, green)(canvas)
    disc(canvas, 45, 30, 8, blue)
    disc(canvas, 45, 30, 5.5, white)
    disc(canvas, 45, 30, 2, blue)
  },
  jp(canvas) {
    rows(white)(canvas)
    disc(canvas, 45, 30, 17, red)
  },
  kr(canvas) {
    rows(white)(canvas)
    disc(canvas, 45, 30, 14, blue)
    // The red half follows the upper rim of the blue disc, then returns in two arcs of half the
    // radius, one bulging down and one up, which makes the wavy border.
    fill(canvas, "M31 30A14 14 0 0 1 59 30A7 7 0 0 1 45 30A7 7 0 0 0 31 30Z", red)
    for (const [x, y, turn] of [
      [17, 14, -34],
      [73, 46, -34],
      [73, 14, 34],
      [17, 46, 34],
    ] as const)
      at(canvas, x, y, () => fill(canvas, "M-7 -6H7V-2.5H-7ZM-7 -1.7H7V1.7H-7ZM-7 2.5H7V6H-7Z", black), 1, turn)
  },
  id: rows(red, white),
  ie: columns(green, white, orange),
  be: columns(black, yellow, red),
  ua: rows(blue, yellow),
  pe: columns(red, white, red),
}

/** Colours for the stripes of all other flags. */
const others = [red, white, blue, yellow, green, black, orange, sky]

/** National flags. The name ends with the country's code. */
export const nationFlags: Family = {
  paths: /^icon_flag\/(.*)$/,
  size: [width, height],
  paint(canvas, _width, _height, [, name]) {
    const seed = hash(name!)
    // Each stripe reads the seed three bits further on and adds its own offset. Seed 0 gives the
    // indices 0, 3 and 6: red, yellow and orange. The seed must not be negative, because `%` keeps
    // the sign and the index would miss the list.
    const colours = [0, 3, 6].map((shift, i) => others[((seed >> shift) + i * 3) % others.length]!)
    // The clip has to come first, since stripes are painted to the square corners and slightly
    // beyond the edge.
    canvas.beginPath()
    canvas.roundRect(0, 0, width, height, 8)
    canvas.clip()
    // The lowest bit of the seed picks the direction: odd gives rows, even gives columns.
    const paint = flags[wordsOf(name!).at(-1)!] ?? (seed & 1 ? rows : columns)(...colours)
    paint(canvas)
    border(canvas, 1.5, 1.5, width - 3, height - 3, 7, "rgba(58,46,77,.25)")
  },
}
