import { Change, markChanged } from "./changes"
import type { Touch, TouchEvent } from "./input"
import type { Node } from "./Node"

/**
 * Base class of everything that gives a node behaviour or a look. Methods that a subclass doesn't define cost nothing.
 */
export abstract class Component {
  /** The node that the component belongs to. Set before `onLoad`. */
  node!: Node
  /** The values that prefabs set and `cloneNode` copies; see `withValues`. */
  readonly values: Record<string, unknown> = noValues
  #enabled = true
  // Lifecycle state, managed by the node.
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

  /** Runs once, when the node is first active in the scene. */
  onLoad?(): void
  onEnable?(): void
  /** Runs once, before the first update. */
  start?(): void
  update?(dt: number): void
  onDisable?(): void
  onDestroy?(): void
  /** Runs when the size of the node has changed. */
  onResize?(): void
  /** Runs when a child was added, removed, activated, deactivated or resized. */
  onChildren?(): void
  /**
   * Handles touches that began on the node or a descendant. A component with this method blocks touches for nodes
   * behind it.
   */
  onTouch?(event: TouchEvent, touch: Touch): void
  /**
   * Runs when the node is pressed and when it is released. A descendant that handles taps is pressed instead of the
   * node.
   */
  onPress?(down: boolean): void
  /** Runs when a touch was pressed and released inside the node. */
  onClick?(): void
  /** Handles the mouse wheel. Returns false to pass the event on to the ancestors. */
  onWheel?(x: number, y: number): boolean

  /** Marks the component to be drawn again. Runs when one of its values has changed. */
  changed(): void {
    if (this.node) markChanged(this.node, Change.Look)
  }
}

const noValues = Object.freeze({})

/**
 * Returns a base class for components with the given values, which are also the defaults. Prefabs can set them and
 * `cloneNode` copies them. Setting a value to something else calls `changed`.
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

/** Component classes by their names in prefabs. Each file of a component adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ComponentNames {}

interface Registered {
  create: new () => Component
  props: readonly string[]
}

const classes = new Map<string, Registered>()
const names = new Map<unknown, string>()

/** Registers a component under its name in prefabs. `props` are the fields that `cloneNode` copies besides `values`. */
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
