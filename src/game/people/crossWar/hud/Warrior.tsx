import { Column, type Element, Label, ModelHolder, Node, Row, Sprite } from "../../../../ui/kit"

/** The player's character in front of rays, with name, level and realm below. `showWarrior` fills it. */
export const Warrior = ({ rays, light }: { rays: string; light: number }): Element => (
  <Column width={560} gap={16}>
    <Node name="hero" width={560} height={300}>
      <Sprite size={280} picture={`kit/rays-280/${rays}`} opacity={light} />
      <ModelHolder y={-100} />
    </Node>
    <Row name="about" live gap={16}>
      <Label name="txtName" hug size="name" />
      <Label name="txtLevel" hug color="soft" />
      <Label name="txtServer" hug color="soft" />
    </Row>
  </Column>
)
