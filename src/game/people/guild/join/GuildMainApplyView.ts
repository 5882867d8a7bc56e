/*
 * Shows recommended guilds or search results, and sends the player's wish to join one of them or
 * any. Both kinds of search use the same request, and one event replaces the list with what was
 * found. Applications are kept in the data cache; when they change, the rows are drawn again so
 * that each shows either its join button or the mark that the player has asked.
 */
import type { GuildBriefInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GuildSearch } from "../../../../config/contract/guild"
import { EditBox } from "../../../../engine/components/EditBox"
import { Label } from "../../../../engine/components/Label"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { GuildEventDefine } from "../GuildDefine"
import { GuildItem, roomOf } from "./GuildItem"

/** The guild page of players without a guild: recommended guilds and a search. */
export class GuildMainApplyView extends BaseSubView {
  #list!: UIList<OpenGuild>

  override onInit(): void {
    this.#list = this.addList("scroll", OpenGuild)
    this.#box.placeholder = GetLanguage_UI(Texts.NameOfAGuild)
    const guild = ISN("GuildControl")
    this.onClick("nodeSearch/btnRefresh", () => this.#recommend())
    this.onClick("nodeSearch/btnSearch", () => {
      // An empty field gives a hint and sends no request.
      if (this.#box.text) guild.send_29_3(GuildSearch.ByText, this.#box.text)
      else tip(Texts.SearchNeedsGuildName)
    })
    this.pressOnReturn("nodeSearch/EditBox", "nodeSearch/btnSearch")
    this.onClick("buttons/btnCreate", () => uiMgr.openView("GuildCreateView"))
    this.onClick("buttons/btnRandom", () => guild.send_29_5())
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_SEARCH_UPDATE, found => {
      this.need("scroll").active = found.length > 0
      this.need("noAlly/noList").active = !found.length
      this.#list.datas = found
      // New results begin at the top, even if the player had scrolled down in the previous ones.
      this.#list.toStart()
    })
    this.addEvent(GuildEventDefine.GUILD_SELF_APPLY_UPDATE, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    this.#recommend()
    ISN("GuildControl").send_29_18()
  }

  #recommend(): void {
    ISN("GuildControl").send_29_3(GuildSearch.Recommended)
  }

  get #box(): EditBox {
    return this.need("nodeSearch/EditBox", EditBox)
  }
}

class OpenGuild extends GuildItem {
  override onInit(): void {
    super.onInit()
    this.onClick("join/btnJoin", () => {
      const { guild_id, member_num, join_limit_lv } = this.data
      // Checks for room before level, so a guild that fails both is reported as full. With a limit
      // of 20, level 19 is turned away and level 20 may ask.
      if (member_num >= roomOf(this.data)) tip(Texts.GuildFull)
      else if (join_limit_lv > ISN("RoleDataCache").GetLevel()) tip(Texts.GuildNeedsHigherLevel)
      else ISN("GuildControl").send_29_4(guild_id)
    })
  }

  override onRender(guild: GuildBriefInfo): void {
    super.onRender(guild)
    const hasApplied = ISN("GuildDataCache").GetSelfApplyList().has(guild.guild_id)
    // Both nodes are set at each drawing, since a row may have shown a guild in the other state
    // before.
    this.need("join/btnJoin").active = !hasApplied
    this.need("join/apply").active = hasApplied
    // A limit of 0 is shown as Lv.1.
    this.need("txtLimit", Label).text = `Lv.${guild.join_limit_lv || 1}`
  }
}
