import type { Attributes, Block, Box } from "./build"

/**
 * What the compiler turns the tags of a `<Name>.prefab.tsx` file into. Nothing is built yet: a block's size may depend on
 * what its neighbours leave over, so `buildPrefab` walks the finished tree from the outside in.
 */
export interface Element {
  block: Block
  props: Attributes & Record<string, unknown>
  /** `file:line` of the tag. */
  at: string
}

export type Children = Element | null | undefined | false | "" | 0 | readonly Children[]

interface Source {
  fileName: string
  lineNumber: number
}

export function jsxDEV(
  block: Block,
  props: Element["props"],
  _key?: string,
  _isStatic?: boolean,
  source?: Source,
): Element {
  return { block, props, at: source ? `${source.fileName}:${source.lineNumber}` : "" }
}

export { jsxDEV as jsx, jsxDEV as jsxs }

export declare namespace JSX {
  type Element = import("./jsx-runtime").Element
  type ElementType = (props: never) => Element | Box
  interface ElementChildrenAttribute {
    children: unknown
  }
  interface IntrinsicAttributes extends Attributes {}
}
