/*
 * Lays out the card window: a row of slots, the count of different cards, a task list, buttons to
 * other screens and an overlay with tips that starts hidden.
 */
import {
  Button,
  GoodsSlot,
  HelpButton,
  Label,
  List,
  Node,
  plainOf,
  RichTaskRow,
  Row,
  Sheet,
  Sprite,
  Token,
  Well,
} from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { moon } from "./skin"

/**
 * The view matches the slots card0 to card4 with CardItemList by position, so their order and
 * number must agree. The dark "missing" sprite in each slot is switched on for cards that the
 * player doesn't own. The mask of the tips is larger than the window, so a tap beside the sheet
 * still reaches it and closes the tips.
 */
export default (
  <EventWindow title="Cards" thing="cards_pink" {...moon} height={696}>
    <Row name="cards" width={616} height={124} gap={8} justify="between">
      {[0, 1, 2, 3, 4].map(i => (
        <Node name={`card${i}`} width={112} height={120}>
          <GoodsSlot size={108}>
            <Sprite name="missing" size={108} picture={plainOf("ink", 20)} opacity={0.45} active={false} />
          </GoodsSlot>
        </Node>
      ))}
    </Row>
    <Label name="txtKinds" bold width={616} height={48} />
    <Well grow>
      <List name="scroll" row={<RichTaskRow />} />
    </Well>
    <Row name="buttons" gap={24}>
      <Button name="btnMessages" text="Card mail" look="sky" badge width={288} />
      <Button name="btnMarket" text="To the market" look="gold" width={288} />
    </Row>
    <HelpButton left={4} top={-72} />
    <Token name="btnTips" glyph="light-bulb" look="sky" size={48} right={4} top={264} />
    <Node name="tips" width={632} height={696} left={0} top={0} active={false}>
      <Sprite name="mask" width={1400} height={2400} picture={plainOf("ink", 8)} opacity={0.3} press={0} />
      <Sheet width={560} height={200} look="paper">
        <Label
          text="Cards come from the festival's tasks and the moon wheel. Tap a card to give it away or to ask for it."
          lines={4}
          width={500}
        />
      </Sheet>
    </Node>
  </EventWindow>
)
