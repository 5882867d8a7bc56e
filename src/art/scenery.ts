import { type Canvas, cut, glyph, isOutside, lift, visibleArea } from "./brush"
import { shade, tint } from "./colours"
import { hash } from "./names"
import { type Growth, grow, growthReach } from "./plants"
import { paintSkyline, type Skyline } from "./skylines"

/**
 * Landscapes of cut paper in layers, from far to near. Each layer repeats seamlessly after `period`, so that it can
 * scroll endlessly. The origin of a painter's canvas is the layer's upper left corner. Heights are measured from the
 * line on which figures stand.
 */
export const period = 1440

/** The features of a landscape, besides its colours. */
interface Features {
  /** Default: the sun. */
  light?: "moon" | "glints"
  skyline: Skyline
  /** Plants or objects on the hills. The first is more frequent. */
  growth: [Growth, Growth]
  /** Low plants or objects along the edge of the fields. */
  edge: [Growth, Growth]
  /** Particles in the air: their direction, and the name of a picture in `field`. */
  air?: `${"falling" | "rising"} ${string}`
}

export interface Theme extends Features {
  /** Leaves out signs, tents and lamps. */
  hasNoLandmarks?: boolean
  sky: [above: string, below: string]
  peaks: string
  hills: [far: string, near: string]
  ground: [pale: string, strong: string]
  leaves: string
}

/** Sky (upper, lower), skyline, hills (far, near), ground (pale, strong), and leaves, roofs or stones. */
const colours = {
  meadow: "6FCBF3 E4F3E6 B9DFD8 BFE3C0 8ECB92 F2CF8F E5B978 5FAF6D",
  forest: "8FD3D6 EEF6D8 9CCDBB 9CCBA0 6FB07E C6D494 A3BE74 3F8F62",
  autumn: "F7C58E FFF0D2 E9BFA0 F0C08A E39E66 E9C58C D3A468 E0743C",
  desert: "8FD9F2 FFEBC6 EFC9A0 F5D9A8 EBC084 F4CF8C E6B76C 6FAE6A",
  snow: "A3CBEF F2F6FF BDD2EA D5E4F5 BAD1EA F7FBFF DCE8F5 7FA9C9",
  beach: "6CC8F0 EAF9F4 6FC6DE 9ADBE8 F2DCA4 FBE3B0 F0CD8C 4FA978",
  night: "2F2A55 8A6AA0 6E5B8E 5D4A7A 4A3C68 75659A 5E4F80 3E3358",
  cave: "322C4E 6A5788 4A3D66 564672 463A62 7C6A8E 665678 8FD9F2",
  lava: "5E2A3C F29A55 8A4450 8C4048 6E323E A85A4A 8A463E 4C2833",
  sakura: "F7BFD9 FFF3EC E6BEDA F5BBD2 E8A0C0 F3DDB8 E3C69A F48FB8",
  swamp: "8FB8A0 E4E9C8 94B596 8FB08A 6B9276 A9B070 8B9660 C9605A",
  ruins: "B2A4DC FCE6D4 AE9CCB CDBBD8 A994C4 E6D2B0 D0B88E D9CDB8",
  village: "8FD9F2 FFF1D6 B9DFD8 BFE3C0 9CCFA0 CDE6A8 B8DA8E 5FAF6D",
  dusk: "39458A 9C8CC8 5F73AE 4F6D9E 44698F 4B847F 41746F 2C6469",
  garden: "FFC9A8 FFF3DC F4B9AE DDE8B8 B4D592 E6F0BE C3DE94 FF8FA8",
  pumpkins: "2A1B45 E8834A 5A3566 7A4560 5E3856 6B4A63 573B57 F08A2C",
  town: "8FD9F2 FFF1D6 F0A58C BFE3C0 9CCFA0 E8D5B0 D4BC90 FF7A59",
}

