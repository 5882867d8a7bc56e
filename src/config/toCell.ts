import { BigNumber } from "../base/BigNumber"
import { CONFIG_KEY } from "./CONFIG_KEY"
import type { Cell, Columns, Shape } from "./columns"
import type { Cells } from "./pack"

type Plain = Readonly<Record<string, unknown>>

/** Returns the cells that store a row with plain values. `rowClass` reads them. Texts are given by id. */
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

/** Masks zeros in lists, too: code that reads such a list unmasks every element. */
function element(shape: Shape, value: unknown): Cell {
  return shape.kind === "masked" ? ((value as number) ?? 0) ^ CONFIG_KEY : toCell(shape, value)
}
