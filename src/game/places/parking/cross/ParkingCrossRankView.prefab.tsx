import { Node } from "../../../../ui/kit"
import { RankBoard } from "../../../shared/rank/RankBoard"
import { RankTabs } from "../../../shared/rank/RankTabs"

export default (
  <RankBoard title="Stables of all realms">
    <Node name="choice" width={640} height={84} top={96}>
      <RankTabs count={3} width={640} left={6} />
    </Node>
  </RankBoard>
)
