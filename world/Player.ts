import type { Messages } from "../build/generated/messages"
import type { PlayerData } from "./Feature"
import type { Habit } from "./people/Member"
import type { Session } from "./Session"
import type { SavedRole } from "./Store"
import { totalsOf } from "./strength"
import type { World } from "./World"

type PushName = Extract<keyof Messages, `${string}_s2c`>

/** Somebody in the world: with a player at the other end, without, or one of the cast whom nobody plays. */
export class Player {
  session: Session | null = null
  readonly #ready = new Set<keyof PlayerData>()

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

  get isHere(): boolean {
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

  /** Whether a feature has something of them that lasts: of the cast most is made anew each day. */
  keeps(_feature: keyof PlayerData): boolean {
    return true
  }

  send<K extends PushName>(name: K, body: Messages[K]): void {
    this.session?.send(name, body)
  }
}
