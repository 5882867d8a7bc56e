/*
 * Lays out the window of wing collections as a list whose rows each contain a horizontal list of
 * wings. `WingBookView` finds the nodes by name, so names have to change in both places.
 */
import { Button, Label, List, Node, Plain, RichText, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const wing = (
  <Node name="itemWing" width={92} height={92}>
    <Sprite name="imgFrame" size={88} />
    <Sprite name="imgIcon" size={56} y={4} />
    <Plain name="imgMask" width={88} height={88} look="ink" radius={18} opacity={0.55} />
  </Node>
)

/**
 * The progress, button and tick share the right side; `WingBookView` shows one at a time.
 */
const row = (
  <Sheet name="itemBook" width={600} height={164}>
    <RichText name="txtBonus" align="left" width={360} left={20} top={14} />
    <List name="wings" row={wing} horizontal gap={8} pad={0} width={400} height={96} left={16} bottom={14} />
    <Label name="txtProgress" bold color="soft" width={150} right={24} top={66} />
    <Button name="btnActive" text="Complete" look="gold" small width={172} right={13} top={50} />
    <Sprite name="imgReceived" size={68} right={65} top={46} picture="kit/token-68/go/tick" />
  </Sheet>
)

export default (
  <Window title="Collections" width={664} height={880}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
