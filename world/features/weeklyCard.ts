import { DAY } from "../../src/base/seconds"
import { ActivityType } from "../../src/config/contract/activities"
import { BundleReward, GiftType } from "../../src/config/contract/bundles"
import { openEdition } from "../activities"
import { reward } from "../economy"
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

  onBundleBought(player, { type }) {
    if (type === GiftType.WeeklyCard && openEdition(player.world, ActivityType.WeeklyCard))
      player.edition("weekCard", ActivityType.WeeklyCard).claimed = {}
  },

  requests: {
    "act.act_week_card_info_c2s": sendCard,

    "act.act_week_card_reward_c2s"(player, { reward_id }) {
      if (refuseIfShut(player, ActivityType.WeeklyCard)) return
      const edition = openEdition(player.world, ActivityType.WeeklyCard)
      const row = player.world.tables.Weekly_card.getDataByKey(reward_id)
      const { claimed } = player.edition("weekCard", ActivityType.WeeklyCard)
      const today = edition ? Math.ceil((player.world.seconds() - edition.open) / DAY) : 0
      if (!row || !claimed || row.day > today || claimed[reward_id]) {
        refuse(player, Refusal.Invalid)
        return
      }
      claimed[reward_id] = BundleReward.Claimed
      reward(player, row.reward)
      player.send("act.act_week_card_reward_s2c", {})
    },
  },
})

function sendCard(player: Player): void {
  const claimed =
    openEdition(player.world, ActivityType.WeeklyCard) && player.edition("weekCard", ActivityType.WeeklyCard).claimed
  player.send("act.act_week_card_info_s2c", { is_buy: Number(!!claimed), status_list: pairsOf(claimed ?? {}) })
}
