import type { Player } from "../../../../world/Player"

export const samples = {
  WelfareCenterView: [],
  WelfareShareView: { of: "WelfareCenterView", tab: 132 },
  WelfareBindView: { of: "WelfareCenterView", tab: 131 },
  WelfareVIPView: { of: "WelfareCenterView", tab: 133 },
  WelfareJumpView: { of: "WelfareCenterView", tab: 134 },
}

/** A hero for whom customer service is open. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  player.data("customerService").state = 1
}
