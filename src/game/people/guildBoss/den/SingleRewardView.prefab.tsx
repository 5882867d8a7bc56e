import { GoodsSlot, Label, List, Node, Shade, Sheet, Sprite, Well } from "../../../../ui/kit"

const cell = (
  <Node width={112} height={112}>
    <Sprite name="light" width={150} height={150} picture="kit/rays-150/gold" active={false} />
    <GoodsSlot size={108} />
  </Node>
)

const figures = ["Damage", "Lives taken", "Best this week"]

export default (
  <Node width={720} height={1280}>
    <Shade />
    <Sprite width={960} height={960} y={80} picture="kit/rays-960/gold" opacity={0.4} />
    <Sheet
      name="root"
      look="paper"
      radius={40}
      width={640}
      height={470}
      solid
      components={[{ type: "Clip", clip: "drop" }]}
    >
      <Sprite width={460} height={76} top={-30} picture="kit/ribbon/coral">
        <Label text="Back from the den" size="title" on="coral" width={360} y={7} />
      </Sprite>
      <Label name="txtLevel" fontSize={44} color="warm" width={300} top={64} />
      <Well name="figures" width={580} height={150} top={132} radius={24}>
        {figures.map((text, i) => (
          <Label text={text} color="soft" align="left" width={280} left={28} top={14 + 42 * i} />
        ))}
        {figures.map((_, i) => (
          <Label name={`txtFigure${i + 1}`} bold align="right" width={220} right={28} top={14 + 42 * i} />
        ))}
      </Well>
      <Node name="goods" width={600} height={160} bottom={20}>
        <List name="scroll" row={cell} columns={4} gap={16} pad={16} width={540} height={160} />
      </Node>
      <Label text="Tap anywhere to go on" on="ink" width={600} bottom={-56} />
    </Sheet>
  </Node>
)
