import type { RoleSnapshot } from "../../build/generated/messages"
import { type ChapterType, HealthType, RunState } from "../../src/battle/enums"
import { BattleMainServer } from "../../src/battle/runner/BattleMainServer"
import { fightOf } from "../../src/battle/runner/fightOf"
import type { Unit } from "../../src/battle/unit/Unit"
import { UnitCall } from "../../src/battle/unit/UnitCall"
import type { Tables } from "../../src/config/Tables"

/** A hit, heal or miss, or damage absorbed by a shield. */
export interface HpChange {
  /** Seconds since the start. */
  time: number
  /** Missing if no unit caused the change. */
  from: Unit | undefined
  /** The side of the target: 0 is the hero's. */
  side: number
  kind: HealthType
  amount: number
  /** Id of the skill, 0 if there is none. */
  skill: number
}

/** A buff that a unit has received. */
export interface BuffStart {
  /** Seconds since the start. */
  time: number
  id: number
  owner: Unit
  /** Seconds, −1 without a limit. */
  duration: number
  /** 1 for 100 %. */
  strength: number
}

/** A use of an active or passive skill. */
export interface Cast {
  /** Seconds since the start. */
  time: number
  id: number
  unit: Unit
}

const heals: readonly HealthType[] = [
  HealthType.Treat,
  HealthType.Treat_Crit,
  HealthType.Skill_Hpsteal,
  HealthType.Act_Hpsteal,
]

/** A headless fight that records everything that happens, to measure the effect of a skill, a pet, an attribute … */
export class MeasuredFight extends BattleMainServer {
  readonly changes: HpChange[] = []
  readonly buffs: BuffStart[] = []
  readonly casts: Cast[] = []
  /** Seconds for which each summoned unit was to stay, less the frame in which it appeared. */
  readonly summons: number[] = []
  override openLogCount = true
  readonly #known = new WeakSet<Unit>()

  /** Runs a fight for some seconds, or to its end. The first role is the hero; in duels the second is the opponent. */
  static run(
    tables: Tables,
    type: ChapterType,
    chapterId: number,
    roles: readonly RoleSnapshot[],
    seconds = 60,
    seed = 7,
  ): MeasuredFight {
    const fight = new MeasuredFight(tables, seed)
    fight.start(fightOf(tables, type, chapterId, seed, structuredClone(roles)))
    while (fight.runState === RunState.Running && fight.runTime < seconds) fight.update(fight.frameTime)
    return fight
  }

  override addLogCount(
    attacker: number,
    _: number,
    kind: HealthType,
    amount: number,
    side: number,
    skill: number,
  ): void {
    this.changes.push({ time: this.runTime, from: this.unitMgr.getUnit(attacker), side, kind, amount, skill })
  }

  override update(dt: number): void {
    for (const unit of this.unitMgr.entityList) if (!this.#known.has(unit)) this.#watch(unit)
    super.update(dt)
  }

  /** All changes of hit points, one per line. Buffs without an effect don't alter it. */
  get log(): string {
    return this.changes
      .map(({ time, side, kind, amount, skill }) => [time, side, HealthType[kind], amount, skill])
      .join("\n")
  }

  /** Damage to a side, before shields. `skill` selects the damage of one skill. */
  damageTo(side: number, skill?: number): number {
    return this.#sum(side, skill, kind => kind !== HealthType.Absorb && !heals.includes(kind))
  }

  healingOf(side: number, skill?: number): number {
    return this.#sum(side, skill, kind => heals.includes(kind))
  }

  #sum(side: number, skill: number | undefined, isWanted: (kind: HealthType) => boolean): number {
    return this.changes
      .filter(change => change.side === side && isWanted(change.kind) && (skill ?? change.skill) === change.skill)
      .reduce((sum, { amount }) => sum + amount, 0)
  }

  #watch(unit: Unit): void {
    this.#known.add(unit)
    if (unit instanceof UnitCall) this.summons.push(unit.lifeTime)
    const { buffCtr, skillctr } = unit
    const addBuff = buffCtr.addBuff.bind(buffCtr)
    buffCtr.addBuff = buff => {
      const { id, currenTime: duration, skillPar: strength } = buff
      this.buffs.push({ time: this.runTime, id, owner: unit, duration, strength })
      addBuff(buff)
    }
    const addRunner = skillctr.addRunner.bind(skillctr)
    skillctr.addRunner = runner => {
      this.casts.push({ time: this.runTime, id: runner.useSkill.config.id, unit })
      addRunner(runner)
    }
  }
}
