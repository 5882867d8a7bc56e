import type { Component, ComponentClass } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import { stage } from "../../engine/stage"

type MaybeNode = Node | null | undefined

/** Finds nodes and components without minding what is missing on the way. */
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

  /** The node's component of that class, added when it has none. */
  addComponent<T extends Component>(node: MaybeNode, type: new () => T): T | null {
    return node?.isValid ? (node.get(type) ?? node.add(type)) : null
  },

  /** A height above the screen's lower edge as a distance from its upper one, in a screen 720 wide. */
  TransDesignPosToScreenPosY(y: number): number {
    return (720 / stage.windowWidth) * stage.windowHeight - y
  },
}
