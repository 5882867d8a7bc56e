import { GlobalDefine } from "../../base/GlobalDefine"
import { printLogErr, printLogException } from "../../base/log"
import { BaseConfig } from "../../config/BaseConfig"
import { lazy } from "../../config/lazy"
import { type Cells, readPack } from "../../config/pack"
import { setTextSource } from "../../config/rowClass"
import { declarations, type Row, readTables, type TableName, type Tables, tableNames } from "../../config/Tables"
import { Language } from "../../config/tables/texts"
import type { Procedure } from "../CoroutineGroup"
import { ownTexts } from "../util/MulLanguageUtil"
import "../globals"
import type { SplitTables } from "./tables"

declare global {
  interface Singletons {
    ConfigMgr: ConfigMgr
  }
}

const PACK = "config/datas"
/** All that is read when the login is done. */
const LATER_PACK = "config/laterDatas"
/** Comes with the program, whoever made the tables. */
const OWN_TEXTS = "config/ownTexts"
const TRIES = 3
/** How long the last JSON files may take, in seconds. */
const JSON_TIMEOUT = 10
const splitTables: readonly string[] = ["Chapter", "MainUnit"]

/** Loads the tables at start-up: from packs, or for developers from a JSON file for each table. */
export class ConfigMgr {
  isLoad = false
  /** What fights are handed. */
  tables!: Tables
  /** The tables in the packs that have come, still packed. */
  readonly #entries = new Map<string, Uint8Array<ArrayBuffer>>()

  loadConfig(): void {
    setTextSource(id => GetStrFromConfig(id))
    coroutine.start(GlobalDefine.CONFIG_READ_MODE === 1 ? this.loadBuffer() : this.loadJson())
  }

  /** The tables stay published. */
  clear(): void {
    this.isLoad = false
  }

  *loadBuffer(): Procedure {
    if (!(yield* this.#loadPacks([PACK, OWN_TEXTS]))) return
    const tables = readTables(this.#entries)
    this.tables = tables
    publishParts(tables)
    for (const name of tableNames)
      if (!splitTables.includes(name)) lazy(globalThis, `config${name}`, () => tables[name])
    this.isLoad = true
  }

  /** Packs that the game can't start without, all at the same time. Players who can't have them are told. */
  *#loadPacks(paths: readonly string[]): Generator<unknown, boolean, undefined> {
    for (let tries = 0; paths.length; tries++) {
      if (tries === TRIES) {
        const boot = GameLoadingView.instance
        boot.showExitGameNotice(boot.GetInitLanauage(16))
        return false
      }
      const answers = new Map<string, boolean>()
      for (const path of paths) this.#readPack(path, isRead => answers.set(path, isRead))
      while (answers.size < paths.length) yield coroutine.wait(0.1)
      paths = paths.filter(path => !answers.get(path))
    }
    return true
  }

  /** Brings the tables that the login does without. */
  async loadRest(): Promise<boolean> {
    if (GlobalDefine.CONFIG_READ_MODE !== 1) return true
    for (let tries = 0; tries < TRIES; tries++)
      if (await new Promise<boolean>(done => this.#readPack(LATER_PACK, done))) return true
    return false
  }

  #readPack(path: string, done: (isRead: boolean) => void): void {
    resourceMgr.loadFirstLoadRes(path, "buffer", ({ item }) => {
      if (!item) printLogErr(`${path} did not load`)
      done(!!item && this.#addEntries(path, item.asset.bytes))
      resourceMgr.releaseResRef(path)
    })
  }

  #addEntries(path: string, bytes: Uint8Array<ArrayBuffer>): boolean {
    try {
      for (const [name, data] of readPack(bytes))
        if (path === OWN_TEXTS) lazy(ownTexts, name, () => textsOf(data))
        else this.#entries.set(name, data)
      return true
    } catch (error) {
      printLogException(error, path)
      return false
    }
  }

  *loadJson(): Procedure {
    const tables: Partial<Record<TableName, BaseConfig>> = {}
    let waiting = 1
    this.#readPack(OWN_TEXTS, () => waiting--)
    this.tables = tables as Tables
    publishParts(this.tables)
    for (const name of tableNames) {
      const table = new BaseConfig(name, declarations[name])
      tables[name] = table
      lazy(globalThis, `config${name}`, () => table)
      waiting++
      resourceMgr.loadConfigJson(name, ({ error, item }) => {
        waiting--
        if (error) printLogErr(`load err!${name}`)
        if (!item) return
        table.loadData(item.asset.json as readonly Cells[])
        Object.freeze(table)
      })
      yield
    }
    for (let waited = 0; waiting > 0; waited += 0.1) {
      if (waited > JSON_TIMEOUT) {
        printLogErr("cccccccccccccccccc")
        mainGame.exitApp()
        return
      }
      yield coroutine.wait(0.1)
    }
    this.isLoad = true
  }
}

function textsOf(data: Uint8Array<ArrayBuffer>): BaseConfig<Row<"Language">> {
  const table = new BaseConfig<Row<"Language">>("ownTexts", Language)
  table.loadBufferData(data)
  return table
}

function publishParts(tables: Tables): void {
  const parts: { [Name in keyof SplitTables]: (part: number) => SplitTables[Name] } = {
    configChapter: part => tables.Chapter.part(part),
    configMainUnit: part => tables.MainUnit.part(part),
  }
  _G("getConfig", (name, part) => parts[name](part))
}

ISInclude.ConfigMgr = ConfigMgr
