/*
 * Lays out the window for choosing a fate card: the selected card with its name and level on top,
 * its effect lines below, then a grid of the offered cards and a confirm button. The view's code
 * finds the nodes by the names given here, so the two must change together.
 */
import { Button, Label, List, Node, Well, Window } from "../../../ui/kit"
import { CardLines, FateSlot } from "./fateBlocks"

/**
 * Four slots of 116, three gaps of 16 and a side padding of 32 take 576, just within this width.
 */
const WIDTH = 580

export default (
  <Window title="Choose a card" width={640} gap={16}>
    <Node name="top" width={WIDTH} height={150}>
      <FateSlot name="card" size={140} left={0} />
      <Label name="txtName" size="name" align="left" left={164} width={400} top={34} />
      <Label name="txtLevel" size="name" color="warm" align="left" left={164} width={200} top={78} />
    </Node>
    <CardLines width={WIDTH} count={3} />
    <Well width={WIDTH} height={288} pad={0}>
      <List
        name="options"
        row={<FateSlot name="card" size={116} />}
        columns={4}
        gap={16}
        pad={[16, 32]}
        width={WIDTH}
        height={288}
      />
    </Well>
    <Button name="btnConfirm" text="Take it" width={260} />
  </Window>
)
