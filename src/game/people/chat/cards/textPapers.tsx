import { type Children, Icon, Label, Node, Sprite } from "../../../../ui/kit"
import { cardSlots } from "./cardSlots"

/** Layouts of the server's messages. The list shows them, and hidden copies of them measure the heights. */

const ServerText = ({ children }: { children?: Children }) => (
  <Node {...cardSlots.messageShare}>
    <Label name="Label" wrap color="soft" width={560} top={8}>
      {children}
    </Label>
  </Node>
)

export const textCards = {
  messageShare: () => <ServerText />,
  answerEndShare: () => <ServerText />,
  redBagTipMessageShare: () => (
    <ServerText>
      <Icon name="answerGou" glyph="envelope" size={32} color="danger" anchorX={0} />
    </ServerText>
  ),
  newsShareItem: () => (
    <Node {...cardSlots.newsShareItem}>
      <Sprite name="bg" width={560} height={98} top={0} picture="kit/sheet-20/white" anchorY={1} />
      <Label name="content" wrap width={500} top={20} />
    </Node>
  ),
}
