/*
 * Lays out the cards of skill and pet loadouts, which differ in the kind of slot. A slot's name
 * comes from its `pos`, its position from its index: five slots stand at -156 to 156 around the
 * centre, 380 wide in a row of 396.
 */
import { type Element, Icon, Label, Node } from "../../../../ui/kit"
import { PetSlot, SkillSlot } from "../../../shared/blocks"
import { Paper } from "./papers"

/** The layout of a card with a loadout's name and its five slots. */
export const Loadout = ({ card, places }: { card: "SkillTabShare" | "PetTabShare"; places: number[] }): Element => {
  const Slot = card === "PetTabShare" ? PetSlot : SkillSlot
  return (
    <Paper card={card}>
      <Label name="txtName" size="name" align="left" left={24} width={330} top={12} />
      <Icon glyph="right" size={28} color="edge" right={16} top={14} />
      <Node name="wearParent" width={396} height={72} bottom={24}>
        {places.map((pos, i) => (
          <Slot name={`item${pos}`} size={68} x={(i - 2) * 78} />
        ))}
      </Node>
    </Paper>
  )
}
