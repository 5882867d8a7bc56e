import { OreKind } from "../../../config/contract/eventGames"
import type { Boss, Field, Ore } from "./Field"
import type { Place } from "./PickaxeBoard"
import { boardY } from "./shaft"

/** A pickaxe that takes part in a run. */
export interface Pickaxe extends Place {
  y: number
  hp: number
  readonly atk: number
  /** Upwards, in steps of `UNITS` per second. */
  velocity: number
  /** In degrees per second. */
  spin: number
  angle: number
  /** The pickaxe rests on ore that it can't break. */
  isStuck: boolean
  readonly touched: Set<Ore | Boss>
}

/** Receives the events of a run. */
export interface RunWatcher {
  onTouched(ore: Ore): void
  onBroken(ore: Ore): void
  /** Blasting ore was hit. It explodes if it is still whole. */
  onBlast(ore: Ore): void
  onGift(ore: Ore): void
  /** The ore was removed: pickaxes no longer hit it. */
  onGone(ore: Ore): void
  onBossHit(boss: Boss): void
  onChest(column: number): void
  onRetired(pickaxe: Pickaxe): void
}

/** Distance per second at velocity 1. */
const UNITS = 20
const FALL = 30
/** The loss of velocity per second after a bounce. */
const GRAVITY = 60
const SPIN = 745
/** Seconds for which broken ore can still be hit. */
const LINGER = 0.5
/** Seconds without any contact after which the run ends, because the remaining pickaxes are stuck. */
const TIMEOUT = 4
const STEP = 1 / 60
/** Distance between the centres at which a pickaxe touches ore. */
const ORE_REACH = 105
/** Distance between the centres at which a pickaxe touches a boss. */
const BOSS_REACH = 165
/** Distance between the centres at which a pickaxe touches a chest. */
const CHEST_REACH = 90

/** Simulates a run: all pickaxes fall at once, each in its column, and fight the ore and the boss that they hit. */
export class DropRun {
  readonly pickaxes: Pickaxe[]
  coins = 0
  gifts = 0
  /** The columns of the chests that were reached, in order. A column is repeated for each further pickaxe. */
  readonly reached: number[] = []
  readonly #columns: Ore[][] = [[], [], [], [], []]
  readonly #broken: { ore: Ore; left: number }[] = []
  #idle = 0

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

  /** The greatest distance that a pickaxe has fallen. */
  get depth(): number {
    return Math.max(0, ...this.pickaxes.map(({ y, row }) => boardY(row) - y))
  }

  update(dt: number): void {
    for (let left = dt; left > 0; left -= STEP) this.#step(Math.min(left, STEP))
  }

  #step(dt: number): void {
    for (const broken of [...this.#broken]) {
      broken.left -= dt
      if (broken.left > 0) continue
      this.#broken.splice(this.#broken.indexOf(broken), 1)
      this.#remove(broken.ore)
    }
    this.#idle += dt
    for (const pickaxe of [...this.pickaxes]) {
      if (!pickaxe.isStuck) {
        pickaxe.velocity = Math.max(-FALL, pickaxe.velocity - GRAVITY * dt)
        pickaxe.y += pickaxe.velocity * UNITS * dt
        pickaxe.angle += pickaxe.spin * dt
      }
      this.#handleContacts(pickaxe)
    }
    if (this.#idle > TIMEOUT) for (const pickaxe of [...this.pickaxes]) this.#retire(pickaxe)
  }

  /** Handles new contacts of a pickaxe. A contact counts once, until both have separated. */
  #handleContacts(pickaxe: Pickaxe): void {
    const { boss, endY } = this.field
    for (const ore of this.#columns[pickaxe.column]!)
      if (this.#beginsContact(pickaxe, ore, ore.isSolid, ORE_REACH)) this.#hitOre(pickaxe, ore)
    if (boss && this.#beginsContact(pickaxe, boss, boss.hp > 0, BOSS_REACH)) this.#hitBoss(pickaxe, boss)
    if (pickaxe.hp > 0 && pickaxe.y - endY < CHEST_REACH) {
      this.#idle = 0
      this.reached.push(pickaxe.column)
      this.watcher.onChest(pickaxe.column)
      this.#retire(pickaxe)
    }
  }

  #beginsContact({ y, touched, hp }: Pickaxe, target: Ore | Boss, isSolid: boolean, reach: number): boolean {
    if (!isSolid || Math.abs(y - target.y) >= reach) {
      touched.delete(target)
      return false
    }
    if (touched.has(target) || hp <= 0) return false
    touched.add(target)
    this.#idle = 0
    return true
  }

  #hitOre(pickaxe: Pickaxe, ore: Ore): void {
    if (ore.atk) {
      ore.hp -= pickaxe.atk
      pickaxe.hp -= ore.atk
    }
    this.watcher.onTouched(ore)
    if (ore.atk) {
      if (ore.hp <= 0) this.#break(ore)
      this.#moveOn(pickaxe, ore.hp <= 0)
    } else if (ore.kind === OreKind.Blast) {
      this.#blast(ore)
      this.#moveOn(pickaxe, true)
    } else if (ore.kind === OreKind.Gift) {
      this.coins += ore.coin
      this.#collect(ore)
      this.#remove(ore)
      this.#moveOn(pickaxe, true)
    } else pickaxe.isStuck = true
  }

  #hitBoss(pickaxe: Pickaxe, boss: Boss): void {
    boss.hp -= pickaxe.atk
    pickaxe.hp -= boss.atk
    if (boss.hp <= 0) this.coins += this.field.bossCoins
    this.watcher.onBossHit(boss)
    this.#moveOn(pickaxe, boss.hp <= 0)
  }

  /** After a hit the pickaxe falls on if the target broke, and bounces otherwise. */
  #moveOn(pickaxe: Pickaxe, isBroken: boolean): void {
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
    this.watcher.onBlast(ore)
    this.#linger(ore)
    for (const other of this.field.ores) {
      if (other.row !== ore.row || !other.isWhole || !other.isSolid) continue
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
    if (ore.isWhole) this.#broken.push({ ore, left: LINGER })
    ore.isWhole = false
  }

  #remove(ore: Ore): void {
    ore.isWhole = false
    ore.isSolid = false
    this.watcher.onGone(ore)
  }

  #retire(pickaxe: Pickaxe): void {
    this.pickaxes.splice(this.pickaxes.indexOf(pickaxe), 1)
    this.watcher.onRetired(pickaxe)
  }
}
