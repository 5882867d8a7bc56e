/*
 * Tracks a player's claims on each fund and pays the rewards of the `Fund_reward` table. Buying a
 * bundle unlocks a paid track; both reward requests then go through `claim`, which tests progress,
 * track and earlier claims and marks the level before the caller pays the goods. Every access to
 * the saved state goes through `recordOf`, which creates a fund's record on first use, and
 * progress is counted afresh each time instead of being stored.
 */
import { TaskKind } from "../../content/tasks/kinds"
import { FundTrack } from "../../src/config/contract/tracks"
import type { Row } from "../../src/config/Tables"
import { countOf } from "../counts"
import { type GoodsPair, reward, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    /** By fund id: the unlocked tracks, and the claimed levels of each track. */
    fund: Record<number, { bought: FundTrack[]; claimed: Record<FundTrack, number[]> }>
  }
}

const tracks = [FundTrack.Free, FundTrack.High, FundTrack.Mid]
/** What counts as progress, by fund id. */
const progressKinds: Readonly<Record<number, TaskKind>> = { 1: TaskKind.Level, 2: TaskKind.OpenBoxes }

/** Funds: rewards by progress, on a free track and on two paid ones. */
export default feature({
  name: "fund",
  fresh: () => ({}),

  onBundleBought(player, { id }) {
    for (const fund of player.world.tables.Fund.rows) {
      // 0 stands for a bundle that belongs to neither paid track of this fund. The loop goes on
      // after a match, so one bundle can unlock tracks of several funds.
      const track = id === fund.gift_id ? FundTrack.High : id === fund.mid_gift_id ? FundTrack.Mid : 0
      if (!track) continue
      recordOf(player, fund.id).bought.push(track)
      sendFund(player, fund.id)
    }
  },

  requests: {
    "fund.fund_info_c2s": (player, { fund_id }) => sendFund(player, fund_id),

    "fund.fund_get_reward_c2s"(player, { fund_id, lv, type }) {
      const goods = claim(player, fund_id, type, lv)
      if (!goods) {
        refuse(player, Refusal.Invalid)
        return
      }
      player.send("fund.fund_get_reward_s2c", { fund_id, lv, type })
      reward(player, goods)
    },

    "fund.fund_get_reward_all_c2s"(player, { fund_id }) {
      const rows = player.world.tables.Fund_reward.getDataListByKey(fund_id) ?? []
      // `claim` both tests and marks, so this one pass claims whatever is due and skips the rest
      // as empty lists. With progress 12 and levels that need 5, 10 and 20, each unlocked track
      // yields the goods of the first two.
      const goods = tracks.flatMap(track => rows.flatMap(({ level }) => claim(player, fund_id, track, level) ?? []))
      const { claimed } = recordOf(player, fund_id)
      player.send("fund.fund_get_reward_all_s2c", {
        fund_id,
        free_got_reward: claimed[FundTrack.Free],
        high_got_reward: claimed[FundTrack.High],
        high_got_reward_2: claimed[FundTrack.Mid],
      })
      reward(player, summed(goods))
    },
  },
})

function recordOf(player: Player, fund: number) {
  const funds = player.data("fund")
  // The free track counts as bought from the start, so `claim` needs no special case for it.
  funds[fund] ??= {
    bought: [FundTrack.Free],
    claimed: { [FundTrack.Free]: [], [FundTrack.High]: [], [FundTrack.Mid]: [] },
  }
  return funds[fund]
}

function progressOf(player: Player, fund: number): number {
  return countOf(player, [progressKinds[fund] ?? 0]) ?? 0
}

/** Marks a reward as claimed and returns its goods, or undefined if it can't be claimed. */
function claim(player: Player, fund: number, track: FundTrack, level: number): readonly GoodsPair[] | undefined {
  const row = player.world.tables.Fund_reward.getDataByKeys("id", fund, "level", level)
  const { bought, claimed } = recordOf(player, fund)
  // The third number of the condition is the progress needed; without one, the level counts as
  // reached. An unknown level has no row and is turned down as well.
  const isReached = row && progressOf(player, fund) >= (row.condition[2] ?? 0)
  if (!isReached || !bought.includes(track) || claimed[track].includes(level)) return undefined
  // From here on the level counts as claimed, so the caller has to pay the returned goods: a
  // second call returns undefined.
  claimed[track].push(level)
  return goodsOf(row, track)
}

function goodsOf({ reward, high_reward, mid_reward }: Row<"Fund_reward">, track: FundTrack): readonly GoodsPair[] {
  return { [FundTrack.Free]: reward, [FundTrack.High]: high_reward, [FundTrack.Mid]: mid_reward }[track]
}

function sendFund(player: Player, fund_id: number): void {
  const { bought, claimed } = recordOf(player, fund_id)
  player.send("fund.fund_info_s2c", {
    fund_id,
    process: progressOf(player, fund_id),
    pay_status: bought.includes(FundTrack.High) ? 1 : 0,
    pay_status_2: bought.includes(FundTrack.Mid) ? 1 : 0,
    free_got_reward: claimed[FundTrack.Free],
    high_got_reward: claimed[FundTrack.High],
    high_got_reward_2: claimed[FundTrack.Mid],
  })
}
