/*
 * Provides sample data for the friend views. An entry of `samples` is a list, or a function that
 * returns one, opens the window or sends a request; `prepare` fills a player's friend data.
 */
import { addFavor } from "../../../../world/features/favor"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  FriendView: [],
  FriendListView: () => void uiMgr.openView("FriendView", 61),
  FriendRecommendView: () => void uiMgr.openView("FriendView", 62),
  FriendRequestView: () => void uiMgr.openView("FriendView", 63),
  FriendBlackView: () => void uiMgr.openView("FriendView", 65),
  RoleNoticeView: () => void ISN("FriendControl").reqOtherRoleNotice(900_058),
  FriendAttrCompareView: () => {
    const theirs = {
      1001: 460,
      1002: 8120,
      1003: 10_900,
      1004: 750,
      1005: 15_000,
      1006: 10_000,
      1016: 320,
      1024: 92,
      1039: 10_000,
    }
    return [Object.entries(theirs).map(([k, v]) => ({ k: Number(k), v }))]
  },
}

/** Gives the hero friends, gifts and friend requests. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 2_000_000
  const known = player.world.people.near(player, 32)
  // The slices below don't overlap: of 32 people, places 0–13 become friends, 14–20 have sent
  // requests and 21–27 are blocked. `slice` copies, so sorting the friends leaves this order
  // alone.
  const near = known.map(({ id }) => id)
  // The server lists the strongest friends first.
  const friends = known.slice(0, 14).sort((a, b) => b.power - a.power)
  // Favour falls by 15 a place: 120 for the first friend, 15 for the eighth, and 0 from the ninth
  // on instead of a negative value.
  for (const [i, friend] of friends.entries()) addFavor(player, friend, Math.max(0, 120 - 15 * i))
  update(player.data("friend"), {
    friends: friends.map(({ id }) => id),
    gifts: friends.slice(0, 3).map(({ id }) => id),
    given: friends.slice(5, 7).map(({ id }) => id),
    requests: near.slice(14, 21),
    blocked: near.slice(21, 28),
  })
}
