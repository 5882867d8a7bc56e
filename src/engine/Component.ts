import { Change, markChanged } from "./changes"
import type { Touch, TouchEvent } from "./input"
import type { Node } from "./Node"

/** One ability of a node. Each method that a class defines is called at its moment; the others cost nothing. */
export abstract class Component {
  /** Set before `onLoad`. */
  node!: Node
  /** What a prefab gives and a copy takes over; see `withValues`. */
  readonly values: Record<string, unknown> = noValues
  #enabled = true
  // How far it has come, kept by the node.
  loaded = false
  started = false
  running = false
  listed = false

  get enabled(): boolean {
    return this.#enabled
  }

  set enabled(value: boolean) {
    if (value === this.#enabled) return
    this.#enabled = value
    this.node?.refreshComponent(this)
    this.changed()
  }

  get isValid(): boolean {
    return !!this.node?.isValid
  }

  /** Once, when its node is first active in the scene. */
  onLoad?(): void
  onEnable?(): void
  /** Once, before the first update. */
  start?(): void
  update?(dt: number): void
  onDisable?(): void
  onDestroy?(): void
  /** The node's box changed. */
  onResize?(): void
  /** A child came, went, was switched, or its box changed. */
  onChildren?(): void
  /** A touch that began on the node or below it. Having this keeps touches from what lies behind the node. */
  onTouch?(event: TouchEvent, touch: Touch): void
  /** The node, or nothing that answers taps below it, is held down; then let go. */
  onPress?(down: boolean): void
  /** Pressed and released inside the node. */
  onClick?(): void
  /** Gives back whether it answers; else whatever lies around it may. */
  onWheel?(x: number, y: number): boolean

  /** One of its values has changed: what it draws must be drawn again. */
  changed(): void {
    if (this.node) markChanged(this.node, Change.Look)
  }
}

const noValues = Object.freeze({})

/**
 * The base of a component with values of its own, here with what they are at first. A prefab may give them, a copy takes
 * them over, and setting one to something else calls `changed`.
 */
export function withValues<V extends object>(first: V): new () => Component & V {
  class Valued extends Component {
    override readonly values: Record<string, unknown> = { ...first } as Record<string, unknown>
  }
  for (const key of Object.keys(first))
    Object.defineProperty(Valued.prototype, key, {
      get(this: Valued) {
        return this.values[key]
      },
      set(this: Valued, value: unknown) {
        if (value === this.values[key]) return
        this.values[key] = value
        this.changed()
      },
    })
  return Valued as new () => Component & V
}

// biome-ignore lint/suspicious/noExplicitAny: any class of components, whatever its constructor sets up
export type ComponentClass<T extends Component = Component> = (new () => T) | (abstract new (...args: any[]) => T)

/** Component classes by the name prefabs call them; each class adds its own beside itself. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ComponentNames {}

interface Registered {
  create: new () => Component
  props: readonly string[]
}

const classes = new Map<string, Registered>()
const names = new Map<unknown, string>()

/** `props` are the plain fields that a copy takes over, besides its `values`. */
export function registerComponent<K extends keyof ComponentNames & string>(
  name: K,
  create: new () => ComponentNames[K] & Component,
  props: readonly (keyof ComponentNames[K] & string)[] = [],
): void {
  classes.set(name, { create, props })
  names.set(create, name)
}

export function componentClass(name: string): Registered | undefined {
  return classes.get(name)
}

export function componentName(component: Component): string | undefined {
  return names.get(component.constructor)
}
