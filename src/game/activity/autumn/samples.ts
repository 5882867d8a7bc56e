import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityAutumnView: [],
  ActivityAutumnPopView: [],
  ActivityAutumnTaskView: [ActivityType.AutumnPass],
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
  ActivityAutumnRankView: [ActivityType.Autumn],
  ActivityAutumnStoreView: [ActivityType.Autumn],
  ActivityAutumnShotView: () => {
    ISN("AutumnShotData").setOpenGuide()
    return []
  },
  ActivityAutumnShotSwitchView: [1],
  ActivityAutumnRewardHistoryView: [],
}

/** Opens the festival, fills the bag with its goods, and adds offers of cards and two won rounds of the slingshot. */
export function prepare(player: Player): void {
  const { world } = player
  startNow(world, ActivityType.Autumn, 11)
  update(player.saved.goods, { 1040: 36, 1041: 1280, 1042: 12, 1043: 8, 1045: 2, 1047: 1 })
  const start = world.seconds()
  const cards = world.people.near(player, 5).map((bot, i) => ({
    id: i + 2,
    isAsk: false,
    card: 1045 + i,
    from: bot.id,
    to: player.id,
    start: start - 3600 * i,
    end: start + 3600 * (20 - 3 * i),
    status: i < 4 ? 0 : 1,
  }))
  world.store.shared<object[]>("moonCards", () => []).push(...cards)
  const won = (round: number) => [
    [1042, 2 + round],
    [1040, round],
  ]
  player.edition("moonShot", ActivityType.AutumnGame).history = [6, 5, 4, 3, 2, 1].map(id => ({ id, won: won(id) }))
}
