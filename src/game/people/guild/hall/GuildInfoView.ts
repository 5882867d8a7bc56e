/*
 * Draws the guild given at opening straight away and sends its id with send_29_16. The rows are
 * filled separately, when an event brings a member list.
 */
import type { GuildInfo } from "../../../../../build/generated/messages"
import type { UIList } from "../../../../ui/list/UIList"
import { GuildEventDefine } from "../GuildDefine"
import { GuildCard } from "./GuildCard"
import { MemberItem } from "./MemberItem"
import { sortMembers } from "./memberOrder"

/** Shows another guild and its members. */
export class GuildInfoView extends GuildCard {
  declare openArgs: [guild: GuildInfo]
  #members!: UIList<MemberItem>

  override onInit(): void {
    super.onInit()
    this.#members = this.addList("scroll", MemberItem)
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(GuildEventDefine.GUILD_MEMBER_INFO, ({ guild_id, member_list }) => {
      // The event can carry the list of another guild than the one on show, so the ids must match
      // before the rows change.
      if (guild_id === this.openArgs[0].guild_id) this.#members.datas = sortMembers(member_list, "card")
    })
  }

  override onAfterOpen(): void {
    const [guild] = this.openArgs
    this.showGuild(guild)
    ISN("GuildControl").send_29_16(guild.guild_id)
  }
}
