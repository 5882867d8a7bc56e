import { pickOne, seededDraw } from "../chance"
import type { Commands } from "../Feature"
import { lookOf } from "../heroName"
import { gameServers } from "../http/loginCentre"
import type { Player } from "../Player"
import type { World } from "../World"
import { BOT_COUNT, Bot, Habit } from "./Bot"
import { guilds, strangers } from "./names"

/** Average time between two actions of an online bot, in seconds. */
const ACTION_INTERVAL = 600
/** Accepted deviation from the requested combat power, as a share. */
const TOLERANCE = 0.12

/** All characters: players, online or offline, and bots. */
export class People {
  readonly bots: readonly Bot[]
  /** Bots of other realms, who take part in wars only. */
  readonly strangers: readonly Bot[]
  /** Guilds of bots, with the strongest member first. One bot in five has no guild. */
  readonly guilds: readonly { name: string; members: readonly Bot[] }[]
  /** Id of the game server to which most bots belong. */
  #home = Number(gameServers[0]!.id)

  constructor(private readonly world: World) {
    this.bots = Array.from({ length: BOT_COUNT }, (_, i) => new Bot(world, i))
    this.strangers = strangers.map((_, i) => new Bot(world, BOT_COUNT - strangers.length + i, i))
    const neighbours = this.bots.filter(({ saved }) => saved.server_id === this.#home).reverse()
    this.guilds = guilds.map((name, i) => ({
      name,
      members: neighbours.filter(({ number }) => number % (guilds.length + 1) === i),
    }))
    const [latest] = [...world.store.roles].sort((a, b) => b.last_login_time - a.last_login_time)
    if (latest) this.#moveTo(latest.server_id)
  }

  /** Moves the bots to the player's game server, unless somebody else is online where they are. */
  follow({ id, saved }: Player): void {
    const isNeeded = this.world.online.some(other => other.id !== id && other.saved.server_id === this.#home)
    if (!isNeeded) this.#moveTo(saved.server_id)
  }

  /** All characters, for ranks and searches. */
  get all(): Player[] {
    const { store } = this.world
    return [...store.roles.map(role => this.world.player(role)), ...this.bots, ...this.strangers]
  }

  find(id: number): Player | undefined {
    const role = this.world.store.role(id)
    return role ? this.world.player(role) : [...this.bots, ...this.strangers].find(member => member.id === id)
  }

  /** Whether two characters meet outside of wars. Bots of this realm are neighbours of players on every game server. */
  areNeighbours(one: Player, other: Player): boolean {
    if (one instanceof Bot === other instanceof Bot) return one.saved.server_id === other.saved.server_id
    return (one instanceof Bot ? one : other).saved.server_id === this.#home
  }

  /** Returns the name, with a number if a neighbour of the player has one that looks the same: "Anna 2". */
  freeName(player: Player, name: string): string {
    const others = this.all.filter(other => other !== player && this.areNeighbours(player, other))
    const taken = new Set(others.map(({ saved }) => lookOf(saved.name)))
    let free = name
    for (let number = 2; taken.has(lookOf(free)); number++) free = `${name} ${number}`
    return free
  }

  /** Returns the player's neighbours among the bots, those with the closest combat power first. */
  near(player: Player, count: number, isFitting?: (member: Bot) => boolean): Bot[] {
    const neighbours = this.bots.filter(member => this.areNeighbours(player, member))
    return byDistance(isFitting ? neighbours.filter(isFitting) : neighbours, player.power).slice(0, count)
  }

  /**
   * Returns one opponent for each share of the player's combat power, such as 0.7 and 1.5. If no bot is strong
   * enough, the closest one gets more levels.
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

  /** Lets bots act, and updates them when a new day has begun. */
  everySecond(): void {
    const today = this.world.day()
    if (this.bots[0]!.grownDay !== today) this.grow(today)
    const draw = seededDraw(`${this.world.seconds()}`)
    for (const member of this.bots)
      if (draw() * ACTION_INTERVAL < 1 && member.isOnline) this.#act(member, pickOne([...member.habits], draw))
  }

  /** Updates the bots for the running events, and for a new day if it is given. */
  grow(day?: number): void {
    for (const member of [...this.bots, ...this.strangers]) member.grow(day)
  }

  readonly console: Commands = {
    /** `people` lists the bots. `people here Ida` or `people away Ida`: always online or offline. `people chat Ida`: chat now. */
    people: (_player, [wish, ...name]) => {
      if (!wish) return this.bots.map(describe)
      const member = this.bots.find(({ saved }) => saved.name === name.join(" "))
      if (!member) return "There is no bot of this name"
      const habit = Object.values(Habit).find(habit => habit === wish)
      if (habit) this.#act(member, habit)
      else member.forcedOnline = wish === "here" ? true : wish === "away" ? false : undefined
      return describe(member)
    },
  }

  /** Moves the bots to a game server. Those who belong to it move to the previous one. */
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

  /** Makes a bot act on a habit, in one of the features that support it. */
  #act(member: Bot, habit?: Habit): void {
    const actions = this.world.features.flatMap(({ habits }) => (habit && habits?.[habit]) ?? [])
    const action = actions[this.world.seconds() % actions.length]
    if (action) this.world.after(0, () => action(member))
  }
}

function describe(member: Bot): string {
  const { id, saved, power, habits, isOnline } = member
  return `${id} ${saved.name}, level ${saved.level}, power ${power}, ${saved.serv_name}, ${isOnline ? "here" : "away"}: ${[...habits].join(" ")}`
}

function byDistance(members: readonly Bot[], power: number): Bot[] {
  const distance = (member: Bot) => Math.abs(Math.log(member.power / power))
  return [...members].sort((a, b) => distance(a) - distance(b))
}
