import { Icon, Label, List, Node, Well, Window } from "../../../ui/kit"
import { TrickSheet } from "./tricks"

export default (
  <Window title="Tricks" look="violet" height={860}>
    <Well grow>
      <List name="scroll" row={<TrickSheet />} gap={8} />
    </Well>
    <Node name="nothing" width={520} height={240} top={330} active={false}>
      <Icon glyph="upgrade" size={110} color="edge" top={0} />
      <Label text="Beat a thief, and you may learn a trick for today" color="soft" lines={2} width={500} bottom={10} />
    </Node>
  </Window>
)
