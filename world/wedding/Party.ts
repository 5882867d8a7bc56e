import type { Messages, RoleFigure } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { Gender } from "../../src/config/contract/gender"
import { AreaUpdate } from "../../src/config/contract/grounds"
import { FIREWORK, PartyAction, WeddingStage } from "../../src/config/contract/marriage"
import type { Row } from "../../src/config/Tables"
import { paidWeddingOf } from "../bonds"
import { between, pickOne } from "../chance"
import { figureOf, publicInfoOf } from "../character"
import { amountOf, canPay, give, pay, reward, rewardsOf } from "../economy"
import type { Player } from "../Player"
import { Bot } from "../people/Bot"
import type { World } from "../World"
import { type Booking, Invitation } from "./bookings"

type Point = { x: number; y: number }
type Box = Messages["marry.marry_scene_box_info_s2c"]["box_list"][number]

/** Somebody who has come; what they have done counts until the party is over. */
interface Guest {
  pos: Point
  hasPaid: boolean
  hasCheered: boolean
  fireworks: number
  opened: number
}

/** Where a figure has weapons, hats and faces. */
const [HAND, HAT, FACE] = [1, 2, 3]
const ON_HEAD = [HAT, FACE]
/** In place of a hat or a face: none is shown. */
const HIDDEN = -1
/** A row of `Appearance`. */
const GLASS = 4021
/** The kind of a skin that is a dress, and the row of `Skin` that nobody wears elsewhere. */
const [DRESS, WEDDING_CLOTHES] = [2, 14]
/** The quiz: two questions, and the dog's last word. */
const LAST_WORD = 3
/** How long somebody may think, and how long an answer can be read. */
const [PATIENCE, READING] = [14, 4]
/** From the dog's last word until the couple has hugged. */
const EMBRACE = 27
/** Boxes come at the latest so long before the feast ends. */
const BOXES_LAST = 80
/** How many of the cast come uninvited. */
const ONLOOKERS = 7

/** Where the couple says yes, and stands until one of them walks on. */
const ALTAR: readonly Point[] = [
  { x: -80, y: 88 },
  { x: 80, y: 88 },
]

const running = new WeakMap<World, Party>()

/** The party that is announced or runs. */
export function partyIn(world: World): Party | undefined {
  return running.get(world)
}

/** Whether the player's own wedding runs. */
export function isWeddingOf(player: Player): boolean {
  return !!partyIn(player.world)?.couple.includes(player)
}

/** A wedding with all its guests, from the announcement to the last dance. Everybody in the hall sees the same. */
export class Party {
  stage = WeddingStage.NotStart
  /** When the stage ends. */
  until = 0
  readonly id: number
  readonly row: Row<"Marry">
  readonly couple: readonly Player[]
  readonly #guests = new Map<Player, Guest>()
  #heat = 0
  #question = { question: 0, answer_id: 0, answer: 0 }
  #round = 0
  #boxes: Box[] = []
  #boxesUntil = 0

  /** `on.married` is called once the two have said yes, `on.over` when all go home. */
  constructor(
    readonly world: World,
    readonly booking: Booking,
    private readonly on: { married(party: Party): void; over(party: Party): void; changed(party: Party): void },
  ) {
    running.set(world, this)
    this.id = world.seconds()
    this.row = world.tables.Marry.getDataByKey(booking.type)!
    this.couple = booking.couple.flatMap(id => world.people.find(id) ?? [])
    this.#enter(WeddingStage.previewStart)
    this.#invite()
  }

