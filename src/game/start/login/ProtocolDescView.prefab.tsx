import { CloseButton, Dim, Label, Node, ScrollText, Sheet } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Dim still />
    <Node name="bg" width={660} height={980}>
      <Sheet look="paper" radius={40} width={660} height={980} solid />
      <Label name="title" size="title" width={480} top={26} />
    </Node>
    <ScrollText name="ScrollView" text="item" width={612} height={850} y={-37} />
    <CloseButton right={18} top={118} />
  </Node>
)
