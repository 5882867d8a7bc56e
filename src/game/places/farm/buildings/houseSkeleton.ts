import { BuildingId } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { housePlaces } from "../fields/layout"

/** Returns the path of a building's skeleton. The barn has a festive one during an event. */
export function houseSkeleton(building: number): string {
  const now = TimeUtil.serverTime
  const from = TimeUtil.getLocalTimeToUTC8(2024, 4, 26)
  const to = TimeUtil.getLocalTimeToUTC8(2024, 5, 26, 23, 59, 59)
  const isFeast = building === BuildingId.Barn && now >= from && now <= to
  return `effect/screen/village_${housePlaces.find(({ id }) => id === building)!.house}${isFeast ? "fest" : ""}`
}
