/*
 * Lays out the details of one piece over a dimmed page. The shared piece sheet supplies the
 * content, and the row with price and rebuild button is handed to it as its child.
 */
import { Button, Dim, Node, Page } from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import { PieceSheet } from "../../shared/loadouts/PieceSheet"

export default (
  <Page background="">
    <Dim />
    <Node name="middle" width={640} height={10} components={[{ type: "Clip", clip: "drop" }]}>
      <PieceSheet name="piece" note="">
        <Node name="rebuild" width={600} height={84}>
          <Price name="cost" width={150} left={70} top={20} />
          <Button name="btnRebuild" text="Rebuild" look="violet" width={260} right={70} top={4} />
        </Node>
      </PieceSheet>
    </Node>
  </Page>
)
