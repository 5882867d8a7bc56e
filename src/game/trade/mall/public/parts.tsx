import { Button, type Element, GoodsSlot, Label, List, Node, plainOf, Row, Sheet, Sprite } from "../../../../ui/kit"

const CARD = { width: 200, height: 272 }

/** Something for sale, as `ShopCard` fills it. */
export function Card(): Element {
  return (
    <Sheet name="card" {...CARD} pad={[8, 8, 12, 8]} gap={4}>
      <Label name="txtName" size="small" bold lines={2} height={48} width={172} />
      <GoodsSlot name="item" size={96} />
      <Label name="txtNote" size="small" color="soft" width={176} height={24} />
      <Button name="btnBuy" small look="gold" price badge width={172} />
      <Sprite name="slip" width={84} height={34} right={0} top={60} picture={plainOf("coral", 12)} active={false}>
        <Label name="txtSlip" size="small" on="coral" width={76} />
      </Sprite>
    </Sheet>
  )
}

/** Offers three by three, with a title over each group: `Shelves` and `MallStore` fill it. */
export function ShelfList({ width = 632, height }: { width?: number; height?: number }): Element {
  const shelf = (
    <Node name="shelf" width={width - 16} height={CARD.height}>
      <Label name="txtTitle" size="name" width={width - 40} />
      <Row name="cards" width={616} height={CARD.height} justify="start" gap={8}>
        {[Card(), Card(), Card()]}
      </Row>
    </Node>
  )
  return <List name="scroll" width={width} height={height} row={shelf} />
}
