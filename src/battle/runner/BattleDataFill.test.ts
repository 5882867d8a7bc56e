/*
 * Feeds small server snapshots to `BattleDataFill` and checks the unit data that comes out. `fill`
 * converts a snapshot into a side, and `role` picks the player from that side. The rows hold a few
 * ids, so that a test can also send levels and modes that the tables lack. The expected numbers
 * pin down how values are cut, scaled and combined with bonuses.
 */
import { describe, expect, it, vi } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { ChapterType } from "../enums"
import { plainRows } from "../testing/plainRows"
import { ATTRIBUTES, type TestRows, testTables } from "../testing/testTables"
import type { UnitData } from "../unit/UnitData"
import { BattleData, PlayerData } from "./BattleData"
import { BattleDataFill, type RoleSnapshot } from "./BattleDataFill"

const { att, hp, pve_dam, partner_dam_extra, att_speed } = AttribDefine

const rows: TestRows = {
  ...plainRows,
  UnitModel: [{ id: 1 }, { id: 31 }, { id: 32 }],
  Jobs: [{ id: 4, model: 1, fashion: [[9, [31, 32]]] }],
  Pet: [{ id: 6, unitId: 2 }],
  Petlevel: [{ id: 6, level: 3, hp: 100 }],
  Chapter_type: [
    { id: ChapterType.Arena, pve: 0 },
    { id: ChapterType.Main, pve: 1 },
  ],
  Skill: [
    { id: 1, action: "normal" },
    { id: 50 },
    { id: 51 },
    { id: 60, type: 3, action: "passive" },
    { id: 61, type: 3, action: "passive", chapter_type: [[ChapterType.Arena, 0]] },
  ],
  Skill_level: [50, 51, 60, 61].map(id => ({ id, level: 2 })),
}
/**
 * Attribute 2002 has hp as its group, so a bonus in it multiplies hp instead of being added.
 */
const tables = testTables({
  ...rows,
  Attribute: [...ATTRIBUTES, { id: 2002, group: hp, num_type: 2 }],
})

/**
 * The side's id is 2 and the snapshot's is 7, which shows that `roleId` comes from the side.
 */
function fill(snapshot: Partial<RoleSnapshot>, chapterType = ChapterType.Arena): PlayerData {
  const player = new PlayerData(2)
  // The spread replaces whole properties, so a test that passes `figure` has to repeat
  // `job_figure` and `hair_figure`.
  const whole = { id: 7, name: "Ann", lev: 30, figure: { job_figure: 4, hair_figure: 3 }, ...snapshot }
  new BattleDataFill(tables).setPlayerList(whole, player, chapterType)
  return player
}
const role = (snapshot: Partial<RoleSnapshot>, chapterType?: ChapterType): UnitData =>
  fill(snapshot, chapterType).units[0]!

