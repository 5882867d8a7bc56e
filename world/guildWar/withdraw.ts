import { GvGRoads } from "../../src/config/contract/guildWar"
import type { World } from "../World"
import { type Road, type Side, warIn } from "./War"

/** Whoever leaves a guild leaves its war: the place on the road stays empty, and nothing is paid. */
export function withdraw(world: World, guild: number, role: number): void {
  for (const match of warIn(world).matches)
    for (const side of [0, 1] as const) {
      if (match.guilds[side] !== guild) continue
      match.members[side] = match.members[side].filter(id => id !== role)
      for (const road of GvGRoads) leave(match.roads[road], side, role)
    }
}

/** Those who have fallen stay in the count. */
function leave({ lines, fallen, left, streaks }: Road, side: Side, role: number): void {
  const place = lines[side].indexOf(role)
  if (place < fallen[side]) return
  lines[side] = lines[side].filter(id => id !== role)
  if (place > fallen[side]) return
  // The next one steps up, unhurt.
  left[side] = 10_000
  streaks[side] = 0
}
