import { OreKind } from "../../../config/contract/eventGames"
import { COLUMNS, type Place } from "./PickaxeBoard"
import { ORE_ROW, ORE_ROWS, oreY } from "./shaft"

export interface Ore extends Place {
  readonly y: number
  /** The key of its row in `Mining_soil`. */
  readonly level: number
  readonly image: string
  readonly maxHp: number
  readonly atk: number
  readonly coin: number
  readonly kind: OreKind
  hp: number
  /** False once the ore is broken and invisible. Pickaxes can still hit it until `isSolid` is false, too. */
  isWhole: boolean
  isSolid: boolean
}

export interface Boss {
  readonly y: number
  readonly model: string
  readonly maxHp: number
  readonly atk: number
  hp: number
}

const BOSS_COINS = 100
/** The height of a boss. Its top is at the top of its row. */
const BOSS_HEIGHT = 250

/** The ore, the boss and the chests of a round. */
export class Field {
  readonly ores: Ore[] = []
  readonly boss: Boss | undefined
  /** The y position of the chests. */
  readonly endY: number
  readonly bossCoins = BOSS_COINS

  constructor(round: number, boardRows: number, isCollected: (place: Place) => boolean) {
    const rows = configMining_config.rows.filter(({ group }) => group === round)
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
          this.boss = { y: y - (BOSS_HEIGHT - ORE_ROW) / 2, model: spine, hp, maxHp: hp, atk }
          break
        }
        const [[kind = OreKind.Plain] = []] = effect
        this.ores.push({
          row,
          column,
          y,
          level,
          image,
          hp,
          maxHp: hp,
          atk,
          coin,
          kind,
          isWhole: true,
          isSolid: true,
        })
      }
    this.endY = oreY(boardRows, rows.length) - (this.boss ? BOSS_HEIGHT - ORE_ROW : 0)
  }
}
