/*
 * Shows the controls over the wedding hall and connects them with the scene in which the guests
 * walk. Party data stays in one cache: handlers read it again when an event arrives, and pass
 * changes of stage, question and boxes to the scene before they refresh the controls. A timer
 * keeps the countdowns current between events. In the other direction, the scene uses this view
 * for its timers and music, reports the number of guests, and asks `GetIsCanMove` before a tap on
 * the ground moves the player.
 */
import { Texts } from "../../../../../build/generated/texts"
import { Channel } from "../../../../config/contract/chat"
import { Gender } from "../../../../config/contract/gender"
import { PartyAction, WeddingStage } from "../../../../config/contract/marriage"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { BaseView } from "../../../../ui/view/BaseView"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { CommonEventDefine } from "../../../shared/CommonDefine"
import { coloured } from "../../../shared/colours"
import { confirm } from "../../../shared/message/confirm"
import { showHead } from "../../../shared/widgets/heads"
import { ViewType } from "../../chat/ChatDefine"
import { ChatLine } from "../../chat/public/ChatLine"
import { coupleOf } from "../brides"
import { MarryEventDefine } from "../MarryDefine"
import { MarryMapScene } from "./MarryMapScene"
import { Toast } from "./Toast"

/** Outline colour of a woman's name. */
const WOMAN = 0xd22f53
/** Outline colour of a man's name. */
const MAN = 0x296c85
/** Number of last seconds in which the toast button shows the remaining time. */
const HURRY = 60
/** Seconds for which the hint about rockets is shown. */
const GUIDED = 5
/** New boxes are announced while more than this number of seconds of their minute are left. */
const BOXES_NEW = 50

/** The wedding party: the hall, its state, and the actions of guests. */
export class MarryMapSceneView extends BaseView {
  override fullScreen = true
  /**
   * The player's own choice. The scene hides all names during the embrace and reads this field
   * afterwards to restore them.
   */
  isHideName = false
  mapScene!: MarryMapScene
  readonly #cache = ISN("MarryDataCache")
  #talk!: ChatLine
  #toast!: Toast
  /** Id of the wedding for which the hint about rockets was shown. */
  #guided = 0
  /**
   * Timer that hides the hint about rockets. It is removed at each stage event, so that an old
   * timer can't cut a newer hint short.
   */
  #guideTimer = 0
  /** Whether the player entered the hall before a party began, and hasn't been offered one since. */
  #awaitsParty = false

