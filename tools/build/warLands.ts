/*
 * Each land becomes one binary file in the client folder: a list of prefab names, then the
 * objects, then an index from tile to objects. Objects point to prefabs, and tiles to objects, by
 * position in the lists before them, so the order of `things` must stay the same throughout
 * `fileOf`. `tilesOf` decides under which tiles an object is listed.
 */
import { join } from "node:path"
import { lands } from "../../content/crossWar/lands"
import {
  COLUMNS,
  FLOOR,
  HEIGHT,
  PROP_HALF_WIDTH,
  PROP_HEIGHT,
  ROWS,
  type Thing,
  TILE,
  thingsOf,
  WIDTH,
} from "../../content/crossWar/landscape"
import { ByteArray } from "../../src/base/ByteArray"
import { writeChanged } from "../files"

/**
 * Writes the map of each land of the cross-server war: all objects with their positions, and the objects on each tile.
 */
export function writeWarLands(clientDir: string): void {
  for (const land of lands) {
    const path = join(clientDir, "bundle-res/scene/crosswar", `${land.name}.bin`)
    writeChanged(path, fileOf(thingsOf(land)))
  }
}

function fileOf(things: readonly Thing[]): Uint8Array {
  const prefabs = [...new Set(things.map(({ prefab }) => prefab))]
  const tiles = new Map<number, number[]>()
  for (const [i, thing] of things.entries())
    for (const tile of tilesOf(thing)) {
      const known = tiles.get(tile)
      if (known) known.push(i)
      else tiles.set(tile, [i])
    }

  const file = new ByteArray()
  file.writeShort(prefabs.length)
  for (const prefab of prefabs) file.writeString(prefab)
  file.writeInt(things.length)
  for (const { prefab, x, y, depth, boss } of things) {
    file.writeShort(prefabs.indexOf(prefab))
    // This byte tells a reader whether a boss string follows the depth.
    file.writeByte(boss ? 1 : 0)
    for (const value of [x, y]) file.writeInt(value)
    // Nothing reads the scales.
    for (const scale of [1, 1]) file.writeFloat(scale)
    file.writeShort(depth)
    if (boss) file.writeString(boss)
  }
  file.writeInt(tiles.size)
  for (const [tile, list] of tiles) {
    file.writeInt(tile)
    file.writeShort(list.length)
    for (const i of list) file.writeInt(i)
  }
  return file.bytes
}

/** Returns the ids of all tiles that an object covers. */
function tilesOf({ x, y, depth }: Thing): Set<number> {
  const isFlat = depth <= FLOOR
  const reach = isFlat ? TILE / 2 - 1 : PROP_HALF_WIDTH
  const ids = new Set<number>()
  // Looks up only the corners, which finds all tiles as long as no side is longer than TILE. The
  // set drops repeated tiles.
  for (const left of [x - reach, x + reach])
    for (const low of isFlat ? [y - reach, y + reach] : [y, y + PROP_HEIGHT]) {
      const [column, row] = [Math.floor((left + WIDTH / 2) / TILE), Math.floor((low + HEIGHT / 2) / TILE)]
      // Tiles outside the land are skipped. Column 3, row 12 gets the id 30012, which is unique
      // while ROWS is at most 10,000.
      if (column >= 0 && column < COLUMNS && row >= 0 && row < ROWS) ids.add(10_000 * column + row)
    }
  return ids
}
