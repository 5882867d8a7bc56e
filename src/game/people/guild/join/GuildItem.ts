/*
 * Fills one row of a guild list and requests the guild's card when the row is tapped. Subclasses
 * extend the setup and drawing or replace the tap. They share `roomOf`, so a row's member count
 * and the check for a full guild use the same limit.
 */
import type { GuildBriefInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import { GuildPinItem } from "../public/GuildPinItem"

/** A guild on a `GuildRow`. A tap shows its card. */
export class GuildItem extends ListItem<GuildBriefInfo> {
  #flag!: GuildPinItem

  override onInit(): void {
    this.#flag = new GuildPinItem(this.view, this.need("pin/GuildPinItem"))
  }

  override onRender(guild: GuildBriefInfo): void {
    this.#flag.SetItem(guild.guild_flag)
    this.need("txtName", Label).text = guild.name
    this.need("txtLevel", Label).text = textWith(Texts.PlainValue, guild.level)
    this.need("txtMembers", Label).text = `${guild.member_num}/${roomOf(guild)}`
  }

  override onTap(): void {
    ISN("GuildControl").send_29_1(this.data.guild_id)
  }
}

/** Returns the largest number of members at the guild's level. */
export function roomOf({ level }: { level: number }): number {
  // A level without a config row has room for 0, so five members would show as 5/0.
  return configGuild_level.getDataByKey(level)?.max_num ?? 0
}
