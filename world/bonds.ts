import { MarryRelationState } from "../src/config/contract/marriage"
import type { Player } from "./Player"

export function partnerOf(player: Player): Player | undefined {
  return player.world.people.find(player.data("marry").partner)
}

export function bondOf(player: Player, other: Player): MarryRelationState {
  const { bond, partner } = player.data("marry")
  return partner === other.id ? bond : MarryRelationState.Single
}

/** The player and the partner, if there is one. */
export function coupleOf(player: Player): Player[] {
  return [player, partnerOf(player) ?? []].flat()
}

/** The wedding that either of the two has paid for; 0: none. */
export function paidWeddingOf(player: Player): number {
  return Math.max(...coupleOf(player).map(one => one.data("marry").paid))
}
