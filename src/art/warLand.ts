import { PrefabAsset, SpriteFrame } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"
import { type Canvas, ellipse, lift } from "./brush"
import { papers, shade, tint } from "./colours"
import { hash } from "./names"
import { type Growth, grow } from "./plants"

/** Things on the maps of the war between realms. */
interface Prop {
  size: readonly [width: number, height: number]
  /** Height of the foot as a share of the picture's height: 0.5 for things that lie flat. */
  foot: number
  paint(canvas: Canvas, name: string): void
}

const GOLD = "#F7CF3B"
const PALE = "#FFF1C4"

/** Plants and objects, by the name of their prefab. */
const growths: Readonly<Record<string, readonly [growth: Growth, colour: string]>> = {
  pine: ["pine", "#3F8F62"],
  palm: ["palm", "#4FA978"],
  poplar: ["poplar", "#57A96B"],
  blossom: ["blossom", "#F7A8C8"],
  maple: ["tree", "#EF8B4B"],
  bush: ["bush", "#5FAF6D"],
  dead: ["dead", "#574976"],
  cactus: ["cactus", "#6FAE6A"],
  mushroom: ["mushroom", "#C9605A"],
  crystal: ["crystal", papers.violet],
  camp: ["house", papers.coral],
  column: ["column", "#D9CDB8"],
  rock: ["rock", "#B7B2C6"],
}
const tree = ["tree", "#5FAF6D"] as const

const disc = (colour: string, radius: number) => (canvas: Canvas) => ellipse(canvas, 250, 250, radius, radius, colour)

const SIDE = 500
/** Colours of each land's ground: the base, its patches, and the flowers, leaves or pebbles on it. */
const grounds: Readonly<Record<string, readonly [paper: string, patch: string, bits: readonly string[]]>> = {
  meadow: ["#BFE094", "#B3D686", [papers.paper, "#F7CF3B", "#8CC46E"]],
  autumn: ["#EFD9A4", "#E8CB8E", ["#EF8B4B", papers.danger, "#D3A468"]],
  desert: ["#F6E0AE", "#EFD297", ["#E0B878", "#FFF1C4", "#D9B27C"]],
  snow: ["#EEF5FC", "#DFEBF7", ["#FFFFFF", "#BAD1EA", "#FFFFFF"]],
  sakura: ["#DDE8B8", "#D2DFA6", ["#F7A8C8", "#FFE1EC", "#F48FB8"]],
}

/** Paints a ground tile that fits next to every other tile of its land. The tiles differ in their details. */
function paintGround(canvas: Canvas, name: string): void {
  const land = Object.keys(grounds).find(land => name.includes(land)) ?? "meadow"
  const [paper, patch, bits] = grounds[land]!
  canvas.fillStyle = paper
  canvas.fillRect(0, 0, SIDE, SIDE)
  for (let i = 0; i < 7; i++) {
    const seed = hash(`${land} patch ${i}`)
    const [x, y, across] = [seed % SIDE, (seed >>> 9) % SIDE, 50 + ((seed >>> 18) % 70)]
    for (const left of [x - SIDE, x, x + SIDE])
      for (const top of [y - SIDE, y, y + SIDE]) ellipse(canvas, left, top, across, across * 0.42, patch)
  }
  for (let i = 0; i < 16; i++) {
    const seed = hash(`${name} bit ${i}`)
    const [x, y] = [20 + (seed % (SIDE - 40)), 20 + ((seed >>> 9) % (SIDE - 40))]
    for (let j = 0; j < 3; j++)
      ellipse(canvas, x + j * 9, y + ((j * 5) % 7), 4 + (seed % 3), 3 + (seed % 2), bits[(i + (j >> 1)) % bits.length]!)
  }
}

const ground: Prop = { size: [SIDE, SIDE], foot: 0.5, paint: paintGround }

const plant: Prop = {
  size: [160, 200],
  foot: 0.1,
  paint(canvas, name) {
    const [growth, colour] = growths[name] ?? tree
    grow(canvas, growth, colour, 80, 180, 1)
  },
}

/** Decorations of holy objects, by the name of their prefab. */
const decorations: Readonly<Record<string, Prop>> = {
  // Overlapping discs form one island: a dark rim below a pale floor.
  "holy-rim": { size: [500, 500], foot: 0.5, paint: disc(shade(GOLD, 0.82), 249) },
  "holy-floor": { size: [500, 500], foot: 0.5, paint: disc(PALE, 232) },
  "holy-crystal": {
    size: [200, 260],
    foot: 0.1,
    paint: canvas => grow(canvas, "crystal", GOLD, 100, 234, 1.5),
  },
  "holy-column": {
    size: [200, 260],
    foot: 0.1,
    paint: canvas => grow(canvas, "column", tint(GOLD, 0.5), 100, 234, 1.4),
  },
  "holy-heart": {
    size: [700, 900],
    foot: 0.1,
    paint(canvas) {
      lift(canvas, () => ellipse(canvas, 350, 800, 330, 90, tint(GOLD, 0.3)))
      grow(canvas, "crystal", papers.violet, 350, 800, 5)
    },
  },
}

const propFor = (name: string) => (name.startsWith("ground-") ? ground : (decorations[name] ?? plant))

addMaker({
  kind: "prefab",
  paths: /^prefab\/map\/crosswar\/([\w-]+)$/,
  make(path, [, name]) {
    const { size, foot } = propFor(name!)
    const [width, height] = size
    const sprite = { type: "Sprite", picture: `props/${name}` } as const
    return new PrefabAsset(path, { name: name!, width, height, anchorY: foot, components: [sprite] })
  },
})

addMaker({
  kind: "spriteFrame",
  paths: /^props\/([\w-]+)$/,
  make(path, [, name]) {
    const { size, paint } = propFor(name!)
    return new SpriteFrame(path, ...size, { paint: canvas => paint(canvas, name!) })
  },
})
