import { WHOLE } from "../../src/base/shares"
import { GvGRoads } from "../../src/config/contract/guildWar"
import type { World } from "../World"
import { type Road, type Side, warIn } from "./War"

/** Removes a player who leaves a guild from the guild's war. The player gets no rewards for it. */
export function withdraw(world: World, guild: number, role: number): void {
  for (const match of warIn(world).matches)
    for (const side of [0, 1] as const) {
      if (match.guilds[side] !== guild) continue
      match.members[side] = match.members[side].filter(id => id !== role)
      for (const road of GvGRoads) removeFromRoad(match.roads[road], side, role)
    }
}

/** Removes a fighter from a road. Defeated fighters stay in the list, because `fallen` counts them. */
function removeFromRoad({ lines, fallen, left, streaks }: Road, side: Side, role: number): void {
  const place = lines[side].indexOf(role)
  if (place < fallen[side]) return
  lines[side] = lines[side].filter(id => id !== role)
  if (place > fallen[side]) return
  // The next fighter starts with full health.
  left[side] = WHOLE
  streaks[side] = 0
}
