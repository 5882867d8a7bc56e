import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { IdleType } from "../../src/config/contract/idle"
import { countOf } from "../counts"
import { type GoodsPair, give, reward, rewardsOf } from "../economy"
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
    [ADS_TYPE.AD_DUNGEON_INCOME]: (player, seconds) => reward(player, lootOf(player, IdleType.Online, seconds)),
  },

  onEnter: rest,
  everySecond: rest,

  requests: {
    "main_chapter.main_chapter_reward_info_c2s"(player, { type }) {
      const kind = kindOf(type)
      const sum_second = player.data("idle").seconds[kind]
      const reward_list = rewardsOf(lootOf(player, kind, sum_second))
      player.send("main_chapter.main_chapter_reward_info_s2c", { type, sum_second, reward_list })
    },

    "main_chapter.main_chapter_claim_reward_c2s"(player, { type }) {
      const kind = kindOf(type)
      const record = player.data("idle")
      const loot = lootOf(player, kind, record.seconds[kind])
      if (loot.length) {
        record.seconds[kind] = 0
        record.claims++
        give(player, loot)
      }
      player.send("main_chapter.main_chapter_claim_reward_s2c", { type, reward_list: rewardsOf(loot) })
    },
  },
})

const kindOf = (type: number) => (type === IdleType.Online ? IdleType.Online : IdleType.Offline)

function lootOf(player: Player, kind: IdleType, seconds: number): GoodsPair[] {
  const part = (countOf(player, [TaskKind.Parts]) ?? 0) + 1
  const row = player.world.tables.Chapter.getDataByKey(part)
  if (!row) return []
  const isOnline = kind === IdleType.Online
  const times = (goods: readonly GoodsPair[], every: number) =>
    goods.map(([gtid = 0, num = 0]) => [
      gtid,
      withBuff(player, GainBuffType.IdleBuff, Math.floor((num * seconds) / every)),
    ])
  const found = isOnline
    ? [
        ...times(row.online_reward1, ConfigGlobal.online_reward1_time),
        ...times(row.online_reward2, ConfigGlobal.online_reward2_time),
      ]
    : [
        ...times(row.offline_reward1, ConfigGlobal.offline_reward1_time),
        ...times(row.offline_reward2, ConfigGlobal.offline_reward2_time),
      ]
  return found.filter(([, num = 0]) => num > 0)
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
