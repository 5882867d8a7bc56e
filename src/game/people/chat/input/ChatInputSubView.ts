import type { ChatArg } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GlobalDefine } from "../../../../base/GlobalDefine"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Channel, ChatContentType, ChatLinkType } from "../../../../config/contract/chat"
import { GameState } from "../../../../core/MainGame"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import type { Touch } from "../../../../engine/input"
import { NodeEvent } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { tip } from "../../../../ui/text/tip"
import { UIEditBox } from "../../../../ui/text/UIEditBox"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { GuildEventDefine } from "../../guild/GuildDefine"
import { ChatDefine, ChatEventDefine, type ChatShareCache } from "../ChatDefine"
import type { ChatView } from "../ChatView"
import { refuseBelowChatLevel } from "../public/refuseBelowChatLevel"
import type { ShareData } from "../shareLinks"
import { VoiceField } from "../voices"
import { type Recording, Recordings } from "./Recordings"

/** The maximum length of a recording. The first second counts from the press. */
const MAX_SECONDS = 30
/** Position of the emoticon button in text mode and in voice mode. */
const emoticonX = { text: 102, voice: 188 }
/** Sent instead of a recording on development servers. */
const SAMPLE_VOICE = { code: "opub_curgr542905", text: "pc" }
/** Cards that players of other servers can't follow. */
const notOnCrossChannel: readonly number[] = [ChatLinkType.MakeTeam, ChatLinkType.ParkingCall]

/** The input bar: sends texts, emoticons, voice messages and cards that other features have passed to the chat. */
export class ChatInputSubView extends BaseSubView {
  channel = Channel.World
  target_id = 0
  is_speed = false
  is_record_voice = false
  record_sec = 1
  #share: ChatShareCache | undefined
  /** The last sent text, until the server has sent it back. */
  #unconfirmed = ""
  /** The text that was put back into the input field after the connection was lost. It may still have arrived. */
  #restored = ""
  #editBox!: UIEditBox
  #timer = 0
  #isOutside = false
  readonly #recordings = IS(Recordings)

