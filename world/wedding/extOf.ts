import type { KV } from "../../build/generated/messages"

/** Returns the list `ext` of a message. `fields` are the names of its values by key. */
export function extOf<Name extends string>(
  fields: Readonly<Record<number, Name>>,
  values: Readonly<Record<Name, number>>,
): KV[] {
  return Object.entries(fields).map(([k, name]) => ({ k: Number(k), v: values[name] }))
}
