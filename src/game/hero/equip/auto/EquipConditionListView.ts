/*
 * Shows the rows of one kind of condition next to the button that opened it. The kind, looked up
 * by `typeStr`, supplies the rows, labels, colours and locks, so this class has no case for a
 * particular kind. A tap on an unlocked row emits the value and closes the list; closing emits a
 * second event, by which the opener resets its arrow.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BasePopupView } from "../../../../ui/view/BasePopupView"
import { type ConditionChange, EquipEventDefine } from "../EquipDefine"
import { type ConditionArgs, colourOf, conditionKinds, numberOf } from "./conditionKinds"

const ROW = 52
/**
 * Added once to the height of all rows: 3 rows give 3 * 52 + 24 = 180, and a scrolling list stops
 * at 6 * 52 + 24 = 336.
 */
const PADDING = 24
const MIN_WIDTH = 316
/** The visible rows of a list that scrolls. */
const MAX_VISIBLE_ROWS = 6

class ConditionRow extends ListItem<ConditionChange["selectValue"], EquipConditionListView> {
  override onRender(value: ConditionChange["selectValue"]): void {
    const { args, kind } = this.view
    const number = numberOf(value)
    const name = this.need("txtName", Label)
    name.text = kind.label(number, args)
    name.color = colourOf(kind, number)
    // Compares the plain number, because `value` may be a pair of level and size.
    this.need("imgSelected").active = number === args.selectValue
    this.need("imgLock").active = kind.lockedUntil?.(value) !== undefined
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** A drop-down list. It emits the selected value and stores nothing. */
export class EquipConditionListView extends BasePopupView {
  declare openArgs: [args: ConditionArgs]
  args!: ConditionArgs
  #list!: UIList<ConditionRow>

  get kind() {
    return conditionKinds[this.args.typeStr]
  }

  override onInit(): void {
    this.#list = this.addList("view/scroll", ConditionRow, { atOnce: true })
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // Must precede the use of `kind` and the filling of the list, since both the getter and the
    // rows read `args`.
    this.args = this.openArgs[0]
    const rows = this.kind.rows(this.args)
    const visibleRows = this.kind.scrolls ? Math.min(rows.length, MAX_VISIBLE_ROWS) : rows.length
    this.need("view").setSize(Math.max(this.args.targetNode?.width ?? 0, MIN_WIDTH), visibleRows * ROW + PADDING)
    this.#list.touchEvent = !!this.kind.scrolls
    this.#list.datas = rows
    // The height may differ from the last opening.
    this.#list.scrollTo(0, 0)
    this.#place()
  }

  override onBeforeClose(): void {
    super.onBeforeClose()
    const { typeStr, listIdx = 0, idx = 0 } = this.args
    normalEvent.emit(EquipEventDefine.CONDITION_LIST_VIEW_CLOSE, { typeStr, listIdx, idx })
  }

  choose(selectValue: ConditionChange["selectValue"]): void {
    const level = this.kind.lockedUntil?.(selectValue)
    // A locked row only shows the level it needs. The list stays open for another choice.
    if (level !== undefined) {
      tip(Texts.FromBoxLevel, level)
      return
    }
    const { typeStr, listIdx = 0, idx = 0 } = this.args
    const change: ConditionChange = { typeStr, listIdx, idx, selectValue }
    // Emitted before `close`, so the opener has the new value before it hears that the list has
    // closed.
    normalEvent.emit(EquipEventDefine.AUTO_OPEN_CONDITION_CHANGE, change)
    this.close()
  }

  /** Places the list below the button, or above it with `onUp`. */
  #place(): void {
    const { targetNode: anchor, onUp } = this.args
    if (!anchor?.parent) return
    const list = this.need("view")
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    // Half of both heights, so that centred nodes touch at their edges: a button of 64 and a list
    // of 180 are 122 apart.
    const distance = (anchor.height + list.height) / 2
    list.setPosition(x, onUp ? y + distance : y - distance)
  }
}