  get guestCount(): number {
    return [...this.#guests.keys()].filter(guest => !this.couple.includes(guest)).length
  }

  isInvited(player: Player): boolean {
    return this.couple.includes(player) || this.booking.guests[player.id] === Invitation.Accepted
  }

  /** Whether there is a place left for the player, and the price of it. */
  canEnter(player: Player): boolean {
    if (this.#guests.has(player) || this.isInvited(player)) return true
    const isPaid = canPay(player, this.row.enter_spend)
    return this.guestCount < this.row.num_max && isPaid
  }

  hasGuest(player: Player): boolean {
    return this.#guests.has(player)
  }

  /** Lets somebody in, or back in. Whoever isn't invited pays once. */
  enter(player: Player, pos: Point): void {
    let guest = this.#guests.get(player)
    if (!guest) {
      const hasPaid = !this.isInvited(player)
      if (hasPaid && !(this.canEnter(player) && pay(player, this.row.enter_spend))) {
        this.#sendHall(player, [])
        return
      }
      const [fireworks = 0] = this.row.active_free_num
      guest = { pos, hasPaid, hasCheered: false, fireworks, opened: 0 }
      this.#guests.set(player, guest)
      player.data("favor").weddings++
      this.#sendOthers(player, AreaUpdate.Arrived)
      this.on.changed(this)
    }
    this.welcomeBack(player)
  }

  /** Shows the hall to a guest whose client has lost sight of it. */
  welcomeBack(player: Player): void {
    if (!this.#guests.has(player)) return
    this.#sendHall(player, [...this.#guests.keys()])
    player.send("marry.marry_party_fire_val_s2c", this.#heatNow)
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
    this.#tell("marry.marry_party_main_answer_s2c", { answer_id, answer })
    this.world.after(READING, () => this.#ask(question + 1))
  }

  /** One of the couple raises a glass to all. */
  cheer(player: Player): boolean {
    const guest = this.#guests.get(player)
    const [closes = 0] = this.row.cheers_time
    const isOpen = this.stage === WeddingStage.SubMain && this.world.seconds() < this.until - closes
    if (!guest || guest.hasCheered || !isOpen || !this.couple.includes(player)) return false
    guest.hasCheered = true
    const reward_list = rewardsOf(this.row.output1)
    for (const other of this.#guests.keys()) give(other, this.row.output1)
    this.#tell("marry.marry_party_action_all_s2c", { action: PartyAction.Cheer, action_id: player.id, reward_list })
    return true
  }

  /** Lights fireworks. What is left of those that cost nothing; nothing when it can't be. */
  light(player: Player, count: number, isBought: boolean): number | undefined {
    const guest = this.#guests.get(player)
    if (!guest || this.stage !== WeddingStage.SubMain) return undefined
    if (isBought) {
      const [currency = 0] = this.world.tables.Goods.getDataByKey(FIREWORK)!.price
      if (!pay(player, [[currency, ConfigGlobal.wedding_active_cost * count]])) return undefined
    } else {
      const own = Math.max(0, count - guest.fireworks)
      if (this.#rocketsOf(player) < count || (own && !pay(player, [[FIREWORK, own]]))) return undefined
      guest.fireworks -= count - own
    }
    this.#heat += ConfigGlobal.wedding_active_add * count
    this.#tell("marry.marry_party_action_all_s2c", {
      action: PartyAction.Fireworks,
      action_id: player.id,
      reward_list: [],
    })
    this.#tell("marry.marry_party_fire_val_s2c", this.#heatNow)
    if (this.#heat >= this.#heatNow.fire_max) this.#bringBoxes()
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

  /** The next stage, for developers who don't want to wait. */
  hurry(): void {
    this.#enter(this.stage + 1)
  }

  /** How many rockets somebody can light without paying: those of the party, and their own. */
  #rocketsOf(player: Player): number {
    return (this.#guests.get(player)?.fireworks ?? 0) + amountOf(player, FIREWORK)
  }

  #enter(stage: WeddingStage): void {
    if (stage > WeddingStage.Over) {
      running.delete(this.world)
      this.stage = WeddingStage.NotStart
      this.on.over(this)
      this.on.changed(this)
      return
    }
    const seconds = this.row.process_time[stage - 1] ?? 10
    this.stage = stage
    this.until = this.world.seconds() + seconds
    // The hall reads the end of the stage from what the whole realm is told.
    this.on.changed(this)
    for (const guest of this.#guests.keys()) this.sendStage(guest)
    if (stage === WeddingStage.Main) {
      for (const guest of this.#guests.keys()) this.#stand(guest)
      for (const [i, partner] of this.#sides.entries())
        Object.assign(this.#guests.get(partner) ?? {}, { pos: ALTAR[i] })
    }
    this.world.after(seconds, () => this.stage === stage && this.#enter(stage + 1))
    if (stage === WeddingStage.Question) this.#ask(1)
    else if (stage === WeddingStage.SubMain) this.#feast()
    else if (stage === WeddingStage.End) this.#endBoxes()
  }

  /** Friends who said yes come, and some who have heard the music. */
  #invite(): void {
    const { world, booking } = this
    const invited = Object.entries(booking.guests).flatMap(([id, state]) =>
      state === Invitation.Accepted ? (world.people.find(Number(id)) ?? []) : [],
    )
    const onlookers = world.people.near(
      this.couple[0]!,
      ONLOOKERS,
      member => member.isOnline && !this.couple.includes(member),
    )
    const bots = [...this.couple, ...invited, ...onlookers].filter(guest => guest instanceof Bot)
    for (const [i, member] of [...new Set(bots)].entries())
      world.after(1 + i, () => {
        if (this.stage === WeddingStage.NotStart || this.#guests.has(member)) return
        this.#guests.set(member, { pos: this.#anywhere(), hasPaid: false, hasCheered: false, fireworks: 3, opened: 0 })
        this.#sendOthers(member, AreaUpdate.Arrived)
        if (this.#isCeremony) this.#stand(member)
        this.#stroll(member)
      })
  }

  /** The cast walks about, and lights a rocket now and then. */
  #stroll(member: Bot): void {
    const guest = this.#guests.get(member)
    if (!guest || this.stage === WeddingStage.NotStart) return
    const isBusy = this.#isCeremony || (this.couple.includes(member) && this.stage < WeddingStage.SubMain)
    if (!isBusy) {
      if (this.stage === WeddingStage.SubMain && guest.fireworks && Math.random() < 0.3) this.light(member, 1, false)
      else this.move(member, [guest.pos, this.#anywhere()])
    }
    this.world.after(between(5, 16), () => this.#stroll(member))
  }

  /** Which of the couple stands left and which right, as every client has it. */
  get #sides(): Player[] {
    const side = (one: Player) => Number(one.data("role").gender === Gender.Female)
    return [...this.couple].sort((a, b) => side(a) - side(b) || a.id - b.id)
  }

  get #isCeremony(): boolean {
    return this.stage === WeddingStage.Main || this.stage === WeddingStage.Question
  }

  /** For the ceremony the cast lines up along both sides of the carpet, and looks at it. */
  #stand(guest: Player): void {
    if (!(guest instanceof Bot) || this.couple.includes(guest)) return
    const place = [...this.#guests.keys()].filter(other => !this.couple.includes(other)).indexOf(guest)
    const side = place % 2 ? 1 : -1
    const row = Math.floor(place / 2)
    const y = -90 - 130 * (row % 5)
    const x = side * Math.min(640, 225 + 26 * (row % 5) + 110 * Math.floor(row / 5))
    this.move(guest, [this.#guests.get(guest)!.pos, { x: x + side * 40, y }, { x, y }])
  }

  #anywhere(): Point {
    const [left = 0, bottom = 0, right = 0, top = 0] = this.row.pos_limit
    return { x: between(left, right), y: between(bottom, top) }
  }

  /** The partners answer by turns; whoever says nothing in time is helped. */
  #ask(question: number): void {
    if (this.stage !== WeddingStage.Question || question > LAST_WORD) return
    const who = this.couple[(question - 1) % this.couple.length]
    this.#question = { question, answer_id: question < LAST_WORD ? (who?.id ?? 0) : 0, answer: 0 }
    for (const guest of this.#guests.keys()) this.sendQuestion(guest)
    if (question === LAST_WORD)
      this.world.after(EMBRACE, () => this.stage === WeddingStage.Question && this.#enter(WeddingStage.SubMain))
    if (!who || question === LAST_WORD) return
    const answers = this.world.tables.Wedding_talk.getDataByKey(question)!.answer1
    const wait = who instanceof Bot ? READING : PATIENCE
    this.world.after(wait, () => {
      if (this.#question.question === question) this.answer(who, answers.indexOf(pickOne(answers)) + 1)
    })
  }

  #feast(): void {
    this.on.married(this)
    const wait = this.until - this.world.seconds() - BOXES_LAST
    this.world.after(Math.max(wait, 1), () => this.#bringBoxes())
    for (const [i, member] of this.couple.entries())
      if (member instanceof Bot) this.world.after(12 + 3 * i, () => this.cheer(member))
  }

  #bringBoxes(): void {
    if (this.stage !== WeddingStage.SubMain || this.#round) return
    this.#round = 1
    this.#boxesUntil = Math.min(this.until, this.world.seconds() + ConfigGlobal.treasure_hunt_exist_time)
    this.#boxes = this.row.points.map(([x = 0, y = 0], i) => ({
      ...{ n: i + 1, pos: { x, y }, open_num: 0, open_limit: this.row.output_num },
      ...{ role_list: [], round: this.#round },
    }))
    for (const guest of this.#guests.keys()) this.#sendBoxes(guest)
    this.world.after(this.#boxesUntil - this.world.seconds(), () => this.#endBoxes())
  }

  #endBoxes(): void {
    if (!this.#boxes.length) return
    this.#boxes = []
    for (const guest of this.#guests.keys()) this.#sendBoxes(guest)
  }

  get #heatNow(): { fire_val: number; fire_max: number } {
    return { fire_val: this.#heat, fire_max: this.row.active_standard[0] ?? 0 }
  }

  #tell<K extends Extract<keyof Messages, `${string}_s2c`>>(name: K, body: Messages[K]): void {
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

  #sendHall(player: Player, members: readonly Player[]): void {
    const guest = this.#guests.get(player)
    const ext = [Number(!!guest?.hasCheered), this.#rocketsOf(player), this.#heatNow.fire_max, Number(!!guest?.hasPaid)]
    player.send("marry.marry_scene_enter_s2c", {
      wedding_id: this.id,
      stage: this.stage,
      stage_time: this.until,
      fire_val: this.#heat,
      bride_list: this.couple.map(({ id }) => id),
      party_type: this.row.id,
      ext: ext.map((v, i) => ({ k: i + 1, v })),
      member_list: members.map(member => this.#memberOf(member)),
    })
  }

  #memberOf(player: Player) {
    return {
      role_id: player.id,
      role_name: player.saved.name,
      figure: figureAt(player, this.couple.includes(player)),
      pos: this.#guests.get(player)?.pos ?? { x: 0, y: 0 },
      break: 1,
      pos_list: [],
    }
  }

  /** Each guest sees only the boxes that they can still open. */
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

/** The couple as everybody is told of them. */
export function bridesOf(couple: readonly Player[]): Messages["marry.marry_party_info_s2c"]["bride_list"] {
  return couple.map(one => ({ role_id: one.id, figure: figureAt(one, true), info_list: publicInfoOf(one) }))
}

/**
 * What somebody has chosen to wear at parties. Whoever hasn't comes on foot, with a glass in place of the weapon.
 * Before their own wedding people wear white, unless they have chosen another calling's clothes.
 */
export function partyFigure(player: Player, isMarrying = paidWeddingOf(player) > 0 || isWeddingOf(player)): RoleFigure {
  const everyday = figureOf(player)
  const bare = isMarrying ? HIDDEN : 0
  const equip_list = everyday.equip_list.map(({ k, v }) => ({
    k,
    v: k === HAND ? GLASS : ON_HEAD.includes(k) ? bare : v,
  }))
  const { figure = { ...everyday, mount_figure: 0, artifact_figure: 0, equip_list } } = player.data("wedding")
  const isInWhite = isMarrying && figure.job_figure === everyday.job_figure
  return { ...figure, skin_list: isInWhite ? [{ k: DRESS, v: WEDDING_CLOTHES }] : everyday.skin_list }
}

/** What somebody wears at parties, as others see it. */
function figureAt(player: Player, isMarrying: boolean): RoleFigure {
  const figure = partyFigure(player, isMarrying)
  const everyday = figureOf(player)
  // Where nothing is chosen for the head, that is as it is every day. The cast leaves its masks at home.
  const unchosen = (place: number) =>
    !ON_HEAD.includes(place) || (place === FACE && player instanceof Bot)
      ? 0
      : (everyday.equip_list.find(({ k }) => k === place)?.v ?? 0)
  return {
    ...figure,
    equip_list: figure.equip_list.map(({ k, v }) => ({ k, v: Math.max(0, v || unchosen(k)) })),
  }
}
