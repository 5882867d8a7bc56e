import { beforeAll, beforeEach, expect, test } from "vitest"
import { Node } from "../../engine/Node"
import { findInScene } from "../../engine/scene"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { AssetPool, AssetPoolState } from "./AssetPool"
import { BaseAsset } from "./BaseAsset"

class Thing extends BaseAsset {}

let pool: AssetPool<Thing>
let parent: Node

beforeAll(() => {
  prefabs["thing/a"] = { name: "a", children: [{ name: "in" }] }
  startUi()
})

beforeEach(() => {
  pool = new AssetPool(Thing)
  parent = new Node("parent")
  findInScene("UIRoot/NormalView")!.addChild(parent)
})

function take(path = "thing/a", idle = 1000): Thing {
  const thing = pool.alloc(path, 5, idle)
  thing.parent = parent
  thing.loadSync()
  return thing
}

test("what was set before loading reaches the node, and later changes once a frame", async () => {
  const thing = take()
  thing.position = { x: 3, y: 4 }
  thing.scale = 2
  thing.dir = -1
  await frames(3)
  const node = thing.node!
  expect([node.parent, node.x, node.y, node.scaleX, node.scaleY]).toEqual([parent, 3, 4, -2, 2])
  // Writing to its own vector is no change until it is told.
  const { position } = thing
  position.set(9, 9)
  thing.position = position
  await frames()
  expect(node.x).toBe(3)
  thing.position = { x: 9, y: 9 }
  await frames()
  expect(node.x).toBe(9)
})

test("an object rests after the drawn frame, comes back with its node, and ends when nobody wants it", async () => {
  const first = take()
  await frames(3)
  const node = first.node!
  first.visible = false
  expect(pool.free(first)).toBe(true)
  expect(pool.free(first)).toBe(false)
  expect(node.parent).toBe(null)
  const second = take()
  expect(second).not.toBe(first)
  await frames(9)
  expect(take()).toBe(first)
  await frames()
  expect([first.node, node.active, node.parent]).toEqual([node, true, parent])
  first.free()
  // It rests in the first of these frames; a second later its time is over.
  await frames(10)
  expect(first.poolState).toBe(AssetPoolState.Pool)
  await frames()
  expect(first.poolState).toBe(AssetPoolState.Destroy)
  expect(node.isValid).toBe(false)
})

test("each object gives back the one reference it got, and none it never had", async () => {
  const references = () => resourceMgr.cachePool.get("thing/a")?.refCount ?? 0
  const before = references()
  const loaded = take()
  const gone = take("thing/gone")
  await frames(3)
  const withdrawn = take()
  withdrawn.free()
  expect(references()).toBe(before + 1)
  gone.free()
  loaded.free()
  pool.clearPool()
  expect(references()).toBe(before)
  expect([loaded, gone, withdrawn].map(thing => thing.poolState)).toEqual(Array(3).fill(AssetPoolState.Destroy))
})

test("what was in use while the pool was cleared ends when it is given back", async () => {
  const thing = take()
  await frames(3)
  pool.clearPool()
  expect(thing.node!.isValid).toBe(true)
  thing.free()
  expect(thing.poolState).toBe(AssetPoolState.Destroy)
})
