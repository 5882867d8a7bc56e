/*
 * Lays out an offer with fixed texts, so the view has nothing to fill in and just connects the two
 * buttons by their names, btnNo and btnGo.
 */
import { Button, Label, Row, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Once more, please!" width={624} close={false} gap={16}>
    <Sprite size={150} picture="kit/token-150/gold/feathered-wing" />
    <Label
      text="Holders of the feather card may begin a trial again each day, and bring home half as much again."
      width={540}
      lines={3}
    />
    <Row gap={16}>
      <Button name="btnNo" text="Not now" look="quiet" width={230} />
      <Button name="btnGo" text="Show me" look="gold" width={230} />
    </Row>
  </Window>
)
