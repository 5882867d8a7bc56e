import { openEdition } from "../activities"
import { reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** The edition for which the card was bought, and the rows that are claimed. */
    weekCard: { round: number; claimed: Record<number, number> }
  }
}

const WEEK_CARD = 2003
/** The kind of bundle that it is sold as. */
const BUNDLE = 13
const CLAIMED = 2
const DAY = 86_400

/** A card that pays something for each day of its week, also for those that have passed. */
export default feature({
  name: "weekCard",
  fresh: () => ({ round: 0, claimed: {} }),

  bought(player, { type }) {
    const edition = openEdition(player.world, WEEK_CARD)
    if (type === BUNDLE && edition) Object.assign(player.data("weekCard"), { round: edition.round, claimed: {} })
  },

  requests: {
    "act.act_week_card_info_c2s": tell,

    "act.act_week_card_reward_c2s"(player, { reward_id }) {
      const edition = openEdition(player.world, WEEK_CARD)
      const row = player.world.tables.Weekly_card.getDataByKey(reward_id)
      const { claimed } = player.data("weekCard")
      const today = edition ? Math.ceil((player.world.seconds() - edition.open) / DAY) : 0
      if (!row || !isBought(player) || row.day > today || claimed[reward_id]) {
        refuse(player, Refusal.Invalid)
        return
      }
      claimed[reward_id] = CLAIMED
      reward(player, row.reward)
      player.send("act.act_week_card_reward_s2c", {})
    },
  },
})

function isBought(player: Player): boolean {
  const edition = openEdition(player.world, WEEK_CARD)
  return !!edition && player.data("weekCard").round === edition.round
}

function tell(player: Player): void {
  const status_list = isBought(player) ? pairsOf(player.data("weekCard").claimed) : []
  player.send("act.act_week_card_info_s2c", { is_buy: Number(isBought(player)), status_list })
}
