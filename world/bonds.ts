import type { Player } from "./Player"

/** How two stand to each other. */
export enum Bond {
  Single = 0,
  Dating = 1,
  Engaged = 2,
  Married = 3,
}

export function partnerOf(player: Player): Player | undefined {
  return player.world.people.find(player.data("marry").partner)
}

export function bondOf(player: Player, other: Player): Bond {
  const { bond, partner } = player.data("marry")
  return partner === other.id ? bond : Bond.Single
}

/** The player and the partner, if there is one. */
export function coupleOf(player: Player): Player[] {
  return [player, partnerOf(player) ?? []].flat()
}

/** The wedding that either of the two has paid for; 0: none. */
export function paidFor(player: Player): number {
  return Math.max(...coupleOf(player).map(one => one.data("marry").paid))
}
