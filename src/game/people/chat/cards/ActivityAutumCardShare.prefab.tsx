/*
 * Lays out a card with an item's picture, two texts and a button. `time` and `timeOutDes` start at
 * the same corner, so they are alternatives.
 */
import { Button, Label, Node, Sprite, sheetOf } from "../../../../ui/kit"
import { cardSlots } from "./cardSlots"

/**
 * The size comes from the card's slot, so a change there also resizes the background.
 */
const { width, height } = cardSlots.ActivityAutumCardShare

/** The background is narrower than the card, so that it doesn't touch the sender's head. */
export default (
  <Node width={width} height={height}>
    <Sprite name="bg" width={width - 32} height={height} picture={sheetOf("white", 22)} />
    <Sprite name="item" size={104} left={34} y={3} />
    <Label name="name" bold align="left" lines={2} left={152} width={300} top={16} />
    <Label name="time" size="small" color="soft" align="left" lines={2} left={152} width={160} bottom={18} />
    <Label name="timeOutDes" size="small" color="bad" align="left" lines={2} left={152} width={290} bottom={18} />
    <Button name="btn" look="orange" small width={132} right={32} bottom={14} />
  </Node>
)
