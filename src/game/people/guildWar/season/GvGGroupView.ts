/*
 * Shows the league of the player's guild and up to four guilds of its group. Opening the view
 * sends a request, and each answer redraws the title, the badge, the missing points and the cards.
 * The flag pins are made once in `onInit` and reused for later answers.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { GvGEventDefine } from "../GvGDefine"
import { pointsToNext, showLeague } from "../league"

const RULES = [Texts.LeagueRules, Texts.LeagueSeasonRules]
/**
 * Must match the numbers of the cards in the prefab, as a pin is looked up in each of them.
 */
const PLACES = [1, 2, 3, 4]

/** The league of the player's guild and the guilds of its group. */
export class GvGGroupView extends BaseView {
  #flags: readonly GuildPinItem[] = []

  override onInit(): void {
    this.onClick("btnHelp", () => uiMgr.openView("GvGRuleTips", RULES.map(GetLanguage)))
    this.onClick("buttons/btnReward", () => uiMgr.openView("GvGRankingRewardView"))
    // The prefab hides this button.
    this.onClick("buttons/btnPool", () => uiMgr.openView("GvGGroupPoolView"))
    // The pins stand in the order of the places, so the pin at index 0 belongs to `guild1` and to
    // `match_list[0]`.
    this.#flags = PLACES.map(place => new GuildPinItem(this, this.need(`guilds/guild${place}/known/flag/GuildPinItem`)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_RANK_INFO_BACK, group => this.#show(group))
  }

  override onAfterOpen(): void {
    ISN("GvGControl").reqGvGRank()
  }

  #show({ ranking, score, match_list }: Messages["gvg.gvg_rank_s2c"]): void {
    // A `ranking` of 0 means no league yet: the title is then the general one and the button for
    // the prizes stays hidden.
    const title = ranking > 0 ? Texts.YourLeague : Texts.Leagues
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(title)
    showLeague(this, this.need("league"), ranking)
    const missing = pointsToNext(ranking, score)
    // `undefined` means that there is no number of points to show, so the line is blanked, which
    // also removes an earlier text.
    this.need("txtNext", Label).text = missing === undefined ? "" : textWith(Texts.PointsToTheNextLeague, missing)
    this.need("buttons/btnReward").active = ranking > 0
    for (const [i, flag] of this.#flags.entries()) {
      const guild = match_list[i]
      const path = `guilds/guild${i + 1}`
      this.need(`${path}/known`).active = !!guild
      this.need(`${path}/txtNobody`).active = !guild
      // An empty place keeps its former flag and name, but they lie under `known`, which has just
      // been hidden.
      if (!guild) continue
      flag.SetItem(guild.guild_flag)
      this.need(`${path}/known/txtName`, Label).text = guild.guild_name
    }
  }
}
