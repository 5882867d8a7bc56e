/*
 * Turns the damage ranks that come with the opening argument into rows of the shared rank board.
 * The base class opens first, then `toRow` adapts the list and the player's own entry is shown
 * beside it.
 */
import type { GuildBossRankRow, Messages, RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { RankBoardView } from "../rank/public/RankBoardView"

type Ranks = Pick<Messages["guild.guild_rank_info_s2c"], "rank_list" | "my_rank" | "ext">

/** Shows the damage ranks of a guild boss, which it receives as its argument. */
export abstract class DamageRankView extends RankBoardView {
  declare openArgs: [ranks: Ranks]
  override poolTime = 3000
  protected override readonly hasWings = false
  protected override readonly rankType = 0
  protected override readonly maxPage = 1

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { rank_list, my_rank } = this.openArgs[0]
    this.showRows(rank_list.map(toRow))
    // `my_rank` may be missing. Its rank, score and name are then all undefined, and the call
    // still runs.
    this.showOwn({ rank: my_rank?.rank, score: my_rank?.value, name: my_rank?.role_name })
  }

  override scoreText(score: number): string {
    return `${GetLanguage(Texts.Damage)}${super.scoreText(score)}`
  }

  protected override hasFigure({ figure }: RankRow): boolean {
    return !!figure
  }

  /**
   * Empty override: the rows stay those that `onAfterOpen` took from the argument.
   */
  protected override onRankUpdate(): void {}
}

function toRow({ rank, role_id, role_name, value, role_head, figure }: GuildBossRankRow): RankRow {
  // Renames the fields for the board: role 7 with value 1200 becomes `belong_id` 7 with `score`
  // 1200. The last three fields have no source in a boss rank and get neutral values.
  return {
    rank,
    belong_id: role_id,
    name: role_name,
    score: value,
    head: role_head,
    figure,
    serv_id: 0,
    guild_flag: [],
    extra: [],
  }
}
