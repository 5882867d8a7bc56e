/*
 * Shows what a hunt brought the player: guild tokens for up to four achievements, their total, and
 * the goods. onAfterOpen reads the result from openArgs and the amounts from the config tables. It
 * passes each achievement to #share, which fills its row and returns what counts towards the
 * total. At the end it requests the damage ranks if the player has a guild.
 */
import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GuildRank } from "../../../../config/contract/guild"
import { goodsPairs, type Pairs } from "../../../../config/pairs"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"

/** The rewards of a hunt, with the guild tokens for each achievement. */
export class MultiRewardView extends BaseView {
  declare openArgs: [result: Messages["guild_boss.guild_boss_result_s2c"]]
  override poolTime = 3000
  #goods!: ItemSlots

  override onInit(): void {
    this.#goods = new ItemSlots(this, this.need("goods/rewards"))
    this.onClick("btnHelp", () => uiMgr.openView("MultiRuleTips"))
  }

  override onAfterOpen(): void {
    const [{ level, online, is_kill, rank, today_num, reward_list }] = this.openArgs
    const row = configLeague_gve_chapter.getDataByKey(level)
    // Signing up, taking part and the place count only if today_num is 1. If it is 2 and the beast
    // lost a life, only the "kill" row is shown and makes up the total.
    const isFirst = today_num === 1
    const placed = configLeague_gve_chapter_rank.getDataByKey(rank)?.reward_rank
    // Each call also updates its row. On the first hunt, a player with online 0 still sees the
    // "part" row, with 0 tokens.
    const shares = [
      this.#share("enroll", row?.reward_enroll, true, isFirst),
      this.#share("part", row?.reward_participate, !!online, isFirst),
      this.#share("kill", row?.reward_defeat, is_kill === 1, is_kill === 1),
      this.#share("rank", placed, true, isFirst),
    ]
    this.need("shares/rank/txtPlace", Label).text = `(No.${rank})`
    this.need("txtLevel", Label).text = textWith(Texts.LevelNumber, level)
    const total = shares.reduce((sum, tokens) => sum + tokens, 0)
    this.need("txtTotal", Label).text = `${total}${GetLanguage(Texts.GuildTokens)}`
    this.#goods.show(goodsPairs(reward_list))
    // The reply opens the damage ranks over this view.
    if (ISN("RoleDataCache").HasGuild()) ISN("GuildControl").send_29_20(GuildRank.Team, 1)
  }

  /** Shows an achievement, and returns the tokens that were paid for it. Hidden achievements weren't paid. */
  #share(name: string, goods: Pairs = [], isEarned: boolean, isShown: boolean): number {
    // Only the first pair of the goods counts, and its second element is the amount. A missing
    // config row gives 0.
    const tokens = isEarned ? (goods[0]?.[1] ?? 0) : 0
    this.need(`shares/${name}`).active = isShown
    this.need(`shares/${name}/txtTokens`, Label).text = String(tokens)
    return isShown ? tokens : 0
  }
}
