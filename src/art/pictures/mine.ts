/*
 * Paints the textures of the mine's blocks, the bursts around loot, the cracks and the strip of
 * grass on top. For blocks, the path names a kind and a digit, and the digit seeds the function in
 * `marks` that returns outlines with their colours. The same path therefore gives the same
 * picture.
 */
import { fill, glyph, lift, plate, stroke } from "../brush"
import { papers, shade, tint } from "../colours"
import { star } from "../effects/shapes"
import { hash } from "../names"
import { shift } from "../rigs/cuts"
import type { Family } from "./Family"

/** Transparent textures of the mine's blocks. The colour comes from the sprite below, and changes with the depth. */
const size: [number, number] = [104, 104]
const light = "rgba(255,255,255,.17)"
const dark = "rgba(58,46,77,.13)"

/** Textures from soft to hard: pebbles in soil, layers in stone, plates of rock. */
const marks: Record<string, (seed: number) => [d: string, colour: string][]> = {
  soil: seed =>
    Array.from({ length: 7 }, (_, i) => {
      // One hash supplies three values from different bits. For hashes from 0 up to 2^31 - 1, x is
      // 16 to 87, y 14 to 89 and the width 5 to 10, so that pebbles stay inside the tile of 104.
      const at = hash(`${seed} ${i}`)
      const [x, y, width] = [16 + (at % 72), 14 + ((at >> 8) % 76), 5 + ((at >> 16) % 6)]
      const round = `M${x - width} ${y}a${width} ${width * 0.7} 0 1 0 ${2 * width} 0a${width} ${width * 0.7} 0 1 0 ${-2 * width} 0Z`
      return [round, i % 2 ? light : dark]
    }),
  stone: seed => {
    // Gives 0, 9 or 18, so seeds 1 and 4 look alike. The first slab moves down by it while the
    // other two move up by a half and a third.
    const lean = (seed % 3) * 9
    return [
      [`M12 ${22 + lean}L52 ${12 + lean}L66 ${34 + lean}L28 ${44 + lean}Z`, light],
      [`M58 ${58 - lean / 2}L92 ${50 - lean / 2}L88 ${78 - lean / 2}L64 ${84 - lean / 2}Z`, dark],
      [`M16 ${68 - lean / 3}L40 ${62 - lean / 3}L46 ${86 - lean / 3}L22 ${90 - lean / 3}Z`, light],
    ]
  },
  rock: seed => {
    const turn = seed % 2 ? 1 : -1
    // Even seeds mirror the plates about the middle, 52: x 8 becomes 96. Odd seeds leave x as it
    // is.
    const x = (value: number) => 52 + turn * (value - 52)
    return [
      [`M${x(8)} 12L${x(58)} 8L${x(40)} 50L${x(10)} 58Z`, light],
      [`M${x(62)} 10L${x(96)} 14L${x(94)} 60L${x(46)} 48Z`, dark],
      [`M${x(44)} 54L${x(92)} 66L${x(84)} 96L${x(34)} 96Z`, light],
      [`M${x(8)} 64L${x(38)} 56L${x(28)} 94L${x(10)} 92Z`, dark],
    ]
  },
}

/** Veins around the loot of a block, by the names in the tables: tool, gem, bomb, box, pick, ore. */
const veins = [papers.sky, papers.blue, papers.danger, papers.gold, papers.go, papers.violet]

export const mine: Family[] = [
  {
    paths: /^mine\/(soil|stone|rock)_(\d)$/,
    size,
    paint(canvas, _width, _height, [, kind, seed]) {
      for (const [d, colour] of marks[kind!]!(Number(seed))) fill(canvas, d, colour)
    },
  },
  {
    paths: /^mine\/jy_ICON_gongdian0?(\d)$/,
    size,
    paint(canvas, width, height, [, number]) {
      // The number counts from 1, so 1 takes the first vein; 0 and 7 to 9 find none and fall back
      // to gold.
      const colour = veins[Number(number) - 1] ?? papers.gold
      canvas.translate(width / 2, height / 2)
      lift(canvas, () => fill(canvas, star(8, 48, 35), shade(colour, 0.82)))
      fill(canvas, star(8, 42, 32), colour)
      fill(canvas, star(8, 30, 25), tint(colour, 0.55))
    },
  },
  {
    paths: /^mine\/cracks$/,
    size,
    paint(canvas) {
      const cracks = "M50 50L34 38L30 20M50 50L68 36L88 34M68 36L72 18M50 50L56 70L46 86M56 70L78 80M50 50L22 62"
      stroke(canvas, shift(cracks, 0, 3), "rgba(255,255,255,.35)", 5)
      stroke(canvas, cracks, papers.ink, 5)
    },
  },
  // The surface above the mine: grass and soil.
  {
    paths: /^mine\/grass$/,
    size: [720, 64],
    paint(canvas, width, height) {
      plate(canvas, 0, 26, width, height - 26, 0, "#8A6A4C")
      lift(canvas, () => {
        canvas.fillStyle = "#7CC069"
        canvas.beginPath()
        canvas.moveTo(0, 14)
        // Each step draws one blade 24 wide. The top dips at multiples of 72 and the depth
        // alternates every 24, so the pattern repeats after 144, five times in 720.
        for (let x = 0; x < width; x += 24) {
          canvas.lineTo(x, 14 + (x % 72 ? 0 : 4))
          canvas.quadraticCurveTo(x + 12, 52 + (x % 48 ? 8 : 0), x + 24, 30)
        }
        // The last curve ends at 30; this returns to the top, along which the fill closes the
        // shape.
        canvas.lineTo(width, 14)
        canvas.fill()
      })
      for (let x = 30; x < width; x += 96) glyph(canvas, "grass", x, 12, 26, "#5FAF6D")
    },
  },
]
