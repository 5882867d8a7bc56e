import { feature } from "../Feature"

declare module "../Feature" {
  interface PlayerData {
    guildWar: object
  }
}

/** The war between guilds. No season has begun yet. */
export default feature({
  name: "guildWar",
  fresh: () => ({}),

  requests: {
    "gvg.gvg_info_c2s"(player) {
      player.send("gvg.gvg_info_s2c", {
        ...{ step: 0, time_list: [], if_join: 0, my_road: 0, if_cross: 0 },
        ...{ season: 0, round: 0, ranking: 0, end_time: 0 },
      })
    },
  },
})