describe("a player", () => {
  it("gets the server's values, and 0 for missing ones", () => {
    const data = role({ attr_list: [{ k: att, v: "123.9" }] })
    expect([data.name, data.level, data.roleId, data.getAttrib(att), data.getAttrib(hp)]).toEqual([
      "Ann",
      30,
      2,
      123,
      0,
    ])
  })

  it.each([
    [ChapterType.Arena, 0],
    [ChapterType.Main, 0.3],
  ])("in mode %i has its strength against monsters: %d", (mode, value) => {
    // The 3000 is read as a share of 10000, hence 0.3. The arena's row has `pve` 0, which turns
    // the attribute into 0.
    expect(role({ attr_list: [{ k: pve_dam, v: 3000 }] }, mode).getAttrib(pve_dam)).toBe(value)
  })

  it.each([
    [2, 5000, 617],
    [2, 1, 0],
    [4, 0, 1],
    [4, 9999, 1234],
  ])("with ext %i of %i starts with %i of 1234 hit points (0: all)", (k, v, left) => {
    // A share of 5000 gives 0.5 * 1234 = 617, and a share of 1 is cut to 0. A direct value stays
    // between 1 and the maximum.
    expect(role({ attr_list: [{ k: hp, v: 1234 }], ext: [{ k, v }] }).currenHp).toBe(left)
  })

  it("gets active skills by slot, and the passive skills of the mode", () => {
    const skills: RoleSnapshot["role_skill"] = {
      active_skill: [
        { pos_id: 2, skill_id: 50, skill_lv: 2, delay_time: 1500 },
        { pos_id: 1, skill_id: 51, skill_lv: 2 },
        { pos_id: 3, skill_id: 0, skill_lv: 0 },
      ],
      passive_skill: [60, 61].map(skill_id => ({ skill_id, skill_lv: 2 })),
    }
    const data = role({ role_skill: skills }, ChapterType.Farm)
    expect(data.skillList!.map(({ config, useDelay }) => [config.id, useDelay])).toEqual([
      [51, 0],
      [50, 1.5],
    ])
    // The empty slot 3 yields no skill but keeps its place in the slot list.
    expect(data.ativeSkills!.map(slot => slot.pos_id)).toEqual([1, 2, 3])
    // Skill 61 is limited to the arena, so it is missing in the farm mode. Skill 60 has no list
    // and works in both.
    expect(data.passiveSkillList!.map(({ config }) => config.id)).toEqual([60])
    expect(role({ role_skill: skills }).passiveSkillList).toHaveLength(2)
  })

  it("gets the appearance of the figure", () => {
    const figure = {
      job_figure: 4,
      hair_figure: 3,
      equip_list: [{ k: 4, v: 8 }],
      skin_list: [{ k: 2, v: 9 }],
      gender: 2,
    }
    const data = role({ figure })
    // Only part 4 is sent. The other parts take their defaults.
    expect(data.skin).toEqual({ color: 3, weapon: 1, ornaments: 2, face: 3, fate: 8, wing: 0 })
    // Dress 9 offers the models 31 and 32, and gender 2 selects the second.
    expect(data.modelConfig.id).toBe(32)
    expect(role({ figure: { ...figure, artifact_figure: 77 } }, ChapterType.WorldBoss).skin).toMatchObject({
      weapon: 77,
      fate: 0,
    })
  })
})

it("gives pets their own attributes with the owner's bonuses, and the owner's attack", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {})
  const { units } = fill({
    attr_list: [
      { k: att, v: 500 },
      { k: partner_dam_extra, v: 200 },
    ],
    pet_list: [
      { pet_id: 6, pet_lev: 3, pet_pos: 2 },
      { pet_id: 0, pet_lev: 0, pet_pos: 3 },
      { pet_id: 6, pet_lev: 99, pet_pos: 4 },
    ],
    attr_obj_list: [
      {
        obj: { k: 1, v: 6 },
        attr_list: [
          { k: hp, v: 500 },
          { k: 2002, v: 2000 },
        ],
      },
    ],
  })
  const pet = units[1]!
  expect(units).toHaveLength(2)
  // Position 2 becomes index 3. Hit points: (100 + 500) * 1.2 = 720. The attack and the 200 /
  // 10000 = 0.02 come from the owner.
  expect([pet.idleIndex, pet.getAttrib(hp), pet.getAttrib(att), pet.getAttrib(partner_dam_extra)]).toEqual([
    3, 720, 500, 0.02,
  ])
  // Only the pet with the unknown level 99 causes a warning. The entry with id 0 is an empty place
  // and is skipped silently.
  expect(warn).toHaveBeenCalledOnce()
  warn.mockRestore()
})

it("applies the player's bonuses to skills", () => {
  const data = role({
    attr_obj_list: [
      {
        obj: { k: 2, v: 0 },
        attr_list: [
          { k: hp, v: 5 },
          { k: 2002, v: 2500 },
        ],
      },
    ],
  })
  // The bonuses for object 0 also reach skill 50: (3 + 5) * 1.25 = 10.
  expect(data.getSkillFactAttrValue(3, 50, hp)).toBe(10)
  expect(role({}).getSkillFactAttrValue(3, 50, hp)).toBe(3)
})

it("creates monsters with the server's attributes", () => {
  const data = new BattleDataFill(tables).setMonster({ id: 3, attr_list: [{ k: hp, v: 900 }], hp: "400" })
  expect([data.currenHp, data.getAttrib(hp), data.getAttrib(att_speed)]).toEqual([400, 900, 0])
})

it("sets the additional values of a mode", () => {
  const data = new BattleData()
  new BattleDataFill(tables).setChapterExt(data, [
    { k: 1, v: 12 },
    { k: 2, v: 8 },
    { k: 2, v: 9 },
    { k: 5, v: 1 },
  ])
  // Buffs add up in the order sent, and the unknown key 5 is ignored.
  expect([data.openServerDay, data.buffs]).toEqual([12, [8, 9]])
})
