import { Node } from "../../../../ui/kit"
import { RankBoard } from "../../../people/rank/public/RankBoard"
import { RankTabs } from "../../../people/rank/public/RankTabs"

export default (
  <RankBoard title="Stables of all realms" guilds realms>
    <Node name="choice" width={640} height={84} top={96}>
      <RankTabs count={3} width={640} left={6} />
    </Node>
  </RankBoard>
)
