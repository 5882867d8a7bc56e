import { Button, Heading, Label, Node } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { FarmList } from "./parts"

export default (
  <Panel still title="Ripe for the picking" height={960}>
    <Node name="title" width={640} height={64}>
      <Heading text="Farms nearby" width={440} left={0} top={14} />
      <Label name="txtTime" bold color="soft" width={64} right={144} top={16} />
      <Button
        name="btnRefresh"
        icon="clockwise-rotation"
        text="Others"
        look="sky"
        small
        width={136}
        right={0}
        top={0}
      />
    </Node>
    <FarmList name="search" height={368} />
    <Node width={640} height={40}>
      <Heading text="Old scores to settle" width={640} />
    </Node>
    <FarmList name="enemies" height={240} />
    <Label name="txtNone" text="Nobody has robbed you lately." color="soft" width={500} bottom={110} />
  </Panel>
)
