import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import type { Point } from "../../../base/V2"
import type { ActivityType } from "../../../config/contract/activities"
import { Draws } from "../../../config/contract/draws"
import { RungState } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import { Toggle } from "../../../engine/components/Toggle"
import { type Node, NodeEvent } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { coloured } from "../../shared/colours"
import { goodsName } from "../../shared/goodsName"
import { owned, priceColour, showPrice, showPurse } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import {
  countRewardsOf,
  DrawEventDefine,
  goodsOf,
  type HorseCarnivalInfo,
  isReplaced,
  type Lottery,
  prizesOf,
} from "../draw/DrawDefine"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { runClock, timeLeftText } from "./clock"
import { isOpen } from "./gate"
import { packsOf } from "./packs"
import { Ring, type Spin } from "./Ring"
import { type Step, StepReward } from "./StepReward"
import { showCost } from "./showCost"
import { prizeScreens, showPrize } from "./showPrize"

/** The quality of the grand prize, which is guaranteed after a number of draws. */
const GRAND = 5
/** Seconds for which each of the best prizes is shown. */
const BEST_SECONDS = 5
/** Scale and place of the lamps on the wheel. */
const LAMPS_SIZE = 2.27
const LAMPS_PLACE = { x: 0, y: 6 }
/** Scale of the lamps around a prize. */
const SLOT_LAMPS_SIZE = 0.42
const FIGURE_PLACE = { x: 0, y: -116 }
/** Seconds in which the list of winners returns to its first row. */
const REWIND_SECONDS = 0.2
/** Milliseconds after a draw in which the wheel can't be closed before the server has answered. */
const ANSWER_TIMEOUT = 3000

/** Returns markup for a highlighted number. */
const marked = (value: number) => coloured(value, 0xffe44d)

export interface EventWheel {
  /** The activity whose prizes are drawn. */
  type(): ActivityType
  spin?: Partial<Spin>
  /** The class that animates the light on the ring. Default: `Ring`. */
  ring?: typeof Ring
  /** Storage key for the option to skip the animation. */
  skipKey?: string
  /** Seconds after which the next winner is shown, and for which the list scrolls to it. */
  newsEvery?: number
  /** The first winner is repeated after the last, and the list jumps back instead of scrolling. */
  repeatsFirstWinner?: boolean
  /** The texts for claimed and claimable rewards for the number of draws. */
  claimTexts?: Step["texts"]
  /** The text with the number of draws within which one of the best prizes is guaranteed. */
  bestWithin?(): string
  /** The effect with the lamps on the wheel, its animation at rest, and the one during a draw. */
  lamps?: readonly [effect: string, atRest: string, drawing: string]
  /** The animation of the same effect with a figure behind the prizes. */
  figure?: string
  /** The animation of the same effect around the highlighted prize. */
  slotLamps?: string
  /** The atlas and the frames of prizes, by quality. Default: the usual frames of goods. */
  frames?: readonly [atlas: string, names: readonly string[]]
  /** Whether a prize is presented on a screen of its own. */
  isSpecial?(prize: Prize): boolean
  /**
   * Which prizes show "yours within N draws". Default: those in the server's list. For the grand prize the number is
   * computed from its row and the draws so far.
   */
  guarantees?: "grand" | "grand and listed"
  /** Whether the numbers of remaining draws and prizes are hidden, because the server doesn't count them. */
  isUncounted?(): boolean
  /** The text on a limited prize. Default: "3 left". */
  limitText?(left: number): string
  /** Opens the packs with tickets. Also called if the player has too few tickets. */
  packs(type: ActivityType): void
  store?(type: ActivityType): void
  tasks?(type: ActivityType): void
  /** Opens the chances. `button` is the tapped node. */
  rates(type: ActivityType, button: Node): void
  /** The draw buttons have no red dot. */
  hidesDrawDots?: boolean
  /** Prizes on the ring have no frame in the colour of their quality. */
  isFrameless?: boolean
  /** Scrolls the rewards for the number of draws to the first claimable one. */
  findsClaims?: boolean
  /** Opens the screen on which players choose the grand prize. */
  choose?(type: ActivityType): void
  /** Counts the red dot of the choice. */
  chooseRed?(): number
}

