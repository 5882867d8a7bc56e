import { races, rankOfRace } from "./races"

const [PLAYERS, GUILDS] = [1, 2]

export default races.map(({ type, name, unit, isOfGuilds }) => ({
  id: rankOfRace(type),
  rank_type: isOfGuilds ? GUILDS : PLAYERS,
  show_num: 100,
  name,
  prefix: unit,
  order: 100 + type,
}))
