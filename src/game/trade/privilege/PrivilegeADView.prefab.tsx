import { Button, Icon, InUse, Label, Node, plainOf, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="No more videos" width={620} gap={24}>
    <Node name="show" width={560} height={270}>
      <Sprite width={560} height={270} picture="kit/sheet-40/sky" />
      <Icon glyph="play-button" size={150} y={28} />
      <Sprite name="slip" width={130} height={56} right={24} top={24} picture={plainOf("danger", 22)}>
        <Label name="txtSlip" size="title" on="danger" width={124} />
      </Sprite>
      <Label name="txtState" bold on="sky" width={500} bottom={36} />
    </Node>
    <Label text="Every video counts as watched" width={423} />
    <Label text="At once, and for good" width={423} />
    <Node name="buttons" width={560} height={80}>
      <Button name="btnBuy" look="gold" width={300} />
      <InUse text="Yours for good" width={280} />
    </Node>
  </Window>
)
