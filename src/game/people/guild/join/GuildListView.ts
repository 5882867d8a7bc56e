/*
 * Pages through all guilds. Opening sends the first request, each update hands the cache's guilds
 * to the list, and the list asks for more through `nextPage`.
 */
import { Texts } from "../../../../../build/generated/texts"
import { GuildSearch } from "../../../../config/contract/guild"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildEventDefine } from "../GuildDefine"
import { GuildItem } from "./GuildItem"

/** Lists all guilds. */
export class GuildListView extends BaseView {
  #list!: UIList<GuildListItem>

  override onInit(): void {
    this.#list = this.addList("scroll", GuildListItem)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_LIST_UPDATE, () => {
      this.#list.datas = ISN("GuildDataCache").GetGuildList().guild_list
    })
  }

  override onAfterOpen(): void {
    // Returns whether another page was requested. After page 2 of an unfinished list it requests
    // page 3 and returns true. It requests nothing while the page is still 0 or once `isMax` is
    // set.
    this.#list.nextPage = () => {
      const { page, isMax } = ISN("GuildDataCache").GetGuildList()
      const hasMore = page > 0 && !isMax
      if (hasMore) ISN("GuildControl").send_29_3(GuildSearch.All, "", page + 1)
      return hasMore
    }
    ISN("GuildControl").send_29_3(GuildSearch.All)
  }
}

/** A tap shows the card of any guild but the player's own. */
class GuildListItem extends GuildItem {
  override onTap(): void {
    if (this.data.guild_id === ISN("RoleDataCache").GetGuildId()) tip(Texts.OwnGuild)
    else super.onTap()
  }
}
