import { printLogErr } from "../../../../base/log"
import { cameraMgr } from "../../../../core/cameraMgr"
import type { Node } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { stage } from "../../../../engine/stage"

const PART = 720

/** Speed of each layer relative to the ground, and the share of additional screen height by which it is raised. */
const layers: Readonly<Record<string, readonly [speed: number, rise: number]>> = {
  peaks: [0.07, 0.38],
  far: [0.2, 0.28],
  mid: [0.45, 0.15],
  ground: [1, 0],
}
/** The share of additional screen height by which the sun is raised. */
const LIGHT_RISE = 0.6
/** The share of additional screen height by which the clouds are raised. */
const CLOUD_RISE = 0.55
/** Speeds of the clouds in units per second. */
const DRIFT = [5, 8, 11]
/** How far below the ground line leaves, snow and sparks are drawn. */
const BELOW = 130
/** Height above the ground line for which the backgrounds are painted. */
const PAINTED = 344

/** Returns the additional visible height above the painted one. */
const roomIn = (top: number) => Math.max(top - PAINTED, 0)

interface Layer {
  readonly node: Node
  readonly speed: number
  readonly rise: number
  readonly parts: readonly Node[]
}

/** Draws the background of a fight in repeating layers with a parallax effect. */
export class MapScene {
  #path = ""
  #node: Node | null = null
  #sky: Node | null = null
  #skyTop = 1
  #light: Node | null = null
  #clouds: Node | null = null
  #air: Node | null = null
  #layers: Layer[] = []
  /** 0: the background doesn't move with the camera. */
  #move = 1
  #time = 0

  constructor(private readonly parent: Node) {}

  /** Loads a map. Calls `done` also if that fails. */
  load(path: string, move: number, done: () => void): void {
    this.#move = move
    if (path === this.#path) {
      done()
      return
    }
    resourceMgr.loadRes(path, "prefab", ({ item }) => {
      this.#clear()
      if (item) this.#show(path, nodeInstantiate.instantiate(item.asset))
      else printLogErr("the map did not load", path)
      done()
    })
  }

  onUpdate(dt: number): void {
    if (!this.#node) return
    this.#time += dt
    const { node, orthoHeight } = cameraMgr.battleCamera
    const width = (orthoHeight * 2 * stage.width) / stage.height
    const left = node.x - width / 2
    const top = node.y + orthoHeight
    this.#hang(left, width, top)
    if (this.#air) this.#float(this.#air, left, width, top)
    const room = roomIn(top)
    for (const { node: layer, speed, rise, parts } of this.#layers) {
      // Distance by which the layer has moved less than the ground.
      const behind = left * (1 - speed * this.#move)
      layer.setPosition(behind, room * rise)
      const first = Math.floor((left - behind) / PART)
      for (let i = 0; i < parts.length; i++) {
        const number = first + ((((i - first) % parts.length) + parts.length) % parts.length)
        parts[i]!.setPosition(number * PART, parts[i]!.y)
      }
    }
  }

  /** Places the sky, sun and clouds relative to the screen. */
  #hang(left: number, width: number, top: number): void {
    const room = roomIn(top)
    // The sky is a gradient and can be stretched. It extends one unit beyond each side, because rounding could leave a
    // gap.
    const higher = Math.max(top / this.#skyTop, 1)
    this.#sky?.setPosition(left - 1, this.#skyTop * higher)
    this.#sky?.setScale((width + 2) / PART, higher)
    this.#light?.setPosition(left + width / 2, room * LIGHT_RISE)
    if (!this.#clouds) return
    this.#clouds.setPosition(left, room * CLOUD_RISE)
    for (const [i, cloud] of this.#clouds.children.entries()) {
      const way = width + cloud.width
      const gone = this.#time * DRIFT[i % DRIFT.length]! + (i * way) / this.#clouds.children.length
      cloud.setPosition(width - (gone % way), cloud.y)
    }
  }

  /** Moves leaves and snow down, or sparks up. Those that leave the screen enter on the opposite side. */
  #float(air: Node, left: number, width: number, top: number): void {
    const height = top + BELOW
    const isRising = air.name === "rising"
    for (const [i, bit] of air.children.entries()) {
      const speed = 16 + (i % 4) * 6
      const sunk = (this.#time * speed + i * 0.37 * height) % height
      const sway = Math.sin(this.#time * 0.9 + i * 2) * 22
      const blown = left * 0.8 + this.#time * (isRising ? 4 : 18) + i * 0.618 * width - sway
      bit.setPosition(left + width - (blown % width), isRising ? sunk - BELOW : top - sunk)
      bit.angle = isRising ? 0 : this.#time * 40 + i * 50
    }
  }

  #show(path: string, node: Node): void {
    this.#path = path
    this.#node = node
    this.parent.addChild(node)
    this.#sky = node.find("sky")
    this.#skyTop = this.#sky?.y ?? 1
    this.#light = node.find("light")
    this.#clouds = node.find("clouds")
    this.#air = node.find("falling") ?? node.find("rising")
    this.#layers = Object.entries(layers).flatMap(([name, [speed, rise]]) => {
      const layer = node.find(name)
      if (!layer) return []
      // Each layer has two parts. Four cover the widest screen, also if the window is widened during the fight.
      for (const part of [...layer.children]) layer.addChild(cloneNode(part))
      return [{ node: layer, speed, rise, parts: [...layer.children] }]
    })
  }

  #clear(): void {
    this.#node?.destroy()
    if (this.#path) resourceMgr.releaseResRef(this.#path)
    this.#node = this.#sky = this.#light = this.#clouds = this.#air = null
    this.#layers = []
    this.#path = ""
  }
}
