import type { BundleChoice, BundleState, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { printLogErr } from "../../../base/log"
import { DAY } from "../../../base/seconds"
import type { Cell } from "../../../config/columns"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { midnight, TimeUtil } from "../../../core/util/TimeUtil"
import { platform } from "../../../engine/platform"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { tip } from "../../../ui/text/tip"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { refuseIfShut } from "../../activity/common/gate"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { confirm } from "../../shared/message/confirm"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import {
  type Bundle,
  BundleReward,
  type Choices,
  FALLBACK,
  GiftType,
  PayEventDefine,
  type PayGiftInfo,
  shownCurrency,
} from "./PayDefine"

declare global {
  interface Singletons {
    PayDataCache: PayDataCache
  }
}

/** The bundles of a player's first purchase, one after the other. */
export const FIRST_PURCHASE = 10101
/** Its product stands for all when the store is asked for its currency. */
const SAMPLE_BUNDLE = 101
const OFFICIAL_SITE = 11
const GIFT_TAB = 1
const CASH_TAB = 4

/** What the player can buy for money, has bought, and what it costs in the store's currency. */
export class PayDataCache {
  readonly payGiftInfo = new Map<number, PayGiftInfo>()
  /** The bundle of a chain that is its turn, by kind and chain. */
  readonly #holders = new Map<string, PayGiftInfo>()
  readonly #choices = new Map<number, Choices>()
  #spent = { total_money: 0, daily_money: 0 }
  /** A first purchase to be reported once the player's settings are there. */
  #isFirstToReport = false
  CurrencyCode = "USD"
  /** Bundles that events have already been asked for, by kind and activity. */
  readonly #byActivity = new Map<string, readonly Bundle[]>()
  /** The makers' own shop has something new. */
  #hasOfficialNews = false
  /** Local time in seconds when a code to pay with was last asked for. */
  requestQRCodeTime = 0

  // What the server tells

  /** Takes over all bundles of one kind; gives those that are new. */
  updateList({ type, pay_mall_list }: Messages["pay_mall.pay_mall_info_s2c"]): PayGiftInfo[] {
    const listed = new Set(pay_mall_list.map(({ bundle_id }) => bundle_id))
    for (const info of [...this.payGiftInfo.values()])
      if (info.type === type && !listed.has(info.id)) this.DeleteGiftInfo(info)
    return pay_mall_list.flatMap(state => this.update(state) ?? [])
  }

  /** Takes over one bundle; gives its record when it is new, or offered again after its time was over. */
  update(state: BundleState): PayGiftInfo | undefined {
    const { bundle_id: id, type, bought_times, end_time, is_reward: rewardState } = state
    const payCfg = configPay_mall.getDataByKey(id)
    if (!payCfg) {
      printLogErr(`Pay_mall has no bundle ${id}`)
      return undefined
    }
    const known = this.payGiftInfo.get(id)
    const now = TimeUtil.serverTime
    const isBack = !!known?.end_time && known.end_time <= now && end_time > now
    const info = Object.assign(known ?? { id, type, payCfg }, { bought_times, end_time, rewardState })
    this.payGiftInfo.set(id, info)
    const chain = chainOf(info.type, payCfg)
    if (chain) {
      const holder = this.#holders.get(chain)
      // Whoever hears that one has gone finds the next in its place.
      this.#holders.set(chain, info)
      if (holder && holder !== info) this.DeleteGiftInfo(holder)
    }
    return known && !isBack ? undefined : info
  }

  tellChanged(ids: readonly number[]): void {
    normalEvent.emit(PayEventDefine.PAY_INFO_UPDATE, Object.fromEntries(ids.map(id => [id, true as const])))
  }

  DeleteGiftInfo(info: PayGiftInfo): void {
    this.payGiftInfo.delete(info.id)
    const chain = chainOf(info.type, info.payCfg)
    if (this.#holders.get(chain) === info) this.#holders.delete(chain)
    normalEvent.emit(PayEventDefine.PAY_INFO_UPDATE, { [info.id]: true })
  }

  setClaimed(bundle: number): void {
    const info = this.payGiftInfo.get(bundle)
    if (info) info.rewardState = BundleReward.Claimed
    normalEvent.emit(PayEventDefine.PAY_REWARD_UPDATE, bundle)
  }

  setChoices(all: readonly BundleChoice[]): void {
    this.#choices.clear()
    for (const { id, list } of all) this.#choices.set(id, list)
    normalEvent.emit(PayEventDefine.PAY_CUSTOM_INFO_UPDATE)
  }

  setChoice({ id, list }: BundleChoice): void {
    this.#choices.set(id, list)
    normalEvent.emit(PayEventDefine.PAY_CUSTOM_INFO_SET)
  }

  setSpent(spent: Messages["pay_mall.role_pay_info_s2c"]): void {
    this.#isFirstToReport ||= !this.#spent.total_money && spent.total_money > 0
    this.#spent = spent
    if (ISN("GameSetting").isInit) this.UpdateFirstPurcharse()
    normalEvent.emit(PayEventDefine.PAY_RECHARGE_INFO_UPDATE)
  }

  /** Reports a player's first purchase, once. Needs the settings that the server keeps. */
  UpdateFirstPurcharse(): void {
    if (!this.#isFirstToReport) return
    this.#isFirstToReport = false
    const settings = ISN("GameSetting")
    if (settings.Get(GameSettingKey.FIRST_PURCHASE)) return
    NativeToJs.hwLogEventApi("First_Purchase")
    sdkControl.Hwlog("First_Purchase")
    settings.set(GameSettingKey.FIRST_PURCHASE, 1)
  }

  setOfficialReward(isRed: number): void {
    const key = `officalreward${ISN("RoleDataCache").GetRoleId()}`
    if (!StorageUtil.get(key)) StorageUtil.set(key, 1)
    this.#hasOfficialNews = isRed > 0
    normalEvent.emit(PayEventDefine.PAY_OFFICIAL_REWARD_UPDATE, isRed)
  }

  /** 1 while the makers' own shop has something new and the server doesn't hide the way there. */
  get cashRedPoint(): number {
    return Number(this.#hasOfficialNews && !ISN("RoleDataCache").isHaveHideByType(OFFICIAL_SITE))
  }

  // What the screens ask

  /** Whether the device may show what is sold for money. */
  IsShowView(): boolean {
    return IS(SdkDataCache).showrechage
  }

  GetPayGiftInfo(bundle: number): PayGiftInfo | undefined {
    return this.payGiftInfo.get(bundle)
  }

  GetRechargeInfo(): Readonly<Messages["pay_mall.role_pay_info_s2c"]> {
    return this.#spent
  }

  GetCustomInfoList(bundle: number): Choices | undefined {
    return this.#choices.get(bundle)
  }

  IsCustomFinish(bundle: number): boolean {
    const slots = configCustom_mall.getDataByKey(bundle)?.custom_reward ?? []
    return slots.every(([slot, options]) => {
      const chosen = this.#choices.get(bundle)?.find(({ k }) => k === slot)?.v
      return options.some(([gtid]) => gtid === chosen)
    })
  }

  /** Some can be bought so many times as often as their row says. */
  CheckSoldOut(bundle: number, times = 1): boolean {
    const info = this.payGiftInfo.get(bundle)
    if (!info) return false
    const { buy_times, price } = info.payCfg
    return (
      (buy_times > 0 && info.bought_times >= buy_times * times) || (!price && info.rewardState === BundleReward.Claimed)
    )
  }

  /** How often a bundle counts as bought: a claimed free one as often as it can be. */
  timesBought({ id, buy_times, price }: Bundle): number {
    const info = this.payGiftInfo.get(id)
    return !price && info?.rewardState === BundleReward.Claimed ? buy_times : (info?.bought_times ?? 0)
  }

  /** [1, function] and ["open_day", first, last] are checked here; what else stands there binds a bundle to an event. */
  CheckConditon([kind, from, to]: readonly Cell[]): boolean {
    if (kind === 1) return ISN("RoleDataCache").CheckFuncOpen(Number(from))
    if (kind !== "open_day") return true
    const day = TimeUtil.getServerOpenDay()
    return day >= Number(from) && day <= Number(to)
  }

  /** Whether a bundle is on sale and the next of its chain. */
  isOffered(row: Bundle): boolean {
    if (!row.online || !this.CheckConditon(row.buy_condition) || !this.CheckConditon(row.conditon)) return false
    if (!row.bundle_group && !row.next_id) return true
    const holder = this.#holders.get(chainOf(row.type, row))
    return holder ? holder.id === row.id : row.pre_id === 1
  }

  /** What a tab of the shop sells; what can't be had any more comes last. */
  GetGiftListByTabType(tab: number): Bundle[] {
    if (!this.IsShowView()) return []
    const chains = new Set<string>()
    const isFirstOfChain = (row: Bundle) => {
      const chain = chainOf(row.type, row)
      if (!chain) return true
      const isFirst = !chains.has(chain)
      chains.add(chain)
      return isFirst
    }
    return bundles()
      .filter(row => row.tab_id === tab && this.isOffered(row) && isFirstOfChain(row))
      .sort(
        (a, b) => Number(this.CheckSoldOut(a.id)) - Number(this.CheckSoldOut(b.id)) || a.show - b.show || a.id - b.id,
      )
  }

  /** How much can be had for nothing in a tab of the shop. */
  GetRedByTabType(tab: number): number {
    const free = this.GetGiftListByTabType(tab).filter(row => this.isFreeNow(row)).length
    return free + (tab === CASH_TAB ? this.cashRedPoint : 0) + (tab === GIFT_TAB ? this.GetRechargeGiftRed() : 0)
  }

  /** How much can be had for nothing in the whole shop, as soon as it is open. */
  GetShopRed(): number {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_MALL)) return 0
    return [GIFT_TAB, 2, 3, CASH_TAB].reduce((sum, tab) => sum + this.GetRedByTabType(tab), 0)
  }

  isFreeNow({ id, price }: Bundle): boolean {
    return !price && this.payGiftInfo.get(id)?.rewardState !== BundleReward.Claimed
  }

  /** The bundles of an event's round. */
  GetAcivityGift(type: number, activity: number, round: number): Bundle[] {
    if (!this.IsShowView()) return []
    return this.#bundlesOf(type, activity).filter(({ conditon: [, , rounds] }) => {
      const [first = 0, last = 0] = (rounds ?? []) as readonly number[]
      return round >= first && round <= last
    })
  }

  /** In all rounds, by their ids. Dots ask for them all the time. */
  #bundlesOf(type: number, activity: number): readonly Bundle[] {
    const key = `${type}/${activity}`
    let known = this.#byActivity.get(key)
    if (!known) {
      known = (configPay_mall.getDataByList("type", type) ?? [])
        .filter(({ online, conditon: [kind, of] }) => online && kind === "act_type" && of === activity)
        .sort((a, b) => a.id - b.id)
      this.#byActivity.set(key, known)
    }
    return known
  }

  /** Offers that were pushed to the player and still run. */
  GetPushGiftList(): PayGiftInfo[] {
    if (!this.IsShowView()) return []
    return [...this.payGiftInfo.values()]
      .filter(({ id, type, payCfg, end_time }) => {
        const isPushed = type === GiftType.Push && payCfg.push_level > 0
        return isPushed && !this.CheckSoldOut(id) && end_time > TimeUtil.serverTime
      })
      .sort(byUrgency)
  }

  /** The bundle that a first purchase is rewarded with now, until the last day of its condition is over. */
  GetPayRechargeGift(): PayGiftInfo | null {
    if (!this.IsShowView()) return null
    const first = this.payGiftInfo.get(FIRST_PURCHASE)
    let info = first && !this.CheckSoldOut(FIRST_PURCHASE) ? first : undefined
    if (!info) {
      info = this.#holders.get(`${GiftType.Limit}/${FIRST_PURCHASE}`)
      if (info?.bought_times && !info.payCfg.next_id) return null
    }
    if (!info || !this.CheckConditon(info.payCfg.conditon)) return null
    info.end_time = midnight(TimeUtil.serverOpenTime) + Number(info.payCfg.conditon[2]) * DAY
    return info
  }

  GetRechargeGiftRed(): number {
    return this.GetPayRechargeGift()?.rewardState === BundleReward.Claimable ? 1 : 0
  }

  // Prices

  /** The shell answers with `CurrencyCode`. */
  GetCurrencyCode(): void {
    const { pid = "", ios_pid = "" } = configPay_mall.getDataByKey(SAMPLE_BUNDLE) ?? {}
    NativeToJs.GetCurrencyCode(platform.os === "ios" ? ios_pid : pid)
  }

  /** A price as the player reads it. With `raw` the first number is the amount itself. */
  GetPriceString(costLevel: number, raw = false): string {
    if (raw) return `${shownCurrency(this.CurrencyCode)[1]}${costLevel}`
    const price = this.#price(costLevel)
    return price ? `${price.sign}${price.amount}` : `Error${costLevel}`
  }

  #price(costLevel: number): { sign: string; amount: number } | undefined {
    const row = configCost_level.getDataByKey(costLevel)
    if (!row) return undefined
    const shown = shownCurrency(this.CurrencyCode)
    const [column, sign] = row[shown[0]] ? shown : FALLBACK
    return { sign, amount: row[column] }
  }

  // Buying

  /** Buys a bundle: with vouchers, where they suffice and aren't skipped, else at the store. The server tells when it is done. */
  Pay(bundle: number, skipsVouchers = false): void {
    const row = configPay_mall.getDataByKey(bundle)
    if (!row) return
    const [kind, event] = row.conditon
    // Nobody pays for tickets to what has ended, though its windows stand for some days.
    if (kind === "act_type" && refuseIfShut(Number(event))) return
    const { type, price } = row
    if (type === GiftType.Push && !ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_BUNDLE_PUSH, true)) return
    if (type === GiftType.Custom && !this.IsCustomFinish(bundle)) tip(Texts.ChooseContents)
    else if (!skipsVouchers && ISN("BagModel").getGoodsCountByGoodsGtid(ItemIdDefine.FakeRechare) >= price)
      uiMgr.openView("CashTipView", bundle)
    else if (GlobalDefine.ENABLE_SDK) payAtStore(row)
    else payAsDeveloper(bundle)
  }
}

