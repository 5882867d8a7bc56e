/*
 * A window with a horizontal row of day tabs on top and, in the well below, the step list for the
 * chosen day.
 */
import { Badge, List, Tab, Well, Window } from "../../../ui/kit"
import { StepList } from "../common/steps/parts"
import { wild } from "./parts"

const day = (
  <Tab name="day" width={123}>
    <Badge right={0} top={0} active={false} />
  </Tab>
)

export default (
  <Window title="Stars of the Raid" look={wild.look} height={688} gap={0}>
    <List name="days" width={632} height={88} row={day} horizontal gap={4} pad={0} />
    <Well grow>
      <StepList />
    </Well>
  </Window>
)
