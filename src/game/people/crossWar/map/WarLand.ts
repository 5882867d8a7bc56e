import { printLogException } from "../../../../base/log"
import type { Point } from "../../../../base/V2"
import type { BufferAsset } from "../../../../engine/assets/Asset"
import { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import { LoadState, PooledAsset } from "../../../../ui/pool/PooledAsset"
import { MapData } from "./MapData"
import { MapTileMgr } from "./MapTileMgr"

/** Half of the height that is seen; tiles are ready far beyond the screen's edges. */
const SEEN = 800
const AHEAD = 3

/** The land below a map of the war. One that was left keeps its tiles for some seconds. */
export class WarLand extends PooledAsset<"buffer"> {
  /** In map units, the origin in its middle. */
  static readonly box = { width: 25_000, height: 10_000 }
  protected readonly kind = "buffer"
  /** Holy objects that stand, by their places. */
  readonly #bosses = new Set<string>()
  #isChanged = false
  #tiles: MapTileMgr | undefined
  #root: Node | undefined
  #parent: Node | undefined
  #centre: Readonly<Point> = { x: 0, y: 0 }

  set parent(parent: Node) {
    this.#parent = parent
    if (this.#root) parent.addChild(this.#root)
  }

  showBoss(id: string, isStanding: boolean): void {
    if (isStanding) this.#bosses.add(id)
    else this.#bosses.delete(id)
    this.#isChanged = true
  }

  /** Follows the camera. */
  updateViewCenter({ x, y }: Readonly<Point>): void {
    this.#centre = { x, y }
    const width = (AHEAD * SEEN * stage.width) / stage.height
    this.#tiles?.updateTileCenter(this.#centre, { width, height: AHEAD * SEEN }, this.#isChanged)
    if (this.#tiles) this.#isChanged = false
  }

  /** What is seen of it stands; a land whose file is broken stays bare. */
  get isLaid(): boolean {
    return this.loadState === LoadState.Finish && this.#tiles?.isLaid !== false
  }

  update(): void {
    this.#tiles?.update()
  }

  cacheUse(): void {
    if (this.#root) this.#root.active = true
    this.#isChanged = true
  }

  cacheReset(): void {
    this.#bosses.clear()
    if (this.#root) this.#root.active = false
  }

  override destroy(): void {
    super.destroy()
    this.#tiles?.clear()
    this.#root?.destroy()
    this.#root = undefined
    this.#tiles = undefined
  }

  protected override onLoad({ bytes, path }: BufferAsset): void {
    const data = new MapData()
    try {
      data.loadData(bytes)
    } catch (error) {
      // A broken file leaves the land bare.
      printLogException(error, path)
      return
    }
    this.#root = new Node("land")
    this.#parent?.addChild(this.#root)
    this.#tiles = new MapTileMgr(data, this.#root, this.#bosses)
    this.updateViewCenter(this.#centre)
  }
}
