import type { Player } from "../../../../world/Player"

export const samples = {
  RoleNoticeView: () => void ISN("FriendControl").reqOtherRoleNotice(900_030),
}

/** Far enough to have friends. */
export function prepare({ saved }: Player): void {
  saved.goods[3] = 200_000
}
