/*
 * Checks that the cache keeps comments only for the post in `discussDynamicId`, whether they come
 * as a page or singly.
 */
import { expect, it } from "vitest"
import { setUp } from "../../../core/setUp"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { CircleOfFriendsDataCache } from "./CircleOfFriendsDataCache"
import type { DiscussInfo } from "./CircleOfFriendsDefine"

setPlatform(nodePlatform())
setUp()

it("leaves out comments that arrive after the player has opened another post", () => {
  const cache = new CircleOfFriendsDataCache()
  // Only the two fields that this test needs are filled, hence the cast.
  const comment = (id: number, moment_id: number) => ({ id, moment_id }) as DiscussInfo
  const [first, second] = [1, 2]
  cache.discussDynamicId = second
  cache.SetDiscussListData({ id: first, page: 1, discusses: [comment(11, first)] })
  cache.InsertMoment(comment(12, first))
  expect(cache.discusses.list).toEqual([])
  cache.SetDiscussListData({ id: second, page: 1, discusses: [comment(21, second)] })
  cache.InsertMoment(comment(22, second))
  // A single new comment goes before the received page, so 22 precedes 21.
  expect(cache.discusses.list).toMatchObject([{ id: 22 }, { id: 21 }])
})
