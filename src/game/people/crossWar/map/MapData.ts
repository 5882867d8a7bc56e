import { ByteArray } from "../../../../base/ByteArray"

/** Side of a square tile. */
export const _tileWidth = 500
/** Tiles on each side of the middle. */
export const [_tileW, _tileH] = [25, 10]
/** Something that shows only while its holy object stands. */
const BOSS = 1

export interface MapObjectData {
  /** Its place in the file. */
  readonly uid: number
  /** Of its prefab. */
  readonly url: string
  readonly type: number
  readonly x: number
  readonly y: number
  readonly scaleX: number
  readonly scaleY: number
  /** Lower ones are drawn first. */
  readonly depth: number
  /** "x_y" of the holy object that it belongs to; "": none. */
  readonly bossId: string
}

export interface MapTileData {
  readonly tileId: number
  readonly objs: readonly MapObjectData[]
}

/** A land of the war as its file tells it: what stands where, and on which tiles. */
export class MapData {
  urls: readonly string[] = []
  mapObjList: readonly MapObjectData[] = []
  readonly tileMap = new Map<number, MapTileData>()

  static getTileId(tx: number, ty: number): number {
    return 10_000 * (tx + _tileW) + ty + _tileH
  }

  /** Throws where the file ends too early or names what it doesn't have. */
  loadData(bytes: Uint8Array<ArrayBuffer>): void {
    const file = new ByteArray(bytes)
    this.urls = listOf(file.readShort(), () => `prefab/map/crosswar/${file.readString()}`)
    this.mapObjList = listOf(file.readInt(), uid => {
      const url = known(this.urls[file.readShort()])
      const type = file.readByte()
      const [x, y] = [file.readInt(), file.readInt()]
      const [scaleX, scaleY] = [file.readFloat(), file.readFloat()]
      const depth = file.readShort()
      return { uid, url, type, x, y, scaleX, scaleY, depth, bossId: type === BOSS ? file.readString() : "" }
    })
    for (let left = file.readInt(); left > 0; left--) {
      const tileId = file.readInt()
      const objs = listOf(file.readShort(), () => known(this.mapObjList[file.readInt()]))
      this.tileMap.set(tileId, { tileId, objs })
    }
  }
}

function listOf<T>(length: number, read: (index: number) => T): T[] {
  return Array.from({ length }, (_, i) => read(i))
}

function known<T>(entry: T | undefined): T {
  if (entry === undefined) throw new Error("the map names what it doesn't have")
  return entry
}
