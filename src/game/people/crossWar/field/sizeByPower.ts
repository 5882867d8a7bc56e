const SHARE = 10_000

/** Those who are stronger than the player are larger on the war's maps. */
export function sizeByPower(power: number, column: "big_scale" | "small_scale"): number {
  const own = ISN("RoleDataCache").GetPowerInfoByID(0)
  const ratio = own ? Math.floor((power / own) * SHARE) : Number.POSITIVE_INFINITY
  const row = configCross_war_head_scale.getDatas()?.findLast(({ power_radio }) => power_radio <= ratio)
  return row ? row[column] / SHARE : 1
}
