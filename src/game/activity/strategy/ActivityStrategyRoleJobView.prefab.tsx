/*
 * Stacks the shared job block, a line for the level condition and three buttons. The view hides
 * the line and the two outer buttons when they do not apply.
 */
import { Button, RichText, Row, Window } from "../../../ui/kit"
import { JobInfoBlock } from "../../hero/jobs/public/blocks"
import { skin } from "./skin"

export default (
  <Window title="Calling" look={skin.look} width={688}>
    <JobInfoBlock width={656} />
    <RichText name="txtTip" width={640} height={36} align="center" />
    <Row name="buttons" width={664} height={90} gap={12} live>
      <Button name="btnReset" text="Start afresh" look="quiet" width={208} />
      <Button name="btnTree" text="Family tree" look="sky" width={208} />
      <Button name="btnJob" text="New calling" look="gold" width={208} />
    </Row>
  </Window>
)
