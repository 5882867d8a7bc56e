/** The table stores ratios and scales in ten-thousandths. */
const WHOLE = 10_000

/** Returns the scale of a player's unit, which depends on the ratio of that player's power to the own power. */
export function sizeByPower(power: number, column: "big_scale" | "small_scale"): number {
  const own = ISN("RoleDataCache").GetPowerInfoByID(0)
  const ratio = own ? Math.floor((power / own) * WHOLE) : Number.POSITIVE_INFINITY
  const row = configCross_war_head_scale.getDatas()?.findLast(({ power_radio }) => power_radio <= ratio)
  return row ? row[column] / WHOLE : 1
}
