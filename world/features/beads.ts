import { TaskKind } from "../../content/tasks/kinds"
import { ActivityType } from "../../src/config/contract/activities"
import { chapterStars, type Stars } from "../chapterStars"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    beads: Stars
  }
}

const game = chapterStars("beads", ActivityType.HalloweenGame, world => world.tables.Corvan_chapter.rows)

/** The match-3 game of the Halloween event. The client runs the game, and the server stores the stars. */
export default feature({
  name: "beads",
  fresh: () => ({}),
  editions: game.editions,
  onNewDay: sendChapters,

  counts: { [TaskKind.BeadStars]: (player, chapter) => game.starsOf(player)[chapter] ?? 0 },

  console: {
    /** `beads 4` moves the event to its fourth day and wins the first two chapters. */
    beads(player, [day = "1"]) {
      game.skipTo(player, Number(day))
    },
  },

  requests: {
    "act.act_halloween_match_3_info_c2s": sendChapters,

    "act.act_halloween_match_3_result_c2s"(player, { result, chapter_id, step }) {
      if (result) game.win(player, chapter_id, step)
      sendChapters(player)
      player.send("act.act_halloween_match_3_result_s2c", { result, chapter_id, step })
    },
  },
})

function sendChapters(player: Player): void {
  player.send("act.act_halloween_match_3_info_s2c", { chapter_id: game.openChapters(player) })
}
