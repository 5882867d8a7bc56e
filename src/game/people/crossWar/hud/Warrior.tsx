import { Column, type Element, Label, ModelHolder, Node, Row, Sprite } from "../../../../ui/kit"

/** The player's character in front of rays, with name, level and realm below. `showWarrior` fills it. */
export const Warrior = ({ rays, light }: { rays: string; light: number }): Element => (
  <Column width={560} gap={16}>
    <Node name="hero" width={560} height={300}>
      <Sprite size={280} picture={`kit/rays-280/${rays}`} opacity={light} />
      <ModelHolder y={-100} />
    </Node>
    <Row name="about" gap={16}>
      <Label name="txtName" size="name" width={280} />
      <Label name="txtLevel" color="soft" width={100} />
      <Label name="txtServer" color="soft" width={80} />
    </Row>
  </Column>
)
