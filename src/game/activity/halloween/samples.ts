import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityHalloweenView: [],
  ActivityHalloweenPopView: [],
  ActivityHalloweenTaskView: [54],
  ActivityHalloweenPassView: [],
  ActivityHalloweenTurnView: [],
  ActivityHalloweenTurnPreView: [53],
  ActivityHalloweenTurnTipsView: [],
  ActivityHalloweenGiftView: [],
  ActivityHalloweenStoreView: [],
  ActivityHalloweenGameMainView: [],
  ActivityHalloweenGamePlayView: [2],
  ActivityHalloweenPvpView: [],
  ActivityHalloweenPvpTipsView: () => {
    ISN("EventDens").stateOf(50).pvpInfo.choose_buff = [1511, 1513, 1516]
    return []
  },
  ActivityHalloweenPvpAttrView: () => {
    ISN("EventDens").stateOf(50).pvpInfo.buff_list = [1512, 1514]
    return []
  },
  ActivityHalloweenBuyView: [],
  ActivityHalloweenBuyTipsView: [5101],
  ActivityHalloweenBuyInfoView: [5102],
  ActivityHalloweenGameResultView: [{ result: 1, step: 12, star: 3 }],
}

/** The fourth day, with two chapters won, and a purchase that waits for others. */
export function prepare(player: Player): void {
  if (!openEdition(player.world, ActivityType.Halloween)) startNow(player.world, ActivityType.Halloween, 11)
  Object.assign(player.saved.goods, { 1058: 24, 1059: 640, 1060: 8 })
  player.world.command(player, "beads 4")
  player.world.answer(player, "act.act_halloween_group_buy_start_c2s", { act_type: 51, type: 1, group_buy_id: 5102 })
}
