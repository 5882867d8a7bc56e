import type { Texts } from "../../../build/generated/texts"
import type { PrefabComponent, PrefabNode } from "../../engine/Prefab"
import type { Children, Element } from "./jsx-runtime"
import { greyOf } from "./paper"

/**
 * A rectangle with finished nodes in it, placed from its centre. A block without a name leaves no node of its own behind:
 * its children belong to whoever is named around it, so that paths stay short.
 */
export interface Box {
  width: number
  height: number
  nodes: PrefabNode[]
  /** What it draws behind its nodes: on its own node when it gets one, else on one more node called `bg`. */
  back?: PrefabComponent[]
}

/** A block takes its props and gives nodes, or is put together from other blocks. */
export type Block<P = never> = (props: P) => Element | Box

/** What every tag takes, whatever its block. */
export interface Attributes {
  name?: string
  active?: boolean
  /** From where it would stand otherwise: its place in the row or column, else the parent's centre. y goes upwards. */
  x?: number
  y?: number
  /** Distance to an edge of the parent, outside of any row or column; opposite edges together set the size. */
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
  /** Answers taps, and sinks by 3 while it is pressed, or by as much as is said. */
  press?: boolean | number
  /** More components for the block's own node. */
  components?: PrefabComponent[]
}

const placing = ["x", "y", "left", "right", "top", "bottom", "grow"] as const
const dressing = [
  "name",
  "active",
  "angle",
  "scale",
  "scaleX",
  "scaleY",
  "opacity",
  "layer",
  "anchorX",
  "anchorY",
  "press",
  "components",
] as const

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

/** A fault of a prefab file. */
export class PrefabError extends Error {
  override name = "PrefabError"
  /** The tag at fault, and the nearest one around it that stands in a prefab file: most blocks are made of others. */
  #tag = ""
  #inFile = ""

  constructor(readonly reason: string) {
    super(reason)
  }

  /** Called by each tag around the fault, from the inside out. */
  within(at: string): this {
    this.#tag ||= at
    if (/\.prefab\.tsx:/.test(at)) this.#inFile ||= at
    const inner = this.#inFile && this.#inFile !== this.#tag ? ` (${this.#tag})` : ""
    this.message = `${this.#inFile || this.#tag}: ${this.reason}${inner}`
    return this
  }
}

/** The usual screen: 720 wide; taller phones show more. */
export const screen = { width: 720, height: 1280 }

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
 * Turns the default export of a prefab file into the tree that the engine loads. With `textId` it is a screen of the game,
 * whose English texts get their number; without it they stay as they are.
 */
export function buildPrefab(element: Element, name: string, textId?: (english: string) => number): PrefabNode {
  const box = build(element, screen)
  const nodes = place(box, 0, 0)
  const root = nodes.length === 1 ? nodes[0]! : wrap(box)
  root.name ||= name
  root.x = root.y = undefined
  if (textId) nameTexts(root, textId)
  // As it will stand in the file: without what was left open.
  return JSON.parse(JSON.stringify(root))
}

/** The game's own text components, which know the player's language; the first screen has only the engine's. */
const gameTexts: Record<string, string> = { Label: "UILabel", RichText: "UIRichText", EditBox: "UIEditBox" }

interface TextComponent {
  type: string
  text?: string
  placeholder?: string
  LanguageNo?: Texts
}

function nameTexts(node: PrefabNode, textId: (english: string) => number): void {
  for (const component of (node.components ?? []) as TextComponent[]) {
    if (!(component.type in gameTexts)) continue
    const shown = component.type === "EditBox" ? "placeholder" : "text"
    component.type = gameTexts[component.type]!
    if (component.LanguageNo || !/\p{L}{2}/u.test(component[shown] ?? "")) continue
    component.LanguageNo = textId(component[shown]!)
    component[shown] = undefined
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
    const props = { ...element.props }
    for (const key of [...placing, ...dressing]) delete props[key]
    const made = element.block(props as never)
    const inner = "block" in made ? build(made, within) : { ...made, attributes: {} }
    const own = element.props
    return { ...dress(inner, own), attributes: { ...inner.attributes, ...placeOf(own) } }
  } catch (error) {
    const fault =
      error instanceof PrefabError ? error : new PrefabError(error instanceof Error ? error.message : String(error))
    throw fault.within(element.at)
  } finally {
    offered = outside
  }
}

