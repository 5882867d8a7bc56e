import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildDataCache } from "../../guild/GuildDataCache"
import { GuildSetting } from "../../guild/GuildDefine"
import { GuildTextDialog } from "../../guild/GuildTextDialog"

const [, LONGEST = 0] = ConfigGlobal.guild_notice_length

/** Writes what members read before a battle. */
export class GvGNoticeEditView extends GuildTextDialog {
  protected override limitNum = LONGEST
  protected override readonly sameText = 200353
  protected override readonly numberText = 200354

  /** Every letter counts once, whatever the script. */
  protected override lengthOf(text: string): number {
    return text.length
  }

  protected override current(): string {
    return IS(GuildDataCache).GetGuildInfo().gvg_notice
  }

  protected override senderNow(): (text: string) => void {
    return text => ISN("GuildControl").send_29_6(GuildSetting.GVGNotice, 0, text)
  }
}
