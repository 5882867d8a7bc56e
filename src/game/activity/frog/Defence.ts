import { WHOLE } from "../../../base/shares"
import type { Row } from "../../../config/Tables"
import { ObjectUtil } from "../../../core/util/ObjectUtil"

/** The size of the field. Its centre, the position (0, 0), is the pond that the player defends. */
export const [FIELD_WIDE, FIELD_HIGH] = [700, 840]

export enum EnemyState {
  /** Plays its entrance and doesn't move. */
  Appear,
  Move,
  /** Stunned by a hit. */
  Hurt,
  /** Moves under the ground, where taps don't hit it. */
  UnderGround,
  /** Winds up for its only strike. */
  Prepare,
  /** Strikes in the next frame. */
  Attack,
  /** Runs away after its strike. */
  Escape,
  Dead,
}

/** The column `enter` of an enemy. With other values it walks in from a side. */
enum Entry {
  Burrowing = 2,
  Popping = 3,
}

export interface Enemy {
  readonly row: Row<"Mole_enemy">
  readonly index: number
  readonly isBoss: boolean
  x: number
  y: number
  hp: number
  state: EnemyState
  /** Seconds until the stun or the wind-up ends. */
  left: number
  /** Seconds until the entrance ends. Neither hits nor pauses delay the end. */
  entrance: number
  /** Seconds until the removal, which pauses don't delay. Infinite until the enemy has struck or died. */
  removal: number
  /** Whether it looks to the left. */
  isMirrored: boolean
  /** Drawn small and without hit points, from the end of a burrowing enemy's entrance until its wind-up. */
  isBuried: boolean
}

/** Is notified of what happens in a run. */
export interface DefenceWatcher {
  onEnemy(enemy: Enemy): void
  /** The state or the hit points of an enemy have changed. `isHit`: because of a hit. */
  onChange(enemy: Enemy, isHit: boolean): void
  /** An enemy has left the field. */
  onGone(enemy: Enemy): void
  onHeartsLost(): void
  onKill(): void
  /** A boss is announced. The run is paused until `callBoss`. */
  onBossNear(): void
  /** Whether the model of an enemy is loaded. Until then the enemy doesn't act. */
  isLoaded(enemy: Enemy): boolean
}

interface DefenceRules {
  /** The row of a level, or all rows of the challenge. */
  readonly stages: readonly Row<"Mole_level">[]
  /** Ids of the enemies that appear. */
  readonly enemies: readonly number[]
  readonly hammer: Row<"Mole_hammer">
  readonly field: Row<"Mole_main">
}

const APPEAR_SECONDS = 0.6
/** Seconds from the death or the strike of an enemy to its removal. */
export const LEAVE_SECONDS = 0.5
/** Results contain the kills of the enemies 1 to 5. */
const COUNTED_ENEMIES = 5
/** Seconds until the next boss warning in a stage without bosses. */
const NO_BOSS_SECONDS = 1000

/** Returns a random number between two limits. */
const between = ([least = 0, most = 0]: readonly number[]) => least + (most - least) * Math.random()

/** The simulation of one run of the hammer game. */
export class Defence {
  readonly enemies: Enemy[] = []
  readonly kills = Array<number>(COUNTED_ENEMIES).fill(0)
  hearts: number
  energy = 0
  score = 0
  /** How often the skill was used. */
  skills = 0
  /** True during messages, dialogs, boss warnings and the skill. */
  isPaused = true
  isOver = false
  #time = 0
  #stage = 0
  /** Seconds until the next wave. */
  #untilWave = 0
  /** Enemies of the current wave that haven't appeared yet. */
  #toCome = 0
  /** Seconds until the next boss warning. */
  #bossIn = Number.POSITIVE_INFINITY
  #index = 0

  constructor(
    private readonly rules: DefenceRules,
    private readonly watcher: DefenceWatcher,
  ) {
    this.hearts = this.stage.guard_point
    if (this.stage.boss) this.#bossIn = this.stage.boss_time
    this.#drawWave()
  }

