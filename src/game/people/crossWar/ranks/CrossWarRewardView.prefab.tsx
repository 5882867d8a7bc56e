/*
 * Uses the shared layout for rank prizes with four tabs.
 */
import { RankPrizes } from "../../rank/public/RankPrizes"

export default <RankPrizes tabs={4} />
