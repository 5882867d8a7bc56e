/*
 * Lays out a dialog with two choices, one for each road that can be swapped with the opened one,
 * and a button to confirm.
 */
import { Button, Chosen, type Element, Label, Node, Sheet, Window } from "../../../../ui/kit"

const Choice = ({ number }: { number: number }): Element => (
  <Node name={`choice${number}`} width={460} height={84} press={4}>
    <Sheet width={460} height={84} />
    <Chosen name="imgChosen" width={468} height={92} />
    <Label name="txtName" size="name" width={420} y={4} />
  </Node>
)

export default (
  <Window title="Swap with" width={560}>
    <Label text="All members on both roads swap places." color="soft" width={480} lines={2} />
    <Choice number={1} />
    <Choice number={2} />
    <Button name="btnConfirm" text="Swap" width={240} />
  </Window>
)
