import { beforeAll, expect, test } from "vitest"
import { assets } from "../../engine/assets/assets"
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
