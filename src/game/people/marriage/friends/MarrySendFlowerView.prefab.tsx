/*
 * Lays out the window for giving roses, with the friend's name and the favor to be gained above
 * the button.
 */
import { Icon, Label, QuantityWindow, Row } from "../../../../ui/kit"

export default (
  <QuantityWindow title="Give roses" action={{ name: "btnSend", text: "Give", look: "coral" }}>
    <Row gap={8} height={32}>
      <Label name="txtFriend" bold align="right" width={220} />
      <Icon glyph="hearts" size={30} color="coral" />
      <Label name="txtFavor" color="good" bold align="left" width={220} />
    </Row>
  </QuantityWindow>
)
