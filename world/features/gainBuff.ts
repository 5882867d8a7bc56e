import type { GainBuff } from "../../build/generated/messages"
import type { GainBuffType } from "../../src/config/contract/gainBuffs"
import { pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"

declare module "../Feature" {
  interface PlayerData {
    /** By kind: how many boosted uses are left, and when it ends in server seconds. */
    gainBuff: Record<number, { uses: number; until: number }>
  }
}

const [USES, UNTIL] = [1, 2]
/** Goods of which one stands for a bonus, by the bonus's type. */
const GOODS = 240_000

/** Bonuses for a while. */
export default feature({
  name: "gainBuff",
  fresh: () => ({}),

  /** Goods that stand for bonuses become them at once. */
  afterChanges(player) {
    for (const { id, type } of player.world.tables.Specil_buff.getDatas() ?? [])
      if (pay(player, [[GOODS + type, 1]])) grantBuff(player, id)
  },

  requests: {
    "gain_buff.gain_buff_info_c2s"(player) {
      const kinds = Object.keys(player.data("gainBuff"))
      player.send("gain_buff.gain_buff_info_s2c", { gain_buff_list: kinds.map(kind => recordOf(player, +kind)) })
    },
  },
})

/** Grants a bonus as its row of `Specil_buff` says; a running one is renewed. */
export function grantBuff(player: Player, kind: number): void {
  const row = player.world.tables.Specil_buff.getDataByKey(kind)
  if (!row) return
  player.data("gainBuff")[kind] = { uses: row.quantity, until: row.time ? player.world.seconds() + row.time : 0 }
  player.send("gain_buff.gain_buff_update_s2c", { gain_buff: recordOf(player, kind) })
}

/** Spends one boosted use; false when there is none. */
export function useBuff(player: Player, kind: number): boolean {
  const buff = player.data("gainBuff")[kind]
  if (!buff || (buff.until && buff.until <= player.world.seconds())) return false
  const isCounted = !!player.world.tables.Specil_buff.getDataByKey(kind)?.quantity
  if (isCounted && !buff.uses) return false
  if (isCounted) {
    buff.uses--
    player.send("gain_buff.gain_buff_update_s2c", { gain_buff: recordOf(player, kind) })
  }
  return true
}

/** A number with what a bonus adds to it, in hundredths. */
export function withBuff(player: Player, kind: GainBuffType, value: number): number {
  const { param1 = 0 } = player.world.tables.Specil_buff.getDataByKey(kind) ?? {}
  return useBuff(player, kind) ? Math.floor(value * (1 + param1 / 100)) : value
}

function recordOf(player: Player, kind: number): GainBuff {
  const { uses = 0, until = 0 } = player.data("gainBuff")[kind] ?? {}
  return {
    k: kind,
    list: [
      { k: USES, v: uses },
      { k: UNTIL, v: until },
    ],
  }
}
