/*
 * Checks how bosses with several lives take damage, change rows and die. Most tests get a fight
 * from `boss`, call `hit` directly and run one frame before they read the result. The rows in
 * `lives` differ in hp and attack, so the numbers show which life is in use.
 */
import { expect, it } from "vitest"
import { AttribDefine } from "../../config/contract/attributes"
import { EventDefine, HealthType, UnityType } from "../enums"
import { plainRows } from "../testing/plainRows"
import { TestFight } from "../testing/TestFight"
import type { UnitLivesBoss } from "./UnitLivesBoss"

const { Boss, Player } = UnityType

const lives = [11, 12, 13].map((id, i) => ({
  id,
  model: 1,
  type: Boss,
  hp: 1000 + 100 * i,
  att: 10 + i,
  att_speed: 10000,
  detection_range: 1,
}))

function boss(kind: "addSoloBoss" | "addT20Boss" | "addWorldBoss"): { fight: TestFight; unit: UnitLivesBoss } {
  const rows = { ...plainRows, Unit: [...plainRows.Unit!, ...lives] }
  const fight = new TestFight([{ name: "A", team: 0, row: Player, x: 9000, detection_range: 1 }], rows)
  const unit = fight.unitMgr[kind](11, 1)
  unit.units = lives.map(({ id }) => fight.tables.Unit.getDataByKey(id)!)
  fight.run(1)
  return { fight, unit }
}

// Damage beyond a life's hp goes on to the next life. 2500 takes 1000 and 1100, and the remaining
// 400 leave 800 of 1200. An exact 2100 leaves the third life full. The world boss repeats its last
// row, so 5000 takes 1000, 1100, 1200 and 1200, then 500 of the fifth life.
it.each([
  ["addSoloBoss", 400, 0, 600],
  ["addSoloBoss", 1000, 1, 1100],
  ["addSoloBoss", 2500, 2, 800],
  ["addSoloBoss", 2100, 2, 1200],
  ["addWorldBoss", 5000, 4, 700],
  ["addT20Boss", 2500, 2, 800],
] as const)("%s, hit for %i, loses %i lives and has %i hp left", (kind, damage, lost, left) => {
  const { fight, unit } = boss(kind)
  const received: number[] = []
  fight.on(EventDefine.UnitHpNumChange, (lives: number) => received.push(lives))
  unit.hit(undefined, damage, HealthType.Hurt)
  fight.run(1)
  expect([unit.hpNum, unit.data.currenHp, unit.hurtNum, unit.isDead]).toEqual([lost, left, damage, false])
  expect(unit.data.getAttrib(AttribDefine.att)).toBe(10 + Math.min(lost, 2))
  // One hit sends one event with the final count, so 2500 gives [2] and not [1, 2]. Without a lost
  // life there is no event.
  expect(received).toEqual(lost ? [lost] : [])
})

it("a team boss dies with its last life", () => {
  const { fight, unit } = boss("addT20Boss")
  unit.hit(undefined, 3300, HealthType.Hurt)
  fight.run(1)
  expect([unit.hpNum, unit.isDead]).toEqual([3, true])
})

it("a single hit takes more than 201 lives from a team boss only", () => {
  const lost = (["addT20Boss", "addWorldBoss"] as const).map(kind => {
    const { fight, unit } = boss(kind)
    // 300 equal lives of 1000 hp are enough for 250 losses and half of the next life.
    unit.units = Array(300).fill(unit.config)
    unit.hit(undefined, 250_500, HealthType.Hurt)
    fight.run(1)
    return [unit.hpNum, unit.isDead]
  })
  expect(lost).toEqual([
    [250, false],
    [201, true],
  ])
})

it("a solo boss changes its weapon as it loses lives", () => {
  const { fight, unit } = boss("addSoloBoss")
  for (const [lost, weapon] of [
    [49, 4012],
    [99, 4014],
  ] as const) {
    // Set by hand to get near a phase change without many hits. The second step goes from 4012 to
    // 4014, because `nextLife` can pass several thresholds in one call.
    unit.hpNum = lost
    unit.hit(undefined, 1e6, HealthType.Hurt)
    unit.data.currenHp = 1e6
    fight.run(1)
    expect(unit.weapon).toBe(weapon)
  }
})

it("a summoned unit dies when its time is up", () => {
  const { fight } = boss("addWorldBoss")
  const call = fight.unitMgr.addUnitCall(Player)
  call.lifeTime = 0.05
  const lasting = fight.unitMgr.addUnitCall(Player)
  // A negative time means no limit.
  lasting.lifeTime = -1
  fight.run(2)
  expect(call.isDead).toBe(false)
  fight.run(1)
  expect([call.isDead, lasting.isDead]).toEqual([true, false])
})
