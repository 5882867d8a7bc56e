import { ActivityType } from "../../src/config/contract/activities"
import { BundleReward, GiftType } from "../../src/config/contract/bundles"
import { daysRun, openEdition } from "../activities"
import { type GoodsPair, reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { sendBundles } from "./payment"

declare module "../Feature" {
  interface PlayerData {
    /** The states of the rewards by row id, or null if the card isn't bought. */
    weekCard: Editions<{ claimed: Record<number, number> | null }>
  }
}

/** The weekly card: rewards for each day of the event, including the days before the purchase. */
export default feature({
  name: "weekCard",
  fresh: () => ({}),
  editions: {
    types: [ActivityType.WeeklyCard],
    fresh: () => ({ claimed: null }),
    onOpen: player => sendBundles(player, GiftType.Limit),
  },

  /** If the payment arrives after the end of the event, the player gets the rewards of all days at once. */
  onBundleBought(player, { type }) {
    if (type !== GiftType.WeeklyCard) return
    const goods = player.world.tables.Weekly_card.rows.flatMap(row => row.reward)
    if (!openEdition(player.world, ActivityType.WeeklyCard)) reward(player, goods)
    else player.edition("weekCard", ActivityType.WeeklyCard).claimed = {}
  },

  claimRest(player, type) {
    if (type !== ActivityType.WeeklyCard) return []
    return player.world.tables.Weekly_card.rows.flatMap(({ id }) => claim(player, id) ?? [])
  },

  requests: {
    "act.act_week_card_info_c2s": sendCard,

    "act.act_week_card_reward_c2s"(player, { reward_id }) {
      if (refuseIfShut(player, ActivityType.WeeklyCard)) return
      const goods = claim(player, reward_id)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      reward(player, goods)
    },
  },
})

/** Claims the reward of a day. Returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, id: number): readonly GoodsPair[] | undefined {
  const row = player.world.tables.Weekly_card.getDataByKey(id)
  const { claimed } = player.edition("weekCard", ActivityType.WeeklyCard)
  const today = Math.ceil(daysRun(player.world, ActivityType.WeeklyCard))
  if (!row || !claimed || row.day > today || claimed[id]) return undefined
  claimed[id] = BundleReward.Claimed
  return row.reward
}

function sendCard(player: Player): void {
  const claimed =
    openEdition(player.world, ActivityType.WeeklyCard) && player.edition("weekCard", ActivityType.WeeklyCard).claimed
  player.send("act.act_week_card_info_s2c", { is_buy: Number(!!claimed), status_list: pairsOf(claimed ?? {}) })
}
