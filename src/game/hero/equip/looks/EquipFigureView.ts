/*
 * Previews looks for one equipment location on the hero's model and asks the server to use the
 * chosen one. `chosen` is the local preview, while `worn` is read from EquipModel. A tap on a cell
 * goes through `preview`, which changes `chosen` and redraws the model, the details and the
 * affected cells. The button sends a request, and the update event for this location then resets
 * the preview to the look in use. `#location` has to be set before anything is drawn, since
 * `worn`, the list and the pictures depend on it.
 */
import { Texts } from "../../../../../build/generated/texts"
import { HIDDEN_LOOK, OWN_LOOK } from "../../../../config/contract/equipment"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { heroIn } from "../../../shared/loadouts/heroModel"
import { gearLooks } from "../../../shared/looks/gearLooks"
import { EquipEventDefine, emptyPictures, locationToCanFigure } from "../EquipDefine"

class Look extends ListItem<number, EquipFigureView> {
  override onRender(look: number): void {
    const { view } = this
    // OWN_LOOK and HIDDEN_LOOK are choices without a piece behind them. They can't be locked and
    // don't get the tick, even while in use.
    const isPiece = look !== OWN_LOOK && look !== HIDDEN_LOOK
    const isLocked = isPiece && !ISN("EquipModel").checkEquipGot(look)
    view.showLook(this.need("slot"), look)
    this.need("slot/mask").active = isLocked
    this.need("slot/imgUsed").active = isPiece && look === view.worn
    this.need("imgSelected").active = look === view.chosen
    // The `!` relies on a table row for any look that is a piece.
    const condition = isLocked ? configEquipment.getDataByKey(look)!.drop_condition : ""
    this.need("txtCondition", Label).text = condition
  }

  override onTap(): void {
    this.view.preview(this.data)
  }
}

/** Lets the player choose another piece's appearance for a location. The choice applies to all presets. */
export class EquipFigureView extends BaseView {
  declare openArgs: [location: number]
  /** The look in the preview. */
  chosen = OWN_LOOK
  readonly #model = ISN("EquipModel")
  #list!: UIList<Look>
  #location = 0
  #modelId = 0

  override onInit(): void {
    this.#list = this.addList("scroll", Look, { atOnce: true })
    // Nothing changes on screen yet. The view waits for EQUIP_FIGURE_UPDATE.
    this.onClick("stage/chosen/btnUse", () => ISN("EquipControl").reqEquipFigure(this.#location, this.chosen))
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.EQUIP_FIGURE_UPDATE, location => {
      if (location === this.#location) this.#reset()
    })
  }

  override onAfterOpen(): void {
    this.#location = this.openArgs[0]
    this.#reset()
  }

  override onBeforeClose(): void {
    // With 0, the next opening adds its model without trying to remove one from an earlier
    // opening.
    this.#modelId = 0
  }

  /** The look in use. */
  get worn(): number {
    return this.#model.getEquipFigureByLocation(this.#location)
  }

  preview(look: number): void {
    const { datas } = this.#list
    // Finds the cells that lose and gain the selection, which has to happen before `chosen`
    // changes. With datas [7, 8, 9], going from 7 to 9 gives [0, 2].
    const changed = [this.chosen, look].map(value => datas!.indexOf(value))
    this.chosen = look
    this.#showModel()
    this.#showChosen()
    this.#list.updateItem(changed)
  }

  /**
   * Fills a slot of the grid or of the preview. A look with a table row gets the frame of its
   * quality and its own icon. The two special looks get fixed frames, and HIDDEN_LOOK a picture
   * that depends on the location.
   */
  showLook(slot: Node, look: number): void {
    const row = configEquipment.getDataByKey(look)
    const frameName = row
      ? configColor.getDataByKey(row.quality)?.path
      : `zjm_ui_pinzhikuang${look === OWN_LOOK ? "bai" : "wu"}`
    this.loadIcon(need(slot, "imgFrame", Sprite), "icon_equip", frameName ?? "")
    const icon = need(slot, "imgIcon", Sprite)
    if (row) this.loadIcon(icon, row.atlas, row.icon)
    else this.loadIcon(icon, "equip", look === HIDDEN_LOOK ? emptyPictures[this.#location]! : "")
    icon.node.opacity = row ? 1 : 0.35
    need(slot, "imgOwn").active = look === OWN_LOOK
  }

  /**
   * Drops the preview and returns to the look in use. `chosen` comes first because the model, the
   * details and the cells all read it.
   */
  #reset(): void {
    this.chosen = this.worn
    this.#showModel()
    this.#showChosen()
    this.#list.datas = gearLooks(this.#location)
    this.#list.scrollTo(1, 0.5)
  }

  #showChosen(): void {
    const { chosen, worn } = this
    const row = configEquipment.getDataByKey(chosen)
    this.showLook(this.need("stage/chosen/slot"), chosen)
    this.need("stage/chosen/txtName", Label).text =
      row?.name ?? GetLanguage(chosen === HIDDEN_LOOK ? Texts.LookHidden : Texts.LookAsWorn)
    // Without a row, the look is one of the special ones and counts as available. Of the three
    // nodes below, exactly one ends up active: locked, in use or ready to wear.
    const isLocked = !!row && !this.#model.checkEquipGot(chosen)
    this.need("stage/chosen/txtLocked").active = isLocked
    this.need("stage/chosen/txtUsed").active = !isLocked && chosen === worn
    this.need("stage/chosen/btnUse").active = !isLocked && chosen !== worn
  }

  #showModel(): void {
    if (this.#modelId) this.removeUnitModel(this.#modelId)
    // Passing undefined for the other locations leaves their look to the model, so the preview
    // replaces a single piece of the outfit.
    const pieces = [...locationToCanFigure].map(location =>
      this.#model.getShowEquipCfgIdByLocation(location, location === this.#location ? this.chosen : undefined),
    )
    this.#modelId = this.addUnitModel(heroIn(this.need("stage/model"), pieces), { x: 0, y: -80 }, 1.2)
  }
}
