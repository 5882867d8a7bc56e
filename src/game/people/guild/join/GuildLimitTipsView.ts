/*
 * Turns the configured levels into menu entries, marks the guild's present limit, and sends the
 * chosen level as the new one.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { textWith } from "../../../../core/util/textWith"
import { type Choice, MenuView } from "../MenuView"

/** Chooses the level from which players may join. */
export class GuildLimitTipsView extends MenuView {
  protected override readonly isBelow = true

  protected override choices(): Choice[] {
    const { join_limit_lv } = ISN("GuildDataCache").GetGuildInfo()
    // Level 0 gets the text for all instead of a number. With a limit of 20, only an entry of 20
    // is marked.
    return ConfigGlobal.guild_apply_level_limit.map(level => ({
      text: level ? textWith(Texts.Level, level) : GetLanguage(Texts.All),
      isSelected: level === join_limit_lv,
      choose: () => ISN("GuildControl").send_29_6(GuildSetting.JoinLimit, level),
    }))
  }
}
