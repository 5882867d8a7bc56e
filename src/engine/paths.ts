import type { Node } from "./Node"

/** Returns the path of a node from the scene root, as `findInScene` takes it. */
export function pathOf(node: Node): string {
  const { parent } = node
  return parent?.parent ? `${pathOf(parent)}/${node.name}` : node.name
}

/**
 * Explains, for error messages, why the node at a path isn't visible: which name is missing or which node is inactive.
 */
export function explainPath(root: Node, path: string): string {
  let node = root
  let hidden: Node | undefined
  for (const name of path.split("/")) {
    const next = node.find(name)
    if (!next) return `${node.name} has ${node.children.map(child => child.name).join(", ") || "no children"}`
    if (!next.active) hidden ??= next
    node = next
  }
  return hidden ? `${hidden.name} is hidden` : "it is shown"
}
