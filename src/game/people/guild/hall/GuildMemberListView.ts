import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildDataCache } from "../GuildDataCache"
import { GuildEventDefine } from "../GuildDefine"
import { OwnMemberItem } from "./MemberItem"
import { type MemberOrder, sortMembers } from "./memberOrder"

/** Lists all members of the player's guild. Online members come first until the player chooses another order. */
export class GuildMemberListView extends BaseView {
  #members!: UIList<OwnMemberItem>

  override onInit(): void {
    this.#members = this.addUIList(this.need("scroll", ScrollView), OwnMemberItem)
    this.onClick("sort/btnCareer", () => this.#sort("career"))
    this.onClick("sort/btnDonate", () => this.#sort("gifts"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, () => this.#show("presence"))
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_1(ISN("RoleDataCache").GetGuildId())
    this.#show("presence")
  }

  #sort(order: MemberOrder): void {
    this.#show(order)
    this.#members.toStart()
  }

  #show(order: MemberOrder): void {
    this.#members.datas = sortMembers(IS(GuildDataCache).GetMemberList().values(), order)
  }
}
