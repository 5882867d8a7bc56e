/*
 * Lays out the job page with the job's details at the top, the stage in the middle and the hint
 * and buttons below. The stage stretches with the page: a height of 1280 leaves it 1280 - 862 -
 * 328 = 90. The view hides it below 200, so it appears from 1390 on.
 */
import { Button, Node, Page, RichText, Row, Sheet, Sprite, Token } from "../../../ui/kit"
import { JobInfoBlock } from "./public/blocks"

export default (
  <Page background="">
    <JobInfoBlock top={236} />
    <Token name="btnTree" glyph="family-tree" look="sky" size={60} x={290} top={246} />
    <Node
      name="stage"
      live
      width={672}
      top={862}
      bottom={328}
      components={[
        { type: "Sprite", picture: "kit/plain-30/inset" },
        { type: "Mask", shape: "picture" },
      ]}
    >
      <Sprite width={720} height={1200} bottom={-488} picture="scenery/meadow/page" />
      <Node name="hero" width={10} height={10} bottom={82} />
    </Node>
    <Sheet name="foot" width={672} height={204} bottom={108} pad={0}>
      <RichText name="txtTip" width={640} align="center" top={28} />
      <Row name="buttons" width={664} height={90} bottom={26} gap={12} live>
        <Button name="btnReset" text="Start afresh" look="quiet" width={208} />
        <Button name="btnJob" text="New calling" width={208} />
        <Button name="btnAwake" text="Awaken" look="violet" width={208} />
      </Row>
    </Sheet>
  </Page>
)
