/*
 * Lays out the congratulation: three coloured bulbs on a sheet under a title, in front of rays and
 * a dimmed background. The sheet and the title share the node with the `pop` clip, while the
 * background stays outside it.
 */
import { Dim, GoOn, Icon, Label, Node, Row, Sheet, Sprite, Title } from "../../../ui/kit"

/**
 * One bulb is drawn for each colour, in this order.
 */
const lamps = ["62D3FF", "FFD95C", "FF7466"]

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={860} picture="kit/rays-860/gold" opacity={0.4} />
    <Node width={640} height={500} components={[{ type: "Clip", clip: "pop" }]}>
      <Sheet look="paper" radius={40} width={560} height={280} gap={16}>
        <Row height={150} gap={16}>
          {lamps.map(colour => (
            <Icon glyph="light-bulb" size={130} color={colour} />
          ))}
        </Row>
        <Label text="Every lamp shines!" size="name" width={500} />
        <GoOn bottom={-72} />
      </Sheet>
      <Title text="Well done!" look="gold" width={460} y={160} />
    </Node>
  </Node>
)
