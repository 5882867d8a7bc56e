import { Column, Label, Node, RewardRow, Row } from "../../../../ui/kit"
import { DuelOutcome } from "../../../shared/fights/DuelOutcome"
import { Score } from "../parts"

const points = (
  <Row name="points" height={40} gap={8}>
    <Score width={116} />
    <Label name="txtChange" bold align="left" width={100} />
  </Row>
)

export default (
  <DuelOutcome height={580} details={points}>
    <Node name="nodeReward" width={560} height={130}>
      <Column gap={8}>
        <Label text="Your prize" size="small" color="soft" />
        <RewardRow count={4} />
      </Column>
    </Node>
  </DuelOutcome>
)
