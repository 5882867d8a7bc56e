import { PrefabAsset, SpriteFrame } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"
import type { PrefabNode } from "../engine/Prefab"
import { at, type Canvas } from "./brush"
import { shade } from "./colours"
import { paintFarmGround } from "./farm"
import { groundsSize, paintBeside, paintGrounds } from "./grounds"
import { hallSize, lampSize, paintHall, paintLamp } from "./hall"
import { hash, pick, wordsOf } from "./names"
import {
  cloudKinds,
  type Land,
  lands,
  layers,
  paintCloud,
  paintLayer,
  paintLight,
  paintSky,
  period,
  type Theme,
  themeOf,
} from "./scenery"
import { paintVillageGround } from "./village"

/** Landscapes by the words in the names of maps. */
const meanings: Record<Land, string> = {
  meadow: "lvse caodi grass green plain",
  forest: "forest senlin wood",
  autumn: "autumn qiu maple fengye",
  desert: "desert shamo sand huang",
  snow: "snow xue ice bing winter",
  beach: "beach hai sea shatan water",
  night: "night ye moon",
  cave: "cave dong mine kuang dungeon mijing",
  lava: "lava fire huo volcano",
  sakura: "sakura spring wedding hunli yinghua",
  swamp: "swamp zhaoze poison",
  ruins: "ruins tower ta temple",
  town: "town city guild jiazu home cheng",
  village: "village farm",
  dusk: "dusk evening latefarm",
  garden: "garden huayuan",
  pumpkins: "pumpkins halloween nangua",
}

export function themeFor(name: string): Theme {
  const words = wordsOf(name)
  const named = lands.find(land => words.some(word => word === land || meanings[land].split(" ").includes(word)))
  return themeOf(named ?? pick(lands, hash(name)))
}

/** The sky is uniform from left to right, so a narrow picture is stretched. It reaches below the farthest hills. */
const sky = { width: 90, height: 1080, above: 960 }
const light = { width: 720, height: 260 }
const cloud = { width: 190, height: 80 }
/** Height of the sun and the clouds above the figures. */
const heights = { light: 232, clouds: [190, 226, 154] }

/** Number of particles in the air, in several sizes. */
const FLAKES = 9
const flake = (i: number, picture: string): PrefabNode => ({
  name: `${i}`,
  width: 11 + (i % 3) * 4,
  height: 11 + (i % 3) * 4,
  opacity: 0.6 + (i % 3) * 0.15,
  components: [{ type: "Sprite", picture: `field/${picture}` }],
})

/**
 * Battle maps. The origin is the left edge of part 0, on the line where figures stand. The root contains `sky`,
 * `light`, the `clouds` and the layers `peaks`, `far`, `mid` and `ground`. Each layer has the parts `0` and `1`, which
 * are 720 wide and repeat. Particles in the air are children of `falling` or `rising`.
 */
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
      name: part,
      x,
      y,
      width,
      height,
      anchorX: 0,
      anchorY: 1,
      components: [{ type: "Sprite", picture }],
    })
    const { air, skyline } = themeFor(name!)
    const [way, bit] = air?.split(" ") ?? []
    // Caves have no sky.
    const clouds = skyline === "pillars" ? [] : heights.clouds
    const tree: PrefabNode = {
      name: name!,
      children: [
        sprite("sky", 0, sky.above, 720, sky.height, `scenery/${name}/sky`),
        {
          name: "light",
          children: [
            sprite(
              "disc",
              -light.width / 2,
              heights.light + light.height / 2,
              light.width,
              light.height,
              `scenery/${name}/light`,
            ),
          ],
        },
        {
          name: "clouds",
          children: clouds.map((y, kind) =>
            sprite(
              `${kind}`,
              0,
              y + cloud.height / 2,
              cloud.width,
              cloud.height,
              `scenery/${name}/cloud/${kind % cloudKinds}`,
            ),
          ),
        },
        ...layers.map(layer => ({
          name: layer.name,
          children: Array.from({ length: period / 720 }, (_, part) =>
            sprite(`${part}`, part * 720, layer.above, 720, layer.height, `scenery/${name}/${layer.name}/${part}`),
          ),
        })),
        ...(way ? [{ name: way, children: Array.from({ length: FLAKES }, (_, i) => flake(i, bit!)) }] : []),
      ],
    }
    return new PrefabAsset(path, tree)
  },
})

