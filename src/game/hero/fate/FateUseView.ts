/*
 * Previews the worn cards on a model of the player's own hero and asks the server to show or hide
 * the chosen one. Opening collects the filled slots and picks a start; slot taps and arrows then
 * go through #goTo, which redraws model and state. The two buttons only send a request with the
 * previewed slot, and OnFateInfoUpdate redraws the state, but not the model.
 */
import { CardDisplay, FATE_PLACES, PosState } from "../../../config/contract/fate"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { isAboveItsRider } from "../../shared/profile"
import { FateEventDefine } from "./FateDefine"
import { showPlace } from "./showCard"

const SCALE = 2.4
/** The scale for mounts that are higher than their riders, such as balloons. */
const TALL_SCALE = 1.5

/** Selects which of the worn cards is displayed on the hero. */
export class FateUseView extends BaseView {
  readonly #cache = ISN("FateDataCache")
  /** 0: none. */
  #previewedSlot = 0
  /** The slots that held a card when the view was opened. */
  #posList: number[] = []
  #model = 0

  override onInit(): void {
    for (const pos of FATE_PLACES)
      this.onClick(`places/place${pos}`, () => {
        if (this.#cache.GetPosInfoByPos(pos)?.state === PosState.Equipped) this.#goTo(pos)
      })
    this.onClick("show/arrows/btnLeft", () => this.#step(-1))
    this.onClick("show/arrows/btnRight", () => this.#step(1))
    this.onClick("actions/btnUse", () => ISN("FateControl").send_35_14(CardDisplay.Show, this.#previewedSlot))
    this.onClick("actions/btnCancel", () => ISN("FateControl").send_35_14(CardDisplay.Hide, this.#previewedSlot))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FateEventDefine.OnFateInfoUpdate, this.#showState)
  }

  override onAfterOpen(): void {
    this.#posList = FATE_PLACES.filter(pos => this.#cache.GetPosInfoByPos(pos)?.id)
    const [first] = this.#posList
    // A shown slot of 0 falls through to the first filled one.
    if (first) this.#goTo(this.#cache.GetShowPos() || first)
    else {
      // With no filled slot the model is drawn without a card, and both buttons hide because the
      // slot is 0.
      this.#showModel()
      this.#showState()
    }
  }

  override onBeforeClose(): void {
    // Without this reset, reopening on the same slot would end at the first line of #goTo and draw
    // no model.
    this.#previewedSlot = 0
    this.#posList = []
    this.removeUnitModel(this.#model)
  }

  #goTo(pos: number): void {
    if (pos === this.#previewedSlot) return
    this.#previewedSlot = pos
    this.#showModel()
    this.#showState()
  }

  #step(by: number): void {
    // Beyond either end the lookup gives undefined, so nothing happens.
    const next = this.#posList[this.#posList.indexOf(this.#previewedSlot) + by]
    if (next) this.#goTo(next)
  }

  get #card() {
    return this.#cache.GetFateItem(this.#cache.GetPosInfoByPos(this.#previewedSlot)?.id ?? 0)
  }

  #showModel(): void {
    this.removeUnitModel(this.#model)
    // The key fate comes after the spread, so the previewed card replaces any card in the hero's
    // own look.
    const look = { ...ISN("CommonModel").ownLook(), fate: this.#card?.cfg_id ?? 0, parent: this.need("show/role") }
    this.#model = this.addUnitModel(look, undefined, isAboveItsRider(look.mount) ? TALL_SCALE : SCALE)
  }

  #showState(): void {
    const [pos, shown] = [this.#previewedSlot, this.#cache.GetShowPos()]
    const at = this.#posList.indexOf(pos)
    this.need("show/arrows/btnLeft").active = at > 0
    // With three filled slots, index 0 hides the left arrow and index 2 the right one.
    this.need("show/arrows/btnRight").active = at < this.#posList.length - 1
    this.need("actions/btnUse").active = pos > 0 && shown !== pos
    this.need("actions/btnCancel").active = pos > 0 && shown === pos
    this.need("show/txtName", Label).text = this.#card?.cfg.name ?? ""
    for (const place of FATE_PLACES) {
      const slot = this.need(`places/place${place}`)
      showPlace(this, slot, this.#cache.GetPosInfoByPos(place))
      // Set last, because showPlace hides imgSelected through showCard.
      need(slot, "imgSelected").active = place === pos
    }
  }
}
