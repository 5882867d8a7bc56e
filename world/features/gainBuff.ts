import type { GainBuff } from "../../build/generated/messages"
import { OpenFunction } from "../../src/config/contract/functions"
import { GainBuffKey, GainBuffType } from "../../src/config/contract/gainBuffs"
import { amountOf, pay } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    /** By kind: the number of uses left, and the end in server time (seconds, 0: none). */
    gainBuff: Record<number, { uses: number; until: number }>
  }
}

/** Goods that become a bonus have this id plus the bonus's type. */
const GOODS = 240_000
/** The functions without which a bonus has no use. */
const functions: Readonly<Partial<Record<number, OpenFunction>>> = {
  [GainBuffType.MineBuff]: OpenFunction.FUNC_MINE,
  [GainBuffType.StatueBuff]: OpenFunction.FUNC_STATUE,
  [GainBuffType.FarmBuff]: OpenFunction.FUNC_FARM,
}

/** Temporary bonuses. */
export default feature({
  name: "gainBuff",
  fresh: () => ({}),

  /** Turns goods that stand for a bonus into the bonus as soon as the player can use it and it isn't active. */
  afterChanges(player) {
    for (const { id, type } of player.world.tables.Specil_buff.rows) {
      if (!amountOf(player, GOODS + type) || isActive(player, id)) continue
      const needed = functions[id]
      if (needed && !functionsOf(player).includes(needed)) continue
      pay(player, [[GOODS + type, 1]])
      grantBuff(player, id)
    }
  },

  requests: {
    "gain_buff.gain_buff_info_c2s"(player) {
      const kinds = Object.keys(player.data("gainBuff"))
      player.send("gain_buff.gain_buff_info_s2c", { gain_buff_list: kinds.map(kind => recordOf(player, +kind)) })
    },
  },
})

/** Grants the bonus of a row of `Specil_buff`. If the bonus is active, its uses and duration start again. */
export function grantBuff(player: Player, kind: number): void {
  const row = player.world.tables.Specil_buff.getDataByKey(kind)
  if (!row) return
  player.data("gainBuff")[kind] = { uses: row.quantity, until: row.time ? player.world.seconds() + row.time : 0 }
  player.send("gain_buff.gain_buff_update_s2c", { gain_buff: recordOf(player, kind) })
}

/** Spends one use of a bonus. Returns false if the bonus isn't active. */
export function useBuff(player: Player, kind: GainBuffType): boolean {
  if (!isActive(player, kind)) return false
  if (isCounted(player, kind)) {
    player.data("gainBuff")[kind]!.uses--
    player.send("gain_buff.gain_buff_update_s2c", { gain_buff: recordOf(player, kind) })
  }
  return true
}

function isActive(player: Player, kind: number): boolean {
  const buff = player.data("gainBuff")[kind]
  if (!buff || (buff.until && buff.until <= player.world.seconds())) return false
  return !isCounted(player, kind) || buff.uses > 0
}

/** Whether a bonus ends after a number of uses. */
function isCounted({ world }: Player, kind: number): boolean {
  return !!world.tables.Specil_buff.getDataByKey(kind)?.quantity
}

/** Adds a bonus to a value, if the bonus is active, and spends one use. The bonus is a percentage. */
export function withBuff(player: Player, kind: GainBuffType, value: number): number {
  const { param1 = 0 } = player.world.tables.Specil_buff.getDataByKey(kind) ?? {}
  return useBuff(player, kind) ? Math.floor(value * (1 + param1 / 100)) : value
}

function recordOf(player: Player, kind: number): GainBuff {
  const { uses = 0, until = 0 } = player.data("gainBuff")[kind] ?? {}
  return {
    k: kind,
    list: [
      { k: GainBuffKey.Uses, v: uses },
      { k: GainBuffKey.Until, v: until },
    ],
  }
}
