/*
 * Lays out the window in which the player fills a bundle's slots. `ChoicePicker` finds the nodes
 * by path, such as `places/place0/item`, so names and nesting must match its lookups, and the
 * number of places its `SLOTS`.
 */
import {
  Button,
  Chosen,
  type Element,
  GoodsSlot,
  Label,
  List,
  type Look,
  Node,
  Row,
  Sprite,
  Well,
  Window,
} from "../../../../ui/kit"

/** A bundle's slots, and below them the goods that the selected slot can contain. Filled by `ChoicePicker`. */
export function ChoiceWindow({ look }: { look?: Look }): Element {
  return (
    <Window title="" look={look} width={640} gap={16}>
      <Label text="Tap a place, then what goes into it" color="soft" width={560} />
      <Row name="places" live width={560} height={140} gap={32} justify="center">
        <Place name="place0" />
        <Place name="place1" />
      </Row>
      <Well width={600} height={140}>
        <List name="options" horizontal gap={4} row={<Option />} />
      </Well>
      <Row gap={24}>
        <Button name="btnCancel" text="Cancel" look="quiet" />
        <Button name="btnSave" text="Save" />
      </Row>
    </Window>
  )
}

/**
 * `ChoicePicker` shows `chosen` on the selected slot and `empty` while the slot has no goods. It
 * leaves the old goods in `item` then, so `empty` has the same size and comes after it to cover
 * it.
 */
const Place = ({ name }: { name: string }): Element => (
  <Node name={name} width={136} height={136} press={0}>
    <Chosen name="chosen" size={136} radius={30} />
    <GoodsSlot name="item" size={116} still />
    <Sprite name="empty" size={116} picture="kit/slot-116/q1">
      <Sprite size={56} y={4} picture="kit/glyph-56/dark/plus" />
    </Sprite>
  </Node>
)

const Option = (): Element => (
  <Node name="option" width={108} height={108} press={0}>
    <Chosen name="chosen" size={108} radius={24} />
    <GoodsSlot name="item" size={92} still />
  </Node>
)
