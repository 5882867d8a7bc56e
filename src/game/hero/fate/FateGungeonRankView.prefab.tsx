/*
 * Reuses the shared ranking board and sets its title.
 */
import { RankBoard } from "../../people/rank/public/RankBoard"

export default <RankBoard title="House of cards" />
