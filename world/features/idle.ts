import type { Reward } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { IdleType } from "../../src/config/contract/idle"
import { countOf } from "../counts"
import { type GoodsPair, give, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { withBuff } from "./gainBuff"

declare module "../Feature" {
  interface PlayerData {
    idle: {
      /** When the player was last online, in server seconds. */
      seen: number
      /** Seconds without claimed rewards: offline and online. */
      seconds: [offline: number, online: number]
      claims: number
    }
  }
}

/** Seconds. Shorter absences count as time in the game. */
const MIN_ABSENCE = 300

/** Idle rewards: collected all the time, at a lower rate while the player is offline. */
export default feature({
  name: "idle",
  fresh: ({ world }) => ({ seen: world.seconds(), seconds: [0, 0], claims: 0 }),

  counts: { [TaskKind.Rest]: player => player.data("idle").claims },

  /** The ad grants the rewards of so many seconds at once. */
  adRewards: {
    [ADS_TYPE.AD_DUNGEON_INCOME]: (player, seconds) =>
      reward(
        player,
        lootOf(player, IdleType.Online, seconds).map(({ gtid, num }) => [gtid, num]),
      ),
  },

  onEnter: rest,
  everySecond: rest,

  requests: {
    "main_chapter.main_chapter_reward_info_c2s"(player, { type }) {
      const sum_second = player.data("idle").seconds[type === IdleType.Online ? IdleType.Online : IdleType.Offline]
      player.send("main_chapter.main_chapter_reward_info_s2c", {
        type,
        sum_second,
        reward_list: rewardsOf(player, type),
      })
    },

    "main_chapter.main_chapter_claim_reward_c2s"(player, { type }) {
      const reward_list = rewardsOf(player, type)
      if (reward_list.length) {
        const record = player.data("idle")
        record.seconds[type === IdleType.Online ? IdleType.Online : IdleType.Offline] = 0
        record.claims++
        give(
          player,
          reward_list.map(({ gtid, num }) => [gtid, num]),
        )
      }
      player.send("main_chapter.main_chapter_claim_reward_s2c", { type, reward_list })
    },
  },
})

function rewardsOf(player: Player, type: number): Reward[] {
  return lootOf(
    player,
    type,
    player.data("idle").seconds[type === IdleType.Online ? IdleType.Online : IdleType.Offline],
  )
}

function lootOf(player: Player, type: number, seconds: number): Reward[] {
  const part = (countOf(player, [TaskKind.Parts]) ?? 0) + 1
  const row = player.world.tables.Chapter.getDataByKey(part)
  if (!row) return []
  const isOnline = type === IdleType.Online
  const times = (goods: readonly GoodsPair[], every: number) =>
    goods.map(([gtid = 0, num = 0]) => ({
      gtid,
      num: withBuff(player, GainBuffType.IdleBuff, Math.floor((num * seconds) / every)),
      type: 0,
    }))
  const found = isOnline
    ? [
        ...times(row.online_reward1, ConfigGlobal.online_reward1_time),
        ...times(row.online_reward2, ConfigGlobal.online_reward2_time),
      ]
    : [
        ...times(row.offline_reward1, ConfigGlobal.offline_reward1_time),
        ...times(row.offline_reward2, ConfigGlobal.offline_reward2_time),
      ]
  return found.filter(({ num }) => num > 0)
}

/** Counts the time since the player was seen last, as time in the game or away from it. */
function rest(player: Player): void {
  const record = player.data("idle")
  const passed = player.world.seconds() - record.seen
  const isAway = passed >= MIN_ABSENCE
  const limit = isAway ? ConfigGlobal.offline_reward_maxtime : ConfigGlobal.online_reward_maxtime
  const kind = isAway ? IdleType.Offline : IdleType.Online
  record.seconds[kind] = Math.min(record.seconds[kind] + passed, limit)
  record.seen = player.world.seconds()
}
