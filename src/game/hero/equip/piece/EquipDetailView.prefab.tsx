/*
 * Lays out a single piece sheet that drops in over a dimmed page. Its button `btnLook` leads to
 * the choice of looks, and EquipDetailView hides it for pieces that aren't the player's own.
 */
import { Dim, Icon, Label, Node, Page, Sprite } from "../../../../ui/kit"
import { PieceSheet } from "../../../shared/loadouts/PieceSheet"

export default (
  <Page background="">
    <Dim />
    <Node name="middle" width={640} height={10} components={[{ type: "Clip", clip: "drop" }]}>
      <PieceSheet name="piece" note="">
        <Sprite name="btnLook" width={600} height={64} picture="kit/sheet-18/white" press={5}>
          <Icon name="imgLook" glyph="hanger" size={40} color="violet" left={16} y={4} />
          <Label name="txtLook" bold align="left" left={72} y={4} width={460} />
          <Icon glyph="right" size={30} color="edge" right={18} y={4} />
        </Sprite>
      </PieceSheet>
    </Node>
  </Page>
)
