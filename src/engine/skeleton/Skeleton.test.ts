/*
 * Tests a SpineSkeleton from the outside, with a small hand-written skeleton file whose poses can
 * be worked out on paper. A maker registered for test paths turns the file into an asset, and
 * before each test a new skeleton in the scene loads it by path. Tests then advance time with
 * `go`, and compare the pictures, vertices, colours and version of `pose()`, or the recorded
 * events. `skeleton` and `events` are replaced for each test, but `frame.draw` and
 * `SpineSkeleton.battleSpeed` are shared, so tests that set them put them back.
 */
import { beforeEach, expect, test } from "vitest"
import { SkeletonAsset, SpriteFrame } from "../assets/Asset"
import { addMaker } from "../assets/makers"
import { buildScene } from "../buildScene"
import { takeChanges } from "../changes"
import { frame } from "../frame"
import { Node } from "../Node"
import { nodePlatform } from "../node/nodePlatform"
import { setPlatform } from "../platform"
import { findInScene } from "../scene"
import { SkeletonEvent } from "./Skeleton"
import type { SkeletonFile } from "./SkeletonFile"
import { AnimationType, SpineSkeleton } from "./SpineSkeleton"

const picture = (name: string) => new SpriteFrame(name, 10, 20, { url: "" })
const [stone, leaf, hat] = ["stone", "leaf", "hat"].map(picture) as [SpriteFrame, SpriteFrame, SpriteFrame]

const file: SkeletonFile = {
  bones: [{ name: "root" }, { name: "arm", parent: "root", x: 10 }, { name: "hand", parent: "arm", x: 10 }],
  slots: [
    { name: "body", bone: "root", attachment: "own" },
    { name: "held", bone: "hand", attachment: "own", color: "ffffff80" },
  ],
  skins: [
    {
      name: "default",
      attachments: {
        body: {
          // The two left vertices belong to the root, the right one half to the root and half to the arm.
          own: {
            type: "mesh",
            path: "stone",
            uvs: [0, 0, 1, 0, 0, 1],
            triangles: [0, 1, 2],
            vertices: [1, 0, 0, 5, 1, 2, 0, 20, 0, 0.5, 1, 10, 0, 0.5, 1, 0, 0, -5, 1],
          },
        },
        held: { own: { path: "leaf" } },
      },
    },
    { name: "hatted", attachments: { held: { own: { name: "hat" } } } },
    { name: "bare", attachments: {} },
  ],
  events: { step: { int: 3 } },
  animations: {
    wave: {
      bones: { arm: { rotate: [{ value: 0 }, { time: 1, value: 90 }] } },
      events: [{ time: 0.5, name: "step", string: "left" }],
    },
    bend: {
      bones: {
        arm: {
          translatex: [
            { value: 0, curve: [0, 0, 0, 100] },
            { time: 1, value: 100, curve: "stepped" },
            { time: 2, value: 7 },
          ],
          translatey: [
            { value: 0, curve: 0, c2: 0, c3: 0, c4: 1 },
            { time: 1, value: 100 },
          ],
        },
      },
    },
    swap: {
      slots: { held: { attachment: [{ name: null }, { time: 1, name: "own" }], alpha: [{ value: 1 }] } },
      drawOrder: [{ time: 1, offsets: [{ slot: "held", offset: -1 }] }, { time: 2 }],
    },
  },
}

// Two paths lead to the same file, so that a test can switch assets without changing any picture.
addMaker({
  kind: "skeleton",
  paths: /^test\/puppet(\/new)?$/,
  // Looks up pictures by the name that the file gives: an attachment's `path` or `name`, such as
  // "leaf" or "hat".
  make: path => new SkeletonAsset(path, file, name => [stone, leaf, hat].find(({ path }) => path === name) ?? null),
})

let skeleton: SpineSkeleton
let events: unknown[][]

// The scene must be built before the node is added, because "UIRoot/NormalView" is looked up
// without a null check. The listeners drop the skeleton argument and store the rest in order of
// arrival.
beforeEach(() => {
  setPlatform(nodePlatform())
  buildScene()
  const node = new Node("puppet")
  skeleton = node.add(SpineSkeleton)
  skeleton.animationType = AnimationType.UI
  skeleton.skeleton = "test/puppet"
  findInScene("UIRoot/NormalView")!.addChild(node)
  events = []
  for (const event of Object.values(SkeletonEvent)) node.on(event, (_skeleton, ...values) => void events.push(values))
})

const go = (seconds: number) => frame.step(seconds)
/**
 * Rounding can yield -0, which `toEqual` distinguishes from 0; adding 0 turns it into 0. The first
 * six numbers are the mesh's three vertices, the next eight the corners of the held picture.
 */
const corners = () => Array.from(skeleton.pose().vertices, value => +value.toFixed(2) + 0)
const pictures = () => skeleton.pose().slots.map(slot => slot.frame.path)

