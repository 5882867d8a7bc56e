/*
 * Lays out the window for buying a tier of the couple pass: two tiles side by side, a description
 * and a buy button.
 */
import { Button, Chosen, Label, Node, Row, Sheet, Sprite, Window } from "../../../ui/kit"
import { garden } from "./skin"

/**
 * The look sets the sheet, the text colours and the picture, so "pink" needs a picture named
 * pass_pink. The name becomes the node's name, which keeps the two tiles apart.
 */
const tier = (name: string, look: "violet" | "pink") => (
  <Node name={name} width={240} height={200} press={5}>
    <Chosen name="selected" width={256} height={216} radius={34} />
    <Sheet width={240} height={200} look={look} radius={28} />
    <Sprite size={104} y={34} picture={`ui/atlas/festival/pass_${look}`} />
    <Label name="txtName" on={look} bold width={220} bottom={48} />
    <Label name="txtPrice" on={look} size="small" width={220} bottom={16} />
  </Node>
)

export default (
  <Window title="A gift for two" look={garden.look} width={624} gap={24}>
    <Row name="tiers" live width={540} height={220} gap={32} justify="center">
      {tier("middle", "violet")}
      {tier("high", "pink")}
    </Row>
    <Label name="txtDesc" lines={2} width={540} />
    <Button name="btnBuy" look="gold" width={260} />
  </Window>
)
