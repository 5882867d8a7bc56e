/*
 * Supplies the shared text dialog with the guild's present name, the price of a change, and the
 * request that sends the new name.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildSetting } from "../../../../config/contract/guild"
import { GuildTextDialog } from "../public/GuildTextDialog"

/**
 * The name of a new guild has the same limit.
 */
const [, LONGEST] = ConfigGlobal.guild_name_length

/** Renames the guild. */
export class GuildRenameView extends GuildTextDialog {
  protected override limitNum = LONGEST
  protected override readonly cost = ConfigGlobal.change_guild_name_cost[0]
  protected override readonly sameText = Texts.GuildNameUnchanged

  protected override current(): string {
    return ISN("RoleDataCache").GetGuildName()
  }

  protected override senderNow(): (name: string) => void {
    return name => ISN("GuildControl").send_29_6(GuildSetting.Name, 0, name)
  }
}
