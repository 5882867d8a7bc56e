/*
 * Runs in the browser and offers two functions on `globalThis` for the benchmark to call. One
 * builds the same kind of scene either with the engine or with PixiJS alone, gets back a step
 * function and times it frame by frame. The other times how long a prefab takes to open, reopen
 * and reappear. Both count script time only, so work that the graphics card does later isn't
 * included.
 */
import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from "pixi.js"
import "../../src/engine/browser/browserPlatform"
import { SpriteFrame } from "../../src/engine/assets/Asset"
import { buildScene } from "../../src/engine/buildScene"
import "../../src/art"
import { Component } from "../../src/engine/Component"
import { Sprite } from "../../src/engine/components/Sprite"
import { Drawer } from "../../src/engine/draw/Drawer"
import { frame } from "../../src/engine/frame"
import { Node } from "../../src/engine/Node"
import { instantiate, type PrefabNode } from "../../src/engine/Prefab"
import type { Pose, Posed, PosedSlot } from "../../src/engine/skeleton/Pose"

/** Functions for the benchmark, which return script times in milliseconds. */
declare global {
  var measure: typeof run
  var measureOpening: typeof open
}

/** Pixels per unit. It is low because without a graphics card, rendering would take far longer than the scripts. */
const density = 1 / 8
/**
 * 100 groups of 20 make 2,000 nodes, and 100 skeletons of 15 bones add 1,500 quads. Both scenes
 * use these counts, so changing one keeps the comparison fair.
 */
const groups = 100
const perGroup = 20
const skeletons = 100
const bones = 15
const colours = ["#5dbb63", "#ffc53d", "#ff7a59", "#9b7bea"]

/**
 * Swings between -10 and 10. The index shifts the phase, so that neighbours differ in the same
 * frame.
 */
const spin = (tick: number, i: number) => Math.sin(tick / 20 + i) * 10

/**
 * Both builders return a step function that takes the tick, so the loop is the same for either.
 * Building the scene happens before the first measurement.
 */
async function run(way: "ours" | "plain" | "ours, at rest" | "plain, at rest", frames: number): Promise<number[]> {
  const canvas = document.createElement("canvas")
  // At a density of 1/8 the canvas is 90 by 160 pixels.
  canvas.width = 720 * density
  canvas.height = 1280 * density
  document.body.replaceChildren(canvas)
  const moves = !way.endsWith("at rest")
  const step = way.startsWith("ours") ? await ours(canvas, moves) : await plain(canvas, moves)
  const times: number[] = []
  for (let tick = 0; tick < frames; tick++) {
    // Waiting for the browser's next frame comes before the clock starts, so idle time isn't
    // counted.
    await new Promise(requestAnimationFrame)
    const began = performance.now()
    step(tick)
    times.push(performance.now() - began)
  }
  return times
}

async function ours(canvas: HTMLCanvasElement, moves: boolean): Promise<(tick: number) => void> {
  const scene = buildScene()
  const drawer = await Drawer.create(canvas, scene, density)
  const top = scene.find("UIRoot/NormalView")!
  // Four frames are shared by all sprites and skeletons, matching the four textures of the plain
  // scene.
  const pictures = colours.map(
    (colour, i) =>
      new SpriteFrame(`bench/${i}`, 32, 32, {
        paint(canvas) {
          canvas.fillStyle = colour
          canvas.fillRect(0, 0, 32, 32)
        },
      }),
  )
  const nodes: Node[] = []
  for (let i = 0; i < groups; i++) {
    const group = new Node()
    // Ten groups per row around the centre: x runs from -315 to 315 and y from -540 to 540.
    group.setPosition(((i % 10) - 4.5) * 70, (Math.floor(i / 10) - 4.5) * 120)
    top.addChild(group)
    for (let j = 0; j < perGroup; j++) {
      const node = new Node()
      node.setSize(32, 32)
      node.add(Sprite).frame = pictures[j % pictures.length]!
      group.addChild(node)
      nodes.push(node)
    }
  }
  const dolls: Doll[] = []
  for (let i = 0; i < skeletons; i++) {
    const node = new Node()
    node.setPosition(((i % 10) - 4.5) * 70, (Math.floor(i / 10) - 4.5) * 120)
    top.addChild(node)
    const doll = node.add(Doll)
    doll.dress(pictures)
    dolls.push(doll)
  }
  // At rest the drawer is still called, which gives the cost of a frame without any changes.
  return tick => {
    if (moves) {
      for (let i = 0; i < nodes.length; i++) nodes[i]!.setPosition(spin(tick, i), spin(tick, i + 7))
      for (const doll of dolls) doll.move(tick)
    }
    drawer.draw()
  }
}

/** A simple skeleton whose bones only rotate. */
class Doll extends Component implements Posed {
  /**
   * Empty until `dress` is called, so a doll without frames has no slots to draw.
   */
  #pose: Pose = { version: 0, slots: [], vertices: new Float32Array(0) }
  #tick = 0

  dress(frames: SpriteFrame[]): void {
    const slots: PosedSlot[] = Array.from({ length: bones }, (_, i) => ({
      frame: frames[i % frames.length]!,
      uvs: [0, 0, 1, 0, 1, 1, 0, 1],
      triangles: [0, 1, 2, 0, 2, 3],
      color: 0xffffffff,
      glow: false,
    }))
    // Each bone needs eight numbers, an x and a y for each of its four corners: 120 for 15 bones.
    // The version rises from 0 because the slots are replaced.
    this.#pose = { version: 1, slots, vertices: new Float32Array(bones * 8) }
  }

