/*
 * Gives the shared rank board one extra strip, with a buff text and a reward button, which stays
 * hidden until `CommonRankView` activates it.
 */
import { Button, Label, Node } from "../../../ui/kit"
import { RankBoard } from "../../people/rank/public/RankBoard"

export default (
  <RankBoard>
    <Node name="nodeSpe" width={640} height={64} top={96}>
      <Node name="type1020" width={640} height={64} active={false}>
        <Label name="buff" color="warm" align="left" lines={2} left={8} width={440} />
        <Button name="btnReward" text="Rewards" look="gold" small width={170} right={0} />
      </Node>
    </Node>
  </RankBoard>
)
