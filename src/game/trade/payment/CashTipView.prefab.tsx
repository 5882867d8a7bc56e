import { Button, GoodsSlot, Label, List, Node, Popup, Row, Well } from "../../../ui/kit"

export default (
  <Popup LanguageNo={0}>
    <Label name="txtDesc" lines={2} width={500} />
    <Well height={136}>
      <List name="rewardScroll" row={<GoodsSlot size={104} />} horizontal />
    </Well>
    <Row name="purse" width={260} height={64} gap={8}>
      <Node name="imgIcon" width={48} height={48} components={[{ type: "Sprite" }]} />
      <Label name="txtNum" bold align="left" />
    </Row>
    <Row gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" />
      <Button name="btnEnsure" text="Pay" look="gold" />
    </Row>
  </Popup>
)
