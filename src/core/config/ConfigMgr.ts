import { BootText } from "../../base/BootText"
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
/** The tables that are only needed after the login. */
const LATER_PACK = "config/laterDatas"
/** The program's own texts, which don't depend on the game's tables. */
const OWN_TEXTS = "config/ownTexts"
const TRIES = 3
/** How long to wait for the last JSON files, in seconds. */
const JSON_TIMEOUT = 10
const splitTables: readonly string[] = ["Chapter", "MainUnit"]

/** Loads the tables at start-up: from packed files, or from one JSON file per table for developers. */
export class ConfigMgr {
  isLoad = false
  /** The tables as an object, for fights. */
  tables!: Tables
  /** The tables of the loaded files, still packed. */
  readonly #entries = new Map<string, Uint8Array<ArrayBuffer>>()

  loadConfig(): void {
    setTextSource(id => GetStrFromConfig(id))
    coroutine.start(GlobalDefine.CONFIG_READ_MODE === 1 ? this.loadBuffer() : this.loadJson())
  }

  /** Doesn't remove the published tables. */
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

  /** Loads packed files in parallel. Shows a notice and returns false if one still fails after several attempts. */
  *#loadPacks(paths: readonly string[]): Generator<unknown, boolean, undefined> {
    for (let tries = 0; paths.length; tries++) {
      if (tries === TRIES) {
        const boot = GameLoadingView.instance
        boot.showExitGameNotice(boot.GetInitLanauage(BootText.MissingFiles))
        return false
      }
      const results = new Map<string, boolean>()
      for (const path of paths) this.#readPack(path, isRead => results.set(path, isRead))
      while (results.size < paths.length) yield coroutine.wait(0.1)
      paths = paths.filter(path => !results.get(path))
    }
    return true
  }

  /** Loads the tables that are only needed after the login. */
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
