import { Button, RichText, Row, Window } from "../../../ui/kit"
import { skin } from "./skin"

export default (
  <Window title="Sure?" look={skin.look} width={600} close={false} gap={24}>
    <RichText name="txtDesc" lines={2} align="center" width={520} height={64} y={-8} />
    <Row gap={24}>
      <Button name="btnCancel" text="No" look="quiet" width={220} />
      <Button name="btnOk" text="Yes" look="gold" width={220} />
    </Row>
  </Window>
)
