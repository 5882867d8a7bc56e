import { Goods } from "../../build/generated/goods"
import { CHAPTERS, levelOfStage, PARTS, REGIONS, STAGES } from "../../content/chapters/regions"
import { TaskKind } from "../../content/tasks/kinds"
import { update } from "../../src/base/update"
import { monsterOf } from "../../src/battle/chapter/chapterTables"
import { BOSS_PART } from "../../src/config/contract/fights"
import { RankList } from "../../src/config/contract/ranks"
import type { Row } from "../../src/config/Tables"
import { type GoodsPair, give, rewardsOf } from "../economy"
import { feature } from "../Feature"
import { knownLevel } from "../knownLevel"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    mainChapter: {
      part: number
      /** 1: the part before a boss repeats, because the player lost to the boss or has defeated the last one. */
      mode: number
      kills: number
      /** The last boss was defeated. Further victories give no loot. */
      isAtEnd: boolean
    }
  }
}

/** Returns the number of kills per treasure box. The highest number is for games that are left open overnight. */
const killsPerBox = (unopened: number) => (unopened > 1000 ? 60 : unopened > 150 ? 6 : 2)
/** Loot of a boss, in addition to the gold of `BOSS_GOLD` minutes. */
const BOSS_LOOT: readonly GoodsPair[] = [
  [Goods.Box, 5],
  [Goods.Diamond, 20],
]
const BOSS_GOLD = 10
/** Players defeat monsters of about this many times their own level. */
const MONSTER_LEVELS = 1.7
/** Stages are counted through all regions, from 0. */
const LAST_STAGE = REGIONS * CHAPTERS * STAGES - 1

/** The main chapter: the player's progress, and the loot of monsters and bosses. The fights run on the client. */
export default feature({
  name: "mainChapter",
  fresh: () => ({ part: 1, mode: 0, kills: 0, isAtEnd: false }),

  adapt(player) {
    const record = player.data("mainChapter")
    record.part = knownLevel(record.part, part => rowOf(player, part)) || 1
    if (record.mode && !bossAfter(player, record.part)) record.mode = 0
  },

  /** Sets the progress of a player of the same level. */
  botData({ saved: { level } }, draw) {
    let stage = 0
    while (stage < LAST_STAGE && levelOfStage(stage + 1) <= MONSTER_LEVELS * level) stage++
    return { part: 1 + Math.floor((stage + draw()) * PARTS), mode: 0, kills: 0, isAtEnd: false }
  },

  counts: {
    [TaskKind.Parts]: player => partOf(player) - 1,
    [TaskKind.DefeatMonsters]: player => player.data("mainChapter").kills,
  },

  scores: { [RankList.Road]: stageOf, [RankList.CrossRoad]: stageOf },

  console: {
    part(player, [part]) {
      if (rowOf(player, Number(part)))
        update(player.data("mainChapter"), { part: Number(part), mode: 0, isAtEnd: false })
    },
  },

  requests: {
    "main_chapter.main_chapter_info_c2s"(player) {
      const { part, mode } = player.data("mainChapter")
      player.send("main_chapter.main_chapter_info_s2c", { part_id: part, mode })
    },

    "main_chapter.main_chapter_enter_c2s"(player, { part_id }) {
      const record = player.data("mainChapter")
      // The only part that the player can choose is the boss after a repeated part.
      if (part_id && part_id === bossAfter(player, record.part)) update(record, { part: part_id, mode: 0 })
      player.send("main_chapter.main_chapter_enter_s2c", { code: 0, part_id: record.part, mode: record.mode })
    },

    "main_chapter.main_chapter_result_c2s"(player, { part_id, result }) {
      const record = player.data("mainChapter")
      const row = rowOf(player, part_id)
      const next = (!result && row?.next_part) || part_id - 1
      // A repeated report, because the connection was lost before the client received the reply.
      if (row && next === record.part && part_id !== record.part) {
        player.send("main_chapter.main_chapter_result_s2c", { code: 0, part_id: record.part, reward_list: [] })
        return
      }
      if (!row || part_id !== record.part) {
        refuse(player, Refusal.Invalid)
        return
      }
      const isBoss = row.part_type === BOSS_PART
      const loot: GoodsPair[] = []
      if (result) {
        if (isBoss) update(record, { part: part_id - 1, mode: 1 })
      } else if (!record.mode) {
        if (isBoss && !record.isAtEnd) loot.push([Goods.Gold, BOSS_GOLD * goldOf(row)], ...BOSS_LOOT)
        record.isAtEnd = !row.next_part
        update(record, { part: next, mode: Number(record.isAtEnd) })
      }
      give(player, loot)
      player.send("main_chapter.main_chapter_result_s2c", {
        code: 0,
        part_id: record.part,
        reward_list: rewardsOf(loot),
      })
    },

    "main_chapter.main_chapter_kill_reward_c2s"(player, { part_id, unit_id }) {
      const record = player.data("mainChapter")
      const row = rowOf(player, part_id)
      const unit = row && monsterOf(player.world.tables, part_id, unit_id)
      if (!unit || part_id > record.part + 1) {
        // The client expects a reply to each request.
        player.send("main_chapter.main_chapter_kill_reward_s2c", { reward_list: [] })
        return
      }
      record.kills++
      const loot: GoodsPair[] = [[Goods.Gold, Math.ceil(goldOf(row) / 12)], ...unit.kill_reward]
      if (record.kills % killsPerBox(player.saved.goods[Goods.Box] ?? 0) === 0) loot.push([Goods.Box, 1])
      give(player, loot)
      player.send("main_chapter.main_chapter_kill_reward_s2c", { reward_list: rewardsOf(loot) })
    },
  },
})

/** Returns the highest part that the player has reached. After the last boss it is the part of that boss. */
function partOf(player: Player): number {
  const { part, mode, isAtEnd } = player.data("mainChapter")
  return isAtEnd && mode ? part + 1 : part
}

/** Returns the stage of the highest part, as other screens show it. */
function stageOf(player: Player): number {
  return rowOf(player, partOf(player))?.index ?? 1
}

function rowOf(player: Player, part: number): Row<"Chapter"> | undefined {
  return player.world.tables.Chapter.getDataByKey(part)
}

/** Returns the part after this one if it is a boss, else 0. */
function bossAfter(player: Player, part: number): number {
  const next = rowOf(player, part)?.next_part ?? 0
  return rowOf(player, next)?.part_type === BOSS_PART ? next : 0
}

/** Returns the gold that the road gives a player per minute. */
export function roadGold(player: Player): number {
  const row = rowOf(player, partOf(player))
  return row ? goldOf(row) : 0
}

/** Returns the gold that a part gives per minute. */
function goldOf(row: Row<"Chapter">): number {
  return row.online_reward1.find(([gtid]) => gtid === Goods.Gold)?.[1] ?? 0
}
