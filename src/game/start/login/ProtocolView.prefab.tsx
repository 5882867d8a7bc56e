/*
 * Lays out the consent window: a title, a text that ProtocolView fills, and one button to agree.
 * There is no button to refuse.
 */
import { Button, Dim, Node, RichText, Sheet, Title } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim still />
    <Node name="bg" width={600} height={352}>
      <Sheet look="paper" radius={40} width={600} height={352} solid />
      <Title text="Before we begin" top={18} />
      <RichText name="desc" lines={4} width={530} align="center" top={118} />
      <Button name="btnAgree" text="Agree" width={280} bottom={32} />
    </Node>
  </Node>
)
