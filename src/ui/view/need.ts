import { type Component, type ComponentClass, componentName } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import { explainPath } from "../../engine/paths"

/**
 * Returns the node at a path below `root`, or one of its components. Throws an error that names what the prefab lacks.
 */
export function need(root: Node, path: string): Node
export function need<T extends Component>(root: Node, path: string, type: ComponentClass<T>): T
export function need(root: Node, path: string, type?: ComponentClass): Node | Component
export function need(root: Node, path: string, type?: ComponentClass): Node | Component {
  const node = root.find(path)
  if (!node) throw new Error(`${root.name} needs ${path}: ${explainPath(root, path)}`)
  const found = type ? node.get(type) : node
  if (!found) throw new Error(`${root.name} needs ${path} as ${type!.name}: it is ${kindsOf(node)}`)
  return found
}

function kindsOf({ components }: Node): string {
  return components.map(componentName).join(" and ") || "a plain node"
}
