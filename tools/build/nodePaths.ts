import { existsSync, readFileSync } from "node:fs"
import type { PrefabNode } from "../../src/engine/Prefab"

const calls = /\bthis\.(?:need|onClick|closesOn)\(\s*((?:"[^"]*"(?:,\s*)?)+)/g

/** Nodes that a view asks for by a written path and that its prefab, which stands beside it, doesn't have. */
export function missingNodes(prefabFile: string, tree: PrefabNode): string[] {
  const file = prefabFile.replace(/\.prefab\.tsx$/, ".ts")
  if (!existsSync(file)) return []
  const source = readFileSync(file, "utf8")
  // Rows and parts have roots of their own.
  const view = new RegExp(`^export (?:abstract )?class ${tree.name}\\b[\\s\\S]*?^}`, "m").exec(source)
  if (!view) return []
  return [...view[0].matchAll(calls)].flatMap(({ index, 0: call, 1: paths }) =>
    [...paths!.matchAll(/"([^"]*)"/g)]
      .filter(([, path]) => !has(tree, path!.split("/")))
      .map(({ 1: path, index: at }) => {
        const place = view.index + index + call.length - paths!.length + at
        return `${file}:${source.slice(0, place).split("\n").length}: the prefab has no node "${path}"`
      }),
  )
}

function has({ children = [] }: PrefabNode, [name, ...rest]: readonly string[]): boolean {
  return children.some(child => child.name === name && (!rest.length || has(child, rest)))
}
