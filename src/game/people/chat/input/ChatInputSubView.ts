import type { ChatArg } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { GlobalDefine } from "../../../../base/GlobalDefine"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GameState } from "../../../../core/MainGame"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import type { Touch } from "../../../../engine/input"
import { NodeEvent } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { tip } from "../../../../ui/text/tip"
import { UIEditBox } from "../../../../ui/text/UIEditBox"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { GuildEventDefine } from "../../guild/GuildDefine"
import { Channel, ChatContentType, ChatDefine, ChatEventDefine, ChatLinkType, type ChatShareCache } from "../ChatDefine"
import type { ChatView } from "../ChatView"
import { refuseBelowChatLevel } from "../public/refuseBelowChatLevel"
import type { ShareData } from "../shareLinks"
import { VoiceField } from "../voices"
import { type Recording, Recordings } from "./Recordings"

/** How many seconds are counted at most; the first counts from the press. */
const MOST_SECONDS = 30
const emoticonX = { text: 102, voice: 188 }
/** The developers' servers have no speech. */
const SILENT = { code: "opub_curgr542905", text: "pc" }
/** Cards that mean nothing to players of other servers. */
const ownServerOnly: readonly number[] = [ChatLinkType.MakeTeam, ChatLinkType.ParkingCall]

/** The line below the messages: words, emoticons, speech, and cards that others have put there to be sent. */
export class ChatInputSubView extends BaseSubView {
  channel = Channel.World
  target_id = 0
  is_speed = false
  is_record_voice = false
  record_sec = 1
  #share: ChatShareCache | undefined
  /** The text that was sent last, until the server has confirmed it. */
  #said = ""
  /** The text that a lost connection put back into the input line. It may still have arrived. */
  #restored = ""
  #box!: UIEditBox
  #timer = 0
  #isOutside = false
  readonly #recordings = IS(Recordings)

