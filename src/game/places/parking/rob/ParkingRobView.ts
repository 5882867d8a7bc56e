/*
 * Shows one occupied space of a car park and offers the actions that suit the player's relation to
 * it. The opening arguments identify the space, while its data comes from `ParkingDataCache`,
 * which describes the car park and floor received last. `#show` runs on opening and on each update
 * of that data. In between, `#everySecond` advances the clock and requests the data again at full
 * minutes. The buttons act on `#space`, the last known state of the mount.
 */
import type { ParkSpace } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ChatContentType, ChatLinkType } from "../../../../config/contract/chat"
import { COIN, DebuffType, GRACE_PERIOD, ParkExt, SpaceExt } from "../../../../config/contract/parking"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../../../ui/view/UIMgr"
import { confirm } from "../../../shared/message/confirm"
import { personOf } from "../../../shared/person"
import { showHead } from "../../../shared/widgets/heads"
import { DebuffBadge, hasDebuff } from "../DebuffBadge"
import { extOf, ParkingEventDefine } from "../ParkingDefine"
import { healthText, LIMIT, MinuteWatch, parkedSeconds, safeText } from "../parked"
import { floorOf } from "../yard/spots"

/** Another player's parked mount, with buttons to rob it, to share it in the chat or to send it home. */
export class ParkingRobView extends BaseView {
  /**
   * `kind` and `master` are compared with the `type` and `master_id` of the cached car park. A
   * non-zero `fromChat` swaps the call for help for the button that leads to the car park.
   */
  declare openArgs: [position: number, kind: number, master: number, fromChat?: number]
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")
  readonly #watch = new MinuteWatch()
  #debuff!: DebuffBadge
  /**
   * Undefined until the space has been found in the cached list. Most actions do nothing without
   * it.
   */
  #space: ParkSpace | undefined

