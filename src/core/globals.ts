/**
 * Global names. Services publish themselves with `_G` and declare their type next to their class. Features add their
 * singletons and views to the two registries `ISInclude` and `ModuleInclude` when their modules load:
 *
 *     declare global {
 *       interface Singletons { MailControl: MailControl }
 *     }
 *     ISInclude.MailControl = MailControl
 */

import { GlobalDefine as switches } from "../base/GlobalDefine"

type Instantiable<T extends object = object> = new () => T

declare global {
  /** The types of the singletons in `ISInclude`. */
  interface Singletons {}
  /** The type of registered views. The view manager extends it with their base class. */
  interface AnyView {}

  var _global: typeof globalThis
  var GlobalDefine: typeof switches
  var _G: typeof publish
  /** Whether screens are mirrored for a language that reads from right to left. Set before the first screen. */
  var uiMirror: boolean
  var IS: typeof instanceOf
  var ISN: typeof instanceByName
  var ISInclude: { [K in keyof Singletons]: Instantiable<Singletons[K] & object> }
  var ModuleInclude: Record<string, new () => AnyView>
}

const instances = new Map<Instantiable, object>()

/** All classes that have had an instance, in the order of their first instance. */
export const instantiates: Instantiable[] = []
const instantiateByNameDic = new Map<string, Instantiable>()

/** Sets a global variable. */
function publish<K extends keyof typeof globalThis>(name: K, value: (typeof globalThis)[K]): void {
  Object.assign(globalThis, { [name]: value })
}

/** Returns the singleton of a class. Creates it if necessary, unless `create` is false. */
function instanceOf<T extends object>(cls: Instantiable<T>): T
function instanceOf<T extends object>(cls: Instantiable<T>, create: boolean): T | undefined
function instanceOf<T extends object>(cls: Instantiable<T>, create = true): T | undefined {
  const existing = instances.get(cls) as T | undefined
  if (existing || !create) return existing
  const instance = new cls()
  instances.set(cls, instance)
  if (!instantiates.includes(cls)) instantiates.push(cls)
  instantiateByNameDic.set(cls.name, cls)
  return instance
}

/** Returns the singleton that is registered under a name, usually one of another feature. */
function instanceByName<K extends keyof Singletons>(name: K): Singletons[K]
function instanceByName<K extends keyof Singletons>(name: K, create: boolean): Singletons[K] | undefined
function instanceByName<K extends keyof Singletons>(name: K, create = true): Singletons[K] | undefined {
  const cls: Instantiable | undefined = ISInclude[name] ?? instantiateByNameDic.get(name)
  return cls && (instanceOf(cls, create) as Singletons[K] | undefined)
}

/** Clears and removes all singletons. */
export function destroyIS(): void {
  for (const instance of instances.values()) (instance as { clear?(): void }).clear?.()
  instances.clear()
}

/** Clears all singletons and creates them again in the same order. */
export function resetNewIS(): void {
  destroyIS()
  for (const cls of instantiates.splice(0)) instanceOf(cls)
}

publish("_global", globalThis)
publish("_G", publish)
publish("GlobalDefine", switches)
// The boot screen may already have set it.
publish("uiMirror", globalThis.uiMirror ?? false)
publish("IS", instanceOf)
publish("ISN", instanceByName)
publish("ISInclude", Object.create(null))
publish("ModuleInclude", Object.create(null))
