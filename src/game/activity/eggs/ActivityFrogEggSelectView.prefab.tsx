import { Button, GoodsSlot, Label, Row, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="Your wish" look="gold" gap={24}>
    <Label text="One of the eggs on this floor has it inside." width={580} />
    <Row name="wishes" live width={600} height={132} gap={24}>
      {Array.from({ length: 4 }, (_, i) => (
        <GoodsSlot name={`wish${i}`} size={120}>
          <Sprite name="select" size={132} picture="kit/ring-24/go" active={false} />
        </GoodsSlot>
      ))}
    </Row>
    <Button name="btnEnsure" text="That one" width={260} />
  </Window>
)
