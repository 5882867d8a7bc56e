/*
 * Lays out the window for giving flowers: two kinds to choose from, a stepper for the number, a
 * description of the effect and the send button. The numbers in flower0 and flower1 are the
 * indexes the view uses.
 */
import { Button, Chosen, GoodsSlot, Label, Node, RichText, Row, Stepper, Window } from "../../../ui/kit"
import { garden } from "./skin"

const flower = (name: string) => (
  <Node name={name} width={200} height={190}>
    <Chosen name="selected" size={148} top={0} radius={30} />
    <GoodsSlot size={124} top={12} />
    <Label name="txtName" bold width={240} bottom={0} />
  </Node>
)

export default (
  <Window title="Give flowers" look={garden.look} width={624} gap={16}>
    <Row gap={32}>
      {flower("flower0")}
      {flower("flower1")}
    </Row>
    <Stepper tens width={150} />
    <RichText name="txtDesc" lines={2} width={540} />
    <Button name="btnSend" text="Give" width={260} />
  </Window>
)
