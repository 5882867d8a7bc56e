/*
 * Builds the player's guild window on top of GuildCard, with the guild cache as the source of
 * everything it draws. Opening sends a request for the guild and draws the cached state without
 * waiting. #show fills the card, the rows and the permission-bound buttons, and ends with
 * #showRed, which touches only the red dots. Most buttons just open another view, some after a
 * check at the moment of the tap.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { PermissionType } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { GuildEventDefine } from "../GuildDefine"
import { GuildCard } from "./GuildCard"
import { OwnMemberItem } from "./MemberItem"
import { sortMembers } from "./memberOrder"

const GUILD = 2

/** Shows the player's own guild: its members, its notice, and buttons for donations, help, the flag and settings. */
export class GuildView extends GuildCard {
  readonly #data = ISN("GuildDataCache")
  #members!: UIList<OwnMemberItem>

  override onInit(): void {
    super.onInit()
    this.#members = this.addList("members/scroll", OwnMemberItem)
    this.onClick("title/tips", () => this.#explainGrowth())
    this.#onAllowed("title/btnRename", PermissionType.Name, () => uiMgr.openView("GuildRenameView"))
    this.#onAllowed("notice/btnNotice", PermissionType.Notice, () => uiMgr.openView("GuildNoticeView"))
    this.#onAllowed("actions/btnFlag", PermissionType.Flag, () => uiMgr.openView("GuildPinEditView"))
    // Unlike the buttons that go through #onAllowed, this one stays silent when the permission is
    // missing.
    this.onClick("title/nation", () => {
      if (this.#data.CheckPermissioByType(PermissionType.NationFlag)) uiMgr.openView("FlagSelectView", GUILD)
    })
    this.onClick("actions/btnDonate", () => {
      // The list of costs has one entry for each donation allowed. With three costs, counts 0 to 2
      // open the window and 3 gives the tip.
      if (this.#data.GetDonateNum() < ConfigGlobal.guild_donate_cost.length) uiMgr.openView("GuildDonateView")
      else tip(Texts.DonationLimitReached)
    })
    this.onClick("actions/btnHelp", () => uiMgr.openView("GuildHelpView"))
    this.onClick("actions/btnMembers", () => uiMgr.openView("GuildMemberListView"))
    this.onClick("actions/btnSettings", () => uiMgr.openView("GuildSettingTipsView", this.need("actions/btnSettings")))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#show)
    this.addEvent(GuildEventDefine.GUILD_APPLY_UPDATE, this.#showRed)
    this.addEvent(GuildEventDefine.GUILD_HELP_UPDATE, this.#showRed)
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_1(ISN("RoleDataCache").GetGuildId())
    this.#show()
  }

  #show(): void {
    this.showGuild(this.#data.GetGuildInfo())
    this.#members.datas = sortMembers(this.#data.GetMemberList().values(), "standing")
    // The empty frame stands in for the flag while the guild has no country.
    this.need("title/nation/emptyFlag").active = !this.#data.GetGuildInfo().country
    this.need("title/btnRename").active = this.#data.CheckPermissioByType(PermissionType.Name)
    this.need("notice/btnNotice").active = this.#data.CheckPermissioByType(PermissionType.Notice)
    this.#showRed()
  }

  /**
   * The dot for donations shows only at a count of 0, so it goes out after the first one even if
   * more are allowed.
   */
  #showRed(): void {
    const reds = {
      btnSettings: this.#data.HasApplyList(),
      btnDonate: !this.#data.GetDonateNum(),
      btnFlag: this.#data.needsFlag(),
      btnHelp: this.#data.GetGuildHelpRed() > 0,
    }
    // The keys above double as node names, so each must match a button in the actions row that has
    // a red dot.
    for (const [button, isRed] of Object.entries(reds)) this.need(`actions/${button}/red`).active = isRed
  }

  /**
   * Checks the permission on each tap, not when the handler is set, so a change of the player's
   * rank counts at once. This matters for the flag button, which #show never hides.
   */
  #onAllowed(path: string, permission: PermissionType, action: () => void): void {
    this.onClick(path, () => {
      if (this.#data.CheckPermissioByType(permission)) action()
      else tip(Texts.NotAllowedByRank)
    })
  }

  #explainGrowth(): void {
    const most = configGuild_level.getDataByKey(this.#data.GetGuildInfo().level)?.max_exp ?? 0
    ISN("MessageView").showBoxTip({
      title: GetLanguage(Texts.HowItWorks),
      tip: textWith(Texts.GuildRules, most),
      btnCnt: 1,
      horizontalAlign: "left",
    })
  }
}
