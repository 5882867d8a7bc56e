import { Goods } from "../../build/generated/goods"
import type { AdInfo } from "../../build/generated/messages"
import { adGoods } from "../../src/config/adGoods"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { Privilege, PrivilegeCardEffect } from "../../src/config/contract/privileges"
import { pickBy } from "../chance"
import { give, reward } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { goldOf } from "./mall"
import { cardValue, hasPrivilege } from "./privilege"

declare module "../Feature" {
  interface PlayerData {
    films: {
      /** By id of `Ads`. `next` is the server time in seconds from which the ad can be watched again. */
      watched: Record<number, { today: number; ever: number; next: number }>
      /** Free turns of the wheel. */
      spins: number
    }
  }
}

/** Rewards for ads, and the wheel of prizes. The local world does not check whether an ad was watched. */
export default feature({
  name: "films",
  fresh: () => ({ watched: {}, spins: 1 }),

  adRewards: {
    [ADS_TYPE.AD_TURNTABLE](player, spins) {
      player.data("films").spins += spins
      sendWheel(player)
    },
  },

  onEnter(player) {
    sendAll(player)
    sendWheel(player)
  },

  onNewDay(player) {
    const record = player.data("films")
    for (const ad of Object.values(record.watched)) ad.today = 0
    record.spins = Math.max(record.spins, 1)
    if (!player.session) return
    sendAll(player)
    sendWheel(player)
  },

  requests: {
    "ad.ad_info_c2s": sendAll,
    // Rewards and limits depend only on the request at the end of an ad.
    "ad.ad_begin_c2s"() {},

    "ad.ad_reward_c2s"(player, { config_id, ext, is_free }) {
      const row = player.world.tables.Ads.getDataByKey(config_id)
      const ad = adOf(player, config_id)
      const now = player.world.seconds()
      const isRefused = !row || hasSeenAll(player, config_id) || ad.next > now
      if (isRefused || (is_free && !hasPrivilege(player, Privilege.NO_ADS))) {
        refuse(player, Refusal.Invalid)
        return
      }
      const [, , [step, first, most]] = row.reward
      const amount = ad.ever ? Math.min(most, Math.ceil(first + ad.ever * step)) : first
      ad.today++
      ad.ever++
      const giveReward = player.world.features.find(({ adRewards }) => adRewards?.[config_id])?.adRewards?.[config_id]
      if (giveReward) giveReward(player, amount, ext ?? 0)
      else reward(player, [[adGoods(row), amount]])
      player.send("ad.ad_reward_s2c", { new_ad: infoOf(player, config_id) })
    },

    "ad.ad_wheel_info_c2s": sendWheel,

    "ad.ad_wheel_spin_c2s"(player) {
      const record = player.data("films")
      if (!record.spins) {
        refuse(player, Refusal.NotEnough)
        return
      }
      record.spins--
      const rows = player.world.tables.Turntable.rows
      const row = pickBy(rows, ({ weight }) => weight)
      sendWheel(player)
      player.send("ad.ad_wheel_spin_s2c", { id: rows.indexOf(row) + 1 })
      // The client shows the prize when the wheel stops.
      const [gtid, num = 0] = row.reward
      give(player, gtid === Goods.RoadGold ? goldOf(player, num) : [row.reward])
    },
  },
})

/** Whether a player has reached the daily limit of an ad. */
export function hasSeenAll(player: Player, ad: ADS_TYPE | 0): boolean {
  const { times = 0 } = player.world.tables.Ads.getDataByKey(ad) ?? {}
  return adOf(player, ad).today >= times + cardValue(player, PrivilegeCardEffect.ADTIMES, ad)
}

function adOf(player: Player, ad: number) {
  const { watched } = player.data("films")
  watched[ad] ??= { today: 0, ever: 0, next: 0 }
  return watched[ad]
}

function infoOf(player: Player, config_id: number): AdInfo {
  const { today, ever, next } = adOf(player, config_id)
  return { config_id, count: today, next_time: next, history_count: ever }
}

function sendAll(player: Player): void {
  const rows = player.world.tables.Ads.rows
  player.send("ad.ad_info_s2c", { ad_list: rows.map(({ id }) => infoOf(player, id)) })
}

function sendWheel(player: Player): void {
  player.send("ad.ad_wheel_info_s2c", { num: player.data("films").spins, cd: 0 })
}
