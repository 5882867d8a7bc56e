/*
 * Lays out a window for long texts. The node `view` cuts off what lies outside it, while `content`
 * grows with the text inside, which is what gives the ScrollView something to scroll.
 */
import { CloseButton, Label, Node, RichText, Sheet, Well } from "../../ui/kit"
import { Dim } from "../../ui/kit/windows"

/**
 * The scroll area is centred on the well: the well's middle lies at -490 + 28 + 425 = -37 from the
 * middle of the paper. A change to the well's height or bottom has to move it too.
 */
export default (
  <Node width={720} height={1280}>
    <Dim />
    <Node name="bg" width={660} height={980}>
      <Sheet look="paper" radius={40} width={660} height={980} solid />
      <Label name="title" size={34} bold width={480} top={26} />
      <Well width={612} height={850} bottom={28} />
    </Node>
    <Node name="ScrollView" width={580} height={820} y={-37} components={[{ type: "ScrollView", vertical: true }]}>
      <Node name="view" width={580} height={820} components={[{ type: "Mask" }]}>
        <Node
          name="content"
          width={580}
          height={820}
          components={[{ type: "Layout", kind: "vertical", resizeMode: "container" }]}
        >
          <RichText name="item" size={24} align="left" width={560} top={0} />
        </Node>
      </Node>
    </Node>
    <CloseButton right={18} top={118} />
  </Node>
)
