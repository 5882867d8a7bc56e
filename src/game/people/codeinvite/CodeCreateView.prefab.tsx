/*
 * Lays out the window with the player's code. `CodeCreateView` finds the button as `root/btnCopy`,
 * so both names must stay.
 */
import { Button, Column, Label, Window } from "../../../ui/kit"
import { OwnCode } from "./OwnCode"

export default (
  <Window title="Your code" width={600}>
    <Column name="root" width={560} gap={16}>
      <Label text="You get a present when a friend enters it" width={520} />
      <OwnCode />
      <Button name="btnCopy" text="Copy" look="sky" width={240} />
    </Column>
  </Window>
)
