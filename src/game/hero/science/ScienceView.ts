/*
 * Runs the research screen. `onInit` builds the tree once from the cached layout, and each opening
 * selects the recommended science and scrolls to it. From then on, taps and server updates go
 * through `#show`, which redraws the tree, the selected science and the running research from the
 * model. Changes to the player's goods refresh only the resources and the cost. A tap on the
 * button sends a request, and the screen changes when the server's update arrives.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { getOrAdd } from "../../../base/getOrAdd"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ADS_TYPE } from "../../../config/contract/ads"
import { HelpType } from "../../../config/contract/guild"
import { RESEARCH_TREE } from "../../../config/contract/science"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { cloneNode } from "../../../engine/Prefab"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { coloured } from "../../shared/colours"
import { NotificationKind, requestNotifications } from "../../shared/hurry/requestNotifications"
import { HOURGLASS, SpeedUp } from "../../shared/hurry/SpeedUp"
import { firstOf, owned, showOutlinedPrice } from "../../shared/prices"
import { unlockText } from "../../shared/unlockText"
import { ResItems } from "../../shared/widgets/ResItems"
import { BagEventDefine } from "../bag/BagDefine"
import { RoleEventDefine } from "../role/RoleDefine"
import { RowItem } from "./RowItem"
import { ScienceEventDefine } from "./ScienceDefine"
import { ScienceItem, unmetOf } from "./ScienceItem"
import type { ScienceEntry } from "./treeLayout"

/** Height of a row. */
const ROW = 190
/** Distance from the top to which the selected science is scrolled. */
const FROM_TOP = 306.7445
/**
 * Space above the first row, equal to the `top` of the row template in the prefab.
 */
const EDGE = 10
/**
 * The panel's dot has a key of its own, because the panel shows changing sciences while a dot in
 * the tree belongs to one science.
 */
const SELECTED_DOT = "scienceSelect"

/** Shows the research tree, the selected science, and the remaining time of a running research. */
export class ScienceView extends BaseView {
  override fullScreen = true
  readonly #model = ISN("ScienceModel")
  readonly #rows: RowItem[] = []
  /**
   * This and the next two fields are set in `onInit` and can't be used before it.
   */
  #selected!: ScienceItem
  #resources!: ResItems
  #speedUp!: SpeedUp
  #selectedId = 0
  /**
   * Currency and price of the selected science's next level, stored by `#showSelected` for
   * `#showCost` and `#research`. Both are 0 if the science is locked or fully researched.
   */
  #currency = 0
  #price = 0

