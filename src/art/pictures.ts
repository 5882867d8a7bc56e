/*
 * Turns asset paths into sprite frames whose pictures are painted by code. The three makers
 * registered at the end accept the path of an atlas, of a single icon and of one frame in an
 * atlas; the last two call pictureOf at once, while an atlas calls it when a name is first
 * requested. pictureOf tries the families in turn and wraps the first match in a paint callback.
 * Importing this module is enough to register the makers.
 */
import { SpriteAtlas, SpriteFrame } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"
import type { Canvas } from "./brush"
import { beadGame } from "./pictures/beads"
import { beasts } from "./pictures/beasts"
import { blossom } from "./pictures/blossom"
import { chat } from "./pictures/chat"
import { clawMachine } from "./pictures/clawMachine"
import { eggPond } from "./pictures/eggPond"
import { equipment } from "./pictures/equipment"
import { eventGoods } from "./pictures/eventGoods"
import { farm } from "./pictures/farm"
import { festival } from "./pictures/festival"
import { frames } from "./pictures/frames"
import { frogs } from "./pictures/frogs"
import { help } from "./pictures/help"
import { icons } from "./pictures/icons"
import { mine } from "./pictures/mine"
import { moon } from "./pictures/moon"
import { people } from "./pictures/people"
import { pipeGame } from "./pictures/pipes"
import { pond } from "./pictures/pond"
import { raidGoods } from "./pictures/raidGoods"
import { schoolGoods } from "./pictures/schoolGoods"
import { shaft } from "./pictures/shaft"
import { signs } from "./pictures/signs"
import { smallGames } from "./pictures/smallGames"
import { stables } from "./pictures/stables"
import { town } from "./pictures/town"
import { toys } from "./pictures/toys"
import { war } from "./pictures/war"
import { wishingTree } from "./pictures/wishingTree"

/** Families in order of precedence: the first match paints the picture. The last one accepts every name. */
const families = [
  ...help,
  ...war,
  ...beasts,
  ...equipment,
  ...eventGoods,
  ...schoolGoods,
  ...raidGoods,
  ...blossom,
  ...moon,
  ...toys,
  ...eggPond,
  ...frogs,
  ...festival,
  ...chat,
  ...mine,
  ...farm,
  ...shaft,
  ...pipeGame,
  ...beadGame,
  ...pond,
  ...town,
  ...clawMachine,
  ...smallGames,
  ...stables,
  ...wishingTree,
  ...signs,
  ...frames,
  ...people,
  ...icons,
]

function pictureOf(folder: string, name: string, path: string): SpriteFrame | null {
  for (const family of families) {
    // The patterns see only folder and name, such as "icon_equip/broadsword", not the whole asset
    // path. They must not carry the g flag, since exec would then resume after the last match and
    // miss names.
    const match = family.paths.exec(`${folder}/${name}`)
    if (!match) continue
    const size = typeof family.size === "function" ? family.size(match) : (family.size ?? [100, 100])
    // The closure keeps the match, so its captured groups reach the family's paint later, whereas
    // a size function runs right here.
    const paint = (canvas: Canvas, width: number, height: number) => family.paint(canvas, width, height, match)
    return new SpriteFrame(path, ...size, { paint }, family.border, family.bleed)
  }
  return null
}

/** An atlas that has a frame for every name. Frames are created on first use. */
class PaintedAtlas extends SpriteAtlas {
  readonly #frames = new Map<string, SpriteFrame | null>()

  constructor(
    path: string,
    private readonly folder: string,
  ) {
    super(path)
  }

  override getSpriteFrame(name: string): SpriteFrame | null {
    let frame = this.#frames.get(name)
    // Undefined means that the name wasn't requested before. A stored null is an answer too and
    // isn't looked up again.
    if (frame === undefined) {
      frame = name ? pictureOf(this.folder, name, `${this.path}/${name}`) : null
      this.#frames.set(name, frame)
    }
    return frame
  }
}

addMaker({ kind: "atlas", paths: /^ui\/atlas\/([\w-]+)$/, make: (path, [, folder]) => new PaintedAtlas(path, folder!) })
addMaker({
  kind: "spriteFrame",
  paths: /^ui\/icon\/([\w-]+)\/([\w-]+)\/spriteFrame$/,
  make: (path, [, folder, name]) => pictureOf(folder!, name!, path),
})
// Prefabs refer to frames of an atlas by path.
addMaker({
  kind: "spriteFrame",
  paths: /^ui\/atlas\/([\w-]+)\/([\w-]+)$/,
  // Builds the same key and path as getSpriteFrame does for this name, but leaves the map of a
  // PaintedAtlas alone.
  make: (path, [, folder, name]) => pictureOf(folder!, name!, path),
})
