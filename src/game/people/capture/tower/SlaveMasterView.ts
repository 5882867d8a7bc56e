/*
 * Shows the tower of the player whose id was passed on opening, and offers what fits: capture for
 * a stranger, escape or a call for help when it is the own master. Two sources come together here.
 * `#info` holds the reply about the shown player, while `SlaveDataCache` tells who the own master
 * and captives are. A change in either one redraws the card.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { CaptiveExt, CombatType } from "../../../../config/contract/capture"
import { ChatContentType, ChatLinkType } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { tip } from "../../../../ui/text/tip"
import { confirm } from "../../../shared/message/confirm"
import { refuseBelowChatLevel } from "../../chat/public/refuseBelowChatLevel"
import { SlaveEventDefine } from "../SlaveDefine"
import { CaptiveRow, TowerView } from "./TowerView"

/** The card of another player, with a button to capture them. The master's card offers escape and help. */
export class SlaveMasterView extends TowerView {
  /**
   * `declare` narrows the type of the inherited field without creating a new one, which could
   * replace its value with undefined.
   */
  declare openArgs: [roleId: number]
  protected override readonly row = CaptiveRow
  #info: Messages["capture_slave.capture_slave_info_s2c"] | undefined

  override onInit(): void {
    super.onInit()
    this.onClick("board/btnCapture", () => this.#capture())
    this.onClick("board/own/btnHelp", () => this.#callForHelp())
    // The captive to be won is the player, so the request carries the player's own id. `#capture`
    // sends the id of the shown player instead.
    this.onClick("board/own/btnEscape", () =>
      ISN("SlaveControl").reqCaptureSlaveCombat(CombatType.Own, ISN("RoleDataCache").GetRoleId()),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(SlaveEventDefine.SLAVE_INFO_BACK, (roleId, reply) => {
      // This check comes first, so a reply to the request below ends here and cannot set off
      // another one. A reply about the player changes which buttons fit, and so leads to a redraw.
      // It asks for the shown tower again only if that has already arrived, since otherwise the
      // request from opening is still under way.
      if (roleId === this.shownRole) this.#info = reply
      else if (roleId !== ISN("RoleDataCache").GetRoleId()) return
      // The player may no longer be among the captives shown.
      else if (this.#info) ISN("SlaveControl").reqCaptureSlaveInfo(this.shownRole)
      this.#show()
    })
  }

  override onAfterOpen(): void {
    // Drops the tower from an earlier opening, which may belong to somebody else.
    this.#info = undefined
    ISN("SlaveControl").reqCaptureSlaveInfo(this.shownRole)
    this.#show()
  }

  protected override get shownRole(): number {
    return this.openArgs[0]
  }

  get #isOwnMaster(): boolean {
    return ISN("SlaveDataCache").masterInfo?.role_id === this.shownRole
  }

  /** Whether the card shows the player or one of the player's captives. */
  get #isOwn(): boolean {
    const { slavesInfo = [] } = ISN("SlaveDataCache")
    // The player's own id is in the list as well, so nobody is offered a fight to capture
    // themselves.
    const ids = [ISN("RoleDataCache").GetRoleId(), ...slavesInfo.map(({ role_id }) => role_id)]
    return ids.includes(this.shownRole)
  }

  #show(): void {
    const isOwnMaster = this.#isOwnMaster
    // Before the reply, the three values are undefined and the board is drawn without them. The
    // choice of buttons needs only the cache and the id.
    const { role_info, master_info, slaves_info } = this.#info ?? {}
    this.need("board/btnCapture").active = !isOwnMaster && !this.#isOwn
    this.need("board/own").active = isOwnMaster
    this.showTower(role_info, master_info, slaves_info, isOwnMaster)
  }

  #capture(): void {
    // The button can be visible before the reply, and a tap then does nothing.
    if (!this.#info) return
    const { role_info, master_info } = this.#info
    // A full tower is named first, whoever is shown. Next comes the target's protection, which
    // ends at the exact second: with `SafeUntil` at 500, a tap at 499 is refused and one at 500
    // goes on to the question. That question differs when the target has a master, who is then the
    // one to fight.
    if (ISN("SlaveModel").getSlaveInfoCount() >= ConfigGlobal.capture_slave_limit) tip(Texts.YourTowerIsFull)
    else if (ISN("SlaveModel").getExtValue(role_info, CaptiveExt.SafeUntil) > TimeUtil.serverTime)
      tip(Texts.HeroIsLeftInPeace)
    else
      confirm(GetLanguage(master_info ? Texts.FightMasterForPrisoner : Texts.FightForPrisoner), () =>
        ISN("SlaveControl").reqCaptureSlaveCombat(CombatType.Own, role_info.role_id),
      )
  }

  /** Opens the chat with a prepared card, which the player can send to any channel. */
  #callForHelp(): void {
    if (!this.#info || refuseBelowChatLevel(Texts.ShareFromLevel)) return
    // The end comes from the player's own data, because it is the player who is held. The shown
    // player, who is the master, goes into the card as `targetId`.
    const endTime = ISN("SlaveModel").getExtValue(ISN("SlaveDataCache").selfRoleInfo, CaptiveExt.HeldUntil)
    uiMgr.openView("ChatView", undefined, undefined, {
      contentType: ChatContentType.Share,
      linkType: ChatLinkType.SlaveHelp,
      cacheData: { targetId: this.shownRole, slaveId: ISN("RoleDataCache").GetRoleId(), endTime },
      showString: GetLanguage(Texts.CaptiveCallsForHelp),
    })
  }
}
