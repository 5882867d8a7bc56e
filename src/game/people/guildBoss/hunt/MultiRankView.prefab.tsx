/*
 * Lays out the hunt's rank board; MultiRankView fills in the title, time and level.
 */
import { Label } from "../../../../ui/kit"
import { RankBoard } from "../../rank/public/RankBoard"

export default (
  <RankBoard height={1080}>
    <Label name="txtTime" color="soft" align="left" width={320} left={30} top={104} />
    <Label name="txtLevel" bold color="warm" align="right" width={260} right={30} top={104} />
  </RankBoard>
)
