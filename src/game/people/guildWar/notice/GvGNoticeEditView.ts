import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import { NameDialog } from "../../../shared/loadouts/NameDialog"

const [, MAX_LENGTH] = ConfigGlobal.guild_notice_length

/** Lets officers write the guild war's notice. */
export class GvGNoticeEditView extends NameDialog {
  protected override limitNum = MAX_LENGTH
  protected override readonly emptyText = Texts.WriteFirst
  protected override readonly numberText = Texts.NoticeIsANumber

  override onInit(): void {
    super.onInit()
    this.closesOn("btnCancel")
  }

  override onAfterOpen(): void {
    this.box.placeholder = textWith(Texts.UpToLetters, MAX_LENGTH)
  }

  /** Counts each character once, unlike names. */
  protected override lengthOf(text: string): number {
    return text.length
  }

  protected override faultOf(text: string): number | undefined {
    return text && text === ISN("GuildDataCache").GetGuildInfo().gvg_notice
      ? Texts.NoticeIsUnchanged
      : super.faultOf(text)
  }

  protected override senderNow(): (text: string) => void {
    return text => ISN("GuildControl").send_29_6(GuildSetting.GVGNotice, 0, text)
  }

  protected override onChecked(): void {
    this.close()
  }
}
