import type { WarServer } from "../../build/generated/messages"
import { ActivityType } from "../../src/config/contract/activities"
import { openEdition } from "../activities"
import { flagFor } from "../guilds/botGuilds"
import { gameServers } from "../http/loginCentre"
import type { World } from "../World"

/** How many of its best heroes count for a realm: some have more people. */
const COUNTED = 10
/** War points for each holy object that a realm holds, and the most that it can. */
const [HELD, MOST_HOLY] = [400, 4]

/** The realms by their points: what their heroes have won, and what they hold. */
export function realmsOf(world: World): WarServer[] {
  const holy = holyOf(world)
  const realms = gameServers.map(({ id, name }) => {
    const serv_id = Number(id)
    const heroes = world.people.all.filter(({ saved }) => saved.server_id === serv_id)
    const best = heroes.map(who => who.edition("crossWar", ActivityType.CrossWar).score).sort((a, b) => b - a)
    const won = best.slice(0, COUNTED).reduce((sum, score) => sum + score, 0)
    const holy_num = holy[serv_id] ?? 1
    return { serv_id, rank: 0, point: won + holy_num * HELD, holy_num, guild_flag: flagFor(name) }
  })
  const order = [...realms].sort((a, b) => b.point - a.point)
  return realms.map(realm => ({ ...realm, rank: order.indexOf(realm) + 1 }))
}

/** How many holy objects each realm holds; at first its own. */
function holyOf(world: World): Record<number, number> {
  const round = openEdition(world, ActivityType.CrossWar)?.round ?? 0
  const kept = world.store.shared<{ round: number; held: Record<number, number> }>("holyObjects", () => ({
    round,
    held: {},
  }))
  if (round && kept.round !== round) Object.assign(kept, { round, held: {} })
  return kept.held
}

/** A realm has taken one from another. */
export function takeHoly(world: World, by: number, from: number): void {
  const held = holyOf(world)
  held[from] = Math.max((held[from] ?? 1) - 1, 0)
  held[by] = Math.min((held[by] ?? 1) + 1, MOST_HOLY)
}
