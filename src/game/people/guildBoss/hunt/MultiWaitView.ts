import type { GuildBossMember } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import { GameState } from "../../../../core/MainGame"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { confirm } from "../../../shared/message/confirm"
import { Channel, ChatEventDefine, type ChatMessage } from "../../chat/ChatDefine"
import { ChatLine, messageText, showMessageText } from "../../chat/public/ChatLine"
import { GuildBossEventDefine, Stage } from "../GuildBossDefine"
import { GuildWarDataCache } from "../GuildWarDataCache"

/** Seconds that the camp is open. */
const OPEN = 600
/** Seconds of a step, and how far it leads for each unit that the stick is pushed. */
const [STEP, STRIDE] = [0.16, 0.4]
const HERO = 1.5
/** Seconds that words stay over a head. */
const SPEECH = 2
const ABOVE_CHAT = 1
/** Letters in a bubble, with the speaker's name. */
const ROOM = 30
/** Seconds after which a fight that doesn't come is asked for, and the camp is left. */
const [ASKS_AFTER, LEAVES_AFTER] = [5, 15]

interface Hunter {
  readonly node: Node
  /** The number of its character model in the view. */
  readonly model: number
  /** Counts what was said: the end of older words must not hide newer ones. */
  words: number
}

/** The camp before a hunt: whoever has come walks about and talks until the beast is found. */
export class MultiWaitView extends BaseView {
  override poolTime = 3000
  override fullScreen = true
  readonly #data = IS(GuildWarDataCache)
  readonly #hunters = new Map<number, Hunter>()
  #chat!: ChatLine
  #stick!: Joystick
  #push: Readonly<Point> = { x: 0, y: 0 }
  #sinceStep = 0
  #isDark = false
  /** Seconds since the fight should have come. */
  #overdue = 0

  override onInit(): void {
    this.need("room/member").active = false
    this.#stick = new Joystick(this, this.need("nodeHandle"), push => {
      this.#push = push
    })
    this.#chat = new ChatLine(this, this.need("btnChatRoot"), {
      channel: Channel.Guild,
      bottom: ABOVE_CHAT,
      isBlocked: true,
    })
    this.closesOn("btnExit")
  }

  override leave(): void {
    confirm(GetLanguage(Texts.LeaveCamp), () => ISN("GuildWarControl").reqGuildBossExit())
  }

  override registerUpdateHandler(): void {
    this.#chat.listen()
    this.addEvent(GuildBossEventDefine.TYPE_GUILD_WAR_WAIT_UPDATE, members => this.#welcome(members))
    this.addEvent(ChatEventDefine.InsertNewMsg, message => {
      if (message.channel === Channel.Guild) this.#say(message)
    })
  }

  override onAfterOpen(): void {
    this.#push = { x: 0, y: 0 }
    this.#isDark = false
    this.need("dark").active = false
    this.need("plate/txtTitle", Label).text = `${GetLanguage_UI(Texts.GuildPrey)} ${this.#data.level}`
    this.#chat.update()
    this.#welcome(this.#data.memberList)
    this.#showTime()
    this.#overdue = 0
    this.addTimer(1, -1, () => {
      this.#showTime()
      this.#waitForFight()
    })
  }

  override onBeforeClose(): void {
    this.#stick.release()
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
    this.need("plate/bar", ProgressBar).progress = Math.min(Math.max(1 - left / OPEN, 0), 1)
    if (left >= 1 || this.#isDark) return
    this.#isDark = true
    this.#stick.release()
    this.#push = { x: 0, y: 0 }
    const dark = this.need("dark", Sprite)
    dark.node.active = true
    this.addTween(0, 1, Math.max(left, 0.01), (_, opacity) => {
      dark.node.opacity = opacity
    }).start()
  }

  /** The dark only bridges to the fight. Players whom it doesn't fetch ask for it, and then for the way out. */
  #waitForFight(): void {
    const isDue = this.#data.end_time - TimeUtil.serverTime < 1 || this.#data.stage === Stage.Fight
    if (!isDue || mainGame.state !== GameState.Runing) return
    this.#overdue++
    if (this.#overdue === ASKS_AFTER) ISN("GuildWarControl").reqGuildBossEnter()
    if (this.#overdue % LEAVES_AFTER) return
    tip(Texts.TooLate)
    ISN("GuildWarControl").reqGuildBossExit()
  }

  // Who is there

  #welcome(members: readonly GuildBossMember[]): void {
    for (const member of members) if (!this.#hunters.has(member.role_id)) this.#place(member)
    this.#sort()
  }

  #place({ role_id, role_name, figure }: GuildBossMember): void {
    const room = this.need("room")
    const node = cloneNode(this.need("room/member"))
    node.active = true
    room.addChild(node)
    const place = { x: Math.floor(Math.random() * room.width), y: Math.floor(Math.random() * room.height) }
    node.setPosition(this.#besideFire(place))
    need(node, "txtName", Label).text = role_name
    need(node, "imgSelf").active = role_id === ISN("RoleDataCache").GetRoleId()
    need(node, "talk").active = false
    const parent = need(node, "model")
    const look = figure && { ...ISN("CommonModel").lookOf(figure), shenqi: 0, parent }
    const model = look ? this.addUnitModel(look, undefined, HERO) : 0
    this.#hunters.set(role_id, { node, model, words: 0 })
  }

  get #own(): Hunter | undefined {
    return this.#hunters.get(ISN("RoleDataCache").GetRoleId())
  }

  /** Whoever stands further down stands in front. */
  #sort(): void {
    const nodes = [...this.#hunters.values()].map(({ node }) => node)
    for (const node of nodes.sort((a, b) => b.y - a.y)) node.siblingIndex = -1
  }

  // Walking about

  #walk(): void {
    const own = this.#own
    const model = own && this.getUnitModel(own.model)
    if (!own || !model) return
    const { x, y } = this.#push
    model.aniName = x || y ? "run" : "idle"
    if (!x && !y) return
    const room = this.need("room")
    const { node } = own
    const from = { x: node.x, y: node.y }
    const to = this.#besideFire({
      x: Math.min(Math.max(from.x + STRIDE * x, 0), room.width),
      y: Math.min(Math.max(from.y + STRIDE * y, 0), room.height),
    })
    model.direction = x >= 0 ? 1 : -1
    this.addTween(0, 1, STEP, (_, share) => {
      node.setPosition({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share })
    }).start()
    this.#sort()
  }

  /** Nobody stands in the fire: the way leads around it. */
  #besideFire(point: Readonly<Point>): Readonly<Point> {
    const fire = this.need("room/fire")
    const radius = fire.width / 2
    const [dx, dy] = [point.x - fire.x, point.y - fire.y]
    const distance = Math.hypot(dx, dy)
    if (distance >= radius) return point
    if (!distance) return { x: fire.x, y: fire.y - radius }
    return { x: fire.x + (dx * radius) / distance, y: fire.y + (dy * radius) / distance }
  }

  // Talk

  #say(message: ChatMessage): void {
    const hunter = this.#hunters.get(message.role_id)
    if (!hunter) return
    const { node } = hunter
    const words = ++hunter.words
    const talk = need(node, "talk")
    talk.active = true
    const label = need(talk, "txtTalk", Label)
    showMessageText(this, label, need(talk, "face", Sprite), message)
    const [text, room] = [messageText(message), Math.max(ROOM - message.name.length, 1)]
    label.text = text.length > room ? `${text.slice(0, room)}...` : text
    this.addTimer(SPEECH, 1, () => {
      if (hunter.words === words && node.isValid) talk.active = false
    })
  }
}
