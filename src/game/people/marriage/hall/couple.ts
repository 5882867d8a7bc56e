import type { RoleFigure } from "../../../../../build/generated/messages"
import { Gender } from "../../../../config/contract/gender"

/** From so many changes of their calling on, somebody hugs in another way. */
const GROWN = 4

/** Who stands left and who right: by gender, and for two of one gender the smaller role id left. */
export function coupleSides(couple: readonly { role_id: number; figure: Pick<RoleFigure, "gender"> }[]): number[] {
  const side = ({ figure }: (typeof couple)[number]) => Number(figure.gender === Gender.Female)
  return [...couple].sort((a, b) => side(a) - side(b) || a.role_id - b.role_id).map(({ role_id }) => role_id)
}

/** The animations with which two fall into each other's arms. */
export function hugOf(left: RoleFigure, right: RoleFigure): { left: string; right: string } {
  if (left.gender !== right.gender) return { left: "qin", right: "qin" }
  const hug = left.gender === Gender.Female ? "bao" : "quan"
  const isGrown = ({ job_figure }: RoleFigure) => (configJobs.getDataByKey(job_figure)?.change_times ?? 0) >= GROWN
  const [first, second] = [isGrown(left), isGrown(right)]
  return { left: first && !second ? `${hug}2` : hug, right: second && !first ? `${hug}2` : hug }
}
