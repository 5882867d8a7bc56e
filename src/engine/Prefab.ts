import { printLogErr } from "../base/log"
import { type Component, type ComponentNames, componentClass, componentName } from "./Component"
import { Node } from "./Node"

/** A node of a prefab file with all below it. What is not given has the node's own first value. */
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
  angle?: number
  opacity?: number
  layer?: string
  components?: PrefabComponent[]
  children?: PrefabNode[]
}

/** The values a component class can take from a prefab: its fields without its methods. */
export type ComponentValues<C> = Partial<
  Omit<
    {
      // biome-ignore lint/suspicious/noExplicitAny: matches every method
      [K in keyof C as C[K] extends ((...values: any[]) => unknown) | undefined ? never : K]: C[K]
    },
    "node" | "loaded" | "started" | "running" | "listed" | "isValid"
  >
>

/** A component by its registered name, with the values it starts with. */
export type PrefabComponent = {
  [K in keyof ComponentNames]: { type: K } & ComponentValues<ComponentNames[K]>
}[keyof ComponentNames]

/** Makes the nodes of a prefab. They wake when they are hung into the scene. */
export function instantiate(prefab: PrefabNode): Node {
  const node = new Node(prefab.name)
  if (prefab.width || prefab.height) node.setSize(prefab.width ?? 0, prefab.height ?? 0)
  if (prefab.anchorX !== undefined || prefab.anchorY !== undefined)
    node.setAnchor(prefab.anchorX ?? 0.5, prefab.anchorY ?? 0.5)
  if (prefab.x || prefab.y) node.setPosition(prefab.x ?? 0, prefab.y ?? 0)
  if (prefab.scaleX !== undefined || prefab.scaleY !== undefined) node.setScale(prefab.scaleX ?? 1, prefab.scaleY ?? 1)
  if (prefab.angle) node.angle = prefab.angle
  if (prefab.opacity !== undefined) node.opacity = prefab.opacity
  if (prefab.layer) node.layer = prefab.layer
  if (prefab.active === false) node.active = false
  if (prefab.children) for (const child of prefab.children) node.addChild(instantiate(child))
  if (prefab.components)
    for (const { type, ...values } of prefab.components) attach(node, type, values as Record<string, unknown>)
  return node
}

/** A copy of a live node and all below it, with the components' present values but without listeners. */
export function cloneNode(source: Node): Node {
  const node = new Node(source.name)
  node.setSize(source.width, source.height)
  node.setAnchor(source.anchorX, source.anchorY)
  node.setPosition(source.x, source.y)
  node.setScale(source.scaleX, source.scaleY)
  node.angle = source.angle
  node.opacity = source.opacity
  node.layer = source.layer
  node.active = source.active
  for (const child of source.children) node.addChild(cloneNode(child))
  for (const component of source.components) {
    const name = componentName(component)
    if (name) attach(node, name, valuesOf(component, name))
  }
  return node
}

function attach(node: Node, name: string, values: Record<string, unknown>): void {
  const known = componentClass(name)
  if (!known) {
    printLogErr(`${node.name} asks for an unknown component ${name}`)
    return
  }
  const component = new known.create()
  component.node = node
  Object.assign(component, values)
  node.attach(component)
}

function valuesOf(component: Component, name: string): Record<string, unknown> {
  const values: Record<string, unknown> = { enabled: component.enabled }
  for (const key of componentClass(name)!.props) values[key] = component[key as keyof Component]
  return values
}
