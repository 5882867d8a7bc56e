/*
 * Lays out the job screen: the shared job block, a button in the corner of it, and a foot with a
 * tip and three buttons. The Widget components tie the parts to the edges of the screen.
 */
import { Button, Node, RichText, Row, Sheet, Token } from "../../ui/kit"
import { JobInfoBlock } from "./blocks"

/**
 * The offsets are given twice, as a position and in the Widget, and should be changed together.
 * The three buttons take 3 × 208 + 2 × 14 = 652 of the row's 664.
 */
export default (
  <Node width={720} height={1280} components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}>
    <JobInfoBlock top={236} components={[{ type: "Widget", top: 236 }]} />
    <Token
      name="btnTree"
      glyph="family-tree"
      look="sky"
      size={60}
      right={40}
      top={246}
      components={[{ type: "Widget", right: 40, top: 246 }]}
    />
    <Sheet name="foot" width={672} height={204} top={886} pad={0} components={[{ type: "Widget", top: 886 }]}>
      <RichText name="txtTip" size={25} width={640} align="center" top={28} />
      <Row name="buttons" width={664} height={90} bottom={26} gap={14} live>
        <Button name="btnReset" text="Start afresh" look="quiet" width={208} />
        <Button name="btnJob" text="Transfer" width={208} />
        <Button name="btnAwake" text="Awaken" look="violet" width={208} />
      </Row>
    </Sheet>
  </Node>
)