/** All that is sold, in the order of the table. */
export function bundles(): readonly Bundle[] {
  return configPay_mall.getDatas() ?? []
}

/** What presses most comes first. */
export function byUrgency(a: PayGiftInfo, b: PayGiftInfo): number {
  return a.payCfg.push_level - b.payCfg.push_level || a.end_time - b.end_time || a.id - b.id
}

/** "" for a bundle that stands alone. */
function chainOf(type: number, { bundle_group }: Bundle): string {
  return bundle_group && type !== GiftType.Daily ? `${type}/${bundle_group}` : ""
}

function payAsDeveloper(bundle: number): void {
  confirm(format(GetLanguage(Texts.TakeAsDeveloper), bundle), () =>
    netManager.send("system.system_gm_c2s", { content: `recharge ${bundle} 1` }),
  )
}

function payAtStore(row: Bundle): void {
  const { uid, loginServer } = IS(LoginDataCache)
  const role = ISN("RoleDataCache")
  const id = role.GetRoleId()
  sdkControl.pay({
    price: String(row.price),
    productId: productOf(row),
    productName: row.name,
    productDesc: row.name,
    productCount: "1",
    rate: "10",
    coinName: GetLanguage(Texts.Diamonds),
    callbackInfo: `${id}_${row.id}`,
    uid,
    serverId: String(loginServer?.id ?? ""),
    roleName: role.GetRoleName(),
    roleId: String(id),
    level: String(role.GetLevel()),
  })
}

/** Each store has names of its own for what it sells. */
function productOf({ pid, ios_pid, hw_pid, cata_pid, galaxy_pid }: Bundle): string {
  if (platform.os === "ios") return ios_pid
  const byPackage: Readonly<Record<number, string>> = { 2: hw_pid, 3: cata_pid, 4: galaxy_pid }
  return byPackage[NativeToJs.GetBagTag()] ?? pid
}
