/*
 * Edits the settings of automatic opening and starts it. The settings live in the equipment model:
 * opening the window fills the labels and toggles from it, toggles write back directly, and a
 * choice opens the shared drop-down list, which answers with events. One event carries the
 * selected value, which is stored before the labels are redrawn; the other, sent when the list
 * closes, turns the arrows back. Start hands over to the model and closes the window, or offers
 * the arena if the ticket option is on and the tickets are full.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { PlayerAttr } from "../../../../config/contract/character"
import { ClientData, ClientDataUpdate } from "../../../../config/contract/clientData"
import { OpenFunction } from "../../../../config/contract/functions"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Toggle } from "../../../../engine/components/Toggle"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { BagEventDefine } from "../../bag/BagDefine"
import { BandGuide } from "../BandGuide"
import { type ConditionChange, EquipEventDefine } from "../EquipDefine"
import { type ConditionArgs, numberOf } from "./conditionKinds"

/**
 * Both numbers go into node paths and into calls to the model: set 1, slot 0 is `band2/set1/attr0`
 * and `getAttrConditionByIdx(1, 0)`.
 */
const SETS = [0, 1]
const SLOTS = [0, 1]
const GUIDE = "auto_open_guide"
const ASKED_PLATFORM = "HasGetUserInfo"

/** The settings of automatic opening, and the button that starts it. */
export class EquipAutoOpenView extends BaseView {
  readonly #model = ISN("EquipModel")
  #guide!: BandGuide

