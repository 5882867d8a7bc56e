import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { BundleReward } from "../../../config/contract/bundles"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { fitInto } from "../../shared/pictures/fitInto"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { type Bundle, PayEventDefine } from "../payment/PayDefine"
import { OfferView } from "./OfferView"

/** The value of `show` for bundles whose value is given in diamonds instead of per cent. */
const IN_DIAMONDS = 2
/** By bundle: a picture in the atlas "gift", and the variable part of the file name of the title's picture. */
const pictures: Readonly<Record<number, readonly [figure: string, title: string]>> = {
  10101: ["sc_IMG_maijiaxiu01", "wuqi"],
  10102: ["sc_IMG_maijiaxiu02", "toukui"],
  10103: ["sc_IMG_maijiaxiu03", "mianshi"],
}
/** The folder with pictures of texts, and the languages that have them. */
const TEXT_PICTURES = "icon_first_recharge"
const LANGUAGES: readonly string[] = ["en", "tr", "es", "pt", "de", "fr", "ru", "zh", "it"]
const fitText = fitInto(200, 90)

/** Shows the bundles of the first-purchase chain, one after another. */
export class PayRechargeRewardView extends OfferView {
  #effects: readonly number[] = []

  override registerUpdateHandler(): void {
    for (const event of [PayEventDefine.PAY_INFO_UPDATE, PayEventDefine.PAY_REWARD_UPDATE] as const)
      this.addEvent(event, this.#show)
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, this.#show)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#show()
  }

  protected override worthOf({ show, gem_value, ratio }: Bundle): string {
    if (show === IN_DIAMONDS) return String(gem_value)
    return textWith(Texts.WorthOfPrice, percent(Math.round(ratio * 1000)))
  }

  protected override pictureOf({ id, show }: Bundle) {
    const [picture] = (show !== IN_DIAMONDS && pictures[id]) || []
    return picture ? (["gift", picture, IconAseetType.UI_ATLAS] as const) : undefined
  }

  protected override timeText(): string {
    const left = (ISN("PayDataCache").GetPayRechargeGift()?.end_time ?? 0) - TimeUtil.serverTime
    if (left > 0) return TimeUtil.formatTimeStringForSecond(left)
    this.close()
    return ""
  }

  #show(): void {
    const info = ISN("PayDataCache").GetPayRechargeGift()
    if (!info) {
      this.close()
      return
    }
    const { payCfg, rewardState } = info
    const next = rewardState === BundleReward.Claimed && configPay_mall.getDataByKey(payCfg.next_id)
    const shown = next || payCfg
    this.need("show/gem").active = shown.show === IN_DIAMONDS
    const [first] = this.showBundle(shown)
    this.#showTextPictures(shown)
    for (const effect of this.#effects) this.removeUIEffect(effect)
    this.#effects = [
      ...(first ? [this.addUIEffect(CLAIMABLE_EFFECT, first.node, -1)] : []),
      ...(shown.pic_back ? [this.addUIEffect(`prefab/ui-effect/${shown.pic_back}`, this.need("show/effect"), -1)] : []),
    ]
  }

  /** Shows the title, the label and the caption as pictures in the player's language, if there are files for them. */
  #showTextPictures({ id, show }: Bundle): void {
    const current = MulLanguageUtil.GetGurLanuage()
    const language = LANGUAGES.includes(current) ? current : "en"
    const frames = { title: `${pictures[id]?.[1]}_biaoti`, label: "sc_biaoqian", caption: "sc_fubiaoti" }
    for (const [name, frame] of Object.entries(frames)) {
      const file = `${language}_${frame}`
      const hasFile = show !== IN_DIAMONDS && resourceMgr.hasFile(`ui/icon/${TEXT_PICTURES}/${file}`)
      const picture = this.need(`show/${name}`, Sprite)
      picture.node.active = hasFile
      if (hasFile) this.loadIcon(picture, TEXT_PICTURES, file, fitText, IconAseetType.ICON_SPRITE)
    }
    // The picture of the title replaces the description.
    if (this.need("show/title").active) this.need("txtDesc", Label).text = ""
  }
}
