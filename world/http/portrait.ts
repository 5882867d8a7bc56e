import { FixMath } from "../../src/base/FixMath"
import { encodePng } from "../../src/base/png"
import { Gender } from "../../src/config/contract/gender"

type Colour = readonly [red: number, green: number, blue: number]
/** Positions and radii are shares of the picture's width. */
type Disc = readonly [x: number, y: number, radius: number, colour: Colour]

const skins: Colour[] = [
  [255, 219, 190],
  [240, 192, 150],
  [214, 160, 122],
  [158, 106, 78],
]
/** By the number of the hair colour that a hero wears. */
const hairs: Colour[] = [
  [122, 75, 46],
  [232, 184, 74],
  [58, 46, 77],
  [201, 116, 58],
  [183, 178, 198],
  [159, 106, 238],
]
const INK: Colour = [58, 46, 77]

/** What a portrait shows of a hero. */
export interface Looks {
  gender: number
  /** Number of the hair colour, as in the table `Skin`. */
  hair: number
}

/**
 * Draws a face from discs, as a placeholder for photos: that of a hero with these looks, or any. The same name always
 * gives the same face.
 */
export function portrait(name: string, size = 128, looks?: Looks): Uint8Array {
  const hash = [...name].reduce((sum, c) => (sum * 31 + c.charCodeAt(0)) % 1_000_003, 7)
  const skin = skins[looks ? 0 : hash % skins.length]!
  const hair = (looks ? hairs[looks.hair - 1] : hairs[(hash >> 3) % hairs.length]) ?? hairs[0]!
  const isLong = looks ? looks.gender === Gender.Female : (hash >> 5) % 2 === 1
  const discs: Disc[] = [
    ...(isLong
      ? ([
          [0.3, 0.6, 0.15, hair],
          [0.7, 0.6, 0.15, hair],
        ] as const)
      : []),
    [0.5, 1.08, 0.36, rgb((hash * 7) % 360, 0.62)],
    [0.5, 0.43, 0.3, hair],
    [0.5, 0.52, 0.25, skin],
    [isLong ? 0.38 : 0.6, 0.27, 0.17, hair],
    [isLong ? 0.62 : 0.38, 0.25, 0.15, hair],
    [0.41, 0.53, 0.028, INK],
    [0.59, 0.53, 0.028, INK],
    [0.35, 0.61, 0.04, [250, 150, 140]],
    [0.65, 0.61, 0.04, [250, 150, 140]],
    // A smile: a disc whose upper part is covered with skin.
    [0.5, 0.615, 0.05, INK],
    [0.5, 0.595, 0.055, skin],
  ]
  const back = rgb(hash % 360, 0.8)
  const pixels = new Uint8Array(size * size * 4).fill(255)
  /** Whether a disc can reach a row or column. Edges are blurred by half a pixel. */
  const isNear = (centre: number, radius: number, at: number) => Math.abs(at / size - centre) < radius + 0.5 / size
  for (let y = 0; y < size; y++) {
    const crossed = discs.filter(([, cy, radius]) => isNear(cy, radius, y))
    for (let x = 0; x < size; x++) {
      let pixel = back
      for (const [cx, cy, radius, colour] of crossed) {
        if (!isNear(cx, radius, x)) continue
        const cover = FixMath.clamp01((radius - Math.hypot(x / size - cx, y / size - cy)) * size + 0.5)
        if (cover === 1) pixel = colour
        else if (cover) pixel = pixel.map((part, i) => part + (colour[i]! - part) * cover) as unknown as Colour
      }
      pixels.set(pixel, (y * size + x) * 4)
    }
  }
  return encodePng(size, size, pixels)
}

function rgb(hue: number, light: number): Colour {
  return [0, 8, 4].map(n => {
    const k = (n + hue / 30) % 12
    return Math.round(255 * (light - 0.2 * Math.max(-1, Math.min(k - 3, 9 - k, 1))))
  }) as unknown as Colour
}
