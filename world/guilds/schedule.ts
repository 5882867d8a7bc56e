/*
 * Remembers for each world which guild activities are running, and tells clients about them. A
 * change is stored before it is broadcast, so the message, which lists all three activities,
 * already contains it.
 */
import { getOrAdd } from "../../src/base/getOrAdd"
import { GuildSchedule } from "../../src/config/contract/guild"
import type { Player } from "../Player"
import type { World } from "../World"

const running = new WeakMap<World, Set<GuildSchedule>>()

/** Marks a guild activity as running or finished, and informs all players. */
export function setRunning(world: World, what: GuildSchedule, on: boolean): void {
  const now = getOrAdd(running, world, () => new Set())
  if (on) now.add(what)
  else now.delete(what)
  sendSchedule(world)
}

export function sendSchedule(world: World, to: Iterable<Player> = world.online): void {
  // Before a world's first change there is no set, and everything is sent as 0.
  const now = running.get(world)
  const schedules = [GuildSchedule.Grounds, GuildSchedule.Quiz, GuildSchedule.Hunt].map(k => ({
    k,
    v: Number(!!now?.has(k)),
  }))
  world.broadcast("guild.guild_schedule_s2c", { schedules }, to)
}