const features: Record<keyof typeof colours, Features> = {
  meadow: { skyline: "domes", growth: ["tree", "poplar"], edge: ["bush", "grass"], air: "falling fluff" },
  forest: { skyline: "woods", growth: ["pine", "tree"], edge: ["bush", "rock"], air: "falling leaf" },
  autumn: { skyline: "mountains", growth: ["tree", "poplar"], edge: ["bush", "grass"], air: "falling maple" },
  desert: { skyline: "mesas", growth: ["cactus", "rock"], edge: ["rock", "grass"] },
  snow: { skyline: "mountains", growth: ["pine", "rock"], edge: ["rock", "bush"], air: "falling snow" },
  beach: { skyline: "sea", growth: ["palm", "rock"], edge: ["rock", "grass"] },
  night: {
    skyline: "towers",
    growth: ["dead", "column"],
    edge: ["rock", "grass"],
    air: "rising firefly",
    light: "moon",
  },
  cave: {
    skyline: "pillars",
    growth: ["crystal", "rock"],
    edge: ["crystal", "rock"],
    air: "rising glint",
    light: "glints",
  },
  lava: { skyline: "volcano", growth: ["dead", "rock"], edge: ["rock", "grass"], air: "rising ember", light: "glints" },
  sakura: { skyline: "mountains", growth: ["blossom", "poplar"], edge: ["bush", "grass"], air: "falling petal" },
  swamp: { skyline: "woods", growth: ["mushroom", "dead"], edge: ["reed", "grass"], air: "rising spore" },
  ruins: { skyline: "towers", growth: ["column", "arch"], edge: ["rock", "grass"], air: "falling leaf" },
  village: { skyline: "domes", growth: ["tree", "poplar"], edge: ["bush", "grass"] },
  dusk: {
    skyline: "domes",
    growth: ["tree", "poplar"],
    edge: ["bush", "grass"],
    air: "rising firefly",
    light: "moon",
  },
  pumpkins: {
    skyline: "towers",
    growth: ["dead", "pumpkin"],
    edge: ["pumpkin", "grass"],
    air: "rising firefly",
    light: "moon",
  },
  garden: { skyline: "domes", growth: ["blossom", "tree"], edge: ["bush", "fence"], air: "falling petal" },
  town: { skyline: "roofs", growth: ["house", "tree"], edge: ["fence", "bush"] },
}

export type Land = keyof typeof colours
export const lands = Object.keys(colours) as Land[]

export function themeOf(land: Land): Theme {
  const [high, low, peaks, far, near, pale, strong, leaves] = colours[land]
    .split(" ")
    .map(colour => `#${colour}`) as EightColours
  return { ...features[land], sky: [high, low], peaks, hills: [far, near], ground: [pale, strong], leaves }
}

type EightColours = [string, string, string, string, string, string, string, string]

/** Plant colours of landscapes whose `leaves` are roofs or stones. */
const green = "#6DB277"
const wood = "#C99B6B"

/** Layers: the height of the picture, and the distance of its upper edge above the line on which figures stand. */
export const layers = [
  { name: "peaks", height: 270, above: 350 },
  { name: "far", height: 220, above: 250 },
  { name: "mid", height: 310, above: 300 },
  { name: "ground", height: 824, above: 120 },
] as const

export type Layer = (typeof layers)[number]

export function paintSky(canvas: Canvas, width: number, height: number, { sky }: Theme): void {
  const light = canvas.createLinearGradient(0, 0, 0, height)
  light.addColorStop(0, sky[0])
  light.addColorStop(1, sky[1])
  canvas.fillStyle = light
  canvas.fillRect(0, 0, width, height)
}

