import { PrefabAsset, SpriteFrame } from "../engine/Asset"
import { addMaker } from "../engine/makers"
import type { PrefabNode } from "../engine/Prefab"
import type { Canvas } from "./brush"
import { hash, pick, wordsOf } from "./names"
import { type Growth, grow, layers, paintGround, paintLayer, paintSky, period, type Theme, themes } from "./scenery"
import { paintVillageGround } from "./village"

/**
 * Battle maps. The origin is the left edge of part 0, on the line where figures stand. Below the root lie `sky` and the
 * layers `far`, `mid` and `ground` with their parts `0` and `1`, each 720 wide; a layer repeats after its parts.
 */
const meanings: Record<string, string> = {
  ...{ meadow: "lvse caodi grass green plain", forest: "forest senlin wood", autumn: "autumn qiu maple fengye" },
  ...{ desert: "desert shamo sand huang", snow: "snow xue ice bing winter", beach: "beach hai sea shatan water" },
  ...{ night: "night ye moon halloween", cave: "cave dong mine kuang dungeon mijing", lava: "lava fire huo volcano" },
  ...{ sakura: "sakura spring wedding hunli yinghua", swamp: "swamp zhaoze poison", ruins: "ruins tower ta temple" },
  town: "town city guild jiazu home cheng",
  village: "village",
}

function themeOf(name: string): Theme {
  const words = wordsOf(name)
  const named = Object.keys(themes).find(key =>
    words.some(word => word === key || meanings[key]!.split(" ").includes(word)),
  )
  return themes[named ?? pick(Object.keys(themes), hash(name))]!
}

/** How high the sky stands over the figures. */
const skyHeight = 900

addMaker({
  kind: "prefab",
  paths: /^prefab\/map\/([\w-]+)$/,
  make(path, [, name]) {
    const sprite = (
      part: string,
      x: number,
      y: number,
      width: number,
      height: number,
      picture: string,
    ): PrefabNode => ({
      ...{ name: part, x, y, width, height, anchorX: 0, anchorY: 1 },
      components: [{ type: "Sprite", picture }],
    })
    const tree: PrefabNode = {
      name: name!,
      children: [
        sprite("sky", 0, skyHeight, 720, skyHeight, `scenery/${name}/sky`),
        ...layers.map(layer => ({
          name: layer.name,
          children: Array.from({ length: period / 720 }, (_, part) =>
            sprite(`${part}`, part * 720, layer.above, 720, layer.height, `scenery/${name}/${layer.name}/${part}`),
          ),
        })),
      ],
    }
    return new PrefabAsset(path, tree)
  },
})

addMaker({
  kind: "spriteFrame",
  paths: /^scenery\/([\w-]+)\/(\w+)(?:\/(\d+))?$/,
  make(path, [, name, piece, part]) {
    const theme = themeOf(name!)
    const layer = layers.find(({ name }) => name === piece)
    if (layer)
      return new SpriteFrame(path, 720, layer.height, {
        paint: canvas => paintLayer(canvas, layer, theme, Number(part)),
      })
    if (piece === "sky")
      return new SpriteFrame(path, 720, skyHeight, { paint: (canvas, ...size) => paintSky(canvas, ...size, theme) })
    if (piece === "page") return new SpriteFrame(path, 1080, 1600, { paint: canvas => paintPage(canvas, theme, name!) })
    return null
  },
})

/** What stands on the open world map, with its foot at the origin; grounds are tiles of 500 by 500. */
const props: [words: RegExp, growth: Growth, colour: string][] = [
  [/pine|song/, "pine", "#3F8F62"],
  [/palm/, "palm", "#4FA978"],
  [/dead|ku/, "dead", "#574976"],
  [/cactus/, "cactus", "#6FAE6A"],
  [/mushroom|mogu/, "mushroom", "#C9605A"],
  [/crystal|boss|shuijing/, "crystal", "#9B7BEA"],
  [/house|camp|tent|fang/, "house", "#FF7A59"],
  [/column|ruin|tower|ta\b/, "column", "#D9CDB8"],
  [/rock|stone|shi/, "rock", "#B7B2C6"],
  [/tree|shu|./, "tree", "#5FAF6D"],
]

addMaker({
  kind: "prefab",
  paths: /^prefab\/map\/crosswar\/([\w-]+)$/,
  make(path, [, name]) {
    const ground = /ground|floor|tile|di\b/.test(name!)
    const [width, height] = ground ? [500, 500] : [160, 200]
    const components: PrefabNode["components"] = [{ type: "Sprite", picture: `props/${name}` }]
    return new PrefabAsset(path, { name: name!, width, height, anchorY: ground ? 0.5 : 0.1, components })
  },
})

addMaker({
  kind: "spriteFrame",
  paths: /^props\/([\w-]+)$/,
  make(path, [, name]) {
    if (/ground|floor|tile|di\b/.test(name!)) {
      const theme = themeOf(name!)
      return new SpriteFrame(path, 500, 500, { paint: canvas => paintGround(canvas, theme, 500) })
    }
    const [, growth, leaves] = props.find(([words]) => words.test(name!))!
    return new SpriteFrame(path, 160, 200, { paint: canvas => grow(canvas, { growth, leaves }, 80, 180, 1) })
  },
})

/** What lies behind a view that fills the screen, large enough for the tallest phone and the widest tablet. */
function paintPage(canvas: Canvas, theme: Theme, name: string): void {
  const stand = 680
  paintSky(canvas, 1080, stand, theme)
  for (const layer of layers)
    for (const part of [-1, 0, 1]) {
      canvas.save()
      canvas.translate(180 + part * 720, stand - layer.above)
      paintLayer(canvas, layer, theme, Math.abs(part))
      canvas.restore()
    }
  if (name !== "village") return
  canvas.translate(540, 800)
  paintVillageGround(canvas, theme)
}
