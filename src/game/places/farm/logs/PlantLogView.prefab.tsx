import { Node, Tabs } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"

export default (
  <Panel title="What happened here" height={960}>
    <Tabs width={640} tab={200} />
    <Node name="container" width={652} height={720} />
  </Panel>
)
