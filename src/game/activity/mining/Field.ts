import { OreKind } from "../../../config/contract/eventGames"
import { COLUMNS, type Place } from "./PickaxeBoard"
import { ORE_ROW, ORE_ROWS, oreY } from "./shaft"

export { OreKind } from "../../../config/contract/eventGames"

export interface Ore extends Place {
  readonly y: number
  /** Its row of `Mining_soil`. */
  readonly level: number
  readonly image: string
  readonly maxHp: number
  readonly atk: number
  readonly coin: number
  readonly kind: OreKind
  hp: number
  /** Broken ore can't be seen any more, but stands in the way for another moment. */
  isWhole: boolean
  isThere: boolean
}

export interface Boss {
  readonly y: number
  readonly model: string
  readonly maxHp: number
  readonly atk: number
  hp: number
}

const BOSS_COINS = 100
/** How much room a boss takes, from the row in which it stands. */
const BOSS_HIGH = 250

/** What lies below the board in one round. */
export class Field {
  readonly ores: Ore[] = []
  readonly boss: Boss | undefined
  /** Where the chests stand. */
  readonly endY: number
  readonly bossCoins = BOSS_COINS

  constructor(round: number, boardRows: number, isCollected: (place: Place) => boolean) {
    const rows = (configMining_config.getDatas() ?? []).filter(({ group }) => group === round)
    for (const [
      row,
      {
        row: [soils = []],
      },
    ] of rows.slice(0, ORE_ROWS).entries())
      for (let column = 0; column < COLUMNS; column++) {
        const soil = configMining_soil.getDataByKey(soils[column] ?? 0)
        if (!soil || isCollected({ row, column })) continue
        const { level, image, spine, hp, attack: atk, price: coin, effect, boss } = soil
        const y = oreY(boardRows, row)
        if (boss) {
          this.boss = { y: y - (BOSS_HIGH - ORE_ROW) / 2, model: spine, hp, maxHp: hp, atk }
          break
        }
        const [[kind = OreKind.Plain] = []] = effect
        this.ores.push({
          ...{ row, column, y, level, image, hp, maxHp: hp, atk, coin, kind },
          isWhole: true,
          isThere: true,
        })
      }
    this.endY = oreY(boardRows, rows.length) - (this.boss ? BOSS_HIGH - ORE_ROW : 0)
  }
}
