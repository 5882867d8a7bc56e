/*
 * Lays out the piggy bank, its fill level, its contents and the buy button. The slip, the bar
 * label, the button label and the time have no text here, because `PiggyBankView` sets them from
 * the table and the player's records.
 */
import { Bar, Button, Label, Node, RewardRow, Sprite, Window } from "../../../ui/kit"
import { Sticker } from "../payment/public/parts"

export default (
  <Window title="Piggy bank" width={640} gap={16}>
    <Node name="show" width={560} height={300}>
      <Sprite size={330} picture="kit/rays-330/pink" opacity={0.7} />
      <Sprite name="piggy" size={210} picture="kit/token-210/pink/piggy-bank" />
      <Sticker name="slip" right={32} top={16} />
    </Node>
    <Label text="The day's tasks fill it. A full one can be opened." lines={2} width={540} />
    <Bar width={520} height={36} label="txtPoints" look="gold" />
    <RewardRow count={5} size={96} justify="center" width={560} />
    <Button name="btnBuy" look="gold" badge width={300} />
    <Label name="txtTime" size="small" color="soft" width={520} />
  </Window>
)