type Prize = Row<"Mount_draw">

const defaultSpin: Spin = { laps: 4, seconds: 2, pause: 0.5, sound: "common_zhuanpan" }

const defaultRules = {
  ring: Ring,
  skipKey: "SkipHCAnim",
  newsEvery: 1,
  limitText: left => textWith(Texts.TriesLeftOfWheel, left),
  claimTexts: [Texts.ClaimedOfWheel, Texts.ClaimOfWheel] as readonly [Texts, Texts],
  bestWithin: () => GetLanguage(Texts.BestWithinDrawsOfWheel),
  isSpecial: ({ goods_type }) => goods_type > 0,
} satisfies Partial<EventWheel>

/** A ring of prizes, from which the player draws one or ten at a time. Its prefab is a `WheelPage`. */
export abstract class EventWheelView extends BaseView {
  abstract readonly rules: EventWheel
  /** Default rules of a kind of wheel. They replace the general defaults. */
  protected readonly usual: Partial<EventWheel> = {}
  /** The rules with all defaults. */
  protected wheel!: EventWheel & typeof defaultRules
  override fullScreen = true
  override poolTime = 3000
  ring!: Ring
  slots: readonly ItemGrid[] = []
  best!: ItemGrid
  counts!: UIList<StepReward>
  /** Prizes by their position on the ring. */
  prizes: (Prize | undefined)[] = []
  /** The draw that is being animated. */
  answer?: Lottery
  /** The `gtid` of the draw's special prize, or 0. Stored, because the player may change the choice meanwhile. */
  special = 0
  /** The draw whose rewards are listed after the screen of its special prize has closed. */
  held?: Lottery
  /** When the last draw was requested, in milliseconds. */
  #drawnAt = 0
  winners!: UIList<Winner>
  #winnerTimer = 0
  /** A counter for the rotation of the best prizes. */
  bestIndex = 0
  #lamps = 0
  /** The prize that is shown in the middle. */
  middle?: Prize

  get type(): ActivityType {
    return this.rules.type()
  }

