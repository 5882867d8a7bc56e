import { readFileSync } from "node:fs"
import type { PrefabNode } from "../../src/engine/Prefab"
import { filesIn } from "../files"

/** Calls with node paths: `this.need("a")`, `row.onClick("a", …)`, `need(node, "a")`, `this.closesOn("a", "b")`. */
const calls = /\b(?:(\w+)\.)?(?:need|onClick|closesOn|addList)\(\s*(?:[\w.#]+, )?((?:"[^"]*"(?:,\s*)?)+)/g
const classes = /^( *)(?:\w+ )*class (\w*)[^{]*\{(?:\}|[\s\S]*?^\1\})/gm

interface Reference {
  readonly path: string
  /** Character index in the source. */
  readonly at: number
}

/**
 * Returns an error with file and line for each literal node path in the sources that no prefab contains. Paths in a
 * view must exist in the prefab of the same name. Paths in any other class, such as a row or a subview, must all exist
 * below a single node: of the prefab beside the file, if there is one, otherwise of any prefab.
 */
export function missingNodes(prefabs: ReadonlyMap<string, PrefabNode>): string[] {
  const everywhere = new Nodes(prefabs.values())
  return filesIn("src", /(?<!\.test|\/samples)\.ts$/).flatMap(file => {
    const source = readFileSync(file, "utf8")
    const own = prefabs.get(file.replace(/\.ts$/, ".prefab.tsx"))
    const beside = own && new Nodes([own])
    const ofClasses = [...source.matchAll(classes)].flatMap(({ index, 0: text, 2: name }) => {
      const references = referencesIn(text, index, object => object === "this")
      if (own && name === own.name) return references.filter(({ path }) => !has(own, path))
      return (beside ?? everywhere).missing(references)
    })
    const ofOthers = referencesIn(source, 0, object => object !== "this").flatMap(reference =>
      everywhere.missing([reference]),
    )
    return [...ofClasses, ...ofOthers].map(
      ({ path, at }) => `${file}:${source.slice(0, at).split("\n").length}: no prefab has the node "${path}" there`,
    )
  })
}

function referencesIn(text: string, start: number, isIncluded: (object?: string) => boolean): Reference[] {
  return [...text.matchAll(calls)]
    .filter(([, object]) => isIncluded(object))
    .flatMap(({ index, 0: call, 2: paths }) =>
      [...paths!.matchAll(/"([^"]+)"/g)].map(({ 1: path, index: at }) => ({
        path: path!,
        at: start + index + call.length - paths!.length + at,
      })),
    )
}

/** All nodes of some prefabs, indexed by the names of their children. */
class Nodes {
  readonly #parents = new Map<string, PrefabNode[]>()

  constructor(trees: Iterable<PrefabNode>) {
    for (const tree of trees) this.#add(tree)
  }

  #add(node: PrefabNode): void {
    for (const name of new Set(node.children?.map(({ name }) => name))) {
      const parents = this.#parents.get(name)
      if (parents) parents.push(node)
      else this.#parents.set(name, [node])
    }
    for (const child of node.children ?? []) this.#add(child)
  }

  /** Returns the paths that are missing in the node that contains most of them. */
  missing(references: readonly Reference[]): readonly Reference[] {
    let least = references
    for (const first of new Set(references.map(({ path }) => path.split("/")[0]!)))
      for (const node of this.#parents.get(first) ?? []) {
        const missing = references.filter(({ path }) => !has(node, path))
        if (missing.length < least.length) least = missing
        if (!least.length) return least
      }
    return least
  }
}

function has({ children = [] }: PrefabNode, path: string): boolean {
  const [name, ...rest] = path.split("/")
  return children.some(child => child.name === name && (!rest.length || has(child, rest.join("/"))))
}
