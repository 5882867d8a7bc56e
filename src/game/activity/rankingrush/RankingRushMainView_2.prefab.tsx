/*
 * Lays out the race between guilds, with three tabs and flags.
 */
import { RaceBoard } from "./RaceBoard"

export default <RaceBoard tabs={["For leaders", "For members", "Ranking"]} guilds />
