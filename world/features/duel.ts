/*
 * Lets a player challenge another one, shows the fight and serves replays. The duel is decided on
 * the server as soon as it is requested, and the start and result messages are handed to
 * `showDuel` together. The client later reports the end, which goes to `endDuel` with the duel's
 * id.
 */
import { ChapterType } from "../../src/battle/enums"
import { figureOf, headOf, snapshotOf } from "../character"
import { duelStartOf, endDuel, fightDuel, repeatDuel, replayOf, type SentDuel, showDuel } from "../duels"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** The last duel of each type. */
    duel: { sent: SentDuel[] }
  }
}

/** Friendly duels: anybody may challenge anybody of the same realm, for nothing but the honour. */
export default feature({
  name: "duel",
  fresh: () => ({ sent: [] }),
  adapt(player) {
    const record = player.data("duel")
    // Older files have a single duel instead of a list.
    record.sent = [record.sent].flat()
  },
  requests: {
    "solo.solo_start_c2s"(player, { target_id }) {
      // A start that `repeatDuel` has answered must not create a second duel.
      if (repeatDuel(player, ChapterType.RoleSolo)) return
      const { world } = player
      const target = world.people.find(target_id)
      if (!target || target === player || !world.people.areNeighbours(player, target)) {
        // The refusal uses the start message itself, with zeros in place of a seed and a duel id.
        player.send("solo.solo_start_s2c", { code: Refusal.Invalid, seed: 0, vid: 0 })
        return
      }
      // The fight works on snapshots of both sides, so the opponent needn't take part.
      const duel = fightDuel(world, ChapterType.RoleSolo, snapshotOf(player), snapshotOf(target))
      const { vid, winner } = duel
      const [atk_data, def_data] = [sideOf(player), sideOf(target)]
      showDuel(
        player,
        duel,
        ["solo.solo_start_s2c", duelStartOf(duel)],
        ["solo.solo_result_s2c", { vid, winner, atk_data, def_data, target_head: headOf(target) }],
      )
    },

    "solo.solo_result_c2s": (player, { vid, winner }) =>
      endDuel(player, ChapterType.RoleSolo, winner === player.id, vid),

    "solo.solo_video_c2s"(player, { vid, source }) {
      player.send("solo.solo_video_s2c", replayOf(player, vid, source))
    },

    // Shared duels are kept like all others.
    "solo.solo_video_share_c2s"() {},
  },
})

/**
 * Describes one side for the result view, from the player's current data and not from the snapshot
 * used in the fight.
 */
function sideOf(player: Player) {
  return {
    id: player.id,
    name: player.saved.name,
    power: player.power,
    job: player.data("role").job,
    figure: figureOf(player),
  }
}