/** Paints the sun, the moon or stars. Stars are spread over the whole canvas. */
export function paintLight(canvas: Canvas, width: number, height: number, { light, sky }: Theme): void {
  if (light)
    for (let i = 0; i < 26; i++) {
      const seed = hash(`star ${i}`)
      const x = 20 + (seed % (width - 40))
      const y = 16 + ((seed >>> 9) % (height - 32))
      canvas.globalAlpha = 0.35 + (seed % 7) * 0.09
      glyph(
        canvas,
        light === "moon" ? "star" : "dot",
        x,
        y,
        6 + (seed % 8),
        tint(sky[1], light === "moon" ? 0.75 : 0.3),
      )
    }
  canvas.globalAlpha = 1
  if (light === "glints") return
  const colour = light ? "#F4EEDC" : "#FFE08A"
  const disc = (x: number, y: number, radius: number) => {
    canvas.beginPath()
    canvas.arc(width * 0.73 + x, height / 2 + y, radius, 0, 7)
    canvas.fill()
  }
  canvas.fillStyle = colour
  canvas.globalAlpha = 0.22
  disc(0, 0, 62)
  canvas.globalAlpha = 1
  lift(canvas, () => disc(0, 0, 42))
  if (!light) return
  canvas.fillStyle = shade(colour, 0.93)
  disc(-13, -10, 9)
  disc(12, 8, 12)
  disc(15, -17, 5)
}

const clouds = [
  "M-60 10C-80 10 -80 -18 -56 -18C-52 -44 -12 -46 -4 -26C10 -44 44 -34 42 -12C66 -12 66 10 48 10Z",
  "M-74 8C-92 8 -90 -14 -70 -14C-62 -34 -30 -34 -22 -18C-8 -46 36 -42 40 -16C58 -24 84 -12 79 0C77 6 72 8 64 8Z",
  "M-44 8C-60 6 -56 -14 -40 -14C-32 -32 4 -34 12 -14C32 -18 52 -6 45 2C42 7 38 8 32 8Z",
]

export const cloudKinds = clouds.length

export function paintCloud(canvas: Canvas, width: number, height: number, { light, sky }: Theme, kind: number): void {
  canvas.translate(width / 2, height / 2 + 16)
  cut(canvas, clouds[kind % clouds.length]!, light ? tint(sky[1], 0.16) : "#FFFDF6")
}

/** Paints the section of a layer from `from` to `from + width`. */
export function paintLayer(canvas: Canvas, layer: Layer, theme: Theme, from: number, width = 720): void {
  canvas.beginPath()
  canvas.rect(0, 0, width, layer.height)
  canvas.clip()
  canvas.translate(-from, 0)
  painters[layer.name](canvas, theme, layer)
}

/** The left and right ends of all landscapes, slightly beyond the visible area. */
const west = -208
const east = period + 40

const landmarks: readonly Growth[] = ["sign", "tent", "lamp"]

type Line = (x: number) => number

/** Sizes of the things on the near hill, in turn. */
const sizes = [0.74, 0.44, 0.6, 0.84, 0.4, 0.66, 0.52]

