import { openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { ActivityType } from "../../../config/contract/activities"
import { GroupBuyWay } from "../../../config/contract/groupBuys"

const { Halloween, HalloweenBuy, HalloweenPass, HalloweenTurn } = ActivityType

export const samples = {
  ActivityHalloweenView: [],
  ActivityHalloweenPopView: [],
  ActivityHalloweenTaskView: [HalloweenPass],
  ActivityHalloweenPassView: [],
  ActivityHalloweenTurnView: [],
  ActivityHalloweenTurnPreView: [HalloweenTurn],
  ActivityHalloweenTurnTipsView: [],
  ActivityHalloweenGiftView: [],
  ActivityHalloweenStoreView: [],
  ActivityHalloweenGameMainView: [],
  ActivityHalloweenGamePlayView: [2],
  ActivityHalloweenPvpView: [],
  // These functions run in the client under test, where this file's imports are missing: 50 is HalloweenPvp.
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

/** The fourth day of the event, with two chapters won and an incomplete group purchase. */
export function prepare(player: Player): void {
  if (!openEdition(player.world, Halloween)) startNow(player.world, Halloween, 11)
  Object.assign(player.saved.goods, { 1058: 24, 1059: 640, 1060: 8 })
  player.world.command(player, "beads 4")
  const purchase = { act_type: HalloweenBuy, type: GroupBuyWay.Open, group_buy_id: 5102 }
  player.world.answer(player, "act.act_halloween_group_buy_start_c2s", purchase)
}
