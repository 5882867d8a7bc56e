import { Button, RichText, Row, Window } from "../../../ui/kit"
import { skin } from "./skin"

export default (
  <Window title="Sure?" look={skin.look} width={600} close={false} gap={32}>
    <RichText name="txtDesc" lines={3} align="center" width={520} height={110} />
    <Row gap={24}>
      <Button name="btnCancel" text="No" look="quiet" width={220} />
      <Button name="btnOk" text="Yes" look="gold" width={220} />
    </Row>
  </Window>
)
