/** Checks in every battle mode, with melee heroes and pets, that no unit stands idle while it has an enemy. */

import { afterAll, beforeAll, expect, it } from "vitest"
import type { BaseChapter } from "../src/battle/chapter/BaseChapter"
import { ChapterSolo } from "../src/battle/chapter/ChapterSolo"
import { ChapterTeam20 } from "../src/battle/chapter/ChapterTeam20"
import { ChapterTowerDef } from "../src/battle/chapter/ChapterTowerDef"
import { ChapterWaves } from "../src/battle/chapter/ChapterWaves"
import { chapterServerMap } from "../src/battle/chapter/chapterServerMap"
import { chaptersOf, wings } from "../src/battle/chapter/chapterTables"
import { ChapterType, RunState, StateType, TargetFilter, UnityType } from "../src/battle/enums"
import type { BattleMain } from "../src/battle/runner/BattleMain"
import { BattleMainServer } from "../src/battle/runner/BattleMainServer"
import { fightOf } from "../src/battle/runner/fightOf"
import type { Unit } from "../src/battle/unit/Unit"
import { UnitTFPlayer } from "../src/battle/unit/UnitTFPlayer"
import { snapshotOf } from "../world/character"
import type { Bot } from "../world/people/Bot"
import { Play } from "./harness/Play"

const { Main, Mount, Seven, ShenQi, Team3, Team20, TowerDef, WorldBoss, CrossWarMonster } = ChapterType

/** Modes without rules in the common headless runner. */
const shownOnly = new Map<ChapterType, new (runner: BattleMain) => BaseChapter>([
  ...[Mount, ShenQi, ...wings].map(type => [type, ChapterWaves] as const),
  [Seven, ChapterSolo],
  [Team20, ChapterTeam20],
  [TowerDef, ChapterTowerDef],
])
const teamFights: readonly ChapterType[] = [Team3, Team20, WorldBoss]

const LEVEL = 60
/** A knight's job at that level. */
const JOB = 1211
/** The first part of a main stage that heroes of this level win. */
const PART = 5 * 70 + 1
/** Seconds after which a unit without movement or action counts as idle. */
const MAX_REST = 2.5
/** Seconds for which each fight is simulated. */
const WATCHED = 45
/** The levels of a mode to simulate, as shares of all its levels: from easy to hard. */
const SHARES = [0.2, 0.4, 0.6, 0.8]
const PLACE = 1

let play: Play
let heroes: Bot[]

beforeAll(async () => {
  play = await Play.start()
  heroes = play.world.people.bots.slice(-3)
  for (const hero of heroes) {
    hero.saved.level = LEVEL
    Object.assign(hero.data("role"), { job: JOB, style: JOB })
  }
})
afterAll(() => play.stop())

class Fight extends BattleMainServer {
  readonly idlers = new Set<string>()
  readonly #rests = new Map<Unit, { x: number; since: number }>()

  begin(type: ChapterType, chapterId: number): void {
    const { tables } = play.world
    const roles = heroes
      .slice(0, teamFights.includes(type) ? 3 : 2)
      .map((hero, i) => ({ ...snapshotOf(hero), ext: [{ k: PLACE, v: i + 1 }] }))
    const monster = type === CrossWarMonster ? { id: 180101, attr_list: [] } : undefined
    Object.assign(this.data, fightOf(tables, type, chapterId, 7, roles, monster))
    this.roleId = roles[0]!.id
    this.playerAuto = true
    const chapter = new (chapterServerMap.get(type) ?? shownOnly.get(type)!)(this)
    this.chapter = chapter
    chapter.setChapter(chapterId, true)
    this.mapCamera.nextPart((chapter.config.part || 1) - 1)
    this.runState = RunState.Running
    this.startChapter(chapter)
    if (chapter instanceof ChapterTowerDef) for (const lane of [1, 2, 3]) chapter.addAttacker(27001, lane)
  }

  override update(dt: number): void {
    super.update(dt)
    for (const unit of this.unitMgr.entityList) this.#watch(unit)
  }

  #watch(unit: Unit): void {
    const { x } = unit.position
    const state = unit.statectr.currentStateType
    const last = this.#rests.get(unit)
    const rests = state === StateType.Idle || (state === StateType.Move && x === last?.x)
    const enemies = this.unitMgr.findTarget(unit, TargetFilter.Enemy)
    const hasWork = !unit.isDead && enemies.some(enemy => mayTarget(unit, enemy))
    if (!last || !rests || !hasWork || this.runningToPart) this.#rests.set(unit, { x, since: this.runTime })
    else if (this.runTime - last.since > MAX_REST)
      this.idlers.add(`${UnityType[unit.kind]} ${unit.config.id} of side ${unit.teamId} at ${Math.round(x)}`)
  }
}

/** Players in lane defence ignore enemies on other lanes that are behind or near them, even stunned ones. */
function mayTarget(unit: Unit, enemy: Unit): boolean {
  const { x, y } = unit.position
  return !(unit instanceof UnitTFPlayer) || enemy.position.y === y || enemy.position.x > x + 100
}

const types = [...chapterServerMap.keys(), ...shownOnly.keys()]

it.each(types.map(type => [ChapterType[type], type] as const))("%s", (_, type) => {
  const { tables } = play.world
  const rows = (chaptersOf(tables, type)?.rows ?? []).filter(row => !wings.includes(type) || row.part_type === type)
  const idlers = SHARES.flatMap(share => {
    const fight = new Fight(tables, 7)
    fight.begin(type, type === Main ? PART : rows[Math.floor(rows.length * share)]!.id)
    while (fight.runState === RunState.Running && fight.runTime < WATCHED) fight.update(fight.frameTime)
    // Make sure that the fight has really run.
    expect(fight.runTime).toBeGreaterThan(1)
    return [...fight.idlers]
  })
  expect(idlers).toEqual([])
})
