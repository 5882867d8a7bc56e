import { ByteArray } from "../../../../base/ByteArray"

/** Side of a square tile. */
export const _tileWidth = 500
/** Number of tiles from the centre to the left and right edges. */
export const _tileW = 25
/** Number of tiles from the centre to the upper and lower edges. */
export const _tileH = 10
/** The `type` of decorations that are visible only while their holy object is on the map. */
const BOSS = 1

export interface MapObjectData {
  /** The index in the file. */
  readonly uid: number
  /** The path of the prefab. */
  readonly url: string
  readonly type: number
  readonly x: number
  readonly y: number
  readonly scaleX: number
  readonly scaleY: number
  /** Objects with a lower depth are drawn first. */
  readonly depth: number
  /** The position of its holy object as "x_y", "" for other objects. */
  readonly bossId: string
}

export interface MapTileData {
  readonly tileId: number
  readonly objs: readonly MapObjectData[]
}

/** The contents of a land's file: its objects, and the objects on each tile. */
export class MapData {
  urls: readonly string[] = []
  mapObjList: readonly MapObjectData[] = []
  readonly tileMap = new Map<number, MapTileData>()

  static getTileId(tx: number, ty: number): number {
    return 10_000 * (tx + _tileW) + ty + _tileH
  }

  /** Throws an error if the file ends too early or refers to missing entries. */
  loadData(bytes: Uint8Array<ArrayBuffer>): void {
    const file = new ByteArray(bytes)
    this.urls = listOf(file.readShort(), () => `prefab/map/crosswar/${file.readString()}`)
    this.mapObjList = listOf(file.readInt(), uid => {
      const url = required(this.urls[file.readShort()])
      const type = file.readByte()
      const [x, y] = [file.readInt(), file.readInt()]
      const [scaleX, scaleY] = [file.readFloat(), file.readFloat()]
      const depth = file.readShort()
      return { uid, url, type, x, y, scaleX, scaleY, depth, bossId: type === BOSS ? file.readString() : "" }
    })
    for (let left = file.readInt(); left > 0; left--) {
      const tileId = file.readInt()
      const objs = listOf(file.readShort(), () => required(this.mapObjList[file.readInt()]))
      this.tileMap.set(tileId, { tileId, objs })
    }
  }
}

function listOf<T>(length: number, read: (index: number) => T): T[] {
  return Array.from({ length }, (_, i) => read(i))
}

function required<T>(entry: T | undefined): T {
  if (entry === undefined) throw new Error("the map file refers to a missing entry")
  return entry
}
