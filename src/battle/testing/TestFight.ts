import { V2 } from "../../base/V2"
import { AttribDefine } from "../attr/AttribDefine"
import { BaseChapter } from "../chapter/BaseChapter"
import { BattleFlag, ChapterType, EventDefine, HealthType, RunState } from "../enums"
import { BattleMainServer } from "../runner/BattleMainServer"
import type { BattleEffect } from "../runner/RenderMgr"
import { RenderMgrServer } from "../runner/RenderMgrServer"
import { addSkill } from "../unit/skillRecords"
import type { Unit } from "../unit/Unit"
import { UnitData } from "../unit/UnitData"
import { type TestRows, testTables } from "./testTables"

/** Attributes by their keys, as tables store them. */
export type TestAttribs = Partial<Record<keyof typeof AttribDefine, number>>

/** A fighter in a few words. Attributes that are left out are the plain ones: factors 1, the rest 0. */
export interface TestUnit extends TestAttribs {
  readonly name: string
  readonly team: 0 | 1
  /** Its row in the table Unit. */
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

/** Ends the fight when one side is dead, or lost when time is up. */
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

/** Stands for whoever draws: gives models and effects, so that all that is done for the eye is done. */
class StubRenderMgr extends RenderMgrServer {
  override allocEffect(): BattleEffect {
    return { position: new V2(), height: 0, dir: 1, scale: 1, lookAt() {}, free() {} }
  }
}

interface TestFightOptions {
  seed?: number
  /** Seconds; without a limit the fight goes on until one side is dead. */
  time?: number
  drawn?: boolean
}

/** A small fight between hand-made units that keeps what happens, a line an event. */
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

  /** Advances the fight and gives back the lines that this added. */
  run(frames: number): string[] {
    const from = this.events.length
    for (let i = 0; i < frames; i++) this.update(this.frameTime)
    return this.events.slice(from)
  }

  /** To the end, in steps as uneven as the frames of a screen. */
  runUnevenly(): void {
    const steps = [0.016, 0.05, 0.1, 0.033, 0.007]
    for (let i = 0; this.isRunning; i++) this.update(steps[i % steps.length]!)
  }

  unit(name: string): Unit {
    return this.units.get(name)!
  }

  /** Notes what changes hit points, who dies, which skills start, and what is drawn meanwhile. */
  #listen(): void {
    const { random } = this
    const draw = random.randomInt.bind(random)
    random.randomInt = (min, max) => {
      const value = draw(min, max)
      if (min !== max) this.#draws.push(value)
      return value
    }
    this.on(EventDefine.FlyNum, (unit: Unit, amount: number, kind: HealthType) => {
      this.#note(unit, `${HealthType[kind]} ${amount}, ${unit.data.currenHp} left`)
    })
    this.on(EventDefine.UnitDead, (unit: Unit) => this.#note(unit, "dies"))
    for (const unit of this.units.values()) {
      const { skillctr } = unit
      const add = skillctr.addRunner.bind(skillctr)
      skillctr.addRunner = runner => {
        this.#note(unit, `uses skill ${runner.useSkill.config.id}`)
        add(runner)
      }
    }
  }

  #note(unit: Unit, what: string): void {
    const draws = this.#draws.length > 0 ? ` [${this.#draws.join(" ")}]` : ""
    this.#draws.length = 0
    this.events.push(`${this.frameCount} ${unit.data.name ?? unit.unitId} ${what}${draws}`)
  }
}