  override onInit(): void {
    this.#resources = new ResItems(this)
    this.#resources.init(
      [ConfigGlobal.mine_ore, HOURGLASS].map((id, i) => ({
        id,
        jump: () => ISN("BagModel").OpenItemTips(id, this.#resources.txtNums[i]!.node),
      })),
    )
    this.#buildTree()
    this.#selected = new ScienceItem(this, this.need("panel/item"))
    this.addRedPoint(SELECTED_DOT, this.need("panel/item"), { x: 46, y: 48 }, RedPointType.Dot)
    this.#speedUp = new SpeedUp(this, this.need("panel/running"), {
      type: HelpType.Science,
      ad: ADS_TYPE.AD_SCIENCE_1,
      question: Texts.FinishForDiamonds,
      dayKey: "acc_diamond_science",
      // Functions, not values: each server update puts a new tree object in the cache, so a value
      // read here would go stale.
      part: () => this.#tree?.type ?? RESEARCH_TREE,
      endTime: () => this.#tree?.etime ?? 0,
    })
    this.onClick("panel/idle/research/btnResearch", () => this.#research())
  }

  override registerUpdateHandler(): void {
    this.#speedUp.listen()
    // Item updates need no listener, since a tree update follows them and redraws everything.
    this.addEvent(ScienceEventDefine.SCIENCE_TREE_UPDATE, type => type === RESEARCH_TREE && this.#show())
    // Goods don't affect levels or conditions, so the tree needn't be redrawn.
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#resources.update()
      this.#showCost()
    })
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#showCost)
  }

  override onAfterOpen(): void {
    this.#speedUp.open()
    this.#resources.update()
    const entry = this.#model.getRecommondScienceByType(RESEARCH_TREE)
    this.#selectedId = entry?.id ?? 0
    this.#show()
    // The first row's offset is negative (10 - 306.7445), which `#scrollTo` turns into 0.
    this.#scrollTo(EDGE + ROW * ((entry?.index ?? 1) - 1) - FROM_TOP)
  }

  /**
   * Undefined until the server has sent the tree's state.
   */
  get #tree() {
    return this.#model.getScienceTreeByType(RESEARCH_TREE)
  }

  #buildTree(): void {
    const byRow = new Map<number, ScienceEntry[]>()
    for (const entry of this.#model.getCacheScienceList(RESEARCH_TREE)?.values() ?? []) {
      getOrAdd(byRow, entry.index, () => []).push(entry)
    }
    const content = this.need("tree/view/content")
    const template = this.need("tree/view/content/row")
    for (const index of [...byRow.keys()].sort((a, b) => a - b)) {
      const node = cloneNode(template)
      node.name = `row${index}`
      node.active = true
      // y grows upwards, so row 3 lies 380 below the template.
      node.y = template.y - ROW * (index - 1)
      content.addChild(node)
      // The last row gets an empty list, as nothing follows it.
      const row = new RowItem(this, node, byRow.get(index)!, byRow.get(index + 1) ?? [])
      for (const item of row.items) this.onClick(item.node, () => this.#select(item.scienceId))
      this.#rows.push(row)
    }
  }

  /** Scrolls so that a whole row is at the top. Extends the tree below its last row if necessary. */
  #scrollTo(offset: number): void {
    const height = ROW * this.#rows.length + EDGE
    const visible = this.need("tree/view").height
    // Row 6 gives the offset 10 + 950 - 306.7445 = 653.2555, which rounds to 3 rows, so y is 570.
    // The second term limits this at the end of the tree: 9 rows are 1720 high, and with 800
    // visible, at most 5 rows can be scrolled past.
    const rows = Math.min(Math.round(offset / ROW), Math.ceil((height - visible) / ROW))
    const y = ROW * Math.max(0, rows)
    // In that example, 5 rows mean y = 950, and the content grows from 1720 to 1750 so that the
    // scroll view can reach it.
    this.need("tree/view/content").height = Math.max(height, y + visible)
    this.need("tree", ScrollView).scrollToOffset({ x: 0, y })
  }

  #select(scienceId: number): void {
    this.#selectedId = scienceId
    this.#show()
  }

  /**
   * The upper part of the panel describes the selected science, the lower part the running
   * research, which may be a different one.
   */
  #show(): void {
    for (const row of this.#rows) row.update(this.#selectedId)
    this.#showSelected()
    const doing = this.#tree?.doing ?? 0
    this.need("panel/idle").active = !doing
    this.need("panel/running").active = doing > 0
    if (!doing) return
    const name = configScience.getDataByKeys("id", doing, "level", 1)?.name ?? ""
    this.need("panel/running/txtWhat", RichText).text = GetLanguage_UI(Texts.Researching) + coloured(name, 0xffe44d)
    this.#speedUp.update()
  }

  #showSelected(): void {
    const id = this.#selectedId
    const level = this.#model.getScienceLevelByScienceId(id)
    const rowAt = (at: number) => configScience.getDataByKeys("id", id, "level", at)
    // At level 0 the effect of level 1 is shown as the current one. `target` is then the same row,
    // so `showsNext` requires a level above 0. At the top level, `target` is undefined.
    const current = rowAt(Math.max(level, 1))
    const target = rowAt(level + 1)
    // There is no row for id 0, which stands for no selection.
    if (!current) return
    // Must precede `update`, which reads the id. The panel's copy never shows the selection mark.
    this.#selected.scienceId = id
    this.#selected.update(false)
    this.need("panel/txtName", Label).text = current.name
    const unmet = unmetOf(id)
    const effectOf = ({ describe, desc_parm }: typeof current) => format(describe, ...desc_parm)
    const showsNext = !!target && level > 0 && !unmet.length
    this.need("panel/effects/txtNow", Label).text = effectOf(current)
    this.need("panel/effects/imgArrow").active = showsNext
    this.need("panel/effects/txtNext", Label).text = showsNext ? effectOf(target) : ""

    // Exactly one of the three parts below is visible: `imgTop` without a next level, `lock` with
    // unmet conditions, or else `research`.
    const canResearch = !!target && !unmet.length
    this.need("panel/idle/imgTop").active = !target
    this.need("panel/idle/lock").active = !!target && unmet.length > 0
    this.need("panel/idle/research").active = canResearch
    const condition = this.need("panel/idle/lock/txtLock", RichText)
    condition.text = unlockText(unmet.map(([other, needed]) => [configScience.getDataByKey(other)?.name ?? "", needed]))
    condition.node.y = condition.node.height / 2
    this.need("panel/time").active = canResearch
    this.need("panel/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(target?.time ?? 0)
    // Zeros clear the price of the science that was selected before.
    const [gtid, count] = canResearch ? firstOf(target.cost) : [0, 0]
    this.#currency = gtid
    this.#price = count
    this.#showCost()
  }

  #showCost(): void {
    if (this.#currency) showOutlinedPrice(this, this.need("panel/idle/research/price"), this.#currency, this.#price)
    this.need("panel/idle/research/btnResearch", Button).grey = owned(this.#currency) < this.#price
    // 0 while any research of this tree is running, even if the player could pay.
    const count = ISN("ScienceDataCache").getScienceRedPoint(this.#selectedId)
    ISN("RedPointMgr").changeValue(SELECTED_DOT, count)
  }

  #research(): void {
    const id = this.#selectedId
    // The button is greyed when the goods don't suffice but still reacts to taps, so the price is
    // checked again here.
    if (owned(this.#currency) < this.#price) {
      tip(Texts.TooLittleForResearch)
      return
    }
    // Asks for the level after the current one: at level 3, for level 4.
    ISN("ScienceControl").reqScienceResearch(id, this.#model.getScienceLevelByScienceId(id) + 1)
    requestNotifications(NotificationKind.Science)
  }
}
