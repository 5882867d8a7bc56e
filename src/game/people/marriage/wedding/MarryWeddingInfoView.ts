import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { showError } from "../../../../ui/text/showError"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { showHead } from "../../../shared/widgets/heads"
import { coupleOf } from "../brides"
import { MarryDataCache } from "../MarryDataCache"
import { MarryEventDefine, WeddingStage } from "../MarryDefine"

const FULL = "#ea3232"

/** A wedding that is announced or runs: who marries, how long it takes, and the way in. */
export class MarryWeddingInfoView extends BaseView {
  readonly #cache = IS(MarryDataCache)
  #timer = 0

  override onInit(): void {
    this.onClick("buttons/btnHelp", () => uiMgr.openView("CommonScrollTipsView", GetLanguage(Texts.MatchmakerRules)))
    this.onClick("buttons/btnEnter", () => ISN("MarryControl").send_marry_scene_status_c2s())
    this.onClick("buttons/btnCancel", () => {
      this.close()
      uiMgr.close("MarryMapSceneView")
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_PARTY_INFO, this.#show)
    this.addEvent(MarryEventDefine.MARRY_IS_CAN_ENTER, this.#enter)
  }

  override onAfterOpen(): void {
    ISN("MarryControl").send_marry_party_info_c2s()
    this.#show()
  }

  override onBeforeClose(): void {
    this.removeTimer(this.#timer)
    this.#timer = 0
  }

  #show(): void {
    this.removeTimer(this.#timer)
    const party = this.#cache.GetMarryStateInfo()
    if (!party?.stage) {
      // The wedding that it told of is over.
      if (this.#timer) this.close()
      return
    }
    const isSoon = party.stage === WeddingStage.previewStart
    const isMixed = this.#cache.GetMarrySexType() === 1
    this.need("imgTitle/txtTitle", Label).text = GetLanguage_UI(isMixed ? Texts.WeddingKind : Texts.FeastKind)
    this.need("buttons/btnEnter/Label", Label).text = GetLanguage(isMixed ? Texts.ToTheWedding : Texts.ToTheFeast)
    this.need("buttons/btnHelp").active = this.need("time/txtSoon").active = isSoon
    this.need("time/txtNow").active = !isSoon
    this.#countDown(party.stage_time)
    for (const [i, { name, head }] of coupleOf(party.bride_list).entries()) {
      const side = `couple/${i ? "right" : "left"}`
      showHead(this, this.need(`${side}/head`), head)
      this.need(`${side}/txtName`, Label).text = name
    }
    const most = configMarry.getDataByKey(party.party_type)?.num_max ?? 0
    const count = party.guest_num >= most ? `<color=${FULL}>${party.guest_num}</color>` : party.guest_num
    this.need("txtGuests", RichText).text = `<b>${StringUtil.formatStr(GetLanguage(Texts.Guests), count, most)}</b>`
  }

  #countDown(end: number): void {
    const show = () => {
      const left = Math.max(0, end - TimeUtil.serverTime)
      this.need("time/txtTime", Label).text = TimeUtil.getTimeLeft(left) ?? ""
    }
    show()
    this.#timer = this.addTimer(1, Math.max(1, Math.ceil(end - TimeUtil.serverTime)), show)
  }

  /** Whoever isn't invited pays; the server takes it at the door. */
  #enter({ code }: Messages["marry.marry_scene_status_s2c"]): void {
    const party = this.#cache.GetMarryStateInfo()
    if (!party) return
    if (code) {
      showError(code)
      return
    }
    const goIn = () => {
      uiMgr.openView("MarryMapSceneView")
      this.close()
    }
    if (party.invitationCard === 1) {
      goIn()
      return
    }
    const price = configMarry.getDataByKey(party.party_type)?.enter_spend[0]?.[1] ?? 0
    confirm(StringUtil.formatStr(GetLanguage(Texts.PayToEnterWedding), price), goIn, {
      title: GetLanguage(Texts.PleaseNote),
      btnCnt: 1,
      horizontalAlign: "left",
    })
  }
}
