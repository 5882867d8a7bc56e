import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { StringUtil } from "../../../core/util/StringUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { RedPointType } from "../../../ui/red/RedPointType"
import { BaseView } from "../../../ui/view/BaseView"
import { firstOf, owned, showPrice, showPurse } from "../../shared/prices"
import { BagEventDefine } from "../bag/BagDefine"
import { WingDataCache } from "./WingDataCache"
import { TALENT_ITEM, WingColorIcon, WingEvent } from "./WingDefine"

type Talent = Row<"Back_talent">

const [MISSING, DONE] = [0xca1414, 0x00a100]
const DOT = "WingTalentUpgradeView/btnUpgrade"

/** One talent: what it gives, what it will give, and what stands in its way. */
export class WingTalentUpgradeView extends BaseView {
  declare openArgs: [id: number]
  override poolTime = 3000
  readonly #cache = IS(WingDataCache)
  #id = 0
  #canPay = false

  override onInit(): void {
    this.onClick("pay/btnUpgrade", () => this.#upgrade())
    this.addRedPoint(DOT, this.need("pay/btnUpgrade"), { x: 118, y: 26 }, RedPointType.Dot)
  }

  override registerUpdateHandler(): void {
    this.addEvent(WingEvent.TYPE_WING_TALENT_CHANGE, () => this.#show())
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, () => this.#show())
  }

  override onAfterOpen(): void {
    this.#id = this.openArgs[0]
    this.#show()
  }

  #show(): void {
    const id = this.#id
    const level = this.#cache.GetTalentInfo(id)
    const rowAt = (at: number) => configBack_talent.getDataByKeys("id", id, "level", at)
    const row = rowAt(Math.max(level, 1))
    const next = rowAt(level + 1)
    if (!row) {
      this.close()
      return
    }
    const top = configBack_talent.getDataListByKey(id)?.length ?? 0
    this.loadIcon(this.need("talent/imgBack", Sprite), "back", WingColorIcon[row.color_type] ?? "")
    this.loadIcon(this.need("talent/imgIcon", Sprite), "back", row.icon)
    this.need("talent/txtName", Label).text = row.name
    this.need("talent/txtLevel", Label).text = `LV.${level}/${top}`
    this.need("about/single").active = !next
    this.need("about/both").active = !!next
    this.need("about/single/txtDesc", RichText).text = textOf(row)
    this.need("about/both/txtNow", RichText).text = textOf(row, !level)
    this.need("about/both/txtNext", RichText).text = next ? textOf(next) : ""
    const unlock = this.need("pay/txtUnlock", Label)
    const isBarred = !!next && !level && !this.#cache.GetTalentIsActive(id)
    unlock.text = next ? (isBarred ? this.#barrierOf(row) : "") : GetLanguage(Texts.FullyGrown)
    unlock.color = next ? MISSING : DONE
    this.#showPrice(next, isBarred)
  }

  #showPrice(next: Talent | undefined, isBarred: boolean): void {
    const [, count] = firstOf(next?.cost)
    this.#canPay = owned(TALENT_ITEM) >= count
    this.need("pay/btnUpgrade").active = this.need("pay/price").active = !!next && !isBarred
    this.need("pay/btnUpgrade", Button).grey = !this.#canPay
    showPrice(this, this.need("pay/price"), TALENT_ITEM, count)
    showPurse(this, this.need("pay/purse"), TALENT_ITEM)
    ISN("RedPointMgr").changeValue(DOT, !!next && this.#canPay)
  }

  #barrierOf({ id, condition_1 }: Talent): string {
    if (!condition_1.length) return GetLanguage(Texts.FinishThread)
    if (!this.#cache.GetTalentlevIsFull(id)) return GetLanguage(Texts.ThreeMasterpieces)
    return StringUtil.formatStr(GetLanguage(Texts.TalentBefore), condition_1[0]![1])
  }

  #upgrade(): void {
    const row = configBack_talent.getDataByKey(this.#id)
    if (row && this.#canPay) ISN("WingControl").send_wing_talent_lev_up_c2s(row.job_type, this.#id)
  }
}

/** What a level gives; one that isn't learned gives nothing yet. */
function textOf({ describe, desc_parm }: Talent, isUnlearned = false): string {
  return StringUtil.formatStr(describe, ...desc_parm.map(value => (isUnlearned ? 0 : value)))
}
