/*
 * Adds an `end` area to the shared duel outcome, with three alternatives in one place: the buttons
 * and two notes about the thief. `FarmPvpResultView` activates at most one of them, depending on
 * mode and result.
 */
import { Button, Label, Node, Row } from "../../../ui/kit"
import { DuelOutcome } from "./DuelOutcome"

export default (
  <DuelOutcome height={400}>
    <Node name="end" width={560} height={76}>
      <Row name="buttons" live width={560} height={76}>
        <Button name="btnReplay" text="Watch" icon="play-button" width={220} />
        <Button name="btnShare" text="Share" icon="share" look="sky" width={220} />
      </Row>
      <Label name="txtDrivenOff" text="The thief has been driven off." size="name" width={560} />
      <Label name="txtStillThere" text="The thief is still there." size="name" width={560} />
    </Node>
  </DuelOutcome>
)
