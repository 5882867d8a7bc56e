import { workClock } from "../../base/workClock"
import { cameraMgr } from "../../core/cameraMgr"
import { setUp } from "../../core/setUp"
import { PrefabAsset } from "../../engine/assets/Asset"
import { assets } from "../../engine/assets/assets"
import { Bundle } from "../../engine/assets/Bundle"
import { addMaker } from "../../engine/assets/makers"
import { buildScene } from "../../engine/buildScene"
import { FrameEvent, frame } from "../../engine/frame"
import { nodePlatform } from "../../engine/node/nodePlatform"
import type { PrefabNode } from "../../engine/Prefab"
import { setPlatform } from "../../engine/platform"
import "../index"
import { ResourceMgr } from "../res/ResourceMgr"

/** The prefabs of a test by path. Tests add theirs before they open views. */
export const prefabs: Record<string, PrefabNode> = {}
let time = 0

/** Creates the scene and the shared services. `frames` runs them. */
export function startUi(): void {
  setPlatform({ ...nodePlatform(), now: () => time })
  // Time budgets never run out, even on a busy machine.
  workClock.now = () => 0
  buildScene()
  cameraMgr.init()
  assets.bundles.set("bundle-res", new Bundle("bundle-res", "", {}))
  addMaker({
    kind: "prefab",
    paths: /./,
    make: path => (prefabs[path] ? new PrefabAsset(path, prefabs[path]) : null),
  })
  setUp({ ResourceMgr })
  ISN("UIMgr")
  poolInit()
  frame.on(FrameEvent.Begin, updateServices)
}

function updateServices(): void {
  uiMgr.update(frame.dt)
  normalTween.update(frame.dt)
  labelUpdate.update()
  nodeInstantiate.update()
  resourceMgr.update()
}

/** Runs frames of 0.1 s each. Assets that are requested in a frame have loaded when the next one starts. */
export async function frames(count = 1, dt = 0.1): Promise<void> {
  for (let i = 0; i < count; i++) {
    time += dt * 1000
    frame.step(dt)
    await new Promise(setImmediate)
  }
}
