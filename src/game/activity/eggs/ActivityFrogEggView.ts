/*
 * Draws one floor of eggs, sends taps to the server through EggDataCache and animates the replies.
 * No egg is broken locally: the cache stores the reply, emits OnActivityEggOpen, and #play starts
 * the animation. While #reply is set, #show returns early and further breaks are refused. #finish
 * clears it, redraws the floor from the cache and opens the reward window, whether the animation
 * ran out or was skipped.
 */
import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { tip } from "../../../ui/text/tip"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import { BaseView } from "../../../ui/view/BaseView"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { coloured } from "../../shared/colours"
import { owned } from "../../shared/prices"
import { Figure } from "../../shared/widgets/Figure"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { ResItems } from "../../shared/widgets/ResItems"
import { runClock, timeLeftText } from "../common/clock"
import type { EggInfo } from "./EggDataCache"
import { type BreakReply, EggEvent } from "./EggDefine"
import { columnsOf, EGGS_AT_MOST, MILESTONES } from "./eggLayout"

const EGGS = ActivityType.FrogEgg
const STORE_RED = "frog_store"
/** Seconds until a shell breaks. */
const CRACK = 0.5
/** Seconds in which the content of a shell rises. */
const RISE = 0.5
/** Seconds for which the risen content stays. */
const REST = 0.2
/** Horizontal offset of the content. */
const OFFSET = 5
/** Height of the content at the beginning of its rise. */
const LOW = 40
/** Height of the content at the end of its rise. */
const HIGH = 80

/** Floors of golden eggs, which are broken with spoons. One egg of each floor contains the chosen grand prize. */
export class ActivityFrogEggView extends BaseView {
  override fullScreen = true
  /**
   * Filled once in onInit. Places count from 1, so place p is at index p - 1.
   */
  readonly #eggs: { figure: Figure; content: ItemGrid }[] = []
  #purse!: ResItems
  #wish!: ItemGrid
  #milestones: readonly ItemGrid[] = []
  #step!: ItemGrid
  /** The reply that is being animated. A tap skips to its reward. */
  #reply: BreakReply | undefined

