import type { Component, ComponentClass } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"
import type { UIList } from "./UIList"

/**
 * The base class of list rows:
 *
 *     class MailRow extends ListItem<Mail, MailView> {
 *       title!: UILabel
 *       override onInit() {
 *         this.title = this.need("txtTitle", UILabel)
 *         this.onClick("btnClaim", () => this.view.claim(this.data))
 *       }
 *       override onRender(mail: Mail) {
 *         this.title.text = mail.title
 *       }
 *       override onTap() {
 *         uiMgr.openView("MailDetailView", this.data)
 *       }
 *     }
 */
export abstract class ListItem<Data = unknown, View extends BaseView = BaseView> {
  node!: Node
  /** The view that owns the list. */
  view!: View
  list!: UIList
  data!: Data
  /** The index of `data` in the list's `datas`. */
  index = 0
  /** The row's position in the list. It differs from `index` in cyclic lists, which repeat their data. */
  listId = -1
  selected = false
  /** Whether the list follows changes of the node's size. Set it in the subclass. */
  adaptiveSize = false
  /** The list's data version that the row shows. */
  version = 0

  /** Runs once per node. Find children and add click handlers here. */
  onInit(): void {}
  /**
   * Identifies what the row shows. A quick tap is ignored if that has just changed, because it was meant for the
   * previous content.
   */
  subjectOf(data: Data): unknown {
    return idOf(data)
  }
  /** Runs each time the row gets data. */
  onRender(_data: Data, _index: number): void {}
  /** Runs after `onRender`, and when the row is selected or deselected. Only in lists with a `selectedMode`. */
  onSelected(_selected: boolean): void {}
  /** Runs when the row is tapped. A row without it leaves taps to its ancestors. */
  onTap?(): void
  /** Runs after a tap has changed the selection. Only in lists with a `selectedMode`. */
  onItemClick(): void {}

  init(list: UIList, node: Node, view: View): void {
    this.list = list
    this.node = node
    this.view = view
    this.onInit()
    if (this.onTap) this.onClick(node, () => this.onTap!())
  }

  /** Returns a node of the row, or one of its components. Throws an error if it is missing. */
  need(path: string): Node
  need<T extends Component>(path: string, type: ComponentClass<T>): T
  need(path: string, type?: ComponentClass): Node | Component {
    return need(this.node, path, type)
  }

  onClick(target: string | Node, handler: () => void): void {
    this.view.onClick(typeof target === "string" ? this.need(target) : target, handler)
  }

  cacheReset(): void {
    this.node.removeFromParent()
  }

  cacheDestroy(): void {
    this.node.destroy()
  }
}

/** Returns the id field of a record; undefined if it has none. */
function idOf(data: unknown): unknown {
  if (typeof data !== "object" || !data) return data
  for (const name in data) if (/(^|_)u?id$/.test(name)) return data[name as keyof typeof data]
  return undefined
}
