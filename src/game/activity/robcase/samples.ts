import { editionsOf, openEdition, startNow } from "../../../../world/activities"
import { ownGroups } from "../../../../world/features/groupBuys"
import type { Player } from "../../../../world/Player"
import { DAY } from "../../../base/seconds"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  RobCaseView: [],
  RobCasePopView: [],
  RobCaseTaskView: [ActivityType.RobCaseTurn],
  RobcaseTurnView: [],
  RobCasePassView: [],
  RobCasePassBuyView: [ActivityType.RobCasePass, 2],
  RobCasePassUseView: [1153],
  RobCaseRankView: [ActivityType.RobCasePass],
  RobCaseStoreView: [ActivityType.RobCase],
  RobCasePvpView: [],
  RobCasePvpTipsView: () => {
    ISN("EventDens").stateOf(121).pvpInfo.choose_buff = [1511, 1513, 1516]
    return []
  },
  RobCasePvpAttrView: () => {
    ISN("EventDens").stateOf(121).pvpInfo.buff_list = [1511, 1512, 1514, 1516, 1517]
    return []
  },
  RobCaseBuyView: [],
  RobCaseBuyTipsView: [12301],
  RobCaseBuyInfoView: [12302],
}

export function prepare(player: Player): void {
  const { world } = player
  if (!openEdition(world, ActivityType.RobCase)) {
    startNow(world, ActivityType.RobCase, 11)
    // The pass started four days ago, so that the scores of bots differ.
    editionsOf(world)[ActivityType.RobCasePass]!.open -= 4 * DAY
    world.people.grow()
  }
  update(player.saved.goods, { 2: 900, 1153: 12, 1154: 640, 1155: 24 })
  // The player is waiting in a purchase group.
  world.answer(player, "act.act_halloween_group_buy_start_c2s", {
    act_type: ActivityType.RobCaseBuy,
    type: 1,
    group_buy_id: 12302,
  })
  // No bots join: the goods of a full group would cover the screens.
  for (const group of ownGroups(player)) group.next = 0
}
