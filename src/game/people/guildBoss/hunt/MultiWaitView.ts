import type { GuildBossMember } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { farthestFrom } from "../../../../base/farthestFrom"
import type { Point } from "../../../../base/V2"
import { Channel } from "../../../../config/contract/chat"
import { Stage } from "../../../../config/contract/hunt"
import { GameState } from "../../../../core/MainGame"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Touch } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { confirm } from "../../../shared/message/confirm"
import { ChatEventDefine, type ChatMessage } from "../../chat/ChatDefine"
import { ChatLine, messageText, showMessageText } from "../../chat/public/ChatLine"
import { GuildBossEventDefine } from "../GuildBossDefine"

/** Seconds for which the camp is open. */
const OPEN = 600
/** Largest distance of the joystick's ball from the centre. */
const REACH = 50
/** Duration of a step in seconds. */
const STEP = 0.16
/** Length of a step per unit of the joystick's offset. */
const STRIDE = 0.4
/** Number of random places of which a new member gets the one with the most room. */
const TRIES = 20
/** Scale of the character models. */
const HERO = 1.5
/** Seconds for which a speech bubble is shown. */
const SPEECH = 2
/** Distance of the opened chat from the lower edge of the screen. */
const ABOVE_CHAT = 1
/** Number of characters in a speech bubble, including the length of the speaker's name. */
const ROOM = 30
/** Seconds after which an overdue fight is requested. */
const ASKS_AFTER = 5
/** Seconds after which the player leaves the camp if the fight is still overdue. */
const LEAVES_AFTER = 15

interface Hunter {
  readonly node: Node
  /** Id of the character model in the view. */
  readonly model: number
  /** Number of messages so far. The timer of an older message must not hide a newer one. */
  messages: number
}

/** The camp, where members wait for the hunt. They can walk and talk. */
export class MultiWaitView extends BaseView {
  override poolTime = 3000
  override fullScreen = true
  readonly #data = ISN("GuildWarDataCache")
  readonly #hunters = new Map<number, Hunter>()
  #chat!: ChatLine
  /** The finger that steers. */
  #touch: Touch | null = null
  #sinceStep = 0
  #isFading = false
  /** Seconds since the fight was due. */
  #overdue = 0

