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

/** Tests put the trees of their prefabs here, by path. */
export const prefabs: Record<string, PrefabNode> = {}
let time = 0

/** The scene and the shared services, driven by `frames`. */
export function startUi(): void {
  setPlatform({ ...nodePlatform(), now: () => time })
  // Budgets of a frame never run out on a busy machine.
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

/** Frames of a tenth of a second each. What they ask for has come when the next begins. */
export async function frames(count = 1, dt = 0.1): Promise<void> {
  for (let i = 0; i < count; i++) {
    time += dt * 1000
    frame.step(dt)
    await new Promise(setImmediate)
  }
}
