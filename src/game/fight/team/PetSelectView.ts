/*
 * Lists the player's pets and lets one be chosen for the team. On opening, the view sorts the ids
 * of the owned pets into `#shown` and hands them to the list, whose rows draw themselves from an
 * id and from the view's `chosen`. A tap on a row only marks the pet and opens its own view with
 * the same ids. The foot button sends the last id through `TeamControl` and closes the window.
 */
import { Texts } from "../../../../build/generated/texts"
import { TEAM_PET } from "../../../config/contract/team"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { FOR_TEAM } from "../../hero/pet/PetDefine"
import { showPetSlot } from "../../shared/loadouts/pets"
import { owned, ownedText } from "../../shared/prices"
import { petOf } from "./TeamDefine"

class PetRow extends ListItem<number, PetSelectView> {
  override onRender(id: number): void {
    const model = ISN("PetModel")
    const { level = 1 } = model.getPetInfoByPetId(id) ?? {}
    const rowAt = (at: number) => configPetlevel.getDataByKeys("id", id, "level", at)
    // The cost is read from the row of the next level. At the highest level there is none, so the
    // current row still names the piece to show.
    const [piece = 0, price = 0] = (rowAt(level + 1) ?? rowAt(level))?.expend?.[0] ?? []
    showPetSlot(this.view, this.need("slot"), { id, level })
    this.need("imgSelected").active = id === this.view.chosen
    this.need("imgUp").active = model.checkPetCanUpgrade(id)
    // With 5 pieces owned and a price of 20, the bar stands at 0.25. Without a price it is full,
    // which also avoids a division by zero.
    this.need("bar", ProgressBar).progress = price ? owned(piece) / price : 1
    this.need("bar/txtPieces", Label).text = ownedText(piece, price)
  }

  override onTap(): void {
    this.view.select(this.data)
  }
}

/** Lets the player choose the pet for team fights. */
export class PetSelectView extends BaseView {
  override poolTime = 3000
  chosen = 0
  #shown: readonly number[] = []
  #list!: UIList<PetRow>

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.#list = this.addList("content/pets/scroll", PetRow)
    this.onClick("content/foot/btnSel", () => this.#chooseBest())
    this.onClick("content/foot/btnHelp", () =>
      ISN("MessageView").showBoxTip({
        tip: GetLanguage(Texts.OnePetEachRules),
        title: GetLanguage(Texts.OnePetEach),
        btnCnt: 1,
      }),
    )
  }

  override onAfterOpen(): void {
    const { own } = ISN("TeamDataCache")
    // Set before the list gets its data, because the rows compare their id with it. It is 0
    // without a team or a pet.
    this.chosen = own ? petOf(own) : 0
    // `filter` returns a new array, so the sort leaves the shared table in its order.
    // `#chooseBest` relies on this order: of two pets of the highest quality, the one with the
    // larger id comes last.
    this.#shown = configPet.rows
      .filter(({ id }) => ISN("PetModel").getPetInfoByPetId(id))
      .sort((a, b) => a.quality - b.quality || a.id - b.id)
      .map(({ id }) => id)
    this.#list.datas = this.#shown
    this.need("content/pets/nodeEmpty").active = !this.#shown.length
  }

  /** Marks a pet and opens its view, which has the button to choose it. */
  select(id: number): void {
    // A second tap on the marked pet skips the redraw but still opens its view.
    if (this.chosen !== id) {
      this.chosen = id
      this.#list.updateAll()
    }
    uiMgr.openView("PetInfoView", id, true, FOR_TEAM, this.#shown)
  }

  /** Chooses the last pet of the list, which has the highest quality. */
  #chooseBest(): void {
    const best = this.#shown.at(-1)
    // Without pets there is nothing to request, and the window just closes.
    if (best) ISN("TeamControl").reqTeamChoosePet([{ k: TEAM_PET, v: best }])
    this.close()
  }
}
