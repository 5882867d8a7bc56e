/*
 * Builds detached node trees, either from prefab data or by copying an existing node. Both ways go
 * depth first: a node's own fields are set, then its children are built and added, then its
 * components are created by registered name and attached. Component values are written before
 * attaching, and no lifecycle method runs until the tree joins an active part of the scene, so
 * `onLoad` already finds them in place.
 */
import { printLogErr } from "../base/log"
import { type Component, type ComponentNames, componentClass, componentName } from "./Component"
import { Node } from "./Node"

/** A node of a prefab file with its descendants. Missing fields have the defaults of `Node`. */
export interface PrefabNode {
  name: string
  active?: false
  x?: number
  y?: number
  width?: number
  height?: number
  anchorX?: number
  anchorY?: number
  scaleX?: number
  scaleY?: number
  flipX?: boolean
  flipY?: boolean
  angle?: number
  opacity?: number
  layer?: string
  components?: PrefabComponent[]
  children?: PrefabNode[]
}

/** The fields of a component class that prefabs can set. */
export type ComponentValues<C> = Partial<
  Omit<
    {
      /**
       * Keys whose value is a method, optional ones included, map to `never` and drop out.
       */
      [K in keyof C as C[K] extends ((...values: never[]) => unknown) | undefined ? never : K]: C[K]
    },
    "node" | "values" | "loaded" | "started" | "running" | "listed" | "isValid"
  >
>

/** A component of a prefab: its registered name and its initial values. */
export type PrefabComponent = {
  [K in keyof ComponentNames]: { type: K } & ComponentValues<ComponentNames[K]>
}[keyof ComponentNames]

/** Creates the nodes of a prefab. Their components load when the nodes are added to the scene. */
export function instantiate(prefab: PrefabNode): Node {
  const node = new Node(prefab.name)
  if (prefab.width || prefab.height) node.setSize(prefab.width ?? 0, prefab.height ?? 0)
  if (prefab.anchorX !== undefined || prefab.anchorY !== undefined)
    node.setAnchor(prefab.anchorX ?? 0.5, prefab.anchorY ?? 0.5)
  if (prefab.x || prefab.y) node.setPosition(prefab.x ?? 0, prefab.y ?? 0)
  // Both values are passed because `setScale` repeats x for a missing y: a prefab with only
  // `scaleX: 2` gives 2 and 1, not 2 and 2.
  if (prefab.scaleX !== undefined || prefab.scaleY !== undefined) node.setScale(prefab.scaleX ?? 1, prefab.scaleY ?? 1)
  if (prefab.flipX) node.flipX = true
  if (prefab.flipY) node.flipY = true
  if (prefab.angle) node.angle = prefab.angle
  // Compared with undefined because 0 is a real value here, while the default is 1.
  if (prefab.opacity !== undefined) node.opacity = prefab.opacity
  if (prefab.layer) node.layer = prefab.layer
  if (prefab.active === false) node.active = false
  if (prefab.children) for (const child of prefab.children) node.addChild(instantiate(child))
  if (prefab.components) for (const component of prefab.components) attach(node, component.type, component)
  return node
}

/** Copies a node with its descendants and the current values of their components, but without listeners. */
export function cloneNode(source: Node): Node {
  const node = new Node(source.name)
  node.setSize(source.width, source.height)
  node.setAnchor(source.anchorX, source.anchorY)
  node.setPosition(source.x, source.y)
  node.setScale(source.scaleX, source.scaleY)
  node.flipX = source.flipX
  node.flipY = source.flipY
  node.angle = source.angle
  node.opacity = source.opacity
  // An inherited layer stays unset, so the copy takes the layer of whatever parent it gets.
  if (source.ownLayer !== null) node.layer = source.ownLayer
  node.active = source.active
  for (const child of source.children) node.addChild(cloneNode(child))
  for (const component of source.components) copyComponent(component, node)
  return node
}

function copyComponent(source: Component, node: Node): void {
  const type = componentName(source)
  const copy = type && createComponent(node, type)
  if (!copy) return
  // A shallow copy: objects among the values, such as a sprite's frame, are shared with the
  // source.
  Object.assign(copy.values, source.values)
  for (const key of componentClass(type)!.props) Reflect.set(copy, key, Reflect.get(source, key))
  copy.enabled = source.enabled
  node.attach(copy)
}

function attach(node: Node, type: string, values: Readonly<Record<string, unknown>>): void {
  const component = createComponent(node, type)
  if (!component) return
  const own = component.values
  for (const key in values) {
    const value = values[key]
    if (value === undefined) continue
    // Declared values go into `values`, other keys are set on the component itself; `type` only
    // selects the class.
    if (key in own) own[key] = value
    else if (key !== "type") Reflect.set(component, key, value)
  }
  node.attach(component)
}

function createComponent(node: Node, type: string): Component | null {
  const known = componentClass(type)
  if (!known) {
    // An unknown type costs only this component; the callers skip null and the rest of the tree is
    // still built.
    printLogErr(`${node.name} has a component of unknown type ${type}`)
    return null
  }
  return new known.create()
}
