import type { Row } from "../../../config/Tables"

/** The field, its middle the pond that is defended. */
export const [FIELD_WIDE, FIELD_HIGH] = [700, 840]

export enum EnemyState {
  Appear,
  Move,
  /** Stunned by a blow. */
  Hurt,
  /** On its way below the ground, where no hammer reaches it. */
  UnderGround,
  /** Winds up for its one strike. */
  Prepare,
  /** Runs off after it. */
  Escape,
  Dead,
}

/** How an enemy comes in; all others walk in from a side. */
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
  /** Seconds until its state ends. */
  left: number
  /** Seconds until it has come in, whatever happens to it meanwhile. */
  entrance: number
}

/** What a run tells while it goes on. */
export interface DefenceWatcher {
  onEnemy(enemy: Enemy): void
  /** An enemy does something else now. */
  onChange(enemy: Enemy): void
  onGone(enemy: Enemy): void
  onHeartsLost(): void
  onKill(): void
  /** A boss is about to come; the game rests until it is called in. */
  onBossNear(): void
}

interface DefenceRules {
  /** The row of the level, or the rows that follow each other in the challenge. */
  readonly stages: readonly Row<"Mole_level">[]
  /** Whose enemies come. */
  readonly enemies: readonly number[]
  readonly hammer: Row<"Mole_hammer">
  readonly field: Row<"Mole_main">
}

const APPEAR_SECONDS = 0.6
const LEAVE_SECONDS = 0.5
const SHARE = 10_000
const KINDS = 5
/** A stage without bosses after one with them: the next is far away. */
const FAR = 1000

const between = ([least = 0, most = 0]: readonly number[]) => least + (most - least) * Math.random()

/** A run of the hammer game, without a picture: enemies make for the pond, and hammers come down on them. */
export class Defence {
  readonly enemies: Enemy[] = []
  readonly kills = Array<number>(KINDS).fill(0)
  hearts: number
  energy = 0
  score = 0
  skills = 0
  /** Play rests: a dialog, a boss or the great blow. */
  isPaused = true
  isOver = false
  #time = 0
  #stage = 0
  #untilWave = 0
  #toCome = 0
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

  get stage(): Row<"Mole_level"> {
    return this.rules.stages[this.#stage]!
  }

  /** Only a challenge has more stages than one, and no end but that of the hearts. */
  get isChallenge(): boolean {
    return !!this.stage.challenge_level
  }

  get secondsLeft(): number {
    return this.isChallenge ? 0 : Math.max(0, this.stage.time - this.#time)
  }

  get energyNeeded(): number {
    return this.rules.field.special_move
  }

  update(dt: number): void {
    if (this.isOver || this.isPaused) return
    this.#time += dt
    if (this.isChallenge) this.#advance()
    else if (!this.secondsLeft) {
      this.isOver = true
      return
    }
    this.#bossIn -= dt
    this.#untilWave -= dt
    if (this.#untilWave <= 0) this.#drawWave()
    else if (this.#toCome > 0) {
      this.#toCome--
      this.#enter(this.rules.enemies[Math.floor(Math.random() * this.rules.enemies.length)]!)
    }
    if (this.#bossIn < 0) {
      this.#bossIn = this.stage.boss ? this.stage.boss_time : FAR
      this.isPaused = true
      this.watcher.onBossNear()
    }
    for (const enemy of [...this.enemies]) if (!this.isOver) this.#step(enemy, dt)
  }

  callBoss(): void {
    this.isPaused = false
    this.#enter(this.stage.boss_id[0] ?? 0)
  }

  /** Whether anybody was hit. */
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

  /** The great blow reaches everybody, also below the ground. What it earns is lost. */
  strikeAll(): void {
    for (const enemy of [...this.enemies])
      if (enemy.state !== EnemyState.Dead) this.#hit(enemy, this.rules.field.special_move_damage)
    this.energy = 0
    this.skills++
    this.isPaused = false
  }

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

  #enter(id: number): void {
    const row = configMole_enemy.getDataByKey(id)
    if (!row) return
    const place = this.#draw()
    const x = row.enter === Entry.Popping ? place.x : (Math.sign(place.x) || 1) * (FIELD_WIDE / 2)
    const isBoss = id === this.stage.boss_id[0]
    const begin = { hp: row.hp, state: EnemyState.Appear, left: 0, entrance: APPEAR_SECONDS }
    const enemy: Enemy = { row, isBoss, index: this.#index++, x, y: place.y, ...begin }
    this.enemies.push(enemy)
    this.watcher.onEnemy(enemy)
  }

  /** A place that isn't too near the pond. */
  #draw(): { x: number; y: number } {
    const safe = this.rules.field.safety_zone[1] ?? 0
    for (;;) {
      const x = between([-FIELD_WIDE / 2, FIELD_WIDE / 2])
      const y = between([-FIELD_HIGH / 2, FIELD_HIGH / 2])
      if (Math.hypot(x, y) >= safe) return { x, y }
    }
  }

  #step(enemy: Enemy, dt: number): void {
    const { row, state } = enemy
    if (enemy.entrance > 0 && state !== EnemyState.Dead) {
      enemy.entrance -= dt
      if (enemy.entrance <= 0)
        this.#turn(enemy, row.enter === Entry.Burrowing ? EnemyState.UnderGround : EnemyState.Move)
      if (enemy.entrance <= 0 || state === EnemyState.Appear) return
    }
    if (state === EnemyState.Move || state === EnemyState.UnderGround) {
      const far = Math.hypot(enemy.x, enemy.y)
      if (far <= (this.rules.field.guard_zone[1] ?? 0)) this.#turn(enemy, EnemyState.Prepare, row.wait)
      else {
        enemy.x -= (enemy.x / far) * row.speed * dt
        enemy.y -= (enemy.y / far) * row.speed * dt
      }
      return
    }
    enemy.left -= dt
    if (enemy.left > 0) return
    if (state === EnemyState.Hurt) this.#turn(enemy, EnemyState.Move)
    else if (state === EnemyState.Prepare) this.#attack(enemy)
    else {
      this.enemies.splice(this.enemies.indexOf(enemy), 1)
      this.watcher.onGone(enemy)
    }
  }

  #attack(enemy: Enemy): void {
    this.#turn(enemy, EnemyState.Escape, LEAVE_SECONDS)
    this.hearts = Math.max(0, this.hearts - enemy.row.attack)
    this.isOver = !this.hearts
    this.watcher.onHeartsLost()
  }

  #hit(enemy: Enemy, damage: number): void {
    const { row, state } = enemy
    enemy.hp -= damage
    if (enemy.hp > 0) {
      if (row.stop > 0 && state !== EnemyState.Escape) this.#turn(enemy, EnemyState.Hurt, row.stop)
      else this.watcher.onChange(enemy)
      return
    }
    const { energy_multiplier, kill_multiplier } = this.rules.hammer
    this.energy += (row.energy * energy_multiplier) / SHARE
    this.score += (row.score * kill_multiplier) / SHARE
    // Results have room for so many kinds.
    if (row.id <= KINDS) this.kills[row.id - 1]!++
    this.#turn(enemy, EnemyState.Dead, LEAVE_SECONDS)
    this.watcher.onKill()
  }

  #turn(enemy: Enemy, state: EnemyState, left = 0): void {
    enemy.state = state
    enemy.left = left
    this.watcher.onChange(enemy)
  }
}
