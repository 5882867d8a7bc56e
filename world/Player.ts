import type { Messages } from "../build/generated/messages"
import type { PlayerData } from "./Feature"
import type { Session } from "./Session"
import type { SavedRole } from "./Store"
import type { World } from "./World"

type PushName = Extract<keyof Messages, `${string}_s2c`>

/** A character in the world, with or without its player at the other end. */
export class Player {
  session: Session | null = null

  constructor(
    readonly world: World,
    readonly saved: SavedRole,
  ) {}

  get id(): number {
    return this.saved.role_id
  }

  /** What a feature keeps of this character; a change in it is kept. */
  data<K extends keyof PlayerData>(feature: K): PlayerData[K] {
    const { data } = this.saved
    data[feature] ??= this.world.feature(feature).fresh(this)
    return data[feature] as PlayerData[K]
  }

  send<K extends PushName>(name: K, body: Messages[K]): void {
    this.session?.send(name, body)
  }
}
