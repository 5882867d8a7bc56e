/*
 * Takes the shared prize page as it is, with three tabs and a height of 964.
 */
import { RankPrizes } from "../../../people/rank/public/RankPrizes"

export default <RankPrizes tabs={3} height={964} />
