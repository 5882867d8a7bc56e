/*
 * Lays out a window with a source slot, an arrow, a target slot, an amount stepper and the button
 * that confirms.
 */
import { Button, GoodsSlot, Icon, Row, Stepper, Window } from "../../../../ui/kit"

export default (
  <Window title="Convert" width={624} gap={24}>
    <Row width={560} height={130} gap={24}>
      <GoodsSlot name="from" size={120} />
      <Icon glyph="right" size={64} color="coral" />
      <GoodsSlot name="to" size={120} />
    </Row>
    <Stepper tens width={150} />
    <Button name="btnSure" text="Convert" width={260} />
  </Window>
)
