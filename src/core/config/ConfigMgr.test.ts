import { beforeEach, describe, expect, it, vi } from "vitest"
import { GlobalDefine } from "../../base/GlobalDefine"
import { writePack, writeRows } from "../../config/pack"
import { tableNames } from "../../config/Tables"
import { setUp } from "../setUp"
import { ConfigMgr } from "./ConfigMgr"

type Answer = (result: { error?: unknown; item?: { asset: object } }) => void

const entries = tableNames.filter(name => name !== "Chapter" && name !== "MainUnit").map(name => [name, []] as const)
const rows = {
  Goods: [[1], [2]],
  Language_en: [[7, "Seven"]],
  Petrace: [[1, 7]],
  Chapter1: [[1, 1]],
  Chapter2: [[501, 9]],
}
const pack = writePack(
  Object.entries({ ...Object.fromEntries(entries), ...rows }).map(([name, cells]) => [name, writeRows(cells)]),
)

let requests: [string, Answer][]
let notices: string[]
let mgr: ConfigMgr

/** Answers all requests, then updates the coroutine, once per frame. */
function frames(count: number, answer?: (path: string) => Parameters<Answer>[0]): void {
  for (let i = 0; i < count; i++) {
    if (answer) for (const [path, done] of requests.splice(0)) done(answer(path))
    coroutine.update(0.1)
  }
}

beforeEach(() => {
  vi.restoreAllMocks()
  vi.spyOn(console, "error").mockReturnValue()
  requests = []
  notices = []
  setUp()
  const request = (path: string, ...rest: unknown[]) => requests.push([path, rest.at(-1) as Answer])
  const boot = {
    showExitGameNotice: (text: string) => notices.push(text),
    GetInitLanauage: (id: number) => `text ${id}`,
  }
  Object.assign(globalThis, {
    resourceMgr: { loadFirstLoadRes: request, loadConfigJson: request, releaseResRef() {} },
    GameLoadingView: { instance: boot },
  })
  mgr = new ConfigMgr()
})

describe("the packed tables", () => {
  beforeEach(() => {
    GlobalDefine.CONFIG_READ_MODE = 1
  })

  it("are published when their pack has loaded", () => {
    mgr.loadConfig()
    frames(3, () => ({ item: { asset: { bytes: pack } } }))
    expect(mgr.isLoad).toBe(true)
    expect(configGoods.rows).toHaveLength(2)
    expect(configGoods).toBe(mgr.tables.Goods)
    expect(configPetrace.getDataByKey(1)?.name).toBe("Seven")
    expect(getConfig("configChapter", 2).rows.map(({ index }) => index)).toEqual([9])
  })

  it.each([
    ["fails to load", () => ({ error: "404" })],
    ["is damaged", () => ({ item: { asset: { bytes: pack.slice(1) } } })],
  ])("are requested three times when the pack %s, then a notice opens", (_, answer) => {
    const loaded: string[] = []
    mgr.loadConfig()
    frames(20, path => {
      loaded.push(path)
      return path === "config/datas" ? answer() : { item: { asset: { bytes: pack } } }
    })
    expect([loaded.filter(path => path === "config/datas").length, notices, mgr.isLoad]).toEqual([
      3,
      ["text 16"],
      false,
    ])
  })
})

describe("the JSON tables", () => {
  beforeEach(() => {
    GlobalDefine.CONFIG_READ_MODE = 2
    mgr.loadConfig()
  })

  it("are requested one per frame, and load even if one of them fails", () => {
    frames(tableNames.length + 10, path =>
      path === "Pet" ? { error: "404" } : { item: { asset: { json: [["id"], [1, 9]], bytes: pack } } },
    )
    expect(mgr.isLoad).toBe(true)
    expect([configPet.getDatas(), configPetrace.rows.length]).toEqual([undefined, 1])
    expect(getConfig("configChapter", 7)).toBe(mgr.tables.Chapter)
  })

  it("end the game if they don't load in time", () => {
    const exit = vi.spyOn(mainGame, "exitApp").mockReturnValue()
    frames(tableNames.length + 100)
    expect(exit).not.toHaveBeenCalled()
    frames(300)
    expect([exit.mock.calls.length, mgr.isLoad]).toEqual([1, false])
  })
})
