import type { WarServer } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { ActivityType } from "../../src/config/contract/activities"
import { openEdition } from "../activities"
import { flagFor } from "../guilds/botGuilds"
import { gameServers } from "../http/loginCentre"
import type { World } from "../World"

/** The number of players whose war points count for a realm, because realms differ in size. */
const COUNTED = 10
/** War points for each holy object of a realm. */
const HOLY_POINTS = 400
/** The highest number of holy objects of a realm. */
const MAX_HOLY = 4

/** Returns all realms with their rank and points: those of their best players, and those for holy objects. */
export function realmsOf(world: World): WarServer[] {
  const holy = holyOf(world)
  const realms = gameServers.map(({ id, name }) => {
    const serv_id = Number(id)
    const heroes = world.people.all.filter(({ saved }) => saved.server_id === serv_id)
    const best = heroes.map(hero => hero.edition("crossWar", ActivityType.CrossWar).score).sort((a, b) => b - a)
    const won = best.slice(0, COUNTED).reduce((sum, score) => sum + score, 0)
    const holy_num = holy[serv_id] ?? 1
    return { serv_id, rank: 0, point: won + holy_num * HOLY_POINTS, holy_num, guild_flag: flagFor(name) }
  })
  const order = [...realms].sort((a, b) => b.point - a.point)
  return realms.map(realm => ({ ...realm, rank: order.indexOf(realm) + 1 }))
}

/** Returns the number of holy objects by realm. A missing entry means 1: the realm's own object. */
function holyOf(world: World): Record<number, number> {
  const round = openEdition(world, ActivityType.CrossWar)?.round ?? 0
  const kept = world.store.shared<{ round: number; held: Record<number, number> }>("holyObjects", () => ({
    round,
    held: {},
  }))
  if (round && kept.round !== round) update(kept, { round, held: {} })
  return kept.held
}

/** Moves a holy object from the realm `from` to the realm `by`. */
export function takeHoly(world: World, by: number, from: number): void {
  const held = holyOf(world)
  held[from] = Math.max((held[from] ?? 1) - 1, 0)
  held[by] = Math.min((held[by] ?? 1) + 1, MAX_HOLY)
}
