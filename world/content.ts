import { readFileSync } from "node:fs"
import { join } from "node:path"
import { addressOf, MANIFEST, readManifest } from "../src/base/Manifest"
import { Protocol } from "../src/base/wire/Protocol"
import { readPack } from "../src/config/pack"
import { setTextSource } from "../src/config/rowClass"
import { readTables, type Tables } from "../src/config/Tables"

/** Reads a file by its name in the release, such as "bundle-firstload-res/config/proto.json". */
type Read = (name: string) => Buffer

/** Returns a reader for the files of the built client. */
export function releasedIn(clientDir: string): Read {
  const { files } = readManifest(readFileSync(join(clientDir, MANIFEST), "utf8"))
  return name => readFileSync(join(clientDir, addressOf(name, files[name]!)))
}

/** Loads the client's tables. The world uses the same ones, but text columns return the ids of their texts. */
export const loadTables = shared(["datas.bin", "laterDatas.bin"], (packs): Tables => {
  setTextSource(String)
  return readTables(new Map(packs.flatMap(pack => [...readPack(new Uint8Array(pack))])))
})

export const loadProtocol = shared(["proto.json"], ([file]) => new Protocol(JSON.parse(String(file))))

/** Returns a function that loads files of the client's configuration. Worlds with the same files share the result. */
function shared<T>(names: readonly string[], make: (files: readonly Buffer[]) => T): (read: Read) => T {
  let last: { files: readonly Buffer[]; made: T } | undefined
  return read => {
    const files = names.map(name => read(`bundle-firstload-res/config/${name}`))
    if (!last?.files.every((file, i) => file.equals(files[i]!))) last = { files, made: make(files) }
    return last.made
  }
}
