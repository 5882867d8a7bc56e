/*
 * Supplies sample arguments for opening the pet views, and a player whose data suits them.
 */
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"

/**
 * Levels by pet id. The sample of the upgrade window derives its old levels from these, so 2101
 * rises from 2 to 3.
 */
const levels = { 2101: 3, 2102: 4, 2201: 6, 2202: 2, 2301: 5, 2402: 3, 2501: 2 }

export const samples = {
  PetMainView: () => void ISN("MainViewModel").TryJumpToMainViewPanel(2),
  PetInfoView: [2301],
  PetUpgradeFinishView: [
    Object.entries(levels).map(([petId, level]) => ({ petId: Number(petId), oriLevel: level - 1, nowLevel: level })),
  ],
  PetTabShareDetailView: [
    "Hazel",
    [
      "For bosses",
      `[{"pos":1,"pet_id":2301,"level":5},{"pos":2,"pet_id":2402,"level":3},{"pos":3,"pet_id":2201,"level":6},{"pos":4,"pet_id":2501,"level":2},{"pos":5,"pet_id":-1}]`,
    ],
  ],
}

/** Gives the player pets and two loadouts. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 2_000_000
  player.saved.level = 55
  update(player.saved.goods, { 22101: 14, 22301: 8, 22402: 3, 22501: 2 })
  // The spread copies `levels`, so later changes to the player's levels don't reach the shared
  // constant. Set 1 is the current one; set 2 has a name and a single pet, which leaves its other
  // slots empty.
  update(player.data("pet"), {
    levels: { ...levels },
    sets: { tab: 1, names: { 2: "For bosses" }, layouts: { 1: { 1: 2301, 2: 2501, 3: 2201 }, 2: { 1: 2102 } } },
  })
}
