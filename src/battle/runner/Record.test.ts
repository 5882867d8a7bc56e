/*
 * Checks that recorded casts reproduce a fight, that commands which can't be carried out are
 * skipped, and that damage is summed per attacker and defender. The replay tests build a new
 * fight, attach a Record, fill it with commands before running, and compare the event lines.
 */
import { expect, it, vi } from "vitest"
import { DmgType, RunMode, UnityType } from "../enums"
import { plainRows } from "../testing/plainRows"
import { TestFight } from "../testing/TestFight"
import { type Command, CommandType, Record } from "./Record"

const { Player, Monster } = UnityType

/** A player with two skills against an opponent with many hit points. */
function fight(): TestFight {
  const rows = {
    ...plainRows,
    Skill: [
      { id: 1, action: "normal" },
      { id: 50, maxPower: 10, powerRecovery: 5 },
      { id: 51, maxPower: 10, powerRecovery: 3 },
    ],
    Skill_level: [
      { id: 50, level: 1 },
      { id: 51, level: 1 },
    ],
  }
  return new TestFight(
    [
      { name: "A", team: 0, row: Player, x: 0, skills: [50, 51], hp: 9000 },
      { name: "B", team: 1, row: Monster, x: 200, hp: 9000 },
    ],
    rows,
  )
}

/**
 * The pattern matches skills 50 and 51 but not the normal attack, whose id is 1.
 */
const casts = (fight: TestFight) => fight.events.filter(line => /A uses skill 5/.test(line))

it("repeats recorded casts in the same frames", () => {
  const live = fight()
  live.collectRecord = 1
  live.curRecord = new Record(live)
  live.run(200)
  const commands = live.curRecord.collects
  // Without enough recorded casts, the comparison below would prove little about replaying them.
  expect(commands.length).toBeGreaterThan(3)

  const replay = fight()
  // With automatic play off, A's casts have to come from the recorded commands.
  replay.playerAuto = false
  replay.runMode = RunMode.Check
  replay.curRecord = new Record(replay)
  replay.curRecord.fillCommand(commands)
  replay.run(200)
  expect(replay.events).toEqual(live.events)
})

it("leaves out unknown skills and units", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {})
  const replay = fight()
  replay.playerAuto = false
  replay.runMode = RunMode.Record
  replay.curRecord = new Record(replay)
  // Without a type, updateFrame skips this command silently, as it does for the missing unit 9.
  // Only the unknown skill 999 logs a warning, hence the single call expected below.
  const untyped: Command = { frame: 80, id: 1, skill_id: 50 }
  replay.curRecord.fillCommand([
    untyped,
    { type: CommandType.Skill, frame: 81, id: 9, skill_id: 50 },
    { type: CommandType.Skill, frame: 82, id: 1, skill_id: 999 },
  ])
  replay.run(90)
  expect(casts(replay)).toEqual([])
  expect(warn).toHaveBeenCalledOnce()
  warn.mockRestore()

  // The same command now counts as a cast. Its frame must lie after the 90 already run, because
  // updateFrame looks up only the current frame.
  replay.curRecord.fillCommand([{ ...untyped, frame: 95 }], true)
  replay.run(10)
  expect(casts(replay)).toEqual(["95 A uses skill 50"])
})

it("adds up the damage between each two units", () => {
  const { unitMgr } = fight()
  const record = new Record(unitMgr.battleMain)
  // Added first although its attacker id is higher, to show that the list is sorted by id and not
  // by insertion.
  record.addDamage(2, 1, DmgType.Red, 10, 0)
  record.addDamage(1, 2, DmgType.Red, 100, 0)
  record.addDamage(1, 2, DmgType.Red, 50, 1)
  const list = Record.damagesToArray(record.damage_collects)
  expect(list.map(({ attacker_id, damage, dead }) => [attacker_id, damage, dead])).toEqual([
    [1, 150, 1],
    [2, 10, 0],
  ])
  expect(Record.sumDamage(record.damage_collects)).toBe(160)
})
