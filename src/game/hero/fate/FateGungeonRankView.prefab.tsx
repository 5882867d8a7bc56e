import { RankBoard } from "../../shared/rank/RankBoard"

export default <RankBoard title="House of cards" />
