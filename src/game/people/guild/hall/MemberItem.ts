/*
 * Draws one guild member on a list row and handles the taps on it. The base class serves any
 * guild; the subclass adds the action button for the player's own. Both fill the row in onRender
 * and read this.data only when a tap comes, so a tap concerns the member the row holds then.
 */
import type { GuildMemberInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import { showHead } from "../../../shared/widgets/heads"

/** A member on a `MemberRow`. A tap on the head opens the player's card. */
export class MemberItem extends ListItem<GuildMemberInfo> {
  override onInit(): void {
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.role_id))
  }

  override onRender(member: GuildMemberInfo): void {
    const { role_name, role_head, career, donate_week, is_online, offline_time } = member
    showHead(this.view, this.need("head"), role_head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = role_name
    this.need("standing/txtCareer", Label).text = careerName(career)
    this.need("standing/txtDonate", Label).text = String(donate_week)
    // A time of 0 gives an empty text instead of a huge time span. The result is used only if the
    // member is offline.
    const away = offline_time ? TimeUtil.getDateDiff(offline_time) : ""
    this.need("txtTime", Label).text = is_online ? GetLanguage(Texts.HereNow) : away
  }
}

/** A member of the player's own guild, with a button if the player's career is above the member's. */
export class OwnMemberItem extends MemberItem {
  override onInit(): void {
    super.onInit()
    this.onClick("btnAction", () => uiMgr.openView("GuildMemberView", this.data))
  }

  override onRender(member: GuildMemberInfo): void {
    super.onRender(member)
    // Set to true or false on each render, so nothing remains from the member drawn before.
    this.need("btnAction").active = ISN("GuildDataCache").CheckLowerSelfCareer(member.career)
  }
}

/**
 * An id without a row in the career table gives an empty text rather than an error.
 */
export function careerName(career: number): string {
  return configGuild_career.getDataByKey(career)?.name ?? ""
}
