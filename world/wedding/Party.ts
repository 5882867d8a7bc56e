import type { MarryBox, Messages, RoleFigure, WeddingBride } from "../../build/generated/messages"
import { farthestFrom } from "../../src/base/farthestFrom"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { SkinType } from "../../src/config/contract/character"
import { FigurePart, HIDDEN_LOOK, OWN_LOOK } from "../../src/config/contract/equipment"
import { Gender } from "../../src/config/contract/gender"
import { AreaUpdate } from "../../src/config/contract/grounds"
import {
  ALTAR,
  FIREWORK,
  Invitation,
  LAST_WORD,
  MarryStageExtElemDefine,
  PartyAction,
  WEDDING_CLOTHES,
  WeddingStage,
} from "../../src/config/contract/marriage"
import type { Row } from "../../src/config/Tables"
import { paidWeddingOf } from "../bonds"
import { between, pickOne } from "../chance"
import { figureOf, publicInfoOf } from "../character"
import { amountOf, canPay, give, pay, reward, rewardsOf } from "../economy"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import type { Booking } from "./bookings"
import { extOf } from "./extOf"

type Point = { x: number; y: number }

/** The state of a guest. It is kept until the party is over, also if the guest leaves the hall. */
interface Guest {
  pos: Point
  hasPaid: boolean
  hasCheered: boolean
  /** Number of free rockets left. */
  fireworks: number
  /** Number of opened treasure boxes. */
  opened: number
}

const ON_HEAD = [FigurePart.Head, FigurePart.Face]
/** Id of the champagne glass in `Appearance`. */
const GLASS = 4021
/** Seconds that a partner has for an answer. */
const ANSWER_TIME = 14
/** Seconds for which an answer is shown. */
const READING_TIME = 4
/** Seconds from the dog's last text to the end of the embrace. */
const EMBRACE_TIME = 27
/** Seconds before the end of the feast at which the treasure boxes appear. Enough rockets make them appear earlier. */
const BOX_TIME = 80
/** Number of bots that come without an invitation. */
const ONLOOKERS = 7
/** Number of random points from which a bot's next place is chosen. */
const TRIES = 12

/** Places of bots during the ceremony. The rows in front fill first. Names cover neither other guests nor lanterns. */
const PLACES: readonly Point[] = [
  [-75, -245, -415],
  [-585, -745],
].flatMap(rows => [230, 500, 640].flatMap(x => rows.flatMap(y => [-x, x].map(x => ({ x, y })))))

const running = new WeakMap<World, Party>()

/** Returns the party that is announced or running. */
export function partyIn(world: World): Party | undefined {
  return running.get(world)
}

/** Whether the player's own wedding party is announced or running. */
export function isWeddingOf(player: Player): boolean {
  return !!partyIn(player.world)?.couple.includes(player)
}

/** A wedding party with its guests, from the announcement to the end. */
export class Party {
  stage = WeddingStage.NotStart
  /** End of the stage in server seconds. */
  until = 0
  readonly id: number
  readonly row: Row<"Marry">
  readonly couple: readonly Player[]
  readonly #guests = new Map<Player, Guest>()
  /** Progress towards the treasure boxes, which rockets increase. */
  #heat = 0
  #question = { question: 0, answer_id: 0, answer: 0 }
  /** 1 once the treasure boxes have appeared. */
  #round = 0
  #boxes: MarryBox[] = []
  #boxesUntil = 0

  /** `on.married` runs after the ceremony, `on.over` at the end of the party, and `on.changed` at each change. */
  constructor(
    readonly world: World,
    readonly booking: Booking,
    private readonly on: { married(party: Party): void; over(party: Party): void; changed(party: Party): void },
  ) {
    running.set(world, this)
    this.id = world.seconds()
    this.row = world.tables.Marry.getDataByKey(booking.type)!
    this.couple = booking.couple.flatMap(id => world.people.find(id) ?? [])
    this.#enterStage(WeddingStage.previewStart)
    this.#addBots()
  }

