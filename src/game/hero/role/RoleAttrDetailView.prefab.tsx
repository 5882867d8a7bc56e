import { Label, Node, Sprite, Token, Well, Window } from "../../../ui/kit"
import { RowGroups } from "./RowGroups"

const row = (
  <Node name="item" width={600} height={50}>
    <Sprite width={592} height={2} bottom={0} picture="kit/plain-1/edge" />
    <Label name="txtName" size={23} align="left" left={20} width={400} />
    <Label name="txtValue" size={25} bold align="right" right={20} width={150} />
  </Node>
)

export default (
  <Window title="Attributes" height={1080}>
    <Token name="btnHelp" glyph="help" look="sky" size={60} left={4} top={-64} />
    <Well width={632} grow pad={6}>
      <RowGroups width={620} row={row} />
    </Well>
  </Window>
)
