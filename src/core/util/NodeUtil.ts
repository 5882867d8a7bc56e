import type { Component, ComponentClass } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import { stage } from "../../engine/stage"

type MaybeNode = Node | null | undefined

/** Finds nodes and components. Returns null if something is missing. */
export const NodeUtil = {
  findChild(node: MaybeNode, path: string): Node | null {
    return node?.find(path) ?? null
  },

  findChildComponent<T extends Component>(node: MaybeNode, path: string, type: ComponentClass<T>): T | null {
    return node?.find(path)?.get(type) ?? null
  },

  findComponent<T extends Component>(node: MaybeNode, type: ComponentClass<T>): T | null {
    return node?.isValid ? node.get(type) : null
  },

  /** Returns the node's component of this class, or adds one. */
  addComponent<T extends Component>(node: MaybeNode, type: new () => T): T | null {
    return node?.isValid ? (node.get(type) ?? node.add(type)) : null
  },

  /** Converts a distance from the bottom of the screen to one from the top, for a screen width of 720. */
  TransDesignPosToScreenPosY(y: number): number {
    return (720 / stage.windowWidth) * stage.windowHeight - y
  },
}