  override onInit(): void {
    this.#debuff = new DebuffBadge(this, this.need("owner/debuff"), DebuffType.Guard)
    this.onClick("owner/head", () => ISN("FriendControl").reqOtherRoleNotice(this.#space?.role_id, 1))
    this.onClick("owner/safe", () => {
      const text = safeText(extOf(this.#space!.ext, SpaceExt.safeUntil), this.#space!.start_time)
      uiMgr.openView("CommonPopTipsView", text, this.need("owner/safe"))
    })
    this.onClick("actions/rob/btnRob", () => this.#rob())
    this.onClick("actions/rob/btnCall", () => this.#call())
    this.onClick("actions/rob/btnGo", () => this.#goThere())
    this.onClick("actions/btnHelp", () => this.#sendHome())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    const [, , , fromChat = 0] = this.openArgs
    // The view can be opened again for another mount. Without this reset, `#show` would fall back
    // to the previous mount if the new one is not in the list.
    this.#space = undefined
    // Forgets the last minute requested, so that a mount with the same parking time as the
    // previous one still triggers its request.
    this.#watch.begin()
    this.need("actions/rob/btnCall").active = !fromChat
    this.need("actions/rob/btnGo").active = !!fromChat
    // Another car park or floor may have arrived while the view was loading.
    if (!this.#isParkShown) {
      this.close()
      return
    }
    this.#show()
    // Fills in the time without waiting for the timer.
    this.#everySecond()
    this.every(1, () => this.#everySecond())
  }

  /** Whether the mount's car park and floor are still those that were received last. */
  get #isParkShown(): boolean {
    const [position, kind, master] = this.openArgs
    const { type, master_id, ceng } = this.#data
    // Floor 0 matches whatever floor is cached. With a `ceng` of 2, floors 0 and 2 pass and floor
    // 3 does not.
    return kind === type && master === master_id && [0, ceng].includes(floorOf(kind, position))
  }

  #show(): void {
    if (!this.#isParkShown) return
    const [position] = this.openArgs
    const space = this.#data.space_list.find(({ pos }) => pos === position)
    // If the mount has left the list, its last known state stays on display and the buttons keep
    // using it.
    this.#space = space ?? this.#space
    if (!this.#space) return
    const { ext, info_list, car_master_name, start_time } = this.#space
    this.need("imgTitle/txtTitle", Label).text = `${car_master_name}${GetLanguage(Texts.MountOf)}`
    this.#debuff.show(extOf(ext, SpaceExt.beaten), extOf(ext, SpaceExt.beatenUntil))
    this.need("owner/safe").active = extOf(ext, SpaceExt.safeUntil) > TimeUtil.serverTime

    const { name, power, guild, head } = personOf(info_list)
    showHead(this, this.need("owner/head"), head)
    this.need("owner/txtName", Label).text = name
    this.need("owner/txtGuild", Label).text = guild || GetLanguage(Texts.NoGuildYet)
    this.need("owner/power/txtPower", Label).text = StringUtil.GetNumString(power)

    this.loadGoodsIcon(this.need("income/coins/imgIcon", Sprite), COIN)
    this.need("income/coins/txtCount", Label).text = StringUtil.GetNumString(extOf(ext, SpaceExt.coins))
    this.need("income/coins/txtRate", Label).text = `${extOf(ext, SpaceExt.coinRate)}/m`
    // A maximum of 0 counts as 1, so that a health of 0 gives an empty bar instead of NaN.
    const [health, maxHealth] = [extOf(ext, SpaceExt.health), extOf(ext, SpaceExt.maxHealth) || 1]
    this.need("health", ProgressBar).progress = health / maxHealth
    this.need("health/txtHealth", Label).text = healthText(health, maxHealth)

    // Only a mount in the player's own car park whose `canSendHome` is positive can be sent home.
    // In all other cases the `rob` group is shown, so exactly one of the two is active.
    const isGuest = this.#data.isOwn && extOf(ext, SpaceExt.canSendHome) > 0
    this.need("actions/rob").active = !isGuest
    this.need("actions/btnHelp").active = isGuest
    this.need("actions/btnHelp", Button).grey = !hasEarnedAll(start_time)
  }

  #everySecond(): void {
    if (!this.#space) return
    const { start_time } = this.#space
    this.need("income/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(parkedSeconds(start_time))
    // Repeated here because the button becomes ready as time passes, without any update of the
    // data.
    this.need("actions/btnHelp", Button).grey = !hasEarnedAll(start_time)
    this.#debuff.everySecond()
    const { type, master_id, ceng } = this.#data
    // The coins are not computed here but come with the requested data. After 120 seconds of
    // parking one request goes out, and the next follows at 180. Once the time is clamped to
    // `LIMIT` it no longer changes, so the requests end.
    if (this.#watch.takeMinute(start_time)) ISN("ParkingControl").reqParkingInfo(type, master_id, ceng)
  }

  /** Starts a fight. With a debuff it asks first. */
  #rob(): void {
    if (!this.#space) return
    // A mount cannot be robbed right after it was parked. The robbery is possible from exactly
    // `GRACE_PERIOD` seconds on.
    if (TimeUtil.serverTime - this.#space.start_time < GRACE_PERIOD) {
      tip(Texts.RobbedTooEarly)
      return
    }
    const [position, kind, master] = this.openArgs
    // Kept as a function because it runs either at once or after the confirmation. If
    // `reqParkCombat` returns a falsy value, this popup stays open.
    const fight = () => {
      if (!ISN("ParkingControl").reqParkCombat(kind, master, position)) return
      uiMgr.closeAllView(MAIN_SCREEN)
      uiMgr.getOpenView("MainView")?.setIndex(0)
    }
    const { extInfo } = this.#data
    // The robber's debuff is the player's own and is read from `extInfo`, whereas the badge shows
    // the one in the `ext` of the space. The order of the keys must match the destructuring below.
    const state = [ParkExt.fights, ParkExt.fightsUntil, ParkExt.wornOutUntil].map(key => extOf(extInfo, key))
    const [count = 0, until = 0, wornOutUntil = 0] = state
    if (hasDebuff(DebuffType.Robber, count, until, wornOutUntil)) confirm(GetLanguage(Texts.FightWhileWornOut), fight)
    else fight()
  }

  #call(): void {
    if (!this.#space) return
    // The shared data has to identify the space for whoever opens the link. The floor is added
    // from the cache, as the opening arguments do not carry it separately.
    const [pos, type, master_id] = this.openArgs
    uiMgr.openView("ChatView", undefined, undefined, {
      linkType: ChatLinkType.ParkingCall,
      contentType: ChatContentType.Share,
      showString: GetLanguage(Texts.HelpMeAtTheStables),
      cacheData: { pos, type, master_id, role_id: this.#space.role_id, ceng: this.#data.ceng },
    })
  }

  #goThere(): void {
    // Takes the car park from the cache, which includes the floor that `ParkingMainView` is opened
    // with.
    const { type, master_id, ceng } = this.#data
    ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Mystery)
    uiMgr.openView("ParkingMainView", type, master_id, ceng)
    this.close()
  }

  #sendHome(): void {
    if (!this.#space) return
    const { start_time, role_id, pos } = this.#space
    // Checks the time itself, so a press on the grey button leads to an explanation and not to a
    // request.
    if (hasEarnedAll(start_time)) ISN("ParkingControl").reqHelpStop(role_id, pos)
    else tip(Texts.MountStillEarns)
  }
}

/**
 * Compares the unclamped time, so it turns true in the second in which `parkedSeconds` reaches its
 * maximum.
 */
function hasEarnedAll(start: number): boolean {
  return TimeUtil.serverTime - start >= LIMIT
}
