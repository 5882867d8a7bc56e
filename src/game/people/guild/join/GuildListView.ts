import { ScrollView } from "../../../../engine/components/ScrollView"
import { NodeEvent } from "../../../../engine/Node"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildDataCache } from "../GuildDataCache"
import { GuildEventDefine, GuildSearch } from "../GuildDefine"
import { GuildItem } from "./GuildItem"

const OWN_GUILD = 200233

/** All guilds there are, page by page. */
export class GuildListView extends BaseView {
  #list!: UIList<KnownGuild>

  override onInit(): void {
    this.closesOn("imgMask", "btnClose")
    const scroll = this.need("scroll", ScrollView)
    this.#list = this.addUIList(scroll, KnownGuild)
    this.addComponentCallbackListener(scroll.node, NodeEvent.ReachedBottom, () => {
      const known = IS(GuildDataCache).GetGuildList()
      if (known && !known.isMax) ISN("GuildControl").send_29_3(GuildSearch.All, "", known.page + 1)
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_LIST_UPDATE, () => {
      this.#list.datas = IS(GuildDataCache).GetGuildList()!.guild_list
    })
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_3(GuildSearch.All)
  }
}

class KnownGuild extends GuildItem {
  protected override onTap(): void {
    if (this.data.guild_id === ISN("RoleDataCache").GetGuildId()) tip(OWN_GUILD)
    else super.onTap()
  }
}
