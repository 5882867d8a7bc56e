/*
 * Decides which levels of the game are open, scores finished rounds and remembers bests, wins and
 * the chosen hammer for each edition of the activity. Handlers reach that state through
 * `recordOf`, and `openLevels` derives the open levels from the day and the wins. A won level can
 * therefore open the next one and also counts towards unlocking hammers.
 */
import { TaskKind } from "../../content/tasks/kinds"
import { WHOLE } from "../../src/base/shares"
import { ActivityType } from "../../src/config/contract/activities"
import { dayOf } from "../activities"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    /** Best scores by level, and the levels that were won. */
    pond: Editions<{ best: Record<number, number>; held: number[]; hammer: number }>
  }
}

/** The hammer game of the frog festival. The client runs the game, and the server computes the rewards. */
export default feature({
  name: "pond",
  fresh: () => ({}),
  editions: { types: [ActivityType.FrogGame], fresh: () => ({ best: {}, held: [], hammer: 1 }), onOpen: sendInfo },
  onNewDay: sendInfo,

  counts: { [TaskKind.PondLevels]: player => recordOf(player).held.length },

  requests: {
    "act.act_tang_mole_info_c2s": sendInfo,

    "act.act_tang_mole_choose_hammer_c2s"(player, { choose_hammer }) {
      const hammer = player.world.tables.Mole_hammer.getDataByKey(choose_hammer)
      // The hammer's condition names a task in its second place, and that task's condition holds
      // the number of wins needed in its third. With [_, _, 5], five different levels must be
      // held. A missing link falls back to 0, which demands no wins.
      const [, task = 0] = hammer?.unlock_condition ?? []
      const [, , levels = 0] = player.world.tables.Activity_task.getDataByKey(task)?.condition ?? []
      if (!hammer || recordOf(player).held.length < levels) {
        refuse(player, Refusal.Invalid)
        return
      }
      recordOf(player).hammer = choose_hammer
      player.send("act.act_tang_mole_choose_hammer_s2c", { choose_hammer })
    },

    "act.act_tang_mole_start_c2s"(player, { chapter_id }) {
      if (refuseIfShut(player, ActivityType.FrogGame)) return
      if (openLevels(player).includes(chapter_id)) player.send("act.act_tang_mole_start_s2c", {})
      else refuse(player, Refusal.Invalid)
    },

    "act.act_tang_mole_result_c2s"(player, { chapter_id, result, hp, kill_list }) {
      if (refuseIfShut(player, ActivityType.FrogGame)) return
      const { Mole_level, Mole_enemy, Mole_hammer } = player.world.tables
      const record = recordOf(player)
      const level = Mole_level.getDataByKey(chapter_id)
      if (!level || !openLevels(player).includes(chapter_id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      // The multiplier is stored as a share of `WHOLE`, so a hammer without a row gives a factor
      // of 1.
      const factor = (Mole_hammer.getDataByKey(record.hammer)?.kill_multiplier ?? WHOLE) / WHOLE
      const kills = kill_list.reduce((sum, { k, v }) => sum + v * (Mole_enemy.getDataByKey(k)?.score ?? 0), 0)
      // The hammer multiplies kills but not remaining health. Four enemies worth 10 each at factor
      // 1.5, plus 3 hp at 5 each, make 60 + 15 = 75.
      const score = Math.round(kills * factor + hp * level.hp_score)
      // Read before the record is overwritten, because `is_new_high` compares with the old best.
      // Equalling it isn't a new high.
      const best = record.best[chapter_id] ?? 0
      record.best[chapter_id] = Math.max(best, score)
      // A lost round still updates the best score but holds nothing. The challenge is never held,
      // and a repeated win isn't added twice, so the length of `held` is the number of different
      // levels won.
      if (result && !level.challenge_level && !record.held.includes(chapter_id)) record.held.push(chapter_id)
      const history_score = record.best[chapter_id]
      player.send("act.act_tang_mole_result_s2c", { score, history_score, is_new_high: Number(score > best) })
    },
  },
})

function recordOf(player: Player) {
  return player.edition("pond", ActivityType.FrogGame)
}

/** A level opens on its day, after the previous one was won. The challenge is always open. */
function openLevels(player: Player): number[] {
  const { held } = recordOf(player)
  const rows = player.world.tables.Mole_level.rows
  const challenge = rows.find(({ challenge_level }) => challenge_level)
  const day = dayOf(player.world, ActivityType.FrogGame)
  // Opening relies on consecutive ids starting at 1: with 1 and 2 held, level 3 can open on its
  // day, but level 4 must wait for 3.
  const levels = rows.filter(
    row => !row.challenge_level && row.open <= day && (row.id === 1 || held.includes(row.id - 1)),
  )
  // While the day is 0 the list is empty, challenge included, so starts and results are refused.
  return day && challenge ? [...levels.map(({ id }) => id), challenge.id] : []
}

function sendInfo(player: Player): void {
  const { best, hammer } = recordOf(player)
  // Open levels that haven't been played are listed with 0.
  const levels = Object.fromEntries(openLevels(player).map(id => [id, best[id] ?? 0]))
  player.send("act.act_tang_mole_info_s2c", {
    act_type: ActivityType.FrogGame,
    chapter_id_list: pairsOf(levels),
    choose_hammer: hammer,
    act_day: dayOf(player.world, ActivityType.FrogGame),
  })
}
