import { type Element, Icon, Label, Node, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

const Place = ({ pos, x }: { pos: number; x: number }) => (
  <Sprite name={`item${pos}`} size={68} x={x}>
    <Icon name="imgLock" glyph="padlock" size={30} y={2} />
    <Icon name="btnWear" glyph="plus" size={26} y={2} />
    <Node name="nodeWear" width={68} height={68}>
      <Sprite name="imgIcon" size={48} y={3} />
      <Label name="txtLevel" size="small" on="ink" width={72} bottom={-8} />
    </Node>
  </Sprite>
)

/** A set of five with its name. */
export const Loadout = ({ card, places }: { card: "SkillTabShare" | "PetTabShare"; places: number[] }): Element => (
  <Paper card={card}>
    <Label name="txtName" size="name" align="left" left={24} width={330} top={12} />
    <Sprite size={28} right={16} top={14} picture="kit/glyph-28/edge/right" />
    <Node name="wearParent" width={396} height={72} bottom={24}>
      {places.map((pos, i) => (
        <Place pos={pos} x={(i - 2) * 78} />
      ))}
    </Node>
  </Paper>
)
