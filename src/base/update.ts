/** Sets some fields of an object and returns it. Unlike `Object.assign`, it only accepts fields that the object has. */
export function update<T extends object>(target: T, changes: Partial<T>): T {
  return Object.assign(target, changes)
}
