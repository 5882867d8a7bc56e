import { beforeAll, expect, test } from "vitest"
import { deployment } from "../../base/deployment"
import { assets } from "../../engine/assets/assets"
import { Bundle } from "../../engine/assets/Bundle"
import { platform, setPlatform } from "../../engine/platform"
import { frames, prefabs, startUi } from "../testing/uiStage"
import type { LoadResult } from "./ResourceMgr"

beforeAll(() => {
  for (const path of ["one", "two", "three"]) prefabs[path] = { name: path }
  startUi()
})

const references = (path: string) => resourceMgr.cachePool.get(path)?.refCount

test("many may ask for one asset; each is told later and holds a reference; who withdraws is not told", async () => {
  const told: string[] = []
  const ask = (name: string) => {
    const answer = ({ item }: LoadResult<"prefab">) => told.push(`${name} ${item?.asset.tree.name}`)
    resourceMgr.loadRes("one", "prefab", answer)
    return answer
  }
  ask("a")
  const withdrawn = ask("b")
  ask("c")
  resourceMgr.cancelLoadRes("one", withdrawn)
  expect(told).toEqual([])
  await frames(2)
  expect(told).toEqual(["a one", "c one"])
  // Also an answer that is already on its way.
  resourceMgr.cancelLoadRes("one", ask("d"))
  await frames(2)
  expect([told.length, references("one")]).toEqual([2, 2])
})

test("what lasts is asked for again; what the game can't go on without ends the start if it never comes", async () => {
  const notices: string[] = []
  const instance = { GetInitLanauage: String, showExitGameNotice: (text: string) => notices.push(text) }
  Object.assign(globalThis, { GameLoadingView: { instance } })
  const bundle = assets.bundles.get("bundle-res")!
  const told: boolean[] = []
  for (const [door, path, fails] of [
    ["loadLasting", "three", 3],
    ["loadNeeded", "two", 2],
    ["loadNeeded", "three", 3],
  ] as const) {
    bundle.failing.add(path)
    resourceMgr[door](path, "prefab", ({ item }) => told.push(!!item))
    await frames(fails)
    bundle.failing.delete(path)
    await frames(3)
  }
  expect([told, notices]).toEqual([[false, true, false], ["16"]])
  resourceMgr.releaseResRef("two")
})

test("an asset goes three seconds after its last user, and a missing one is told as an error", async () => {
  resourceMgr.loadRes("two", "prefab", () => {})
  let error: Error | undefined
  resourceMgr.loadRes("gone", "prefab", answer => {
    error = answer.error
  })
  await frames(2)
  expect(error).toBeInstanceOf(Error)
  resourceMgr.releaseResRef("two")
  await frames(29)
  expect(references("two")).toBe(0)
  await frames(3)
  expect(references("two")).toBeUndefined()
})

test("once the CDN has died all files come from the backup host; one that never comes is given up", async () => {
  Object.assign(deployment, { cdnHost: "main.test", cdnBackupHost: "backup.test" })
  const file = { size: 1, sha256: "0123456789abcdef" }
  const files = { "a.json": file, "b.json": file, "c.json": file, "silent.json": file }
  assets.bundles.set("bundle-res", new Bundle("bundle-res", "https://main.test/public/bundle-res/", files))
  const asked: string[] = []
  const http: typeof platform.http = ({ url }, done) => {
    const [, host, name] = /(\w+)\.test.*\/(\w+)\./.exec(url)!
    asked.push(`${name} ${host}`)
    const isThere = host === "backup" && name !== "silent"
    const bytes = new TextEncoder().encode("[]")
    const failure = host === "main" ? "network" : "timeout"
    setImmediate(() => done(isThere ? { status: 200, text: "", bytes } : { status: 0, text: "", failure }))
    return { abort() {} }
  }
  setPlatform({ ...platform, http })
  const told: string[] = []
  const ask = (path: string) => resourceMgr.loadRes(path, "json", ({ item }) => told.push(`${path} ${!!item}`))
  ask("a")
  ask("b")
  await frames(6)
  ask("c")
  ask("silent")
  await frames(8)
  expect(told).toEqual(["a true", "b true", "c true", "silent false"])
  const silent = Array(3).fill("silent backup")
  expect(asked).toEqual(["a main", "b main", "a backup", "b backup", "c backup", ...silent])
})
