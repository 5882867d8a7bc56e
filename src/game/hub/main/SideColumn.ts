import { FixMath } from "../../../base/FixMath"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { OpenFunction } from "../../../config/contract/functions"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { RedPointType } from "../../../ui/red/RedPointType"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { Entries, redCountOf } from "../../shared/widgets/Entries"
import { type EventIcons, redOfIcon } from "./EventIcons"
import { leftEntries, type MainEntry, rightEntries } from "./mainEntries"

/** The distance from one button to the next. */
const STEP = 98
/** The maximum number of buttons. On tall phones more would fit, but cover the fight. */
const MAX_BUTTONS = 4

const sides = {
  left: {
    root: "btnRoot",
    fold: "foldLeft",
    entries: leftEntries,
    inSheet: ConfigGlobal.mainscene_left_iconlist_show,
    function: OpenFunction.FUNC_MAINVIEW_LEFT_ICONSTORAGE,
  },
  right: {
    root: "iconRoot",
    fold: "foldRight",
    entries: rightEntries,
    inSheet: ConfigGlobal.mainscene_right_iconlist_show,
    function: OpenFunction.FUNC_MAINVIEW_RIGHT_ICONSTORAGE,
  },
} as const

export type Side = keyof typeof sides

/**
 * The column of buttons at one side of the fight. Buttons that don't fit, and those listed in `inSheet`, are shown in
 * `MainSheetView`, which the fold button opens. The fold button's red dot counts theirs.
 */
export class SideColumn {
  readonly entries: Entries<MainEntry>
  readonly #root: Node
  readonly #fold: Node
  /** The name of the button that a guide points at, or "". */
  #pinned = ""
  /** The column's height at the last update. */
  #height = 0
  /** The names of the buttons that could be shown at the last update. */
  #shown = ""
  /** The buttons and events that are in the sheet. */
  folded: { readonly entries: readonly MainEntry[]; readonly events: readonly number[] } = { entries: [], events: [] }

  constructor(
    readonly view: BaseView,
    readonly side: Side,
    private readonly icons?: EventIcons,
  ) {
    const { root, fold, entries } = sides[side]
    this.#root = view.need(root)
    this.#fold = view.need(fold)
    this.entries = new Entries(view, this.#root, entries)
    view.addRedPoint(`MainFold/${side}`, this.#fold, { x: side === "left" ? 22 : -22, y: 26 }, RedPointType.Num)
    view.onClick(this.#fold, () => uiMgr.openView("MainSheetView", side))
  }

  listen(): void {
    this.entries.listen(() => this.update())
    const { MAIN_ADD_ICON, MAIN_REMOVE_ICON } = CommonEventDefine
    for (const event of [MAIN_ADD_ICON, MAIN_REMOVE_ICON]) this.view.addEvent(event, () => this.update())
  }

  /** Keeps a button in the column while a guide points at it. "" releases it. */
  set pinned(name: string) {
    if (name === this.#pinned) return
    this.#pinned = name
    this.update()
  }

  /** The text below a button. */
  nameOf({ node }: MainEntry): string {
    return need(this.#root, `${node}/txtName`, Label).text
  }

  /** The text of a button's time pill, or "" if it has none. */
  timeOf({ node }: MainEntry): string {
    return this.#root.find(`${node}/time/txtTime`)?.get(Label)?.text ?? ""
  }

  /** The picture that code has set for a button. */
  pictureOf({ node }: MainEntry): Sprite["frame"] {
    return need(this.#root, `${node}/imgIcon`, Sprite).frame
  }

  update(): void {
    this.#height = this.#root.height
    const { inSheet, function: fold } = sides[this.side]
    const canFold = ISN("RoleDataCache").CheckFuncOpen(fold)
    const shown = this.entries.shown
    this.#shown = namesOf(shown)
    // Temporary buttons share the first place.
    const [temporary, ...otherTemporary] = shown.filter(({ isTemporary }) => isTemporary)
    const pinned = shown.find(({ node }) => node === this.#pinned)
    const lasting = shown.filter(({ node, isTemporary }) => !isTemporary && !inSheet.includes(node))
    const candidates = [...new Set([pinned, temporary, ...lasting].filter(entry => !!entry))]
    const events = this.icons?.shown ?? []
    const [lastingEvents, foldedEvents] = [events.filter(id => !foldsAway(id)), events.filter(foldsAway)]
    const places = FixMath.clamp(Math.floor((this.#root.height + STEP / 4) / STEP), 1, MAX_BUTTONS)
    const forEvents = canFold ? Math.min(lastingEvents.length, places - Number(!!pinned)) : lastingEvents.length
    // The pinned button is always in the column, but keeps its order.
    const order = [temporary, ...shown]
    const inColumn = canFold
      ? candidates.slice(0, places - forEvents).sort((a, b) => order.indexOf(a) - order.indexOf(b))
      : shown
    this.folded = canFold
      ? {
          entries: [...new Set([...otherTemporary, ...shown])].filter(entry => !inColumn.includes(entry)),
          events: [...lastingEvents.slice(forEvents), ...foldedEvents],
        }
      : { entries: [], events: [] }
    this.icons?.hide(this.folded.events)
    this.entries.folded = this.folded.entries.map(({ node }) => node)
    for (const { node } of inColumn) need(this.#root, node).siblingIndex = -1
    this.#fold.active = this.folded.entries.length + this.folded.events.length > 0
  }

  /** Called once a second: updates the column if the screen's height or the list of available buttons has changed. */
  refresh(): void {
    if (this.#root.height !== this.#height || namesOf(this.entries.shown) !== this.#shown) this.update()
  }

  /** The number of buttons and events in the sheet that have a red dot. */
  get redsInSheet(): number {
    const { entries, events } = this.folded
    const red = ISN("RedPointMgr")
    return (
      entries.filter(entry => redCountOf(entry) > 0).length +
      events.filter(id => red.getTotal(redOfIcon(id)) > 0).length
    )
  }
}

function namesOf(entries: readonly MainEntry[]): string {
  return entries.map(({ node }) => node).join()
}

function foldsAway(id: number): boolean {
  return configMainicon.getDataByKey(id)?.right_button === 1
}
