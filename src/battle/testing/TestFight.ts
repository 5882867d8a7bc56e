import { V2 } from "../../base/V2"
import { AttribDefine } from "../../config/contract/attributes"
import { BaseChapter } from "../chapter/BaseChapter"
import { BattleFlag, ChapterType, EventDefine, HealthType, RunState } from "../enums"
import { BattleMainServer } from "../runner/BattleMainServer"
import type { BattleEffect } from "../runner/RenderMgr"
import { RenderMgrServer } from "../runner/RenderMgrServer"
import { addSkill } from "../unit/skillRecords"
import type { Unit } from "../unit/Unit"
import { UnitData } from "../unit/UnitData"
import { type TestRows, testTables } from "./testTables"

/** Attributes by key, in the units in which tables store them. */
export type TestAttribs = Partial<Record<keyof typeof AttribDefine, number>>

/** A unit of a test fight. Attributes that are left out have the values of `PLAIN_ATTRIBS`, or 0. */
export interface TestUnit extends TestAttribs {
  readonly name: string
  readonly team: 0 | 1
  /** Id of its row in the table Unit. */
  readonly row: number
  readonly x: number
  readonly y?: number
  readonly skills?: readonly number[]
  readonly roleId?: number
}

export const PLAIN_ATTRIBS: TestAttribs = {
  att: 100,
  hp: 1000,
  speed: 200,
  detection_range: 2000,
  att_range: 60,
  att_speed: 10000,
  crit_dam: 10000,
  crit_def: 10000,
  att_dam: 10000,
  partner_dam: 10000,
  power_recovery: 10000,
  skill_dam_extra: 10000,
  target_num: 1,
}

/** Ends the fight when one side is dead. When time is up, side 1 has lost. */
class TestChapter extends BaseChapter {
  protected getConfig(): undefined {
    return undefined
  }

  loadData(): void {}

  onUpdate(dt: number): void {
    const { entityList } = this.battleMain.unitMgr
    const isBeaten = (team: number) => entityList.every(unit => unit.teamId !== team || unit.isDead)
    if (isBeaten(0)) this.toResult(1)
    else if (isBeaten(1)) this.toResult(0)
    else if (this.tick(dt)) this.toResult(1, true)
  }
}

/** Stands in for the renderer: provides effects, so that the code that creates them runs. */
class StubRenderMgr extends RenderMgrServer {
  override allocEffect(): BattleEffect {
    return { position: new V2(), height: 0, dir: 1, scale: 1, onFreed: null, lookAt() {}, free() {} }
  }
}

interface TestFightOptions {
  seed?: number
  /** Time limit in seconds, 0 for none. */
  time?: number
  drawn?: boolean
}

/** A small fight between hand-made units. It logs its events, one per line. */
export class TestFight extends BattleMainServer {
  readonly events: string[] = []
  readonly units = new Map<string, Unit>()
  #draws: number[] = []

  constructor(
    units: readonly TestUnit[],
    rows: TestRows,
    { seed = 39, time = 0, drawn = false }: TestFightOptions = {},
  ) {
    super(testTables(rows), seed)
    if (drawn) {
      this.battleFlag = BattleFlag.OPEN_GRAPHIC
      this.renderMgr = new StubRenderMgr()
    }
    this.data.chapterType = ChapterType.Legacy
    this.playerAuto = true
    this.mapCamera.nextPart()
    this.chapter = new TestChapter(this)
    for (const unit of units) this.#add(unit)
    this.#listen()
    this.chapter.maxChapterTime = time
    this.chapter.chapterTime = time
    this.startChapter(this.chapter)
    this.runState = RunState.Running
  }

  #add({ name, team, row, x, y = 0, skills = [], roleId = 0, ...attribs }: TestUnit): void {
    const data = new UnitData(this.tables)
    data.config = this.tables.Unit.getDataByKey(row)!
    data.name = name
    data.roleId = roleId
    data.setAttribs(({ id }) => {
      const key = AttribDefine[id] as keyof typeof AttribDefine
      return attribs[key] ?? PLAIN_ATTRIBS[key] ?? 0
    })
    for (const id of skills) addSkill(data, id, 1)
    const unit = this.unitMgr.addPlayer(data, team)
    unit.position = new V2(x, y)
    this.units.set(name, unit)
  }

  get isRunning(): boolean {
    return this.runState === RunState.Running
  }

  /** Runs the frames and returns the lines that they added to the log. */
  run(frames: number): string[] {
    const from = this.events.length
    for (let i = 0; i < frames; i++) this.update(this.frameTime)
    return this.events.slice(from)
  }

  /** Runs the fight to its end in uneven steps, like the frames of a screen. */
  runUnevenly(): void {
    const steps = [0.016, 0.05, 0.1, 0.033, 0.007]
    for (let i = 0; this.isRunning; i++) this.update(steps[i % steps.length]!)
  }

  unit(name: string): Unit {
    return this.units.get(name)!
  }

  /** Logs hp changes, deaths, skills that start, and the random numbers drawn before each event. */
  #listen(): void {
    const { random } = this
    const draw = random.randomInt.bind(random)
    random.randomInt = (min, max) => {
      const value = draw(min, max)
      if (min !== max) this.#draws.push(value)
      return value
    }
    this.on(EventDefine.FlyNum, (unit: Unit, amount: number, kind: HealthType) => {
      this.#log(unit, `${HealthType[kind]} ${amount}, ${unit.data.currenHp} left`)
    })
    this.on(EventDefine.UnitDead, (unit: Unit) => this.#log(unit, "dies"))
    for (const unit of this.units.values()) {
      const { skillctr } = unit
      const add = skillctr.addRunner.bind(skillctr)
      skillctr.addRunner = runner => {
        this.#log(unit, `uses skill ${runner.useSkill.config.id}`)
        add(runner)
      }
    }
  }

  #log(unit: Unit, what: string): void {
    const draws = this.#draws.length > 0 ? ` [${this.#draws.join(" ")}]` : ""
    this.#draws.length = 0
    this.events.push(`${this.frameCount} ${unit.data.name ?? unit.unitId} ${what}${draws}`)
  }
}
