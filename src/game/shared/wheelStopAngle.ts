import { MathUtil } from "../../core/util/MathUtil"

/** How far a wheel turns, in degrees, until one of its places lies at the top, a little off its middle: less than `reach`. */
export function wheelStopAngle(place: number, places: number, turns: number, reach = 180 / places): number {
  return 360 * turns + (360 / places) * place + MathUtil.getRandomInt(Math.ceil(1 - reach), Math.floor(reach))
}
