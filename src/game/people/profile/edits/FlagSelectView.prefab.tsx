/*
 * Lays out the flag window: a preview, a scrolling grid with five flags in a row, and a button.
 * FlagSelectView finds the nodes by paths such as flags/scroll, so a renamed node breaks it.
 */
import { Button, Label, List, NationFlag, Node, Sprite, Well, Window } from "../../../../ui/kit"

const cell = (
  <Node name="itemFlag" height={92} press>
    <Sprite name="imgSelected" width={112} height={84} picture="kit/sheet-16/gold" active={false} />
    <NationFlag width={88} />
  </Node>
)

export default (
  <Window title="Flag" height={1036}>
    <Node name="preview" width={240} height={150}>
      <NationFlag width={200} />
      <Label name="none" text="None" color="soft" width={200} active={false} />
    </Node>
    <Node name="flags" width={632} grow>
      <Well inset={0} />
      <List name="scroll" row={cell} columns={5} inset={8} />
    </Node>
    <Button name="btnUse" text="Show it" width={240} />
  </Window>
)
