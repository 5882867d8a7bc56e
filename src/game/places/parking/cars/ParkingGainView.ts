/*
 * Shows the state of one parked mount and lets the player visit it or bring it home. The mount id
 * in `openArgs` is looked up in the shared cache on each use, so no copy of the state is kept
 * here. A list update redraws everything, while the one-second timer refreshes only the parked
 * time and the debuff. From time to time that timer also requests the car list, and the next
 * update event then brings the fresh numbers to the screen.
 */
import type { Reward } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { CarExt, COIN, DebuffType, LORE } from "../../../../config/contract/parking"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { personOf } from "../../../shared/person"
import { ownHead, showHead } from "../../../shared/widgets/heads"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { DebuffBadge } from "../DebuffBadge"
import { extOf, ParkingEventDefine } from "../ParkingDefine"
import { healthText, MinuteWatch, parkedSeconds, safeText } from "../parked"
import { floorOf } from "../yard/spots"

/**
 * The grid is built once in `onInit`, and `onRender` only gives it another reward's goods and
 * number.
 */
class FoundItem extends ListItem<Reward> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.node)
  }

  override onRender({ gtid, num }: Reward): void {
    this.#slot.SetItemId(gtid, num)
  }
}

/** One of the player's parked mounts, with its defender and its earnings. */
export class ParkingGainView extends BaseView {
  /**
   * The mount id is the key into `car_list`, and also what the request to stop parking sends.
   */
  declare openArgs: [mount: number]
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")
  readonly #watch = new MinuteWatch()
  #finds!: UIList<FoundItem>
  #debuff!: DebuffBadge

  override onInit(): void {
    this.#finds = this.addList("finds/scroll", FoundItem)
    this.#debuff = new DebuffBadge(this, this.need("guard/debuff"), DebuffType.Guard)
    // The text is built at the moment of the click, so it uses the latest end of protection.
    // Without a state for the mount the click does nothing.
    this.onClick("guard/safe", () => {
      const parked = this.#parked
      if (!parked) return
      const text = safeText(extOf(parked.ext, CarExt.safeUntil), parked.start_time)
      uiMgr.openView("CommonPopTipsView", text, this.need("guard/safe"))
    })
    this.onClick("btnStop", () => this.#stop())
    this.onClick("btnGo", () => this.#visit())
  }

  /**
   * A start time of 0 closes the view. A mount without any state gives undefined, not 0, so it
   * goes to `#show`, which leaves the screen as it is.
   */
  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_CAR_LIST_UPDATE, () => {
      // The time limit was reached, or the car park's owner has sent the mount home.
      if (this.#parked?.start_time === 0) this.close()
      else this.#show()
    })
  }

  /**
   * The watch begins before the timer that asks it for minutes. The direct call of `#show` fills
   * the view at once, without waiting for an event.
   */
  override onAfterOpen(): void {
    this.#watch.begin()
    this.every(1, () => this.#everySecond())
    this.#show()
  }

  /** Undefined until the server has sent the state of the mount. */
  get #parked() {
    return this.#data.car_list.get(this.openArgs[0])?.parking_data
  }

  #show(): void {
    const parked = this.#parked
    if (!parked) return
    const { ext, reward_list, protect_ratio, is_replace, info_list } = parked
    this.#debuff.show(extOf(ext, CarExt.beaten), extOf(ext, CarExt.beatenUntil))
    // The token shows only while the end of protection lies after the server's clock. An end equal
    // to the current time hides it.
    this.need("guard/safe").active = extOf(ext, CarExt.safeUntil) > TimeUtil.serverTime

    // The rates are matched by index with `[COIN, LORE]` in the loop below, and the same index
    // picks the node. For i = 1 the loop takes `LORE`, `loreRate` and `income1`, so the two arrays
    // must keep the same order.
    const rates = [CarExt.coinRate, CarExt.loreRate]
    for (const [i, gtid] of [COIN, LORE].entries()) {
      // A reward that is not in the list yet counts as 0, so both cells are filled from the start.
      const count = reward_list.find(reward => reward.gtid === gtid)?.num ?? 0
      this.loadGoodsIcon(this.need(`income/income${i}/imgIcon`, Sprite), gtid)
      this.need(`income/income${i}/txtCount`, Label).text = StringUtil.GetNumString(count)
      this.need(`income/income${i}/txtRate`, Label).text = `${extOf(ext, rates[i]!)}/m`
    }
    // Coins and lore have their own cells above, so the list holds only the other goods.
    const finds = reward_list.filter(({ gtid }) => gtid !== COIN && gtid !== LORE)
    this.#finds.datas = finds
    this.need("finds/txtNone").active = !finds.length

    // A maximum of 0 becomes 1, which keeps the division below from giving NaN. Health 30 of 120
    // gives a progress of 0.25, and 0 of 0 gives 0.
    const [health, maxHealth] = [extOf(ext, CarExt.health), extOf(ext, CarExt.maxHealth) || 1]
    this.need("health", ProgressBar).progress = health / maxHealth
    this.need("health/txtHealth", Label).text = healthText(health, maxHealth)
    // Another person counts as the defender only if both flags are 1. Otherwise, or if no person
    // is found, the name and the head fall back to the player's own.
    const guard = protect_ratio === 1 && is_replace === 1 ? personOf(info_list) : undefined
    this.need("guard/txtName", Label).text = guard?.name ?? ISN("RoleDataCache").GetRoleName()
    showHead(this, this.need("guard/head"), guard?.head ?? ownHead())
    this.#showTime(parked.start_time)
  }

  /**
   * The time is worked out from the start on each call instead of being counted up, so a late or
   * skipped tick causes no drift.
   */
  #showTime(start: number): void {
    const seconds = parkedSeconds(start)
    this.need("guard/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(seconds)
  }

  #everySecond(): void {
    const parked = this.#parked
    if (!parked) return
    this.#showTime(parked.start_time)
    this.#debuff.everySecond()
    // The request depends on `takeMinute`, so it is not sent on each tick.
    if (this.#watch.takeMinute(parked.start_time)) ISN("ParkingControl").reqCarListInfo()
  }

  /**
   * Nothing is sent until the player confirms. The view then closes right after the request,
   * without waiting for an answer.
   */
  #stop(): void {
    confirm(GetLanguage(Texts.TakeMountHome), () => {
      ISN("ParkingControl").reqParkStop(this.openArgs[0])
      this.close()
    })
  }

  #visit(): void {
    const parked = this.#parked
    if (!parked) return
    const { type, master_id, pos } = parked
    // The flag is set in the shared cache before the request, so it is in place whenever the
    // answer arrives. `pos` has to be turned into a floor, because the request asks for a floor
    // and not for a spot.
    this.#data.is_focus = true
    ISN("ParkingControl").reqParkingInfo(type, master_id, floorOf(type, pos))
    this.close()
  }
}
