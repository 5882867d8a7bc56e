import { GoodsSlot, Label, List, Node, Row, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="itemRank" row height={116} pad={[8, 12]} gap={12}>
    <Node name="place" width={130} height={90}>
      <Sprite name="own" width={130} height={90} picture="kit/ring-24/gold" active={false} />
      <Label name="txtRank" size="name" width={122} />
    </Node>
    <Row name="rewards" height={92} width={430} gap={8} justify="end" live>
      {[0, 1, 2, 3].map(i => (
        <GoodsSlot name={`item${i}`} size={84} />
      ))}
    </Row>
  </Sheet>
)

export default (
  <Window title="Prizes" height={980}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
