/** A `Map` or a `WeakMap`. */
interface Entries<K, V> {
  get(key: K): V | undefined
  set(key: K, value: V): unknown
}

/** Returns the value of a key. If there is none, first adds the value that `create` returns. */
export function getOrAdd<K, V>(entries: Entries<K, V>, key: K, create: () => NoInfer<V>): V {
  let value = entries.get(key)
  if (value === undefined) {
    value = create()
    entries.set(key, value)
  }
  return value
}