  /**
   * Only stores the tick and reports the change; the corners are computed when `pose` is called.
   */
  move(tick: number): void {
    this.#tick = tick
    this.changed()
  }

  /**
   * Overwrites the same vertex array on each call and returns the same object, so a caller that
   * needs older positions must copy them. The version stays as it is, since the slots don't
   * change.
   */
  pose(): Pose {
    const { vertices } = this.#pose
    for (let i = 0; i < bones; i++) {
      const angle = spin(this.#tick, i) / 10
      const cos = Math.cos(angle) * 16
      const sin = Math.sin(angle) * 16
      const x = i * 3
      const y = i * 4
      // Bone 2, for example, fills indices 16 to 23 with corners around the point (6, 8).
      vertices.set([x - cos, y + sin, x + cos, y + sin, x + cos, y - sin, x - cos, y - sin], i * 8)
    }
    return this.#pose
  }
}

/**
 * The baseline: the same numbers of sprites, spacing and colours, built from PixiJS objects
 * without the engine.
 */
async function plain(canvas: HTMLCanvasElement, moves: boolean): Promise<(tick: number) => void> {
  const renderer = new WebGLRenderer()
  await renderer.init({ canvas, width: 720, height: 1280, resolution: density })
  const stage = new Container()
  const sheet = document.createElement("canvas")
  sheet.width = sheet.height = 32
  const textures = colours.map(colour => {
    const picture = document.createElement("canvas")
    picture.width = picture.height = 32
    const context = picture.getContext("2d")!
    context.fillStyle = colour
    context.fillRect(0, 0, 32, 32)
    return Texture.from(picture)
  })
  const make = (parent: Container, i: number) => {
    const sprite = new PixiSprite(textures[i % textures.length])
    // Centres the picture on its position, so that limbs turn around their middle.
    sprite.anchor.set(0.5)
    parent.addChild(sprite)
    return sprite
  }
  const group = (i: number) => {
    const container = new Container()
    // PixiJS counts from the top left corner, so the grid starts at (35, 60) instead of being
    // centred on zero.
    container.position.set(((i % 10) + 0.5) * 70, (Math.floor(i / 10) + 0.5) * 120)
    stage.addChild(container)
    return container
  }
  const sprites: PixiSprite[] = []
  for (let i = 0; i < groups; i++) {
    const container = group(i)
    for (let j = 0; j < perGroup; j++) sprites.push(make(container, j))
  }
  const limbs: PixiSprite[] = []
  for (let i = 0; i < skeletons; i++) {
    const container = group(i)
    for (let j = 0; j < bones; j++) {
      const limb = make(container, j)
      // The offsets are those of `Doll`, with y negated because the axis points down in PixiJS.
      limb.position.set(j * 3, -j * 4)
      limbs.push(limb)
    }
  }
  return tick => {
    if (moves) {
      for (let i = 0; i < sprites.length; i++) sprites[i]!.position.set(spin(tick, i), spin(tick, i + 7))
      // The modulo gives bone j the same phase in each skeleton, as in `Doll`. Dividing by 10
      // keeps the angle within one radian.
      for (let i = 0; i < limbs.length; i++) limbs[i]!.rotation = spin(tick, i % bones) / 10
    }
    renderer.render(stage)
  }
}

/** Returns the milliseconds for opening a screen for the first time, opening it again, and showing it after hiding. */
async function open(tree: PrefabNode): Promise<{ first: number; again: number; shown: number }> {
  const canvas = document.body.appendChild(document.createElement("canvas"))
  canvas.width = 720
  canvas.height = 1280
  const scene = buildScene()
  const drawer = await Drawer.create(canvas, scene, 1)
  // `frame.step` has to draw as well, otherwise the times below would leave out the drawing.
  frame.draw = () => drawer.draw()
  // Draws the empty scene once, so that this work doesn't count towards the first opening.
  frame.step(0)
  // Times the action together with the frame that follows it, since work may be put off until
  // then. The step of 0 lets no game time pass.
  const time = (act: () => void) => {
    const began = performance.now()
    act()
    frame.step(0)
    return performance.now() - began
  }
  const add = () => scene.find("UIRoot/NormalView")!.addChild(instantiate(tree))
  const first = time(add)
  // Removing and hiding the screen each get a frame of their own outside the measurement, so that
  // only adding and showing are timed.
  const rounds = Array.from({ length: 20 }, () => {
    scene.find("UIRoot/NormalView")!.removeAllChildren()
    frame.step(0)
    const again = time(add)
    const [view] = scene.find("UIRoot/NormalView")!.children
    view!.active = false
    frame.step(0)
    return { again, shown: time(() => (view!.active = true)) }
  })
  // With 20 rounds, index 10 is the upper of the two middle values, which a single slow round
  // hardly moves. Sorting in place is fine because `map` made a new array.
  const middle = (times: number[]) => times.sort((a, b) => a - b)[10]!
  return { first, again: middle(rounds.map(round => round.again)), shown: middle(rounds.map(round => round.shown)) }
}

// The bundle keeps its names to itself, so the functions must be assigned to be callable from
// `page.evaluate`.
globalThis.measure = run
globalThis.measureOpening = open