addMaker({
  kind: "spriteFrame",
  paths: /^scenery\/([\w-]+)\/(\w+)(?:\/(\d+))?$/,
  make(path, [, name, piece, part]) {
    const theme = themeFor(name!)
    const layer = layers.find(({ name }) => name === piece)
    if (layer)
      return new SpriteFrame(path, 720, layer.height, {
        paint: canvas => paintLayer(canvas, layer, theme, Number(part) * 720),
      })
    if (piece === "sky")
      return new SpriteFrame(path, sky.width, sky.height, {
        paint: (canvas, ...size) => paintSky(canvas, ...size, theme),
      })
    if (piece === "light")
      return new SpriteFrame(path, light.width, light.height, {
        paint: (canvas, ...size) => paintLight(canvas, ...size, theme),
      })
    if (piece === "cloud") {
      const { width, height } = cloud
      return new SpriteFrame(path, width, height, {
        paint: (canvas, ...size) => paintCloud(canvas, ...size, theme, Number(part)),
      })
    }
    if (piece === "grounds") {
      const [width, height] = groundsSize
      if (!part) return new SpriteFrame(path, width, height, { paint: canvas => paintGrounds(canvas, theme) })
      return new SpriteFrame(path, 720, height, { paint: canvas => paintBeside(canvas, theme, Number(part)) })
    }
    if (piece === "hall") return new SpriteFrame(path, ...hallSize, { paint: paintHall })
    if (piece === "lamp") return new SpriteFrame(path, ...lampSize, { paint: paintLamp })
    if (piece === "page") {
      // "page/1" has no bushes, which things on the ground would half cover.
      const shown: Theme = part ? { ...theme, edge: ["grass", "grass"] } : theme
      return new SpriteFrame(path, pageSize[0], pageSize[1], { paint: canvas => paintPage(canvas, shown, name!) })
    }
    return null
  },
})

/** Backgrounds with extra ground details: the hero's village and the farm, by day and at night. */
const pageGrounds: Readonly<Record<string, typeof paintVillageGround>> = {
  village: paintVillageGround,
  dusk: paintVillageGround,
  farm: paintFarmGround,
  latefarm: paintFarmGround,
}

export const pageSize = [1080, 1800] as const

/** Paints the background of a full-screen view, large enough for the tallest phone and the widest tablet. */
export function paintPage(canvas: Canvas, theme: Theme, name: string): void {
  const [width, height] = pageSize
  const line = height / 2 - 120
  paintSky(canvas, width, line, theme)
  const inSky = (x: number, y: number, size: { width: number; height: number }, paint: () => void) => {
    at(canvas, x - size.width / 2, y - size.height / 2, paint)
  }
  inSky(660, line - 360, light, () => paintLight(canvas, light.width, light.height, theme))
  for (const [kind, x] of [330, 780, 960].entries())
    inSky(x, line - 300 - kind * 60, cloud, () => paintCloud(canvas, cloud.width, cloud.height, theme, kind))
  for (const layer of layers) {
    at(canvas, 0, line - layer.above, () => paintLayer(canvas, layer, theme, -180, width))
  }
  // Extends the ground below the end of its layer.
  const ground = layers.at(-1)!
  const end = line - ground.above + ground.height - 2
  canvas.fillStyle = shade(theme.ground[1], 0.9)
  canvas.fillRect(0, end, width, height - end)
  canvas.translate(width / 2, height / 2)
  pageGrounds[name]?.(canvas, theme)
}
