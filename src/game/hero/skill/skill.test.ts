/*
 * Tests the skill cache together with the model that reads it. The tests feed server-like lists
 * into the cache, then check the model's answers, the emitted events or the red dots. The cache is
 * shared by the tests, so its skills and slots are emptied before each one.
 */
import { beforeEach, expect, test } from "vitest"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { reds, setUpFeature, stock } from "../../shared/testing/setUpFeature"
import { redPathOf, SkillDataCache } from "./SkillDataCache"
import { SKILLEventDefine } from "./SkillDefine"
import { SkillModel } from "./SkillModel"

const [FIRST, SECOND] = ConfigGlobal.skill_system
const MATERIAL = 11001
const DAMAGE = 2001

// Attributes 121 and 122 belong to the group of `DAMAGE`. Raising `FIRST` from level 1 to 2 costs
// three of `MATERIAL`.
setUpFeature({
  Attribute: [{ id: DAMAGE }, { id: 121, group: DAMAGE }, { id: 122, group: DAMAGE }],
  Skill: [{ id: FIRST }, { id: SECOND }],
  Skill_level: [1, 2].map(level => ({ id: FIRST, level, expend: level === 2 ? [[MATERIAL, 3]] : [] })),
})
const cache = IS(SkillDataCache)
// `ISN` finds the class by this entry, so it has to be set before the next line.
ISInclude.SkillModel = SkillModel
const model = ISN("SkillModel")
const active = (pos_id: number, skill_id: number) => ({ pos_id, skill_id, skill_lv: 1, delay_time: 0 })
const level = (skill_id: number, skill_lv = 1) => ({ skill_id, skill_lv })

beforeEach(() => {
  cache.systemSkillIdToInfo.clear()
  cache.activePosIdToInfo.clear()
  stock.clear()
})

test("emits an unlock event for slots that the server sends for the first time", () => {
  const opened: number[] = []
  normalEvent.on(SKILLEventDefine.ACTIVE_SKILL_POS_UNLOCK, pos => opened.push(pos))
  // The flag `true` marks a first list: slot 2 is new here but emits nothing. In the next call
  // slot 2 is known, so just slot 3 is reported.
  cache.updateActiveSkillList([active(2, FIRST)], true)
  cache.updateActiveSkillList([active(2, 0), active(3, 0)], false)
  expect(opened).toEqual([3])
  // Slots 2 and 3 are open but empty and give 0. Slots that were never sent give -1.
  expect(model.getActiveSkillList().map(({ skill_id }) => skill_id)).toEqual([-1, 0, 0, -1, -1, -1])
})

test("keeps the order of passive skills, in which fights apply them", () => {
  cache.initPassiveSkillList([level(30), level(10)])
  // Skill 10 is replaced by its new level, and 25 and 20 arrive unsorted. The result ascends by
  // id.
  cache.updatePassiveSkillList([level(25), level(10, 2), level(20)])
  cache.deletePassiveSkillList([level(30)])
  expect(cache.passiveSkillList).toEqual([level(10, 2), level(20), level(25)])
})

test("applies percentages after added values, for one skill and for all", () => {
  cache.updateSkillAttrInfo(FIRST, [
    { k: DAMAGE, v: 50 },
    { k: 121, v: 1000 },
  ])
  cache.updateSkillAttrInfo(0, [
    { k: 121, v: 1000 },
    { k: 122, v: 5000 },
  ])
  // The added 50 makes 150. Attribute 121 sums to 2000 from the skill and the entry for all skills
  // (id 0), which is 20%; 122 multiplies separately by 1.5, giving 270.
  expect(model.getSkillFactAttrValue(100, FIRST, DAMAGE)).toBeCloseTo(150 * 1.2 * 1.5)
  expect(model.getSkillFactAttrValue(100, SECOND, DAMAGE)).toBeCloseTo(100 * 1.1 * 1.5)
})

test("shows red dots for a skill that can be worn and for one that can be upgraded", () => {
  cache.updateActiveSkillList([active(2, 0)], true)
  // A free slot alone gives no dot while no skill is owned.
  expect(reds[redPathOf("equip")]).toBe(0)
  stock.set(MATERIAL, 3)
  cache.updateSystemSkills([level(FIRST)], false)
  expect([reds[redPathOf("equip")], reds[redPathOf("upgrade", `/skill-${FIRST}`)], reds[redPathOf()]]).toEqual([
    1, 1, 2,
  ])
  // Level 0 counts as not owning the skill, so both dots go out.
  cache.updateSystemSkills([level(FIRST, 0)], false)
  expect([reds[redPathOf("equip")], reds[redPathOf()]]).toEqual([0, 0])
})
