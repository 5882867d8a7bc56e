import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { _tileWidth, MapData, type MapObjectData, type MapTileData } from "./MapData"

interface Size {
  readonly width: number
  readonly height: number
}

interface Range {
  readonly xMin: number
  readonly xMax: number
  readonly yMin: number
  readonly yMax: number
}

/** A visible object. It is released with the last of its `tiles`. */
interface TileObj {
  readonly data: MapObjectData
  readonly asset: UIEffectAsset
  readonly tiles: Set<number>
}

interface Tile extends MapTileData {
  readonly x: number
  readonly y: number
}

/** Loads the tiles around the camera, the nearest first, with a time budget per frame. */
export class MapTileMgr {
  readonly #tiles = new Map<number, Tile>()
  readonly #objects = new Map<number, TileObj>()
  /** Tiles to load, the next one last. */
  #toLoad: Tile[] = []
  /** The centre of the last plan. */
  #centre: Readonly<Point> | undefined
  #needsSorting = false

  constructor(
    readonly data: MapData,
    readonly root: Node,
    readonly showBossId: ReadonlySet<string>,
  ) {}

  /**
   * Plans the tiles to load if the centre has moved by more than 1 map unit. `force` reloads all tiles, because holy
   * objects have disappeared.
   */
  updateTileCenter(centre: Readonly<Point>, size: Size, force: boolean): void {
    if (!force && this.#centre && Math.hypot(centre.x - this.#centre.x, centre.y - this.#centre.y) <= 1) return
    this.#centre = centre
    const range = rangeOf(centre, size)
    for (const tile of this.#tiles.values()) if (force || !isIn(range, tile)) this.#release(tile)
    this.#toLoad = this.#missing(range)
    const distance = ({ x, y }: Tile) =>
      Math.hypot((x + 0.5) * _tileWidth - centre.x, (y + 0.5) * _tileWidth - centre.y)
    this.#toLoad.sort((a, b) => distance(b) - distance(a))
  }

  /** Plans the tiles at the next call of `updateTileCenter`, although the centre hasn't moved. */
  planAgain(): void {
    this.#centre = undefined
  }

  clear(): void {
    for (const tile of this.#tiles.values()) this.#release(tile)
    this.#toLoad = []
  }

  /** Whether all planned tiles are loaded. */
  get isLoaded(): boolean {
    return !this.#toLoad.length
  }

  /** Loads tiles. Call it every frame. */
  update(): void {
    if (!this.#toLoad.length) return
    ftime.beginFTime(ftime.MapTileLoad)
    do this.#show(this.#toLoad.pop()!)
    while (this.#toLoad.length && !ftime.checkPass(ftime.MapTileLoad))
    if (this.#needsSorting) this.#sort()
  }

  /** Returns the tiles in the range that aren't loaded or lack decorations of a new holy object. */
  #missing({ xMin, xMax, yMin, yMax }: Range): Tile[] {
    const tiles: Tile[] = []
    for (let x = xMin; x <= xMax; x++)
      for (let y = yMin; y <= yMax; y++) {
        const tile = this.data.tileMap.get(MapData.getTileId(x, y))
        if (tile && !this.#isComplete(tile)) tiles.push({ ...tile, x, y })
      }
    // Tiles are taken from the end of the list, so the first of several equally near tiles must come last.
    return tiles.reverse()
  }

  #isComplete({ tileId, objs }: MapTileData): boolean {
    return (
      this.#tiles.has(tileId) &&
      objs.every(
        ({ uid, bossId }) =>
          !bossId || !this.showBossId.has(bossId) || this.#objects.get(uid)?.tiles.has(tileId) === true,
      )
    )
  }

  #show(tile: Tile): void {
    this.#tiles.set(tile.tileId, tile)
    for (const data of tile.objs) {
      if (data.bossId && !this.showBossId.has(data.bossId)) continue
      let object = this.#objects.get(data.uid)
      if (!object) {
        object = { data, asset: UIEffectAsset.alloc(data.url, this.root, -1), tiles: new Set() }
        object.asset.position = data
        this.#objects.set(data.uid, object)
        this.#needsSorting = true
      }
      object.tiles.add(tile.tileId)
    }
  }

  #release({ tileId, objs }: Tile): void {
    this.#tiles.delete(tileId)
    for (const { uid } of objs) {
      const object = this.#objects.get(uid)
      if (!object?.tiles.delete(tileId) || object.tiles.size) continue
      object.asset.free()
      this.#objects.delete(uid)
      this.#needsSorting = true
    }
  }

  #sort(): void {
    this.#needsSorting = false
    const objects = [...this.#objects.values()].sort((a, b) => a.data.depth - b.data.depth)
    for (const [i, { asset }] of objects.entries()) if (asset.depth !== i) asset.depth = i
  }
}

/** Returns the tiles within the view and half a tile around it. */
function rangeOf({ x, y }: Readonly<Point>, { width, height }: Size): Range {
  return {
    xMin: Math.floor((x - width / 2) / _tileWidth - 0.5),
    xMax: Math.floor((x + width / 2) / _tileWidth + 0.5),
    yMin: Math.floor((y - height / 2) / _tileWidth - 0.5),
    yMax: Math.floor((y + height / 2) / _tileWidth + 0.5),
  }
}

function isIn({ xMin, xMax, yMin, yMax }: Range, { x, y }: Tile): boolean {
  return x >= xMin && x <= xMax && y >= yMin && y <= yMax
}
