/*
 * Shows the party held in `MarryDataCache` and leads the player into its hall. Opening requests
 * fresh data and draws what is cached, and the reply's event draws again. The enter button only
 * sends a request: the hall opens in `#enter` once the reply has no error code and, for players
 * without an invitation card, the price has been confirmed.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Gender } from "../../../../config/contract/gender"
import { WeddingStage } from "../../../../config/contract/marriage"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import { showError } from "../../../../ui/text/showError"
import { BaseView } from "../../../../ui/view/BaseView"
import { coloured } from "../../../shared/colours"
import { confirm } from "../../../shared/message/confirm"
import { showHead } from "../../../shared/widgets/heads"
import { coupleOf } from "../brides"
import { MarryEventDefine } from "../MarryDefine"

/** Colour of the guest number when the party is full. */
const FULL = 0xea3232
/** Outline colour of a man's name. */
const OUTLINE = 0xdf2253
/** Outline colour of a woman's name. */
const FEMALE_OUTLINE = 0x296c85

/** The current wedding party: the couple, a countdown, the number of guests, and a button that enters the hall. */
export class MarryWeddingInfoView extends BaseView {
  readonly #cache = ISN("MarryDataCache")
  /**
   * Handle of the running countdown, kept so that the next drawing can remove it.
   */
  #timer = 0

  override onInit(): void {
    this.onClick("buttons/btnHelp", () => uiMgr.openView("ParkingRuleTips", Texts.MatchmakerRules))
    this.onClick("buttons/btnEnter", () => ISN("MarryControl").send_marry_scene_status_c2s())
    // Leaving also closes the hall, in case this window was opened over it.
    this.onClick("buttons/btnCancel", () => {
      this.close()
      uiMgr.close("MarryMapSceneView")
    })
  }

  override registerUpdateHandler(): void {
    // The methods are passed unbound, and both use `this`, so they rely on `addEvent` to call them
    // on the view.
    this.addEvent(MarryEventDefine.MARRY_PARTY_INFO, this.#show)
    this.addEvent(MarryEventDefine.MARRY_IS_CAN_ENTER, this.#enter)
  }

  override onAfterOpen(): void {
    ISN("MarryControl").send_marry_party_info_c2s()
    this.#show()
  }

  #show(): void {
    // Drawing happens at least once per opening and again with each party update. Without this,
    // earlier countdowns would keep writing to the same label.
    this.removeTimer(this.#timer)
    const party = this.#cache.GetMarryStateInfo()
    // Without a party or with stage 0 there is nothing to count down to, and the window keeps its
    // current contents.
    if (!party?.stage) return
    const isSoon = party.stage === WeddingStage.previewStart
    const isMixed = this.#cache.GetMarrySexType() === 1
    this.need("imgTitle/txtTitle", Label).text = GetLanguage_UI(isMixed ? Texts.WeddingKind : Texts.FeastKind)
    this.need("buttons/btnEnter/Label", Label).text = GetLanguage(isMixed ? Texts.ToTheWedding : Texts.ToTheFeast)
    this.need("buttons/btnHelp").active = this.need("time/txtSoon").active = isSoon
    this.need("time/txtNow").active = !isSoon
    this.#countDown(party.stage_time)
    for (const [i, { name, head, gender }] of coupleOf(party.bride_list).entries()) {
      const side = `couple/${i ? "right" : "left"}`
      showHead(this, this.need(`${side}/head`), head)
      // A missing or zero gender gets the man's plate. The outline below follows the same rule, as
      // it only singles out `Gender.Female`.
      this.loadIcon(this.need(`${side}/plate`, Sprite), "marry_wedding", `jh_bg_name0${gender || Gender.Male}`)
      const label = this.need(`${side}/txtName`, Label)
      label.text = name
      label.outlineColor = gender === Gender.Female ? FEMALE_OUTLINE : OUTLINE
    }
    const most = configMarry.getDataByKey(party.party_type)?.num_max ?? 0
    // With a limit of 50, the 50th guest turns the number red, while 49 stays plain. A party type
    // without a configuration has the limit 0, so its number is red from the start.
    const count = party.guest_num >= most ? coloured(party.guest_num, FULL) : party.guest_num
    this.need("txtGuests", RichText).text = `<b>${textWith(Texts.Guests, count, most)}</b>`
  }

  #countDown(end: number): void {
    const show = () => {
      const left = Math.max(0, end - TimeUtil.serverTime)
      this.need("time/txtTime", Label).text = TimeUtil.getTimeLeft(left) ?? ""
    }
    show()
    // Rounding up lets the last run reach zero: with 12.4 seconds left there are 13 runs, and the
    // last one shows `Math.max(0, -0.6)`, which is 0. An end in the past still gives one run.
    this.#timer = this.addTimer(1, Math.max(1, Math.ceil(end - TimeUtil.serverTime)), show)
  }

  /** Handles the reply to the entry request. The server takes the price when a player without an invitation enters. */
  #enter({ code }: Messages["marry.marry_scene_status_s2c"]): void {
    const party = this.#cache.GetMarryStateInfo()
    if (!party) return
    if (code) {
      showError(code)
      return
    }
    // Shared by both ways in: directly with an invitation card, or after agreeing to the price.
    const goIn = () => {
      uiMgr.openView("MarryMapSceneView")
      this.close()
    }
    if (party.invitationCard === 1) {
      goIn()
      return
    }
    // The price is the second number of the first `enter_spend` entry, so `[[1, 500]]` gives 500.
    // Without an entry the question is still asked, with 0.
    const price = configMarry.getDataByKey(party.party_type)?.enter_spend[0]?.[1] ?? 0
    confirm(textWith(Texts.PayToEnterWedding, price), goIn, {
      title: GetLanguage(Texts.PleaseNote),
      horizontalAlign: "left",
    })
  }
}
