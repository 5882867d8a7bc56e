/*
 * Both ways of shortening an upgrade find its timer through `timerOf`, which asks the features of
 * the world in turn, so nothing here depends on which feature owns it. Goods are checked and paid
 * for before the timer moves, while an ad without a running timer simply has no effect. No player
 * data is kept.
 */
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { HelpType } from "../../src/config/contract/guild"
import { pay } from "../economy"
import { feature, type Timer } from "../Feature"
import type { Player } from "../Player"
import { isCount, Refusal, refuse } from "../refuse"

declare module "../Feature" {
  interface PlayerData {
    hurry: Record<string, never>
  }
}

/** Shortens the running upgrades of all features, by goods and by ads. */
export default feature({
  name: "hurry",
  fresh: () => ({}),

  adRewards: Object.fromEntries(
    [
      [ADS_TYPE.AD_SCIENCE_1, HelpType.Science],
      [ADS_TYPE.AD_EQUIPMENT, HelpType.Box],
      [ADS_TYPE.AD_FARM_BUILDINGS, HelpType.Farm],
    ].map(([ad = 0, kind = 0]) => [
      ad,
      (player: Player, seconds: number, part: number) => timerOf(player, kind, part)?.shorten(seconds),
    ]),
  ),

  requests: {
    "role.role_common_speed_c2s"(player, { type, goods_id, use_num, args1 }) {
      // The amount is capped by the time left: with 100 seconds left and goods worth 60 each,
      // ceil(100 / 60) = 2 are accepted and 3 are refused before payment.
      const seconds = ConfigGlobal.accelerate_goods_effect.find(([id]) => id === goods_id)?.[1]
      const timer = timerOf(player, type, args1 ?? 0)
      if (!seconds || !timer || !isCount(use_num) || use_num > Math.ceil(timer.left / seconds))
        refuse(player, Refusal.Invalid)
      else if (!pay(player, [[goods_id, use_num]])) refuse(player, Refusal.NotEnough)
      else timer.shorten(use_num * seconds)
    },
  },
})

/** Returns the running timer of an upgrade, or undefined. */
export function timerOf(player: Player, kind: number, part = 0): Timer | undefined {
  // Finished timers are skipped, so callers needn't check `left` themselves.
  for (const feature of player.world.features) {
    const timer = feature.timer?.(player, kind, part)
    if (timer && timer.left > 0) return timer
  }
  return undefined
}
