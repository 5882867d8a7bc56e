/*
 * Tests loading through the global `resourceMgr`: shared requests, cancelling, retries, expiry and
 * the switch to the backup host. Requests only queue work; `frames` starts the loads, delivers the
 * answers and advances the clock. The stage and the cache are shared, so references left by one
 * test are still there in the next.
 */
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

test("requests for the same asset are all answered in a later frame, each with a reference, unless they are cancelled", async () => {
  const results: string[] = []
  const request = (name: string) => {
    const answer = ({ item }: LoadResult<"prefab">) => results.push(`${name} ${item?.asset.tree.name}`)
    resourceMgr.loadRes("one", "prefab", answer)
    return answer
  }
  request("a")
  const cancelled = request("b")
  request("c")
  resourceMgr.cancelLoadRes("one", cancelled)
  expect(results).toEqual([])
  await frames(2)
  expect(results).toEqual(["a one", "c one"])
  // The asset is cached, so the result is already waiting for delivery.
  resourceMgr.cancelLoadRes("one", request("d"))
  await frames(2)
  // "a" and "c" hold one reference each. The request "d" raised the count to 3, and cancelling it
  // gave that reference back.
  expect([results.length, references("one")]).toEqual([2, 2])
})

test("loadWithRetries and loadNeeded retry; if loadNeeded fails, the start ends with a notice", async () => {
  const notices: string[] = []
  const instance = { GetInitLanauage: String, showExitGameNotice: (text: string) => notices.push(text) }
  Object.assign(globalThis, { GameLoadingView: { instance } })
  const bundle = assets.bundles.get("bundle-res")!
  const results: boolean[] = []
  // A load gets three attempts, one per frame. Three failing frames use them all up, while after
  // two the last attempt succeeds. Only the failed `loadNeeded` gives a notice.
  for (const [method, path, fails] of [
    ["loadWithRetries", "three", 3],
    ["loadNeeded", "two", 2],
    ["loadNeeded", "three", 3],
  ] as const) {
    bundle.failing.add(path)
    resourceMgr[method](path, "prefab", ({ item }) => results.push(!!item))
    await frames(fails)
    bundle.failing.delete(path)
    await frames(3)
  }
  expect([results, notices]).toEqual([[false, true, false], ["16"]])
  // The next test uses "two" again and expects its count to fall to 0, so this reference must not
  // remain.
  resourceMgr.releaseResRef("two")
})

test("an asset is destroyed 3 s after its last reference was released; a missing one gives an error", async () => {
  resourceMgr.loadRes("two", "prefab", () => {})
  let error: Error | undefined
  resourceMgr.loadRes("gone", "prefab", answer => {
    error = answer.error
  })
  await frames(2)
  expect(error).toBeInstanceOf(Error)
  resourceMgr.releaseResRef("two")
  // After 29 frames 2900 ms have passed, so the asset is still cached without references. Three
  // more make 3200 ms, which exceeds the limit of 3000.
  await frames(29)
  expect(references("two")).toBe(0)
  await frames(3)
  expect(references("two")).toBeUndefined()
})

test("after a failure of the CDN, all files are loaded from the backup host; repeated timeouts give an error", async () => {
  Object.assign(deployment, { cdnHost: "main.test", cdnBackupHost: "backup.test" })
  const file = { size: 1, sha256: "0123456789abcdef" }
  const files = { "a.json": file, "b.json": file, "c.json": file, "silent.json": file }
  assets.bundles.set("bundle-res", new Bundle("bundle-res", "https://main.test/public/bundle-res/", files))
  const downloads: string[] = []
  const http: typeof platform.http = ({ url }, done) => {
    const [, host, name] = /(\w+)\.test.*\/(\w+)\./.exec(url)!
    downloads.push(`${name} ${host}`)
    const exists = host === "backup" && name !== "silent"
    const bytes = new TextEncoder().encode("[]")
    const failure = host === "main" ? "network" : "timeout"
    // Answering later lets the caller receive the `abort` handle before `done` runs.
    setImmediate(() => done(exists ? { status: 200, text: "", bytes } : { status: 0, text: "", failure }))
    return { abort() {} }
  }
  // The copied platform keeps the simulated clock that `frames` advances.
  setPlatform({ ...platform, http })
  const results: string[] = []
  const request = (path: string) => resourceMgr.loadRes(path, "json", ({ item }) => results.push(`${path} ${!!item}`))
  request("a")
  request("b")
  await frames(6)
  request("c")
  request("silent")
  await frames(8)
  expect(results).toEqual(["a true", "b true", "c true", "silent false"])
  const silent = Array(3).fill("silent backup")
  // "a" and "b" both start on the main host and are repeated on the backup host. "c" starts after
  // the switch and goes there directly. `loadRes` makes a single attempt, so the three downloads
  // of "silent" are repeats below `ResourceMgr`.
  expect(downloads).toEqual(["a main", "b main", "a backup", "b backup", "c backup", ...silent])
})
