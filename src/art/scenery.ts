import type { Canvas } from "./brush"
import { cut, glyph, lift } from "./brush"
import { shade, tint } from "./colours"
import { hash } from "./names"

/**
 * Landscapes of cut paper in layers, from far to near. Each layer goes on without a seam after `period`, so that it can be
 * scrolled for ever. A painter's canvas has its origin at the layer's upper left corner; heights count from the line on
 * which figures stand.
 */
export const period = 1440

export type Growth =
  "rock" | "tree" | "pine" | "palm" | "cactus" | "dead" | "mushroom" | "crystal" | "blossom" | "house" | "column"

export interface Theme {
  sky: [above: string, below: string]
  /** The hills from far to near, then the two grounds. */
  hills: [string, string]
  ground: [string, string]
  growth: Growth
  leaves: string
  /** What hangs in the sky. */
  sky2?: "sun" | "moon" | "none"
}

export const themes: Record<string, Theme> = {
  meadow: theme("7FD0F2 FDE7C4", "BFE3C0 8ECB92", "F2CF8F E5B978", "tree", "5FAF6D"),
  forest: theme("9BD8D0 E9F3D0", "A5CFA8 6FB07E", "BFD08A 9DBB6E", "pine", "3F8F62"),
  autumn: theme("F8C98A FDEBCB", "F0C08A E0975E", "E9C58C D3A468", "tree", "E0743C"),
  desert: theme("8FD9F2 FFE9C0", "F5D9A8 EBC084", "F4CF8C E6B76C", "cactus", "6FAE6A"),
  snow: theme("A9CDEE F2F6FF", "D5E4F5 B8D0EA", "F7FBFF DCE8F5", "pine", "7FA9C9"),
  beach: theme("6CC8F0 E4F7F2", "9ADBE8 63BFD8", "FBE3B0 F0CD8C", "palm", "4FA978"),
  night: theme("2F2A55 7A5E94", "5D4A7A 4A3C68", "6B5B8C 574976", "dead", "3E3358", "moon"),
  cave: theme("3A3054 5D4A7A", "564672 463A62", "7C6A8E 665678", "crystal", "8FD9F2", "none"),
  lava: theme("6A2F3F F08A4B", "8C4048 6E323E", "A85A4A 8A463E", "dead", "4C2833", "none"),
  sakura: theme("F9C6DC FFF1EC", "F5BBD2 E8A0C0", "F3DDB8 E3C69A", "blossom", "F48FB8"),
  swamp: theme("8FB8A0 DDE6C0", "8FB08A 6B9276", "A9B070 8B9660", "mushroom", "C9605A"),
  ruins: theme("B9A9D9 FBE4D0", "CDBBD8 A994C4", "E6D2B0 D0B88E", "column", "D9CDB8"),
  village: theme("8FD9F2 FFF1D6", "BFE3C0 9CCFA0", "CDE6A8 B8DA8E", "tree", "5FAF6D"),
  town: theme("8FD9F2 FFF1D6", "BFE3C0 9CCFA0", "E8D5B0 D4BC90", "house", "FF7A59"),
}

function theme(
  sky: string,
  hills: string,
  ground: string,
  growth: Growth,
  leaves: string,
  sky2?: Theme["sky2"],
): Theme {
  const pair = (colours: string) => colours.split(" ").map(colour => `#${colour}`) as [string, string]
  return { sky: pair(sky), hills: pair(hills), ground: pair(ground), growth, leaves: `#${leaves}`, sky2 }
}

/** How each layer lies: its picture's height, how far its upper edge is above the standing line, how fast it moves. */
export const layers = [
  { name: "far", height: 420, above: 250, speed: 0.2 },
  { name: "mid", height: 560, above: 400, speed: 0.45 },
  { name: "ground", height: 1080, above: 90, speed: 1 },
] as const

export type Layer = (typeof layers)[number]

export function paintSky(canvas: Canvas, width: number, height: number, { sky, sky2 = "sun", ground }: Theme): void {
  const light = canvas.createLinearGradient(0, 0, 0, height)
  light.addColorStop(0, sky[0])
  light.addColorStop(1, sky[1])
  canvas.fillStyle = light
  canvas.fillRect(0, 0, width, height)
  if (sky2 === "none") return
  lift(canvas, () => {
    canvas.fillStyle = sky2 === "sun" ? "#FFE08A" : "#F4EEDC"
    canvas.beginPath()
    canvas.arc(width * 0.58, height * 0.44, 52, 0, 7)
    canvas.fill()
  })
  if (sky2 === "moon")
    for (let i = 0; i < 24; i++)
      glyph(canvas, "star", (i * 277) % width, ((i * 163) % 100) * height * 0.008, 8 + (i % 3) * 5, ground[0])
  else
    for (const [x, y, size] of [
      [0.16, 0.5, 1],
      [0.74, 0.26, 0.7],
      [0.96, 0.76, 0.85],
    ] as const) {
      canvas.save()
      canvas.translate(width * x, height * y)
      canvas.scale(size, size)
      cut(
        canvas,
        "M-60 10C-80 10 -80 -18 -56 -18C-52 -44 -12 -46 -4 -26C10 -44 44 -34 42 -12C66 -12 66 10 48 10Z",
        "#FFFDF6",
      )
      canvas.restore()
    }
}

