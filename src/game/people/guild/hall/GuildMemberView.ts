/*
 * Draws the member in openArgs and decides which buttons the player gets. onAfterOpen does all the
 * drawing and runs again on each guild update, after openArgs has been replaced with the fresh
 * record. It counts the holders of each career before it writes the button labels, and #appoint
 * uses the same counts to refuse a career that is full.
 */
import type { GuildMemberInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Career, PermissionType } from "../../../../config/contract/guild"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { confirm } from "../../../shared/message/confirm"
import { showHead } from "../../../shared/widgets/heads"
import { GuildEventDefine } from "../GuildDefine"
import { careerName } from "./MemberItem"

/** Shows a member, with buttons for what the player's career allows: to expel them or to change their career. */
export class GuildMemberView extends BaseView {
  declare openArgs: [member: GuildMemberInfo]
  readonly #data = ISN("GuildDataCache")
  /** Number of members by career. */
  readonly #holders = new Map<number, number>()

  override onInit(): void {
    this.onClick("root/btns/btnExpel", () => {
      const { role_id, role_name } = this.openArgs[0]
      this.#ask(Texts.ConfirmExpelling, role_name, () => ISN("GuildControl").send_29_9(role_id))
    })
    for (const button of this.#careerButtons) this.onClick(button, () => this.#appoint(Number(button.name)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, () => {
      const member = this.#data.GetMemberList().get(this.openArgs[0].role_id)
      // A member who has left the list, for example after being expelled, has nothing more to
      // show.
      if (!member) this.close()
      else {
        // The tap handlers read openArgs when they run, so this gives them the new record as well
        // as the redraw below.
        this.openArgs = [member]
        this.onAfterOpen()
      }
    })
  }

  override onAfterOpen(): void {
    const [member] = this.openArgs
    const { role_head, role_name, career, donate_week, donate_sum } = member
    showHead(this, this.need("root/who/head"), role_head)
    this.need("root/who/txtName", Label).text = role_name
    this.need("root/who/txtCareer", Label).text = careerName(career)
    this.need("root/who/week/txtNum", Label).text = String(donate_week)
    this.need("root/who/sum/txtNum", Label).text = String(donate_sum)
    // The map outlives a redraw. Without this, a second update would add to the old counts, and
    // two holders would become four.
    this.#holders.clear()
    for (const { career: held } of this.#data.GetMemberList().values())
      this.#holders.set(held, (this.#holders.get(held) ?? 0) + 1)
    this.need("root/btns/btnExpel").active =
      this.#data.CheckPermissioByType(PermissionType.Expel) && this.#data.CheckCanExpelCareer(career)
    // Besides the player's permissions, two cases hide a button: the career that the member
    // already has, and the way from ordinary member back to newcomer.
    for (const button of this.#careerButtons) {
      const offered = Number(button.name)
      button.active =
        this.#data.CheckPermissioByType(PermissionType.Official) &&
        this.#data.CheckCanChangeCareer(offered) &&
        offered !== career &&
        !(career === Career.Member && offered === Career.Newcomer)
      need(button, "Label", Label).text = this.#labelOf(offered)
    }
  }

  /** The buttons that appoint a member. Their names are the ids of the careers. */
  get #careerButtons() {
    // Number("btnExpel") is NaN, and NaN > 0 is false, so that button drops out.
    return this.need("root/btns").children.filter(({ name }) => Number(name) > 0)
  }

  #labelOf(career: number): string {
    // A missing row or a number of 0 means that the career has no limit, and the label then shows
    // no places. With one holder and a limit of 2, the text is given 1 and 2.
    const most = configGuild_career.getDataByKey(career)?.number
    if (career === Career.Leader) return GetLanguage(Texts.MakeLeader)
    if (!most) return textWith(Texts.MakeRank, careerName(career))
    return textWith(Texts.MakeRankWithPlaces, careerName(career), this.#holders.get(career) ?? 0, most)
  }

  #appoint(career: number): void {
    const { role_id, role_name } = this.openArgs[0]
    const appoint = () => ISN("GuildControl").send_29_13(role_id, career)
    const most = configGuild_career.getDataByKey(career)?.number ?? 0
    // The leader is handled before the limit, so the place being taken doesn't block a handover;
    // the player confirms it instead. For other careers, 2 holders at a limit of 2 give only the
    // tip, while 1 holder lets the request go out at once.
    if (career === Career.Leader) this.#ask(Texts.ConfirmNewLeader, role_name, appoint)
    else if (most && (this.#holders.get(career) ?? 0) >= most) tip(Texts.RankFull)
    else appoint()
  }

  #ask(question: Texts, name: string, onYes: () => void): void {
    confirm(textWith(question, StringUtil.asRichText(name)), onYes)
  }
}
