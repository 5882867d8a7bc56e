import { RankBoard } from "../../shared/rank/RankBoard"

export default <RankBoard title="Longest flights" flat />
