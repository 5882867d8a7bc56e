import { Texts } from "../../../../build/generated/texts"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Clip } from "../../../engine/components/Clip"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Toggle } from "../../../engine/components/Toggle"
import { type Node, NodeEvent } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { need } from "../../../ui/view/need"
import { heroKey } from "../heroKey"
import { type BoxResult, type BoxTipArgs, TYPE_CANCEL, TYPE_CLOSE, TYPE_YES } from "./BoxTipDefine"

/** Texts higher than this scroll. */
const MAX_TEXT = 200
const MIN_TEXT = 110
/** Height of the dialog without its text. */
const FRAME = 234
/** Height of the line with the toggle. */
const TOGGLE = 68

/** Shows one question at a time. One more can wait, until a later one replaces it. */
export class ConfirmBox {
  #current: BoxTipArgs | null = null
  #next: BoxTipArgs | null = null
  readonly #dialog: Node
  readonly #short: RichText
  readonly #scroll: ScrollView
  readonly #long: RichText
  readonly #toggle: Toggle

  constructor(readonly node: Node) {
    this.#dialog = need(node, "dialog")
    this.#short = need(this.#dialog, "txtShort", RichText)
    this.#scroll = need(this.#dialog, "scroll", ScrollView)
    this.#long = need(this.#dialog, "scroll/view/content/txtLong", RichText)
    this.#toggle = need(this.#dialog, "todayTog", Toggle)
    this.#onTap(this.#find("buttons/btnEnsure"), () => this.#confirm())
    this.#onTap(this.#find("buttons/btnCancel"), () => this.close(this.#current?.exchange ? TYPE_YES : TYPE_CANCEL))
    need(node, "imgMask").on(NodeEvent.Click, () => {
      if (!this.#current?.notMaskClick) this.close(TYPE_CLOSE)
    })
  }

  ask(box: BoxTipArgs): void {
    if (this.#current && (this.#current.tip ?? "") !== (box.tip ?? "")) this.#next = box
    else this.#show(box)
  }

  close(result: BoxResult): void {
    const closed = this.#current
    if (!closed) return
    const next = this.#next
    const skipToday = !!closed.todayTog && this.#toggle.isOn
    this.#current = next
    this.#next = null
    // A question from the callback must find the waiting box as the current one, or none.
    if (!next) this.node.active = false
    try {
      closed.func?.(result)
    } finally {
      if (result === TYPE_YES && skipToday) StorageUtil.set(keyOf(closed.todayTog!), today())
      if (next && this.#current === next) this.#show(next)
    }
  }

  /**
   * Closes a question as a tap outside the box does, and drops a waiting one. Notices stay. If `tip` is set, other
   * questions stay, too.
   */
  dismiss(tip?: string): void {
    const ends = (box: BoxTipArgs | null) => !!box && isDismissible(box) && (tip === undefined || box.tip === tip)
    if (ends(this.#next)) this.#next = null
    if (ends(this.#current)) this.close(TYPE_CLOSE)
  }

  #confirm(): void {
    this.close(this.#current?.exchange ? TYPE_CANCEL : TYPE_YES)
  }

  #show(box: BoxTipArgs): void {
    this.#current = box
    const { tip = "", todayTog, btnCnt = 2, horizontalAlign = "center" } = box
    this.#toggle.isOn = false
    if (todayTog && StorageUtil.get(keyOf(todayTog), false) === today()) {
      this.#confirm()
      return
    }
    need(this.#dialog, "imgTitle/txtTitle", Label).text = box.title || GetLanguage(Texts.Notice)
    this.#setButton("btnEnsure", btnCnt >= 1, box.ensure || GetLanguage(Texts.Confirm))
    this.#setButton("btnCancel", btnCnt === 2, box.cancel || GetLanguage(Texts.Cancel))
    this.#toggle.node.active = !!todayTog
    this.#setText(tip, horizontalAlign)
    // A quick tap on what was there before must not answer the question.
    quickTaps.markChanged(this.node)
    if (this.node.active) return
    this.node.active = true
    this.#dialog.get(Clip)!.play()
  }

  /** Sets the text, and adapts the dialog's height to it. */
  #setText(tip: string, align: "left" | "center" | "right"): void {
    for (const text of [this.#short, this.#long]) {
      text.horizontalAlign = align
      text.text = tip
    }
    const { height } = this.#short.node
    const isLong = height > MAX_TEXT
    this.#short.node.active = !isLong
    this.#scroll.node.active = isLong
    this.#scroll.content!.height = height
    this.#scroll.scrollToTop()
    const room = isLong ? this.#scroll.node.height : Math.max(height, MIN_TEXT)
    this.#dialog.height = FRAME + room + (this.#toggle.node.active ? TOGGLE : 0)
    this.#short.node.y = this.#dialog.height / 2 - 106 - (room - height) / 2
  }

  #setButton(name: string, shown: boolean, text: string): void {
    const button = this.#find(`buttons/${name}`)
    button.active = shown
    need(button, "Label", Label).text = text
  }

  #find(path: string): Node {
    return need(this.#dialog, path)
  }

  #onTap(node: Node, answer: () => void): void {
    node.on(NodeEvent.Click, () => {
      audioMgr.playSound("common_tap")
      answer()
    })
  }
}

/** Boxes with one button are notices. Closing those of a mini game would restart it. */
function isDismissible({ func, btnCnt = 2, notMaskClick }: BoxTipArgs): boolean {
  return !!func && btnCnt === 2 && !notMaskClick
}

/** The storage key of the option "Not again today", which is separate for each role. */
const keyOf = (name: string) => heroKey(`${name}_`)

function today(): string {
  return TimeUtil.formatDate(TimeUtil.DeviceDate(TimeUtil.serverTime * 1000), "MMdd")
}
