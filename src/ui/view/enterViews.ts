import type { BaseView } from "./BaseView"
import { isLate } from "./lateViews"

declare global {
  /** Every registered view by its name. The build fills it in from what the features' files `views.ts` enter. */
  interface Views {}

  /** Views that tests enter for themselves. */
  interface TestViews {}
}

/** Views that can be asked for. */
export type ViewName = (keyof Views | keyof TestViews) & string

/** What a view is opened with: what its class declares as `openArgs`. */
export type ViewArgs<K> = K extends keyof Views ? ArgsOf<Views[K]> : K extends keyof TestViews ? TestViews[K] : never

/** A view with what it is opened with. */
export type Opening = { [K in ViewName]: readonly [view: K, ...args: ViewArgs<K>] }[ViewName]

/** Views that open with these values; with none, those that open by their name alone. */
export type ViewTaking<A extends readonly unknown[] = []> = {
  [K in ViewName]: A extends ViewArgs<K> ? K : never
}[ViewName]

type ArgsOf<V> = V extends { openArgs: infer A } ? (unknown extends A ? [] : Extract<A, readonly unknown[]>) : []

/** `onEnter` is for what has to be known of a view before anybody opens it. */
type Classes = Record<string, (new () => object) & { onEnter?(): void }>

export type Instances<T> = { [K in keyof T]: T[K] extends new () => infer V ? V : never }

const folders = new Map<string, string>()

/**
 * Enters a feature's views by their names. Their prefabs are assets of `folder`; the build reads that from this very call,
 * so it is the default export of the feature's file `views.ts`, with the folder written out. `parts` are views that stand
 * on nodes of another's prefab.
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

/** The prefab of an entered view; "" for one that names its own. */
export function prefabOf(name: string): string {
  const folder = folders.get(name)
  return folder ? `${folder}/${name}` : ""
}

/** Whether a view that a table or a server names is there. */
export function isView(name: string): name is ViewName {
  return name in ModuleInclude || isLate(name)
}
