import { readFileSync } from "node:fs"
import { join } from "node:path"
import { Protocol } from "../src/base/wire/Protocol"
import { readPack } from "../src/config/pack"
import { readTables, type Tables } from "../src/config/Tables"

/** The tables of the built client, which hold the game's rules for both sides. */
export function loadTables(clientDir: string): Tables {
  const packs = ["datas", "laterDatas"].map(name => join(clientDir, `bundle-firstload-res/config/${name}.bin`))
  return readTables(new Map(packs.flatMap(pack => [...readPack(new Uint8Array(readFileSync(pack)))])))
}

export function loadProtocol(clientDir: string): Protocol {
  return new Protocol(JSON.parse(readFileSync(join(clientDir, "bundle-firstload-res/config/proto.json"), "utf8")))
}