  override onInit(): void {
    const model = this.#model
    this.#guide = new BandGuide(this)
    // The last part asks to press Start, which is below the mask.
    this.onClick("guide", () => this.#guide.next())
    this.onClick("band3/btnStart", () => this.#tryStart())
    // The arguments are passed as a function, so `selectValue` is read at the click and includes
    // choices made since `onInit`.
    this.#addChoice("band1/btnQuality", () => ({
      typeStr: "quality",
      descStr: GetLanguage(Texts.OrBetter),
      selectValue: model.getQualityCondition(),
    }))
    // A stored batch size of 0 counts as 1, here and in the label, so the list marks the same size
    // that the button shows.
    this.#addChoice("band3/btnMultiNum", () => ({
      typeStr: "multiNum",
      descStr: "",
      selectValue: model.getSelectAutoMultiNum() || 1,
      onUp: true,
    }))
    for (const set of SETS) {
      this.onClick(`band2/set${set}/toggle`, () =>
        model.setAttrConditionUseFlag(set, this.need(`band2/set${set}/toggle`, Toggle).isOn),
      )
      for (const slot of SLOTS)
        this.#addChoice(`band2/set${set}/attr${slot}`, () => ({
          typeStr: "attr",
          listIdx: set,
          idx: slot,
          selectValue: model.getAttrConditionByIdx(set, slot),
        }))
    }
    this.onClick("band3/ticket", () => model.setAutoStopByGetTicket(this.need("band3/ticket", Toggle).isOn))
  }

  override registerUpdateHandler(): void {
    // The number of boxes can change while the window is open, so the start button follows the
    // bag.
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#updateStart)
    this.addEvent(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, this.#onPick)
    this.addEvent(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, this.#resetArrows)
  }

  override onAfterOpen(): void {
    const model = this.#model
    // Has to come first, because the labels and toggles below are filled from the model.
    model.tryLoadLocalInfo()
    this.#showChoices()
    for (const set of SETS) this.need(`band2/set${set}/toggle`, Toggle).isOn = model.getAttrConditionUseFlag(set)
    this.need("band3/ticket", Toggle).isOn = model.checkAutoStopByGetTicket()
    this.#updateStart()
    this.#startTutorial()
  }

  override onBeforeClose(): void {
    this.#guide.hide()
  }

  #addChoice(path: string, args: () => Omit<ConditionArgs, "targetNode">): void {
    this.onClick(path, () => {
      // The arrow stays flipped until the list reports that it has closed.
      this.need(`${path}/imgArrow`).flipY = true
      uiMgr.openView("EquipConditionListView", { ...args(), targetNode: this.need(path) })
    })
  }

  /**
   * Turns back all six arrows (quality, batch size, and two slots in each of two sets), so it
   * needn't know which list was closed.
   */
  #resetArrows(): void {
    const attributes = SETS.flatMap(set => SLOTS.map(slot => `band2/set${set}/attr${slot}`))
    for (const path of ["band1/btnQuality", "band3/btnMultiNum", ...attributes])
      this.need(`${path}/imgArrow`).flipY = false
  }

  #showChoices(): void {
    const model = this.#model
    // Quality 0 is shown as quality 1, the first row of the list.
    const quality = model.getEquipQualityNameAndColor(Math.max(model.getQualityCondition(), 1), true)
    const label = this.need("band1/btnQuality/txtName", Label)
    label.text = textWith(Texts.OrBetter, quality.nameStr)
    label.color = quality.nameColor
    for (const set of SETS)
      for (const slot of SLOTS) {
        const id = model.getAttrConditionByIdx(set, slot)
        // Id 0 stands for no particular attribute and has no config row to look up.
        const name = id ? configAttribute.getDataByKey(id)?.name : GetLanguage(Texts.Anything)
        this.need(`band2/set${set}/attr${slot}/txtName`, Label).text = name ?? ""
      }
    this.need("band3/btnMultiNum/txtName", Label).text = model.getMultiNumName(model.getSelectAutoMultiNum() || 1)
  }

  #onPick({ typeStr, listIdx, idx, selectValue }: ConditionChange): void {
    // A batch size row can be a pair of box level and size, and only the size is stored: `[5, 10]`
    // gives 10.
    const value = numberOf(selectValue)
    if (typeStr === "quality") this.#model.setQualityCodition(value)
    else if (typeStr === "attr") this.#model.setAttrConditionDetail(listIdx, idx, value)
    else if (typeStr === "multiNum") this.#model.setSelectAutoMultiNum(value)
    this.#showChoices()
  }

  #hasBoxes(): boolean {
    return owned(ConfigGlobal.box_goods_id) > 0
  }

  #updateStart(): void {
    // Grey is only the look set here. `#tryStart` checks the boxes itself.
    this.need("band3/btnStart", Button).grey = !this.#hasBoxes()
  }

  #tryStart(): void {
    const model = this.#model
    if (!this.#hasBoxes()) return
    // Nothing is opened in this case. The window stays as it is until the player confirms, and
    // only then does `#goToArena` close it.
    if (model.checkAutoStopByGetTicket() && model.hasAllTickets()) {
      confirm(GetLanguage(Texts.UseArenaTickets), () => this.#goToArena())
      return
    }
    // The model is switched to automatic opening before the first batch is tried.
    model.setAutoOpen(true)
    model.tryAutoMultiOpenBox()
    this.close()
  }

  /**
   * Opens the arena. Its opponents see the player's name and picture, so players with a default name are asked once to
   * use those of their platform account.
   */
  #goToArena(): void {
    const role = ISN("RoleDataCache")
    // Returns before `close`, so the settings stay on screen if the arena is not open to the
    // player yet.
    if (!role.CheckFuncOpen(OpenFunction.FUNC_PVP, true)) return
    this.close()
    const isAsked = role.getClientDataByNum(ClientData.WXUSERINFO, ASKED_PLATFORM)
    // A name that contains the newcomer text counts as a default name. Players with another name
    // go straight to the arena.
    if (isAsked || !role.GetRoleName().includes(GetLanguage(Texts.Newcomer))) {
      uiMgr.openView("PvpMainView")
      return
    }
    // The window is already closed when the answer arrives, so the callback uses none of its
    // nodes.
    PlatformUtil.getUserInfo((name, picture, isAllowed) => {
      if (isAllowed) {
        const ks = [
          { k: PlayerAttr.ROLE_ATTR_HEAD_URL, s: picture },
          { k: PlayerAttr.ROLE_ATTR_NAME, s: name },
        ]
        ISN("RoleControl").send_3_22({ kv: [], ks })
        ISN("RoleControl").send_3_29(ClientData.WXUSERINFO, ClientDataUpdate.SetKey, ASKED_PLATFORM, "1")
      }
      // Runs after a refusal too, so the answer doesn't decide whether the player reaches the
      // arena.
      uiMgr.openView("PvpMainView")
    })
  }

  #startTutorial(): void {
    if (ISN("RoleDataCache").getClientDataByNum(ClientData.Equip, GUIDE)) return
    // Stored before the guide is shown, so closing the window halfway through doesn't bring the
    // guide back next time.
    ISN("RoleControl").send_3_29(ClientData.Equip, ClientDataUpdate.SetKey, GUIDE, "1")
    // Pairs each band with its text: bands 1, 2 and 3 use the text ids 200720, 200721 and 200722.
    this.#guide.show(...[1, 2, 3].map(band => [this.need(`band${band}`), GetLanguage(200719 + band)] as const))
  }
}
