import { Button, Dim, Node, Page, Row } from "../../../../ui/kit"
import { PieceSheet } from "../../../shared/loadouts/PieceSheet"

/** Grows upwards from its lower edge. */
const stack = { type: "Layout", kind: "vertical", resizeMode: "container", spacingY: 14 } as const

export default (
  <Page background="">
    <Dim />
    {/* The sheet drops into place. Until then, taps where its buttons will be must not close the view. */}
    <Node width={640} height={110} bottom={40} components={[{ type: "BlockInput" }]} />
    <Node
      name="panels"
      width={640}
      height={700}
      bottom={40}
      anchorY={0}
      components={[stack, { type: "Clip", clip: "drop" }]}
    >
      <PieceSheet name="worn" look="white" note="Worn now" />
      <PieceSheet name="offered">
        <Row name="buttons" width={600} height={80} gap={24} live>
          <Button name="btnSell" text="Sell" look="quiet" width={250} />
          <Button name="btnWear" text="Wear" look="sky" width={300} />
        </Row>
      </PieceSheet>
    </Node>
  </Page>
)
