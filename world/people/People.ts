import type { Player } from "../Player"
import { totalsOf } from "../strength"
import type { World } from "../World"
import { fateOf, pickOne } from "./fate"
import { CAST, type Habit, Member } from "./Member"

/** How often one of the cast who is here does something of itself, in seconds. */
const PAUSE = 600
/** Rivals may be stronger or weaker than wished by this share. */
const TOLERANCE = 0.12

/** Everybody in the realm: players, here or away, and the cast whom nobody plays. */
export class People {
  readonly cast: readonly Member[]
  #day: number

  constructor(private readonly world: World) {
    this.cast = Array.from({ length: CAST }, (_, i) => new Member(world, i))
    this.#day = world.openDay()
  }

  /** All of them, for ranks and searches. */
  get all(): Player[] {
    const { store } = this.world
    return [...store.roles.map(role => this.world.player(role)), ...this.cast]
  }

  find(id: number): Player | undefined {
    const role = this.world.store.role(id)
    return role ? this.world.player(role) : this.cast.find(member => member.id === id)
  }

  /** Company for a player: those of the cast who live on the same server and are nearest in strength. */
  near(player: Player, count: number, isFitting: (member: Member) => boolean = () => true): Member[] {
    const own = totalsOf(player).power
    const distance = new Map(
      this.cast
        .filter(member => member.saved.server_id === player.saved.server_id && isFitting(member))
        .map(member => [member, Math.abs(Math.log(totalsOf(member).power / own))]),
    )
    return [...distance.keys()].sort((a, b) => distance.get(a)! - distance.get(b)!).slice(0, count)
  }

  /**
   * One opponent for each share of the player's strength, such as 0.7 and 1.5. Where nobody is as strong as that, the
   * nearest of the cast trains for it.
   */
  rivals(player: Player, shares: readonly number[], isFitting?: (member: Member) => boolean): Member[] {
    const own = totalsOf(player).power
    const found: Member[] = []
    for (const share of shares) {
      const wanted = own * share
      const miss = (member: Member) => Math.abs(Math.log(totalsOf(member).power / wanted))
      const free = this.near(player, CAST, member => !found.includes(member) && (isFitting?.(member) ?? true))
      const rival = free.sort((a, b) => miss(a) - miss(b))[0]
      if (!rival) continue
      const last = this.world.tables.Level.getDatas()!.length
      while (totalsOf(rival).power < wanted * (1 - TOLERANCE) && rival.saved.level < last)
        rival.train(rival.saved.level + 1)
      found.push(rival)
    }
    return found
  }

  /** Time passes for those whom nobody plays. */
  everySecond(): void {
    const today = this.world.openDay()
    if (today !== this.#day) for (const member of this.cast) member.grow()
    this.#day = today
    const draw = fateOf(`${this.world.seconds()}`)
    for (const member of this.cast) if (draw() * PAUSE < 1 && member.isHere) this.live(member)
  }

  /** Has one of the cast do something that is its habit. */
  live(member: Member, habit?: Habit): void {
    const deeds = this.world.features.flatMap(({ habits = {} }) =>
      [...member.habits].filter(kind => !habit || kind === habit).flatMap(kind => habits[kind] ?? []),
    )
    if (deeds.length) pickOne(deeds, fateOf(`${this.world.seconds()} ${member.id}`))(member)
  }
}
