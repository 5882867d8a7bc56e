/*
 * Lays out a small window with a hint, two reward slots and two buttons; btnClaim has no text here
 * because ByteDanceView sets its label.
 */
import { Button, Label, RewardRow, Row, Window } from "../../../ui/kit"

export default (
  <Window title="Come back soon">
    <Label text="Open the game from the side bar, and this is yours." lines={2} width={560} />
    <RewardRow count={2} size={112} />
    <Row name="buttons" gap={24} live height={84}>
      <Button name="btnGo" text="Show me" look="sky" />
      <Button name="btnClaim" />
    </Row>
  </Window>
)
