/*
 * Shows what a side column has folded away, in up to three titled groups, and opens the item that
 * is tapped. `#show` runs on opening and then once a second: it reads the column, leaves out empty
 * groups, hands the others to the list and fits the panel to them. `GroupRow` draws a group and
 * calls back into the view's `show` and `choose`, which take a number for an event and anything
 * else for a button.
 */
import { Texts } from "../../../../build/generated/texts"
import { LabelUtil } from "../../../core/util/LabelUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { openEntry, redCountOf } from "../../shared/widgets/Entries"
import { byEnd, showEvent, showTime } from "./EventIcons"
import type { MainEntry } from "./mainEntries"
import type { Side, SideColumn } from "./SideColumn"

/** An item of the sheet: a button of the column, or the icon id of an event. */
type Item = MainEntry | number

interface Group {
  readonly title: Texts
  readonly items: readonly Item[]
}

/**
 * Has to match the grid in the prefab, where three cells of 140 fit into the width of 440.
 */
const COLUMNS = 3
/**
 * The height of a grid cell in the prefab. Both have to change together.
 */
const LINE = 148
const TITLE = 52
const GAP = 12
/** The margins above and below the groups together. */
const EDGES = 56
/** The height of the screen that the sheet always leaves free. */
const FREE_HEIGHT = 400
/** Height of the fold button above the sheet's lower edge, to match the button's place beside the fight. */
const FOLD = 628

class GroupRow extends ListItem<Group, MainSheetView> {
  override adaptiveSize = true
  #template!: Node
  #top = 0
  readonly #nodes: Node[] = []

  override onInit(): void {
    const items = this.need("items")
    // The part of a group that isn't grid: 208 - 148 = 60 in the prefab. It is measured here
    // because `onRender` changes the height later.
    this.#top = this.node.height - items.height
    this.#template = items.children[0]!
    this.#template.removeFromParent()
  }

  override onRender({ title, items }: Group): void {
    const label = this.need("txtTitle", Label)
    label.text = GetLanguage(title)
    const line = this.need("line")
    const { width } = this.node
    // The line takes the width that the title leaves: a title of 100 gives 440 - 100 - 32 = 308.
    // Its x is then 66, which puts its right end at the edge of the group.
    line.width = width - LabelUtil.measureSize(label).width - 32
    line.x = (width - line.width) / 2
    const holder = this.need("items")
    // Nodes are added when a group needs more of them and are kept afterwards. If a row goes from
    // five items to two, the last three are hidden.
    for (let i = this.#nodes.length; i < items.length; i++) {
      const node = cloneNode(this.#template)
      holder.addChild(node)
      this.#nodes.push(node)
      // The item is looked up at the time of the tap, since the row may show another group by
      // then.
      this.view.onClick(node, () => this.view.choose(this.data.items[i]!))
    }
    for (const [i, node] of this.#nodes.entries()) {
      const item = items[i]
      node.active = item !== undefined
      if (item !== undefined) this.view.show(node, item)
    }
    // Seven items need three lines, so the height is 60 + 3 * 148 = 504.
    this.node.height = this.#top + Math.ceil(items.length / COLUMNS) * LINE
  }

  override cacheDestroy(): void {
    // The template was taken out of the tree in `onInit`, so it isn't destroyed along with the
    // row's node.
    this.#template.destroy()
    super.cacheDestroy()
  }
}

/** A sheet with the buttons and events that don't fit beside the fight. A tap opens an item and closes the sheet. */
export class MainSheetView extends BaseView {
  declare openArgs: [side: Side]
  #list!: UIList<GroupRow>

  override onInit(): void {
    this.#list = this.addList("panel/scroll", GroupRow)
    this.closesOn("panel/btnFold")
  }

  override onAfterOpen(): void {
    const [side] = this.openArgs
    const isLeft = side === "left"
    const panel = this.need("panel")
    // Leaves 8 between the panel and the edge of the screen: a view 750 wide gives 375 - 238 - 8 =
    // 129.
    const edge = this.node.width / 2 - panel.width / 2 - 8
    panel.x = isLeft ? -edge : edge
    const fold = this.need("panel/btnFold")
    // Puts the button on the side of the panel that faces the middle of the screen.
    fold.x = (panel.width / 2 + 2) * (isLeft ? 1 : -1)
    need(fold, "arrow").setScale(isLeft ? -1 : 1, 1)
    this.#show()
    this.every(1, () => this.#show())
  }

  choose(item: Item): void {
    this.close()
    if (typeof item === "number") ISN("MainViewModel").openEvent(item)
    else openEntry(item)
  }

  show(node: Node, item: Item): void {
    if (typeof item === "number") {
      showEvent(this, node, item)
      return
    }
    // A button with a glyph gets its picture by look and glyph; for the others the column supplies
    // the frame.
    const icon = need(node, "imgIcon", Sprite)
    if (item.glyph) icon.picture = `kit/token-96/${item.look}/${item.glyph}`
    else icon.frame = this.#column.pictureOf(item)
    need(node, "txtName", Label).text = this.#column.nameOf(item)
    showTime(node, this.#column.timeOf(item))
    need(node, "dot").active = redCountOf(item) > 0
  }

  /**
   * Looked up on each use, and fails if `MainView` doesn't exist, so the sheet can only be used
   * along with it.
   */
  get #column(): SideColumn {
    return uiMgr.getView("MainView")!.columns[this.openArgs[0]]
  }

  #show(): void {
    const { entries, events } = this.#column.folded
    // The events are copied before sorting, because `sort` would reorder the column's own list.
    const groups: Group[] = [
      {
        title: this.openArgs[0] === "left" ? Texts.More : Texts.Today,
        items: entries.filter(({ isOffer }) => !isOffer),
      },
      { title: Texts.Events, items: [...events].sort(byEnd) },
      { title: Texts.Offers, items: entries.filter(({ isOffer }) => isOffer) },
    ]
    const shown = groups.filter(({ items }) => items.length)
    // The last item can disappear while the sheet is open, and the sheet then closes by itself.
    if (!shown.length) {
      this.close()
      return
    }
    this.#list.datas = shown
    // Lines are counted per group, since each group starts a new one. Groups of 4 and 2 items have
    // 2 + 1 = 3 lines, and the height becomes 56 + 2 * 64 + 3 * 148 = 628.
    const lines = shown.reduce((sum, { items }) => sum + Math.ceil(items.length / COLUMNS), 0)
    const height = EDGES + shown.length * (TITLE + GAP) + lines * LINE
    const panel = this.need("panel")
    // Groups that don't fit into the capped height are reached by scrolling.
    panel.height = Math.min(height, this.node.height - FREE_HEIGHT)
    // On a low panel the button stays 106 below the top: a height of 268 puts it at 162. From a
    // height of 734 on it stays at `FOLD`.
    this.need("panel/btnFold").y = Math.min(FOLD, panel.height - 106)
  }
}
