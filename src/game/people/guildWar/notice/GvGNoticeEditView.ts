/*
 * Fills in the hooks of `GuildTextDialog` for the guild war notice: the limit, the messages, the
 * current text, the way to count and the sender. The current text comes from the cached guild
 * info, and a new one leaves through `GuildControl`.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { UIEditBox } from "../../../../ui/text/UIEditBox"
import { GuildTextDialog } from "../../guild/public/GuildTextDialog"

/**
 * The limit is the second entry of the config value. The first is skipped.
 */
const [, MAX_LENGTH] = ConfigGlobal.guild_notice_length

/** Lets officers write the guild war's notice. */
export class GvGNoticeEditView extends GuildTextDialog {
  protected override limitNum = MAX_LENGTH
  protected override readonly sameText = Texts.NoticeIsUnchanged
  protected override readonly emptyText = Texts.WriteFirst
  protected override readonly numberText = Texts.NoticeIsANumber

  override onInit(): void {
    super.onInit()
    // The box has to count like `lengthOf` below. Otherwise the two would disagree on the length
    // of a Chinese text.
    this.need("edit", UIEditBox).countsChineseTwice = false
  }

  protected override current(): string {
    return ISN("GuildDataCache").GetGuildInfo().gvg_notice
  }

  /** Counts each character once, unlike names. */
  protected override lengthOf(text: string): number {
    return text.length
  }

  protected override senderNow(): (text: string) => void {
    return text => ISN("GuildControl").send_29_6(GuildSetting.GVGNotice, 0, text)
  }
}