  override onInit(): void {
    this.wheel = { ...defaultRules, ...this.usual, ...this.rules }
    const { ring: RingKind, spin, skipKey, packs, store, tasks, rates, choose } = this.wheel
    const nodes = this.need("turn/itemRoll").children
    this.slots = nodes.map(node => new ItemGrid(this, node))
    this.ring = new RingKind(this, nodes, { ...defaultSpin, ...spin })
    this.best = new ItemGrid(this, this.need("best"))
    this.best.node.active = false
    this.counts = this.addList("scroll", StepReward)
    this.winners = this.addList("winners", Winner)
    this.onClick("draw1", () => this.draw(Draws.One))
    this.onClick("draw10", () => this.draw(Draws.Ten))
    this.onClick("skip", () => this.land())
    this.onClick("coin0", () => this.showTicketTips())
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(this.type))
    const sign = this.node.find("grand")
    if (sign) this.onClick(sign, () => uiMgr.openView("CommonPopTipsView", GetLanguage(Texts.SureDrawRules), sign))
    for (const [name, go] of Object.entries({ packs, store, tasks, rates, choose })) {
      const node = go && this.node.find(name)
      if (node) this.onClick(node, () => go(this.type, node))
    }
    const toggle = this.need("toggle", Toggle)
    this.addComponentCallbackListener(toggle.node, NodeEvent.Toggle, () =>
      StorageUtil.set(skipKey, Number(toggle.isOn)),
    )
  }

  /** During a draw, the first tap only ends the animation and shows the prizes. Before the answer it does nothing. */
  override leave(): void {
    if (this.answer) this.land()
    else if (!this.#isWaiting) {
      // The screen of the special prize is still loading.
      if (this.held) this.reward(this.held)
      this.close()
    }
  }

  /** Whether the prizes of a draw can still arrive. If the server stays silent, the player can leave. */
  get #isWaiting(): boolean {
    return ISN("HorseCarnivalControl").isDrawing(this.type) && platform.now() - this.#drawnAt < ANSWER_TIMEOUT
  }

  override registerUpdateHandler(): void {
    this.addEvent(DrawEventDefine.OnHorseCarnivalUpdate, () => {
      this.showWinners()
      this.show()
    })
    this.addEvent(DrawEventDefine.OnHorseCarnivalReward, this.show)
    this.addEvent(DrawEventDefine.OnHorseCarnivalLottery, answer => this.play(answer))
    for (const event of [
      BagEventDefine.GOODS_INFO_UPDATE,
      RoleEventDefine.ROLE_RES_UPDATE,
      ActivityEventDefine.OnActivityInfoUpdate,
    ])
      this.addEvent(event, this.showCosts)
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, this.showChoiceDot)
    for (const event of [ActivityEventDefine.OnActivityInfoTaskUpdate, ActivityEventDefine.OnActivityInfoUpdate])
      this.addEvent(event, this.showTasks)
    this.addEvent(ViewEvent.ViewClose, view => this.onViewClose(view))
  }

  override onAfterOpen(): void {
    const { skipKey, lamps } = this.wheel
    this.ring.reset()
    this.clearDraw()
    this.held = undefined
    this.need("toggle", Toggle).isOn = StorageUtil.isOn(skipKey)
    ISN("HorseCarnivalControl").send_24_16(this.type)
    runClock(this, () => timeLeftText(this.type))
    this.need("packs").active = packsOf(this.type).length > 0
    this.#lamps = lamps ? this.addUIEffect(lamps[0], this.need("turn/img"), -1, LAMPS_PLACE, LAMPS_SIZE) : 0
    this.#animateLamps(false)
    this.#addStillLamps()
    this.showCosts()
    this.showTasks()
    this.showWinners()
    this.show()
    this.every(BEST_SECONDS, () => this.showBest())
    this.showBest()
  }

  /** Adds the effects whose animation doesn't change during a draw. */
  #addStillLamps(): void {
    const { lamps: [effect] = [], figure, slotLamps } = this.wheel
    if (!effect) return
    const add = (animation: string, parent: Node, place: Point, size: number) =>
      this.addUIEffect(effect, parent, -1, place, size, added => {
        added.aniName = animation
      })
    if (figure) add(figure, this.need("turn/img"), FIGURE_PLACE, 1)
    if (slotLamps)
      for (const { node } of this.slots) add(slotLamps, need(node, "select"), { x: 0, y: 0 }, SLOT_LAMPS_SIZE)
  }

  #animateLamps(isDrawing: boolean): void {
    const effect = this.getUIEffect(this.#lamps)
    const [, atRest = "", drawing = ""] = this.wheel.lamps ?? []
    if (effect) effect.aniName = isDrawing ? drawing : atRest
  }

  get info(): HorseCarnivalInfo {
    return ISN("HorseCarnivalDataCache").getInfo(this.type)
  }

  show(): void {
    const { info } = this
    const { isUncounted, limitText, isFrameless, frames, claimTexts, bestWithin, findsClaims } = this.wheel
    this.showChoiceDot()
    this.prizes = []
    for (const prize of prizesOf(this.type)) this.prizes[prize.order - 1] = prize
    for (const [i, slot] of this.slots.entries()) {
      const prize = this.prizes[i]
      slot.node.active = !!prize
      if (!prize) continue
      const [gtid = 0, count = 0] = goodsOf(prize, info)
      slot.SetItemId(gtid, count)
      need(slot.node, "imgFrame").active = !isFrameless
      const frame = frames?.[1][configGoods.getDataByKey(gtid)?.quality ?? 0]
      if (frame) this.loadIcon(need(slot.node, "imgFrame", Sprite), frames[0], frame)
      const limit = this.need(`turn/itemRoll/itemGrid${i}/limit`, Label)
      limit.node.active = prize.num > 0 && !isUncounted?.()
      limit.text = limitText(prize.num - (info.get_drop.get(prize.id) ?? 0))
      const mark = slot.node.find("grandMark")
      if (mark) mark.active = prize.quality === GRAND && !isReplaced(prize, info)
    }
    this.need("sure").active = !isUncounted?.()
    this.need("sure/txtSure", Label).text = format(bestWithin(), info.remain_draw)
    this.need("made/txtCount", Label).text = String(info.count)
    this.counts.datas = countRewardsOf(this.type).map(({ id, type, cumulative_times, reward }) => ({
      goods: reward,
      state: info.gotReward.has(id)
        ? RungState.Claimed
        : info.count < cumulative_times
          ? RungState.Ahead
          : RungState.Claimable,
      done: info.count,
      goal: cumulative_times,
      texts: claimTexts,
      claim: () => ISN("HorseCarnivalControl").send_24_18(type, id),
    }))
    const claimable = this.counts.datas?.findIndex(({ state }) => state === RungState.Claimable) ?? -1
    if (findsClaims && claimable >= 0) this.counts.scrollTo(claimable, 0.02)
    this.showSureIn(this.middle)
  }

  /** Shows the winners one after the other, from the first. */
  showWinners(): void {
    const { lucky_list } = this.info
    const { newsEvery, repeatsFirstWinner } = this.wheel
    const winners = repeatsFirstWinner ? [...lucky_list, ...lucky_list.slice(0, 1)] : lucky_list
    this.need("winners").active = winners.length > 0
    this.winners.datas = winners
    this.winners.toStart()
    let place = 0
    this.removeTimer(this.#winnerTimer)
    this.#winnerTimer = this.every(newsEvery, () => {
      place = (place + 1) % Math.max(winners.length, 1)
      this.winners.scrollTo(place, place ? newsEvery : repeatsFirstWinner ? 0 : REWIND_SECONDS)
    })
  }

  /** Shows the next of the best prizes in the middle of the ring. Those that are used up are left out. */
  showBest(): void {
    const all = this.prizes.filter(prize => prize && (prize.goods_type || prize.is_jackpot || prize.quality === GRAND))
    const left = all.filter(prize => !prize?.num || (this.info.get_drop.get(prize.id) ?? 0) < prize.num)
    const best = left.length ? left : all
    // The grand prize comes first, then the rarest.
    const rankOf = (prize?: Prize) => (prize?.quality === GRAND ? Number.MAX_VALUE : (prize?.guaranteed ?? 0))
    if (this.wheel.guarantees) best.sort((a, b) => rankOf(b) - rankOf(a))
    const prize = best[this.bestIndex++ % Math.max(best.length, 1)]
    this.best.node.active = !!prize
    if (prize) this.best.SetItemId(...goodsOf(prize, this.info))
    this.middle = prize
    this.showSureIn(prize)
  }

  /** Shows in how many draws a prize is guaranteed. */
  showSureIn(prize: Prize | undefined): void {
    const caption = this.node.find("grand")
    if (!caption) return
    const isGrand = !!this.wheel.guarantees && prize?.quality === GRAND
    const draws = prize ? this.drawsUntil(prize) : 0
    // It also opens the explanation of guaranteed prizes.
    caption.active = prize?.quality === GRAND || draws > 0
    const text = isGrand ? Texts.YoursWithinDrawsOfWheel : Texts.YoursWithinDraws
    need(caption, "txtGrand", RichText).text =
      draws > 0 ? textWith(text, marked(draws)) : GetLanguage(Texts.TheGrandPrizeOfDraw)
    const total = this.node.find("total")
    if (!total) return
    const sureBy = prize?.guaranteed ?? 0
    total.active = !isGrand && sureBy > this.info.count
    need(total, "txtTotal", RichText).text = textWith(Texts.SureByDraw, marked(sureBy))
  }

  /** The number of draws until a prize is guaranteed. 0 if it never is. */
  drawsUntil(prize: Prize): number {
    const { info } = this
    const { guarantees } = this.wheel
    if (guarantees && prize.quality === GRAND) return isReplaced(prize, info) ? 0 : prize.guaranteed - info.count
    return guarantees === "grand" ? 0 : (info.guaranteed_list.get(prize.id) ?? 0)
  }

  showCosts(): void {
    const cache = ISN("HorseCarnivalDataCache")
    const [gtid, count] = cache.GetCost(this.type) ?? [0, 0]
    const [bonus, more] = cache.GetDrawReward(this.type) ?? [0, 0]
    showPurse(this, this.need("coin0"), gtid)
    for (const [name, times] of [
      ["draw1", 1],
      ["draw10", 10],
    ] as const) {
      showCost(this, this.need(`${name}/price`), gtid, count * times)
      this.need(`${name}/red`).active = !this.wheel.hidesDrawDots && isOpen(this.type) && owned(gtid) >= count * times
      this.need(`${name}/bonus`).active = bonus > 0
      if (!bonus) continue
      showPrice(this, this.need(`${name}/bonus`), bonus, more * times)
      // The bonus is a gift, not a price.
      const label = this.need(`${name}/bonus/txtPrice`, Label)
      label.text = `x${label.text}`
      label.color = priceColour(true)
    }
  }

  showTicketTips(): void {
    const [gtid = 0] = ISN("HorseCarnivalDataCache").GetCost(this.type) ?? []
    ISN("BagModel").OpenItemTips(gtid, this.need("coin0/txtNum"))
  }

  showTasks(): void {
    const red = this.node.find("tasks/red")
    if (red) red.active = ISN("ActivityDataCache").GetTaskRedNum(this.type) > 0
  }

  showChoiceDot(): void {
    const { chooseRed } = this.wheel
    if (chooseRed) this.need("choose/red").active = chooseRed() > 0
  }

  /** Requests a draw, also after the end of the event: the server decides. */
  draw(times: Draws): void {
    const [gtid, count] = ISN("HorseCarnivalDataCache").GetCost(this.type) ?? [0, 0]
    if (owned(gtid) < count * (times === Draws.Ten ? 10 : 1)) {
      if (this.need("packs").active) this.wheel.packs(this.type)
      else tip(Texts.TooLittle)
    } else if (!ISN("HorseCarnivalControl").isDrawing(this.type)) {
      this.#drawnAt = platform.now()
      ISN("HorseCarnivalControl").send_24_17(this.type, times)
    }
  }

  play(answer: Lottery): void {
    if (answer.act_type !== this.type) return
    this.answer = answer
    const special = answer.drop_id_list
      .map(id => configMount_draw.getDataByKey(id))
      .find(row => row && this.wheel.isSpecial(row))
    this.special = special ? (goodsOf(special, this.info)[0] ?? 0) : 0
    if (this.need("toggle", Toggle).isOn) {
      this.showPrizes(answer)
      return
    }
    this.need("skip").active = true
    this.#animateLamps(true)
    this.ring.run(
      answer.drop_id_list.map(id => this.slotOf(id)),
      () => this.land(),
    )
  }

  slotOf(id: number): number {
    return (configMount_draw.getDataByKey(id)?.order ?? 1) - 1
  }

  /** Ends the animation: moves the light to the last prize and shows the rewards. */
  land(): void {
    const { answer } = this
    if (!answer) return
    this.ring.land(this.slotOf(answer.drop_id_list.at(-1) ?? 0))
    this.showPrizes(answer)
  }

  /** Shows the rewards. A special prize is presented first, on a screen of its own. */
  showPrizes(answer: Lottery): void {
    this.clearDraw()
    if (this.special) {
      this.held = answer
      showPrize(this.special)
    } else this.reward(answer)
  }

  clearDraw(): void {
    this.answer = undefined
    this.#animateLamps(false)
    this.need("skip").active = false
  }

  onViewClose(view: string): void {
    if (!this.held || !prizeScreens.includes(view)) return
    this.reward(this.held)
    this.held = undefined
  }

  reward({ reward_list, type: draws }: Lottery): void {
    const [gtid, count] = ISN("HorseCarnivalDataCache").GetDrawReward(this.type) ?? [0, 0]
    if (gtid) uiMgr.openView("GoodsGetView", reward_list, [gtid, count * (draws === Draws.Ten ? 10 : 1)])
    else uiMgr.openView("GoodsGetView", reward_list)
  }
}

class Winner extends ListItem<HorseCarnivalInfo["lucky_list"][number]> {
  override onRender({ k, s }: HorseCarnivalInfo["lucky_list"][number]): void {
    this.need("txtWinner", Label).text = textWith(Texts.PlayerHasWon, s, goodsName(k))
  }
}
