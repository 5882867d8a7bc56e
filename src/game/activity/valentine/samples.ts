/*
 * Provides example arguments for opening each of the festival's views, and puts a player into a
 * state in which those views have something to show. `prepare` first makes sure that the event
 * runs and has ranked bots, then gives the player flowers, a guild, a partner and some history.
 */
import { editionsOf, openEdition, startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import { DAY } from "../../../base/seconds"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  ActivityValentineView: [],
  ActivityValentinePopView: [],
  ActivityValentineTaskView: [ActivityType.QiXiTask],
  ActivityValentineOptionalGiftView: [],
  // A function, so that the table is read when the arguments are needed and not while the module
  // loads.
  ActivityValentineOptionalDetailView: () => [configCustom_mall.getDataByKey(21002)!.custom_reward, 21002, [], 1],
  ActivityValentinePayView: [ActivityType.QiXiSign],
  ActivityValentineRankView: [ActivityType.QiXiFlowerRank],
  ActivityValentineInviteView: [],
  ActivityValentineSelectView: [],
  ActivityValentineSendView: [],
  ActivityValentineSendTipsView: [900_002],
  ActivityValentineSendSuccessView: [{ old_give_flower: 40, give_flower: 60, old_value: 38, new_value: 58 }],
  ActivityValentinePassView: [],
  ActivityValentinePassSendView: () => [ISN("ActivityValentineDataCache").getPassInfo()],
  // Spreads into a new object, so that the changed `gift_status` doesn't reach the cached one.
  ActivityValentinePassReceiveView: () => [{ ...ISN("ActivityValentineDataCache").getPassInfo(), gift_status: 1 }],
}

export function prepare(player: Player): void {
  const { Qixi, QiXiTask, QiXiFlowerRank, QiXiSendFlowerRank } = ActivityType
  // Runs only without an open edition. Otherwise a second call would move the start back by
  // another four days and add to the bots' scores again.
  if (!openEdition(player.world, Qixi)) {
    startNow(player.world, Qixi, 11)
    // The event started four days ago, so that bots have given flowers and are ranked.
    for (const type of [Qixi, QiXiTask, QiXiFlowerRank, QiXiSendFlowerRank])
      editionsOf(player.world)[type]!.open -= 4 * DAY
    // Spreads the scores without chance: bot 1 gets 111, bot 2 gets 222, and bot 3 gets 30,
    // because 111 % 101 is 10.
    for (const bot of player.world.people.bots) bot.edition("partners", Qixi).got += 3 * ((37 * bot.number) % 101)
  }
  update(player.saved.goods, { 1118: 24, 1119: 3 })
  // Gives each tab of the invitations and of the flower history different rows.
  player.world.command(player, "guild Origami")
  player.world.command(player, "partner")
  player.world.command(player, "lovers 70 44")
  const record = player.edition("partners", Qixi)
  // Read after the commands above, since `partner` is taken once here and wouldn't follow a later
  // change.
  const { partner, sent, received } = record
  const time = player.world.seconds()
  // The invitations lie 900 seconds apart: the first is from now, the third from 1800 seconds ago.
  record.asks = player.world.people.near(player, 6).map(({ id }, i) => ({ id, time: time - 900 * i }))
  // Adds an entry only to an empty history, so that repeated calls don't pile up rows.
  if (!sent.length) sent.push({ id: partner, flower: 1118, num: 12, time: time - 3600 })
  if (!received.length) received.push({ id: partner, flower: 1119, num: 1, time: time - 600 })
}
