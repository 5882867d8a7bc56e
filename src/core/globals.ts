/**
 * Names that the whole program shares. A service publishes itself with `_G` and is declared for the compiler beside its
 * class; a feature's singletons and views enter the two registries when their module loads:
 *
 *     declare global {
 *       interface Singletons { MailControl: MailControl }
 *     }
 *     ISInclude.MailControl = MailControl
 */

import { GlobalDefine as switches } from "../base/GlobalDefine"

type Instantiable<T extends object = object> = new () => T

declare global {
  /** The singletons that others reach by name. */
  interface Singletons {}
  /** What every registered view is. The view manager extends it with its base class. */
  interface AnyView {}

  var _global: typeof globalThis
  var GlobalDefine: typeof switches
  var _G: typeof publish
  /** Screens read from right to left. Set once, before the first of them. */
  var uiMirror: boolean
  var IS: typeof instanceOf
  var ISN: typeof instanceByName
  var ISInclude: { [K in keyof Singletons]: Instantiable<Singletons[K] & object> }
  var ModuleInclude: Record<string, new () => AnyView>
}

const instances = new Map<Instantiable, object>()

/** Every class that has had an instance, in the order of their first. */
export const instantiates: Instantiable[] = []
const instantiateByNameDic = new Map<string, Instantiable>()

/** Sets a process-wide name. */
function publish<K extends keyof typeof globalThis>(name: K, value: (typeof globalThis)[K]): void {
  Object.assign(globalThis, { [name]: value })
}

/** The one instance of a class, made on first use. With `create` false nothing is made. */
function instanceOf<T extends object>(cls: Instantiable<T>): T
function instanceOf<T extends object>(cls: Instantiable<T>, create: boolean): T | undefined
function instanceOf<T extends object>(cls: Instantiable<T>, create = true): T | undefined {
  const known = instances.get(cls) as T | undefined
  if (known || !create) return known
  const instance = new cls()
  instances.set(cls, instance)
  if (!instantiates.includes(cls)) instantiates.push(cls)
  instantiateByNameDic.set(cls.name, cls)
  return instance
}

/** The instance of the class registered under a name: the way to another feature. */
function instanceByName<K extends keyof Singletons>(name: K): Singletons[K]
function instanceByName<K extends keyof Singletons>(name: K, create: boolean): Singletons[K] | undefined
function instanceByName<K extends keyof Singletons>(name: K, create = true): Singletons[K] | undefined {
  const cls: Instantiable | undefined = ISInclude[name] ?? instantiateByNameDic.get(name)
  return cls && (instanceOf(cls, create) as Singletons[K] | undefined)
}

/** Clears and forgets every singleton. */
export function destroyIS(): void {
  for (const instance of instances.values()) (instance as { clear?(): void }).clear?.()
  instances.clear()
}

/** Clears every singleton and makes each anew, in the same order. */
export function resetNewIS(): void {
  destroyIS()
  for (const cls of instantiates.splice(0)) instanceOf(cls)
}

publish("_global", globalThis)
publish("_G", publish)
publish("GlobalDefine", switches)
// The boot screen may have set it already.
publish("uiMirror", globalThis.uiMirror ?? false)
publish("IS", instanceOf)
publish("ISN", instanceByName)
publish("ISInclude", Object.create(null))
publish("ModuleInclude", Object.create(null))
