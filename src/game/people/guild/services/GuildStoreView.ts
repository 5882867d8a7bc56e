import { Texts } from "../../../../../build/generated/texts"
import { MallType } from "../../../../config/contract/malls"
import type { Row } from "../../../../config/Tables"
import { textWith } from "../../../../core/util/textWith"
import { BaseView } from "../../../../ui/view/BaseView"
import { bySort, isSoldOut, leftOf, MallStore, rowsOf } from "../../../trade/mall/public/MallStore"

const TOKEN = 7001

/** Sells goods for guild tokens. */
export class GuildStoreView extends BaseView {
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.GuildDay, MallType.GuildWeek],
      coins: [TOKEN],
      groups: () =>
        [
          { title: GetLanguage(Texts.DailyGoods), rows: rowsOf(MallType.GuildDay).sort(byState) },
          { title: GetLanguage(Texts.WeeklyGoods), rows: rowsOf(MallType.GuildWeek).sort(byState) },
        ].filter(({ rows }) => rows.length),
      limitText,
      lockedBy: row => (isLocked(row) ? lockText(row) : ""),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}

function limitText({ limit }: Row<"Mall">, left: number): string {
  return textWith(left ? Texts.PurchasesLeft : Texts.NoPurchasesLeft, left, limit)
}

/** Returns the required guild level, and how many purchases are left if they are limited. */
function lockText(row: Row<"Mall">): string {
  const level = textWith(Texts.GuildLevel, levelOf(row))
  return row.limit < 0 ? level : `${level} · ${limitText(row, leftOf(row))}`
}

/** Sorts goods on sale first, then sold out ones, then those that need a higher guild level. */
function byState(a: Row<"Mall">, b: Row<"Mall">): number {
  const stateOf = (row: Row<"Mall">) => (isSoldOut(row) ? 1 : isLocked(row) ? 2 : 0)
  return stateOf(a) - stateOf(b) || bySort(a, b)
}

/** Returns the guild level from which a row is on sale. */
function levelOf({ condition }: Row<"Mall">): number {
  return Number(condition[0]?.[1] ?? 0)
}

function isLocked(row: Row<"Mall">): boolean {
  return ISN("GuildDataCache").GetGuildInfo().level < levelOf(row)
}