const painters: Record<Layer["name"], (canvas: Canvas, theme: Theme, layer: Layer) => void> = {
  peaks(canvas, theme, { above, height }) {
    const foot = above - (theme.skyline === "sea" ? 196 : 120)
    paintSkyline(canvas, theme.skyline, theme.peaks, foot, period)
    canvas.fillStyle = theme.peaks
    canvas.fillRect(west, foot - 2, east - west, height)
    mist(canvas, theme, above - 190, height)
  },

  far(canvas, theme, { above, height }) {
    const edge = wave(above - 158, 20, 0)
    const [colour] = theme.hills
    land(canvas, edge, colour, height)
    // Distant things fade into the colour of the hill.
    for (const [i, x] of scatter(13, theme, "far").entries()) {
      const kind = theme.growth[i % 3 ? 0 : 1]
      const pale = blend(colourOf(kind, theme), colour, 0.45)
      drawRepeated(canvas, kind, pale, x, edge(x) + 8 + (i % 3) * 7, 0.3 + (i % 4) * 0.05)
    }
    mist(canvas, theme, above - 130, height)
  },

  mid(canvas, theme, { above, height }) {
    const edge = wave(above - 122, 15, 2)
    const [, colour] = theme.hills
    land(canvas, edge, colour, height)
    const turn = hash(theme.leaves + theme.skyline)
    const places = scatter(12, theme, "mid").map((x, i) => ({
      x,
      i,
      size: sizes[(i + turn) % sizes.length]!,
    }))
    // Larger things are drawn later, because they are nearer.
    for (const { x, size, i } of places.sort((a, b) => a.size - b.size)) {
      const kind = theme.growth[i % 4 === 1 ? 1 : 0]
      drawRepeated(canvas, kind, blend(colourOf(kind, theme), colour, 0.22), x, edge(x) + 2 + size * 20, size)
    }
  },

  ground(canvas, theme, { above, height }) {
    const [pale, strong] = theme.ground
    const edge = wave(above - 78, 5, 1)
    land(canvas, edge, pale, height)
    for (const [i, x] of scatter(13, theme, "edge").entries()) {
      const kind = theme.edge[i % 3 ? 1 : 0]
      // Muted colours, because figures fight in front of these things.
      const quiet = blend(colourOf(kind, theme), theme.hills[1], 0.3)
      // The layer ends above the edge: high things are smaller, so that it doesn't cut them.
      const [size, growth] = kind === "crystal" ? [0.25, 0.03] : kind === "reed" ? [0.3, 0.05] : [0.42, 0.08]
      drawRepeated(canvas, kind, quiet, x, edge(x) + 6 + (i % 2) * 4, size + (i % 4) * growth)
    }
    // One landmark on each part of the map.
    const turn = hash(theme.skyline + theme.leaves)
    for (const part of theme.hasNoLandmarks ? [] : [0, 1]) {
      const kind = landmarks[(turn + part) % landmarks.length]!
      const x = part * 720 + 540 + ((turn >>> 4) % 130)
      drawRepeated(canvas, kind, kind === "tent" ? "#E2766B" : wood, x, edge(x) + 9, 0.62)
    }
    specks(canvas, theme, pale, above - 54, above + 20, 10)
    land(canvas, wave(above + 26, 9, 4), strong, height)
    specks(canvas, theme, strong, above + 56, above + 170, 12)
    // The panel of the main screen covers everything below, except in fights that fill the screen.
    for (const [i, x] of scatter(8, theme, "near").entries()) {
      const kind = i % 3 === 1 ? theme.edge[0] : "grass"
      drawRepeated(
        canvas,
        kind,
        colourOf(kind, theme),
        x,
        above + 182 + ((i * 17) % 26),
        kind === "crystal" ? 0.5 : 0.9 + (i % 3) * 0.15,
      )
    }
    land(canvas, wave(above + 210, 14, 7), shade(strong, 0.95), height)
    specks(canvas, theme, shade(strong, 0.95), above + 250, above + 400, 10)
    land(canvas, wave(above + 440, 16, 10), shade(strong, 0.9), height)
  },
}

/** Returns a wavy line around a height. It is periodic, so that its ends meet. */
function wave(height: number, swing: number, shift: number): Line {
  return x => {
    const turn = (x / period) * 2 * Math.PI
    const sum =
      Math.sin(turn * 2 + shift) * 0.6 + Math.sin(turn * 3 + shift * 2) * 0.4 + Math.sin(turn * 5 + shift) * 0.15
    return height + swing * sum
  }
}

/** Returns `count` x positions over a period, with random but similar distances. */
function scatter(count: number, { leaves, skyline }: Theme, layer: string): number[] {
  const shift = (i: number) => 0.15 + (hash(`${skyline}${leaves}${layer}${i}`) % 70) / 100
  return Array.from({ length: count }, (_, i) => ((i + shift(i)) * period) / count)
}

/** Draws a thing at x, and at its repetitions in the neighbouring periods if they are visible. */
function drawRepeated(canvas: Canvas, growth: Growth, colour: string, x: number, y: number, size: number): void {
  const visible = visibleArea(canvas)
  for (const copyX of [x - period, x, x + period])
    if (!isOutside(visible, copyX, y, growthReach * size)) grow(canvas, growth, colour, copyX, y, size)
}

