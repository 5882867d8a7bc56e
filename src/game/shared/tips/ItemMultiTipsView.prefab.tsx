/*
 * Lays out the group window: a horizontal strip of goods slots above the one button that closes
 * it.
 */
import { Button, GoodsSlot, Label, List, Well, Window } from "../../../ui/kit"

export default (
  <Window title="" close={false} width={640}>
    <Label text="Holds one of these" color="soft" />
    <Well width={600} height={150}>
      <List name="scroll" row={<GoodsSlot size={102} />} horizontal gap={12} width={584} height={134} />
    </Well>
    <Button name="btn" text="Good to know" width={260} />
  </Window>
)
