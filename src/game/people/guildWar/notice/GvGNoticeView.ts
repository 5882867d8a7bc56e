/*
 * Shows the guild war notice, with a translation and with an edit button for those who have the
 * permission. Opening the window and each update of the guild info run `#show`, which keeps the
 * notice, hands it to `TranslateTips` and sets the edit button. `#showText` is also the callback
 * of the translation, so it draws from the kept notice alone.
 */
import { Texts } from "../../../../../build/generated/texts"
import { PermissionType } from "../../../../config/contract/guild"
import { GvGRed } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { TranslateTips } from "../../../shared/widgets/TranslateTips"
import { GuildEventDefine } from "../../guild/GuildDefine"

const KEY = "gvg_notice"

/** The officers' notice for the guild war. */
export class GvGNoticeView extends BaseView {
  #translation!: TranslateTips
  #notice = ""

  override onInit(): void {
    this.onClick("btnEdit", () => uiMgr.openView("GvGNoticeEditView"))
    this.#translation = new TranslateTips(this, this.need("btnTranslate"), () => this.#showText())
  }

  override registerUpdateHandler(): void {
    this.#translation.AddTranslateEvent()
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    ISN("GvGControl").reqGvGCancelRedPoint(GvGRed.Notice)
    this.#show()
  }

  override onBeforeClose(): void {
    this.#translation.ClearInfo()
  }

  #show(): void {
    const guild = ISN("GuildDataCache")
    const { gvg_notice } = guild.GetGuildInfo()
    // A translation belongs to one text, so a changed notice drops it. The comparison needs the
    // old notice and must come before the assignment below.
    if (gvg_notice !== this.#notice) this.#translation.ClearInfo()
    this.#notice = gvg_notice
    this.#translation.SetTranslateInfo(this.name, KEY, gvg_notice)
    this.#showText()
    const canEdit = guild.CheckPermissioByType(PermissionType.GVGNotice)
    this.need("btnEdit").active = canEdit
    // The badge calls for a first notice: it is on only while the notice is empty, and only for
    // those who may write one.
    this.need("btnEdit/red").active = canEdit && !gvg_notice
  }

  #showText(): void {
    // An empty notice leaves nothing to translate, so the button goes and a standard text takes
    // the place of the notice.
    this.need("btnTranslate").active = !!this.#notice
    this.need("board/txtNotice", Label).text = this.#notice
      ? this.#translation.GetShowContent()
      : GetLanguage(Texts.NoNoticeYet)
  }
}