  /** The row whose rules apply now. */
  get stage(): Row<"Mole_level"> {
    return this.rules.stages[this.#stage]!
  }

  /** The challenge has several stages and no time limit. It ends when the hearts are lost. */
  get isChallenge(): boolean {
    return !!this.rules.stages[0]!.challenge_level
  }

  get secondsLeft(): number {
    return this.isChallenge ? 0 : Math.max(0, this.stage.time - this.#time)
  }

  get energyNeeded(): number {
    return this.rules.field.special_move
  }

  update(dt: number): void {
    for (let i = this.enemies.length - 1; i >= 0; i--) this.#passTime(this.enemies[i]!, dt)
    if (this.isOver || this.isPaused) return
    this.#time += dt
    if (this.isChallenge) this.#advance()
    else if (!this.secondsLeft) this.isOver = true
    this.#bossIn -= dt
    this.#untilWave -= dt
    if (this.#untilWave <= 0) this.#drawWave()
    else if (this.#toCome > 0) {
      this.#toCome--
      this.#enter(ObjectUtil.getRandomValueInArray(this.rules.enemies)!)
    }
    if (this.#bossIn < 0 && !this.isOver) {
      this.#bossIn = this.stage.boss ? this.stage.boss_time : NO_BOSS_SECONDS
      this.isPaused = true
      this.watcher.onBossNear()
    }
    // Hearts can still be lost in the frame in which the time is up.
    for (const enemy of this.enemies) if (this.hearts && this.watcher.isLoaded(enemy)) this.#step(enemy, dt)
  }

  /** Lets the announced boss appear, and continues the run. */
  callBoss(): void {
    this.isPaused = false
    this.#enter(this.stage.boss_id[0] ?? 0)
  }

  /** Hits all enemies within the hammer's range of a position. Returns whether there were any. */
  strike(x: number, y: number): boolean {
    const { attack, attack_range } = this.rules.hammer
    const hit = this.enemies.filter(
      enemy =>
        enemy.state !== EnemyState.UnderGround &&
        enemy.state !== EnemyState.Dead &&
        Math.hypot(enemy.x - x, enemy.y - y) < attack_range,
    )
    for (const enemy of hit) this.#hit(enemy, attack)
    return hit.length > 0
  }

  /** Uses the skill, which also hits enemies under the ground. Its kills give no energy. */
  strikeAll(): void {
    for (const enemy of this.enemies) this.#hit(enemy, this.rules.field.special_move_damage)
    this.energy = 0
    this.skills++
    this.isPaused = false
  }

  /** Starts the next stage of the challenge when its time has come. */
  #advance(): void {
    if (this.#stage + 1 >= this.rules.stages.length || this.#time <= this.stage.time) return
    this.#stage++
    if (this.stage.boss && this.#bossIn === Number.POSITIVE_INFINITY) this.#bossIn = this.stage.boss_time
  }

  #drawWave(): void {
    const [fewest = 0, most = 0] = this.stage.enemy_nub
    this.#untilWave = between(this.stage.enemy_refresh)
    this.#toCome = Math.floor(between([fewest, most + 1]))
  }

  /** Adds an enemy. */
  #enter(id: number): void {
    const row = configMole_enemy.getDataByKey(id)
    if (!row) return
    const place = this.#drawPosition()
    const isMirrored = place.x > 0
    const x = row.enter === Entry.Popping ? place.x : (isMirrored ? FIELD_WIDE : -FIELD_WIDE) / 2
    const isBoss = id === this.stage.boss_id[0]
    const times = { left: 0, entrance: APPEAR_SECONDS, removal: Number.POSITIVE_INFINITY }
    const start = { hp: row.hp, state: EnemyState.Appear, isMirrored, isBuried: false, ...times }
    const enemy: Enemy = { row, isBoss, index: this.#index++, x, y: place.y, ...start }
    this.enemies.push(enemy)
    this.watcher.onEnemy(enemy)
  }

  /** Returns a random position that isn't too close to the pond. */
  #drawPosition(): { x: number; y: number } {
    const safe = this.rules.field.safety_zone[1] ?? 0
    for (;;) {
      const x = between([-FIELD_WIDE / 2, FIELD_WIDE / 2])
      const y = between([-FIELD_HIGH / 2, FIELD_HIGH / 2])
      if (Math.hypot(x, y) >= safe) return { x, y }
    }
  }

  /** Ends the entrance of an enemy and removes it, also during pauses and after the run. */
  #passTime(enemy: Enemy, dt: number): void {
    if (enemy.entrance > 0 && this.watcher.isLoaded(enemy)) {
      enemy.entrance -= dt
      if (enemy.entrance <= 0 && enemy.state !== EnemyState.Dead) {
        enemy.isBuried = enemy.row.enter === Entry.Burrowing
        this.#setState(enemy, enemy.isBuried ? EnemyState.UnderGround : EnemyState.Move)
      }
    }
    enemy.removal -= dt
    if (enemy.removal > 0) return
    this.enemies.splice(this.enemies.indexOf(enemy), 1)
    this.watcher.onGone(enemy)
  }

  #step(enemy: Enemy, dt: number): void {
    const { row, state } = enemy
    if (state === EnemyState.Move || state === EnemyState.UnderGround) {
      const distance = Math.hypot(enemy.x, enemy.y)
      if (distance <= (this.rules.field.guard_zone[1] ?? 0)) {
        enemy.isBuried = false
        this.#setState(enemy, EnemyState.Prepare, row.wait)
      } else {
        enemy.x -= (enemy.x / distance) * row.speed * dt
        enemy.y -= (enemy.y / distance) * row.speed * dt
      }
    } else if (state === EnemyState.Hurt) {
      enemy.left -= dt
      if (enemy.left <= 0) this.#setState(enemy, EnemyState.Move)
    } else if (state === EnemyState.Prepare) {
      enemy.left -= dt
      if (enemy.left <= 0) enemy.state = EnemyState.Attack
    } else if (state === EnemyState.Attack) this.#attack(enemy)
  }

  #attack(enemy: Enemy): void {
    enemy.isMirrored = !enemy.isMirrored
    enemy.removal = LEAVE_SECONDS
    this.#setState(enemy, EnemyState.Escape)
    this.hearts = Math.max(0, this.hearts - enemy.row.attack)
    if (!this.hearts) this.isOver = true
    this.watcher.onHeartsLost()
  }

  #hit(enemy: Enemy, damage: number): void {
    const { row } = enemy
    enemy.hp -= damage
    if (enemy.hp > 0) {
      if (row.stop > 0) this.#setState(enemy, EnemyState.Hurt, row.stop, true)
      else this.watcher.onChange(enemy, true)
      return
    }
    const { energy_multiplier, kill_multiplier } = this.rules.hammer
    this.energy += (row.energy * energy_multiplier) / WHOLE
    this.score += (row.score * kill_multiplier) / WHOLE
    if (row.id <= COUNTED_ENEMIES) this.kills[row.id - 1]!++
    enemy.removal = Math.min(enemy.removal, LEAVE_SECONDS)
    this.#setState(enemy, EnemyState.Dead, 0, true)
    this.watcher.onKill()
  }

  #setState(enemy: Enemy, state: EnemyState, left = 0, isHit = false): void {
    enemy.state = state
    enemy.left = left
    this.watcher.onChange(enemy, isHit)
  }
}
