import type { Label } from "../../src/engine/components/Label"
import type { Node } from "../../src/engine/Node"

/** Returns all visible texts. Runs in the page. */
export function readTexts(): string[] {
  const { findInScene } = shared["engine/scene"]
  const texts = new Set<string>()
  const read = (node: Node) => {
    if (!node.active || !node.opacity) return
    for (const part of node.components) if ("text" in part.values) texts.add((part as Label).text)
    for (const child of node.children) read(child)
  }
  read(findInScene("UIRoot")!)
  return [...texts]
}
