/*
 * Follows pooled objects from allocation through loading, freeing and reuse to their destruction.
 * Every test has its own pool, so it can't be handed objects left by an earlier one, but the
 * prefab cache of `resourceMgr` is shared. A frame lasts 0.1 s here, which the idle times in the
 * tests rely on.
 */
import { beforeAll, beforeEach, expect, test } from "vitest"
import { Node } from "../../engine/Node"
import { findInScene } from "../../engine/scene"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { AssetPool, AssetPoolState } from "./AssetPool"
import { BaseAsset } from "./BaseAsset"

class TestAsset extends BaseAsset {}

let pool: AssetPool<TestAsset>
let parent: Node

beforeAll(() => {
  prefabs["asset/a"] = { name: "a", children: [{ name: "in" }] }
  startUi()
})

beforeEach(() => {
  pool = new AssetPool(TestAsset)
  parent = new Node("parent")
  findInScene("UIRoot/NormalView")!.addChild(parent)
})

/**
 * The first call for a path fixes its idle time, here one second. For a reused object that has
 * loaded, `loadSync` does nothing and the old node stays.
 */
function take(path = "asset/a", idle = 1000): TestAsset {
  const asset = pool.alloc(path, 5, idle)
  asset.parent = parent
  asset.loadSync()
  return asset
}

test("changes are applied when the prefab has loaded, and later once per frame", async () => {
  const asset = take()
  asset.position = { x: 3, y: 4 }
  asset.scale = 2
  asset.dir = -1
  await frames(3)
  const node = asset.node!
  expect([node.parent, node.x, node.y, node.scaleX, node.scaleY]).toEqual([parent, 3, 4, -2, 2])
  // Changes to the asset's own vector aren't applied.
  const { position } = asset
  position.set(9, 9)
  // The setter ignores its own vector, so no change is flagged. The new object with the same
  // values further down is applied, because the check compares references and not coordinates.
  asset.position = position
  await frames()
  expect(node.x).toBe(3)
  asset.position = { x: 9, y: 9 }
  await frames()
  expect(node.x).toBe(9)
})

test("a freed object enters the pool after the frame, is reused with its node, and is destroyed after its idle time", async () => {
  const first = take()
  await frames(3)
  const node = first.node!
  first.visible = false
  expect(pool.free(first)).toBe(true)
  expect(pool.free(first)).toBe(false)
  expect(node.parent).toBe(null)
  // `first` is still waiting for the end of the frame, so the pool has to create another object.
  const second = take()
  expect(second).not.toBe(first)
  // Less than the idle time of one second, so `first` is still in the pool.
  await frames(9)
  expect(take()).toBe(first)
  await frames()
  expect([first.node, node.active, node.parent]).toEqual([node, true, parent])
  first.free()
  // It enters the pool in the first of these frames, and is destroyed a second later.
  await frames(10)
  expect(first.poolState).toBe(AssetPoolState.Pool)
  await frames()
  expect(first.poolState).toBe(AssetPoolState.Destroy)
  expect(node.isValid).toBe(false)
})

test("destroyed objects release the reference to their prefab if they have one", async () => {
  // Counts are compared with `before` because earlier tests may still hold references to this
  // prefab.
  const references = () => resourceMgr.cachePool.get("asset/a")?.refCount ?? 0
  const before = references()
  const loaded = take()
  const missing = take("asset/missing")
  await frames(3)
  const cancelled = take()
  // Freed before its load has finished, which cancels the load. Only `loaded` therefore adds a
  // reference.
  cancelled.free()
  expect(references()).toBe(before + 1)
  missing.free()
  loaded.free()
  // Also destroys objects freed in this same frame, which haven't entered the pool yet.
  pool.clearPool()
  expect(references()).toBe(before)
  expect([loaded, missing, cancelled].map(asset => asset.poolState)).toEqual(Array(3).fill(AssetPoolState.Destroy))
})

test("an object that was in use while the pool was cleared is destroyed when it is freed", async () => {
  const asset = take()
  await frames(3)
  pool.clearPool()
  expect(asset.node!.isValid).toBe(true)
  // The pool no longer knows the path, so the object is destroyed at once instead of after the
  // frame.
  asset.free()
  expect(asset.poolState).toBe(AssetPoolState.Destroy)
})
