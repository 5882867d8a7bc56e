/*
 * Checks the drawn figures, effects and sounds through the engine, from asset paths to posed
 * vertices and samples. The imports without names are there for their side effects, as art modules
 * register their makers when they load. Before each test a new scene is built; tests hang nodes
 * into its view, advance time by hand and inspect the result. Nothing is compared with stored
 * pictures, only with rules that other code depends on.
 */
import { readdirSync, readFileSync } from "node:fs"
import { beforeEach, expect, test } from "vitest"
import jobs from "../../content/character/Jobs"
import type { AudioClip, PrefabAsset, SkeletonAsset } from "../engine/assets/Asset"
import { makeAsset } from "../engine/assets/makers"
import { buildScene } from "../engine/buildScene"
import { frame } from "../engine/frame"
import { Node } from "../engine/Node"
import { nodePlatform } from "../engine/node/nodePlatform"
import { instantiate } from "../engine/Prefab"
import { setPlatform } from "../engine/platform"
import { findInScene } from "../engine/scene"
import type { SkeletonFile } from "../engine/skeleton/SkeletonFile"
import { AnimationType, SpineSkeleton } from "../engine/skeleton/SpineSkeleton"
import { hairs } from "./colours"
import "./effects"
import "./rigs"
import { jobClothes } from "./rigs/jobClothes"
import "./sounds"

let view: Node

// The platform is set before the scene is built, and `view` is looked up anew, so no test sees
// nodes of an earlier one.
beforeEach(() => {
  setPlatform(nodePlatform())
  buildScene()
  view = findInScene("UIRoot/NormalView")!
})

const prefab = (path: string) => (makeAsset(path, "prefab") as PrefabAsset | null)?.tree
const fileOf = (skeleton: string) => (makeAsset(skeleton, "skeleton") as SkeletonAsset).data as SkeletonFile

function play(skeleton: string): SpineSkeleton {
  const node = new Node(skeleton)
  view.addChild(node)
  const player = node.add(SpineSkeleton)
  player.animationType = AnimationType.UI
  player.skeleton = skeleton
  return player
}

/** Returns the rounded corners of all attachments. */
const corners = (player: SpineSkeleton) => Array.from(player.pose().vertices, Math.round)

test("every prefab in the sample tables can be created and plays an animation", () => {
  // The path is relative, so the tests have to run from the folder that contains `content`.
  const rows = readdirSync("content", { recursive: true, encoding: "utf8" }).filter(file => /\.(ts|json)$/.test(file))
  const text = rows.map(file => readFileSync(`content/${file}`, "utf8")).join("\n")
  const paths = new Set(text.match(/prefab\/(?!map)[\w-]+\/[\w.-]+\b/g))
  // Guards against an empty search: without any paths the loop below would pass without checking
  // anything.
  expect(paths.size).toBeGreaterThan(40)
  for (const path of paths) {
    const node = instantiate(prefab(path)!)
    view.addChild(node)
    const players: SpineSkeleton[] = []
    node.visit(({ components }) => players.push(...components.filter(component => component instanceof SpineSkeleton)))
    expect(players.length > 0, path).toBe(true)
    // The path is part of both arrays so that a failure tells which prefab is meant.
    for (const player of players) expect([path, player.isReady, player.animation !== ""]).toEqual([path, true, true])
  }
  frame.step(0.1)
})

test("figures have every animation that fights use, and looping animations are seamless", () => {
  const skills = [1, 2, 3, 4, 5, 6, 7].map(i => `skill${i}`).concat([1, 2, 3, 4, 5].map(i => `bigskill${i}`))
  for (const name of ["person/person_archer_f", "beast/beast_fox", "beast/beast_owl"]) {
    const { animations } = fileOf(`figure/${name}`)
    for (const animation of ["idle", "run", "hit", "born", "dead", "jifei", "chuxian", "stun", "win", ...skills])
      expect([name, animation, !!animations![animation]]).toEqual([name, animation, true])
    for (const animation of ["idle", "run", "stun", "win"]) {
      const player = play(`figure/${name}`)
      // Without looping, a step of 5 leaves an animation that is shorter than that at its end,
      // which can then be compared with its start.
      player.setAnimation(0, animation, false)
      const before = corners(player)
      frame.step(5)
      const jump = Math.max(...corners(player).map((value, i) => Math.abs(value - before[i]!)))
      // Passes if no rounded coordinate moved by more than 1. A jump of 3 would be compared with 1
      // and fail, with the figure, the animation and the distance in the message.
      expect([name, animation, jump]).toEqual([name, animation, Math.min(jump, 1)])
    }
  }
})

