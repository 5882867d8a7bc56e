/*
 * Checks how units are searched, reduced, sorted and created, using small fights built from plain
 * rows. Most tests compare unit names joined by spaces, so both order and repeats count. Each test
 * builds its own fight, because some of them kill, move or clear units.
 */
import { describe, expect, it } from "vitest"
import { V2 } from "../../base/V2"
import { StateType, TargetFilter, TargetSelectFilter, UnityType } from "../enums"
import { plainRows } from "../testing/plainRows"
import { TestFight } from "../testing/TestFight"
import type { Unit } from "./Unit"

const { Player, Partner, Monster, NotHurtBoss } = UnityType

/** Two players with a pet each against three enemies, one of a kind that searches never find. */
function crowd(): TestFight {
  // `far` is a Partner with a role of its own, so it matches EnemyPartner as well as Enemy.
  return new TestFight(
    [
      { name: "me", team: 0, row: Player, roleId: 1, x: 0 },
      { name: "pet", team: 0, row: Partner, roleId: 1, x: -100 },
      { name: "ally", team: 0, row: Player, roleId: 2, x: 50 },
      { name: "allyPet", team: 0, row: Partner, roleId: 2, x: 60 },
      { name: "near", team: 1, row: Monster, x: 140, y: 50 },
      { name: "far", team: 1, row: Partner, roleId: 3, x: 400, y: 20 },
      { name: "ghost", team: 1, row: NotHurtBoss, x: 20 },
    ],
    plainRows,
  )
}

/**
 * Reads the names at once, since each search refills one shared array and a result kept for later
 * would change.
 */
const names = (units: readonly Unit[]) => units.map(({ data }) => data.name).join(" ")

describe("a search", () => {
  const { Cast, CastPartner, Enemy, FriendPlayer, FriendPartner, Friend, EnemyPartner, All } = TargetFilter
  // `near` is 140 away from `me` and still counts as within 100, so their radii add up to at least
  // 40. In the last row `pet` matches CastPartner and Friend and is listed twice, while the caster
  // appears once at most.
  it.each<[string, number, number, string]>([
    ["all enemies, the highest on the map first", Enemy, 0, "near far"],
    ["enemies within 100, measured between the edges", Enemy, 100, "near"],
    ["nothing within a negative range", Enemy, -1, ""],
    ["the caster itself at any range", Cast | CastPartner, 10, "me"],
    ["the caster's pets", CastPartner, 0, "pet"],
    ["other players and their pets", FriendPlayer | FriendPartner, 0, "ally allyPet"],
    ["an ally once for each matching bit", Friend | FriendPlayer, 20, "ally ally allyPet"],
    ["enemy pets", EnemyPartner, 0, "far"],
    ["everything", All, 0, "near far far me pet pet ally ally allyPet allyPet"],
  ])("finds %s", (_, filter, range, found) => {
    const fight = crowd()
    expect(names(fight.unitMgr.findTarget(fight.unit("me"), filter, range))).toBe(found)
  })

  it("skips units that are dead, only shown, or (by default) still appearing", () => {
    const fight = crowd()
    const me = fight.unit("me")
    const { unitMgr } = fight
    fight.unit("near").statectr.changeStateType(StateType.Born)
    expect(names(unitMgr.findTarget(me, Enemy))).toBe("far")
    expect(names(unitMgr.findTarget(me, Enemy, 0, me.position, false))).toBe("near far")
    fight.unit("near").dead()
    fight.unit("far").shamUnit = true
    expect(names(unitMgr.findTarget(me, Enemy))).toBe("")
  })
})

describe("reducing a list", () => {
  const filter = TargetSelectFilter
  // The list starts as a, b, c by height. NearTarget with 4 returns it unsorted because nothing
  // has to go, but HpSmallTarget with 4 still drops `a`, whose 800 hp exceeds the caster's 500.
  // For MinHpTarget `b` and `c` tie at 300, so the earlier sort by distance decides.
  it.each<[number, number, string]>([
    [filter.NotFilter, 2, "a b"],
    [filter.NearTarget, 2, "b c"],
    [filter.FarTarget, 1, "b"],
    [filter.NearTarget, 4, "a b c"],
    [filter.MinHpTarget, 2, "b c"],
    [filter.MaxHpTarget, 1, "b"],
    [filter.HpSmallTarget, 4, "b c"],
    [filter.HpBigTarget, 4, "a"],
    [filter.HpSmallTarget, 1, "b"],
    [filter.NearTarget, 0, "a b c"],
  ])("by filter %i to %i", (select, count, chosen) => {
    const enemy = { team: 1, row: Monster } as const
    const fight = new TestFight(
      [
        { name: "me", team: 0, row: Player, x: 0 },
        { ...enemy, name: "a", x: 300, y: 3 },
        { ...enemy, name: "b", x: 100, y: 2 },
        { ...enemy, name: "c", x: 200, y: 1 },
      ],
      plainRows,
    )
    for (const [name, hp] of Object.entries({ me: 500, a: 800, b: 300, c: 300 })) fight.unit(name).data.currenHp = hp
    const [me, { unitMgr }] = [fight.unit("me"), fight]
    const list = unitMgr.findTarget(me, TargetFilter.Enemy)
    expect(names(unitMgr.getTargetList(me, list, count, select))).toBe(chosen)
  })
})

it("sorts units by height after each frame", () => {
  const fight = crowd()
  const order = () => names(fight.unitMgr.entityList)
  expect(order()).toBe("near far me pet ally allyPet ghost")
  fight.unit("allyPet").position = new V2(60, 30)
  // Sorting ends the frame, so only now does `allyPet` at 30 move between `near` at 50 and `far`
  // at 20.
  fight.run(1)
  expect(order()).toBe("near allyPet far me pet ally ghost")
  expect(fight.unit("far").depth).toBe(2)
})

it("unit ids start at 1 in every fight", () => {
  const fight = crowd()
  expect(fight.unit("me").unitId).toBe(1)
  // Clearing also resets the id counter; otherwise the next unit would get 8.
  fight.unitMgr.clear()
  expect(fight.unitMgr.addUnit(Monster).unitId).toBe(1)
})

it("errors name the missing row", () => {
  const { unitMgr } = crowd()
  expect(() => unitMgr.addUnit(77)).toThrow("Unit has no row 77")
  expect(() => unitMgr.newSkill(77, 1)).toThrow("技能表:[77]缺少配置!")
  // Skill 1 exists but its level 3 doesn't, and the message carries the skill id, not the level.
  expect(() => unitMgr.newSkill(1, 3)).toThrow("技能等级表:[1]缺少配置!")
})
