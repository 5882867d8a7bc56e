/*
 * Lays out the offer of the card: two horizontal lists with the same cell, and a buy button
 * without text, which the view fills with the price.
 */
import { Button, GoodsSlot, Heading, List, Window } from "../../../ui/kit"

const cell = <GoodsSlot name="itemGrid" size={96} />

export default (
  <Window title="Worth it" width={640} gap={16}>
    <Heading text="At once" width={580} />
    <List name="now" row={cell} horizontal gap={16} pad={[4, 8]} width={580} height={110} />
    <Heading text="In the whole week" width={580} />
    <List name="all" row={cell} horizontal gap={16} pad={[4, 8]} width={580} height={110} />
    <Button name="btnBuy" text="" look="gold" width={280} />
  </Window>
)
