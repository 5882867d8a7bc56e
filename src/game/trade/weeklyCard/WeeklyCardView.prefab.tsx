/*
 * Lays out the weekly card's window: the countdown, a list of days that takes the remaining
 * height, and two buttons.
 */
import { Button, Countdown, Label, List, RewardRow, Row, Sheet, Well, Window } from "../../../ui/kit"

/**
 * `btnClaim` and `txtWait` share one place at the right edge. The view activates one or the other,
 * depending on whether the day is reached.
 */
const day = (
  <Sheet name="day" height={104} pad={0}>
    <Label name="txtDay" size="name" align="left" left={20} width={130} />
    <RewardRow count={3} size={76} gap={8} left={148} />
    <Button name="btnClaim" small width={170} right={16} badge />
    <Label name="txtWait" text="Not yet" color="soft" width={170} right={16} />
  </Sheet>
)

export default (
  <Window title="Weekly card" height={1096}>
    <Countdown look="paper" width={360} />
    <Well grow>
      <List name="days" row={day} gap={8} />
    </Well>
    <Row name="buttons" gap={24}>
      <Button name="btnGift" text="Free gift" look="sky" width={260} badge />
      <Button name="btnBuy" text="" look="gold" width={280} />
    </Row>
  </Window>
)
