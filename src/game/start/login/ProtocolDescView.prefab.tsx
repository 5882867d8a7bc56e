/*
 * Lays out a dimmed overlay with a ribboned sheet, a scrolling text and a close button.
 * ProtocolDescView finds the title and the text by path, so renamed nodes break it.
 */
import { CloseButton, Dim, Label, Node, ScrollText, Sheet, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim still />
    <Node name="bg" width={660} height={440}>
      <Sheet look="paper" radius={40} width={660} height={440} solid />
      <Sprite width={432} height={72} top={16} picture="kit/ribbon/coral" />
      <Label name="title" size="title" on="coral" width={312} top={23} />
    </Node>
    <ScrollText name="ScrollView" text="item" width={612} height={300} y={-42} />
    <CloseButton right={18} top={404} />
  </Node>
)
