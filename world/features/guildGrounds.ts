/*
 * Keeps an area for each guild where its members move about, and runs the treasure hunt on it.
 * Requests find the place through the player's guild and hand the work to its Grounds or to the
 * current Treasure. Places are created on first use and live only in memory. startHunts gives each
 * existing guild a hunt at the same moment, and a single timer then advances them together until
 * the last one is over.
 */
import { getOrAdd } from "../../src/base/getOrAdd"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { AWAY } from "../../src/config/contract/grounds"
import { GuildSchedule } from "../../src/config/contract/guild"
import { feature } from "../Feature"
import { Grounds } from "../guilds/Grounds"
import type { Guild } from "../guilds/Guild"
import { guildOf, guildsIn } from "../guilds/guilds"
import { sendSchedule, setRunning } from "../guilds/schedule"
import { Treasure } from "../guilds/Treasure"
import { hourOf } from "../Hours"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { World } from "../World"

declare module "../Feature" {
  interface PlayerData {
    guildGrounds: object
  }
}

/**
 * What a guild has on its area. The treasure is set only while a hunt is on, and handlers take its
 * absence to mean that there is none.
 */
interface Place {
  grounds: Grounds
  treasure?: Treasure
}

/** By guild id. Not saved. */
const places = new WeakMap<World, Map<number, Place>>()

/** The guild's grounds, and the treasure hunt on them in the evening. */
export default feature({
  name: "guildGrounds",
  fresh: () => ({}),

  onEnter: player => sendSchedule(player.world, [player]),

  everySecond(player) {
    const place = placeOf(player)
    place?.grounds.moveBots()
  },

  hours: { [hourOf(ConfigGlobal.treasure_hunt_time[0])]: startHunts },

  requests: {
    "guild.guild_area_enter_c2s"(player, { pos, break: isAway }) {
      const place = placeOf(player)
      // A player without a guild gets an empty area instead of a refusal.
      if (!place) {
        player.send("guild.guild_area_enter_s2c", { member_list: [] })
        return
      }
      place.grounds.enter(player, pos, isAway)
      if (place.treasure) place.treasure.sendTo(player)
      // Removes the chests of a hunt that ended while the player was offline.
      else player.send("guild.guild_treasure_info_s2c", { round: 0, box_list: [], cfg_id: 0, my_open: 0, countdown: 0 })
    },

    "guild.guild_area_exit_c2s"(player) {
      placeOf(player)?.grounds.setAway(player, AWAY)
    },

    "guild.guild_area_move_c2s"(player, { pos_list }) {
      placeOf(player)?.grounds.walk(player, pos_list)
    },

    "guild.guild_treasure_open_c2s"(player, { n, round }) {
      // Without a guild or a hunt the result is undefined, so a late tap gets the same answer as a
      // chest that is gone.
      if (!placeOf(player)?.treasure?.open(player, n, round)) refuse(player, Refusal.AlreadyTaken)
    },
  },

  console: {
    /** "treasure": starts the treasure hunt. */
    treasure: ({ world }) => startHunts(world),
  },
})

function placeOf(player: Player): Place | undefined {
  const guild = guildOf(player)
  return guild && groundsOf(player.world, guild)
}

/**
 * Returns the same place on each call for a guild, so players and the hunt share one Grounds.
 */
function groundsOf(world: World, guild: Guild): Place {
  const known = getOrAdd(places, world, () => new Map())
  return getOrAdd(known, guild.id, () => ({ grounds: new Grounds(world, guild) }))
}

function startHunts(world: World): void {
  setRunning(world, GuildSchedule.Grounds, true)
  // The list is fixed at the start: a guild founded during the hunt gets none until the next one.
  const hunts = guildsIn(world).map(guild => {
    const place = groundsOf(world, guild)
    place.treasure = new Treasure(place.grounds)
    return place
  })
  const update = () => {
    for (const place of hunts) {
      place.treasure?.everySecond()
      // Clearing the treasure makes players who enter from now on receive the empty hunt.
      if (place.treasure?.isOver) place.treasure = undefined
    }
    // Plans the next second only while a hunt is left, and otherwise ends the schedule. Without
    // any guilds that happens at the first update.
    if (hunts.some(({ treasure }) => treasure)) world.after(1, update)
    else setRunning(world, GuildSchedule.Grounds, false)
  }
  world.after(1, update)
}
