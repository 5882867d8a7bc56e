/*
 * Lays out a window with two labels, which are filled by name, above one row of slots. Each number
 * in places names a slot, such as "slot2". Five of them fit: 5 * 104 + 4 * 12 = 568 of 600.
 */
import { type Element, Label, Row, Well, Window } from "../../../ui/kit"
import type { SlotBlock } from "./LoadoutPage"

interface SharedSetWindowProps {
  title: string
  slot: SlotBlock
  places: readonly number[]
}

/** A loadout that another player has shared. */
export function SharedSetWindow({ title, slot: Slot, places }: SharedSetWindowProps): Element {
  return (
    <Window title={title} width={660} gap={12}>
      <Label name="txtTitle" width={600} />
      <Label name="txtTab" size="name" width={600} />
      <Well width={620} height={156}>
        <Row name="slots" width={600} height={120} gap={12}>
          {places.map(place => (
            <Slot name={`slot${place}`} size={104} />
          ))}
        </Row>
      </Well>
    </Window>
  )
}
