import { RankPrizes } from "../../../people/rank/public/RankPrizes"

export default <RankPrizes tabs={3} />
