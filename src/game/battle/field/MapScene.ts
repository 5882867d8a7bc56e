import { printLogErr } from "../../../base/log"
import { cameraMgr } from "../../../core/cameraMgr"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { stage } from "../../../engine/stage"

const PART = 720
/** How fast each layer passes by, beside the ground. */
const speeds: Readonly<Record<string, number>> = { far: 0.2, mid: 0.45, ground: 1 }

interface Layer {
  readonly node: Node
  readonly speed: number
  readonly parts: readonly Node[]
}

/** The land behind a fight. Its layers go on for ever, the far ones slower. */
export class MapScene {
  #path = ""
  #node: Node | null = null
  #sky: Node | null = null
  #layers: Layer[] = []
  /** 0 stands still, whatever the camera does. */
  #move = 1

  constructor(private readonly parent: Node) {}

  /** Tells when it is there, or can't be had. */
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

  onUpdate(): void {
    if (!this.#node) return
    const { node, orthoHeight } = cameraMgr.battleCamera
    const width = (orthoHeight * 2 * stage.width) / stage.height
    const left = node.x - width / 2
    if (this.#sky) cover(this.#sky, left, width, node.y + orthoHeight)
    for (const { node: layer, speed, parts } of this.#layers) {
      // How far the layer has stayed behind the ground.
      const behind = left * (1 - speed * this.#move)
      layer.setPosition(behind, layer.y)
      const first = Math.floor((left - behind) / PART)
      for (let i = 0; i < parts.length; i++) {
        const number = first + ((((i - first) % parts.length) + parts.length) % parts.length)
        parts[i]!.setPosition(number * PART, parts[i]!.y)
      }
    }
  }

  #show(path: string, node: Node): void {
    this.#path = path
    this.#node = node
    this.parent.addChild(node)
    this.#sky = node.find("sky")
    // As many parts as the widest window needs, in whole rounds.
    const rounds = Math.max(Math.ceil((stage.width / PART + 1) / 2), 1)
    this.#layers = Object.entries(speeds).flatMap(([name, speed]) => {
      const layer = node.find(name)
      if (!layer) return []
      const own = [...layer.children]
      for (let round = 1; round < rounds; round++) for (const part of own) layer.addChild(cloneNode(part))
      return [{ node: layer, speed, parts: [...layer.children] }]
    })
  }

  #clear(): void {
    this.#node?.destroy()
    if (this.#path) resourceMgr.releaseResRef(this.#path)
    this.#node = this.#sky = null
    this.#layers = []
    this.#path = ""
  }
}

/** As large as the window needs, from the ground to its top, so that the sun stays round. */
function cover(sky: Node, left: number, width: number, above: number): void {
  const scale = Math.max(width / sky.width, above / sky.height)
  sky.setScale(scale)
  sky.setPosition(left + (width - sky.width * scale) / 2, sky.height * scale)
}
