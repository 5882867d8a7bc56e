/*
 * Lets the player edit the six delays of a tab on a copy. Opening copies the stored delays, a tap
 * on a row opens the shared list of choices, and the choice comes back as an event that changes
 * the copy and redraws the row. Only Confirm sends the copy, so Cancel leaves the stored delays as
 * they were.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { delayText } from "../../shared/loadouts/skills"
import { showRules } from "../../shared/message/showRules"
import { type ConditionChange, EquipEventDefine } from "../equip/EquipDefine"

/**
 * Rows count from 1 like the keys of the stored delays, while the copy counts from 0: row 3 is at
 * index 2.
 */
const ROWS = [1, 2, 3, 4, 5, 6]

/** Sets the delay before each skill's first use in a fight, for one tab. */
export class SkillDelayView extends BaseView {
  declare openArgs: [tab?: number]
  #tab = 1
  #delays: number[] = []

  override onInit(): void {
    for (const row of ROWS) {
      // Row 1 keeps the title of the prefab, so the numbers start one row later: row 2 shows 1 and
      // row 6 shows 5.
      if (row > 1) this.need(`rows/row${row}/txtTitle`, Label).text = format(GetLanguage_UI(Texts.PlaceNumber), row - 1)
      this.onClick(`rows/row${row}/btnDelay`, () => this.#pick(row))
    }
    this.closesOn("btnCancel")
    this.onClick("btnOk", () => {
      ISN("SkillControl").reqSetSkillDelay(this.#tab, this.#delays)
      this.close()
    })
    this.onClick("btnHelp", () => showRules(Texts.SkillDelayRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, this.#onPick)
    this.addEvent(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, this.#onListClose)
  }

  override onAfterOpen(): void {
    const [tab] = this.openArgs
    // A missing tab and tab 0 both stand for tab 1.
    this.#tab = tab || 1
    const stored = ISN("SkillDataCache").tabToInfo.get(this.#tab)?.delay_time_list ?? []
    // Looks delays up by key, not by position, and fills gaps with 0. If only slot 2 is stored,
    // with 1500, the copy is 0, 1500, 0, 0, 0, 0.
    this.#delays = ROWS.map(row => stored.find(({ k }) => k === row)?.v ?? 0)
    for (const row of ROWS) this.#show(row)
  }

  #show(row: number): void {
    const delay = this.#delays[row - 1]!
    this.need(`rows/row${row}/btnDelay/imgSign`, Sprite).picture =
      `kit/glyph-30/${delay ? "gold/stopwatch" : "go/sprint"}`
    this.need(`rows/row${row}/btnDelay/txtDelay`, Label).text = delayText(delay)
  }

  #pick(row: number): void {
    const targetNode = this.need(`rows/row${row}/btnDelay`)
    // The arrow stays turned while the list is open; #onListClose turns it back.
    need(targetNode, "imgArrow").angle = 180
    uiMgr.openView("EquipConditionListView", {
      typeStr: "delay",
      listIdx: row,
      targetNode,
      selectValue: this.#delays[row - 1]!,
    })
  }

  #onPick({ typeStr, listIdx, selectValue }: ConditionChange): void {
    // The list view's events carry a type, and those with another type than "delay" must not touch
    // the delays.
    if (typeStr !== "delay") return
    this.#delays[listIdx - 1] = Number(selectValue)
    this.#show(listIdx)
  }

  #onListClose({ typeStr, listIdx }: Omit<ConditionChange, "selectValue">): void {
    if (typeStr === "delay") this.need(`rows/row${listIdx}/btnDelay/imgArrow`).angle = 0
  }
}