  override onInit(): void {
    this.#editBox = this.need("input/inputField", UIEditBox)
    this.#recordings.onUploaded = (recording, code, text) => this.sendVoiceProto(code, text, recording)
    this.onClick("input/sendBtn", () => this.#sendText())
    this.addComponentCallbackListener(this.#editBox.node, NodeEvent.EditReturn, () => {
      this.#sendText()
      this.#editBox.focus()
    })
    this.onClick("input/faceBtn", () => this.#refuseLowLevel() || this.#chatView.showFaceView(true))
    this.onClick("input/changeBtn", () => this.#refuseLowLevel() || this.#setVoiceMode(!this.is_speed))
    this.onClick("input/noInput", () => this.#refuseLowLevel())
    this.addComponentCallbackListener(this.#editBox.node, NodeEvent.EditBegan, () => this.#onEdit())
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
      this.#unconfirmed = ""
      if (content !== this.#restored) return
      if (this.#editBox.text === content) this.#editBox.text = ""
      this.#restored = ""
    })
    // The connection was lost: put back the text, because it may not have arrived.
    this.addEvent(LoginEventDefine.RECONNECT_START, () => {
      // Messages to customer service are shown at once. They have arrived if the server has replied.
      const hasArrived = this.#isToAgent && !ISN("ChatDataCache").vipSendTime
      if (this.#unconfirmed && !this.#editBox.text && !hasArrived)
        this.#editBox.text = this.#restored = this.#unconfirmed
      this.#unconfirmed = ""
    })
  }

  override onAfterOpen(): void {
    this.#unconfirmed = this.#restored = ""
    this.#setVoiceMode(false)
    this.need("input/recordPanel").active = false
    this.is_record_voice = false
  }

  override onBeforeClose(): void {
    PlatformUtil.ClearCurrentEditBox(this.#editBox)
    if (this.is_record_voice) this.CancelEndVoice()
    this.#recordings.discard()
    sdkControl.ResetVoiceState()
  }

  /** Sets the channel and the private partner to whom messages are sent. The News channel has no input. */
  setViewType(channel: Channel, target_id = 0): void {
    // A text for customer service must not appear in another conversation.
    if (this.#isToAgent && target_id !== this.target_id) this.#unconfirmed = ""
    this.channel = channel
    this.target_id = target_id
    // Customer service doesn't accept voice messages.
    this.need("input/changeBtn").active = !this.#isToAgent
    if (this.#isToAgent) this.#setVoiceMode(false)
    const isNews = channel === Channel.News
    const isOpen = ISN("ChatDataCache").IsOpenInput()
    this.need("input").active = !isNews
    this.need("newsInputGo").active = isNews
    this.need("input/noInput").active = !isOpen
    this.need("input/noInput/txtTip", Label).text = isOpen ? "" : textWith(Texts.ChatFromLevel, ConfigGlobal.chat_level)
    this.#editBox.placeholder = isOpen ? GetLanguage(Texts.SaySomethingNice) : ""
    this.#showQuizHint()
  }

  /** Sets the card that the player's next send posts. */
  setCacheShareInfo(contentType: ChatContentType, linkType: ChatLinkType, cacheData: object, showString: string): void {
    this.#editBox.text = showString
    this.#share = { contentType, linkType, cacheData, showString }
  }

  /**
   * Sends a message. While a card is pending, posts the card instead, except to customer service, which takes no cards.
   * A text that can't be sent stays in the field.
   */
  sendMessage(
    text = this.#editBox.text,
    type = ChatContentType.Conetnt,
    args?: ChatArg[],
    { channel, partner }: Pick<Recording, "channel" | "partner"> = { channel: this.channel, partner: this.target_id },
  ): void {
    if (type === ChatContentType.Face) this.#chatView.showFaceView(false)
    if (this.#refuseLowLevel()) return
    const isService = partner === ChatDefine.VIPGmUid
    if (isService && this.#share?.showString === text) tip(Texts.ServiceCantOpenCards)
    else if (this.#share && !isService) {
      const { linkType } = this.#share
      const isRefused = channel === Channel.Cross && notOnCrossChannel.includes(linkType)
      if (isRefused) tip(Texts.OtherServersCant)
      else this.#sendShare(this.#share, channel, partner)
      this.#share = undefined
      this.#editBox.text = ""
    } else if (!text.trim() && type !== ChatContentType.Voice) tip(Texts.WriteFirst)
    else if (ISN("ChatControl").reqChatMessage(channel, type, text, partner, undefined, args)) {
      // While the connection is lost, the message is queued and needs no confirmation.
      if (type === ChatContentType.Conetnt && mainGame.state === GameState.Runing) this.#unconfirmed = text
      // A card that customer service can't open stays pending.
      this.#editBox.text = this.#share?.showString ?? ""
      // The second of two quick taps would complain about the empty text.
      quickTaps.markChanged(this.need("input/sendBtn"))
    }
  }

  #sendShare({ linkType, cacheData }: ChatShareCache, channel: Channel, partner: number): void {
    const data = cacheData as ShareData[ChatLinkType]
    ISN("ChatDataCache").SendShareData(linkType as ChatLinkType, data, channel, partner)
  }

  /** Sends a voice message whose recording was uploaded. */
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

  /** Ends the recording without sending it. */
  CancelEndVoice(): void {
    if (this.is_record_voice) this.#endRecording(true)
  }

  #sendText(): void {
    if (this.#isToAgent || !PlatformUtil.checkIsCurrentEditBox(this.#editBox)) this.sendMessage(this.#editBox.text)
  }

  get #chatView(): ChatView {
    return this.parentView as ChatView
  }

  get #isToAgent(): boolean {
    return this.target_id === ChatDefine.VIPGmUid
  }

  /** Shows a tip and returns true if the player's level is too low to chat. */
  #refuseLowLevel(): boolean {
    return refuseBelowChatLevel(Texts.ChatFromLevel)
  }

  #onEdit(): void {
    if (this.#isToAgent) PlatformUtil.ClearEditBox()
    else PlatformUtil.UpdateCurrentEditBox(this.#editBox)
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
      this.#timer = this.addTimer(1, MAX_SECONDS, () => this.#countSecond())
    }
    PlatformUtil.GetSoundScope(() => {
      sdkControl.setCallbackRecordVoice()
      sdkControl.setCallbackPlayVoice()
      sdkControl.startRecordVoice()
    })
  }

  #countSecond(): void {
    if (++this.record_sec < MAX_SECONDS) return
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
    // Development servers get a fixed voice message instead.
    const isSample = GlobalDefine.SERVER_LIST_TYPE === 0
    if (isSample && !isDropped) this.sendVoiceProto(SAMPLE_VOICE.code, SAMPLE_VOICE.text, { channel, partner, seconds })
    this.#recordings.add({ channel, partner, seconds, isDiscarded: isDropped || isSample })
    PlatformUtil.GetSoundScope(() => sdkControl.finishRecordVoice())
  }

  /** Shows that answers to the guild quiz are written here. */
  #showQuizHint(): void {
    const quiz = ISN("GuildDataCache").GetGuildQuestion()
    const runs = !!quiz?.question && quiz.countdown > TimeUtil.serverTime && quiz.is_show !== 1
    const isWanted = this.channel === Channel.Guild && ISN("ChatDataCache").GetShowAnswerTip()
    this.need("input/answer").active = isWanted && runs
  }
}