/** One part of a layer, 720 wide; `part` says which. */
export function paintLayer(canvas: Canvas, layer: Layer, theme: Theme, part: number): void {
  const from = part * 720
  const edge = (height: number, swing: number, shift: number) => (x: number) => {
    const turn = (x / period) * 2 * Math.PI
    return (
      height +
      swing *
        (Math.sin(turn * 2 + shift) * 0.6 + Math.sin(turn * 3 + shift * 2) * 0.4 + Math.sin(turn * 5 + shift) * 0.15)
    )
  }
  canvas.beginPath()
  canvas.rect(0, 0, 720, layer.height)
  canvas.clip()
  canvas.translate(-from, 0)
  if (layer.name === "far") land(canvas, edge(70, 26, 0), theme.hills[0], layer.height)
  else if (layer.name === "mid") {
    const hill = edge(250, 18, 2)
    land(canvas, hill, theme.hills[1], layer.height)
    for (const [x, size] of [
      [110, 0.9],
      [330, 0.62],
      [560, 1.1],
      [820, 0.7],
      [1030, 1],
      [1290, 0.8],
    ] as const)
      for (const again of [-period, 0, period]) grow(canvas, theme, x + again, hill(x) + 16, size)
  } else {
    const [pale, strong] = theme.ground
    const bands = [pale, strong, shade(strong, 0.95), shade(strong, 0.9)]
    const tops = [20, 74, 250, 520]
    bands.forEach((colour, i) => {
      land(canvas, edge(tops[i]!, 6 + i * 5, i * 3 + 1), colour, layer.height)
      scatter(canvas, theme, colour, tops[i]! + 36, (tops[i + 1] ?? layer.height) - 16, i)
    })
  }
}

/** Stones and tufts, more and larger ones nearer. */
function scatter(canvas: Canvas, theme: Theme, colour: string, top: number, bottom: number, band: number): void {
  const tufts = theme.growth === "house" || theme.growth === "column" ? shade(theme.hills[1], 0.78) : theme.leaves
  for (let i = 0; i < 20; i++) {
    const seed = hash(`${i} ${band}`)
    const x = seed % period
    const y = top + ((seed >> 11) % 97) * ((bottom - top) / 97)
    const size = 0.7 + band * 0.25 + (seed % 5) * 0.08
    for (const again of [x - period, x, x + period]) {
      canvas.save()
      canvas.translate(again, y)
      canvas.scale(size, size)
      if (i % 3) {
        canvas.fillStyle = i % 3 === 1 ? shade(colour, 0.92) : tint(colour, 0.25)
        canvas.beginPath()
        canvas.ellipse(0, 0, 14 + (seed % 9), 4.5, 0, 0, 7)
        canvas.fill()
      } else
        cut(
          canvas,
          "M-14 0Q-12 -14 -18 -22Q-6 -16 -4 -6Q-4 -22 2 -30Q6 -18 4 -6Q8 -16 18 -18Q10 -10 12 0Z",
          shade(tufts, 0.95),
        )
      canvas.restore()
    }
  }
}

/** Level ground seen from above, whose edges fit each other. */
export function paintGround(canvas: Canvas, { ground }: Theme, size: number): void {
  canvas.fillStyle = ground[0]
  canvas.fillRect(0, 0, size, size)
  for (let i = 0; i < 22; i++) {
    const seed = hash(`ground ${i}`)
    canvas.fillStyle = i % 2 ? ground[1] : tint(ground[0], 0.2)
    canvas.beginPath()
    canvas.ellipse(
      40 + (seed % (size - 80)),
      30 + ((seed >> 9) % (size - 60)),
      14 + (seed % 18),
      6 + (seed % 6),
      0,
      0,
      7,
    )
    canvas.fill()
  }
}

