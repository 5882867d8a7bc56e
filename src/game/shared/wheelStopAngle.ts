import { MathUtil } from "../../core/util/MathUtil"

/** Returns the angle in degrees by which a wheel turns until a sector is at the top, at most `reach` off its middle. */
export function wheelStopAngle(sector: number, sectors: number, turns: number, reach = 180 / sectors): number {
  return 360 * turns + (360 / sectors) * sector + MathUtil.getRandomInt(Math.ceil(1 - reach), Math.floor(reach))
}
