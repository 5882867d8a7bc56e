import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { RANKING_RUSH_ICON, WAR_ICON } from "./MainDefine"

/** The event icons beside the fight, sorted by the `order` column of the table Mainicon. */
export class EventIcons {
  readonly #template: Node
  readonly #icons = new Map<number, Node>()
  #folded: readonly number[] = []

  constructor(
    readonly view: BaseView,
    readonly root: Node,
  ) {
    this.#template = need(root, "icon")
    this.#template.removeFromParent()
  }

  /** The icon ids of all events in this column, hidden ones included, sorted by `order`. */
  get shown(): number[] {
    return [...this.#icons.keys()].sort((a, b) => orderOf(a) - orderOf(b))
  }

  /** Hides these icons and shows all others. */
  hide(icons: readonly number[]): void {
    this.#folded = icons
    for (const [id, node] of this.#icons) node.active = !icons.includes(id)
  }

  listen(): void {
    for (const event of ["MAIN_ADD_ICON", "MAIN_REMOVE_ICON", "MAIN_SET_ICON"] as const)
      this.view.addEvent(CommonEventDefine[event], () => this.update())
    this.view.every(1, () => this.#showTimes())
  }

  update(): void {
    const rows = [...ISN("MainViewModel").icons.keys()]
      .filter(id => id !== RANKING_RUSH_ICON && id !== WAR_ICON)
      .flatMap(id => configMainicon.getDataByKey(id) ?? [])
      .filter(row => row.hide_mainview !== 1)
      .sort((a, b) => a.order - b.order)
    for (const [id, node] of this.#icons) {
      if (rows.some(row => row.id === id)) continue
      this.view.removeRedPoint(redOfIcon(id))
      node.destroy()
      this.#icons.delete(id)
    }
    for (const row of rows) {
      const node = this.#icons.get(row.id) ?? this.#add(row.id)
      node.siblingIndex = -1
      this.view.loadIcon(need(node, "imgIcon", Sprite), "main", row.icon)
      need(node, "txtName", Label).text = row.hide_name === 1 ? "" : row.name
    }
    this.#showTimes()
  }

  #add(id: number): Node {
    const node = cloneNode(this.#template)
    node.name = `icon${id}`
    node.active = !this.#folded.includes(id)
    this.root.addChild(node)
    this.#icons.set(id, node)
    this.view.onClick(node, () => ISN("MainViewModel").openEvent(id))
    this.view.addRedPoint(redOfIcon(id), node, { x: 28, y: 25 })
    return node
  }

  #showTimes(): void {
    for (const [id, node] of this.#icons) showTime(node, timeOfIcon(id))
  }
}

/** Sets the text of a `TimePill`, or hides it if the text is empty. */
export function showTime(node: Node, text: string): void {
  need(node, "time").active = !!text
  need(node, "time/txtTime", Label).text = text
}

/** The time until an event ends, or until an announced event begins; "" if its icon shows no time. */
function timeOfIcon(id: number): string {
  const info = ISN("MainViewModel").icons.get(id)
  const isShown = !!info?.endsAt && configMainicon.getDataByKey(id)?.hide_time !== 1
  const left = isShown ? timeUntil(info.endsAt) : ""
  return left && info?.isPre ? textWith(Texts.InTime, left) : left
}

/** Shows an event in a `sheetItem`. */
export function showEvent(view: BaseView, node: Node, id: number): void {
  const row = configMainicon.getDataByKey(id)
  view.loadIcon(need(node, "imgIcon", Sprite), "main", row?.icon ?? "")
  need(node, "txtName", Label).text = row?.name ?? ""
  showTime(node, timeOfIcon(id))
  need(node, "dot").active = ISN("RedPointMgr").getTotal(redOfIcon(id)) > 0
}

/** Compares two events by their end. Announced events and events without an end come last. */
export function byEnd(a: number, b: number): number {
  const [first, second] = [a, b].map(id => {
    const info = ISN("MainViewModel").icons.get(id)
    return info?.endsAt && !info.isPre ? info.endsAt : Number.MAX_SAFE_INTEGER
  })
  return first! - second!
}

/** Events that are listed in `ActivityOpenListView` instead of having an icon beside the fight. */
export function carnivalEvents(): number[] {
  return [...ISN("MainViewModel").icons.keys()]
    .filter(id => id !== RANKING_RUSH_ICON && id !== WAR_ICON && configMainicon.getDataByKey(id)?.hide_mainview === 1)
    .sort((a, b) => orderOf(a) - orderOf(b))
}

export function redOfIcon(id: number): string {
  return `MainIcon/${id}`
}

/** The time left until a moment in server seconds. */
export function timeUntil(moment: number): string {
  return TimeUtil.formatTimeStringForSecondSimply(moment - TimeUtil.serverTime)
}

function orderOf(id: number): number {
  return configMainicon.getDataByKey(id)?.order ?? 0
}
