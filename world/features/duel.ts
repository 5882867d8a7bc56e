import { ChapterType } from "../../src/battle/enums"
import { figureOf, headOf, snapshotOf } from "../character"
import { duelStartOf } from "../contest"
import { duelOf, fightDuel, isAgreed, replayOf } from "../duels"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    duel: object
  }
}

const CHAPTER = 120001

/** Friendly duels: anybody may challenge anybody of the same realm, for nothing but the honour. */
export default feature({
  name: "duel",
  fresh: () => ({}),
  requests: {
    "solo.solo_start_c2s"(player, { target_id }) {
      const { world } = player
      const target = world.people.find(target_id)
      const isFine = target && target !== player && world.people.areNeighbours(player, target)
      if (!isFine) player.send("solo.solo_start_s2c", { code: Refusal.Invalid, seed: 0, vid: 0 })
      else {
        const duel = fightDuel(world, ChapterType.RoleSolo, CHAPTER, snapshotOf(player), snapshotOf(target))
        player.send("solo.solo_start_s2c", duelStartOf(duel))
      }
    },

    "solo.solo_result_c2s"(player, { vid, winner }) {
      const duel = duelOf(player.world, vid)
      const target = duel?.atk_data.id === player.id && player.world.people.find(duel.def_data.id)
      if (!duel || !target) {
        refuse(player, Refusal.Invalid)
        return
      }
      isAgreed(duel, winner)
      player.send("solo.solo_result_s2c", {
        vid,
        winner: duel.winner,
        atk_data: sideOf(player),
        def_data: sideOf(target),
        target_head: headOf(target),
      })
    },

    "solo.solo_video_c2s"(player, { vid, source }) {
      player.send("solo.solo_video_s2c", replayOf(player, vid, source))
    },

    // Shared duels are kept like all others.
    "solo.solo_video_share_c2s"() {},
  },
})

function sideOf(player: Player) {
  return {
    id: player.id,
    name: player.saved.name,
    power: player.power,
    job: player.data("role").job,
    figure: figureOf(player),
  }
}