test("transforms pictures and meshes with rotated bones", () => {
  go(0)
  expect(corners().slice(0, 6)).toEqual([0, 5, 20, 0, 0, -5])
  expect(corners().slice(6)).toEqual([15, 10, 25, 10, 25, -10, 15, -10])
  skeleton.setAnimation(0, "wave", false)
  go(5)
  // With the arm turned by 90 degrees, the shared vertex is at (20, 0) for the root and at (10,
  // 10) for the arm. Half of each gives (15, 5).
  expect(corners().slice(0, 6)).toEqual([0, 5, 15, 5, 0, -5])
  expect(corners().slice(6)).toEqual([0, 5, 0, 15, 20, 15, 20, 5])
})

test("interpolates curves and stepped keys, and lets code move bones", () => {
  skeleton.setAnimation(0, "bend", false)
  // The middle of two opposite corners is the hand's position. Subtracting its x of 20 in the
  // setup pose leaves the animated offset.
  const hand = () => [(corners()[6]! + corners()[10]!) / 2 - 20, (corners()[7]! + corners()[11]!) / 2]
  // Halfway along the curve the time is 0.5³ = 0.125 and the value 3 · 0.125 · 100 + 0.125 · 100 =
  // 50. This is one of the points between linear segments, so it is hit exactly.
  go(0.125)
  // The same curve in the new and in the old notation.
  const [x, y] = hand()
  expect(x).toBeCloseTo(50, 0)
  expect(y).toBeCloseTo(x!, 1)
  // At 1.925 seconds the stepped key still holds 100; at 2.025 x has jumped to 7, while y keeps
  // its last key's value.
  go(1.8)
  expect(hand()).toEqual([100, 100])
  go(0.1)
  expect(hand()).toEqual([7, 100])
  const arm = skeleton.findSlot("held")!.bone.parent!
  // A bone's x is that of the setup pose, without the animation's current 7. Raising it from 10 to
  // 30 therefore moves the hand by 20, from 7 to 27.
  expect([arm.path, arm.x]).toEqual(["root/arm", 10])
  arm.x = 30
  expect(hand()).toEqual([27, 100])
})

test("emits events and ends while it isn't rendered, and continues with queued animations", () => {
  skeleton.setAnimation(0, "wave", true)
  skeleton.addAnimation(0, "bend", false)
  go(0.4)
  expect(events).toEqual([])
  go(0.7)
  // The event's values combine the `int` from the file's event list with the `string` from the
  // animation's key. The end of the first round is reported next, and there the queued animation
  // replaces the loop.
  expect(events).toEqual([["wave", "step", { int: 3, string: "left" }], ["wave"]])
  expect(skeleton.animation).toBe("bend")
  skeleton.timeScale = 2
  go(1)
  expect(events.at(-1)).toEqual(["bend"])
  go(9)
  expect(events).toHaveLength(3)
})

test("ignores requests for animations, skins, bones and slots that its file lacks", () => {
  skeleton.setAnimation(0, "wave", true)
  expect(skeleton.setAnimation(0, "fly")).toBe(false)
  expect(skeleton.animation).toBe("wave")
  expect(skeleton.setSkin("hatted", "golden")).toBe(false)
  expect([skeleton.findBone("tail"), skeleton.findSlot("tail")]).toEqual([null, null])
  skeleton.skeleton = "test/nothing"
  expect(skeleton.setAnimation(0, "wave")).toBe(false)
  expect(skeleton.pose().slots).toEqual([])
  // Nothing is compared here: a frame without a skeleton file just mustn't throw.
  go(1)
})

test("combines skins, shares attachments between slots, and shows the attachments of an animation", () => {
  skeleton.setSkin("hatted", "bare")
  // "hatted" supplies the hat, and the default skin fills in the body that neither skin has.
  expect(pictures()).toEqual(["stone", "hat"])
  const slot = skeleton.findSlot("body")!
  slot.attachment = skeleton.findSlot("held")!.attachment
  expect(pictures()).toEqual(["hat", "hat"])
  skeleton.setSkin("bare")
  expect(pictures()).toEqual(["stone", "leaf"])
  expect(skeleton.pose().slots[1]!.color).toBe(0x80ffffff)
  skeleton.color = 0xff8000
  // The skeleton's colour is 0xRRGGBB, the slot's 0xAABBGGRR: red ff ends up in the lowest byte,
  // and the slot's own opacity of 80 is kept.
  expect(skeleton.pose().slots[1]!.color).toBe(0x800080ff)

  skeleton.setAnimation(0, "swap", false)
  expect(pictures()).toEqual(["stone"])
  go(1)
  // The offset of -1 moves "held" from place 1 to 0, and "body" fills the place left over.
  expect(pictures()).toEqual(["leaf", "stone"])
  // The animated opacity of 1 replaces the slot's 80 instead of being multiplied with it.
  expect(skeleton.pose().slots[0]!.color >>> 24).toBe(255)
  const { version } = skeleton.pose()
  go(0.5)
  expect(skeleton.pose().version).toBe(version)
  go(0.5)
  expect(pictures()).toEqual(["stone", "leaf"])
})