  override onInit(): void {
    this.need("room/member").active = false
    const handle = this.need("nodeHandle")
    this.addComponentCallbackListener(handle, NodeEvent.TouchStart, (touch: Touch) => {
      // The end of the last touch is missing if the view was hidden meanwhile.
      if (!this.#isFading && this.#touch?.end !== null) this.#touch = touch
    })
    this.addComponentCallbackListener(handle, NodeEvent.TouchMove, (touch: Touch) => this.#steer(touch))
    for (const end of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
      this.addComponentCallbackListener(handle, end, (touch: Touch) => {
        if (touch === this.#touch) this.#release()
      })
    this.#chat = new ChatLine(this, this.need("btnChatRoot"), {
      channel: Channel.Guild,
      bottom: ABOVE_CHAT,
      isBlocked: true,
    })
    this.closesOn("btnExit")
  }

  override leave(): void {
    confirm(GetLanguage(Texts.ConfirmLeavingCamp), () => this.#exit())
  }

  override registerUpdateHandler(): void {
    this.#chat.listen()
    this.addEvent(GuildBossEventDefine.TYPE_GUILD_WAR_WAIT_UPDATE, members => this.#addMembers(members))
    this.addEvent(ChatEventDefine.InsertNewMsg, message => {
      if (message.channel === Channel.Guild) this.#showSpeech(message)
    })
  }

  override onAfterOpen(): void {
    this.#isFading = false
    this.need("dark").active = false
    this.need("plate/txtTitle", Label).text = `${GetLanguage_UI(Texts.GuildPrey)} ${this.#data.level}`
    this.#addMembers(this.#data.memberList)
    this.#chat.update()
    this.#showTime()
    this.#overdue = 0
    this.every(1, () => {
      this.#showTime()
      this.#waitForFight()
    })
  }

  override onBeforeClose(): void {
    this.#release()
    for (const { node } of this.#hunters.values()) node.destroy()
    this.#hunters.clear()
  }

  override onUpdate(dt: number): void {
    this.#sinceStep += dt
    if (this.#sinceStep < STEP) return
    this.#sinceStep = 0
    this.#walk()
  }

  #showTime(): void {
    const left = this.#data.end_time - TimeUtil.serverTime
    this.need("plate/bar/txtTime", Label).text = TimeUtil.formatTimeToMS(left)
    this.need("plate/bar", ProgressBar).progress = 1 - left / OPEN
    const dark = this.need("dark", Sprite)
    if (left >= 1 && this.#data.stage === Stage.Camp) {
      // A server that was restarted may have opened the camp again.
      this.#isFading = false
      dark.node.active = false
    }
    if (left >= 1 || this.#isFading) return
    this.#isFading = true
    this.#release()
    dark.node.active = true
    this.addTween(0, 1, Math.max(left, 0.01), (_, opacity) => {
      dark.node.opacity = opacity
    }).start()
  }

  /** Requests the fight if it is overdue, and later leaves the camp. */
  #waitForFight(): void {
    const isDue = this.#data.end_time - TimeUtil.serverTime < 1 || this.#data.stage === Stage.Fight
    if (!isDue || mainGame.state !== GameState.Runing) return
    this.#overdue++
    if (this.#overdue === ASKS_AFTER) ISN("GuildWarControl").reqGuildBossEnter()
    if (this.#overdue % LEAVES_AFTER) return
    tip(Texts.TooLate)
    this.#exit()
  }

  /** Closes at once, because a server that has forgotten the hunt may refuse the request. */
  #exit(): void {
    ISN("GuildWarControl").reqGuildBossExit()
    this.close()
  }

  // Members

  #addMembers(members: readonly GuildBossMember[]): void {
    for (const member of members) if (!this.#hunters.has(member.role_id)) this.#addHunter(member)
    this.#sort()
  }

  #addHunter({ role_id, role_name, figure }: GuildBossMember): void {
    const room = this.need("room")
    const node = cloneNode(this.need("room/member"))
    node.active = true
    room.addChild(node)
    node.setPosition(this.#freePlace())
    need(node, "txtName", Label).text = role_name
    need(node, "imgSelf").active = role_id === ISN("RoleDataCache").GetRoleId()
    need(node, "talk").active = false
    const parent = need(node, "model")
    const look = figure && { ...ISN("CommonModel").lookOf(figure), shenqi: 0, parent }
    const model = look ? this.addUnitModel(look, undefined, HERO) : 0
    this.#hunters.set(role_id, { node, model, messages: 0 })
  }

  /** Returns a random place that is far from the other members. */
  #freePlace(): Readonly<Point> {
    const { width, height } = this.need("room")
    const fire = this.need("room/fire")
    // Members are drawn over the fire. The place below it counts as taken, so that they don't cover it.
    const belowFire = { x: fire.x, y: fire.y - fire.width / 2 }
    const others = [belowFire, ...[...this.#hunters.values()].map(({ node }) => node)]
    const places = Array.from({ length: TRIES }, () =>
      this.#outsideFire({ x: Math.random() * width, y: Math.random() * height }),
    )
    return farthestFrom(others, places)
  }

  get #own(): Hunter | undefined {
    return this.#hunters.get(ISN("RoleDataCache").GetRoleId())
  }

  /** Draws lower members over higher ones. */
  #sort(): void {
    const nodes = [...this.#hunters.values()].map(({ node }) => node)
    for (const node of nodes.sort((a, b) => b.y - a.y)) node.siblingIndex = -1
  }

  // Walking

  #steer(touch: Touch): void {
    if (touch !== this.#touch) return
    const { x, y } = touch.in(this.need("nodeHandle"))
    const isInReach = Math.abs(x) <= REACH && Math.abs(y) <= REACH
    const scale = isInReach ? 1 : REACH / Math.hypot(x, y)
    this.need("nodeHandle/nodeBall").setPosition(x * scale, y * scale)
  }

  #release(): void {
    this.#touch = null
    this.need("nodeHandle/nodeBall").setPosition(0, 0)
  }

  #walk(): void {
    const own = this.#own
    const model = own && this.getUnitModel(own.model)
    if (!own || !model) return
    const { x, y } = this.need("nodeHandle/nodeBall")
    model.aniName = x || y ? "run" : "idle"
    if (!x && !y) return
    const room = this.need("room")
    const { node } = own
    const from = { x: node.x, y: node.y }
    const to = this.#outsideFire({
      x: Math.min(Math.max(from.x + STRIDE * x, 0), room.width),
      y: Math.min(Math.max(from.y + STRIDE * y, 0), room.height),
    })
    model.direction = to.x >= from.x ? 1 : -1
    this.addTween(0, 1, STEP, (_, share) => {
      node.setPosition({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share })
    }).start()
    this.#sort()
  }

  /** Moves a point out of the fire, to its lower edge. The fire stands in the upper right corner of the room. */
  #outsideFire({ x, y }: Readonly<Point>): Readonly<Point> {
    const fire = this.need("room/fire")
    const radius = fire.width / 2
    const beside = fire.x - x
    if (beside >= radius) return { x, y }
    return { x, y: Math.min(y, fire.y - Math.sqrt(radius ** 2 - beside ** 2)) }
  }

  // Speech bubbles

  #showSpeech(message: ChatMessage): void {
    const hunter = this.#hunters.get(message.role_id)
    if (!hunter) return
    const { node } = hunter
    const count = ++hunter.messages
    const talk = need(node, "talk")
    talk.active = true
    const label = need(talk, "txtTalk", Label)
    showMessageText(this, label, need(talk, "face", Sprite), message)
    const [text, room] = [messageText(message), Math.max(ROOM - message.name.length, 1)]
    label.text = text.length > room ? `${text.slice(0, room)}...` : text
    this.after(SPEECH, () => {
      if (hunter.messages === count && node.isValid) talk.active = false
    })
  }
}
