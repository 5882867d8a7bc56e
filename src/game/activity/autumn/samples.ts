/*
 * Supplies what the festival's screens need to be shown with plausible content. `samples` gives
 * the arguments for opening each view, and `prepare` fills a player's world with goods, card
 * offers and a history of rounds.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { HOUR } from "../../../base/seconds"
import { update } from "../../../base/update"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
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
  ActivityAutumnCardGiveTipView: [1045, 900001, 1, "Wilma"],
  ActivityAutumnFindView: [],
  ActivityAutumnRiddlesView: [],
  ActivityAutumnRankView: [ActivityType.Autumn],
  ActivityAutumnStoreView: [ActivityType.Autumn],
  // A function, because there is work to do before opening: without the mark, the view would open
  // its guide on top of itself.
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
  // Comes first, before the data of the festival's parts is filled in.
  startNow(world, ActivityType.Autumn, 11)
  update(player.saved.goods, { 1040: 36, 1041: 1280, 1042: 12, 1043: 8, 1045: 2, 1047: 1 })
  // Times of two digits, because dates are written without leading zeros.
  const last = Math.floor(world.seconds() / HOUR) * HOUR - 1400
  // The five offers start 1 hour, 2 minutes and 5 seconds apart. With hours of 3600 seconds they
  // lie at 36:40, 34:35, 32:30, 30:25 and 28:20 past the hour, so minutes and seconds keep two
  // digits. The cards run from 1045 to 1049, and the last offer has another status than the first
  // four.
  const cards = world.people.near(player, 5).map((bot, i) => {
    const start = last - 3725 * i
    const end = start + ConfigGlobal.autumn_card_validity_period
    return { id: i + 2, isAsk: false, card: 1045 + i, from: bot.id, to: player.id, start, end, status: i < 4 ? 0 : 1 }
  })
  world.store.shared<object[]>("moonCards", () => []).push(...cards)
  const won = (round: number) => [
    [1042, 2 + round],
    [1040, round],
  ]
  // Replaces the history with rounds 6 down to 1. Round 6, for example, brought 8 of item 1042 and
  // 6 of item 1040.
  player.edition("moonShot", ActivityType.AutumnGame).history = [6, 5, 4, 3, 2, 1].map(id => ({ id, won: won(id) }))
}
