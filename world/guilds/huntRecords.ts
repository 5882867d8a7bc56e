import type { KV } from "../../build/generated/messages"
import { HuntKey } from "../../src/config/contract/hunt"
import type { Player } from "../Player"
import type { World } from "../World"
import { damageBoard } from "./damageBoard"
import type { Guild } from "./Guild"

/** The result of a past hunt. */
interface HuntReport {
  id: number
  guild: number
  time: number
  level: number
  /** By role id. */
  damage: Record<number, number>
}

const KEPT = 60

interface Records {
  last: number
  reports: HuntReport[]
  /** The boss's level in the next hunt, by guild id. */
  levels: Record<number, number>
}

export function recordsIn(world: World): Records {
  return world.store.shared<Records>("hunts", () => ({ last: 0, reports: [], levels: {} }))
}

export function report(world: World, guild: Guild, level: number, damage: HuntReport["damage"]): number {
  const records = recordsIn(world)
  const id = ++records.last
  records.reports = [...records.reports, { id, guild: guild.id, time: world.seconds(), level, damage }].slice(-KEPT)
  return id
}

/** Returns the damage ranks of a guild's hunt, or of its last one if no id is given. */
export function huntBoard(player: Player, guild: Guild, id = 0) {
  const { world } = player
  const found = recordsIn(world).reports.findLast(one => one.guild === guild.id && (!id || one.id === id))
  const scores = Object.entries(found?.damage ?? {}).flatMap(([role, damage]) => {
    const who = world.people.find(Number(role))
    return who ? { who, damage } : []
  })
  const ext: KV[] = found
    ? [
        { k: HuntKey.Time, v: found.time },
        { k: HuntKey.Level, v: found.level },
      ]
    : []
  return { ...damageBoard(player, scores), ext }
}
