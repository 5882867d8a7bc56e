import type { Component, ComponentClass } from "../../engine/Component"
import type { Node } from "../../engine/Node"

/** A node by its path below `root`, or its component. That it is missing is a fault of the prefab, and told as one. */
export function need(root: Node, path: string): Node
export function need<T extends Component>(root: Node, path: string, type: ComponentClass<T>): T
export function need(root: Node, path: string, type?: ComponentClass): Node | Component
export function need(root: Node, path: string, type?: ComponentClass): Node | Component {
  const node = root.find(path)
  const found = node && type ? node.get(type) : node
  if (!found) throw new Error(`${root.name} needs ${path}${type ? ` with ${type.name}` : ""}`)
  return found
}
