import { MathUtil } from "../../core/util/MathUtil"

/** How far a wheel turns, in degrees, until one of its places lies at the top, a little off its middle. */
export function restingAngle(place: number, places: number, turns: number): number {
  const step = 360 / places
  return 360 * turns + step * place + MathUtil.getRandomInt(Math.ceil(1 - step / 2), Math.floor(step / 2))
}
