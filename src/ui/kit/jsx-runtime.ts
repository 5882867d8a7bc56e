import type { Attributes, Block, Box } from "./build"

/**
 * A tag of a `<Name>.prefab.tsx` file. Its block is called later, by `buildPrefab`, from the outside in: a block's size
 * may depend on the space that its siblings leave.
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
  { inset, ...props }: Element["props"],
  _key?: string,
  _isStatic?: boolean,
  source?: Source,
): Element {
  const edges = inset === undefined ? {} : { left: inset, right: inset, top: inset, bottom: inset }
  return { block, props: { ...edges, ...props }, at: source ? `${source.fileName}:${source.lineNumber}` : "" }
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
