import { AssetPool } from "../../../../ui/pool/AssetPool"
import { WarLand } from "./WarLand"

/** Milliseconds in which a land that was left can be entered again as it was. */
const KEPT = 5000

/** The land that the player is in. */
export class MapMgr {
  readonly #pool = new AssetPool(WarLand, KEPT)
  curMap: WarLand | undefined

  enterMap(name: string): WarLand {
    const url = `scene/crosswar/${name}`
    if (this.curMap?.url !== url) {
      this.exitMap()
      this.curMap = this.#pool.alloc(url, 1, KEPT)
    }
    this.curMap!.loadSync()
    return this.curMap!
  }

  exitMap(): void {
    this.curMap?.free()
    this.curMap = undefined
  }
}
