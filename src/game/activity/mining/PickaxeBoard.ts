import type { MiningChapter, MiningShovel } from "../../../../build/generated/messages"
import { GIFT_LEVEL } from "../../../config/contract/eventGames"
import type { Row } from "../../../config/Tables"
import { ObjectUtil } from "../../../core/util/ObjectUtil"

export const BOARD_ROWS = 4
export const COLUMNS = 5
const MAX_LEVEL = 20

export interface Place {
  readonly row: number
  readonly column: number
}

/** The board on which pickaxes are arranged before a run. Two of the same level merge into one of the next level. */
export class PickaxeBoard {
  coins = 0
  /** Gifts that wait for a free cell. */
  gifts = 0
  shovel_list: MiningShovel[] = []

  constructor(readonly level: Row<"Mining_level">) {}

  load({ gold, gift, shovel_list }: MiningChapter): void {
    this.coins = gold
    this.gifts = gift
    this.shovel_list = [...shovel_list]
    this.placeGifts()
  }

  /** The level of the pickaxe in a cell. 0 if the cell is empty. */
  levelAt(place: Place): number {
    return this.shovel_list.find(({ row, column }) => row === place.row && column === place.column)?.level ?? 0
  }

  /** The cells in use, row by row. */
  get places(): Place[] {
    const { mining_row } = this.level
    return Array.from({ length: mining_row * COLUMNS }, (_, i) => ({
      row: Math.floor(i / COLUMNS),
      column: i % COLUMNS,
    }))
  }

  holds({ row, column }: Place): boolean {
    return row >= 0 && row < this.level.mining_row && column >= 0 && column < COLUMNS
  }

  /**
   * Moves a pickaxe from one cell to another. Two pickaxes of the same level merge into a pickaxe of the next level,
   * unless they have the highest level. In all other cases the two cells swap their contents.
   */
  drop(from: Place, to: Place): "merged" | "moved" {
    const [own, other] = [this.levelAt(from), this.levelAt(to)]
    this.#put(from, 0)
    if (own === other && own < MAX_LEVEL) {
      this.#put(to, own + 1)
      this.placeGifts()
      return "merged"
    }
    this.#put(to, own)
    if (other) this.#put(from, other)
    return "moved"
  }

  /** Returns false if the cell holds a gift, which can't be sold. */
  sell(place: Place): boolean {
    const item = configMining_item.getDataByKey(this.levelAt(place))
    if (!item || item.gift) return false
    this.#put(place, 0)
    this.coins += item.price
    this.placeGifts()
    return true
  }

  get price(): number {
    return configMining_item.getDataByKey(this.level.buy)?.price ?? 0
  }

  /** Returns the cell of the new pickaxe, or undefined if no cell is free or there are too few coins. */
  buy(): Place | undefined {
    const place = this.#freeCell
    if (!place || this.price > this.coins) return undefined
    this.coins -= this.price
    this.#put(place, this.level.buy)
    return place
  }

  /** Replaces a gift with a random pickaxe. */
  open(place: Place): void {
    const { gift } = this.level
    this.#put(place, ObjectUtil.getRandomValueInArray(gift) ?? this.level.buy)
  }

  /** Puts waiting gifts into free cells. */
  placeGifts(): void {
    for (let place = this.#freeCell; place && this.gifts > 0; place = this.#freeCell) {
      this.gifts--
      this.#put(place, GIFT_LEVEL)
    }
  }

  get #freeCell(): Place | undefined {
    return this.places.find(place => !this.levelAt(place))
  }

  #put({ row, column }: Place, level: number): void {
    this.shovel_list = this.shovel_list.filter(piece => piece.row !== row || piece.column !== column)
    if (level) this.shovel_list.push({ level, row, column })
  }
}
