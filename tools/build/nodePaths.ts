import { readFileSync } from "node:fs"
import type { PrefabNode } from "../../src/engine/Prefab"
import { filesIn } from "../files"

/** `this.need("a")`, `row.onClick("a", …)`, `need(node, "a")`, `this.closesOn("a", "b")`: who is asked, and for what. */
const calls = /\b(?:(\w+)\.)?(?:need|onClick|closesOn)\(\s*(?:[\w.#]+, )?((?:"[^"]*"(?:,\s*)?)+)/g
const classes = /^( *)(?:\w+ )*class (\w*)[^{]*\{(?:\}|[\s\S]*?^\1\})/gm

interface Asked {
  readonly path: string
  /** Where it is written. */
  readonly at: number
}

/**
 * Nodes that sources ask for by a written path and that no prefab has, with file and line. A view finds its own in the
 * prefab beside it. A class of which rows, parts or other views are made finds all of its own below one node: in that
 * prefab, else in any.
 */
export function missingNodes(prefabs: ReadonlyMap<string, PrefabNode>): string[] {
  const everywhere = new Nodes(prefabs.values())
  return filesIn("src", /(?<!\.test|\/samples)\.ts$/).flatMap(file => {
    const source = readFileSync(file, "utf8")
    const own = prefabs.get(file.replace(/\.ts$/, ".prefab.tsx"))
    const beside = own && new Nodes([own])
    const ofClasses = [...source.matchAll(classes)].flatMap(({ index, 0: text, 2: name }) => {
      const asked = askedIn(text, index, who => who === "this")
      if (own && name === own.name) return asked.filter(({ path }) => !has(own, path))
      return (beside ?? everywhere).missing(asked)
    })
    const ofOthers = askedIn(source, 0, who => who !== "this").flatMap(asked => everywhere.missing([asked]))
    return [...ofClasses, ...ofOthers].map(
      ({ path, at }) => `${file}:${source.slice(0, at).split("\n").length}: no prefab has the node "${path}" there`,
    )
  })
}

function askedIn(text: string, start: number, isMeant: (who?: string) => boolean): Asked[] {
  return [...text.matchAll(calls)]
    .filter(([, who]) => isMeant(who))
    .flatMap(({ index, 0: call, 2: paths }) =>
      [...paths!.matchAll(/"([^"]+)"/g)].map(({ 1: path, index: at }) => ({
        path: path!,
        at: start + index + call.length - paths!.length + at,
      })),
    )
}

/** All nodes of some prefabs, found by the names of their children. */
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

  /** What the node lacks that has the most of it. */
  missing(asked: readonly Asked[]): readonly Asked[] {
    let least = asked
    for (const first of new Set(asked.map(({ path }) => path.split("/")[0]!)))
      for (const node of this.#parents.get(first) ?? []) {
        const missing = asked.filter(({ path }) => !has(node, path))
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
