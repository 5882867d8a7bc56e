import type { Player } from "./Player"

/**
 * Returns a function that calls `listFor` only once for all players with the same key. Use it to read the places of many
 * players in rank lists, before any score changes.
 */
export function oncePer<T>(keyOf: (player: Player) => number, listFor: (player: Player) => T): (player: Player) => T {
  const known = new Map<number, T>()
  return player => {
    const key = keyOf(player)
    if (!known.has(key)) known.set(key, listFor(player))
    return known.get(key)!
  }
}
