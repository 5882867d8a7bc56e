import type { Player } from "../../../../world/Player"

export const samples = {
  FriendView: [],
  FriendRecommendView: () => void uiMgr.openView("FriendView", 62),
  FriendRequestView: () => void uiMgr.openView("FriendView", 63),
  FriendBlackView: () => void uiMgr.openView("FriendView", 65),
  RoleNoticeView: () => void ISN("FriendControl").reqOtherRoleNotice(900_030),
  FriendAttrCompareView: () => {
    const theirs = { 1001: 460, 1002: 8120, 1003: 10_900, 1004: 750, 1005: 15_000, 1006: 10_000, 1016: 320, 1024: 92 }
    return [Object.entries(theirs).map(([k, v]) => ({ k: Number(k), v }))]
  },
}

/** Gives the hero friends, gifts and friend requests. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  const known = player.world.people.near(player, 24)
  const near = known.map(({ id }) => id)
  // The server lists the strongest friends first.
  const friends = known.slice(0, 14).sort((a, b) => b.power - a.power)
  Object.assign(player.data("friend"), {
    friends: friends.map(({ id }) => id),
    gifts: friends.slice(0, 3).map(({ id }) => id),
    given: friends.slice(5, 7).map(({ id }) => id),
    requests: near.slice(14, 16),
    blocked: near.slice(16, 17),
  })
}
