import { Dim, Label, Node, Page, Sprite } from "../../../../ui/kit"
import { PieceSheet } from "../../../shared/loadouts/PieceSheet"

export default (
  <Page background="">
    <Dim />
    <Node name="middle" width={640} height={10} components={[{ type: "Clip", clip: "drop" }]}>
      <PieceSheet name="piece">
        <Node
          name="btnLook"
          width={600}
          height={64}
          components={[{ type: "Sprite", picture: "kit/sheet-18/white" }, { type: "Button" }]}
        >
          <Sprite name="imgLook" size={40} left={16} y={4} picture="kit/glyph-40/violet/hanger" />
          <Label name="txtLook" bold align="left" left={72} y={4} width={460} />
          <Sprite size={30} right={18} y={4} picture="kit/glyph-30/edge/right" />
        </Node>
      </PieceSheet>
    </Node>
  </Page>
)
