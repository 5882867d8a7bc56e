import type { Component, ComponentClass } from "../../engine/Component"
import type { Node } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"
import type { UIList } from "./UIList"

/**
 * A row of a list. A screen writes a class for each kind:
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
 *     }
 */
export abstract class ListItem<Data = unknown, View extends BaseView = BaseView> {
  node!: Node
  /** The screen that owns the list, and the row's pictures and models. */
  view!: View
  list!: UIList
  data!: Data
  /** The place of `data` among the data. */
  index = 0
  /** Its place in the list; in an endless one the data come again and again. */
  listId = -1
  selected = false
  /** Its node's own length counts, also when it changes. Set it in the class. */
  adaptiveSize = false
  /** Which of the list's fillings it shows. */
  filling = 0

  /** Once a node: find children, wire taps. */
  onInit(): void {}
  /** What a row is about: when that changes under a quick finger, its taps were meant for the row before. */
  subjectOf(data: Data): unknown {
    return idOf(data)
  }
  /** Each time it is to show something. */
  onRender(_data: Data, _index: number): void {}
  /** In a list with a `selectedMode`: after `onRender`, and when it is chosen or no longer is. */
  onSelected(_selected: boolean): void {}
  /** A tap on it has counted; only lists with a `selectedMode` tell. */
  onItemClick(): void {}

  init(list: UIList, node: Node, view: View): void {
    this.list = list
    this.node = node
    this.view = view
    this.onInit()
  }

  /** A node of the row, or its component. */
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

/** The id of a record, whose other fields may change; what has none is always the same. */
function idOf(data: unknown): unknown {
  if (typeof data !== "object" || !data) return data
  for (const name in data) if (/(^|_)u?id$/.test(name)) return data[name as keyof typeof data]
  return undefined
}
