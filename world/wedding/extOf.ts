import type { KV } from "../../build/generated/messages"

/** Returns the list `ext` of a message. `fields` is a list of `marryExt`. */
export function extOf<Name extends string>(fields: readonly Name[], values: Readonly<Record<Name, number>>): KV[] {
  return fields.map((name, i) => ({ k: i + 1, v: values[name] }))
}
