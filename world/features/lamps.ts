import { TaskKind } from "../../content/tasks/kinds"
import { ActivityType } from "../../src/config/contract/activities"
import { dayOf, openEdition } from "../activities"
import { chapterStars, type Stars } from "../chapterStars"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    lamps: Stars
  }
}

/** A solved puzzle gives one star, regardless of the time. */
const game = chapterStars("lamps", ActivityType.SakuraGame, world =>
  world.tables.Connect_pipe_chapter.rows.map(({ open_day }) => ({
    open_day,
    star_step: [Number.POSITIVE_INFINITY],
  })),
)

/** The pipe puzzles of the blossom festival. */
export default feature({
  name: "lamps",
  fresh: () => ({}),

  /** Clients request the state only at the login and on the screen of the puzzles, so new days are sent. */
  editions: { ...game.editions, onOpen: sendInfo },
  onNewDay: player => player.session && openEdition(player.world, ActivityType.SakuraGame) && sendInfo(player),

  counts: { [TaskKind.Lamps]: (player, level) => game.starsOf(player)[level] ?? 0 },

  console: {
    /** "lamps 4": it is the fourth day, and the first two puzzles are solved. */
    lamps(player, [day = "1"]) {
      game.skipTo(player, Number(day))
      if (player.session) sendInfo(player)
    },
  },

  requests: {
    "act.act_mini_game_info_c2s": sendInfo,

    "act.act_mini_game_start_c2s"(player, { act_type, chapter_id }) {
      const isOpen = act_type === ActivityType.SakuraGame && game.openChapters(player).includes(chapter_id)
      if (!isOpen) refuse(player, Refusal.Invalid)
      player.send("act.act_mini_game_start_s2c", { act_type, chapter_id, code: Number(!isOpen) })
    },

    "act.act_mini_game_result_c2s"(player, { act_type, chapter_id, result }) {
      if (act_type === ActivityType.SakuraGame && result) game.win(player, chapter_id, 0)
    },
  },
})

function sendInfo(player: Player): void {
  player.send("act.act_mini_game_info_s2c", {
    act_type: ActivityType.SakuraGame,
    act_day: dayOf(player.world, ActivityType.SakuraGame),
    chapter_info: game.openChapters(player).map(chapter_id => ({ chapter_id })),
  })
}
