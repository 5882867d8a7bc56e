/*
 * Runs the screen of the race between guilds. Where `RaceView` deals with players, the overrides
 * here put guilds: flags replace pictures, `showPlayer` opens a guild, and the own row shows the
 * player's guild. The rewards depend on the tab, since leaders and members get different ones.
 */
import type { RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { GuildPinItem } from "../../people/guild/public/GuildPinItem"
import { openGuild } from "../../people/rank/public/openGuild"
import type { Prize } from "../../people/rank/public/Prizes"
import { prizesOf } from "../common/rankPrizes"
import { RaceView } from "./RaceView"

/** The nodes that all tabs show. */
const always = ["land", "mainRank", "meRank"]
const LEADERS = 0

/** The race between guilds, with rewards for leaders and members. */
export class RankingRushMainView_2 extends RaceView {
  protected override readonly pages = [
    [...always, "prizes"],
    [...always, "prizes"],
    [...always, "rankList"],
  ]

  override onInit(): void {
    super.onInit()
    // No entry of `pages` has a title, so `RaceView` finds this node inactive on each tab and
    // keeps the countdown and help button at 456.
    this.need("content/title").active = false
    this.raiseFlags()
  }

  protected override prizesNow(): Prize[] {
    return prizesOf(this.type, this.tabs.current === LEADERS ? "rank_reward_spec" : "rank_reward")
  }

  protected override turnTo(tab: number): void {
    super.turnTo(tab)
    // The first two tabs share the node `prizes`, so turning between them has to fill it again
    // with what `prizesNow` returns for the new tab.
    this.showPrizes()
  }

  override showPicture(frame: Node, { guild_flag }: Pick<RankRow, "guild_flag">): void {
    need(frame, "frame").active = false
    new GuildPinItem(this, need(frame, "GuildPinItem")).SetItem(guild_flag)
  }

  override showPlayer(row: RankRow | undefined): void {
    if (row) openGuild(row.belong_id)
  }

  protected override hasFigure(): boolean {
    return false
  }

  /**
   * Taps on a row have no effect in this race.
   */
  override onRowTap(): void {}

  protected override showOwn(row: Partial<Pick<RankRow, "rank" | "score">>): void {
    super.showOwn(row)
    const own = this.need("content/meRank")
    // Stays undefined for a player without a guild. The row then says so in place of a name, and
    // its flag is hidden.
    const guild = ISN("RoleDataCache").HasGuild() ? ISN("GuildDataCache").GetGuildInfo() : undefined
    need(own, "name", Label).text = guild?.name ?? GetLanguage(Texts.NoGuild)
    need(own, "imgFrame").active = !!guild
    if (guild) this.showPicture(need(own, "imgFrame"), guild)
  }
}
