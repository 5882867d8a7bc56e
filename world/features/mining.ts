import type { MiningChapter } from "../../build/generated/messages"
import { levels, ROUND_EXPERIENCE, rounds } from "../../content/mining/rules"
import { DAY } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { ActivityType } from "../../src/config/contract/activities"
import { GIFT_LEVEL } from "../../src/config/contract/eventGames"
import { MINING_PASS } from "../../src/config/contract/tracks"
import { editionsOf, openEdition } from "../activities"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"
import { addPassExperience } from "./pass"

declare module "../Feature" {
  interface PlayerData {
    /** `levels` and `luggage` are by level id. `cleared` has the ids of all rounds ever cleared. */
    mining: Editions<{ levels: Record<number, MiningChapter>; cleared: number[]; luggage?: Record<number, Luggage> }>
  }
}

/** The coins and pickaxes that a level starts with, carried over from the level before. */
type Luggage = Pick<MiningChapter, "gold" | "gift" | "shovel_list">

/** The mining event. Rounds are played on the client. The server stores the coins, pickaxes and cleared rounds. */
export default feature({
  name: "mining",
  fresh: () => ({}),
  editions: { types: [ActivityType.Mining], fresh: () => ({ levels: {}, cleared: [] }) },

  console: {
    /** "shaft 3": starts day 3 of the event, with level 1 finished and level 2 in progress. */
    shaft(player, [day = "1"]) {
      const edition = editionsOf(player.world)[ActivityType.Mining]
      if (edition) edition.open -= (Number(day) - 1) * DAY
      const playerLevels = levelsOf(player)
      if (playerLevels[1]) update(playerLevels[1], { round: 5, finish: 1 })
      const pieces = [5, 4, 4, 3, 3, 3, 6].map((level, i) => ({ level, row: Math.floor(i / 5), column: i % 5 }))
      if (playerLevels[2]) update(playerLevels[2], { round: 8, gold: 640, shovel_list: pieces })
    },
  },

  requests: {
    "act.act_mining_info_c2s"(player) {
      player.send("act.act_mining_info_s2c", { chapter_list: Object.values(levelsOf(player)) })
    },

    "act.act_mining_result_c2s"(player, { id, round, finish, gold, gift, shovel_list }) {
      if (refuseIfShut(player, ActivityType.Mining)) return
      const level = levelsOf(player)[id]
      const levelRounds = rowOf(player, id)?.round
      const due = level?.round ? level.round + 1 : levelRounds?.[0]
      // Clients repeat a result whose reply was lost.
      if (level && finish && round === level.round) {
        player.send("act.act_mining_result_s2c", { chapter: level })
        return
      }
      if (!level || !levelRounds?.includes(round) || round !== due) {
        refuse(player, Refusal.Invalid)
        return
      }
      update(level, { gold, gift, shovel_list })
      if (finish) {
        level.round = round
        delete player.edition("mining", ActivityType.Mining).luggage?.[id]
        countRound(player, round)
        if (round === levelRounds.at(-1)) level.finish = 1
      }
      player.send("act.act_mining_result_s2c", { chapter: level })
    },

    "act.act_mining_inherit_c2s"(player, { id }) {
      if (refuseIfShut(player, ActivityType.Mining)) return
      const chapters = levelsOf(player)
      const [from, to] = [chapters[id], rowOf(player, id + 1)]
      if (!from || !to || to.group !== rowOf(player, id)?.group || from.round !== rowOf(player, id)?.round.at(-1)) {
        refuse(player, Refusal.Invalid)
        return
      }
      const { gold, gift, shovel_list } = from
      const next = chapters[to.id]
      const record = player.edition("mining", ActivityType.Mining)
      record.luggage = { ...record.luggage, [to.id]: { gold, gift, shovel_list } }
      chapters[id] = begin(player, from)
      // A level that is still locked starts with the luggage when it unlocks.
      if (next) chapters[to.id] = begin(player, next)
      player.send("act.act_mining_inherit_s2c", { chapter: chapters[to.id] ?? chapters[id] })
    },

    "act.act_mining_settle_c2s"(player, { id }) {
      if (refuseIfShut(player, ActivityType.Mining)) return
      const playerLevels = levelsOf(player)
      if (!playerLevels[id]) {
        refuse(player, Refusal.Invalid)
        return
      }
      playerLevels[id] = begin(player, playerLevels[id])
      player.send("act.act_mining_settle_s2c", { chapter: playerLevels[id] })
    },
  },
})

/** Adds pass experience for a round that is cleared for the first time. Once all are cleared, every round adds it. */
function countRound(player: Player, round: number): void {
  const { cleared } = player.edition("mining", ActivityType.Mining)
  const isNew = !cleared.includes(round)
  if (isNew) cleared.push(round)
  else if (cleared.length < levels.length * rounds.length) return
  addPassExperience(player, MINING_PASS, ROUND_EXPERIENCE)
}

/** The levels unlocked so far, by id. One more unlocks each day. */
function levelsOf(player: Player): Record<number, MiningChapter> {
  const edition = openEdition(player.world, ActivityType.Mining)
  if (!edition) return {}
  const record = player.edition("mining", ActivityType.Mining)
  const day = Math.floor((player.world.seconds() - edition.open) / DAY) + 1
  for (const { id, open_time } of player.world.tables.Mining_level.rows)
    if (day >= open_time) record.levels[id] ??= begin(player, { id, finish: 0 })
  return record.levels
}

/** Starts a level with its luggage, which stays stored until a round of the level is cleared. */
function begin(player: Player, { id, finish }: Pick<MiningChapter, "id" | "finish">): MiningChapter {
  const luggage = player.edition("mining", ActivityType.Mining).luggage?.[id]
  const level = fresh(player, { id, finish })
  return luggage ? { ...level, ...luggage, gold: level.gold + luggage.gold } : level
}

function fresh(player: Player, { id, finish }: Pick<MiningChapter, "id" | "finish">): MiningChapter {
  const start = player.world.tables.Mining_main.getDataByKey(id)
  const shovel_list = (start?.initial_pick ?? []).filter(level => level !== GIFT_LEVEL)
  return {
    id,
    finish,
    round: 0,
    gold: start?.initial_coin ?? 0,
    gift: (start?.initial_pick.length ?? 0) - shovel_list.length,
    shovel_list: shovel_list.map((level, column) => ({ level, row: 0, column })),
  }
}

function rowOf(player: Player, id: number) {
  return player.world.tables.Mining_level.getDataByKey(id)
}
