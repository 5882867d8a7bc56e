/*
 * Lays out the yes-or-no window. The view finds the text and both buttons by their names, so a
 * rename here must be made there too.
 */
import { Button, Column, RichText, Row, Window } from "../../../ui/kit"
import { skin } from "./skin"

export default (
  <Window title="Sure?" look={skin.look} width={600} close={false} gap={24}>
    <Column name="text" live width={520} height={128} justify="center">
      <RichText name="txtDesc" lines={4} align="center" width={520} />
    </Column>
    <Row gap={24}>
      <Button name="btnCancel" text="No" look="quiet" width={220} />
      <Button name="btnOk" text="Yes" look="gold" width={220} />
    </Row>
  </Window>
)
