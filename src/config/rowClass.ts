import { BigNumber } from "../base/BigNumber"
import { LNIL } from "../base/LNIL"
import { CONFIG_KEY } from "./CONFIG_KEY"
import type { Cell, Columns, Shape } from "./columns"

export type RowClass<R> = new (cells: readonly Cell[]) => R

type TextSource = (id: number) => string

let textOf: TextSource = id => `Empty:${id}`

/** Sets the function that turns the ids in text columns into texts of the player's language. */
export function setTextSource(source: TextSource): void {
  textOf = source
}

/** Creates a class whose fields read the cells of one stored row. Cells are decoded on each read. */
export function rowClass<R>(columns: Columns): RowClass<R> {
  class Row {
    constructor(readonly _data: readonly Cell[]) {}
  }
  Object.entries(columns).forEach(([name, shape], i) => {
    Object.defineProperty(Row.prototype, name, { get: reader(shape, i), enumerable: true })
  })
  return Row as unknown as RowClass<R>
}

interface Stored {
  readonly _data: readonly Cell[]
}

function reader({ kind }: Shape, i: number): (this: Stored) => unknown {
  switch (kind) {
    case "list":
    case "tuple":
      return function () {
        return this._data[i] ?? LNIL
      }
    case "text":
      return function () {
        const id = this._data[i]
        return id == null ? "" : textOf(id as number)
      }
    case "masked":
      return function () {
        const cell = this._data[i]
        return cell == null ? 0 : (cell as number) ^ CONFIG_KEY
      }
    case "big":
      return function () {
        return new BigNumber((this._data[i] ?? LNIL) as readonly number[]).toNumber()
      }
    default:
      return function () {
        return this._data[i] ?? undefined
      }
  }
}
