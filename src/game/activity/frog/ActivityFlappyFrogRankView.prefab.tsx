/*
 * Sets up the shared rank board for the longest flights.
 */
import { RankBoard } from "../../people/rank/public/RankBoard"

export default <RankBoard title="Longest flights" look="go" height={1082} flat realms />
