import { BigNumber } from "../base/BigNumber"
import { CONFIG_KEY } from "./CONFIG_KEY"
import type { Cell, Columns, Shape } from "./columns"
import type { Cells } from "./pack"

type Plain = Readonly<Record<string, unknown>>

/** How rows are stored: plain values in, the cells that `rowClass` reads out. Texts are ids here. */
export function toCells(columns: Columns, row: Plain): Cells {
  return Object.entries(columns).map(([name, shape]) => toCell(shape, row[name]))
}

function toCell(shape: Shape, value: unknown): Cell {
  switch (shape.kind) {
    case "masked":
      return value ? (value as number) ^ CONFIG_KEY : null
    case "big":
      return value ? BigNumber.toLimbs(value as number) : null
    case "list":
      return value ? (value as unknown[]).map(part => element(shape.of, part)) : null
    case "tuple":
      return value ? (value as unknown[]).map((part, i) => element(shape.of[i]!, part)) : null
    case "text":
      return value === undefined ? null : (value as number)
    case "string":
      return (value as string) ?? ""
    default:
      return (value as Cell) ?? 0
  }
}

/** Inside a list a masked zero stays a masked number, since readers unmask each element themselves. */
function element(shape: Shape, value: unknown): Cell {
  return shape.kind === "masked" ? ((value as number) ?? 0) ^ CONFIG_KEY : toCell(shape, value)
}
