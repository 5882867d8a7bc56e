/*
 * A list of sections, each with a title bar and its own list of farms. `SectionRow` fills a
 * section and hides the parts it doesn't need, such as the refresh button of the section that
 * isn't a search.
 */
import { Button, Label, List, Node, Sprite } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { FarmList } from "./parts"

/**
 * The anchor is at the top, so a section grows downwards. Its height of 472 is the 84 that
 * `SectionRow` reserves for the title plus the shortest list, 388.
 */
const section = (
  <Node name="section" width={640} height={472} anchorY={1}>
    <Node name="title" width={640} height={72} top={0}>
      <Label name="txtTitle" size="name" align="left" left={0} width={420} y={2} />
      <Sprite height={4} left={0} right={0} bottom={0} picture="kit/plain-2/edge" opacity={0.6} />
      <Label name="txtTime" bold color="soft" width={64} right={168} y={2} />
      <Button
        name="btnRefresh"
        icon="clockwise-rotation"
        text="Others"
        look="sky"
        small
        width={160}
        right={0}
        top={0}
      />
    </Node>
    <FarmList name="farms" height={388} />
    <Label name="txtNone" text="Nobody has robbed you lately." color="soft" width={500} top={200} active={false} />
  </Node>
)

export default (
  <Panel still title="Ripe for the picking" height={964}>
    <List name="scroll" width={656} height={828} row={section} gap={4} />
  </Panel>
)