  override onInit(): void {
    this.mapScene = new MarryMapScene(this)
    // The channel is a function because the wedding id can appear or vanish while the view exists.
    this.#talk = new ChatLine(this, this.need("btnChatRoot"), {
      channel: () => (this.#cache.GetMarryStageInfo()?.wedding_id ? Channel.Marry : Channel.World),
    })
    this.#toast = new Toast(this, "toast")
    new Joystick(
      this,
      this.need("nodeHandle"),
      // Releasing the joystick must also stop a hero that can't be moved any more.
      offset => {
        if (this.GetIsCanMove() || this.mapScene.isSteered) this.mapScene.moveOwner(offset)
      },
      () => this.GetIsCanMove(),
    )
    this.onClick("party/facts/btnNames", () => this.#hideNames(!this.isHideName))
    this.onClick("btnAlbum", () => uiMgr.openView("MarryPhotoView"))
    this.onClick("party/facts/btnShot", () => this.mapScene.photograph())
    this.onClick("party/facts/hot", () => {
      const { fire_max = 0 } = this.#cache.GetMarryStageInfo() ?? {}
      const rules = textWith(Texts.RocketRules, fire_max)
      uiMgr.openView("DesTipsView", GetLanguage(Texts.HeatOfTheFeast), rules, this.need("party/facts/hot"))
    })
    this.onClick("buttons/btnFire", () =>
      uiMgr.openView("MarryFireUseTipsView", this.#cache.GetMarryStageInfo()?.fireNum ?? 0),
    )
    this.onClick("buttons/btnCheer", () => ISN("MarryControl").send_marry_party_action_c2s(PartyAction.Cheer))
  }

  /**
   * Asks for confirmation only if the entry was paid and the stage lies between `previewStart` and
   * `End`, both included. Without a stage record the view closes at once.
   */
  override leave(): void {
    const { isEnterMoney, stage = 0 } = this.#cache.GetMarryStageInfo() ?? {}
    if (!isEnterMoney || stage < WeddingStage.previewStart || stage > WeddingStage.End) {
      this.close()
      return
    }
    confirm(GetLanguage(Texts.LeavePaidParty), () => this.close())
  }

  override registerUpdateHandler(): void {
    this.#talk.listen()
    this.addEvent(MarryEventDefine.MARRY_SCENE_ENTER, () => {
      this.mapScene.open()
      // The server sends the current question only on request.
      if (this.#cache.GetMarryStageInfo()?.stage === WeddingStage.Question)
        ISN("MarryControl").send_marry_party_main_question_c2s()
    })
    this.addEvent(MarryEventDefine.MARRY_STAGE_STATE, () => {
      this.mapScene.UpdateMarryState()
      this.#showParty()
      this.#showRocketHint()
    })
    this.addEvent(MarryEventDefine.MARRY_PARTY_INFO, () => {
      this.#showParty()
      this.#offerParty()
    })
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => {
      // The stage may have changed while the connection was down. A closed hall has no stage, so
      // nothing is requested for it.
      if (this.mapScene.stage) ISN("MarryControl").send_marry_party_stage_c2s()
    })
    this.addEvent(MarryEventDefine.MARRY_FIRE_UPDATE, this.#showParty)
    this.addTransientEvent(CommonEventDefine.KEY_DOWN, key => this.mapScene.onKey(key))
    this.addEvent(MarryEventDefine.MARRY_BOX_SHOW, () => {
      this.mapScene.showBoxes()
      this.#showBoxes()
    })
    this.addEvent(MarryEventDefine.MARRY_MAIN_QUESTION, () => {
      this.mapScene.UpdateTalkInfo()
      const { answer_id, answer } = this.#cache.GetAnswerInfo() ?? {}
      // Only the partner who is asked gets the answer window, and only while the answer is still
      // empty. Everybody else just sees the question in the hall.
      if (answer_id && answer_id === ISN("RoleDataCache").GetRoleId() && !answer) uiMgr.openView("MarrySceneQAView")
    })
    this.addTransientEvent(MarryEventDefine.MARRY_OPERATE_CHANGE, action => {
      this.mapScene.onAction(action)
      if (action.action === PartyAction.Cheer) this.#toast.show(action.reward_list)
    })
  }

  override onAfterOpen(): void {
    // These views would cover the hall.
    for (const view of ["ChatView", "MarryDialogView"] as const) uiMgr.close(view)
    // This record tells whether there is a party at all, while `GetMarryStageInfo` describes the
    // hall that is shown. The enter request is sent only if there is a party.
    const isParty = !!this.#cache.GetMarryStateInfo()?.stage
    this.#awaitsParty = !isParty
    // Forgets the last wedding, so the hint about rockets can appear again after the hall is
    // reopened.
    this.#guided = 0
    this.#toast.end()
    this.need("guide").active = false
    this.#hideNames(false)
    ISN("ChatControl").reqChatHistory(Channel.Marry)
    if (isParty) ISN("MarryControl").send_marry_scene_enter_c2s(this.#cache.enterPos, 0)
    else this.#cache.SetFakeMarryStageInfo()
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, true)
    this.every(1, () => this.#showTime())
    this.#showParty()
    this.#showBoxes()
    this.#talk.update()
  }

  override onUpdate(dt: number): void {
    this.mapScene.onUpdate(dt)
  }

  /**
   * Takes back the chat state and the hiding of the main view. The scene closes too, which ends a
   * running embrace and removes all units.
   */
  override onBeforeClose(): void {
    this.#toast.end()
    ISN("ChatDataCache").SetOpenTempViewTypeState(ViewType.Marry, false)
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, false)
    this.mapScene.close()
  }

  /** The view can be destroyed before `onInit` has run. */
  override onDestroy(): void {
    this.mapScene?.destroy()
  }

  /** Whether the player can walk. The scene moves the couple during the ceremony and the quiz. */
  GetIsCanMove(): boolean {
    // The two locks differ: the embrace stops everybody, but the ceremony and the quiz stop only
    // the couple. Without a record the defaults leave just the first lock.
    const { bride_list = [], stage = 0 } = this.#cache.GetMarryStageInfo() ?? {}
    const isLed = stage === WeddingStage.Main || stage === WeddingStage.Question
    return !this.mapScene.isLocked && !(isLed && bride_list.includes(ISN("RoleDataCache").GetRoleId()))
  }

  /**
   * The scene calls this with the number of players without the couple. If the party type has no
   * configured maximum, the old text stays.
   */
  updateMemberNum(count: number): void {
    const most = configMarry.getDataByKey(this.#cache.GetMarryStageInfo()?.party_type ?? 0)?.num_max
    if (!most) return
    const text = textWith(Texts.Guests, limited(count, most), most)
    this.need("party/facts/guests/txtGuests", RichText).text = `<b>${text}</b>`
  }

  /** Opens the party window if a wedding begins while the player is in the empty hall. */
  #offerParty(): void {
    const isParty = !!this.#cache.GetMarryStateInfo()?.stage
    // The hall must be showing `NotStart`; a closed hall has an undefined stage and doesn't pass.
    // Clearing the flag limits the offer to one per opening.
    if (!this.#awaitsParty || !isParty || this.mapScene.stage !== WeddingStage.NotStart) return
    this.#awaitsParty = false
    uiMgr.openView("MarryWeddingInfoView")
  }

  /**
   * Keeps the field, the button and the scene in step. The event carries whether names are hidden,
   * but `showNames` takes the opposite.
   */
  #hideNames(areHidden: boolean): void {
    this.isHideName = areHidden
    this.need("party/facts/btnNames", Button).grey = areHidden
    this.mapScene.showNames(!areHidden)
    normalEvent.emit(MarryEventDefine.MARRY_SHOW_NAME_STATE, areHidden)
  }

  #showParty(): void {
    const record = this.#cache.GetMarryStageInfo()
    const isParty = !!record?.wedding_id
    // The chat is updated before the early return, so that it also leaves the party's channel when
    // there is no party.
    ISN("ChatDataCache").SetOpenTempViewTypeState(ViewType.Marry, isParty)
    this.#talk.update()
    this.need("party").active = isParty
    this.need("buttons").active = isParty && record.stage === WeddingStage.SubMain
    if (!isParty) return
    const { fireNum = 0, fire_val, fire_max = 0 } = record
    this.need("buttons/btnFire/txtFree", Label).text = String(fireNum)
    this.need("party/facts/hot/txtHot", RichText).text = `<b>${limited(fire_val, fire_max)}/${fire_max}</b>`
    const couple = coupleOf(this.#cache.GetMarryStateInfo()?.bride_list ?? [])
    for (const [i, { head, name, gender }] of couple.entries()) {
      const side = `party/time/${i ? "right" : "left"}`
      showHead(this, this.need(`${side}/head`), head)
      const label = this.need(`${side}/txtName`, Label)
      label.text = name
      label.outlineColor = gender === Gender.Female ? WOMAN : MAN
    }
    this.#showTime()
  }

  /** Shows a hint about free rockets, once per wedding. The next change of the party hides it. */
  #showRocketHint(): void {
    // Both ids fall back to 0, so no hint appears without a wedding. The id is stored only when
    // the hint is shown: a wedding that starts with no free rockets can still get its hint at a
    // later stage event.
    const { stage, fireNum = 0, wedding_id = 0 } = this.#cache.GetMarryStageInfo() ?? {}
    const isNew = stage === WeddingStage.SubMain && fireNum > 0 && this.#guided !== wedding_id
    this.removeTimer(this.#guideTimer)
    this.need("guide").active = isNew
    if (!isNew) return
    this.#guided = wedding_id
    this.#guideTimer = this.after(GUIDED, () => {
      this.need("guide").active = false
    })
  }

