import { afterEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, textOf } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const layer = "UIRoot/NormalView"

it("pays for each day on which the player comes, seven to a page", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { realm } = client
  const { player } = play
  const cache = realm.ISN("SevenLoginDataCache")
  expect([cache.day, cache.getCurShowGroup()]).toEqual([1, 0])
  Object.assign(player.data("loginDays"), { days: 8, paid: [3, 1, 2, 4, 5, 6] })
  realm.ISN("SevenLoginControl").reqSevenLoginInfo()
  await play.until("the days", () => cache.day === 8)
  expect(cache.getDayMax).toEqual([1, 2, 3, 4, 5, 6])
  realm.uiMgr.openView("SevenLoginView")
  const days = `${layer}/SevenLoginView/days`
  await play.until("the seventh day", () => isShown(client, `${days}/day7/btnClaim`))
  await play.run(0.5)
  tap(client, `${days}/day7/btnClaim`)
  // Its page is full: the next one follows, with rewards of its own.
  await play.until("the next page", () => textOf(client, `${days}/day1/txtDay`) === "Day 8")
  expect(isShown(client, `${days}/day1/btnClaim`)).toBe(true)
})

it("collects what belongs together, once it is known well enough", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { realm } = client
  const { player } = play
  const cache = realm.ISN("AchievementDataCache")
  const [first] = realm.configIllustrated.getDatas()!
  const { id, type, condition } = first!
  expect(cache.GetCollectionStateByTypeAndId(type, id)).toBe(2)
  // The book knows more than the player.
  realm.ISN("AchievementControl").reqCollectionEnhance(id)
  await play.run(1)
  expect(cache.GetCollectionLevelByTypeAndId(type, id)).toBe(0)

  for (const [, skill] of condition) play.world.command(player, `skill ${skill} 1`)
  await play.until("the red dot", () => cache.GetRedByType(type) === 1)
  realm.ISN("AchievementControl").reqCollectionEnhance(id)
  await play.until("the entry", () => cache.GetCollectionLevelByTypeAndId(type, id) === 1)
  expect(cache.GetRedByType(type)).toBe(0)
})
