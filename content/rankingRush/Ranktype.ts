/*
 * Builds one ranking per race, with the id from `rankOfRace` that `rank_id` in `Activity_term.ts`
 * also uses.
 */
import { RankKind } from "../../src/config/contract/ranks"
import { races, rankOfRace } from "./races"

const PLAYERS = 1

export default races.map(({ type, name, unit, isOfGuilds }) => ({
  id: rankOfRace(type),
  rank_type: isOfGuilds ? RankKind.ServerGuilds : PLAYERS,
  show_num: 100,
  name,
  prefix: unit,
  order: 100 + type,
}))
