/*
 * Puts the step list in a growing well inside the event window, with the event's skin.
 */
import { Well } from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { StepList } from "../common/steps/parts"
import { skin } from "./skin"

export default (
  <EventWindow title="Milestones" thing="podium_blue" height={1052} {...skin}>
    <Well grow>
      <StepList />
    </Well>
  </EventWindow>
)
