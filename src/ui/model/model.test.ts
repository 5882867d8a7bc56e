/*
 * Checks what characters and effects show by reading the nodes, picture paths and animation names
 * they end up with. The skeletons, prefabs and table rows are small ones built here and registered
 * once before all tests. Each test then gets a newly opened `Mirror` view, whose `place` node is
 * the parent of what it adds. Loading and pooling take several frames, so the tests await `frames`
 * between a change and its check.
 */
import { beforeAll, beforeEach, expect, test } from "vitest"
import { BARE_HEAD } from "../../config/contract/equipment"
import { SkeletonAsset, SpriteFrame } from "../../engine/assets/Asset"
import { addMaker } from "../../engine/assets/makers"
import type { Node } from "../../engine/Node"
import type { PrefabNode } from "../../engine/Prefab"
import { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { BaseView } from "../view/BaseView"
import type { UnitModelDesc } from "../view/ViewResources"
import { UIUnitModelObj } from "./UIUnitModelObj"

declare global {
  interface TestViews {
    Mirror: unknown[]
  }
}

class Mirror extends BaseView {
  override url = "test/mirror"
}

const bones = [
  { name: "root" },
  { name: "hand", parent: "root", x: 10, y: 20 },
  { name: "weapon", parent: "hand", x: 1, y: 2 },
  { name: "back", parent: "root" },
  { name: "feathers", parent: "back" },
  { name: "zong", parent: "root", y: 40 },
  { name: "juese1", parent: "zong", x: 5 },
]
const slots = [
  { name: "Qx_j_wuqi", bone: "weapon", attachment: "own" },
  { name: "Qx_j_mianju", bone: "hand", attachment: "own" },
  { name: "Qx_j_chibang", bone: "feathers" },
]

/** Creates a skeleton. All have the same bones; the names of the pictures contain the skeleton's name. */
function skeletonOf(path: string): SkeletonAsset {
  // The picture's path names both the skeleton and the skin, so one string shows whose picture is
  // in the slot and in which skin: skin 2 of `rig/man` gives "rig/man-2".
  const skin = (name: string) => ({
    name,
    attachments: { Qx_j_wuqi: { own: { path: `${path}-${name}`, width: 9, height: 9 } } },
  })
  // The animations are empty because only their names are compared. "idel1" is spelled the way
  // `WingAsset.alloc` builds it from its default `bindPos` of 1.
  const animations = Object.fromEntries(
    "idle run idle_1 idle_2 run_1 run_2 idel1 wuqi zi lv".split(" ").map(name => [name, {}]),
  )
  const data = { skeleton: {}, bones, slots, skins: ["default", "1", "2"].map(skin), animations }
  return new SkeletonAsset(path, data, name => new SpriteFrame(name, 9, 9, { url: "" }))
}

const spine = (name: string, skeleton: string, children: PrefabNode[] = []): PrefabNode => ({
  name,
  components: [{ type: "SpineSkeleton", skeleton, defaultAnimation: "idle" }],
  children,
})
const table = (rows: Record<number, object>) => ({ getDataByKey: (id: number) => rows[id] })
/**
 * Without a mount, the second number of `bp_top` gives the expected height: 100 × 0.66 = 66.
 */
const body = { path: "model/man", maxNum: 5, maxTime: 5000, mountPos: 1, bp_top: [0, 100] }

let view: Mirror
let place: Node

beforeAll(() => {
  addMaker({ kind: "skeleton", paths: /^rig\//, make: skeletonOf })
  // In "model/man", the wings and the relic are attached to the children of `model`, while a mount
  // puts one node into `bottom` and one into `top`.
  Object.assign(prefabs, {
    "test/mirror": { name: "mirror", children: [{ name: "place" }] },
    "model/man": {
      name: "man",
      children: [
        { name: "bottom" },
        spine("model", "rig/man", [{ name: "wing" }, { name: "shenqi" }]),
        { name: "top" },
      ],
    },
    "look/sword": spine("sword", "rig/sword"),
    "look/relic": spine("relic", "rig/relic"),
    "look/wing": spine("wing", "rig/wing"),
    "mount/horse": spine("horse", "rig/horse"),
    "effect/halo": spine("halo", "rig/halo"),
    "effect/plain": { name: "plain" },
  })
  startUi()
  ModuleInclude.Mirror = Mirror
  // The rows refer to each other by id: job 1001 leads through unit 1 to model 10, while its dress
  // 7 names models 11 and 12 directly. All four models share one row, so any difference in how
  // 1411 behaves comes from its id. Both fates name effect 1 and differ only in quality.
  Object.assign(globalThis, {
    configJobs: table({ 1001: { model: 1, fashion: [[7, [11, 12]]] } }),
    configUnit: table({ 1: { model: 10 } }),
    configUnitModel: table({ 10: body, 11: body, 12: body, 1411: body }),
    configAppearance: table({
      3: { part: 1, spine: "look/sword" },
      8: { part: 11, spine: "look/relic" },
      9: { part: 12, spine: "look/wing" },
    }),
    configMount: table({ 1: { type: 3, path: "mount/horse", binds: [[0, 40]] } }),
    configFate: table({ 5: { quality: 3, effect: 1 }, 6: { quality: 1, effect: 1 } }),
    configEffect: table({ 1: { path: "effect/halo", max_time: -1 } }),
  })
})

// The first test has no earlier view to destroy. `place` can only be looked up after the view's
// prefab has loaded, hence the frames before it.
beforeEach(async () => {
  uiMgr.getView("Mirror")?.destroy()
  view = uiMgr.openView("Mirror") as Mirror
  await frames(3)
  place = view.need("place")
})

const plainLook = { job: 1001, dressId: 0, color: 1, weapon: 0, ornaments: 0, face: 0 }

/**
 * Adds a character that differs from `plainLook` only in the given fields. The six frames give its
 * prefab, and then the parts attached to it, time to load.
 */
async function show(look: Partial<UnitModelDesc> = {}): Promise<UIUnitModelObj> {
  const model = view.getUnitModel(view.addUnitModel({ ...plainLook, ...look, parent: place }))!
  await frames(6)
  return model
}

/**
 * Gives undefined for an empty slot, but throws if the model has no skeleton or no such slot.
 */
const pictureIn = (model: UIUnitModelObj) => model.GetAnimator()!.findSlot("Qx_j_wuqi")!.attachment?.frame.path
const animationAt = (model: UIUnitModelObj, path: string) => model.node!.find(path)?.get(SpineSkeleton)?.animation

// Dresses 0 and 99 have no entry in `fashion`, so the result is the job's own model 10. The
// unknown job −5 must give the same models as 1001.
test.each([
  [0, 1, 10],
  [7, 2, 12],
  [7, 0, 11],
  [99, 1, 10],
])("a job in dress %i with gender %i has model %i", (dress, gender, id) => {
  expect(UIUnitModelObj.getModelId(1001, dress, gender)).toBe(id)
  expect(UIUnitModelObj.getModelId(-5, dress, gender)).toBe(id)
})

test("a character shows its hair and its weapon, and can change them", async () => {
  const model = await show({ weapon: 3 })
  expect([model.scale, model.node!.scaleX, model.modelHeight]).toEqual([0.66, 0.66, 66])
  expect(pictureIn(model)).toBe("rig/sword-default")
  // Weapon 0 brings back the character's own picture in the slot, now from skin 2.
  model.setSkin(2, 0, 0, 0)
  await frames()
  expect(pictureIn(model)).toBe("rig/man-2")
  // The weapon is put on again so that removing the model has both a weapon and a skin to undo.
  model.setSkin(2, 3, 0, 0)
  await frames()
  view.removeUnitModel(model.id)
  await frames()
  // Monsters, which have no equipment, use the same pool.
  expect(pictureIn(model)).toBe("rig/man-default")
})

test("some models have no hair under a hat, but have it on a bare head", async () => {
  const model = UIUnitModelObj.allocModel(1411, place)
  const hat = 5
  // The look is set before anything has loaded, so it must be kept until the skeleton is there.
  model.setSkin(2, 0, hat, 0)
  await frames(6)
  expect(pictureIn(model)).toBe("rig/man-default")
  model.setSkin(2, 0, BARE_HEAD, 0)
  await frames()
  expect(pictureIn(model)).toBe("rig/man-2")
})

test("an artifact replaces the weapon, wings are attached, and both are removed with the model", async () => {
  const model = await show({ weapon: 3, shenqi: 8, wing: 9 })
  // The artifact's id 8 takes the place of weapon 3 in the skin itself, not just on screen.
  expect(model.skin.weapon).toBe(8)
  expect([animationAt(model, "model/shenqi/relic"), animationAt(model, "model/wing/wing")]).toEqual(["wuqi", "idel1"])
  // Taken before the view closes, so that the checks below can search the same node after it has
  // been detached.
  const { node } = model
  uiMgr.close("Mirror")
  await frames(2)
  expect([node!.parent, node!.find("model/shenqi")!.children.length]).toEqual([null, 0])
  expect(view.getUnitModel(model.id)).toBeUndefined()
})

test("a rider stays idle while the mount runs, and runs again without the mount", async () => {
  const model = await show({ mount: 1 })
  const animations = () => ["model", "top/horse", "bottom/horse"].map(path => animationAt(model, path))
  // The mount's prefab is shown twice, in front of and behind the rider, with a different
  // animation for each. Its bind height of 40 raises the model: (100 + 40) × 0.66 = 92.4.
  expect([animations(), model.modelHeight]).toEqual([["idle", "idle_1", "idle_2"], 140 * 0.66])
  model.aniName = "run"
  await frames(2)
  expect(animations()).toEqual(["idle", "run_1", "run_2"])
  // `aniName` isn't set again: the model must still remember "run" from the time when the rider
  // was kept idle.
  model.mount = 0
  await frames(2)
  expect([animationAt(model, "model"), model.node!.find("top")!.children.length]).toEqual(["run", 0])
})

test("the aura of the fate card only changes together with other parts of the appearance", async () => {
  // The model's aura reuses this effect, but not its position.
  const used = view.addUIEffect("effect/halo", place, -1, { x: 30, y: 4 })
  await frames(3)
  // The effect must be freed and have entered the pool before the model is created, or the model
  // would get a new object and the check of `x` would prove nothing.
  view.removeUIEffect(used)
  await frames(2)
  const model = await show({ fate: 5 })
  expect(model.node!.find("halo")!.x).toBe(0)
  expect(animationAt(model, "halo")).toBe("zi")
  // Only the fate differs from the current look, so the aura keeps the animation of fate 5, "zi".
  // The next call also changes the first argument from 1 to 2, and the aura then follows fate 6 to
  // "lv".
  model.setSkin(1, 0, 0, 0, 0, 6)
  await frames(2)
  expect(animationAt(model, "halo")).toBe("zi")
  model.setSkin(2, 0, 0, 0, 0, 6)
  await frames(2)
  expect(animationAt(model, "halo")).toBe("lv")
})

test("a model with a lifetime is freed when it is over", async () => {
  // At 0.1 s per frame, the 0.5 s are used up after about five updates. An update frees the object
  // only if no time was left when it began, so the model is still there after five frames and gone
  // after seven.
  const model = UIUnitModelObj.allocModel(10, place, 0.5)
  await frames(5)
  expect(model.node!.parent).toBe(place)
  await frames(2)
  expect(model.isDestroy).toBe(true)
})

test("an effect calls onReady, can be rotated, and is removed from its view after its lifetime", async () => {
  const ready: number[] = []
  const add = (seconds: number) =>
    view.addUIEffect("effect/plain", place, seconds, { x: 3, y: 4 }, 2, effect => ready.push(effect.id))
  const id = add(1.5)
  await frames(3)
  const effect = view.getUIEffect(id)!
  expect([ready, effect.node!.x, effect.node!.scaleX]).toEqual([[id], 3, 2])
  effect.lookAt(0, 1)
  // A zero vector has no direction, so the angle must stay at the 90° of the call before.
  effect.lookAt(0, 0)
  await frames()
  expect(effect.node!.angle).toBeCloseTo(90)
  // With the four frames above, this makes 17 frames or 1.7 s, which is past the lifetime of 1.5
  // s.
  await frames(13)
  expect(view.getUIEffect(id)).toBeUndefined()
  await frames(2)
  // The reused effect is ready at once. Closing the view frees it.
  const again = add(-1)
  expect([view.getUIEffect(again), ready]).toEqual([effect, [id, again]])
  // Four seconds pass without ending the effect, as −1 means no limit. The angle of 90° from the
  // previous use must be gone.
  await frames(40)
  expect(effect.node!.angle).toBe(0)
  view.removeUIEffect(again)
  // `isDestroy` is already true between the freeing and the end of the frame, since it covers
  // every state except `Useing`.
  expect(effect.isDestroy).toBe(true)
})
