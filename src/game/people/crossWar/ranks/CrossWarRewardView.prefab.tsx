import { RankPrizes } from "../../../shared/rank/RankPrizes"

export default <RankPrizes tabs={4} />
