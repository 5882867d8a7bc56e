/*
 * Follows the sign-in event over two days: the first reward is claimed on its screen, a simulated
 * day passes, and the second becomes ready without a new login by the test.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ActivityType } from "../src/config/contract/activities"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, play, player } from "./harness/game"
import { isShown, tap, view } from "./harness/screen"

const days = `${view("ActivityFrogLoginView")}/days`

enterEachTest()
beforeEach(async () => {
  keepAwake(client)
  await play.run(1)
})

it("gives one reward for each day with a login", async () => {
  play.world.command(player, "event 119 10")
  await play.until("its icon", () => client.realm.ISN("MainViewModel").icons.has(119))
  client.realm.ISN("MainViewModel").openEvent(119)
  await play.until("the first day", () => isShown(client, `${days}/day0/ready`))
  // Only one day may be ready at a time; the same is checked for the third day below.
  expect(isShown(client, `${days}/day1/ready`)).toBe(false)
  tap(client, `${days}/day0/itemGrid`)
  await play.until("its goods", () => isShown(client, `${days}/day0/itemGrid/received`))
  expect(client.realm.ISN("SignInDataCache").GetSignRed(ActivityType.FrogLogin)).toBe(0)
  await play.run(DAY, 600)
  await play.until("the second day", () => isShown(client, `${days}/day1/ready`))
  expect(isShown(client, `${days}/day2/ready`)).toBe(false)
  // The world has counted both days, but only the first day's reward is claimed.
  expect(player.data("signIn")[ActivityType.FrogLogin]).toMatchObject({ days: 2, claimed: [11901] })
})
