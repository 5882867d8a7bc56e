import type { MiningChapter, MiningShovel } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"

export const [BOARD_ROWS, COLUMNS] = [4, 5]
export const GIFT = 21
const BEST = 20

export interface Place {
  readonly row: number
  readonly column: number
}

/** The pickaxes that a round begins with. Two of a kind melt into the next better one. */
export class PickaxeBoard {
  coins = 0
  /** Gift pickaxes that have found no place yet. */
  gifts = 0
  shovel_list: MiningShovel[] = []

  constructor(readonly level: Row<"Mining_level">) {}

  load({ gold, gift, shovel_list }: MiningChapter): void {
    this.coins = gold
    this.gifts = gift
    this.shovel_list = [...shovel_list]
    this.placeGifts()
  }

  /** 0 where nothing lies. */
  levelAt(place: Place): number {
    return this.shovel_list.find(({ row, column }) => row === place.row && column === place.column)?.level ?? 0
  }

  /** The cells in use, as one reads. */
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

  /** Melts two of a kind together, else they change places. */
  drop(from: Place, to: Place): "melted" | "moved" {
    const [own, other] = [this.levelAt(from), this.levelAt(to)]
    this.#put(from, 0)
    if (own === other && own < BEST) {
      this.#put(to, own + 1)
      this.placeGifts()
      return "melted"
    }
    this.#put(to, own)
    if (other) this.#put(from, other)
    return "moved"
  }

  /** Gift pickaxes can't be sold. */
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

  /** Where the new one lies; nothing where none is free. */
  buy(): Place | undefined {
    const place = this.#free
    if (!place || this.price > this.coins) return undefined
    this.coins -= this.price
    this.#put(place, this.level.buy)
    return place
  }

  open(place: Place): void {
    const { gift } = this.level
    this.#put(place, gift[Math.floor(Math.random() * gift.length)] ?? this.level.buy)
  }

  /** As many as there is room for. */
  placeGifts(): void {
    for (let place = this.#free; place && this.gifts > 0; place = this.#free) {
      this.gifts--
      this.#put(place, GIFT)
    }
  }

  get #free(): Place | undefined {
    return this.places.find(place => !this.levelAt(place))
  }

  #put({ row, column }: Place, level: number): void {
    this.shovel_list = this.shovel_list.filter(piece => piece.row !== row || piece.column !== column)
    if (level) this.shovel_list.push({ level, row, column })
  }
}
