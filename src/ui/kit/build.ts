import type { PrefabComponent, PrefabNode } from "../../engine/Prefab"
import type { Children, Element } from "./jsx-runtime"

/** A rectangle with finished nodes in it, placed from its centre. Rows and columns without a name leave no node behind. */
export interface Box {
  width: number
  height: number
  nodes: PrefabNode[]
}

/** A block takes its props and gives nodes, or is put together from other blocks. */
export type Block<P = never> = (props: P) => Element | Box

/** What every tag takes, whatever its block. */
export interface Attributes {
  name?: string
  active?: boolean
  /** From the parent's centre, y upwards. Rows and columns place their children themselves and add this. */
  x?: number
  y?: number
  /** Distance to an edge of the parent; opposite edges together set the size. */
  left?: number
  right?: number
  top?: number
  bottom?: number
  /** Takes an equal share of what a row or column has left, instead of its usual size. */
  grow?: boolean
  angle?: number
  scale?: number
  scaleX?: number
  scaleY?: number
  opacity?: number
  layer?: string
  anchorX?: number
  anchorY?: number
  /** More components for the block's outermost node. */
  components?: PrefabComponent[]
}

export interface Size {
  width?: number
  height?: number
}

/**
 * The room a parent offers. In a column, whoever asks for the height gets what the others leave over; in a row the same
 * goes for the width. `fixed` sides must be taken.
 */
export interface Room {
  readonly width: number
  readonly height: number
  readonly fixed?: { width?: boolean; height?: boolean }
}

/** A fault of a prefab file; the message starts with file and line. */
export class PrefabError extends Error {
  constructor(
    readonly reason: string,
    readonly at = "",
  ) {
    super(at ? `${at}: ${reason}` : reason)
    this.name = "PrefabError"
  }
}

/** The usual screen: 720 wide; taller phones show more. */
const screen: Room = { width: 720, height: 1280 }

let offered: Room = screen

/** The room for the block being built. */
export function room(): Room {
  return offered
}

/** A block's size: its own, else the usual one, else all the room there is. */
export function sizeOf(own: Size, usual: Size = {}): { width: number; height: number } {
  const { fixed } = offered
  return {
    width: own.width ?? (fixed?.width ? undefined : usual.width) ?? offered.width,
    height: own.height ?? (fixed?.height ? undefined : usual.height) ?? offered.height,
  }
}

/**
 * Turns the default export of a prefab file into the tree that the engine loads. English texts that players read get their
 * id from `textId`; without it they stay as they are.
 */
export function buildPrefab(element: Element, name: string, textId?: (english: string) => number): PrefabNode {
  const box = build(element, screen)
  const root = box.nodes.length === 1 ? box.nodes[0]! : wrap(box)
  root.name ||= name
  root.x = root.y = undefined
  if (textId) nameTexts(root, textId)
  return root
}

function nameTexts(node: PrefabNode, textId: (english: string) => number): void {
  for (const component of (node.components ?? []) as { type: string; text?: string; LanguageNo?: number }[]) {
    const isText = component.type === "UILabel" || component.type === "UIRichText"
    if (!isText || component.LanguageNo || !/\p{L}{2}/u.test(component.text ?? "")) continue
    component.LanguageNo = textId(component.text!)
    component.text = undefined
  }
  for (const child of node.children ?? []) nameTexts(child, textId)
}

export interface BuiltBox extends Box {
  attributes: Attributes
}

/** Builds a tag in the room it is offered; positions are left to the parent. */
export function build(element: Element, within: Room): BuiltBox {
  const outside = offered
  offered = within
  try {
    const made = element.block(element.props as never)
    const inner = "block" in made ? build(made, within) : { ...made, attributes: {} }
    const own = element.props as Attributes
    return { ...dress(inner, own), attributes: { ...inner.attributes, ...given(own) } }
  } catch (error) {
    if (error instanceof PrefabError && error.at) throw error
    throw new PrefabError(error instanceof Error ? error.message : String(error), element.at)
  } finally {
    offered = outside
  }
}

export function childrenOf(children: Children): Element[] {
  if (!children) return []
  return "block" in children ? [children] : children.flatMap(childrenOf)
}

/** Moves finished nodes along with their box. */
export function shift(nodes: PrefabNode[], x: number, y: number): PrefabNode[] {
  for (const node of nodes) {
    node.x = round((node.x ?? 0) + x)
    node.y = round((node.y ?? 0) + y)
  }
  return nodes
}

/** One node around a box's nodes. */
export function wrap({ width, height, nodes }: Box, name = ""): PrefabNode {
  return { name, width: round(width), height: round(height), children: nodes.length ? nodes : undefined }
}

/** Gives the outermost node what the tag says about it; several nodes get a common one only when something is said. */
function dress(box: Box, own: Attributes): Box {
  const { name, active, angle, opacity, layer, anchorX, anchorY, components } = own
  const scaleX = own.scaleX ?? own.scale
  const scaleY = own.scaleY ?? own.scale
  const said = [name, active, angle, opacity, layer, anchorX, anchorY, components, scaleX, scaleY]
  if (said.every(value => value === undefined)) return box
  const node = box.nodes.length === 1 ? box.nodes[0]! : wrap(box)
  if (name !== undefined) node.name = name
  if (active !== undefined) node.active = active ? undefined : false
  if (angle !== undefined) node.angle = angle
  if (opacity !== undefined) node.opacity = opacity
  if (layer !== undefined) node.layer = layer
  if (scaleX !== undefined) node.scaleX = scaleX
  if (scaleY !== undefined) node.scaleY = scaleY
  if (components) node.components = [...(node.components ?? []), ...components]
  if (anchorX !== undefined || anchorY !== undefined) anchor(node, anchorX, anchorY)
  return { ...box, nodes: [node] }
}

/** Moves a node's origin within its box, and everything in it the other way, so that nothing moves on the screen. */
function anchor(node: PrefabNode, x = node.anchorX ?? 0.5, y = node.anchorY ?? 0.5): void {
  const byX = (x - (node.anchorX ?? 0.5)) * (node.width ?? 0)
  const byY = (y - (node.anchorY ?? 0.5)) * (node.height ?? 0)
  shift([node], byX, byY)
  if (node.children) shift(node.children, -byX, -byY)
  node.anchorX = x
  node.anchorY = y
}

function given(attributes: Attributes): Attributes {
  return Object.fromEntries(Object.entries(attributes).filter(([, value]) => value !== undefined))
}

function round(value: number): number {
  return Math.round(value * 100) / 100
}
