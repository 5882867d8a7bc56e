/*
 * Shows the state of the hunt from GuildWarDataCache and lets the player sign up or go to the
 * camp. #show redraws the page from the cache on opening, after a successful sign-up, and once a
 * second outside the countdown. #enter starts a countdown that ends with the request to enter and
 * closes the page. Both sides share #count: while it isn't 0, leaving and the refresh each second
 * do nothing.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ChapterType } from "../../../../battle/enums"
import { HuntSignUp, Stage } from "../../../../config/contract/hunt"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { showModeRules } from "../../../shared/message/showRules"
import { GuildBossEventDefine } from "../GuildBossDefine"

/**
 * Paths of nodes in the prefab, which must change together with it.
 */
const SIGN = "panel/buttons/btnSign"
const GO = "panel/buttons/btnEnter"
/** First number of the countdown before the player enters the camp. */
const COUNTDOWN = 5

/** The entry page of the hunt: its time, the sign-up and the button to the camp. */
export class MultiEnterView extends BaseView {
  override poolTime = 3000
  override fullScreen = true
  readonly #data = ISN("GuildWarDataCache")
  /** The countdown before entering. 0: it isn't running. */
  #count = 0

  override onInit(): void {
    this.onClick("btnHelp", () => showModeRules(ChapterType.Team20))
    this.onClick("panel/buttons/btnReward", () => uiMgr.openView("MultiRuleTips"))
    this.onClick(SIGN, () => {
      if (this.#data.is_join === HuntSignUp.SignedUp) tip(Texts.AlreadySignedUp)
      else ISN("GuildWarControl").reqGuildBossSignUp()
    })
    this.onClick(GO, () => this.#enter())
  }

  override leave(): void {
    if (!this.#count) this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildBossEventDefine.TYPE_GUILD_WAR_SINGUP_SUCCESS, () => {
      this.#show()
      // The box speaks of a reward, so it appears only if is_today is 1. Otherwise the redrawn
      // page is the only answer.
      if (this.#data.is_today === 1)
        ISN("MessageView").showBoxTip({
          title: GetLanguage(Texts.SignedUp),
          tip: GetLanguage(Texts.SignUpRewarded),
          btnCnt: 1,
        })
    })
  }

  override onAfterOpen(): void {
    // A finished countdown stops at 1, not at 0. Without the reset, a view that is opened again
    // would refuse to close or refresh.
    this.#count = 0
    this.need("title/txtTitle", Label).text = configChapter_type.getDataByKey(ChapterType.Team20)?.name ?? ""
    this.#show()
    // Updates of the stage, the level and the number of participants emit no event.
    this.every(1, () => {
      // During the countdown, #show would bring back the sign-up button and overwrite the number
      // on the other one.
      if (!this.#count) this.#show()
    })
  }

  #show(): void {
    const { stage, end_time, level, num, is_join, is_today } = this.#data
    const row = configLeague_gve_chapter.getDataByKey(level)
    this.need("stage/plate/txtLevel", Label).text = textWith(Texts.Level, level)
    this.showMonster(row?.bossModel ?? 0, this.need("stage/model"), 4.5)
    const isFighting = stage === Stage.Fight
    const when = TimeUtil.formatDate(TimeUtil.ServerDate(end_time * 1000), "MM/dd hh:mm")
    this.need("panel/when/txtTime", Label).text = `${when} ${TimeUtil.GetServerTimeZoneStr()}`
    this.need("panel/when").active = !isFighting
    this.need("panel/txtFight").active = isFighting
    this.need("panel/who/txtNum", Label).text = String(num)
    // The number of tokens is the second element of the first pair. It is 0 if the level has no
    // row or the row has no reward.
    const [, tokens = 0] = row?.reward_enroll[0] ?? []
    this.need("panel/share/txtTokens", Label).text = String(tokens)
    this.need("panel/share/imgReceived").active = is_today === 1
    this.need("panel/share/imgActive").active = is_today === 0

    const isIn = is_join === HuntSignUp.SignedUp
    const isLate = is_join === HuntSignUp.TooLate
    this.need(SIGN).active = true
    this.need(SIGN, Button).grey = isIn
    this.need(`${SIGN}/imgDone`).active = isIn
    // A player who is too late still sees the button, and a tap explains why in a tip. Signed-up
    // players see it once the sign-up stage is over.
    this.need(GO).active = isLate || (isIn && stage !== Stage.SignUp)
    this.need(`${GO}/Label`, Label).text = GetLanguage(isLate ? Texts.TooLate : Texts.JoinHunt)
  }

  #enter(): void {
    if (this.#data.is_join === HuntSignUp.TooLate) tip(Texts.JoinedTooLateForHunt)
    else if (!this.#count) {
      this.need(SIGN).active = false
      this.#count = COUNTDOWN
      this.#showCount()
      // The label starts at 5, and four ticks take #count to 4, 3, 2 and 1. The tick that reaches
      // 1 sends the request and closes the page.
      this.addTimer(1, COUNTDOWN - 1, () => {
        this.#count--
        this.#showCount()
        if (this.#count > 1) return
        ISN("GuildWarControl").reqGuildBossEnter()
        this.close()
      })
    }
  }

  #showCount(): void {
    this.need(`${GO}/Label`, Label).text = textWith(Texts.EnteringCampIn, this.#count)
  }
}
