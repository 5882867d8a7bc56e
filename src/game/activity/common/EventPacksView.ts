import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { BaseView } from "../../../ui/view/BaseView"
import { type ADS_TYPE, AdEventDefine } from "../../trade/films/AdDefine"
import { type Bundle, GiftType, PayEventDefine } from "../../trade/payment/PayDefine"
import type { PackRules } from "../../trade/payment/public/PackRow"
import { Packs } from "../../trade/payment/public/Packs"
import { ActivityEventDefine, type ActivityType } from "../framework/ActivityDefine"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { openingDay } from "./dates"
import { isOpen, isShown } from "./gate"
import { markRound } from "./marks"

/** The bundles of an activity's round; paid ones that are sold out lie below. */
export function packsOf(type: number): Bundle[] {
  const shop = ISN("PayDataCache")
  const { round = 0 } = ISN("ActivityDataCache").GetActivityInfo(type) ?? {}
  const isSoldOut = ({ id, price }: Bundle) => Number(price > 0 && shop.CheckSoldOut(id))
  return shop.GetAcivityGift(GiftType.Activity, type, round).sort((a, b) => isSoldOut(a) - isSoldOut(b) || a.id - b.id)
}

/** What was bought as often as it is limited lies below, also where it can be bought again. */
export function boughtLast(packs: readonly Bundle[]): Bundle[] {
  const shop = ISN("PayDataCache")
  const isBought = (bundle: Bundle) => {
    const times = shop.timesBought(bundle)
    return Number(shop.CheckSoldOut(bundle.id) || (times > 0 && times >= bundle.buy_times))
  }
  return [...packs].sort((a, b) => isBought(a) - isBought(b) || a.id - b.id)
}

/** How often a bundle can still be had. */
export function timesLeft(bundle: Bundle): string {
  const { price, buy_times } = bundle
  if (!buy_times) return ""
  if (!price) return format(GetLanguage(Texts.CountLeft), buy_times)
  return format(GetLanguage(Texts.OfLeft), buy_times - ISN("PayDataCache").timesBought(bundle), buy_times)
}

/** Stands in the place of the buttons of an activity's packs while nobody can have them. */
export function shutNote(type: ActivityType): string {
  return isShown(type) ? "" : openingDay(type)
}

/** What an event's packs are, and how the list of them differs. */
export interface EventPacks extends PackRules {
  /** The activity; what it is opened with when left out. */
  type?: ActivityType
  /** Where the device remembers that the player has looked at this round's packs; until then a dot shines. */
  seen?: string
  /** Stands before the bundles as long as it can be watched. */
  ad?: ADS_TYPE
  /** For a dot that comes anew each day: what it counts now, and that the player has looked. */
  daily?: { red(): number; look(): void }
}

/** What is sold and given for an activity. Its prefab is a `PackWindow`. */
export class EventPacksView extends BaseView {
  declare openArgs: [type?: number]
  readonly rules: EventPacks = {}
  packs!: Packs
  #isNew = false

  get type(): number {
    return this.rules.type ?? this.openArgs[0] ?? 0
  }

  override onInit(): void {
    this.packs = new Packs(this, { note: timesLeft, opensOn: () => shutNote(this.type), ...this.rules })
  }

  override registerUpdateHandler(): void {
    this.addEvent(PayEventDefine.PAY_INFO_UPDATE, () => this.show())
    this.addEvent(PayEventDefine.PAY_REWARD_UPDATE, () => this.show())
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, () => this.show())
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => type === this.type && this.show())
  }

  override onAfterOpen(): void {
    const { seen, daily } = this.rules
    // What is only announced has to call once it is sold.
    if (seen && isOpen(this.type)) markRound(seen, this.type)
    this.#isNew = !!daily?.red()
    daily?.look()
    runClock(this, () => timeLeftText(this.type), WINDOW_CLOCK)
    this.packs.open()
    this.show()
  }

  show(): void {
    const films = ISN("AdModel")
    const { ad: film = 0 } = this.rules
    const canWatch =
      film &&
      ISN("ActivityDataCache").GetActivityInfo(this.type) &&
      films.getAdWatchCount(film) < films.getAdLimit(film)
    this.packs.show([{ packs: [...(canWatch ? [{ film, isNew: this.#isNew }] : []), ...packsOf(this.type)] }])
  }
}
