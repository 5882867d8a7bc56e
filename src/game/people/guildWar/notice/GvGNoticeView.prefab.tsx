/*
 * Lays out the notice window: a text of eight lines, a button to write and a round one to
 * translate. The view finds them by node name.
 */
import { Button, Label, Node, Token, Well, Window } from "../../../../ui/kit"

export default (
  <Window title="Before the battle" width={620}>
    <Well width={570} height={320}>
      <Node name="board" width={540} height={290}>
        <Label name="txtNotice" lines={8} width={520} height={280} />
      </Node>
    </Well>
    <Button name="btnEdit" text="Write" badge width={220} />
    <Token name="btnTranslate" glyph="earth-africa-europe" look="sky" size={56} right={20} bottom={34} />
  </Window>
)