  get guestCount(): number {
    return [...this.#guests.keys()].filter(guest => !this.couple.includes(guest)).length
  }

  isInvited(player: Player): boolean {
    return this.couple.includes(player) || this.booking.guests[player.id] === Invitation.Accepted
  }

  /** Whether the stage `End` has begun. From then on, only invited players and earlier guests can enter. */
  get isEnding(): boolean {
    return this.stage >= WeddingStage.End
  }

  /** Whether the player is invited, or can still pay for a free place. */
  canEnter(player: Player): boolean {
    if (this.#guests.has(player) || this.isInvited(player)) return true
    const isPaid = canPay(player, this.row.enter_spend)
    return !this.isEnding && this.guestCount < this.row.num_max && isPaid
  }

  hasGuest(player: Player): boolean {
    return this.#guests.has(player)
  }

  /** Lets a player in. Players without an invitation pay when they enter for the first time. */
  enter(player: Player, pos = this.#freePoint(player)): void {
    let guest = this.#guests.get(player)
    if (!guest) {
      const hasPaid = !this.isInvited(player)
      if (hasPaid && !(this.canEnter(player) && pay(player, this.row.enter_spend))) {
        this.#sendEntry(player, [])
        return
      }
      const [fireworks = 0] = this.row.active_free_num
      guest = { pos, hasPaid, hasCheered: false, fireworks, opened: 0 }
      this.#guests.set(player, guest)
      player.data("favor").weddings++
      this.#sendOthers(player, AreaUpdate.Arrived)
      this.on.changed(this)
    }
    this.sendHall(player)
  }

  /** Sends the current state of the hall to a guest. */
  sendHall(player: Player): void {
    if (!this.#guests.has(player)) return
    this.#sendEntry(player, [...this.#guests.keys()])
    player.send("marry.marry_party_fire_val_s2c", this.#heatState)
    if (this.#round) this.#sendBoxes(player)
  }

  move(player: Player, path: readonly Point[]): void {
    const guest = this.#guests.get(player)
    const end = path.at(-1)
    if (!guest || !end) return
    guest.pos = end
    this.#sendOthers(player, AreaUpdate.Walks, [...path])
  }

  sendStage(player: Player): void {
    player.send("marry.marry_party_stage_s2c", { stage: this.stage, stage_time: this.until })
  }

  sendQuestion(player: Player): void {
    player.send("marry.marry_party_main_question_s2c", this.#question)
  }

  answer(player: Player, answer: number): void {
    const { question, answer_id, answer: known } = this.#question
    const answers = this.world.tables.Wedding_talk.getDataByKey(question)?.answer1.length ?? 0
    if (this.stage !== WeddingStage.Question || known || answer_id !== player.id || answer < 1 || answer > answers)
      return
    this.#question.answer = answer
    this.#broadcast("marry.marry_party_main_answer_s2c", { answer_id, answer })
    this.world.after(READING_TIME, () => this.#askQuestion(question + 1))
  }

  /** One of the couple gives a toast, with rewards for all guests. Returns false if that isn't possible now. */
  cheer(player: Player): boolean {
    const guest = this.#guests.get(player)
    const [closes = 0] = this.row.cheers_time
    const isOpen = this.stage === WeddingStage.SubMain && this.world.seconds() < this.until - closes
    if (!guest || guest.hasCheered || !isOpen || !this.couple.includes(player)) return false
    guest.hasCheered = true
    const reward_list = rewardsOf(this.row.output1)
    for (const other of this.#guests.keys()) give(other, this.row.output1)
    this.#broadcast("marry.marry_party_action_all_s2c", {
      action: PartyAction.Cheer,
      action_id: player.id,
      reward_list,
    })
    return true
  }

  /** Lights rockets. Returns how many the player has left, or undefined if that isn't possible. */
  light(player: Player, count: number, isBought: boolean): number | undefined {
    const guest = this.#guests.get(player)
    if (!guest || this.stage !== WeddingStage.SubMain) return undefined
    if (isBought) {
      const [currency = 0] = this.world.tables.Goods.getDataByKey(FIREWORK)!.price
      if (!pay(player, [[currency, ConfigGlobal.wedding_active_cost * count]])) return undefined
    } else {
      const fromBag = Math.max(0, count - guest.fireworks)
      if (this.#rocketsOf(player) < count || (fromBag && !pay(player, [[FIREWORK, fromBag]]))) return undefined
      guest.fireworks -= count - fromBag
    }
    this.#heat += ConfigGlobal.wedding_active_add * count
    this.#broadcast("marry.marry_party_action_all_s2c", {
      action: PartyAction.Fireworks,
      action_id: player.id,
      reward_list: [],
    })
    this.#broadcast("marry.marry_party_fire_val_s2c", this.#heatState)
    if (this.#heat >= this.#heatState.fire_max) this.#showBoxes()
    return this.#rocketsOf(player)
  }

  openBox(player: Player, n: number, round: number): boolean {
    const guest = this.#guests.get(player)
    const box = this.#boxes.find(box => box.n === n)
    const isOpen = !!box && round === this.#round && box.open_num < box.open_limit && !box.role_list.includes(player.id)
    if (!guest || !isOpen || guest.opened >= this.row.output_get_num) return false
    box.open_num++
    box.role_list.push(player.id)
    guest.opened++
    reward(player, this.row.output2)
    player.send("marry.marry_scene_box_open_s2c", { n })
    for (const other of this.#guests.keys()) this.#sendBoxes(other)
    return true
  }

  /** Whether the whole party should be over by now, although the treasure boxes haven't appeared. */
  get isOverdue(): boolean {
    return !this.#round && this.world.seconds() > this.id + this.#length
  }

  /** Ends the party without calling `on.over`, so that its booking is kept. */
  cancel(): void {
    running.delete(this.world)
    this.stage = WeddingStage.NotStart
  }

  /** Skips to the next stage. For developers. */
  skipStage(): void {
    this.#enterStage(this.stage + 1)
  }

  /** Number of rockets that a player can light without buying any: the free ones, and those in the bag. */
  #rocketsOf(player: Player): number {
    return (this.#guests.get(player)?.fireworks ?? 0) + amountOf(player, FIREWORK)
  }

  /** The greatest length of the party, in seconds. */
  get #length(): number {
    return this.row.process_time.reduce((sum, seconds) => sum + seconds, 0)
  }

  #end(): void {
    if (this.stage === WeddingStage.NotStart) return
    this.cancel()
    this.on.over(this)
    this.on.changed(this)
  }

  #enterStage(stage: WeddingStage): void {
    if (stage > WeddingStage.Over) {
      this.#end()
      return
    }
    const seconds = this.row.process_time[stage - 1] ?? 10
    this.stage = stage
    this.until = this.world.seconds() + seconds
    // The hall's countdown uses the party info that the whole realm gets, so it must be sent first.
    this.on.changed(this)
    for (const guest of this.#guests.keys()) this.sendStage(guest)
    if (stage === WeddingStage.Main) {
      for (const guest of this.#guests.keys()) this.#lineUp(guest)
      for (const [i, partner] of this.#sides.entries()) {
        const guest = this.#guests.get(partner)
        if (guest) guest.pos = ALTAR[i]!
      }
    }
    this.world.after(seconds, () => this.stage === stage && this.#enterStage(stage + 1))
    if (stage === WeddingStage.Question) this.#askQuestion(1)
    else if (stage === WeddingStage.SubMain) this.#startFeast()
    else if (stage === WeddingStage.End) this.#removeBoxes()
  }

  /** Lets bots enter one after the other: the partners, guests who have accepted an invitation, and onlookers. */
  #addBots(): void {
    const { world, booking } = this
    const invited = Object.entries(booking.guests).flatMap(([id, state]) =>
      state === Invitation.Accepted ? (world.people.find(Number(id)) ?? []) : [],
    )
    const onlookers = world.people.near(this.couple[0]!, ONLOOKERS, bot => bot.isOnline && !this.couple.includes(bot))
    const bots = [...this.couple, ...invited, ...onlookers].filter(guest => guest instanceof Bot)
    for (const [i, bot] of [...new Set(bots)].entries())
      world.after(1 + i, () => {
        if (this.stage === WeddingStage.NotStart || this.#guests.has(bot)) return
        this.#guests.set(bot, { pos: this.#freePoint(bot), hasPaid: false, hasCheered: false, fireworks: 3, opened: 0 })
        this.#sendOthers(bot, AreaUpdate.Arrived)
        if (this.#isCeremony) this.#lineUp(bot)
        this.#walkAbout(bot)
      })
  }

  /** Lets a bot walk about, and sometimes light a rocket. */
  #walkAbout(bot: Bot): void {
    const guest = this.#guests.get(bot)
    if (!guest || this.stage === WeddingStage.NotStart) return
    const isBusy = this.#isCeremony || (this.couple.includes(bot) && this.stage < WeddingStage.SubMain)
    if (!isBusy) {
      if (this.stage === WeddingStage.SubMain && guest.fireworks && Math.random() < 0.3) this.light(bot, 1, false)
      else this.move(bot, [guest.pos, this.#freePoint(bot)])
    }
    this.world.after(between(5, 16), () => this.#walkAbout(bot))
  }

  /** The left and the right partner. Clients sort them in the same way. */
  get #sides(): Player[] {
    const side = (one: Player) => Number(one.data("role").gender === Gender.Female)
    return [...this.couple].sort((a, b) => side(a) - side(b) || a.id - b.id)
  }

  get #isCeremony(): boolean {
    return this.stage === WeddingStage.Main || this.stage === WeddingStage.Question
  }

  /** Lines up a bot at the side of the aisle for the ceremony, facing the aisle. Ignores other players. */
  #lineUp(guest: Player): void {
    if (!(guest instanceof Bot) || this.couple.includes(guest)) return
    const place = [...this.#guests.keys()].filter(other => !this.couple.includes(other)).indexOf(guest)
    const { x, y } = PLACES[place % PLACES.length]!
    this.move(guest, [this.#guests.get(guest)!.pos, { x: x + Math.sign(x) * 40, y }, { x, y }])
  }

  /** Returns a point for a guest. Of several random points, the one with the most room keeps names off faces. */
  #freePoint(player: Player): Point {
    const [left = 0, bottom = 0, right = 0, top = 0] = this.row.pos_limit
    const others = [...this.#guests].flatMap(([guest, { pos }]) => (guest === player ? [] : pos))
    const points = Array.from({ length: TRIES }, () => ({ x: between(left, right), y: between(bottom, top) }))
    return farthestFrom(others, points)
  }

  /** Asks a question of the quiz. The partners take turns. After a time limit a random answer is chosen. */
  #askQuestion(question: number): void {
    if (this.stage !== WeddingStage.Question || question > LAST_WORD) return
    const partner = this.couple[(question - 1) % this.couple.length]
    this.#question = { question, answer_id: question < LAST_WORD ? (partner?.id ?? 0) : 0, answer: 0 }
    for (const guest of this.#guests.keys()) this.sendQuestion(guest)
    if (question === LAST_WORD)
      this.world.after(
        EMBRACE_TIME,
        () => this.stage === WeddingStage.Question && this.#enterStage(WeddingStage.SubMain),
      )
    if (!partner || question === LAST_WORD) return
    const answers = this.world.tables.Wedding_talk.getDataByKey(question)!.answer1
    const wait = partner instanceof Bot ? READING_TIME : ANSWER_TIME
    this.world.after(wait, () => {
      if (this.#question.question === question) this.answer(partner, answers.indexOf(pickOne(answers)) + 1)
    })
  }

  #startFeast(): void {
    this.on.married(this)
    const wait = this.until - this.world.seconds() - BOX_TIME
    this.world.after(Math.max(wait, 1), () => this.#showBoxes())
    for (const [i, partner] of this.couple.entries())
      if (partner instanceof Bot) this.world.after(12 + 3 * i, () => this.cheer(partner))
  }

  #showBoxes(): void {
    if (this.stage !== WeddingStage.SubMain || this.#round) return
    this.#round = 1
    this.#boxesUntil = Math.min(this.until, this.world.seconds() + ConfigGlobal.treasure_hunt_exist_time)
    this.#boxes = this.row.points.map(([x, y], i) => ({
      n: i + 1,
      pos: { x, y },
      open_num: 0,
      open_limit: this.row.output_num,
      role_list: [],
      round: this.#round,
    }))
    for (const guest of this.#guests.keys()) this.#sendBoxes(guest)
    this.world.after(this.#boxesUntil - this.world.seconds(), () => this.#removeBoxes())
    // If the world stops before the end, the party has taken place even so.
    this.world.after(this.#length, () => this.#end(), true)
  }

  #removeBoxes(): void {
    if (!this.#boxes.length) return
    this.#boxes = []
    for (const guest of this.#guests.keys()) this.#sendBoxes(guest)
  }

  get #heatState(): { fire_val: number; fire_max: number } {
    return { fire_val: this.#heat, fire_max: this.row.active_standard[0] ?? 0 }
  }

  #broadcast<K extends Extract<keyof Messages, `${string}_s2c`>>(name: K, body: Messages[K]): void {
    this.world.broadcast(name, body, this.#guests.keys())
  }

  #sendOthers(player: Player, type: AreaUpdate, pos_list: Point[] = []): void {
    const others = [...this.#guests.keys()].filter(other => other !== player)
    this.world.broadcast(
      "marry.marry_scene_broadcast_s2c",
      { type, action_member: [this.#memberOf(player)], pos_list },
      others,
    )
  }

  #sendEntry(player: Player, members: readonly Player[]): void {
    const guest = this.#guests.get(player)
    const ext = {
      cheerNum: Number(!!guest?.hasCheered),
      fireNum: this.#rocketsOf(player),
      fire_max: this.#heatState.fire_max,
      isEnterMoney: Number(!!guest?.hasPaid),
    }
    player.send("marry.marry_scene_enter_s2c", {
      wedding_id: this.id,
      stage: this.stage,
      stage_time: this.until,
      fire_val: this.#heat,
      bride_list: this.couple.map(({ id }) => id),
      party_type: this.row.id,
      ext: extOf(MarryStageExtElemDefine, ext),
      member_list: members.map(member => this.#memberOf(member)),
    })
  }

  #memberOf(player: Player) {
    return {
      role_id: player.id,
      role_name: player.saved.name,
      figure: figureAt(player, this.couple.includes(player)),
      pos: this.#guests.get(player)?.pos ?? { x: 0, y: 0 },
      // Hides the activity marker.
      break: 1,
      pos_list: [],
    }
  }

  /** Sends the treasure boxes that a guest can still open. */
  #sendBoxes(player: Player): void {
    const { opened = 0 } = this.#guests.get(player) ?? {}
    const canOpen = opened < this.row.output_get_num
    player.send("marry.marry_scene_box_info_s2c", {
      round: this.#boxes.length ? this.#round : 0,
      box_list: this.#boxes.filter(({ role_list }) => canOpen && !role_list.includes(player.id)),
      my_open: opened,
      countdown: this.#boxesUntil,
    })
  }
}

/** Returns the couple's public information. */
export function bridesOf(couple: readonly Player[]): WeddingBride[] {
  return couple.map(one => ({ role_id: one.id, figure: figureAt(one, true), info_list: publicInfoOf(one) }))
}

/**
 * Returns the look that a player has chosen for weddings. The default is the everyday look without mount and artifact,
 * and with a glass instead of a weapon. Players who are about to marry wear wedding clothes, unless they have chosen
 * another job's look.
 */
export function partyFigure(player: Player, isMarrying = paidWeddingOf(player) > 0 || isWeddingOf(player)): RoleFigure {
  const everyday = figureOf(player)
  const headwear = isMarrying ? HIDDEN_LOOK : OWN_LOOK
  const equip_list = everyday.equip_list.map(({ k, v }) => ({
    k,
    v: k === FigurePart.Weapon ? GLASS : ON_HEAD.includes(k) ? headwear : v,
  }))
  const { figure = { ...everyday, mount_figure: 0, artifact_figure: 0, equip_list } } = player.data("wedding")
  const wearsWeddingClothes = isMarrying && figure.job_figure === everyday.job_figure
  return {
    ...figure,
    skin_list: wearsWeddingClothes ? [{ k: SkinType.Dress, v: WEDDING_CLOTHES }] : everyday.skin_list,
  }
}

/** Returns a player's look at weddings as other players see it. */
function figureAt(player: Player, isMarrying: boolean): RoleFigure {
  const figure = partyFigure(player, isMarrying)
  const everyday = figureOf(player)
  // Bots don't wear masks at weddings.
  const everydayHeadwear = (key: number) =>
    !ON_HEAD.includes(key) || (key === FigurePart.Face && player instanceof Bot)
      ? 0
      : (everyday.equip_list.find(({ k }) => k === key)?.v ?? 0)
  return {
    ...figure,
    equip_list: figure.equip_list.map(({ k, v }) => ({ k, v: Math.max(0, v || everydayHeadwear(k)) })),
  }
}
