/*
 * Lays out the wheel of places, a list above a coral strip that marks the middle, with a Confirm
 * button.
 */
import { Button, Label, List, Node, Sprite, Well, Window } from "../../../ui/kit"

const ROWS = 9
/**
 * Nine rows of 51 make 459. The odd number puts one row exactly in the middle.
 */
const high = 51 * ROWS

const row = (
  <Node name="itemPlace" width={560} height={51} press={0}>
    <Label name="txtName" size="name" width={540} />
  </Node>
)

export default (
  <Window title="Where are you?">
    <Node name="wheel" width={600} height={high + 24}>
      <Well width={600} height={high + 24} />
      <Sprite width={560} height={56} picture="kit/plain-20/coral" />
      <List name="scroll" row={row} gap={0} pad={0} width={560} height={high} />
    </Node>
    <Button name="btnSend" text="Confirm" />
  </Window>
)
