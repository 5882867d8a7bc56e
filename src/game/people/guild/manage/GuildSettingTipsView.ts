/*
 * Builds the settings menu from the cache, with entries that depend on whether the player leads
 * the guild and may handle applicants. Most entries just open another view. Leaving is handled
 * here: it is refused during part of the guild war, and otherwise needs a confirmation that names
 * what would be lost.
 */
import { Texts } from "../../../../../build/generated/texts"
import { PermissionType } from "../../../../config/contract/guild"
import { GVG_LAST_FIGHT, GvGStep } from "../../../../config/contract/guildWar"
import { tip } from "../../../../ui/text/tip"
import { confirm } from "../../../shared/message/confirm"
import { GuildEventDefine } from "../GuildDefine"
import { type Choice, MenuView } from "../MenuView"

/** Text ids of what the player loses by leaving, by phase of the guild war. */
const losses: Readonly<Partial<Record<GvGStep, number>>> = {
  [GvGStep.SignUp]: Texts.LeavingMissesWeeksWar,
  [GvGStep.Matching]: Texts.LeavingMissesDrawnWar,
  [GvGStep.Ready]: Texts.LeavingEmptiesPlace,
  [GvGStep.Adjust]: Texts.LeavingEmptiesPlaceInBattle,
  [GvGStep.Showing]: Texts.LeavingMissesWarRewards,
}
const DANGER = 0xff9088
/** The step of the guild war from which members can't leave, until the end of the last battle. */
const FIRST = 4

/** The menu of the guild window's settings button. */
export class GuildSettingTipsView extends MenuView {
  readonly #data = ISN("GuildDataCache")

  override registerUpdateHandler(): void {
    // The applicants' entry takes its red mark from the cache, so the menu is shown again when the
    // applications change.
    this.addEvent(GuildEventDefine.GUILD_APPLY_UPDATE, this.show)
  }

  protected override choices(): Choice[] {
    const isLeader = this.#data.GetGuildInfo().leader_id === ISN("RoleDataCache").GetRoleId()
    const entries: Choice[] = [
      { text: GetLanguage(Texts.AllGuilds), choose: () => uiMgr.openView("GuildListView") },
      { text: GetLanguage(Texts.Chronicle), choose: () => uiMgr.openView("GuildLogView") },
      isLeader
        ? { text: GetLanguage(Texts.Dissolve), color: DANGER, choose: () => uiMgr.openView("GuildDissolveView") }
        : { text: GetLanguage(Texts.Leave), color: DANGER, choose: () => this.#leave() },
    ]
    // Goes in front of the others, giving four entries with the permission and three without.
    if (this.#data.CheckPermissioByType(PermissionType.Apply))
      entries.unshift({
        text: GetLanguage(Texts.Applicants),
        hasRed: this.#data.HasApplyList(),
        choose: () => uiMgr.openView("GuildApplyView"),
      })
    return entries
  }

  #leave(): boolean {
    const { factStep, step } = ISN("GvGDataCache")
    // Both ends are included: step 3 still allows leaving, while step 4 and `GVG_LAST_FIGHT`
    // itself refuse it.
    if (factStep >= FIRST && factStep <= GVG_LAST_FIGHT) {
      tip(Texts.CantLeaveDuringWar)
      return false
    }
    // `factStep` decides whether leaving is possible, but `step` picks the note. A step without an
    // entry adds nothing to the question.
    const note = losses[step]
    confirm(GetLanguage(Texts.ConfirmLeavingGuild) + (note ? GetLanguage(note) : ""), () =>
      ISN("GuildControl").send_29_11(),
    )
    // True means that the question was asked, not that the player has left; the request waits for
    // the confirmation.
    return true
  }
}
