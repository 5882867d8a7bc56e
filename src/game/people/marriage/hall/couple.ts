import type { RoleFigure } from "../../../../../build/generated/messages"
import { Gender } from "../../../../config/contract/gender"

/** Number of job changes from which on a character has another embrace animation. */
const GROWN = 4

/** Returns the role ids of the left and the right partner: sorted by gender, then by role id. */
export function coupleSides(couple: readonly { role_id: number; figure: Pick<RoleFigure, "gender"> }[]): number[] {
  const side = ({ figure }: (typeof couple)[number]) => Number(figure.gender === Gender.Female)
  return [...couple].sort((a, b) => side(a) - side(b) || a.role_id - b.role_id).map(({ role_id }) => role_id)
}

/** Returns the embrace animations of the two partners. */
export function hugOf(left: RoleFigure, right: RoleFigure): { left: string; right: string } {
  if (left.gender !== right.gender) return { left: "qin", right: "qin" }
  const hug = left.gender === Gender.Female ? "bao" : "quan"
  const isGrown = ({ job_figure }: RoleFigure) => (configJobs.getDataByKey(job_figure)?.change_times ?? 0) >= GROWN
  const [first, second] = [isGrown(left), isGrown(right)]
  return { left: first && !second ? `${hug}2` : hug, right: second && !first ? `${hug}2` : hug }
}
