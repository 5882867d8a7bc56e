/*
 * Shows a pet's model, races, attack, speed and texts, and lets the arrows walk through the sorted
 * pet list. The inherited `id` decides which pet is shown: the base class takes it from
 * `openArgs`, `#step` replaces it, and `show` draws everything from it. Updates from the server
 * run the same `show`.
 */
import { format } from "../../../base/format"
import { decimal } from "../../../base/numbers"
import { WHOLE } from "../../../base/shares"
import { AttribDefine } from "../../../config/contract/attributes"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { cloneNode } from "../../../engine/Prefab"
import { modelSize } from "../../../ui/model/modelSize"
import { need } from "../../../ui/view/need"
import { showPetSlot } from "../../shared/loadouts/pets"
import { EventLoadoutInfoView } from "./EventLoadoutInfoView"
import { pets } from "./kinds"
import { ActivityStrategyEvent } from "./StrategyDefine"

export class ActivityStrategyPetInfoView extends EventLoadoutInfoView {
  protected readonly kind = pets
  /** Ids of the pets between which the arrows switch. */
  #pages: readonly number[] = []

  override onInit(): void {
    super.onInit()
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityStrategyEvent.OnStrategyPetUpdate, pet => {
      // Compares with the current `id`, not with `openArgs`, as the arrows may have moved on to
      // another pet.
      if (pet === this.id) this.show()
    })
    this.addEvent(ActivityStrategyEvent.OnStrategyInfoBack, this.show)
  }

  override onAfterOpen(): void {
    // Has to be filled before the base method runs, because that calls `show`, which looks up the
    // pet's place in it.
    this.#pages = ISN("ActivityStrategyDataCache").getSortAllPetList(true)
    super.onAfterOpen()
  }

  protected override show(): void {
    super.show()
    const { id } = this
    const pet = configPet.getDataByKey(id)
    const row = configPetlevel.getDataByKeys("id", id, "level", this.kind.levelOf(id))
    // Without a row for the pet or its level, only the parts drawn by the base class change.
    if (!pet || !row) return
    const cache = ISN("ActivityStrategyDataCache")
    // The arrows are hidden at the ends: of three pets, place 0 has only the right one and place 2
    // only the left one.
    const place = this.#pages.indexOf(id)
    this.need("show/arrows/btnLeft").active = place > 0
    this.need("show/arrows/btnRight").active = place < this.#pages.length - 1
    const size = modelSize(configUnitModel.getDataByKey(pet.unitId))
    this.showMonster(pet.unitId, this.need("show/model"), 2.25 * size)
    this.need("show/txtName", Label).text = pet.name
    showPetSlot(this, this.need("facts/slot"), { id })
    this.need("facts/about/txtName", Label).text = pet.name
    // `flatMap` drops a race without a row, so it leaves no empty tag.
    this.#showRaces(pet.type.flatMap(race => configPetrace.getDataByKey(race)?.name ?? []))
    const attack = Math.floor(cache.getPetFactAttrValue(row.partner_dam, id, AttribDefine.partner_dam)) / WHOLE
    // Cuts to two decimals instead of rounding: 12399 becomes 123 and then 1.23.
    const speed = Math.floor(cache.getPetFactAttrValue(row.att_speed, id, AttribDefine.att_speed) / 100) / 100
    this.need("facts/attack/txtValue", Label).text = decimal(attack)
    this.need("facts/speed/txtValue", Label).text = decimal(speed)
    this.need("txtDesc", RichText).text = this.kind.about(id)
    this.need("txtOwn", RichText).text = format(row.desc, row.desc_parm.join(","))
  }

  #showRaces(names: readonly string[]): void {
    const row = this.need("facts/about/races")
    const tags = row.children
    // Tags are added but not removed; the loop below hides those left over from a pet with more
    // races. It ends because `tags` grows with each added child.
    while (tags.length < names.length) row.addChild(cloneNode(tags[0]!))
    for (const [i, tag] of tags.entries()) {
      tag.active = i < names.length
      need(tag, "txtRace", Label).text = names[i] ?? ""
    }
  }

  #step(by: number): void {
    // Past either end the index finds nothing and the step is ignored. A pet that is not in the
    // list has index -1, so a step to the right leads to the first one.
    const next = this.#pages[this.#pages.indexOf(this.id) + by]
    if (!next) return
    // Must be set before `show`, which reads the pet from it.
    this.id = next
    this.show()
  }
}
