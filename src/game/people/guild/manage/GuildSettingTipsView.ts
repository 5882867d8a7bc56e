import { Texts } from "../../../../../build/generated/texts"
import { tip } from "../../../../ui/text/tip"
import { confirm } from "../../../shared/message/confirm"
import { GvGStep } from "../../guildWar/GvGDefine"
import { GuildDataCache } from "../GuildDataCache"
import { GuildEventDefine, PermissionType } from "../GuildDefine"
import { type Choice, MenuView } from "../MenuView"

const [APPLICANTS, GUILDS, CHRONICLE, LEAVE] = [200359, 200360, 300328, 200361]
const [AT_WAR, REALLY] = [200362, 200363]
/** What is lost besides, by the phase of the war. */
const losses: Readonly<Partial<Record<GvGStep, number>>> = {
  [GvGStep.SignUp]: 200364,
  [GvGStep.Matching]: 200365,
  [GvGStep.Ready]: 200366,
  [GvGStep.Adjust]: 200367,
  [GvGStep.Showing]: 200368,
}
const DANGER = 0xda4646
/** The war's steps in which nobody may leave. */
const [FIRST, LAST] = [4, 14]

/** What else there is to do about the guild. */
export class GuildSettingTipsView extends MenuView {
  readonly #data = IS(GuildDataCache)

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_APPLY_UPDATE, this.show)
  }

  protected override choices(): Choice[] {
    const isLeader = this.#data.GetGuildInfo().leader_id === ISN("RoleDataCache").GetRoleId()
    const entries: Choice[] = [
      { text: GetLanguage(GUILDS), choose: () => uiMgr.openView("GuildListView") },
      { text: GetLanguage(CHRONICLE), choose: () => uiMgr.openView("GuildLogView") },
      isLeader
        ? { text: GetLanguage(Texts.Dissolve), color: DANGER, choose: () => uiMgr.openView("GuildDissolveView") }
        : { text: GetLanguage(LEAVE), color: DANGER, choose: () => this.#leave() },
    ]
    if (this.#data.CheckPermissioByType(PermissionType.Apply))
      entries.unshift({
        text: GetLanguage(APPLICANTS),
        hasRed: this.#data.HasApplyList(),
        choose: () => uiMgr.openView("GuildApplyView"),
      })
    return entries
  }

  #leave(): boolean {
    const { factStep, step } = ISN("GvGDataCache")
    if (factStep >= FIRST && factStep <= LAST) {
      tip(AT_WAR)
      return false
    }
    const note = losses[step]
    confirm(GetLanguage(REALLY) + (note ? GetLanguage(note) : ""), () => ISN("GuildControl").send_29_11())
    return true
  }
}