  override onInit(): void {
    this.#box = this.need("input/inputField", UIEditBox)
    this.#recordings.onStored = (recording, code, text) => this.sendVoiceProto(code, text, recording)
    this.onClick("input/sendBtn", () => this.#sendText())
    this.addComponentCallbackListener(this.#box.node, NodeEvent.EditReturn, () => {
      this.#sendText()
      this.#box.focus()
    })
    this.onClick("input/faceBtn", () => this.#refuseNewcomer() || this.#window.showFaceView(true))
    this.onClick("input/changeBtn", () => this.#refuseNewcomer() || this.#setVoiceMode(!this.is_speed))
    this.onClick("input/noInput", () => this.#refuseNewcomer())
    this.addComponentCallbackListener(this.#box.node, NodeEvent.EditBegan, () => this.#onEdit())
    const talk = this.need("input/speedBtn")
    this.addComponentCallbackListener(talk, NodeEvent.TouchStart, () => this.#record())
    this.addComponentCallbackListener(talk, NodeEvent.TouchMove, (touch: Touch) =>
      this.#setOutside(!talk.containsPoint(touch.in(talk))),
    )
    this.addComponentCallbackListener(talk, NodeEvent.TouchEnd, () => this.SuccessEndVoice())
    this.addComponentCallbackListener(talk, NodeEvent.TouchCancel, () => this.CancelEndVoice())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ChatEventDefine.SendFace, this.sendMessage)
    this.addEvent(GuildEventDefine.GUIDE_UPDATE_QUESTION, this.#showQuizHint)
    this.addEvent(ChatEventDefine.InsertNewMsg, ({ is_my, content }) => {
      if (!is_my) return
      this.#said = ""
      if (content !== this.#restored) return
      if (this.#box.text === content) this.#box.text = ""
      this.#restored = ""
    })
    // The connection is lost: the text may not have arrived.
    this.addEvent(LoginEventDefine.RECONNECT_START, () => {
      // Messages to the customer service are shown at once. They have arrived when the server has answered.
      const hasArrived = this.#isToAgent && !ISN("ChatDataCache").vipSendTime
      if (this.#said && !this.#box.text && !hasArrived) this.#box.text = this.#restored = this.#said
      this.#said = ""
    })
  }

  override onAfterOpen(): void {
    this.#said = this.#restored = ""
    this.#setVoiceMode(false)
    this.need("input/recordPanel").active = false
    this.is_record_voice = false
  }

  override onBeforeClose(): void {
    PlatformUtil.ClearCurrentEditBox(this.#box)
    if (this.is_record_voice) this.CancelEndVoice()
    this.#recordings.drop()
    sdkControl.ResetVoiceState()
  }

  /** To whom the line speaks. Nobody writes into the news. */
  setViewType(channel: Channel, target_id = 0): void {
    // What was written to the customer service must not appear in another talk.
    if (this.#isToAgent && target_id !== this.target_id) this.#said = ""
    this.channel = channel
    this.target_id = target_id
    // The customer service takes no voice messages.
    this.need("input/changeBtn").active = !this.#isToAgent
    if (this.#isToAgent) this.#setVoiceMode(false)
    const isNews = channel === Channel.News
    const isOpen = ISN("ChatDataCache").IsOpenInput()
    this.need("input").active = !isNews
    this.need("newsInputGo").active = isNews
    this.need("input/noInput").active = !isOpen
    this.need("input/noInput/txtTip", Label).text = isOpen
      ? ""
      : format(GetLanguage(Texts.ChatFromLevel), ConfigGlobal.chat_level)
    this.#box.placeholder = isOpen ? GetLanguage(Texts.SaySomethingNice) : ""
    this.#showQuizHint()
  }

  /** The player's next send posts this card. */
  setCacheShareInfo(contentType: number, linkType: number, cacheData: object, showString: string): void {
    this.#box.text = showString
    // The line may have taken only its beginning.
    this.#share = { contentType, linkType, cacheData, showString: this.#box.text }
  }

  /** Sends a text, or the card that waits in the line. What can't go out stays. */
  sendMessage(
    text = this.#box.text,
    type = ChatContentType.Conetnt,
    args?: ChatArg[],
    { channel, partner }: Pick<Recording, "channel" | "partner"> = { channel: this.channel, partner: this.target_id },
  ): void {
    if (type === ChatContentType.Face) this.#window.showFaceView(false)
    if (this.#refuseNewcomer()) return
    // The player may have written something else meanwhile.
    if (this.#share?.showString !== this.#box.text) this.#share = undefined
    if (this.#share) {
      const { linkType } = this.#share
      const isRefused = channel === Channel.Cross && ownServerOnly.includes(linkType)
      if (isRefused) tip(Texts.OtherServersCant)
      else if (!this.#post(this.#share, channel, partner)) return
      this.#share = undefined
      this.#box.text = ""
    } else if (!text.trim() && type !== ChatContentType.Voice) tip(Texts.WriteFirst)
    else if (ISN("ChatControl").reqChatMessage(channel, type, text, partner, undefined, args)) {
      // Without a connection the message waits for the next one.
      if (type === ChatContentType.Conetnt && mainGame.state === GameState.Runing) this.#said = text
      this.#box.text = ""
      // The second of two quick taps would complain about the empty text.
      quickTaps.markChanged(this.need("input/sendBtn"))
    }
  }

  #post({ linkType, cacheData }: ChatShareCache, channel: Channel, partner: number): boolean {
    const data = cacheData as ShareData[ChatLinkType]
    return ISN("ChatDataCache").SendShareData(linkType as ChatLinkType, data, channel, partner)
  }

  /** The store has what was spoken. */
  sendVoiceProto(code: string, text: string, recording: Recording): void {
    const args = [
      { k: VoiceField.Code, v: 0, s: code },
      { k: VoiceField.Seconds, v: recording.seconds, s: "" },
    ]
    this.sendMessage(text, ChatContentType.Voice, args, recording)
  }

  SuccessEndVoice(): void {
    if (!this.is_record_voice) return
    this.#endRecording(false)
  }

  /** The finger left beside the button: nobody hears it. */
  CancelEndVoice(): void {
    if (this.is_record_voice) this.#endRecording(true)
  }

  #sendText(): void {
    if (this.#isToAgent || !PlatformUtil.checkIsCurrentEditBox(this.#box)) this.sendMessage(this.#box.text)
  }

  get #window(): ChatView {
    return this.parentView as ChatView
  }

  get #isToAgent(): boolean {
    return this.target_id === ChatDefine.VIPGmUid
  }

  /** Newcomers listen first. */
  #refuseNewcomer(): boolean {
    return refuseBelowChatLevel(Texts.ChatFromLevel)
  }

  #onEdit(): void {
    if (this.#isToAgent) PlatformUtil.ClearEditBox()
    else PlatformUtil.UpdateCurrentEditBox(this.#box)
    if (this.need("input/answer").active) ISN("ChatDataCache").SetShowAnswerTip(false)
    this.#showQuizHint()
  }

  #setVoiceMode(on: boolean): void {
    this.is_speed = on
    this.need("input/speedBtn").active = on
    this.need("input/inputField").active = !on
    this.need("input/sendBtn").active = !on
    this.need("input/changeBtn/input").active = on
    this.need("input/changeBtn/speed").active = !on
    this.need("input/faceBtn").x = on ? emoticonX.voice : emoticonX.text
  }

  #record(): void {
    this.need("input/recordPanel").active = true
    this.#setOutside(false)
    if (!this.is_record_voice) {
      this.is_record_voice = true
      this.record_sec = 1
      this.#recordings.begin()
      this.#timer = this.addTimer(1, MOST_SECONDS, () => this.#countSecond())
    }
    PlatformUtil.GetSoundScope(() => {
      sdkControl.setCallbackRecordVoice()
      sdkControl.setCallbackPlayVoice()
      sdkControl.startRecordVoice()
    })
  }

  #countSecond(): void {
    if (++this.record_sec < MOST_SECONDS) return
    tip(Texts.MessageFull)
    this.SuccessEndVoice()
  }

  #setOutside(isOutside: boolean): void {
    this.#isOutside = isOutside
    this.need("input/recordPanel/open").active = !this.#isOutside
    this.need("input/recordPanel/cancel").active = this.#isOutside
  }

  #endRecording(isDropped: boolean): void {
    const { channel, target_id: partner, record_sec: seconds } = this
    this.removeTimer(this.#timer)
    this.is_record_voice = false
    this.need("input/recordPanel").active = false
    // Developers hear a sample in its place.
    const isSample = GlobalDefine.SERVER_LIST_TYPE === 0
    if (isSample && !isDropped) this.sendVoiceProto(SILENT.code, SILENT.text, { channel, partner, seconds })
    this.#recordings.add({ channel, partner, seconds, isDropped: isDropped || isSample })
    PlatformUtil.GetSoundScope(() => sdkControl.finishRecordVoice())
  }

  /** Answers to the guild's quiz are written here. */
  #showQuizHint(): void {
    const quiz = ISN("GuildDataCache").GetGuildQuestion()
    const runs = !!quiz?.question && quiz.countdown > TimeUtil.serverTime && quiz.is_show !== 1
    const isWanted = this.channel === Channel.Guild && ISN("ChatDataCache").GetShowAnswerTip()
    this.need("input/answer").active = isWanted && runs
  }
}
