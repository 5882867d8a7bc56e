/*
 * Lays out a scrolling list of reward cards, each with a condition text, reward slots and two
 * buttons. `StepItem` finds the parts by name and switches them on and off, so a new name has to
 * be changed there too. Both buttons share one spot because a card shows at most one of them, and
 * the tick for a claimed step is centred there as well: 24 + 160 / 2 = 72 + 64 / 2 = 104 from the
 * right.
 */
import { Button, type Element, Label, List, Node, plainOf, RichText, Sheet, Sprite } from "../../../../ui/kit"
import { PackSlots } from "../../../trade/payment/public/parts"

/** Rewards that are claimed in order, filled by `Steps`. */
export function StepList({ width = 632, height }: { width?: number; height?: number }): Element {
  // Has to stay inside `btnGet`, since `StepItem` looks it up as "btnGet/imgAd" and shows it in
  // place of the button's label.
  const ad = <Sprite name="imgAd" size={40} picture="kit/token-40/blue/play-button" />
  const step = (
    <Sheet name="step" height={140} pad={0}>
      <Sprite width={8} height={100} left={10} picture={plainOf("edge", 4)} />
      <Sprite name="imgNext" width={8} height={100} left={10} picture={plainOf("coral", 4)} />
      <RichText name="txtTarget" size="small" align="left" left={28} width={360} top={10} height={30} />
      <PackSlots count={4} size={76} shrinks left={28} top={44} />
      <Sprite name="slip" width={80} height={32} right={192} top={50} picture={plainOf("coral", 12)}>
        <Label name="txtSlip" size="small" on="coral" width={74} />
      </Sprite>
      <Button name="btnGet" text="Claim" small badge width={160} right={24} top={36}>
        {ad}
      </Button>
      <Button name="btnCharge" small look="gold" badge width={160} right={24} top={36} />
      <Sprite name="imgTaken" size={64} right={72} top={34} picture="kit/token-64/go/tick" />
      <Node name="lock" width={44} height={44} right={8} top={64}>
        <Sprite size={44} picture="kit/token-44/night/padlock" />
      </Node>
    </Sheet>
  )
  return <List name="scroll" width={width} height={height} row={step} />
}