function land(canvas: Canvas, edge: (x: number) => number, colour: string, height: number): void {
  lift(canvas, () => {
    canvas.fillStyle = colour
    canvas.beginPath()
    canvas.moveTo(-40, height + 40)
    for (let x = -40; x <= period + 40; x += 12) canvas.lineTo(x, edge(x))
    canvas.lineTo(period + 40, height + 40)
    canvas.fill()
  })
  // The paper's cut edge catches the light.
  canvas.strokeStyle = tint(colour, 0.35)
  canvas.lineWidth = 3
  canvas.beginPath()
  for (let x = -40; x <= period + 40; x += 12) canvas.lineTo(x, edge(x) + 2)
  canvas.stroke()
}

/** One thing that stands or grows in a landscape, with its foot on the point. */
export function grow(
  canvas: Canvas,
  { growth, leaves }: Pick<Theme, "growth" | "leaves">,
  x: number,
  y: number,
  size: number,
): void {
  canvas.save()
  canvas.translate(x, y)
  canvas.scale(size, size)
  const bark = "#A9744F"
  const pale = tint(leaves, 0.3)
  const piece = (path: string, colour: string) => cut(canvas, path, colour)
  const trunk = () => piece("M-7 0L-5 -60L5 -60L7 0Z", bark)
  if (growth === "tree" || growth === "blossom") {
    trunk()
    piece(
      "M0 -150C40 -150 52 -110 40 -86C66 -74 52 -36 10 -42C-10 -30 -56 -40 -44 -78C-62 -104 -36 -150 0 -150Z",
      leaves,
    )
    piece("M-18 -120C-4 -134 18 -130 22 -112C6 -104 -10 -106 -18 -120Z", pale)
  } else if (growth === "pine") {
    piece("M-6 0L-5 -34L5 -34L6 0Z", bark)
    piece("M0 -112L50 -26Q0 -14 -50 -26Z", shade(leaves, 0.9))
    piece("M0 -140L40 -66Q0 -54 -40 -66Z", leaves)
    piece("M0 -166L28 -108Q0 -98 -28 -108Z", pale)
  } else if (growth === "palm") {
    piece("M-7 0Q-2 -60 10 -112L20 -108Q8 -60 8 0Z", bark)
    piece(
      "M14 -110Q-30 -150 -62 -106Q-26 -118 14 -110Q60 -150 84 -96Q54 -116 14 -110Q24 -160 62 -158Q36 -140 14 -110Q-2 -160 -36 -160Q-8 -142 14 -110Z",
      leaves,
    )
  } else if (growth === "rock") {
    piece("M-56 0L-44 -46L-10 -66L30 -54L54 -18L58 0Z", shade(leaves, 0.9))
    piece("M-34 -40L-8 -58L22 -48L4 -30Z", pale)
  } else if (growth === "cactus") {
    piece(
      "M-12 0V-96Q0 -116 12 -96V0ZM12 -40H32V-74Q40 -84 48 -74V-24H12ZM-12 -54H-30V-80Q-38 -90 -46 -80V-38H-12Z",
      leaves,
    )
  } else if (growth === "dead") {
    piece("M-9 0L-6 -70L-40 -112L-32 -116L-4 -84L2 -140L10 -140L10 -88L44 -120L50 -114L12 -66L12 0Z", leaves)
  } else if (growth === "mushroom") {
    piece("M-14 0Q-10 -40 -14 -62H14Q10 -40 14 0Z", "#FFF1D6")
    piece("M-54 -56Q-50 -122 0 -122Q50 -122 54 -56Q0 -44 -54 -56Z", leaves)
    piece("M-24 -92A9 9 0 1 0 -23.9 -92ZM14 -84A11 11 0 1 0 14.1 -84Z", "#FFF1D6")
  } else if (growth === "crystal") {
    piece("M-34 0L-48 -56L-30 -84L-14 -50L-12 0Z", shade(leaves, 0.8))
    piece("M-14 0L-18 -104L4 -140L24 -104L20 0Z", leaves)
    piece("M18 0L24 -48L42 -68L52 -40L42 0Z", pale)
  } else if (growth === "column") {
    piece("M-26 0V-12H26V0Z", shade(leaves, 0.9))
    piece("M-18 -10V-110L0 -124L18 -100V-10Z", leaves)
    piece("M-8 -14V-112H0V-14Z", pale)
  } else {
    piece("M-46 0V-72H46V0Z", "#FFF7E8")
    piece("M-60 -64L0 -122L60 -64Z", leaves)
    piece("M-12 0V-36Q0 -48 12 -36V0Z", bark)
    piece("M22 -30V-50H38V-30Z", "#8FD9F2")
  }
  canvas.restore()
}