/** The main plant has the colour of the landscape's leaves. Other things are grey, brown or green. */
function colourOf(growth: Growth, { leaves, growth: [main], hills, ground }: Theme): string {
  if (growth === "rock") return shade(blend(hills[1], "#A7A2B0", 0.6), 0.96)
  if (growth === "fence") return wood
  if (growth === main || growth === "arch") return leaves
  if (growth === "dead") return "#7A5F55"
  if (main === "house") return green
  if (main === "column") return blend(hills[1], green, 0.45)
  if (main === "mushroom") return "#7E9A5C"
  if (main === "dead") return blend(ground[1], leaves, 0.6)
  return shade(leaves, 0.97)
}

/** Paints haze over distant layers. */
function mist(canvas: Canvas, { sky }: Theme, from: number, to: number): void {
  const air = canvas.createLinearGradient(0, from, 0, from + 110)
  air.addColorStop(0, `${sky[1]}00`)
  air.addColorStop(1, `${sky[1]}A0`)
  canvas.save()
  canvas.globalCompositeOperation = "source-atop"
  canvas.fillStyle = air
  canvas.fillRect(west, from, east - west, to - from)
  canvas.restore()
}

/** Paints flat stones, lighter and darker than the ground. */
function specks(canvas: Canvas, theme: Theme, colour: string, top: number, bottom: number, count: number): void {
  const visible = visibleArea(canvas)
  for (const [i, x] of scatter(count, theme, colour).entries()) {
    const seed = hash(`${colour} ${i}`)
    const y = top + ((seed >>> 7) % 100) * ((bottom - top) / 100)
    if (y < visible.top - 10 || y > visible.bottom + 10) continue
    canvas.fillStyle = i % 3 ? shade(colour, 0.94) : tint(colour, 0.22)
    for (const copyX of [x - period, x, x + period]) {
      canvas.beginPath()
      canvas.ellipse(copyX, y, 9 + (seed % 12), 3 + (seed % 3), 0, 0, 7)
      canvas.fill()
    }
  }
}

/** Paints a tile of flat ground, seen from above. Its opposite edges match. */
export function paintGround(canvas: Canvas, { ground }: Theme, size: number): void {
  canvas.fillStyle = ground[0]
  canvas.fillRect(0, 0, size, size)
  for (let i = 0; i < 22; i++) {
    const seed = hash(`ground ${i}`)
    canvas.fillStyle = i % 2 ? ground[1] : tint(ground[0], 0.2)
    canvas.beginPath()
    canvas.ellipse(
      40 + (seed % (size - 80)),
      30 + ((seed >>> 9) % (size - 60)),
      14 + (seed % 18),
      6 + (seed % 6),
      0,
      0,
      7,
    )
    canvas.fill()
  }
}

function land(canvas: Canvas, edge: Line, colour: string, height: number): void {
  const down = (depth: Line) => {
    canvas.fillStyle = colour
    canvas.beginPath()
    for (let x = west; x <= east; x += 12) canvas.lineTo(x, edge(x))
    for (let x = east; x >= west; x -= 12) canvas.lineTo(x, depth(x))
    canvas.fill()
  }
  // Only a strip casts the shadow: blurring the whole area looks the same but takes far longer.
  lift(canvas, () => down(x => edge(x) + 30))
  down(() => height + 40)
  // A light line along the cut edge of the paper.
  canvas.strokeStyle = tint(colour, 0.35)
  canvas.lineWidth = 3
  canvas.beginPath()
  for (let x = west; x <= east; x += 12) canvas.lineTo(x, edge(x) + 2)
  canvas.stroke()
}

/** Blends two colours. `share` is that of the second. */
function blend(from: string, to: string, share: number): string {
  const channel = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16)
  const mixed = [1, 3, 5].map(at => Math.round(channel(from, at) * (1 - share) + channel(to, at) * share))
  return `#${mixed.map(value => value.toString(16).padStart(2, "0")).join("")}`
}