export function childrenOf(children: Children): Element[] {
  if (!children) return []
  return "block" in children ? [children] : children.flatMap(childrenOf)
}

/** Puts a finished box with its middle at a point of the parent's box, and gives its nodes. */
export function place(box: Box, x: number, y: number): PrefabNode[] {
  const { width, height, back, nodes } = box
  const all = back ? [{ name: "bg", width: round(width), height: round(height), components: back }, ...nodes] : nodes
  return shift(all, x, y)
}

function shift(nodes: PrefabNode[], x: number, y: number): PrefabNode[] {
  for (const node of nodes) {
    node.x = round((node.x ?? 0) + x) || undefined
    node.y = round((node.y ?? 0) + y) || undefined
  }
  return nodes
}

/** One node for a box with all that is in it. */
export function wrap({ width, height, nodes, back }: Box, name = ""): PrefabNode {
  return {
    name,
    width: round(width) || undefined,
    height: round(height) || undefined,
    components: back,
    children: nodes.length ? nodes : undefined,
  }
}

/** The box's only node, or a new one around all of them. */
export function single(box: Box): PrefabNode {
  return box.nodes.length === 1 && !box.back ? box.nodes[0]! : wrap(box)
}

/** Gives the block's own node what the tag says about it; where the block has none, it gets one only if something is said. */
function dress(box: Box, own: Attributes): Box {
  if (dressing.every(key => own[key as keyof Attributes] === undefined)) return box
  const node = single(box)
  const { name, active, angle, opacity, layer, anchorX, anchorY, press, components = [] } = own
  const scaleX = own.scaleX ?? own.scale
  const scaleY = own.scaleY ?? own.scale
  if (name !== undefined) node.name = name
  if (active !== undefined) node.active = active ? undefined : false
  if (angle !== undefined) node.angle = angle
  if (opacity !== undefined) node.opacity = opacity
  if (layer !== undefined) node.layer = layer
  if (scaleX !== undefined) node.scaleX = scaleX
  if (scaleY !== undefined) node.scaleY = scaleY
  const button = press || press === 0 ? [buttonOn(node, press === true ? 3 : press)] : []
  if (button.length || components.length) node.components = [...(node.components ?? []), ...button, ...components]
  if (anchorX !== undefined || anchorY !== undefined) anchor(node, anchorX, anchorY)
  return { width: box.width, height: box.height, nodes: [node] }
}

function buttonOn(node: PrefabNode, sink: number): PrefabComponent {
  const picture = node.components?.flatMap(one => (one.type === "Sprite" && one.picture) || [])[0]
  const greyPicture = picture && greyOf(picture)
  return { type: "Button", sink, greyPicture: greyPicture === picture ? undefined : greyPicture }
}

/** Moves a node's origin within its box, and everything in it the other way, so that nothing moves on the screen. */
export function anchor(node: PrefabNode, x = node.anchorX ?? 0.5, y = node.anchorY ?? 0.5): void {
  const byX = (x - (node.anchorX ?? 0.5)) * (node.width ?? 0)
  const byY = (y - (node.anchorY ?? 0.5)) * (node.height ?? 0)
  shift([node], byX, byY)
  if (node.children) shift(node.children, -byX, -byY)
  node.anchorX = x
  node.anchorY = y
}

function placeOf(attributes: Attributes): Attributes {
  return Object.fromEntries(placing.map(key => [key, attributes[key]]).filter(([, value]) => value !== undefined))
}

function round(value: number): number {
  return Math.round(value * 100) / 100
}
