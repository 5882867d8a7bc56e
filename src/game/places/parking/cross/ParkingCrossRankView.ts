/*
 * Fits the shared rank board to tabs that switch between guilds and players. Opening the view and
 * pressing a tab both go through `#choose`, which sets the tab first and then redraws, because the
 * rank type, the score prefix and the player's own row are all read from the current tab.
 */
import type { RankRow } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ActivityType } from "../../../../config/contract/activities"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { GuildPinItem } from "../../../people/guild/public/GuildPinItem"
import { RankBoardView } from "../../../people/rank/public/RankBoardView"
import { titledTabs } from "../../../people/rank/public/titledTabs"
import { RankTabType, TabName, tabToRankid } from "../ParkingDefine"

/** The rank lists of the cross-server car park. They are empty, because no message of the protocol fills them. */
export class ParkingCrossRankView extends RankBoardView {
  protected override readonly maxPage = 1
  #tabs!: TabRow<RankTabType>
  #flag!: GuildPinItem

  /**
   * This needs `#tabs`, which exists only after `super.onInit()` has returned, so it can't be read
   * during that call.
   */
  protected override get rankType(): number {
    return tabToRankid[this.#tabs.current]
  }

  override onInit(): void {
    super.onInit()
    this.#flag = new GuildPinItem(this, this.need("content/meRank/imgFrame/GuildPinItem"))
    this.#tabs = titledTabs(this, "content/choice", TabName, tab => this.#choose(tab))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#choose(RankTabType.serverRank)
  }

  /**
   * The prefix is found in steps: the activity gives a group, the group a war, and the war a rank
   * id for guilds or for single players. If a step finds nothing, the score appears without a
   * prefix.
   */
  override scoreText(score: number): string {
    const group = ISN("ActivityDataCache").GetActivityInfo(ActivityType.GvG)?.roundCfg?.group_id ?? 0
    const war = configFamiliybrawl.getDataByKey(group)
    const isOfGuilds = this.#tabs.current === RankTabType.serverRank
    const rank = isOfGuilds ? war?.family_rank_cross_id : war?.self_rank_cross_id
    return `${configRanktype.getDataByKey(rank ?? 0)?.prefix ?? ""}${super.scoreText(score)}`
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    // Only an empty place is filled in here, with a score of 0 that has the same prefix as the
    // others.
    if (!row) need(place, "score", Label).text = this.scoreText(0)
  }

  protected override onRankUpdate(): void {
    this.showRows([])
    // This call comes before the lines below, which replace the name, the realm and the picture in
    // the same row.
    this.showOwn({})
    const role = ISN("RoleDataCache")
    const isOfGuilds = this.#tabs.current === RankTabType.serverRank
    const { name, guild_flag } = ISN("GuildDataCache").GetGuildInfo()
    // This is false only on the guild tab for a player without a guild. The row then shows the
    // text for no guild, no realm and no frame. A player with a guild on server 12 gets `[s12]`.
    const hasPicture = !isOfGuilds || role.HasGuild()
    const own = this.need("content/meRank")
    if (isOfGuilds) need(own, "name", Label).text = hasPicture ? name : GetLanguage(Texts.NoGuild)
    this.showRealm(own, hasPicture ? `[s${role.GetServerId()}]` : "")
    need(own, "imgFrame").active = hasPicture
    need(own, "imgFrame/frame").active = !isOfGuilds
    need(own, "imgFrame/GuildPinItem").active = isOfGuilds
    // The flag is set only where the player has a guild to take it from.
    if (isOfGuilds && hasPicture) this.#flag.SetItem(guild_flag)
  }

  #choose(tab: RankTabType): void {
    this.#tabs.choose(tab)
    this.onRankUpdate()
  }
}
