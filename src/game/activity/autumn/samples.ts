import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityAutumnView: [],
  ActivityAutumnPopView: [],
  ActivityAutumnTaskView: [39],
  ActivityAutumnTurnView: [],
  ActivityAutumnPassView: [],
  ActivityAutumnPassSendView: [1042],
  ActivityAutumnGiftView: [],
  ActivityAutumnCardView: [],
  ActivityAutumnOperateView: [1045],
  ActivityAutumnCardSendView: [1045, 1],
  ActivityAutumnCardMsgView: [],
  ActivityAutumnCardGiveTipView: [1045, 900001, 1, "Hazel"],
  ActivityAutumnFindView: [],
  ActivityAutumnRiddlesView: [],
  ActivityAutumnRankView: [34],
  ActivityAutumnStoreView: [34],
  ActivityAutumnShotView: () => {
    ISN("AutumnShotData").setOpenGuide()
    return []
  },
  ActivityAutumnShotSwitchView: [1],
  ActivityAutumnRewardHistoryView: [],
}

/** Opens the festival and fills the bag with its goods. */
export function prepare(player: Player): void {
  startNow(player.world, ActivityType.Autumn, 11)
  Object.assign(player.saved.goods, { 1040: 36, 1041: 1280, 1042: 12, 1043: 20, 1045: 2, 1047: 1 })
}
