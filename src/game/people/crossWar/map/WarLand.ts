import { printLogException } from "../../../../base/log"
import type { Point } from "../../../../base/V2"
import type { BufferAsset } from "../../../../engine/assets/Asset"
import { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import { LoadState, PooledAsset } from "../../../../ui/pool/PooledAsset"
import { MapData } from "./MapData"
import { MapTileMgr } from "./MapTileMgr"

/** The height of the area in which tiles are loaded, in map units: one and a half times the visible height. */
const LOADED_HEIGHT = 2400

/** The scenery of a battle map. `MapMgr` keeps it loaded for some seconds after the player has left. */
export class WarLand extends PooledAsset<"buffer"> {
  /** The size in map units. The origin is in the centre. */
  static readonly box = { width: 25_000, height: 10_000 }
  protected readonly kind = "buffer"
  /** The holy objects on the map, by position ("x_y"). */
  readonly #bosses = new Set<string>()
  /** Holy objects that have disappeared since the tiles were planned. */
  readonly #gone = new Set<string>()
  #tiles: MapTileMgr | undefined
  #root: Node | undefined
  #parent: Node | undefined
  #centre: Readonly<Point> = { x: 0, y: 0 }

  set parent(parent: Node) {
    this.#parent = parent
    if (this.#root) parent.addChild(this.#root)
  }

  /** Shows or hides the decorations of a holy object. */
  showBoss(id: string, isVisible: boolean): void {
    if (isVisible) {
      this.#bosses.add(id)
      this.#gone.delete(id)
      this.#tiles?.planAgain()
    } else if (this.#bosses.delete(id)) this.#gone.add(id)
  }

  /** Loads the tiles around the centre of the camera. */
  updateViewCenter({ x, y }: Readonly<Point>): void {
    this.#centre = { x, y }
    const width = (LOADED_HEIGHT * stage.width) / stage.height
    this.#tiles?.updateTileCenter(this.#centre, { width, height: LOADED_HEIGHT }, this.#gone.size > 0)
    if (this.#tiles) this.#gone.clear()
  }

  /** Whether all tiles around the camera are loaded. Also true if the file is missing or broken. */
  get isLoaded(): boolean {
    return this.loadState === LoadState.Finish && this.#tiles?.isLoaded !== false
  }

  update(): void {
    this.#tiles?.update()
  }

  cacheUse(): void {
    if (this.#root) this.#root.active = true
  }

  cacheReset(): void {
    for (const id of this.#bosses) this.showBoss(id, false)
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
      printLogException(error, path)
      return
    }
    this.#root = new Node(`map-${path.split("/").at(-1)}`)
    this.#parent?.addChild(this.#root)
    this.#tiles = new MapTileMgr(data, this.#root, this.#bosses)
    this.updateViewCenter(this.#centre)
  }
}
