/*
 * Lays out the result window by adding a points line and a prize row to the shared duel outcome.
 */
import { Column, Icon, Label, Node, RewardRow, Row } from "../../../../ui/kit"
import { DuelOutcome } from "../../../shared/fights/DuelOutcome"

/**
 * `PvpResultView` finds this line under each fighter's head, as in `outcome/head1/points`.
 */
const points = (
  <Row name="points" live height={40} gap={8}>
    <Icon glyph="trophy" size={30} color="gold" />
    <Label name="txtScore" hug bold />
    <Label name="txtChange" hug bold />
  </Row>
)

export default (
  <DuelOutcome height={530} details={points}>
    <Node name="nodeReward" width={560} height={130}>
      <Column gap={8}>
        <Label text="Your prize" size="small" color="soft" />
        <RewardRow count={4} />
      </Column>
    </Node>
  </DuelOutcome>
)
