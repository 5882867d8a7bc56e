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
export function loadTables(read: Read): Tables {
  setTextSource(String)
  const packs = ["datas", "laterDatas"].map(name => read(`bundle-firstload-res/config/${name}.bin`))
  return readTables(new Map(packs.flatMap(pack => [...readPack(new Uint8Array(pack))])))
}

export function loadProtocol(read: Read): Protocol {
  return new Protocol(JSON.parse(read("bundle-firstload-res/config/proto.json").toString()))
}
