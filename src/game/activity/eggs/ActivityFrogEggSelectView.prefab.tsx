/*
 * Lays out the wish window: a slot for the current choice, a row of four wishes and a button to
 * confirm. The view finds these nodes by name, so a renamed node must be renamed there too.
 */
import { Button, Chosen, GoodsSlot, Label, Node, RewardRow, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Your wish" look="gold" gap={24}>
    <Label text="One of the eggs on this floor has it inside." width={580} />
    <Node name="choice" width={140} height={140}>
      <Sprite size={140} picture="kit/token-140/quiet/plus" />
      <GoodsSlot size={140} />
    </Node>
    <RewardRow name="wishes" count={4} size={120} gap={24} width={600}>
      <GoodsSlot size={120}>
        <Chosen name="select" size={132} />
      </GoodsSlot>
    </RewardRow>
    <Button name="btnEnsure" text="Wish for it" width={260} />
  </Window>
)
