/*
 * Shows a row of goods counts at the top of a view, one cell per configured entry. The constructor
 * takes the root's first child as the pattern for cells and empties the root; `init` then clones a
 * cell per entry, wires its tap and fills in the count from `BagModel`. `config` and `txtNums` run
 * in parallel, so an index means the same cell in both, and the update methods depend on that.
 */
import { ItemIdDefine } from "../../../config/contract/goods"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { Layout } from "../../../engine/components/Layout"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { PanelTabType } from "../../../ui/view/PanelTabType"

/** A goods id, or one with its own tap handler and plus sign. */
export type ResItem = number | { id: number; jump?: () => void; showAdd?: boolean }

/** The sections of the gem shop that sell gold and diamonds, by `gtid`. */
export const shopSections: Readonly<Record<number, number>> = { [ItemIdDefine.Gold]: 4, [ItemIdDefine.Diamond]: 0 }

/** The strip of currencies at the top of a view. The view calls `update` when counts may have changed. */
export class ResItems {
  readonly nodeResRoot: Node
  readonly nodeResTemplate: Node
  config: readonly ResItem[] = []
  txtNums: Label[] = []

  constructor(
    readonly view: BaseView,
    rootPath = "resRoot",
  ) {
    assert(view, "parentView != null")
    const root = view.node.find(rootPath)
    assert(root, `找不到resRootPath: [${rootPath}]`)
    assert(root.get(Layout), "nodeResRoot需要Layout组件")
    const [template] = root.children
    assert(template, "nodeResTemplate至少要有1个子节点")
    assert(template.find("imgIcon"), "nodeResTemplate要有imgIcon")
    assert(template.find("txtNum"), "nodeResTemplate要有txtNums")
    this.nodeResRoot = root
    this.nodeResTemplate = template
    // The template moves to the view's node, hidden, before the root is emptied, so that `init`
    // can still clone it.
    template.active = false
    view.node.addChild(template)
    this.nodeResRoot.removeAllChildren()
  }

  get node(): Node {
    return this.nodeResRoot
  }

  /**
   * Appends cells without removing earlier ones, so call it once per instance.
   */
  init(config: readonly ResItem[]): void {
    this.config = config
    this.txtNums = config.map(entry => {
      const node = cloneNode(this.nodeResTemplate)
      node.active = true
      this.nodeResRoot.addChild(node)
      const label = need(node, "txtNum", Label)
      const goods = configGoods.getDataByKey(idOf(entry))
      this.view.loadIcon(need(node, "imgIcon", Sprite), "icon_item", goods?.icon ?? "")
      this.view.onClick(node, tapOf(entry, label.node))
      const add = node.find("imgAdd")
      if (add) {
        // A plain id gets the plus sign if a shop section sells it or it has a price. An object
        // entry gets it only through `showAdd`, even for gold.
        add.active = typeof entry === "number" ? entry in shopSections || !!goods?.price.length : !!entry.showAdd
        // Without the plus sign the number ends nearer to the edge.
        if (!add.active) label.node.x += 18
      }
      return label
    })
    this.update()
  }

  update(): void {
    for (const index of this.config.keys()) this.updateIdx(index)
  }

  updateIdx(index: number): void {
    const count = ISN("BagModel").getGoodsCountByGoodsGtid(idOf(this.config[index]!))
    this.txtNums[index]!.text = StringUtil.GetNumString(count)
  }

  /**
   * Checks every entry, because an id may occur in several cells. An id that isn't in the strip
   * changes nothing.
   */
  updateGtid(gtid: number): void {
    for (const [index, entry] of this.config.entries()) if (idOf(entry) === gtid) this.updateIdx(index)
  }
}

function assert(found: unknown, problem: string): asserts found {
  if (!found) throw new Error(problem)
}

function idOf(entry: ResItem): number {
  return typeof entry === "number" ? entry : entry.id
}

/**
 * Picks the handler once, during `init`: the entry's own `jump`, then the gem shop for plain ids,
 * then the purchase view for goods with a price, and otherwise the tips.
 */
function tapOf(entry: ResItem, anchor: Node): () => void {
  if (typeof entry !== "number" && entry.jump) return entry.jump
  const id = idOf(entry)
  // `in` looks for the key: the section of diamonds is 0, which a truth test would reject.
  if (typeof entry === "number" && id in shopSections) {
    const { Main_Shop, Shop_Gem } = PanelTabType
    return () => ISN("MainViewModel").TryJumpToMainViewPanel(Main_Shop, Shop_Gem, [shopSections[id]])
  }
  return configGoods.getDataByKey(id)?.price.length
    ? () => uiMgr.openView("ItemBuyView", id)
    : () => ISN("BagModel").OpenItemTips(id, anchor)
}
