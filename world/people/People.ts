import { pickOne, seededDraw } from "../chance"
import type { Commands } from "../Feature"
import { gameServers } from "../http/loginCentre"
import type { Player } from "../Player"
import type { World } from "../World"
import { BOT_COUNT, Bot, Habit } from "./Bot"
import { guilds, strangers } from "./names"

/** How often one of the cast who is here does something of itself, in seconds. */
const PAUSE = 600
/** Rivals may be stronger or weaker than wished by this share. */
const TOLERANCE = 0.12

/** Everybody in the realm: players, here or away, and the cast whom nobody plays. */
export class People {
  readonly bots: readonly Bot[]
  /** More of them, who live in other realms and come by only in wars. */
  readonly strangers: readonly Bot[]
  /** What the cast has founded at home, the strongest first in each. One in five has no guild yet. */
  readonly guilds: readonly { name: string; members: readonly Bot[] }[]
  #day: number
  /** The server on which most of the cast live. */
  #home = Number(gameServers[0]!.id)

  constructor(private readonly world: World) {
    this.bots = Array.from({ length: BOT_COUNT }, (_, i) => new Bot(world, i))
    this.strangers = strangers.map((_, i) => new Bot(world, BOT_COUNT - strangers.length + i, i))
    const neighbours = this.bots.filter(({ saved }) => saved.server_id === this.#home).reverse()
    this.guilds = guilds.map((name, i) => ({
      name,
      members: neighbours.filter(({ number }) => number % (guilds.length + 1) === i),
    }))
    this.#day = world.openDay()
    const [latest] = [...world.store.roles].sort((a, b) => b.last_login_time - a.last_login_time)
    if (latest) this.#moveTo(latest.server_id)
  }

  /** Whoever plays alone on a server would find it empty: the cast comes along, unless others play where it is. */
  follow({ id, saved }: Player): void {
    const isNeeded = this.world.online.some(other => other.id !== id && other.saved.server_id === this.#home)
    if (!isNeeded) this.#moveTo(saved.server_id)
  }

  /** All of them, for ranks and searches. */
  get all(): Player[] {
    const { store } = this.world
    return [...store.roles.map(role => this.world.player(role)), ...this.bots, ...this.strangers]
  }

  find(id: number): Player | undefined {
    const role = this.world.store.role(id)
    return role ? this.world.player(role) : [...this.bots, ...this.strangers].find(member => member.id === id)
  }

  /** Company for a player: those of the cast who live on the same server and are nearest in strength, the nearest first. */
  near(player: Player, count: number, isFitting?: (member: Bot) => boolean): Bot[] {
    const neighbours = this.bots.filter(({ saved }) => saved.server_id === player.saved.server_id)
    return byDistance(isFitting ? neighbours.filter(isFitting) : neighbours, player.power).slice(0, count)
  }

  /**
   * One opponent for each share of the player's strength, such as 0.7 and 1.5. Where nobody is as strong as that, the
   * next below trains for it.
   */
  rivals(player: Player, shares: readonly number[], isFitting?: (member: Bot) => boolean): Bot[] {
    const own = player.power
    let free = this.near(player, BOT_COUNT, isFitting)
    return shares.flatMap(share => {
      const wanted = own * share
      const known = byDistance(free, wanted)
      const rival = known.find(({ power }) => power <= wanted * (1 + TOLERANCE)) ?? known[0]
      if (!rival) return []
      free = free.filter(member => member !== rival)
      while (rival.power < wanted * (1 - TOLERANCE) && rival.train());
      return [rival]
    })
  }

  /** Time passes for those whom nobody plays. */
  everySecond(): void {
    const today = this.world.openDay()
    if (today !== this.#day) this.grow()
    this.#day = today
    const draw = seededDraw(`${this.world.seconds()}`)
    for (const member of this.bots)
      if (draw() * PAUSE < 1 && member.isOnline) this.#live(member, pickOne([...member.habits], draw))
  }

  /** Those whom nobody plays become what the day makes of them, and take part in what has begun. */
  grow(): void {
    for (const member of [...this.bots, ...this.strangers]) member.grow()
  }

  readonly console: Commands = {
    /** `people`: who they are. `people here Ida`, `away`: whatever the hour; `people chat Ida`: one of her habits. */
    people: (_player, [wish, ...name]) => {
      if (!wish) return this.bots.map(describe)
      const member = this.bots.find(({ saved }) => saved.name === name.join(" "))
      if (!member) return "Nobody is called that"
      const habit = Object.values(Habit).find(habit => habit === wish)
      if (habit) this.#live(member, habit)
      else member.staying = wish === "here" ? true : wish === "away" ? false : undefined
      return describe(member)
    },
  }

  /** Those who live there move to where the cast has lived. */
  #moveTo(server: number): void {
    const nameOf = (server: number) => gameServers.find(({ id }) => Number(id) === server)?.name ?? ""
    const home = this.#home
    if (server === home) return
    this.#home = server
    for (const { saved } of [...this.bots, ...this.strangers]) {
      if (saved.server_id !== home && saved.server_id !== server) continue
      saved.server_id = saved.server_id === home ? server : home
      saved.serv_name = nameOf(saved.server_id)
    }
  }

  /** Has one of the cast follow a habit in one of the features that know how. */
  #live(member: Bot, habit?: Habit): void {
    const deeds = this.world.features.flatMap(({ habits }) => (habit && habits?.[habit]) ?? [])
    const deed = deeds[this.world.seconds() % deeds.length]
    if (deed) this.world.after(0, () => deed(member))
  }
}

function describe(member: Bot): string {
  const { id, saved, power, habits, isOnline: isHere } = member
  return `${id} ${saved.name}, level ${saved.level}, power ${power}, ${saved.serv_name}, ${isHere ? "here" : "away"}: ${[...habits].join(" ")}`
}

function byDistance(members: readonly Bot[], power: number): Bot[] {
  const distance = (member: Bot) => Math.abs(Math.log(member.power / power))
  return [...members].sort((a, b) => distance(a) - distance(b))
}
