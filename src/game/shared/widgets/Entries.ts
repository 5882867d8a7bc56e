import type { Event } from "../../../base/event"
import type { Point } from "../../../base/V2"
import type { OpenFunction } from "../../../config/contract/functions"
import type { Node } from "../../../engine/Node"
import { RedPointType } from "../../../ui/red/RedPointType"
import type { BaseView } from "../../../ui/view/BaseView"
import type { Opening, ViewTaking } from "../../../ui/view/enterViews"
import { need } from "../../../ui/view/need"
import { RoleEventDefine } from "../../hero/role/RoleDefine"

/** A button that opens a feature. */
export interface Entry {
  /** The button's node. */
  readonly node: string
  /** The view that a tap opens, with its arguments if it takes any. */
  readonly view?: ViewTaking | Opening
  /** Runs on a tap instead of opening `view`. */
  readonly open?: () => void
  /** The function that must be open. */
  readonly function?: OpenFunction
  readonly shown?: () => boolean
  /** The path of the red dot, or several paths whose dots share one corner. */
  readonly red?: string | readonly string[]
  /** The red dot shows a number. */
  readonly counts?: true
  /** Position of the red dot from the button's middle. Default: the upper right corner. */
  readonly dot?: Readonly<Point>
  /** Further events on `normalEvent` that can change the result of `shown`. */
  readonly events?: readonly Event[]
}

/** Events that can open functions. The main screen may open before the role's data has arrived. */
const functionEvents = [RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, RoleEventDefine.ROLE_INFO_INIT]

/** A screen's buttons that open other features. Create it in `onInit`. */
export class Entries<E extends Entry = Entry> {
  readonly #buttons: [E, Node][]
  #folded: readonly string[] = []

  constructor(
    readonly view: BaseView,
    root: Node,
    entries: readonly E[],
    /** Also shows locked buttons, with their node `lock`. A tap on them shows what they need. */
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

  /** Call it in `registerUpdateHandler`. `onChange` runs when the set of visible buttons may have changed. */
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

  /** The available buttons, including folded ones. */
  get shown(): E[] {
    return this.#buttons.flatMap(([entry]) => (this.#isShown(entry) ? entry : []))
  }

  /** Names of buttons that are hidden for now, as in a collapsed menu. */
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

/** Does the same as a tap on the button. */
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

/** Returns the sum of a button's red dots, even while it is hidden. 0 if the player can't use the button. */
export function redCountOf(entry: Entry): number {
  if (!isOpen(entry) || !isWanted(entry)) return 0
  return redOf(entry).reduce((sum, path) => sum + ISN("RedPointMgr").getTotal(path), 0)
}
