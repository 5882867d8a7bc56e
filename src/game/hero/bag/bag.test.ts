/*
 * Checks how the bag's store merges lists of stacks and how the model adds up amounts from it. The
 * tests feed lists to `BagDataCache` and read the result through `BagModel`, while two listeners
 * write the events into `events` as short strings. The tests share the bag, so it is emptied
 * before each of them.
 */
import { beforeEach, expect, test } from "vitest"
import { setUp } from "../../../core/setUp"
import { BagDataCache } from "./BagDataCache"
import { BagEventDefine } from "./BagDefine"
import { BagModel } from "./BagModel"

let events: string[] = []
let bag: BagDataCache
let model: BagModel
/**
 * Amounts of goods that count as currencies, by id. An id without an entry gives undefined, which
 * the model turns into 0.
 */
const role: Record<number, number> = { 2: 77, 999: 1234 }
const stack = (goods_id: number, goods_gtid: number, num: number) => ({ goods_id, goods_gtid, num })

setUp()
ISInclude.RoleDataCache = class {
  GetRoleAttr = (id: number) => role[id]
} as unknown as typeof ISInclude.RoleDataCache
normalEvent.on(BagEventDefine.GOODS_INFO_UPDATE, (id, gtid) => events.push(`${id} ${gtid}`))
normalEvent.on(BagEventDefine.GOODS_LIST_UPDATE, () => events.push("list"))

beforeEach(() => {
  events = []
  bag = IS(BagDataCache)
  model = IS(BagModel)
  // Empties the bag by its own rules: each held stack is sent again with 0 items. The events this
  // causes are dropped afterwards.
  bag.updateBagInfo([...bag.goodsIdToInfo.values()].map(held => ({ ...held, num: 0 })))
  events = []
})

test("adds up the stacks of an item, and removes empty stacks", () => {
  // Stack 1 comes twice. Its amount is replaced, not added, and its id is listed once, so the sum
  // is 5 + 3 = 8 and not 13.
  bag.updateBagInfo([stack(1, 3001, 5), stack(2, 3001, 3), stack(1, 3001, 5)])
  expect(model.getGoodsCountByGoodsGtid(3001)).toBe(8)
  bag.updateBagInfo([stack(1, 3001, 0)])
  expect([model.getGoodsCountByGoodsGtid(3001), bag.goodsGtidToIds.get(3001)]).toEqual([3, [2]])
  bag.updateBagInfo([stack(2, 3001, 0)])
  expect([model.getGoodsCountByGoodsGtid(3001), model.getGoodsInfosByGoodsGtid(3001)]).toEqual([0, undefined])
})

test("emits an event for each changed stack and then one for the list, but none for unknown empty stacks", () => {
  bag.updateBagInfo([])
  expect(events).toEqual([])
  bag.updateBagInfo([stack(7, 3001, 0), stack(8, 3002, 1)])
  expect(events).toEqual(["8 3002", "list"])
})

test("updates a stack whose gtid changes, and removes one without a gtid", () => {
  bag.updateBagInfo([stack(1, 3001, 5)])
  bag.updateBagInfo([stack(1, 3002, 2)])
  expect([3001, 3002].map(gtid => model.getGoodsCountByGoodsGtid(gtid))).toEqual([0, 2])
  events = []
  // The message has gtid 0, so both the removal and the event take 3002 from the held stack.
  bag.updateBagInfo([stack(1, 0, 0)])
  expect([model.getGoodsCountByGoodsGtid(3002), events]).toEqual([0, ["1 3002", "list"]])
})

test("takes a whole bag for all there is; an empty one changes nothing", () => {
  bag.updateBagInfo([stack(1, 3001, 5), stack(2, 3002, 3)])
  events = []
  bag.replaceBagInfo([])
  // Stack 1 is not in the list, so it is appended with 0 items. That is why its event follows that
  // of stack 2.
  bag.replaceBagInfo([stack(2, 3002, 4)])
  expect(events).toEqual(["2 3002", "1 3001", "list"])
  expect([model.getGoodsCountByGoodsGtid(3001), model.getGoodsCountByGoodsGtid(3002)]).toEqual([0, 4])
})

test("reads currencies from the hero's record, and credit in hundredths", () => {
  expect([2, 999, 8].map(gtid => model.getGoodsCountByGoodsGtid(gtid))).toEqual([77, 12.34, 0])
})