test("mixes animations and moves the nodes in its sockets only while it is visible", () => {
  frame.draw = () => void skeleton.pose()
  try {
    const rider = new Node("rider")
    findInScene("UIRoot/NormalView")!.addChild(rider)
    skeleton.addSocket("root/arm/hand", rider)
    skeleton.node.setPosition(100, 0)
    skeleton.setAnimation(0, "wave", false)
    go(1)
    expect([rider.x, rider.y, rider.angle].map(Math.round)).toEqual([110, 10, 90])
    skeleton.mix = 0.2
    skeleton.setAnimation(0, "swap", false)
    go(0.1)
    // Halfway through the mix of 0.2 seconds, the arm is halfway from 90 degrees to its setup
    // angle of 0, as "swap" doesn't rotate it.
    expect(Math.round(rider.angle)).toBe(45)
    skeleton.node.setPosition(5000, 0)
    go(1)
    // The mix would be over by now and the angle 0, but off the screen the socket's node stays as
    // it was.
    expect(Math.round(rider.angle)).toBe(45)
  } finally {
    // `frame` outlives the test, so a remaining callback would run in later ones.
    frame.draw = null
  }
})

test("is drawn again only if it looks different", () => {
  let isDrawn = false
  frame.draw = () =>
    takeChanges(node => {
      if (node !== skeleton.node) return
      isDrawn = true
      skeleton.pose()
    })
  const isDrawnAfter = (seconds: number) => {
    isDrawn = false
    go(seconds)
    return isDrawn
  }
  try {
    skeleton.setAnimation(0, "swap", true)
    const held = skeleton.findSlot("held")!
    // The animation runs, but changes nothing until its first second is over.
    const changes = [
      () => {},
      () => (skeleton.color = 0xff0000),
      () => (skeleton.white = true),
      () => (held.bone.x = 5),
      () => (held.attachment = skeleton.findSlot("body")!.attachment),
      () => skeleton.setSkin("hatted"),
    ]
    for (const change of changes) {
      change()
      // The first frame shows the change and the second finds nothing new. The function's source
      // serves as the message, to tell which change failed.
      expect([isDrawnAfter(0.01), isDrawnAfter(0.01)], `${change}`).toEqual([true, false])
    }
    // About 0.12 seconds have passed, so the first step crosses the keys at 1 second and the
    // second reaches none.
    expect([isDrawnAfter(1), isDrawnAfter(0.1)]).toEqual([true, false])
    skeleton.node.setPosition(5000, 0)
    go(0.1)
    skeleton.node.setPosition(0, 0)
    expect([isDrawnAfter(0.1), isDrawnAfter(0.1)]).toEqual([true, false])
    skeleton.setAnimation(0, "wave")
    expect([isDrawnAfter(0.1), isDrawnAfter(0.1)]).toEqual([true, true])
  } finally {
    frame.draw = null
  }
})

test("a battle skeleton runs at the fight's speed", () => {
  skeleton.animationType = AnimationType.BATTLE
  skeleton.setAnimation(0, "wave", false)
  SpineSkeleton.battleSpeed = () => 0
  go(5)
  expect(events).toEqual([])
  SpineSkeleton.battleSpeed = () => 2
  // Half a second at double speed covers the whole second of "wave": its event and its end.
  go(0.5)
  SpineSkeleton.battleSpeed = () => 1
  expect(events).toHaveLength(2)
})

test("the pose's version changes with the skeleton file", () => {
  const { version } = skeleton.pose()
  skeleton.skeleton = "test/puppet/new"
  go(0)
  expect(skeleton.pose().version).not.toBe(version)
})

test("is removed from the screen when its file is unset, also during drawing", () => {
  let drawn: string[] = []
  let losesIt = false
  frame.draw = () => {
    if (losesIt) skeleton.skeleton = ""
    takeChanges(node => {
      if (node === skeleton.node) drawn = pictures()
    })
  }
  go(0)
  expect(drawn).toEqual(["stone", "leaf"])
  losesIt = true
  go(0)
  go(0)
  // `drawn` is only replaced when the node is reported as changed, so an empty list shows that
  // losing the file counts as a change.
  expect(drawn).toEqual([])
  frame.draw = null
})

test("plays the default, needed or next animation when its node becomes active", () => {
  const { node } = skeleton
  const wake = (values: Partial<SpineSkeleton>) => {
    node.active = false
    Object.assign(skeleton, values)
    node.active = true
    return skeleton.animation
  }
  expect(wake({ defaultAnimation: "bend" })).toBe("bend")
  expect(wake({ needAnimation: "swap" })).toBe("swap")
  // `needAnimation` takes precedence over the default only once; the next activation plays the
  // default again.
  expect(wake({})).toBe("bend")
  wake({ nextAnimation: "wave" })
  // Longer than the 2 seconds of "bend", after which `nextAnimation` follows.
  go(2.5)
  expect(skeleton.animation).toBe("wave")
})
