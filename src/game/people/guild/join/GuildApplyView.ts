/*
 * Shows who has asked to join the guild, and lets the player change automatic acceptance and the
 * lowest level. Opening sends a request for the list and at once draws what the cache holds; later
 * events draw the list or the settings again. Taps on a row only send the answer, and the row
 * stays until the cache reports a changed list.
 */
import type { GuildApplyInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ApplyAnswer, GuildSetting, PermissionType } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Toggle } from "../../../../engine/components/Toggle"
import { NodeEvent } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { GuildEventDefine } from "../GuildDefine"

/** Lists the applicants, and sets who may apply. */
export class GuildApplyView extends BaseView {
  readonly #data = ISN("GuildDataCache")
  #list!: UIList<Applicant>
  /** The guild's `is_auto_join`, or the value that was requested last. */
  #autoJoin = 0

  override onInit(): void {
    this.#list = this.addList("applicants/scroll", Applicant)
    this.onClick("limit/btnLimit", () => uiMgr.openView("GuildLimitTipsView", this.need("limit/btnLimit")))
    this.addComponentCallbackListener(this.#switch.node, NodeEvent.Toggle, () => {
      const wanted = Number(this.#switch.isOn)
      // A toggle to the value that is already known or requested sends nothing.
      if (wanted === this.#autoJoin) return
      // Stored before any answer arrives, so a quick second tap is compared with the last request.
      // Starting from 0, switching on and off again sends 1 and then 0.
      this.#autoJoin = wanted
      ISN("GuildControl").send_29_6(GuildSetting.AutoJoin, wanted)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_APPLY_UPDATE, this.#showApplicants)
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#onGuild)
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_7(ISN("RoleDataCache").GetGuildId())
    this.#switch.isOn = this.#data.GetGuildInfo().is_auto_join === 1
    this.#showSettings()
    this.#showApplicants()
  }

  get #switch(): Toggle {
    return this.need("auto/togAuto", Toggle)
  }

  /** Closes if the player may no longer accept applicants. */
  #onGuild(): void {
    // The permission is checked at each guild update, because it can be lost while the window is
    // open.
    if (this.#data.CheckPermissioByType(PermissionType.Apply)) {
      this.#showSettings()
      return
    }
    // The level menu is a view of its own, so closing this window alone would not ask for it to
    // close.
    uiMgr.close("GuildLimitTipsView")
    this.close()
  }

  #showApplicants(): void {
    const applicants = this.#data.GetApplyList()
    // The list gets its own array, so it doesn't share one with the cache.
    this.#list.datas = [...applicants]
    this.need("applicants/nodeEmpty").active = !applicants.length
  }

  /** Shows the lowest level. The switch only changes by taps. */
  #showSettings(): void {
    const { join_limit_lv, is_auto_join } = this.#data.GetGuildInfo()
    this.#autoJoin = is_auto_join
    // A limit of 0 counts as no limit and shows the text for all, while 20 is put into the text
    // for a lowest level.
    this.need("limit/btnLimit/txtName", Label).text = join_limit_lv
      ? textWith(Texts.FromLevelToJoin, join_limit_lv)
      : GetLanguage(Texts.All)
  }
}

class Applicant extends ListItem<GuildApplyInfo> {
  override onInit(): void {
    // `this.data` is read at the tap and not during setup, so the answer goes to the applicant the
    // row holds at that moment.
    const answer = (type: ApplyAnswer) => () => ISN("GuildControl").send_29_8(this.data.apply_uid, type)
    this.onClick("btnAccept", answer(ApplyAnswer.Accept))
    this.onClick("btnRefuse", answer(ApplyAnswer.Refuse))
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.apply_uid))
  }

  override onRender({ name, role_lv, head }: GuildApplyInfo): void {
    showHead(this.view, this.need("head"), head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = name
    this.need("txtLevel", Label).text = `Lv.${role_lv}`
  }
}
