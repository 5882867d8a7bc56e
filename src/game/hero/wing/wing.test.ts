/*
 * Tests the rules of `WingDataCache` and the quick pass functions of `trialStages` against small
 * config tables. The tables are set up once and shared, while each test starts with a new cache
 * and an empty stock. Tests then write levels and stock directly and compare what the cache or the
 * functions return.
 */
import { beforeEach, expect, test } from "vitest"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { FEATHER_ITEM } from "../../../config/contract/goods"
import { LookState } from "../../shared/looks/looks"
import { setUpFeature, stock } from "../../shared/testing/setUpFeature"
import { capOf, quickPassOf, quickPassRewards } from "./trialStages"
import { WingDataCache } from "./WingDataCache"

/**
 * The first unlock entry: the id of the wings, and pairs of feather id and needed level.
 */
const [[FEATHER_WINGS, needs]] = ConfigGlobal.back_decoration_unlock
const LOOK = 71001
const PAGE = 10701

/** Three families with three branches, each of a root and a final talent. */
const talents = [1, 2, 3].flatMap(job_type =>
  [1, 2, 3].flatMap(color_type => {
    // Job 2 with colour 3, for instance, gets the root 2003 and the final talent 2013, which needs
    // the root at level 1.
    const root = job_type * 1000 + color_type
    const row = { level: 1, job_type, color_type }
    return [
      { id: root, ...row },
      { id: root + 10, ...row, condition_1: [[root, 1]] },
    ]
  }),
)

// The look has levels 0 to 2 and costs two pages per step, with no price at the top. The 25 stages
// form five difficulties of five stars, so level 13 is difficulty 3 with star 3.
setUpFeature({
  Back_decoration: [{ id: FEATHER_WINGS }, { id: LOOK }],
  Back_skin: [0, 1, 2].map(skin_level => ({
    back_id: LOOK,
    skin_level,
    expend: skin_level < 2 ? [[PAGE, 2]] : [],
    attr: skin_level ? [[1001, 5]] : [],
  })),
  Back_book: [
    { id: 1, level: 2, condition: [LOOK] },
    { id: 2, level: 3, condition: [FEATHER_WINGS] },
  ],
  Back_talent: talents,
  Dark_trial_chapter: Array.from({ length: 25 }, (_, i) => ({
    id: i + 1,
    level: i + 1,
    part_type: ChapterType.Wing,
    difficulty: 1 + Math.floor(i / 5),
    star: 1 + (i % 5),
    daily_reward: [[FEATHER_ITEM, 3]],
  })),
  Goods: [{ id: FEATHER_ITEM, quality: 3 }],
})

let cache: WingDataCache
beforeEach(() => {
  cache = new WingDataCache()
  cache.skin_list = new Map()
  stock.clear()
})

test("returns the state of wings by level, price and use", () => {
  const { NotOwned, Affordable, Owned, Top, InUse } = LookState
  const stateAt = (level: number, pages: number) => {
    stock.set(PAGE, pages)
    cache.skin_list!.set(LOOK, level)
    return cache.getWingState(LOOK)
  }
  // The calls run from left to right, and each sets level and stock before it reads the state. One
  // page is too few for a step, two are enough.
  expect([stateAt(0, 1), stateAt(0, 2), stateAt(1, 1), stateAt(1, 2), stateAt(2, 9)]).toEqual([
    NotOwned,
    Affordable,
    Owned,
    Affordable,
    Top,
  ])
  // The look is still at its top level here, so this also shows that being in use comes before
  // `Top`.
  cache.wing_id = LOOK
  expect(cache.getWingState(LOOK)).toBe(InUse)
})

test("an activated collection raises feathers, which unlocks wings and completes another collection", () => {
  // Two levels short of the need, which is exactly the bonus of collection 1.
  for (const [cfg_id, level] of needs) cache.feather_list.set(cfg_id, { cfg_id, level: level - 2, exp: 0 })
  cache.skin_list!.set(LOOK, 1)
  cache.UpdateCollectionRed()
  expect([cache.GetWingIsOpen(FEATHER_WINGS)[0], cache.GetCollectionRedById(1), cache.GetCollectionRedById(2)]).toEqual(
    [false, true, false],
  )
  // The bonus now opens the feather wings, and these are the condition of collection 2.
  cache.collection_list.add(1)
  cache.UpdateCollectionRed()
  expect([cache.GetWingIsOpen(FEATHER_WINGS)[0], cache.GetCollectionRedById(1), cache.GetCollectionRedById(2)]).toEqual(
    [true, false, true],
  )
})

test("allows the next branch after a final talent, and at most three final talents", () => {
  expect([cache.GetTalentIsActive(1001), cache.GetTalentIsActive(1011)]).toEqual([true, false])
  cache.talent_list.set(1001, 1)
  // Starting the first branch closes the root of the second until a final talent is learnt.
  expect([cache.GetTalentIsActive(1002), cache.GetTalentIsActive(1011)]).toEqual([false, true])
  for (const talent of [1011, 2011]) cache.talent_list.set(talent, 1)
  expect(cache.GetTalentIsActive(1002)).toBe(true)
  cache.talent_list.set(1002, 1)
  // Two final talents are learnt so far, 1011 and 2011, so a third is allowed. Learning 3011 below
  // uses up that place.
  expect(cache.GetTalentIsActive(1012)).toBe(true)
  cache.talent_list.set(3011, 1)
  expect(cache.GetTalentIsActive(1012)).toBe(false)
})

// Record 15 completes difficulty 3. Counted from 10 the cap is 3, so stage 16 of difficulty 4
// stays closed; counted from 15 the cap is 4 and the pass reaches 16. Record 25 has no next stage.
test.each([
  // No quick pass before three difficulties are complete.
  [14, 10, 0, 3],
  [15, 10, 15, 3],
  [15, 15, 16, 4],
  [25, 25, 25, 5],
])(
  "with record %i and the cap counted from %i, a quick pass ends at %i and the cap is difficulty %i",
  (best, from, end, cap) => {
    const record = { type: ChapterType.Wing, max_level: best, cur_level: 1, day_times: 0, ext: [{ k: 6, v: from }] }
    expect([quickPassOf(record), capOf(record)]).toEqual([end, cap])
  },
)

// Stages 3 to 5 count, both ends included: 3 * 3 = 9, and 1.5 * 9 = 13.5 becomes 13. Rounding each
// stage by itself would give 12.
test("a privilege card raises the sum of the rewards by half, rounded down", () => {
  const record = { type: ChapterType.Wing, max_level: 5, cur_level: 3, day_times: 0 }
  expect([quickPassRewards(record, false), quickPassRewards(record, true)]).toEqual([
    [[FEATHER_ITEM, 9]],
    [[FEATHER_ITEM, 13]],
  ])
})
