import type { BaseView } from "./BaseView"
import { isLateView } from "./lateViews"

declare global {
  /** All registered views by name. The build generates the entries from the features' files `views.ts`. */
  interface Views {}

  /** Views that tests register. */
  interface TestViews {}
}

/** The names of all registered views. */
export type ViewName = (keyof Views | keyof TestViews) & string

/** The arguments of a view: the type of its `openArgs`. */
export type ViewArgs<K> = K extends keyof Views ? ArgsOf<Views[K]> : K extends keyof TestViews ? TestViews[K] : never

/** The name of a view, followed by its arguments. */
export type Opening = { [K in ViewName]: readonly [view: K, ...args: ViewArgs<K>] }[ViewName]

/** The names of views that accept the arguments `A`; by default, those that need no arguments. */
export type ViewTaking<A extends readonly unknown[] = []> = {
  [K in ViewName]: A extends ViewArgs<K> ? K : never
}[ViewName]

type ArgsOf<V> = V extends { openArgs: infer A } ? (unknown extends A ? [] : Extract<A, readonly unknown[]>) : []

/** `onEnter` runs at registration, before the view is first opened. */
type Classes = Record<string, (new () => object) & { onEnter?(): void }>

export type Instances<T> = { [K in keyof T]: T[K] extends new () => infer V ? V : never }

const folders = new Map<string, string>()

/**
 * Registers a feature's views by their names. `folder` contains their prefabs. `parts` are views without a prefab of
 * their own, because they use nodes of another view's prefab. The build parses this call: it must be the default export
 * of the feature's file `views.ts`, and `folder` must be a literal.
 */
export function enterViews<T extends Classes, P extends Classes = Record<never, never>>(
  folder: `ui/module/${string}`,
  views: T,
  parts?: P,
): T & P {
  for (const [name, view] of Object.entries({ ...views, ...parts })) {
    if (name in ModuleInclude) throw new Error(`two views are called ${name}`)
    ModuleInclude[name] = view as new () => BaseView
    if (name in views) folders.set(name, folder)
    view.onEnter?.()
  }
  return { ...views, ...parts } as T & P
}

/** Returns the path of a registered view's prefab, or "" if the view sets its own `url`. */
export function prefabOf(name: string): string {
  const folder = folders.get(name)
  return folder ? `${folder}/${name}` : ""
}

/** Whether there is a view with this name. For names from tables and servers. */
export function isView(name: string): name is ViewName {
  return name in ModuleInclude || isLateView(name)
}
