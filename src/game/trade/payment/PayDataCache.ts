import type { BundleChoice, BundleState, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { getOrAdd } from "../../../base/getOrAdd"
import { printLogErr } from "../../../base/log"
import { DAY } from "../../../base/seconds"
import { update } from "../../../base/update"
import type { Cell } from "../../../config/columns"
import { BundleReward, GiftType } from "../../../config/contract/bundles"
import { HiddenPart, OpenFunction } from "../../../config/contract/functions"
import { ItemIdDefine } from "../../../config/contract/goods"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { midnight, TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { platform } from "../../../engine/platform"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { SdkDataCache } from "../../../net/sdk/SdkDataCache"
import { tip } from "../../../ui/text/tip"
import { refuseIfShut } from "../../activity/common/gate"
import { heroKey } from "../../shared/heroKey"
import { confirm } from "../../shared/message/confirm"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import {
  type Bundle,
  CASH_TAB,
  type Choices,
  FALLBACK,
  PayEventDefine,
  type PayGiftInfo,
  shownCurrency,
} from "./PayDefine"

declare global {
  interface Singletons {
    PayDataCache: PayDataCache
  }
}

/** The first bundle of the first-purchase chain. */
export const FIRST_PURCHASE = 10101
/** The bundle whose product is used to request the store's currency. */
const SAMPLE_BUNDLE = 101
/** Values of `tab_id` in `Pay_mall`. */
const GIFT_TAB = 1

/** The state of all bundles: which are on sale, what the player has bought, and the prices in the store's currency. */
export class PayDataCache {
  readonly payGiftInfo = new Map<number, PayGiftInfo>()
  /** The current bundle of each chain, by `chainOf`. */
  readonly #current = new Map<string, PayGiftInfo>()
  readonly #choices = new Map<number, Choices>()
  #spent = { total_money: 0, daily_money: 0 }
  /** Whether to report a first purchase as soon as the player's settings are loaded. */
  #reportsFirst = false
  CurrencyCode = "USD"
  /** The bundles of events, by type and activity. Filled on demand. */
  readonly #byActivity = new Map<string, readonly Bundle[]>()
  /** Whether the publisher's own shop has a reward. */
  #hasOfficialReward = false
  /** Local time of the last request for a payment QR code, in seconds. */
  requestQRCodeTime = 0

  // State from the server

  /** Replaces all bundles of one type. Returns the new ones, as `update` does. */
  updateList({ type, pay_mall_list }: Messages["pay_mall.pay_mall_info_s2c"]): PayGiftInfo[] {
    const listed = new Set(pay_mall_list.map(({ bundle_id }) => bundle_id))
    for (const info of [...this.payGiftInfo.values()])
      if (info.type === type && !listed.has(info.id)) this.DeleteGiftInfo(info)
    return pay_mall_list.flatMap(state => this.update(state) ?? [])
  }

  /** Replaces the state of a bundle. Returns it if the bundle is new, or offered again after it had ended. */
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
    const progress = { bought_times, end_time, rewardState }
    const info = known ? update(known, progress) : { id, type, payCfg, ...progress }
    this.payGiftInfo.set(id, info)
    const chain = chainOf(info.type, payCfg)
    if (chain) {
      const current = this.#current.get(chain)
      // First set the next bundle: deleting the previous one emits an event.
      this.#current.set(chain, info)
      if (current && current !== info) this.DeleteGiftInfo(current)
    }
    return known && !isBack ? undefined : info
  }

  emitChanged(ids: readonly number[]): void {
    normalEvent.emit(PayEventDefine.PAY_INFO_UPDATE, Object.fromEntries(ids.map(id => [id, true as const])))
  }

  DeleteGiftInfo(info: PayGiftInfo): void {
    this.payGiftInfo.delete(info.id)
    const chain = chainOf(info.type, info.payCfg)
    if (this.#current.get(chain) === info) this.#current.delete(chain)
    normalEvent.emit(PayEventDefine.PAY_INFO_UPDATE, { [info.id]: true })
  }

  setClaimed(bundle: number): void {
    const info = this.payGiftInfo.get(bundle)
    if (info) info.rewardState = BundleReward.Claimed
    this.emitChanged([bundle])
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
    this.#reportsFirst ||= !this.#spent.total_money && spent.total_money > 0
    this.#spent = spent
    if (ISN("GameSetting").isInit) this.UpdateFirstPurcharse()
    normalEvent.emit(PayEventDefine.PAY_RECHARGE_INFO_UPDATE)
  }

  /** Reports the player's first purchase, once. Requires the settings from the server. */
  UpdateFirstPurcharse(): void {
    if (!this.#reportsFirst) return
    this.#reportsFirst = false
    const settings = ISN("GameSetting")
    if (settings.Get(GameSettingKey.FIRST_PURCHASE)) return
    NativeToJs.hwLogEventApi("First_Purchase")
    sdkControl.Hwlog("First_Purchase")
    settings.set(GameSettingKey.FIRST_PURCHASE, 1)
  }

  setOfficialReward(isRed: number): void {
    const key = heroKey("officalreward")
    if (!StorageUtil.isOn(key)) StorageUtil.set(key, 1)
    this.#hasOfficialReward = isRed > 0
    normalEvent.emit(PayEventDefine.PAY_OFFICIAL_REWARD_UPDATE, isRed)
  }

  /** 1 if the publisher's own shop has a reward and the server doesn't hide that shop, else 0. */
  get cashRedPoint(): number {
    return Number(this.#hasOfficialReward && !ISN("RoleDataCache").isHaveHideByType(HiddenPart.OfficialShop))
  }

  // Queries

  /** Whether purchases for money may be shown on this device. */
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

  /** Whether goods that are still offered are chosen for every slot of a bundle. */
  IsCustomFinish(bundle: number): boolean {
    const slots = configCustom_mall.getDataByKey(bundle)?.custom_reward ?? []
    return slots.every(([slot, options]) => {
      const chosen = this.#choices.get(bundle)?.find(({ k }) => k === slot)?.v
      return options.some(([gtid]) => gtid === chosen)
    })
  }

  /** Whether a bundle is sold out or claimed. `times` is a factor for `buy_times`. */
  CheckSoldOut(bundle: number, times = 1): boolean {
    const info = this.payGiftInfo.get(bundle)
    if (!info) return false
    const { buy_times, price } = info.payCfg
    return (
      (buy_times > 0 && info.bought_times >= buy_times * times) || (!price && info.rewardState === BundleReward.Claimed)
    )
  }

  /** Returns how often a bundle was bought. For a claimed free bundle, that is `buy_times`. */
  timesBought({ id, buy_times, price }: Bundle): number {
    const info = this.payGiftInfo.get(id)
    return !price && info?.rewardState === BundleReward.Claimed ? buy_times : (info?.bought_times ?? 0)
  }

  /**
   * Checks the conditions [1, function] and ["open_day", first, last]. Others bind a bundle to an event, and count
   * as met here.
   */
  CheckConditon([kind, from, to]: readonly Cell[]): boolean {
    if (kind === 1) return ISN("RoleDataCache").CheckFuncOpen(Number(from))
    if (kind !== "open_day") return true
    const day = TimeUtil.getServerOpenDay()
    return day >= Number(from) && day <= Number(to)
  }

  /** Whether a bundle is on sale, and the current one of its chain. */
  isOffered(row: Bundle): boolean {
    if (!row.online || !this.CheckConditon(row.buy_condition) || !this.CheckConditon(row.conditon)) return false
    if (!row.bundle_group && !row.next_id) return true
    const current = this.#current.get(chainOf(row.type, row))
    return current ? current.id === row.id : row.pre_id === 1
  }

  /** Returns the bundles of a shop tab (`tab_id`), with sold-out ones last. */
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

  /** Returns the number of free bundles and rewards in a shop tab (`tab_id`). */
  GetRedByTabType(tab: number): number {
    const free = this.GetGiftListByTabType(tab).filter(row => this.isFreeNow(row)).length
    return free + (tab === CASH_TAB ? this.cashRedPoint : 0) + (tab === GIFT_TAB ? this.GetRechargeGiftRed() : 0)
  }

  /** Returns the number of free bundles and rewards in the whole shop; 0 while it is locked. */
  GetShopRed(): number {
    if (!ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_MALL)) return 0
    return [GIFT_TAB, 2, 3, CASH_TAB].reduce((sum, tab) => sum + this.GetRedByTabType(tab), 0)
  }

  isFreeNow({ id, price }: Bundle): boolean {
    return !price && this.payGiftInfo.get(id)?.rewardState !== BundleReward.Claimed
  }

  /** Returns the bundles of an event's round. */
  GetAcivityGift(type: GiftType, activity: number, round: number): Bundle[] {
    if (!this.IsShowView()) return []
    return this.#bundlesOf(type, activity).filter(({ conditon: [, , rounds] }) => {
      const [first = 0, last = 0] = (rounds ?? []) as readonly number[]
      return round >= first && round <= last
    })
  }

  /** Returns the bundles of an event in all rounds, by id. Cached, because red dots are counted often. */
  #bundlesOf(type: GiftType, activity: number): readonly Bundle[] {
    const key = `${type}/${activity}`
    return getOrAdd(this.#byActivity, key, () =>
      (configPay_mall.getDataByList("type", type) ?? [])
        .filter(({ online, conditon: [kind, of] }) => online && kind === "act_type" && of === activity)
        .sort((a, b) => a.id - b.id),
    )
  }

  /** Returns the offers that the server has pushed and that haven't ended, the most urgent first. */
  GetPushGiftList(): PayGiftInfo[] {
    if (!this.IsShowView()) return []
    return [...this.payGiftInfo.values()]
      .filter(({ id, type, payCfg, end_time }) => {
        const isPushed = type === GiftType.Push && payCfg.push_level > 0
        return isPushed && !this.CheckSoldOut(id) && end_time > TimeUtil.serverTime
      })
      .sort(byUrgency)
  }

  /**
   * Returns the current bundle of the first-purchase chain, or null if there is none. Its `end_time` is the end of the
   * last day in its condition.
   */
  GetPayRechargeGift(): PayGiftInfo | null {
    if (!this.IsShowView()) return null
    const first = this.payGiftInfo.get(FIRST_PURCHASE)
    let info = first && !this.CheckSoldOut(FIRST_PURCHASE) ? first : undefined
    if (!info) {
      info = this.#current.get(`${GiftType.Limit}/${FIRST_PURCHASE}`)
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

  /** Requests the store's currency from the native shell, which then sets `CurrencyCode`. */
  GetCurrencyCode(): void {
    const { pid = "", ios_pid = "" } = configPay_mall.getDataByKey(SAMPLE_BUNDLE) ?? {}
    NativeToJs.GetCurrencyCode(platform.os === "ios" ? ios_pid : pid)
  }

  /** Returns a price with its currency sign. With `raw`, the number is an amount instead of a row of `Cost_level`. */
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

  /**
   * Buys a bundle. If the player has enough vouchers, first asks whether to use them, unless `skipsVouchers` is set.
   * `PAY_RECHARGE_SUCCESS` follows when the bundle has been delivered for money.
   */
  Pay(bundle: number, skipsVouchers = false): void {
    const row = configPay_mall.getDataByKey(bundle)
    if (!row) return
    const [kind, event] = row.conditon
    // The windows of an event stay open for some days after its end, but its bundles aren't sold then.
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

/** Returns all bundles in the order of the table. */
export function bundles(): readonly Bundle[] {
  return configPay_mall.rows
}

/** Sorts offers by urgency, the most urgent first. */
export function byUrgency(a: PayGiftInfo, b: PayGiftInfo): number {
  return a.payCfg.push_level - b.payCfg.push_level || a.end_time - b.end_time || a.id - b.id
}

/** Returns the key of a bundle's chain, or "" if it has none. */
function chainOf(type: number, { bundle_group }: Bundle): string {
  return bundle_group && type !== GiftType.Daily ? `${type}/${bundle_group}` : ""
}

function payAsDeveloper(bundle: number): void {
  confirm(textWith(Texts.TakeAsDeveloper, bundle), () =>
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

/** Returns the product id of a bundle in the app store of this package. */
function productOf({ pid, ios_pid, hw_pid, cata_pid, galaxy_pid }: Bundle): string {
  if (platform.os === "ios") return ios_pid
  const byPackage: Readonly<Record<number, string>> = { 2: hw_pid, 3: cata_pid, 4: galaxy_pid }
  return byPackage[NativeToJs.GetBagTag()] ?? pid
}
