import { Well } from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { StepList } from "../common/steps/parts"
import { week } from "./skin"

export default (
  <EventWindow title="Milestones" thing="podium_blue" height={1100} {...week}>
    <Well grow>
      <StepList />
    </Well>
  </EventWindow>
)
