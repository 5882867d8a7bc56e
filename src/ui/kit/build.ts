import type { Texts } from "../../../build/generated/texts"
import type { PrefabComponent, PrefabNode } from "../../engine/Prefab"
import type { Children, Element } from "./jsx-runtime"
import { greyOf } from "./paper"

/**
 * The result of a block: a rectangle with nodes, positioned relative to its centre. A block without a name creates no
 * node of its own: its children become children of the nearest named block, which keeps paths short.
 */
export interface Box {
  width: number
  height: number
  nodes: PrefabNode[]
  /** Components for the background. They are added to the block's own node, or else to an extra node named `bg`. */
  back?: PrefabComponent[]
}

/** A function from props to nodes or to other blocks. */
export type Block<P = never> = (props: P) => Element | Box

/** Props of all tags. */
export interface Attributes {
  name?: string
  active?: boolean
  /** An offset from the place in the row or column, or else from the parent's centre. y points upwards. */
  x?: number
  y?: number
  /** Distances to the parent's edges. They take the block out of its row or column. Opposite edges set the size. */
  left?: number
  right?: number
  top?: number
  bottom?: number
  /** The distance to all four edges. A single edge that is also given has priority. */
  inset?: number
  /** Takes an equal share of the remaining space in a row or column, instead of the default size. */
  grow?: boolean
  angle?: number
  scale?: number
  scaleX?: number
  scaleY?: number
  opacity?: number
  layer?: string
  anchorX?: number
  anchorY?: number
  /** Makes the block a button. It sinks by this many units while it is pressed; true means 3. */
  press?: boolean | number
  /** Additional components for the block's node. */
  components?: PrefabComponent[]
}

const placeAttributes = ["x", "y", "left", "right", "top", "bottom", "grow"] as const
const nodeAttributes = [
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
 * The space that a parent offers to a block. In a column, `height` is what the siblings leave, and in a row `width`.
 * The block must take `fixed` sides as they are.
 */
export interface Room {
  readonly width: number
  readonly height: number
  readonly fixed?: { width?: boolean; height?: boolean }
}

/** An error in a prefab file, with the position of the tag. */
export class PrefabError extends Error {
  override name = "PrefabError"
  /** The position of the faulty tag, and that of the nearest tag around it in a prefab file. */
  #tag = ""
  #inFile = ""

  constructor(readonly reason: string) {
    super(reason)
  }

  /** Called for each tag around the error, from the inside out. */
  within(at: string): this {
    this.#tag ||= at
    if (/\.prefab\.tsx:/.test(at)) this.#inFile ||= at
    const inner = this.#inFile && this.#inFile !== this.#tag ? ` (${this.#tag})` : ""
    this.message = `${this.#inFile || this.#tag}: ${this.reason}${inner}`
    return this
  }
}

/** The size of the design. Taller phones show more height. */
export const screen = { width: 720, height: 1280 }

let available: Room = screen

/** The space for the block that is being built. */
export function room(): Room {
  return available
}

/** A block's size: the given one, or else the default one, or else all available space. */
export function sizeOf(own: Size, usual: Size = {}): { width: number; height: number } {
  const { fixed } = available
  return {
    width: own.width ?? (fixed?.width ? undefined : usual.width) ?? available.width,
    height: own.height ?? (fixed?.height ? undefined : usual.height) ?? available.height,
  }
}

/** German translations of texts in prefabs, which must fit into their labels, too. */
export type German = ReadonlyMap<string, string>

let german: German

/** Returns the German translation of a text, or the text itself if it has none. */
export function inGerman(text: string): string {
  return german.get(text) ?? text
}

/**
 * Builds the node tree of a prefab file from its default export. With `textId`, English texts are replaced by text ids;
 * without it they stay as they are.
 */
export function buildPrefab(
  element: Element,
  name: string,
  textId?: (english: string) => number,
  translations: German = new Map(),
): PrefabNode {
  german = translations
  const box = build(element, screen)
  const nodes = place(box, 0, 0)
  const root = nodes.length === 1 ? nodes[0]! : wrap(box)
  root.name ||= name
  root.x = root.y = undefined
  if (textId) setTextIds(root, textId)
  // Removes undefined values, as in the written file.
  return JSON.parse(JSON.stringify(root))
}

/** The game's translated versions of the engine's text components. The first screen uses only the engine's. */
const gameTexts: Record<string, string> = { Label: "UILabel", RichText: "UIRichText", EditBox: "UIEditBox" }

interface TextComponent {
  type: string
  text?: string
  placeholder?: string
  LanguageNo?: Texts
}

function setTextIds(node: PrefabNode, textId: (english: string) => number): void {
  for (const component of (node.components ?? []) as TextComponent[]) {
    if (!(component.type in gameTexts)) continue
    const shown = component.type === "EditBox" ? "placeholder" : "text"
    component.type = gameTexts[component.type]!
    if (component.LanguageNo || !/\p{L}{2}/u.test(component[shown] ?? "")) continue
    component.LanguageNo = textId(component[shown]!)
    component[shown] = undefined
  }
  for (const child of node.children ?? []) setTextIds(child, textId)
}

export interface BuiltBox extends Box {
  attributes: Attributes
}

/** Builds a tag in the given space. The parent positions the result. */
export function build(element: Element, within: Room): BuiltBox {
  const outside = available
  available = within
  try {
    const props = { ...element.props }
    for (const key of [...placeAttributes, ...nodeAttributes]) delete props[key]
    const made = element.block(props as never)
    const inner = "block" in made ? build(made, within) : { ...made, attributes: {} }
    const own = element.props
    return { ...applyAttributes(inner, own), attributes: { ...inner.attributes, ...placeOf(own) } }
  } catch (error) {
    const fault =
      error instanceof PrefabError ? error : new PrefabError(error instanceof Error ? error.message : String(error))
    throw fault.within(element.at)
  } finally {
    available = outside
  }
}

export function childrenOf(children: Children): Element[] {
  if (!children) return []
  return "block" in children ? [children] : children.flatMap(childrenOf)
}

/** Moves the centre of a box to a point in the parent's box, and returns its nodes. */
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

/** Creates one node that contains the whole box. */
export function wrap({ width, height, nodes, back }: Box, name = ""): PrefabNode {
  return {
    name,
    width: round(width) || undefined,
    height: round(height) || undefined,
    components: back,
    children: nodes.length ? nodes : undefined,
  }
}

/** Returns the box's only node, or a new one around all its nodes. */
export function asSingleNode(box: Box): PrefabNode {
  return box.nodes.length === 1 && !box.back ? box.nodes[0]! : wrap(box)
}

/** Applies a tag's attributes to the block's node. A block without a node gets one only if there are attributes. */
function applyAttributes(box: Box, own: Attributes): Box {
  if (nodeAttributes.every(key => own[key as keyof Attributes] === undefined)) return box
  const node = asSingleNode(box)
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

/** Changes a node's anchor without moving the node or its children on the screen. */
export function anchor(node: PrefabNode, x = node.anchorX ?? 0.5, y = node.anchorY ?? 0.5): void {
  const byX = (x - (node.anchorX ?? 0.5)) * (node.width ?? 0)
  const byY = (y - (node.anchorY ?? 0.5)) * (node.height ?? 0)
  shift([node], byX, byY)
  if (node.children) shift(node.children, -byX, -byY)
  node.anchorX = x
  node.anchorY = y
}

function placeOf(attributes: Attributes): Attributes {
  return Object.fromEntries(
    placeAttributes.map(key => [key, attributes[key]]).filter(([, value]) => value !== undefined),
  )
}

function round(value: number): number {
  return Math.round(value * 100) / 100
}