  #showTime(): void {
    const { stage = 0 } = this.#cache.GetMarryStageInfo() ?? {}
    const { stage_time = 0 } = this.#cache.GetMarryStateInfo() ?? {}
    // The end time comes from the party's record, but the stage from the hall's. At 0 the whole
    // time panel disappears.
    const left = Math.max(0, stage_time - TimeUtil.serverTime)
    const isRunning = stage >= WeddingStage.previewStart && stage <= WeddingStage.End
    const title = GetLanguage(stage <= WeddingStage.previewStart ? Texts.ItBeginsIn : Texts.StillToGo)
    this.need("party/time").active = isRunning && left > 0
    this.need("party/time/txtTitle", Label).text = title
    this.need("party/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(left)
    this.#showToastButton()
    const boxes = Math.max(0, (this.#cache.boxInfo?.countdown ?? 0) - TimeUtil.serverTime)
    // Only the seconds within the current minute count. With 175 seconds left this is 55, so the
    // new boxes are announced; with 130 left it is 10, and the label shows the advice to stand
    // beside a box.
    const seconds = boxes % 60
    this.need("nodeTreasure/txtTime", Label).text = String(seconds).padStart(2, "0")
    this.need("nodeTreasure/txtNew").active = seconds > BOXES_NEW
    this.need("nodeTreasure/txtHurry").active = seconds <= BOXES_NEW
  }

  /** Shows the toast button. Each partner can give one toast, until shortly before the feast ends. */
  #showToastButton(): void {
    const { bride_list = [], stage, stage_time = 0, party_type = 0, cheerNum } = this.#cache.GetMarryStageInfo() ?? {}
    const [closes = 0] = configMarry.getDataByKey(party_type)?.cheers_time ?? []
    // The button closes before the feast does. With `stage_time` 1000 and `closes` 30, server time
    // 920 leaves 50 seconds: that is below `HURRY`, so the remaining time appears. From 970 on the
    // button is hidden.
    const left = stage_time - closes - TimeUtil.serverTime
    const isOwn = bride_list.includes(ISN("RoleDataCache").GetRoleId())
    this.need("buttons/btnCheer").active = isOwn && stage === WeddingStage.SubMain && cheerNum !== 1 && left > 0
    this.need("buttons/btnCheer/txtLeft", Label).text =
      left < HURRY ? TimeUtil.formatTimeForSecond(Math.max(0, left)) : ""
  }

  /**
   * The panel is hidden until the first round of boxes. Calling `#showTime` here corrects the
   * countdown at once instead of at the next tick of the timer.
   */
  #showBoxes(): void {
    const { round = 0, my_open = 0 } = this.#cache.boxInfo ?? {}
    const most = configMarry.getDataByKey(this.#cache.GetMarryStageInfo()?.party_type ?? 0)?.output_get_num ?? 5
    this.need("nodeTreasure").active = round > 0
    this.#showTime()
    this.need("nodeTreasure/txtBoxes", Label).text = `${my_open}/${most}`
  }
}

/** Returns the markup of a count, which is red once the maximum is reached. */
function limited(count: number, max: number): string {
  // Reaching the maximum is enough: of 100, a count of 99 stays plain, while 100 and 120 turn red.
  // A maximum of 0 makes even 0 red.
  return count >= max ? coloured(count, 0xc54444) : String(count)
}
