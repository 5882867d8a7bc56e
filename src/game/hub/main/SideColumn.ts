import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { RedPointType } from "../../../ui/red/RedPointType"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { Entries, redCountOf } from "../../shared/widgets/Entries"
import { type EventIcons, redOfIcon } from "./EventIcons"
import { leftEntries, type MainEntry, rightEntries } from "./mainEntries"

/** From one button to the next. */
const STEP = 96
/** On a tall phone further ones would lie over the fight. */
const MOST = 4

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
 * The buttons at one side of the fight: a single column. What finds no place there, and what the lists of the fold name,
 * lies in a sheet (`MainSheetView`) that the fold button opens. Its dot stands for theirs.
 */
export class SideColumn {
  readonly entries: Entries<MainEntry>
  readonly #root: Node
  readonly #fold: Node
  /** A button that somebody is pointing at. */
  #pinned = ""
  /** For which the places were reckoned. */
  #height = 0
  /** The names of the buttons that could be shown at the last update. */
  #shown = ""
  /** What lies in the sheet now. */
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

  /** Keeps a button in the column for as long as somebody points at it; "" lets go. */
  set pinned(name: string) {
    if (name === this.#pinned) return
    this.#pinned = name
    this.update()
  }

  /** What stands below a button. */
  nameOf({ node }: MainEntry): string {
    return need(this.#root, `${node}/txtName`, Label).text
  }

  /** The text of a button's time pill, or "" if it has none. */
  timeOf({ node }: MainEntry): string {
    const label = this.#root.find(`${node}/time/txtTime`)
    return label ? need(label, "", Label).text : ""
  }

  /** The picture that the game has chosen for a button. */
  pictureOf({ node }: MainEntry): Sprite["frame"] {
    return need(this.#root, `${node}/imgIcon`, Sprite).frame
  }

  update(): void {
    this.#height = this.#root.height
    const { inSheet, function: fold } = sides[this.side]
    const canFold = ISN("RoleDataCache").CheckFuncOpen(fold)
    const shown = this.entries.shown
    this.#shown = namesOf(shown)
    // Calls that pass share the first place: the most urgent has it.
    const [call, ...calls] = shown.filter(({ passes }) => passes)
    const pinned = shown.find(({ node }) => node === this.#pinned)
    const lasting = shown.filter(({ node, passes }) => !passes && !inSheet.includes(node))
    const candidates = [...new Set([pinned, call, ...lasting].filter(entry => !!entry))]
    const events = this.icons?.shown ?? []
    const [lastingEvents, foldedEvents] = [events.filter(id => !foldsAway(id)), events.filter(foldsAway)]
    const places = Math.min(Math.max(Math.floor((this.#root.height + STEP / 4) / STEP), 1), MOST)
    const forEvents = canFold ? Math.min(lastingEvents.length, places - Number(!!pinned)) : lastingEvents.length
    // A button that is pointed at is sure to be there, but doesn't change places with others.
    const order = [call, ...shown]
    const inColumn = canFold
      ? candidates.slice(0, places - forEvents).sort((a, b) => order.indexOf(a) - order.indexOf(b))
      : shown
    this.folded = canFold
      ? {
          entries: [...calls, ...shown.filter(entry => !calls.includes(entry))].filter(
            entry => !inColumn.includes(entry),
          ),
          events: [...lastingEvents.slice(forEvents), ...foldedEvents],
        }
      : { entries: [], events: [] }
    this.icons?.fold(this.folded.events)
    this.entries.folded = this.folded.entries.map(({ node }) => node)
    for (const { node } of inColumn) this.#root.find(node)!.siblingIndex = -1
    this.#fold.active = this.folded.entries.length + this.folded.events.length > 0
  }

  /** Runs once a second, because the screen's height may have changed, or the time of a button may be over. */
  refresh(): void {
    if (this.#root.height !== this.#height || namesOf(this.entries.shown) !== this.#shown) this.update()
  }

  /** How many of the buttons in the sheet have a dot. */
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
