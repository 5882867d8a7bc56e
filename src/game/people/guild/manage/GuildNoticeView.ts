/*
 * Supplies the shared text dialog with the present notice, its greatest length, the messages for
 * unsuitable input, and the request that saves a new one.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { GuildTextDialog } from "../public/GuildTextDialog"

const [, LONGEST] = ConfigGlobal.guild_notice_length

/** Changes the guild's notice. */
export class GuildNoticeView extends GuildTextDialog {
  protected override limitNum = LONGEST
  protected override readonly sameText = Texts.NoticeIsUnchanged
  protected override readonly emptyText = Texts.WriteFirst
  protected override readonly numberText = Texts.NoticeIsANumber

  protected override current(): string {
    return ISN("GuildDataCache").GetGuildInfo().notice
  }

  protected override senderNow(): (text: string) => void {
    // The 0 fills the place of the number that other settings send, since a notice travels as
    // text.
    return text => ISN("GuildControl").send_29_6(GuildSetting.Notice, 0, text)
  }
}