  override onInit(): void {
    const eggs = ISN("EggDataCache")
    this.#purse = new ResItems(this)
    this.#purse.init([eggs.costOf(EGGS)[0]])
    for (let place = 1; place <= EGGS_AT_MOST; place++) {
      const path = `eggs/egg${place}`
      const figure = new Figure(this, this.need(`${path}/shell`), "prefab/ui-effect")
      this.#eggs.push({ figure, content: new ItemGrid(this, this.need(`${path}/content`)) })
      this.onClick(path, () => {
        // Readiness is checked first, so even a tap on a broken egg can lead to the wish or gift
        // screen.
        if (!this.#refuseUnready() && !this.#info?.pos_rewards.has(place)) eggs.send_egg_open(EGGS, place)
      })
    }
    this.#wish = new ItemGrid(this, this.need("wish/itemGrid"), () => this.#choose())
    this.#milestones = Array.from(
      { length: MILESTONES },
      (_, i) => new ItemGrid(this, this.need(`milestones/box${i}/itemGrid`)),
    )
    this.#step = new ItemGrid(this, this.need("count/itemGrid"), () => {
      const step = eggs.nextStep(EGGS)
      if (step?.isReady) eggs.send_egg_reward(EGGS, step.row.id)
      else ISN("BagModel").OpenItemTips(this.#step.itemId, this.#step.node)
    })
    this.onClick("wish", () => this.#choose())
    this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(EGGS))
    this.onClick("btnStore", () => uiMgr.openView("ActivityFrogStoreView", ActivityType.Frog))
    this.onClick("btnGift", () => uiMgr.openView("ActivityFrogGiftView", EGGS))
    this.onClick("btnRates", () => uiMgr.openView("ActivityFrogEggTipsView", EGGS))
    this.onClick("btnNext", () => eggs.send_egg_next(EGGS))
    this.onClick("btnAll", () => this.#breakAll())
    this.onClick("skip", () => this.#finish())
  }

  /** During an animation, the first tap only ends it and shows the reward. */
  override leave(): void {
    if (this.#reply) this.#finish()
    else this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(EggEvent.OnActivityEggUpdate, this.#show)
    this.addEvent(EggEvent.OnActivityEggReward, this.#showStep)
    this.addEvent(EggEvent.OnActivityEggOpen, reply => this.#play(reply))
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      // While all eggs are being broken, #crackInTurn updates the purse before each egg instead.
      if (!this.#isBreakingAll) this.#purse.update()
    })
    this.addRedPoint(STORE_RED, this.need("btnStore"), { x: 24, y: 24 })
  }

  override onAfterOpen(): void {
    // A reply left here would make #show return early and every tap on an egg be refused.
    this.#reply = undefined
    this.need("skip").active = false
    ISN("EggDataCache").send_egg_info(EGGS)
    runClock(this, () => timeLeftText(EGGS))
    this.#purse.update()
    // Draws what the cache already holds, if anything. The answer to the request above redraws it
    // through OnActivityEggUpdate.
    this.#show()
  }

  override onBeforeClose(): void {
    // Pending timers of #crack compare their reply with this field, so clearing it stops the rest
    // of the animation.
    this.#reply = undefined
  }

  /**
   * Read anew at each use, because every info message puts a new object into the cache.
   */
  get #info(): EggInfo | undefined {
    return ISN("EggDataCache").getEggInfo(EGGS)
  }

  #choose(): void {
    uiMgr.openView("ActivityFrogEggSelectView", EGGS)
  }

  /** If no egg can be broken now, shows why or opens the screen that helps, and returns true. */
  #refuseUnready(): boolean {
    const info = this.#info
    // Refuses without a tip: there is either no state yet or an animation still running.
    if (!info || this.#reply) return true
    const [gtid, count] = ISN("EggDataCache").costOf(EGGS)
    if (!info.choose_goods) {
      this.#choose()
      tip(Texts.MakeAWishFirst)
    } else if (owned(gtid) < count) {
      tip(Texts.TooLittle)
      uiMgr.openView("ActivityFrogGiftView", EGGS)
    } else return false
    return true
  }

  /**
   * Checks for a finished floor first, then for the lowest floor that allows this, then for a wish
   * and spoons. #refuseUnready compares the spoons with the price of a single egg, so the request
   * can go out with fewer spoons than eggs left.
   */
  #breakAll(): void {
    const info = this.#info
    const firstFloor = ConfigGlobal.one_click_break_gold_egg
    if (!info) return
    if (this.#isFloorOver) tip(Texts.ThisFloorIsDoneOnToTheNext)
    else if (info.ceng < firstFloor) tip(Texts.FromFloorOn, firstFloor)
    else if (!this.#refuseUnready()) ISN("EggDataCache").send_egg_open(EGGS, 0)
  }

  get #isFloorOver(): boolean {
    const info = this.#info
    return !!info && info.pos_rewards.size >= ISN("EggDataCache").eggsOn(EGGS, info.ceng)
  }

  // Breaking eggs

  /** Whether the animation of "Break all" is running. */
  get #isBreakingAll(): boolean {
    // Places count from 1, so a reply whose pos is 0 answers the request for all eggs.
    return !!this.#reply && !this.#reply.pos
  }

  #play(reply: BreakReply): void {
    if (reply.act_type !== EGGS) return
    const { pos, is_big, pos_rewards } = reply
    // Must be set before #showStep, which would otherwise show the final total at once when all
    // eggs are broken.
    this.#reply = reply
    this.#showStep()
    this.need("skip").active = true
    // Sorts the new array made by map, so the reply keeps its order.
    const places = pos_rewards.map(egg => egg.pos).sort((a, b) => a - b)
    if (!pos) {
      // Stops at the grand prize. With places 2, 5 and 9 and is_big 5, only 2 and 5 are cracked.
      // With a total of 20 and a cost_num of 2, counting starts from 18 and shows 19, then 20.
      this.#crackInTurn(is_big ? places.slice(0, places.indexOf(is_big) + 1) : places, reply.total - reply.cost_num)
      return
    }
    this.#crack([pos], () => {
      // Finding the grand prize reveals all other eggs of the floor.
      const others = is_big ? places.filter(place => place !== pos) : []
      if (others.length) this.#crack(others, () => this.#finish())
      else this.#finish()
    })
  }

  /** Breaks eggs one after the other. `before` is the number of eggs that were broken before. */
  #crackInTurn([place, ...others]: readonly number[], before: number): void {
    // An empty list leaves place undefined, which ends the chain.
    if (!place) {
      this.#finish()
      return
    }
    this.#purse.update()
    this.#showCount(before + 1)
    this.#crack([place], () => this.#crackInTurn(others, before + 1))
  }

  /** Breaks shells, lets their contents rise, and then calls `then`, unless the player skips the animation. */
  #crack(places: readonly number[], then: () => void): void {
    // Remembered so that timers of a skipped animation do nothing, even if another reply is
    // playing by then.
    const reply = this.#reply
    const after = (seconds: number, act: () => void) =>
      this.after(seconds, () => {
        if (reply && reply === this.#reply) act()
      })
    audioMgr.playSound("shuangdan_zajindan")
    for (const place of places) {
      const { figure } = this.#eggs[place - 1]!
      // The same loop that #show gives to eggs already broken.
      figure.loop("idle2")
      figure.play("skill1")
    }
    after(CRACK, () => {
      for (const place of places) this.#raise(place)
    })
    // Both timers start now, so this one runs 0.5 + 0.5 + 0.2 = 1.2 seconds after the crack. Three
    // eggs in turn take about 3.6 seconds.
    after(CRACK + RISE + REST, () => {
      for (const place of places) this.#eggs[place - 1]!.content.node.active = false
      then()
    })
  }

  #raise(place: number): void {
    const { content } = this.#eggs[place - 1]!
    // The cache adds the contents before it emits the event that starts the animation, so they can
    // be read here.
    const { goods_id = 0, goods_num = 0 } = this.#info?.pos_rewards.get(place) ?? {}
    content.SetItemId(goods_id, goods_num)
    content.node.active = true
    this.addTween(LOW, HIGH, RISE, (_, height) => content.node.setPosition(OFFSET, height))
      .easing(EasingMethod.SINE_OUT)
      .start()
  }

  /**
   * Ends the animation, by itself or by a tap. #reply must be cleared before #show, which would
   * return early otherwise. A second call finds no reply and opens no second reward window.
   */
  #finish(): void {
    const reply = this.#reply
    this.#reply = undefined
    this.need("skip").active = false
    this.#show()
    this.#purse.update()
    if (reply) this.#reward(reply)
  }

  #reward({ reward, cost_num }: { reward: readonly Reward[]; cost_num: number }): void {
    const [gtid, count] = ISN("HorseCarnivalDataCache").GetDrawReward(EGGS) ?? [0, 0]
    // The extra reward is counted per unit of cost_num: a count of 2 and a cost_num of 3 give 6.
    uiMgr.openView("GoodsGetView", reward, [gtid, count * cost_num])
  }

  // Display

  #show(): void {
    const info = this.#info
    // Updates that arrive during an animation are not drawn, as they would hide the rising
    // contents. #finish draws them later.
    if (!info || this.#reply) return
    const { ceng, pos_rewards, choose_goods } = info
    const count = ISN("EggDataCache").eggsOn(EGGS, ceng)
    this.need("floor/txtFloor", Label).text = textWith(Texts.FloorNumber, ceng)
    this.need("btnAll", Button).grey = ceng < ConfigGlobal.one_click_break_gold_egg
    this.need("btnNext").active = this.#isFloorOver
    this.need("wish/itemGrid").active = !!choose_goods
    if (choose_goods) this.#wish.SetItemId(choose_goods.gtid, choose_goods.num)
    const columns = columnsOf(count)
    const scale = 4 / columns
    // Four columns give a scale of 1 and a step of 160, three give about 1.33 and 213. Two would
    // give 320, which is tightened to about 275, and their eggs are scaled by 1.6 instead of 2.
    const step = 160 * scale * (columns === 2 ? 0.86 : 1)
    for (const [i, { figure, content }] of this.#eggs.entries()) {
      const egg = this.need(`eggs/egg${i + 1}`)
      egg.active = i < count
      content.node.active = false
      if (i >= count) continue
      const [column, row] = [i % columns, Math.floor(i / columns)]
      // Centres the square on the origin. With four columns, index 5 is in column 1 and row 1, so
      // it lands at x = -80 and y = 80.
      egg.setPosition((column - (columns - 1) / 2) * step, ((columns - 1) / 2 - row) * step)
      egg.setScale(columns === 2 ? 1.6 : scale)
      figure.show("golden_egg")
      figure.loop(pos_rewards.has(i + 1) ? "idle2" : "idle")
    }
    this.#showMilestones(ceng)
    this.#showStep()
  }

  /** Shows the grand prizes of the next milestone floors. */
  #showMilestones(floor: number): void {
    // filter makes a new array, so sorting leaves the config table as it is.
    const rows = configBreak_big_prize_preview.rows.filter(({ type }) => type === EGGS).sort((a, b) => a.id - b.id)
    const last = Math.max(rows.length - MILESTONES, 0)
    // Searches only rows that leave enough others to fill all slots. With eight rows for floors 5,
    // 10 and so on to 40, last is 3. Floor 12 starts at the row for 15. Floor 22 finds none and
    // starts at index 3, which shows 20 to 40.
    const next = rows.slice(0, last).findIndex(({ level: [on = 0] }) => on >= floor)
    const shown = rows.slice(next < 0 ? last : next)
    for (const [i, slot] of this.#milestones.entries()) {
      const path = `milestones/box${i}`
      const row = shown[i]
      this.need(path).active = !!row
      if (!row) continue
      const [on = 0] = row.level
      slot.SetItemId(...row.good_id)
      this.need(`${path}/txtFloor`, Label).text = textWith(Texts.FloorNumber, on)
      // The prize of the current floor is not marked until the player has moved on.
      this.need(`${path}/itemGrid/received`).active = floor > on
    }
  }

  #showStep(): void {
    const step = ISN("EggDataCache").nextStep(EGGS)
    this.need("count").active = !!step
    if (!step) return
    const { row, isClaimed, isReady } = step
    this.#step.SetItemId(...row.reward)
    this.need("count/itemGrid/received").active = isClaimed
    this.need("count/canGet").active = isReady
    // The cache already holds the final total, while #crackInTurn counts up to it egg by egg.
    if (!this.#isBreakingAll) this.#showCount(this.#info?.total ?? 0)
  }

  #showCount(total: number): void {
    const { cumulative_times = 0 } = ISN("EggDataCache").nextStep(EGGS)?.row ?? {}
    const count = `(${coloured(total, 0x5dff55)}/${cumulative_times})`
    this.need("count/txtCount", RichText).text = `<b>${coloured(count, 0xffffff)}</b>`
  }
}
