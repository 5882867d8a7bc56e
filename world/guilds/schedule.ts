import type { Player } from "../Player"
import type { World } from "../World"

/** Rows of `Activity_schedule`. */
export enum Schedule {
  Treasure = 1,
  Quiz = 2,
  Hunt = 3,
}

const running = new WeakMap<World, Set<Schedule>>()

/** Something that guilds do together begins or ends. */
export function setRunning(world: World, what: Schedule, on: boolean): void {
  const now = running.get(world) ?? new Set()
  running.set(world, now)
  if (on) now.add(what)
  else now.delete(what)
  tellSchedule(world)
}

export function tellSchedule(world: World, to: Iterable<Player> = world.here): void {
  const now = running.get(world)
  const schedules = [Schedule.Treasure, Schedule.Quiz, Schedule.Hunt].map(k => ({ k, v: Number(!!now?.has(k)) }))
  world.tell("guild.guild_schedule_s2c", { schedules }, to)
}
