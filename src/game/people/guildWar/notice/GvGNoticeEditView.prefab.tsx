import { Button, Edit, Row, Window } from "../../../../ui/kit"

export default (
  <Window title="Before the battle" width={620} gap={24}>
    <Edit name="edit" width={540} height={200} max={100} multiline align="left" />
    <Row gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" width={220} />
      <Button name="btnRename" text="Pin it up" width={220} />
    </Row>
  </Window>
)
