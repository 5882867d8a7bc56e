import { printLogException, printLogWarn } from "../base/log"
import type { PrefabAsset } from "../engine/assets/Asset"
import { Node } from "../engine/Node"
import { cloneNode, instantiate } from "../engine/Prefab"

declare global {
  var nodeInstantiate: NodeInstantiate
}

/** A prefab, or a node to copy. */
type Template = PrefabAsset | Node

interface InstantiateTask {
  id: number
  prefab: Template
  onFinish?: (id: number, node: Node) => void
}

/** Creates nodes from prefabs, at once or in a queue that is spread over frames. */
export class NodeInstantiate {
  #nextId = 1
  #queue: InstantiateTask[] = []

  constructor() {
    _G("nodeInstantiate", this)
  }

  instantiate(prefab: Template): Node
  instantiate(prefab: Template | null | undefined): Node | undefined
  instantiate(prefab: Template | null | undefined): Node | undefined {
    if (prefab) return make(prefab)
    printLogWarn("prefab is null!")
    return undefined
  }

  /** Queues a request. Returns its id for `remove`. */
  instantiateAsync(
    prefab: Template | null | undefined,
    onFinish?: (id: number, node: Node) => void,
  ): number | undefined {
    if (!prefab) {
      printLogWarn("prefab is null!")
      return undefined
    }
    const id = this.#nextId++
    this.#queue.push({ id, prefab, onFinish })
    return id
  }

  remove(id: number): boolean {
    const index = this.#queue.findIndex(task => task.id === id)
    if (index < 0) return false
    this.#queue.splice(index, 1)
    return true
  }

  /** Processes the queue. Requests from callbacks wait for the next frame. */
  update(): void {
    if (!this.#queue.length) return
    const end = this.#nextId
    ftime.beginFTime(ftime.NodeInstantiate)
    while (this.#queue.length && this.#queue[0]!.id < end && !ftime.checkPass(ftime.NodeInstantiate)) {
      const { id, prefab, onFinish } = this.#queue.shift()!
      try {
        const node = make(prefab)
        onFinish?.(id, node)
      } catch (error) {
        printLogException(error, "instantiate")
      }
    }
  }

  clear(): void {
    this.#nextId = 1
    this.#queue = []
  }
}

function make(prefab: Template): Node {
  return prefab instanceof Node ? cloneNode(prefab) : instantiate(prefab.tree)
}
