import { afterEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"

let play: Play
afterEach(() => play.stop())

it("fights its way along the road from the first login on, and is paid for it", async () => {
  play = await Play.start()
  const { realm, errors } = await enterAs(play, "anna")
  const { saved } = [...play.world.sessions][0]!.player!
  const boxes = saved.goods[1001] ?? 0
  expect(realm.battleMain.data.chapterId).toBe(1)
  await play.until("the second part", () => realm.battleMain.data.chapterId === 2)
  await play.until("the second stage", () => realm.battleMain.data.chapterId === 6, 300)
  expect([realm.chapterDataCache.curChapterId, saved.goods[1001]! - boxes > 10, errors.slice(5)]).toEqual([6, true, []])
})
