import { TaskKind } from "../../content/tasks/kinds"
import { ActivityType } from "../../src/config/contract/activities"
import { chapterStars, type Stars } from "../chapterStars"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    slingshot: Stars
  }
}

const game = chapterStars("slingshot", ActivityType.SevenGame, world => world.tables.Seven_trial_stage.rows)

/** The slingshot of the seven-day trial. The game runs in the client, the world stores the stars. */
export default feature({
  name: "slingshot",
  fresh: () => ({}),
  editions: game.editions,
  onNewDay: sendChapters,

  console: {
    /** "slingshot 4" skips to the fourth day, with the chapters of the first two days won. */
    slingshot(player, [day = "1"]) {
      game.skipTo(player, Number(day))
    },
  },

  counts: { [TaskKind.SlingshotStars]: (player, chapter) => game.starsOf(player)[chapter] ?? 0 },

  requests: {
    "act.act_seven_trial_angry_bird_info_c2s": sendChapters,

    "act.act_seven_trial_angry_bird_result_c2s"(player, { result, chapter_id, step }) {
      if (result) game.win(player, chapter_id, step)
      player.send("act.act_seven_trial_angry_bird_result_s2c", { result, chapter_id, step })
      sendChapters(player)
    },
  },
})

function sendChapters(player: Player): void {
  player.send("act.act_seven_trial_angry_bird_info_s2c", { chapter_id: game.openChapters(player) })
}
