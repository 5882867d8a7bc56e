/*
 * Shows what the captives have earned, online or offline, and lets the player collect it. Choosing
 * a tab drops the old income and asks for the new one, and the reply fills the window. Between
 * replies, only the working time moves on: it is worked out from the seconds in the reply and the
 * time since it arrived. The limits for collecting and for a full store are both compared with
 * that working time.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { IncomeType } from "../../../../config/contract/capture"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { goodsPairs } from "../../../../config/pairs"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { showRules } from "../../../shared/message/showRules"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { SlaveEventDefine } from "../SlaveDefine"

/**
 * Ties each tab's number to its type of income and its title. The numbers are also those of the
 * tab buttons in the layout.
 */
const tabs = {
  1: { type: IncomeType.Online, about: Texts.EarnedWhileHere },
  2: { type: IncomeType.Offline, about: Texts.EarnedWhileAway },
}
type Tab = keyof typeof tabs
/** Seconds of work until the income can be collected, and until it stops growing. */
const { capture_slave_collecttime: FIRST, capture_slave_reward_limit: LIMIT } = ConfigGlobal

/** The income from captives, with a tab for the time online and one for the time offline. */
export class SlaveRewardView extends BaseView {
  declare openArgs: [tab?: number]
  override poolTime = 3000
  readonly #data = ISN("SlaveDataCache")
  #goods!: ItemSlots
  #tabs!: TabRow<Tab>
  #income: Messages["capture_slave.capture_slave_reward_s2c"] | undefined
  /** The time when the income arrived, in server seconds. */
  #receivedAt = 0

  override onInit(): void {
    this.#goods = new ItemSlots(this, this.need("goods/rewards"))
    this.#tabs = new TabRow(this, "tabs/btn", [1, 2], tab => this.#selectTab(tab))
    this.onClick("about/btnHelp", () => showRules(Texts.CaptiveRewardRules))
    this.onClick("btnClaim", () => {
      // Checks the time itself, as the grey look set in `#showTime` is not relied on to stop a
      // tap.
      if (this.#income && this.#seconds >= FIRST) ISN("SlaveControl").reqCaptureSlaveRewardGet(this.#type)
    })
  }

  override registerUpdateHandler(): void {
    // After a quick change of tabs, a late reply for the other type is ignored and cannot fill the
    // wrong tab.
    this.addEvent(SlaveEventDefine.SLAVE_REWARD_INFO_BACK, income => income.type === this.#type && this.#show(income))
  }

  override onAfterOpen(): void {
    // The argument is not the tab's number: 1 opens the second tab, and anything else, or nothing,
    // opens the first.
    this.#selectTab(this.openArgs[0] === 1 ? 2 : 1)
    this.every(1, () => {
      if (this.#isGrowing) this.#showTime()
    })
  }

  get #type(): IncomeType {
    return tabs[this.#tabs.current].type
  }

  /** While the view is open, only the online income grows, and only with captives. */
  get #isGrowing(): boolean {
    // Without an income the type is undefined, so nothing grows before the reply.
    const { type, coin_speed = 0 } = this.#income ?? {}
    return type === IncomeType.Online && coin_speed > 0
  }

  /** Working time in seconds. */
  get #seconds(): number {
    // With 500 seconds in a reply that came at 1000, the online tab stands at 530 when the clock
    // shows 1030. The offline tab stays at 500.
    return (this.#income?.sum_second ?? 0) + (this.#isGrowing ? TimeUtil.serverTime - this.#receivedAt : 0)
  }

  #selectTab(tab: Tab): void {
    this.#tabs.choose(tab)
    // Until the reply comes, this blocks collecting and stops the clock, so the old tab's income
    // cannot be taken for the new one's.
    this.#income = undefined
    this.need("about/txtTitle", Label).text = GetLanguage(tabs[tab].about)
    // The tab must be chosen by now, because `#type` reads the current one.
    ISN("SlaveControl").reqCaptureSlaveReward(this.#type)
  }

  #show(income: Messages["capture_slave.capture_slave_reward_s2c"]): void {
    this.#income = income
    this.#receivedAt = TimeUtil.serverTime
    const { coin_speed, reward_list } = income
    this.need("income/txtRate", Label).text = `${coin_speed}/m`
    this.need("income/txtCoins", Label).text = StringUtil.GetNumString(
      reward_list.find(({ gtid }) => gtid === ItemIdDefine.Gold)?.num ?? 0,
    )
    // Gold has its own line above, so it is left out of the slots. Without gold in the list, that
    // line shows 0.
    this.#goods.show(goodsPairs(reward_list.filter(({ gtid }) => gtid !== ItemIdDefine.Gold)))
    this.#showTime()
    this.#showReds()
    // Comes after `#showReds`, so the dots in this window are drawn from the state of the cache
    // before this call.
    this.#data.seeIncome(this.#type)
    normalEvent.emit(SlaveEventDefine.SLAVE_SEE_REWARD)
  }

  #showTime(): void {
    const seconds = this.#seconds
    // The shown time stops at the limit, and reaching it exactly already counts as full.
    const time = TimeUtil.formatTimeForSecond(Math.min(seconds, LIMIT))
    this.need("time/txtTime", Label).text = seconds < LIMIT ? time : `${time}(${GetLanguage(Texts.Full)})`
    this.need("btnClaim", Button).grey = seconds < FIRST
  }

  #showReds(): void {
    const data = this.#data
    // Each tab gets a dot if its income can be collected or is full. The button's dot follows the
    // tab that is open.
    const reds = {
      1: data.getSlaveOnLineCanFetchRed() + data.getSlaveOnlineFullRewardRed() > 0,
      2: data.getSlaveOutLineCanFetchRed() + data.getSlaveOutlineFullRewardRed() > 0,
    }
    for (const tab of [1, 2] as const) this.#tabs.dot(tab, reds[tab])
    this.need("btnClaim/red").active = reds[this.#tabs.current]
  }
}
