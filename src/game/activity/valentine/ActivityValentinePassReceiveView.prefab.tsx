/*
 * Lays out the announcement: golden rays with a small model node, where the view puts the
 * partner's character, then the name and a text.
 */
import { Label, Node, RichText, Sprite, Window } from "../../../ui/kit"
import { garden } from "./skin"

export default (
  <Window title="For you!" look={garden.look} width={624} gap={16}>
    <Node name="stage" width={540} height={320}>
      <Sprite size={320} picture="kit/rays-320/gold" opacity={0.5} />
      <Node name="model" width={10} height={10} bottom={20} />
    </Node>
    <Label name="txtName" size="name" color="warm" width={540} />
    <RichText name="txtDesc" lines={2} width={540} />
  </Window>
)
