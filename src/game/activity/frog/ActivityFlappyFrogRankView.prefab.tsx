import { RankBoard } from "../../people/rank/public/RankBoard"

export default <RankBoard title="Longest flights" look="go" flat realms />
