import { DAY } from "../../src/base/seconds"
import { openEdition } from "../activities"
import { reward } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { tellBundles } from "./payment"

declare module "../Feature" {
  interface PlayerData {
    /** The rows that are claimed, once the card is bought. */
    weekCard: Editions<{ claimed: Record<number, number> | null }>
  }
}

const WEEK_CARD = 2003
/** The kind of bundle that it is sold as. */
const BUNDLE = 13
/** The kind of bundle that the gift beside the card is sold as. */
const GIFT = 4
const CLAIMED = 2

/** A card that pays something for each day of its week, also for those that have passed. */
export default feature({
  name: "weekCard",
  fresh: () => ({}),
  editions: { types: [WEEK_CARD], fresh: () => ({ claimed: null }), began: player => tellBundles(player, GIFT) },

  bought(player, { type }) {
    if (type === BUNDLE && openEdition(player.world, WEEK_CARD)) player.edition("weekCard", WEEK_CARD).claimed = {}
  },

  requests: {
    "act.act_week_card_info_c2s": tell,

    "act.act_week_card_reward_c2s"(player, { reward_id }) {
      if (refuseIfShut(player, WEEK_CARD)) return
      const edition = openEdition(player.world, WEEK_CARD)
      const row = player.world.tables.Weekly_card.getDataByKey(reward_id)
      const { claimed } = player.edition("weekCard", WEEK_CARD)
      const today = edition ? Math.ceil((player.world.seconds() - edition.open) / DAY) : 0
      if (!row || !claimed || row.day > today || claimed[reward_id]) {
        refuse(player, Refusal.Invalid)
        return
      }
      claimed[reward_id] = CLAIMED
      reward(player, row.reward)
      player.send("act.act_week_card_reward_s2c", {})
    },
  },
})

function tell(player: Player): void {
  const claimed = openEdition(player.world, WEEK_CARD) && player.edition("weekCard", WEEK_CARD).claimed
  player.send("act.act_week_card_info_s2c", { is_buy: Number(!!claimed), status_list: pairsOf(claimed ?? {}) })
}
