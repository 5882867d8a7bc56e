import type { Messages } from "../build/generated/messages"
import type { ActivityType } from "../src/config/contract/activities"
import { lastRound, openEdition } from "./activities"
import type { EditionOf, Editions, HasEditions, PlayerData } from "./Feature"
import type { Habit } from "./people/Bot"
import { InvalidRequest } from "./refuse"
import type { Session } from "./Session"
import type { SavedRole } from "./Store"
import { totalsOf } from "./strength"
import type { World } from "./World"

type PushName = Extract<keyof Messages, `${string}_s2c`>

/** A character: online, offline, or a bot (the subclass `Bot`). */
export class Player {
  session: Session | null = null
  /** Combat power when the totals were last computed. 0: they must be computed again. */
  lastPower = 0
  readonly #ready = new Set<keyof PlayerData>()
  readonly #readyEditions = new WeakSet<object>()

  constructor(
    readonly world: World,
    readonly saved: SavedRole,
  ) {}

  get id(): number {
    return this.saved.role_id
  }

  /** Combat power after the player's last request or second, or that of the day if the player is offline. */
  get power(): number {
    return this.lastPower || totalsOf(this).power
  }

  get isOnline(): boolean {
    return !!this.session
  }

  /** Time at which the player was last online, in server seconds. */
  get lastSeen(): number {
    return this.session ? this.world.seconds() : this.saved.last_seen || this.saved.last_login_time
  }

  /** Makes a bot answer a request after some seconds, depending on its habits. Players answer through their client. */
  ask(_habit: Habit, _yes: () => void, _no?: () => void): void {}

  /** Returns a feature's data of this character. Changes to it are saved. */
  data<K extends keyof PlayerData>(feature: K): PlayerData[K] {
    const { data } = this.saved
    if (!this.#ready.has(feature)) {
      this.#ready.add(feature)
      const { fresh, adapt } = this.world.feature(feature)
      // Fields that are missing in older files get their first values.
      data[feature] = Object.assign(fresh(this), data[feature])
      adapt?.(this)
    }
    return data[feature] as PlayerData[K]
  }

  /** Returns a feature's record of the last opened edition of an activity. The next edition has a new record. */
  edition<K extends HasEditions>(feature: K, type: ActivityType): EditionOf<K> {
    const { world } = this
    const { types, fresh, onOpen } = world.feature(feature).editions!
    if (!types.includes(type)) throw new InvalidRequest(`${feature} has no editions of the activity ${type}`)
    const records = this.data(feature) as Editions<object>
    const round = lastRound(world, type)
    const known = records[type]
    if (known?.round === round && this.#readyEditions.has(known)) return known as EditionOf<K>
    const first = fresh(this, type)
    const kept = known ?? takeLoose(records, first)
    const isNew = kept.round !== round
    // Fields that are missing in older records get their first values.
    const record = { ...first, ...(isNew ? {} : kept), round }
    records[type] = record
    this.#readyEditions.add(record)
    if (isNew && openEdition(world, type)) onOpen?.(this, type)
    return record as unknown as EditionOf<K>
  }

  /** Whether a feature's data of this character is saved. Most data of bots is created anew each day. */
  hasData(_feature: keyof PlayerData): boolean {
    return true
  }

  send<K extends PushName>(name: K, body: Messages[K]): void {
    this.session?.send(name, body)
  }
}

/** Moves a record that older files have among the feature's other data. */
function takeLoose(data: object, first: object): { round?: number } {
  const loose: Record<string, unknown> = data as Record<string, unknown>
  const taken: Record<string, unknown> = {}
  for (const key of ["round", ...Object.keys(first)]) {
    if (key in loose) taken[key] = loose[key]
    delete loose[key]
  }
  return taken
}
