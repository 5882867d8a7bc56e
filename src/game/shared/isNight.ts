import { platform } from "../../engine/platform"

/** Hour at which it gets dark. */
const EVENING = 20
/** Hour at which it gets light. */
const MORNING = 6

/** Whether it is night on the device's clock. */
export function isNight(): boolean {
  const hour = new Date(platform.date()).getHours()
  return hour >= EVENING || hour < MORNING
}
