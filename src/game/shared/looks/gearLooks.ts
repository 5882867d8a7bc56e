import { FigurePart, HIDDEN_LOOK, OWN_LOOK } from "../../../config/contract/equipment"

/**
 * Returns the looks for an equipment location: the worn piece's own look, the hidden look except for weapons, then
 * owned looks and missing ones. Pieces with the same picture are listed once.
 */
export function gearLooks(location: number): number[] {
  const got = ISN("EquipDataCache").equipCidToGot
  const jobs = configJobs.getDataByKey(ISN("RoleDataCache").GetJob())?.transmog_list ?? []
  const byPicture = new Map<string, number>()
  for (const { id, part, job, icon, is_hide } of configEquipment.rows)
    if (part === location && is_hide !== 1 && jobs.includes(job))
      byPicture.set(icon, Math.min(byPicture.get(icon) ?? Number.POSITIVE_INFINITY, id))
  for (const id of [...got].sort((a, b) => a - b)) {
    const icon = configEquipment.getDataByKey(id)?.icon
    if (icon !== undefined && byPicture.has(icon)) byPicture.set(icon, id)
  }
  const has = (id: number) => ISN("EquipModel").checkEquipGot(id)
  const looks = [...byPicture.values()]
    .filter(id => !configEquipment.getDataByKey(id)!.preview || has(id))
    .sort((a, b) => Number(has(b)) - Number(has(a)) || a - b)
  return [OWN_LOOK, ...(location === FigurePart.Weapon ? [] : [HIDDEN_LOOK]), ...looks]
}
