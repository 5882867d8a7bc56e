import { AssetPool } from "../../../../ui/pool/AssetPool"
import { WarLand } from "./WarLand"

/** How long a land stays loaded after the player has left it, in milliseconds. */
const KEPT = 5000

/** Loads and releases the land of the battle map. */
export class MapMgr {
  readonly #pool = new AssetPool(WarLand, KEPT)
  curMap: WarLand | undefined

  enterMap(name: string): WarLand {
    const url = `scene/crosswar/${name}`
    if (this.curMap?.url !== url) {
      this.exitMap()
      this.curMap = this.#pool.alloc(url, 1, KEPT)
    }
    this.curMap.loadSync()
    return this.curMap
  }

  exitMap(): void {
    this.curMap?.free()
    this.curMap = undefined
  }
}
