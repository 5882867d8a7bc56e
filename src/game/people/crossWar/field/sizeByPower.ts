import { WHOLE } from "../../../../base/shares"

/** Returns the scale of a player's unit. It depends on the ratio of `power` to the power of the own character. */
export function sizeByPower(power: number, column: "big_scale" | "small_scale"): number {
  const own = ISN("RoleDataCache").GetPowerInfoByID(0)
  const ratio = own ? Math.floor((power / own) * WHOLE) : Number.POSITIVE_INFINITY
  const row = configCross_war_head_scale.rows.findLast(({ power_radio }) => power_radio <= ratio)
  return row ? row[column] / WHOLE : 1
}
