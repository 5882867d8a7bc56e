/*
 * Fills the chat cards that share a player's skills or pets. `fill` reads the loadout's name and
 * its serialized slots from the link, finds the entry for each place, and lets the subclass draw
 * it. Subclasses supply the places, the field names, the details view and the drawing; the rest is
 * common.
 */
import type { Node } from "../../../../engine/Node"
import type { ViewTaking } from "../../../../ui/view/enterViews"
import { showPetSlot } from "../../../shared/loadouts/pets"
import { LOCKED_PLACE, parseObjects } from "../../../shared/loadouts/sharedSkills"
import { type SkillPlace, showSkillSlot } from "../../../shared/loadouts/skills"
import type { ChatMessage } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

type Entry = Readonly<Record<string, number | undefined>>

/** A loadout of skills or pets. A tap opens its details. */
abstract class LoadoutCard extends ChatShareMessageView {
  /**
   * Values of `pos` to show. The layout must have a node `wearParent/item<pos>` for each of them.
   */
  protected abstract readonly places: readonly number[]
  /** The names of an entry's fields for the id and the level. */
  protected abstract readonly fields: readonly [id: string, level: string]
  protected abstract readonly detail: ViewTaking<[name: string, places: readonly string[]]>
  protected abstract showPlace(slot: Node, place: SkillPlace): void

  protected override onInit(): void {
    // The empty path stands for the card itself, and the slots get the same handler. It reads the
    // link at the time of the tap, so it passes on the message shown then.
    for (const path of ["", ...this.places.map(pos => `wearParent/item${pos}`)])
      this.onClick(path, () => uiMgr.openView(this.detail, this.poolInfo.name, this.link?.string_list ?? []))
  }

  /**
   * A link without a list is parsed as an empty text. Entries are matched by `pos`, so their order
   * in the list doesn't matter.
   */
  protected override fill({ string_list: [name = "", list = ""] }: ChatMessage["links"][number]): void {
    const entries = parseObjects<Entry>(list)
    this.write("txtName", name)
    for (const pos of this.places)
      this.showPlace(this.need(`wearParent/item${pos}`), this.#placeOf(entries.find(entry => entry.pos === pos)))
  }

  /**
   * With the fields of skills, `{ pos: 3, skill_id: 12, skill_lv: 4 }` becomes `{ id: 12, level: 4
   * }`. A missing entry or an id of 0 gives "empty".
   */
  #placeOf(entry: Entry | undefined): SkillPlace {
    const [id, level] = this.fields
    const worn = entry?.[id]
    // Must come before the test for a worn id, which would take a truthy marker for a real one.
    if (worn === LOCKED_PLACE) return "locked"
    return worn ? { id: worn, level: entry?.[level] } : "empty"
  }
}

export class SkillTabShare extends LoadoutCard {
  protected override readonly places = [2, 3, 4, 5, 6]
  protected override readonly fields = ["skill_id", "skill_lv"] as const
  protected override readonly detail = "SkillTabShareDetailView"

  protected override showPlace(slot: Node, place: SkillPlace): void {
    showSkillSlot(this.view, slot, place)
  }
}

export class PetTabShare extends LoadoutCard {
  protected override readonly places = [1, 2, 3, 4, 5]
  protected override readonly fields = ["pet_id", "level"] as const
  protected override readonly detail = "PetTabShareDetailView"

  protected override showPlace(slot: Node, place: SkillPlace): void {
    showPetSlot(this.view, slot, place)
  }
}
