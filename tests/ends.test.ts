/** What comes after the last of something. */

import { afterEach, expect, it } from "vitest"
import { amountOf } from "../world/economy"
import { Play } from "./harness/Play"

const DIAMONDS = 2

let play: Play
afterEach(() => play.stop())

it("pays for the last boss of the road once, however often it is beaten", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const last = world.tables.Chapter.getDatas()!.at(-1)!.id
  hero.data("mainChapter").part = last
  const win = () => {
    const before = amountOf(hero, DIAMONDS)
    world.answer(hero, "main_chapter.main_chapter_result_c2s", { part_id: last, result: 0 })
    return amountOf(hero, DIAMONDS) - before
  }
  expect([win() > 0, win(), win()]).toEqual([true, 0, 0])
  expect(hero.data("mainChapter").part).toBe(last)
})
