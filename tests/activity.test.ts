/*
 * Starts and ends events by command and by the realm's schedule, and reads the outcome from the
 * client's activity cache. The tests move the game's time forward and then wait for a state, so a
 * change has to reach the client before they go on.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ActivityState, ActivityType } from "../src/config/contract/activities"
import { editionsOf, planOf } from "../world/activities"
import { client, enterEachTest, play, player } from "./harness/game"

enterEachTest()
beforeEach(async () => {
  await play.run(1)
})

const cache = () => client.realm.ISN("ActivityDataCache")
const stateOf = (type: number) => cache().GetActivityInfo(type)?.state ?? ActivityState.Null

it("starts any event for any number of days, announces it, and ends it", async () => {
  const round = () => cache().GetActivityInfo(ActivityType.OptionGift)!.round
  // The numbers after the type are the days that the event lasts and the days of notice: it opens
  // a day after the announcement and ends two days later. Without the last number it opens with no
  // notice, and 0 days end it.
  play.world.command(player, `event ${ActivityType.OptionGift} 2 1`)
  await play.until("the announcement", () => stateOf(ActivityType.OptionGift) === ActivityState.Preview)
  // Read during the preview, because `round` needs an entry in the cache and there may be none
  // once the event is over.
  const first = round()
  await play.run(DAY, 600)
  await play.until("the opening", () => stateOf(ActivityType.OptionGift) === ActivityState.Open, 900)
  await play.run(2 * DAY, 600)
  await play.until("the end", () => stateOf(ActivityType.OptionGift) === ActivityState.Null, 900)
  play.world.command(player, `event ${ActivityType.OptionGift} 1`)
  await play.until("another edition", () => stateOf(ActivityType.OptionGift) === ActivityState.Open)
  expect(round()).toBe(first + 1)
  play.world.command(player, `event ${ActivityType.OptionGift} 0`)
  await play.until("its end by hand", () => stateOf(ActivityType.OptionGift) === ActivityState.Null)
})

it("follows the schedule by the realm's clock, week after week", async () => {
  expect(stateOf(ActivityType.PiggyBank)).toBe(ActivityState.Open)
  const { round, end_time } = cache().GetActivityInfo(ActivityType.PiggyBank)!
  // Runs to 600 seconds after the end of the current edition, so that the next one is due.
  await play.run(end_time - play.world.seconds() + 600, 600)
  await play.until("the next week", () => cache().GetActivityInfo(ActivityType.PiggyBank)!.round === round + 1, 900)
  expect(cache().GetActivityInfo(ActivityType.PiggyBank)!.end_time).toBe(end_time + 7 * DAY)
})

it("lets newcomers learn to play before the festivals call", async () => {
  play.world.levers.festivals = true
  const festivals = () =>
    Object.keys(editionsOf(play.world))
      .map(Number)
      .filter(type => planOf(type).opensWith)
  await play.run(2)
  // The first value shows that there are festivals to check, since `some` is also false for an
  // empty list. `some(stateOf)` works because `Null` is falsy.
  expect([festivals().length > 0, festivals().some(stateOf)]).toEqual([true, false])
  play.world.command(player, "level 12")
  await play.until("a festival", () => festivals().some(stateOf))
})
