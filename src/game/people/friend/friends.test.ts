/*
 * Tests how the friend model keeps its four lists when pages, pushed changes and search results
 * arrive. Before each test the model is registered anew and filled with the same small pages. The
 * tests then compare role ids in list order, so they check positions as well as membership.
 */
import { beforeEach, expect, test } from "vitest"
import type { FriendRoleInfo } from "../../../../build/generated/messages"
import { FriendListType } from "../../../config/contract/friends"
import { reds, setUpFeature } from "../../shared/testing/setUpFeature"
import { FriendModel } from "./FriendModel"

const { FriendList, FriendRequest, FriendRecommend, FriendBlack } = FriendListType
/**
 * The order of the expected arrays below: friends, requests, recommendations, blocked players.
 */
const lists = [FriendList, FriendRequest, FriendRecommend, FriendBlack]

setUpFeature({})
const forgotten: number[] = []
/**
 * Stands in for the chat data and records whose messages the model asks to remove.
 */
class ChatDataCache {
  RemoveFriendDataByBlack = (id: number) => void forgotten.push(id)
}
Object.assign(ISInclude, { ChatDataCache })

/**
 * Builds a row with just the fields the model needs here, offline by default.
 */
const row = (role_id: number, type = 0, more: Partial<FriendRoleInfo> = {}) =>
  ({ role_id, type, is_online: 0, offline_time: 0, ...more }) as FriendRoleInfo
const page = (type: FriendListType, page: number, ...rows: FriendRoleInfo[]) => ({
  type,
  page,
  num: 25,
  friend_list: rows,
})

let model: FriendModel
const ids = () => lists.map(list => model.GetListByType(list)!.map(({ role_id }) => role_id))
// Every test starts from friends 1 and 2, requests 3 and 4, recommendations 3 and 5, and blocked
// player 6. Player 3 is in two lists on purpose.
beforeEach(() => {
  ISInclude.FriendModel = class extends FriendModel {}
  model = ISN("FriendModel")
  model.addPage(page(FriendList, 1, row(1, 4), row(2, 4)))
  model.addPage(page(FriendRequest, 1, row(3, 2), row(4, 2)))
  model.addPage(page(FriendRecommend, 1, row(3), row(5)))
  model.addPage(page(FriendBlack, 1, row(6, 5)))
})

// Each case holds a change type, the pushed rows and the lists afterwards. A new friend leaves the
// requests but stays recommended. In the last case the row's own type decides: 7 with type 2 is
// added and 3 with type 0 is removed.
test.each([
  ["a new friend", 1, [row(3, 4)], [[1, 2, 3], [4], [3, 5], [6]]],
  ["a removed friend", 2, [row(1)], [[2], [3, 4], [3, 5], [6]]],
  ["a blocked player", 3, [row(2, 5)], [[1], [3, 4], [3, 5], [6, 2]]],
  ["an unblocked player", 4, [row(6)], [[1, 2], [3, 4], [3, 5], []]],
  ["a new request and a refused one", 5, [row(7, 2), row(3, 0)], [[1, 2], [4, 7], [3, 5], [6]]],
])("updates the lists for %s", (_, type, friend_list, after) => {
  model.change({ type, friend_list })
  expect(ids()).toEqual(after)
  // The red dot counts the open requests.
  expect(reds.friend_red).toBe(after[1]!.length)
  // Blocking is the one change that removes chat data. The splice also empties the record for the
  // next case.
  expect(forgotten.splice(0)).toEqual(type === 3 ? [2] : [])
})

test("lists a player once who is received by page and by push", () => {
  model.change({ type: 1, friend_list: [row(11, 4)] })
  model.addPage(page(FriendList, 2, row(10, 4), row(11, 4, { name: "new" })))
  // Player 11 keeps the place given by the push, while the page's newer data replaces the old row.
  expect(ids()[0]).toEqual([1, 2, 11, 10])
  expect(model.GetListByType(FriendList)![2]!.name).toBe("new")
  // Page 1 starts the list over instead of adding to it.
  model.addPage(page(FriendList, 1, row(1, 4)))
  expect(ids()[0]).toEqual([1])
})

test("knows friends whose page isn't in the list", () => {
  model.addPage(page(FriendList, 2, row(10, 4), row(11, 4)))
  model.addPage(page(FriendList, 1, row(1, 4), row(2, 4)))
  // After page 1 restarted the list, 10 and 11 are no longer in it but still count as friends.
  // Removing 10 must work all the same.
  model.change({ type: 2, friend_list: [row(10)] })
  expect([1, 2, 10, 11].filter(id => model.IsFriend(id))).toEqual([1, 2, 11])
})

test("forgets a friend who was replaced by another during a lost connection", () => {
  // Here num equals the number of rows, unlike the 25 of the helper, so friend 1 must be
  // forgotten.
  model.addPage({ ...page(FriendList, 1, row(2, 4), row(7, 4)), num: 2 })
  expect([1, 2, 7].filter(id => model.IsFriend(id))).toEqual([2, 7])
})

test("sorts search results by online state, then by the time of leaving", () => {
  const online = { is_online: 1 }
  model.setFound([
    row(1, 0, online),
    row(2, 0, { offline_time: 100 }),
    row(3, 0, { offline_time: 200 }),
    row(4, 0, online),
  ])
  // Players 1 and 4 are online and keep their order. Player 3 left at 200, later than player 2 at
  // 100, and comes first.
  expect(model.searchList!.map(({ role_id }) => role_id)).toEqual([1, 4, 3, 2])
})
