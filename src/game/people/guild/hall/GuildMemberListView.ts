import type { GuildMemberInfo } from "../../../../../build/generated/messages"
import { Career } from "../../../../config/contract/guild"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildEventDefine } from "../GuildDefine"
import { OwnMemberItem } from "./MemberItem"
import { type MemberOrder, sortMembers } from "./memberOrder"

/** Width of a member's action button with its gap. */
const BUTTON_ROOM = 80

/** Whether the player's career is above that of ordinary members, so that rows have action buttons. */
const hasButtons = () => ISN("GuildDataCache").CheckLowerSelfCareer(Career.Member)

/** Lists all members of the player's guild. Online members come first until the player chooses another order. */
export class GuildMemberListView extends BaseView {
  #members!: UIList<ListedMember>
  #sortX = 0

  override onInit(): void {
    this.#members = this.addList("scroll", ListedMember)
    this.#sortX = this.need("sort").x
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
    this.need("sort").x = this.#sortX - (hasButtons() ? BUTTON_ROOM / 2 : 0)
    this.need("sort/btnCareer/selected").active = order === "career"
    this.need("sort/btnDonate/selected").active = order === "gifts"
    this.#members.datas = sortMembers(ISN("GuildDataCache").GetMemberList().values(), order)
  }
}

/** Without action buttons, the career and the donations take their place. */
class ListedMember extends OwnMemberItem {
  #x = 0

  override onInit(): void {
    super.onInit()
    this.#x = this.need("standing").x
  }

  override onRender(member: GuildMemberInfo): void {
    super.onRender(member)
    this.need("standing").x = this.#x + (hasButtons() ? 0 : BUTTON_ROOM)
  }
}
