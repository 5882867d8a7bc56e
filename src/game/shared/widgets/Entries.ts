import type { Event } from "../../../base/event"
import type { Point } from "../../../base/V2"
import type { Node } from "../../../engine/Node"
import { RedPointType } from "../../../ui/red/RedPointType"
import type { BaseView } from "../../../ui/view/BaseView"
import type { Opening, ViewTaking } from "../../../ui/view/enterViews"
import { need } from "../../../ui/view/need"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import { RoleEventDefine } from "../../hero/role/RoleDefine"

/** A button that leads to a feature. */
export interface Entry {
  /** The button's node. */
  readonly node: string
  /** The screen that a tap opens, with its values where it takes some. */
  readonly view?: ViewTaking | Opening
  /** What a tap does, where that is more than to open the view. */
  readonly open?: () => void
  /** The function that has to be open. */
  readonly function?: OpenFunction
  readonly shown?: () => boolean
  /** The path of its red dot, or several that share its corner. */
  readonly red?: string | readonly string[]
  /** Its dot says how many things there are to do. */
  readonly counts?: true
  /** Where the dot is, from the button's middle; else at its corner. */
  readonly dot?: Readonly<Point>
  /** What else, on `normalEvent`, may change whether it shows. */
  readonly events?: readonly Event[]
}

/** After these other functions may be open. The main screen may stand before anything is known of the role. */
const functionEvents = [RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, RoleEventDefine.ROLE_INFO_INIT]

/** The buttons of a screen that lead to other features, each described by a row. Make it in `onInit`. */
export class Entries<E extends Entry = Entry> {
  readonly #buttons: [E, Node][]
  #folded: readonly string[] = []

  constructor(
    readonly view: BaseView,
    root: Node,
    entries: readonly E[],
    /** Closed ones are shown too, with the node `lock`, and a tap says what they wait for. */
    private readonly showClosed = false,
  ) {
    this.#buttons = entries.map(entry => [entry, need(root, entry.node)])
    for (const [entry, node] of this.#buttons) {
      view.onClick(node, () => openEntry(entry))
      const corner = entry.dot ?? { x: node.width / 2 - 8, y: node.height / 2 - 8 }
      const type = entry.counts ? RedPointType.Num : RedPointType.Dot
      for (const path of redOf(entry)) view.addRedPoint(path, node, corner, type)
    }
  }

  /** Listens while the view is open; call it in `registerUpdateHandler`. `onChange` hears that others may be shown now. */
  listen(onChange?: () => void): void {
    const events = new Set(this.#buttons.flatMap(([{ events = [] }]) => events))
    for (const event of functionEvents) {
      events.delete(event)
      this.view.addEvent(event, () => {
        this.update()
        onChange?.()
      })
    }
    for (const event of events)
      this.view.addEvent(event, () => {
        this.#updateFor(event)
        onChange?.()
      })
  }

  /** The buttons that the player may see, folded away or not. */
  get shown(): E[] {
    return this.#buttons.flatMap(([entry]) => (this.#isShown(entry) ? entry : []))
  }

  /** Names of buttons that are put away for now. */
  set folded(names: readonly string[]) {
    this.#folded = names
    this.update()
  }

  update(): void {
    for (const [entry, node] of this.#buttons) this.#show(entry, node)
  }

  #updateFor(event: Event): void {
    for (const [entry, node] of this.#buttons) if (entry.events?.includes(event)) this.#show(entry, node)
  }

  #show(entry: Entry, node: Node): void {
    node.active = this.#isShown(entry) && !this.#folded.includes(entry.node)
    const isReady = isOpen(entry)
    const lock = node.find("lock")
    if (lock) lock.active = !isReady
  }

  #isShown(entry: Entry): boolean {
    return (this.showClosed || isOpen(entry)) && isWanted(entry)
  }
}

/** Does what a tap on the button does. */
export function openEntry({ function: id, view, open }: Entry): void {
  if (id && !ISN("RoleDataCache").CheckFuncOpen(id, true)) return
  if (open) open()
  else if (view) uiMgr.openAs(view)
}

function isOpen({ function: id }: Entry): boolean {
  return !id || ISN("RoleDataCache").CheckFuncOpen(id)
}

function isWanted(entry: Entry): boolean {
  return entry.shown?.() ?? true
}

function redOf({ red = [] }: Entry): readonly string[] {
  return typeof red === "string" ? [red] : red
}

/** How much there is to do behind a button, also while nobody sees it; nothing behind one that the player can't use. */
export function redCountOf(entry: Entry): number {
  if (!isOpen(entry) || !isWanted(entry)) return 0
  return redOf(entry).reduce((sum, path) => sum + ISN("RedPointMgr").getTotal(path), 0)
}
