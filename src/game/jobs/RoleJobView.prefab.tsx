import { Button, Node, RichText, Row, Token } from "../../ui/kit"
import { JobInfoBlock } from "./blocks"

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
    <Node name="foot" width={680} height={190} top={884} components={[{ type: "Widget", top: 884 }]}>
      <RichText name="txtTip" size={25} width={660} top={10} />
      <Row name="buttons" width={680} height={90} top={64} gap={24} live>
        <Button name="btnReset" text="Start afresh" look="quiet" width={208} />
        <Button name="btnJob" text="Transfer" width={208} />
        <Button name="btnAwake" text="Awaken" look="violet" width={208} />
      </Row>
    </Node>
  </Node>
)
