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

/** Somebody with friends, gifts and requests. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 200_000
  const near = player.world.people.near(player, 24).map(({ id }) => id)
  Object.assign(player.data("friend"), {
    friends: near.slice(0, 14),
    gifts: near.slice(0, 3),
    given: near.slice(5, 7),
    requests: near.slice(14, 16),
    blocked: near.slice(16, 17),
  })
}
