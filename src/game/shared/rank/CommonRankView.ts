/*
 * Shows a rank board from a server message that is handed over at the opening. The first block of
 * that message is kept in `#block`, from which the rank type, the player's own rank and the boss
 * strip are taken. Later updates replace only the rows, with those of the rank model, and leave
 * the block as it was.
 */
import type { Messages, RankData, RankRow } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { RankList } from "../../../config/contract/ranks"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { need } from "../../../ui/view/need"
import { RankBoardView } from "../../people/rank/public/RankBoardView"
import { showRankNumber } from "../widgets/medals"

/** Score formats. */
export enum RankType {
  TYPE_DMG = 1,
}
export const Type2DescStr: Readonly<Record<number, Texts>> = { [RankType.TYPE_DMG]: Texts.DamageOf }

/** Shows a rank list that has already been received. */
export class CommonRankView extends RankBoardView {
  declare openArgs: [Messages["rank.rank_data_list_s2c"], { title?: string; desType?: number }?]
  override poolTime = 3000
  protected override readonly hasWings = false
  #block!: RankData
  /** Id of the text that contains the score. 0: none. */
  #scoreText = 0

  protected override get rankType(): number {
    return this.#block.type
  }

  protected override get maxPage(): number {
    // One page is assumed as long as the model has no entry for this type.
    return ISN("RankModel").GetRankInfoByType(this.rankType)?.max_page ?? 1
  }

  override onInit(): void {
    super.onInit()
    // The rank is read at the tap, so the button uses the block of the latest opening. A player
    // without a rank passes 0.
    this.onClick("content/nodeSpe/type1020/btnReward", () =>
      uiMgr.openView("WorldBossRankRewardView", this.#block.my_rank_info?.rank ?? 0),
    )
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [{ rank_data_list }, options] = this.openArgs
    // Has to come before the next line, because `rankType` reads this block. The message must hold
    // at least one block; further ones are ignored.
    this.#block = rank_data_list[0]!
    this.loadedTypes.add(this.rankType)
    // A `desType` of 1 selects `Texts.DamageOf`. A missing or unknown one gives 0, and `scoreText`
    // then returns the plain number.
    this.#scoreText = Type2DescStr[options?.desType ?? 0] ?? 0
    this.need("content/title/imgTitle/txtTitle", Label).text = options?.title ?? GetLanguage(Texts.DamageRanking)
    this.showRows(this.#block.rank_info)
    const { rank = 0, score = 0 } = this.#block.my_rank_info ?? {}
    this.showOwn({ rank, score })
    showRankNumber(this.need("content/meRank/place"), rank)
    this.#showBoss()
  }

  override scoreText(score: number): string {
    const number = super.scoreText(score)
    return this.#scoreText ? textWith(this.#scoreText, number) : number
  }

  protected override hasFigure({ figure }: RankRow): boolean {
    return !!figure
  }

  protected override onRankUpdate(): void {
    // Without a list in the model, the rows on the screen stay as they are.
    const rows = ISN("RankModel").GetRankInfoByType(this.#block.type)?.rank_list
    if (rows) this.showRows(rows)
  }

  /** Shows today's buff against the world boss, and the button for the rank rewards. */
  #showBoss(): void {
    const buff = configWorld_boss_bufflist.getDataByKey(chapterDataCache.worldBossInfo?.today_buff ?? 0)
    const node = this.need("content/nodeSpe/type1020")
    // The button lies in the same node as the text, so it also disappears if there is no buff for
    // today.
    node.active = this.#block.type === RankList.WorldBoss && !!buff
    if (buff) need(node, "buff", Label).text = buff.buff_desc
  }
}
