/*
 * Runs 14 worlds for 60 days each on a simulated clock and looks at the events of each day. Their
 * icons are counted, not the events, because a group takes only one place.
 */
import { expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { clientDir } from "../tools/files"
import { editionsOf, stateOf } from "../world/activities"
import { World } from "../world/World"

/** Number of event buttons beside the fight on a common screen size. */
const PLACES = 4
const REALMS = 14
const DAYS = 60

it("schedules at least one event on each day, and no more than there are buttons beside the fight", async () => {
  for (let realm = 0; realm < REALMS; realm++) {
    // Date.UTC carries surplus days into later months: realm 1 starts on day 62, which is 3 March.
    // Thus the realms begin at different times of the year.
    let now = Date.UTC(2027, 0, 1 + realm * 61, 12)
    const world = await World.start({ clientDir, clock: () => now })
    const { Activity_control, Mainicon } = world.tables
    // The world's clock reads `now`, so adding a day here moves the world, too.
    for (let day = 1; day <= DAYS; day++, now += DAY * 1000) {
      const running = Object.entries(editionsOf(world)).filter(([, edition]) => stateOf(edition, world.seconds()))
      // Events of a group share an icon.
      const icons = new Set(running.flatMap(([type]) => Activity_control.getDataByKey(Number(type))?.main_icon || []))
      const beside = [...icons].filter(icon => Mainicon.getDataByKey(icon)?.hide_mainview !== 1)
      const when = `day ${day} of the realm that began on ${new Date(now - (day - 1) * DAY * 1000).toDateString()}`
      expect(icons.size, when).toBeGreaterThan(0)
      expect(beside.length, `${when}: ${beside}`).toBeLessThanOrEqual(PLACES)
    }
    await world.stop()
  }
})