test("figures of jobs have the hair colour from the Jobs table", () => {
  // `skin` counts from 1, the list of hair colours from 0.
  for (const { id, skin } of jobs) expect(jobClothes(`${id}`).hair, `${id}`).toEqual(hairs[skin - 1])
})

test("people have the slots for equipment, and mounts the bones for riders", () => {
  const person = play("figure/person/person_mage")
  const hat = play("figure/gear/crown")
  for (const slot of [
    "Qx_j_wuqi",
    "Qx_j_toushi1",
    "Qx_j_toushi2",
    "Qx_j_maozi",
    "Qx_j_maozi2",
    "Qx_j_mianju",
    "Qx_j_chibang",
  ])
    expect(!!person.findSlot(slot), slot).toBe(true)
  const own = person.findSlot("Qx_j_maozi")!
  const crown = hat.findSlot("Qx_j_maozi")!
  // Equipment is worn by moving its attachment to the slot of the same name on the person, so it
  // fits only if both bones are at the same position.
  own.attachment = crown.attachment
  // The hat's bone has the same position on the person as on its own skeleton.
  expect([own.bone.x, own.bone.y]).toEqual([crown.bone.x, crown.bone.y])
  expect(person.setSkin("7")).toBe(true)

  const mount = play("figure/mount/mount_horse")
  const shown = (animation: string) => {
    mount.setAnimation(0, animation)
    return mount.pose().slots.length
  }
  // The slots of a mount are divided between `idle_1` and `idle_2`; any other name shows as many
  // as both together.
  expect(shown("idle_1") + shown("idle_2")).toBe(shown("anything"))
  for (const seat of [1, 2, 3, 4]) expect(mount.findBone(`juese${seat}`)!.path).toBe(`root/zong/juese${seat}`)
})

test("finished effects are invisible, and effects accept any animation name", () => {
  for (const path of ["prefab/effect/fire_burst", "prefab/effect/never_heard_of", "prefab/ui-effect/Qx_tx_zhadan"]) {
    const node = instantiate(prefab(path)!)
    view.addChild(node)
    const player = node.get(SpineSkeleton)!
    player.animationType = AnimationType.UI
    expect(player.setAnimation(0, "whatever"), path).toBe(true)
    frame.step(3)
    // The highest byte of a slot's colour is its opacity, so this keeps the slots that are still
    // visible after 3 seconds.
    expect(
      player.pose().slots.filter(({ color }) => color >>> 24),
      path,
    ).toEqual([])
  }
  const titled = instantiate(prefab("prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_2")!)
  for (const path of ["Qx_tx_zhuangyuan_zimu", "flyLabel/flyLabelDesc", "flyLabel/flyOriNum", "flyLabel/flyNowNum"])
    expect(!!titled.find(path), path).toBe(true)
})

function samplesOf({ sound }: AudioClip): Float32Array {
  if ("url" in sound) throw new Error("it is a file")
  const making = sound.samples()
  // The samples are the return value of the generator, which a for-of loop would discard, so it is
  // stepped by hand until it is done.
  for (;;) {
    const { done, value } = making.next()
    if (done) return value
  }
}

test("sounds have the declared duration, and music loops without a click", () => {
  for (const path of ["audio/sound/common_tap", "audio/sound/no_such_thing", "audio/music/battle"]) {
    const clip = makeAsset(path, "audio") as AudioClip
    const samples = samplesOf(clip)
    // Three digits allow a difference of 0.0005 seconds, about 22 samples.
    expect(samples.length / 44_100).toBeCloseTo(clip.duration, 3)
    const loudest = samples.reduce((loudest, value) => Math.max(loudest, Math.abs(value)), 0)
    expect(loudest > 0.1 && loudest < 1, path).toBe(true)
    // When a clip repeats, its first sample follows its last, and a large step between them would
    // be heard as a click.
    expect(Math.abs(samples.at(-1)! - samples[0]!)).toBeLessThan(0.02)
  }
})

test("sounds with similar names differ: prayer and sword, the three rarest chests, the pickaxe", () => {
  const names = ["qiling_qidao", "skill_dao", "common_baoxiang8", "common_baoxiang9", "common_baoxiang10", "wakuang"]
  const lengths = names.map(name => (makeAsset(`audio/sound/${name}`, "audio") as AudioClip).duration)
  // Different lengths serve as a simple sign of different sounds; two equal ones would make the
  // set smaller than the list.
  expect(new Set(lengths).size).toBe(names.length)
})
