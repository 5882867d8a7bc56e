/*
 * Treats the ring as a look track fed with silver, so level, feeding and worn look come from the
 * shared track helpers, driven by `rules`. The request handlers change the player's record through
 * those helpers and then answer the client. Strength starts from the track and grows with the
 * favor between the player and a partner, if there is one.
 */
import { WHOLE } from "../../src/base/shares"
import { OpenFunction } from "../../src/config/contract/functions"
import { SILVER } from "../../src/config/contract/marriage"
import { partnerOf } from "../bonds"
import { feature } from "../Feature"
import { favorBonus } from "../favor"
import { feed, freshTrack, type LookTrack, type TrackRules, trackLevel, trackStrength, useLook } from "../lookTrack"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    ring: LookTrack
  }
}

const rules: TrackRules = {
  source: 16,
  food: SILVER,
  data: player => player.data("ring"),
  levels: player => player.world.tables.Ring_level.rows,
  lookAt: () => undefined,
}

/** The hero's ring. */
export default feature({
  name: "ring",
  fresh: freshTrack,

  botData(member) {
    const levels = rules.levels(member)
    // A bot gains one ring level per two levels since the ring opened, capped at the table's end:
    // 5 levels give ceil(2.5) = 3, so the row at index 2. With 0 levels the index is -1, no row is
    // found and the experience stays 0.
    const row = levels[Math.min(Math.ceil(member.levelsSince(OpenFunction.FUNC_RING) / 2), levels.length) - 1]
    return { ...freshTrack(), exp: row?.expend_exp ?? 0 }
  },

  strength(player) {
    const strength = trackStrength(player, rules)
    const partner = partnerOf(player)
    const bonus = partner ? favorBonus(player, partner, "ring") : 0
    // With a bonus of a tenth of `WHOLE`, 105 becomes 105 + 10 = 115, as the fraction is dropped.
    const grown = (value: number) => value + Math.floor((value * bonus) / WHOLE)
    return { ...strength, attributes: strength.attributes.map(([id = 0, value = 0]) => [id, grown(value)]) }
  },

  requests: {
    "marry.marry_ring_info_c2s": sendRing,

    "marry.marry_ring_levup_c2s"(player, { type }) {
      // Must be read before feeding, or a gained level couldn't be noticed below.
      const before = trackLevel(player, rules)
      if (!feed(player, rules, type)) return
      player.send("marry.marry_ring_levup_s2c", { exp: player.data("ring").exp })
      if (trackLevel(player, rules) !== before) sendRing(player)
    },

    "marry.marry_ring_use_c2s"(player, { use }) {
      if (useLook(player, rules, use)) player.send("marry.marry_ring_use_s2c", { use })
    },

    /** The level decides the skill, so the player can't choose another. */
    "marry.marry_ring_use_skill_c2s": player => refuse(player, Refusal.Invalid),
  },
})

function sendRing(player: Player): void {
  const { use, exp, skins, skill } = player.data("ring")
  const level = trackLevel(player, rules)
  // Relies on rows in ascending level order to find the latest unlocked look, which is shown while
  // none is chosen.
  const newest = rules.levels(player).findLast(row => row.unlock && row.level <= level)
  player.send("marry.marry_ring_info_s2c", {
    level,
    use: use || (newest?.unlock ?? 0),
    exp,
    skin_list: pairsOf(skins),
    skill_use: skill,
    talent_list: [],
  })
}
