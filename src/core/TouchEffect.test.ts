import { expect, test } from "vitest"
import { PrefabAsset } from "../engine/assets/Asset"
import { buildScene } from "../engine/buildScene"
import { input } from "../engine/input"
import { setPlatform } from "../engine/platform"
import { findInScene } from "../engine/scene"
import { setUp } from "./setUp"
import { TouchEffect } from "./TouchEffect"

test("appears at the position of the touch, also on mirrored screens", () => {
  setUp()
  buildScene()
  const item = { asset: new PrefabAsset("snips", { name: "Snips" }) }
  setPlatform(Object.assign(Object.create(null), { now: () => 0 }))
  Object.assign(globalThis, {
    resourceMgr: { loadWithRetries: (_path: string, _kind: string, done: (result: object) => void) => done({ item }) },
  })
  TouchEffect.load()
  new TouchEffect()
  const layer = findInScene("UIRoot/ReconnectView")!
  for (const side of [1, -1]) {
    layer.setScale(side, 1)
    input.touchStart(0, 100, 50)
    input.touchEnd(0, 100, 50)
    expect(layer.find("Snips")!.toWorld({ x: 0, y: 0 })).toMatchObject({ x: 100, y: 50 })
  }
})
