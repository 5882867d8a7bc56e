import { type Boss, type Field, type Ore, OreKind } from "./Field"
import type { Place } from "./PickaxeBoard"
import { boardY } from "./shaft"

/** A falling piece. Its velocity is that of the table of moves: 30 is a fall. */
export interface Pickaxe extends Place {
  y: number
  hp: number
  readonly atk: number
  velocity: number
  /** Degrees a second. */
  spin: number
  angle: number
  /** The pickaxe lies on something that it can't break. */
  isStuck: boolean
  readonly touched: Set<Ore | Boss>
}

/** What a run tells while it goes on. */
export interface RunWatcher {
  onTouched(ore: Ore): void
  onBroken(ore: Ore): void
  onBlast(ore: Ore): void
  onGift(ore: Ore): void
  /** The ore no longer stands in the way. */
  onGone(ore: Ore): void
  onBossHit(boss: Boss): void
  onChest(column: number): void
  onRetired(pickaxe: Pickaxe): void
}

/** Units a second for each of velocity. */
const UNITS = 20
const FALL = 30
/** What a bounce loses each second. */
const PULL = 60
const SPIN = 745
/** Broken ore is in the way for so many seconds. */
const LINGER = 0.5
/** Nothing has been touched for so long: what is left won't get anywhere. */
const STILL = 4
const STEP = 1 / 60
/** How near middles come when pickaxe and ore, or pickaxe and boss, touch. */
const [ORE_REACH, BOSS_REACH, CHEST_REACH] = [105, 165, 90]

/** All pickaxes fall at once, each in its column, and trade blows with what they meet. */
export class DropRun {
  readonly pickaxes: Pickaxe[]
  coins = 0
  gifts = 0
  /** Columns of the chests that were reached, in their order. */
  readonly reached: number[] = []
  readonly #columns: Ore[][] = [[], [], [], [], []]
  readonly #leaving: { ore: Ore; left: number }[] = []
  #still = 0

  constructor(
    readonly field: Field,
    pieces: readonly (Place & { level: number })[],
    private readonly watcher: RunWatcher,
  ) {
    for (const ore of field.ores) this.#columns[ore.column]!.push(ore)
    this.pickaxes = pieces.flatMap(({ level, row, column }) => {
      const item = configMining_item.getDataByKey(level)
      if (!item || item.gift) return []
      const moving = {
        y: boardY(row),
        velocity: -FALL,
        spin: 0,
        angle: 0,
        isStuck: false,
        touched: new Set<Ore | Boss>(),
      }
      return { row, column, hp: item.hp, atk: item.attack, ...moving }
    })
  }

  get isOver(): boolean {
    return !this.pickaxes.length
  }

  /** How far the lowest one has come from its place on the board. */
  get depth(): number {
    return Math.max(0, ...this.pickaxes.map(({ y, row }) => boardY(row) - y))
  }

  update(dt: number): void {
    for (let left = dt; left > 0; left -= STEP) this.#step(Math.min(left, STEP))
  }

  #step(dt: number): void {
    for (const leaving of [...this.#leaving]) {
      leaving.left -= dt
      if (leaving.left > 0) continue
      this.#leaving.splice(this.#leaving.indexOf(leaving), 1)
      this.#remove(leaving.ore)
    }
    this.#still += dt
    for (const pickaxe of [...this.pickaxes]) {
      if (!pickaxe.isStuck) {
        pickaxe.velocity = Math.max(-FALL, pickaxe.velocity - PULL * dt)
        pickaxe.y += pickaxe.velocity * UNITS * dt
        pickaxe.angle += pickaxe.spin * dt
      }
      this.#touch(pickaxe)
    }
    if (this.#still > STILL) for (const pickaxe of [...this.pickaxes]) this.#retire(pickaxe)
  }

  /** Whatever begins to touch answers once. */
  #touch(pickaxe: Pickaxe): void {
    const { boss, endY } = this.field
    for (const ore of this.#columns[pickaxe.column]!)
      if (this.#meets(pickaxe, ore, ore.isThere, ORE_REACH)) this.#meetOre(pickaxe, ore)
    if (boss && this.#meets(pickaxe, boss, boss.hp > 0, BOSS_REACH)) this.#meetBoss(pickaxe, boss)
    if (pickaxe.hp > 0 && pickaxe.y - endY < CHEST_REACH) {
      this.#still = 0
      this.reached.push(pickaxe.column)
      this.watcher.onChest(pickaxe.column)
      this.#retire(pickaxe)
    }
  }

  #meets({ y, touched, hp }: Pickaxe, thing: Ore | Boss, isThere: boolean, reach: number): boolean {
    if (!isThere || Math.abs(y - thing.y) >= reach) {
      touched.delete(thing)
      return false
    }
    if (touched.has(thing) || hp <= 0) return false
    touched.add(thing)
    this.#still = 0
    return true
  }

  #meetOre(pickaxe: Pickaxe, ore: Ore): void {
    if (ore.atk) {
      ore.hp -= pickaxe.atk
      pickaxe.hp -= ore.atk
    }
    this.watcher.onTouched(ore)
    if (ore.atk) {
      if (ore.hp <= 0) this.#break(ore)
      this.#goOn(pickaxe, ore.hp <= 0)
    } else if (ore.kind === OreKind.Blast) {
      this.#blast(ore)
      this.#goOn(pickaxe, true)
    } else if (ore.kind === OreKind.Gift) {
      this.coins += ore.coin
      this.#collect(ore)
      this.#remove(ore)
      this.#goOn(pickaxe, true)
    } else pickaxe.isStuck = true
  }

  #meetBoss(pickaxe: Pickaxe, boss: Boss): void {
    boss.hp -= pickaxe.atk
    pickaxe.hp -= boss.atk
    if (boss.hp <= 0) this.coins += this.field.bossCoins
    this.watcher.onBossHit(boss)
    this.#goOn(pickaxe, boss.hp <= 0)
  }

  /** Through what is broken it falls on; from what isn't it bounces. */
  #goOn(pickaxe: Pickaxe, isBroken: boolean): void {
    if (pickaxe.hp <= 0) this.#retire(pickaxe)
    else if (isBroken) pickaxe.velocity = -FALL
    else {
      pickaxe.velocity = FALL
      pickaxe.spin = SPIN
    }
  }

  #break(ore: Ore): void {
    this.coins += ore.coin
    if (ore.kind !== OreKind.Lasting) this.#linger(ore)
    this.watcher.onBroken(ore)
  }

  #blast(ore: Ore): void {
    this.coins += ore.coin
    if (ore.isWhole) this.watcher.onBlast(ore)
    this.#linger(ore)
    for (const other of this.field.ores) {
      if (other.row !== ore.row || !other.isWhole || !other.isThere) continue
      other.hp = 0
      this.coins += other.coin
      if (!other.atk && other.kind === OreKind.Gift) this.#collect(other)
      this.#remove(other)
    }
  }

  #collect(ore: Ore): void {
    this.gifts++
    this.watcher.onGift(ore)
  }

  #linger(ore: Ore): void {
    if (ore.isWhole) this.#leaving.push({ ore, left: LINGER })
    ore.isWhole = false
  }

  #remove(ore: Ore): void {
    ore.isWhole = false
    ore.isThere = false
    this.watcher.onGone(ore)
  }

  #retire(pickaxe: Pickaxe): void {
    this.pickaxes.splice(this.pickaxes.indexOf(pickaxe), 1)
    this.watcher.onRetired(pickaxe)
  }
}
