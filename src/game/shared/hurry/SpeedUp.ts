import { Texts } from "../../../../build/generated/texts"
import { MINUTE } from "../../../base/seconds"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { ADS_TYPE } from "../../../config/contract/ads"
import { HelpList, HelpType } from "../../../config/contract/guild"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { GuildEventDefine } from "../../people/guild/GuildDefine"
import { AdEventDefine } from "../../trade/ads/AdDefine"
import { confirm } from "../message/confirm"
import { owned } from "../prices"
import { showAdButton } from "./showAdButton"

/** The position of an ad's count next to the ad's picture. */
const BESIDE_PICTURE = 19.7

/** An upgrade that can be shortened. */
interface SpeedUpKind {
  type: HelpType
  /** Number of the upgraded part, such as a farm building. */
  part: () => number
  /** Id in `Ads` of the ad that shortens it. */
  ad: ADS_TYPE
  /** The question whether to pay diamonds, and the storage key of its option "Not again today". */
  question: Texts
  dayKey: string
  /** In server seconds; 0 while nothing runs. */
  endTime: () => number
}

export const [[HOURGLASS, HOURGLASS_TIME], [DIAMONDS, DIAMOND_TIME]] = ConfigGlobal.accelerate_goods_effect

/**
 * The ways to shorten an upgrade: hourglasses, diamonds if the player has none, an ad, and help from the guild. Fills a
 * `SpeedUpPanel`.
 */
export class SpeedUp {
  constructor(
    readonly view: BaseView,
    readonly node: Node,
    readonly kind: SpeedUpKind,
  ) {
    view.onClick(need(node, "ways/btnFast"), () => this.#hurry())
    view.onClick(need(node, "ways/btnAd"), () => {
      // The farm has several upgrades at the same time.
      ISN("AdModel").tryWatchAd(kind.ad, kind.type === HelpType.Farm ? kind.part() : undefined)
    })
    view.onClick(need(node, "ways/btnHelp"), () => this.#askForHelp())
  }

  /** Call it in `registerUpdateHandler`. */
  listen(): void {
    this.view.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => ad === this.kind.ad && this.#showAd())
    this.view.addEvent(GuildEventDefine.GUILD_HELP_UPDATE, () => this.#showHelp())
    this.view.addEvent(BagEventDefine.GOODS_INFO_UPDATE, (_, gtid) => {
      if (gtid === HOURGLASS) this.showTime()
    })
    this.view.every(1, () => this.showTime())
  }

  /** Call it at each opening. */
  open(): void {
    ISN("GuildControl").send_29_28(HelpList.Own)
    ISN("GuildControl").send_29_32()
    this.update()
  }

  update(): void {
    this.showTime()
    this.#showAd()
    this.#showHelp()
  }

  showTime(): void {
    need(this.node, "txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#left)
  }

  get #left(): number {
    return this.kind.endTime() - TimeUtil.serverTime
  }

  #showAd(): void {
    const button = need(this.node, "ways/btnAd")
    showAdButton(button, this.kind.ad, MINUTE)
    need(button, "txtCount").x = ISN("AdModel").hasAds ? BESIDE_PICTURE : 0
  }

  get #hasAsked(): boolean {
    return ISN("GuildDataCache").IsAskHelp(this.kind.type, this.kind.part())
  }

  #showHelp(): void {
    const canAsk = ISN("RoleDataCache").HasGuild() && !this.#hasAsked
    need(this.node, "ways/btnHelp", Sprite).color = canAsk ? 0xffffff : 0x808080
  }

  #askForHelp(): void {
    if (!ISN("RoleDataCache").HasGuild()) tip(Texts.JoinGuildFirst)
    else if (this.#hasAsked) tip(Texts.HelpAlreadyRequested)
    else ISN("GuildControl").send_29_29(this.kind.type, this.kind.part())
  }

  #hurry(): void {
    const { type, part, question, dayKey } = this.kind
    // The upgrade may already be finished.
    if (this.#left <= 0) return
    const send = (gtid: number, count: number) => {
      // Less time may be left than when the player chose. Don't use more than needed.
      const max = Math.ceil(this.#left / (gtid === HOURGLASS ? HOURGLASS_TIME : DIAMOND_TIME))
      if (max > 0) ISN("RoleControl").send_3_19(type, gtid, Math.min(count, max), part() || undefined)
    }
    const hourglasses = owned(HOURGLASS)
    if (hourglasses) {
      const max = Math.min(hourglasses, Math.ceil(this.#left / HOURGLASS_TIME))
      uiMgr.openView("ItemUseView", HOURGLASS, max, send, max)
      return
    }
    const diamonds = Math.ceil(this.#left / DIAMOND_TIME)
    confirm(
      textWith(question, diamonds),
      () => {
        if (owned(DIAMONDS) < diamonds) tip(Texts.TooFewDiamonds)
        else send(DIAMONDS, diamonds)
      },
      { todayTog: dayKey },
    )
  }
}
