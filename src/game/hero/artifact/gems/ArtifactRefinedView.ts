import { Texts } from "../../../../../build/generated/texts"
import { GEM_SLOTS } from "../../../../config/contract/gems"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { showRules } from "../../../shared/message/showRules"
import { ArtifactEvent, GEM_RED } from "../ArtifactDefine"
import { gemAmount, showGemRing } from "./showGem"

/** Positions of the set's bonus without attributes and with all of them. */
const HIGHEST_SET = 116
const LOWEST_SET = -106
/** Height of a row of attributes. */
const ROW = 40
/** Number of gems that give the larger bonus of a set. */
const WHOLE_SET = 4

/** The sum of an attribute over all worn gems. */
class GemAttrItem extends ListItem<{ attr: number; value: number }> {
  override onRender({ attr, value }: { attr: number; value: number }): void {
    this.need("txtName", Label).text = configAttribute.getDataByKey(attr)?.name ?? ""
    this.need("txtValue", Label).text = `+${gemAmount(attr, value)}`
  }
}

/** The tab with the worn gems and the sums of their attributes. */
export class ArtifactRefinedView extends BaseSubView {
  override poolTime = 3000
  readonly #cache = ISN("ArtifactDataCache")
  #totals!: UIList<GemAttrItem>
  #lastTappedSlot?: number

  override onInit(): void {
    this.#totals = this.addList("info/totals", GemAttrItem, { atOnce: true })
    for (const slot of GEM_SLOTS) this.onClick(`show/ring/slot${slot}`, () => this.#open(slot))
    this.onClick("btnChange", () => uiMgr.openView("ArtifactGemView", this.#lastTappedSlot))
    this.onClick("show/btnHelp", () => showRules(Texts.GemRules, Texts.Note))
    this.addRedPoint(`${GEM_RED}/btnChange`, this.need("btnChange"), { x: 90, y: 30 })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    showGemRing(this, this.need("show/ring"))
    const sets = this.#cache.getStoneSuitInfo()
    this.need("info").active = sets.size > 0
    this.need("nothing").active = !sets.size
    const totals = this.#cache.getAllGemAttr()
    this.#totals.datas = totals
    // The bonus of the set follows the attributes, which are in two columns.
    this.need("info/txtSet").y = Math.max(LOWEST_SET, HIGHEST_SET - ROW * Math.ceil(totals.length / 2))
    const [whole] = [...sets].filter(([, worn]) => worn >= WHOLE_SET).sort(([a], [b]) => a - b)
    const desc = configArtifact_gemsets.getDataByKey(whole?.[0] ?? 0)?.bonus4_desc
    this.need("info/txtSet", RichText).text = desc ? `<b>${GetLanguage(Texts.FourOfTheSet)}: ${desc}</b>` : ""
  }

  #open(slot: number): void {
    this.#lastTappedSlot = slot
    const gem = this.#cache.gemIn(slot)
    if (gem) uiMgr.openView("ArtifactInfoTipsView", gem.id, this.need(`show/ring/slot${slot}`), 1)
    else uiMgr.openView("ArtifactGemView", slot)
  }
}
