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

/** Somebody in the world: with a player at the other end, without, or one of the cast whom nobody plays. */
export class Player {
  session: Session | null = null
  readonly #ready = new Set<keyof PlayerData>()
  readonly #readyEditions = new WeakSet<object>()

  constructor(
    readonly world: World,
    readonly saved: SavedRole,
  ) {}

  get id(): number {
    return this.saved.role_id
  }

  /** How strong they are, as one number. */
  get power(): number {
    return totalsOf(this).power
  }

  get isOnline(): boolean {
    return !!this.session
  }

  /** When they were here last; now, while they are. */
  get lastSeen(): number {
    return this.session ? this.world.seconds() : this.saved.last_seen || this.saved.last_login_time
  }

  /** The cast answers by itself, some seconds later and as is their habit. Players are asked by their client. */
  ask(_habit: Habit, _yes: () => void, _no?: () => void): void {}

  /** What a feature keeps of this character; a change in it is kept. */
  data<K extends keyof PlayerData>(feature: K): PlayerData[K] {
    const { data } = this.saved
    this.world.store.touch(this.saved)
    if (!this.#ready.has(feature)) {
      this.#ready.add(feature)
      // What was saved before a feature had some field starts with it as new heroes do.
      data[feature] = Object.assign(this.world.feature(feature).fresh(this), data[feature])
    }
    return data[feature] as PlayerData[K]
  }

  /** What a feature keeps of the last edition of an activity that has opened; it is made anew when the next one opens. */
  edition<K extends HasEditions>(feature: K, type: ActivityType): EditionOf<K> {
    const { world } = this
    const { types, fresh, onOpen } = world.feature(feature).editions!
    if (!types.includes(type)) throw new InvalidRequest(`${feature} keeps nothing of the activity ${type}`)
    const records = this.data(feature) as Editions<object>
    const round = lastRound(world, type)
    const known = records[type]
    if (known?.round === round && this.#readyEditions.has(known)) return known as EditionOf<K>
    const first = fresh(this, type)
    const kept = known ?? takeLoose(records, first)
    const isNew = kept.round !== round
    // A field that is added later begins for old records as for new ones.
    const record = { ...first, ...(isNew ? {} : kept), round }
    records[type] = record
    this.#readyEditions.add(record)
    if (isNew && openEdition(world, type)) onOpen?.(this, type)
    return record as unknown as EditionOf<K>
  }

  /** Whether a feature has something of them that lasts: of the cast most is made anew each day. */
  hasData(_feature: keyof PlayerData): boolean {
    return true
  }

  send<K extends PushName>(name: K, body: Messages[K]): void {
    this.session?.send(name, body)
  }
}

/** Older files have the record of a feature's only activity among its other data. */
function takeLoose(data: object, first: object): { round?: number } {
  const loose: Record<string, unknown> = data as Record<string, unknown>
  const taken: Record<string, unknown> = {}
  for (const key of ["round", ...Object.keys(first)]) {
    if (key in loose) taken[key] = loose[key]
    delete loose[key]
  }
  return taken
}
