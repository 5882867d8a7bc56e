import { at, type Canvas, cut, ellipse, fill, lift, plate } from "../brush"
import { shade, tint } from "../colours"
import { type Land, layers, paintLayer, paintLight, paintSky, period, type Theme, themeOf } from "../scenery"
import type { Family } from "./Family"
import { gardenThings } from "./gardenThings"
import { partyThings } from "./partyThings"
import { schoolThings } from "./schoolThings"
import { familyOfThings, thingFamily } from "./things"

/** The theme of a landscape behind figures and buttons, without things that would look cut off there. */
function backdropOf(land: Land): Theme {
  const theme = { ...themeOf(land), hasNoLandmarks: true }
  return land === "pumpkins" ? { ...theme, growth: ["dead", "dead"], edge: ["grass", "grass"] } : theme
}

/**
 * Paints a strip of a landscape with rounded corners. `horizon` is the distance from the upper edge, `from` the distance
 * of the strip from the landscape's left end.
 */
function paintStrip(
  canvas: Canvas,
  width: number,
  height: number,
  land: Land,
  horizon: number,
  scale: number,
  from = 0,
): void {
  const theme = backdropOf(land)
  plate(canvas, 0, 0, width, height, 24, theme.ground[0])
  canvas.save()
  canvas.beginPath()
  canvas.roundRect(0, 0, width, height, 24)
  canvas.clip()
  paintSky(canvas, width, horizon + 60, theme)
  // In low pictures, towers would cover half of the sun. A moon is small enough there to stand above them.
  const hasLowTowers = height < 200 && theme.skyline === "towers"
  if (!hasLowTowers) paintLight(canvas, width, horizon > 400 ? horizon - 100 : horizon, theme)
  else if (theme.light) at(canvas, 0, 0, () => paintLight(canvas, 2 * width, 100, theme), 0.5)
  for (const layer of layers) {
    at(canvas, 0, horizon - layer.above * scale, () => {
      canvas.scale(scale, scale)
      // Wide strips start further left, because landscapes end at their right edge.
      paintLayer(canvas, layer, theme, Math.min(period - width / scale, from), width / scale)
    })
  }
  canvas.restore()
}

const LAND_WIDTH = 1080
const LAND_HEIGHT = 1800
const HORIZON = 860

/** Landscapes whose sun or moon isn't centred: its position and size. The path bends to the other side. */
const discPlaces: Readonly<Partial<Record<Land, readonly [x: number, y: number, size: number]>>> = {
  garden: [770, 560, 0.5],
  lava: [770, 590, 0.6],
  ruins: [330, 580, 0.56],
  snow: [760, 560, 0.5],
}

/** Paints the landscape of an event: a large moon or sun over the hills, and a path that leads to it. */
function paintLand(canvas: Canvas, land: Land): void {
  const { edge, ...backdrop } = backdropOf(land)
  // Labels would half cover bushes.
  const theme: Theme = { ...backdrop, edge: [edge[0] === "bush" ? "grass" : edge[0], edge[1]] }
  const isNight = !!theme.light
  paintSky(canvas, LAND_WIDTH, HORIZON + 60, theme)
  if (isNight) paintLight(canvas, LAND_WIDTH, HORIZON, { ...theme, light: "glints" })
  const aside = discPlaces[land]
  const [x, y, size] = aside ?? [LAND_WIDTH / 2, 640, 1]
  at(canvas, x, y, () => paintDisc(canvas, isNight), size)
  for (const layer of layers) {
    at(canvas, 0, HORIZON - layer.above, () => paintLayer(canvas, layer, theme, 0, LAND_WIDTH))
  }
  plateBelow(canvas, HORIZON + 610, shade(theme.ground[1], 0.9))
  if (aside) {
    canvas.translate(LAND_WIDTH, 0)
    canvas.scale(-1, 1)
  }
  // The crest rises to the right.
  paintPath(canvas, tint(theme.ground[0], isNight ? 0.3 : 0.55), aside ? [888, 900] : [900, 888])
}

/** Paints a full moon or the sun. */
function paintDisc(canvas: Canvas, isNight: boolean): void {
  const [glow, disc] = isNight ? ["#FFD98A", "#FFF2C6"] : ["#FFE9B0", "#FFDF8A"]
  for (const [radius, strength] of [
    [330, 0.1],
    [285, 0.16],
  ] as const) {
    canvas.globalAlpha = strength
    ellipse(canvas, 0, 0, radius, radius, glow)
  }
  canvas.globalAlpha = 1
  lift(canvas, () => ellipse(canvas, 0, 0, 240, 240, tint(glow, 0.3)))
  ellipse(canvas, -8, -8, 225, 225, disc)
  if (!isNight) return
  for (const [across, up, size] of [
    [90, -110, 27],
    [132, -44, 15],
    [54, -154, 11],
    [-96, -30, 34],
    [-50, 40, 16],
  ] as const)
    ellipse(canvas, across, up, size, size, "#FBDF98")
}

/** Paints the path from the crest to the lower edge. `left` and `right` are the heights of its upper corners. */
function paintPath(canvas: Canvas, colour: string, [left, right]: readonly [number, number]): void {
  cut(
    canvas,
    `M470 ${left}C430 990 700 1030 660 1150C620 1260 380 1300 360 1800
    H760C770 1500 880 1330 800 1190C730 1070 600 1010 612 ${right}Z`,
    shade(colour, 0.9),
  )
  fill(
    canvas,
    `M492 ${left}C460 990 724 1036 684 1154C644 1264 412 1310 396 1800
    H720C730 1490 850 1330 776 1194C708 1074 570 1014 590 ${right}Z`,
    colour,
  )
}

function plateBelow(canvas: Canvas, top: number, colour: string): void {
  canvas.fillStyle = colour
  canvas.fillRect(0, top, LAND_WIDTH, LAND_HEIGHT - top)
}

/** Pictures of events: strips of their landscapes, and the things in them. */
export const festival: Family[] = [
  {
    paths: /^festival\/banner_(\w+)$/,
    size: [632, 128],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 118, 0.4),
  },
  // Banners of the event in a new realm's first days: above its tasks, and above its packs.
  {
    paths: /^xfkh\/xfkh_img_(sqc|kflb)$/,
    size: [632, 128],
    paint: (canvas, width, height, [, tab]) =>
      paintStrip(canvas, width, height, tab === "sqc" ? "village" : "meadow", 118, 0.4),
  },
  {
    paths: /^festival\/couple_(\w+)$/,
    size: [632, 264],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 226, 0.6),
  },
  {
    paths: /^festival\/poster_(\w+)$/,
    size: [592, 420],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 334, 0.8),
  },
  {
    paths: /^festival\/portrait_(\w+)$/,
    size: [400, 500],
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 414, 0.8),
  },
  {
    paths: /^festival\/arena_(\w+)$/,
    size: [632, 600],
    // Shifted by 44, so that the opponent in the middle hides a whole rock instead of half of it.
    paint: (canvas, width, height, [, land]) => paintStrip(canvas, width, height, land as Land, 470, 1, 44),
  },
  {
    paths: /^festival\/land_(\w+)$/,
    size: [LAND_WIDTH, LAND_HEIGHT],
    paint: (canvas, _width, _height, [, land]) => paintLand(canvas, land as Land),
  },
  thingFamily,
  familyOfThings({ ...schoolThings, ...partyThings, ...gardenThings }),
]
