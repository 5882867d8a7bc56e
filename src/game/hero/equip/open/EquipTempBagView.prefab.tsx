/*
 * Lays out the window of new pieces: a grid of slots with a mark for better ones, and a button
 * that sells all.
 */
import { Button, GoodsSlot, Label, List, Node, Sprite, Well, Window } from "../../../../ui/kit"

const cell = (
  <Node name="item" width={114} height={116} press>
    <GoodsSlot name="slot" size={112} level still />
    <Sprite name="imgBetter" size={40} right={-6} top={-6} picture="kit/token-40/go/up" active={false} />
  </Node>
)

/**
 * Five cells of 114 and four gaps of 4 take 586 of the 624 available.
 */
export default (
  <Window title="New finds" width={664} gap={16}>
    <Well width={624} height={272}>
      <List name="scroll" row={cell} columns={5} gap={4} pad={8} />
    </Well>
    <Label text="Tap a piece to compare it" size="small" color="soft" />
    <Button name="btnSell" text="Sell all" look="quiet" width={300} />
  </Window>
)
