/*
 * Lays out the den's rank page: a titled board with one line saying what is ranked.
 */
import { Label } from "../../../../ui/kit"
import { RankBoard } from "../../rank/public/RankBoard"

export default (
  <RankBoard title="Heroes of the den" height={1080}>
    <Label text="The best fight of each member this week" size="small" color="soft" width={620} top={104} />
  </RankBoard>
)
