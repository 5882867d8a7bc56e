/**
 * The words in which tables are declared. A column says what its cells hold; the type of a row, the reader, the packer
 * and the checks of the content build all follow from that.
 *
 *     export const Buff = table("id", { id: num, name: text, param5: list(num) })
 */

/** What one cell, or one element of a list, holds. */
export type Shape =
  | { readonly kind: "number" | "string" | "mixed" }
  /** The id of a text of the game. Read through the column it is that text. */
  | { readonly kind: "text" }
  /** The id of a text, for readers who look it up themselves; "Language_ui" holds the texts of the screens. */
  | { readonly kind: "textId"; readonly table: "Language" | "Language_ui" }
  /** A whole number of 32 bits, hidden from a casual look; `table` as in `ref`. */
  | { readonly kind: "masked"; readonly table?: string }
  /** Large whole numbers, stored in masked limbs. */
  | { readonly kind: "big" }
  /** The main key of a row of another table; 0 or "" is none. */
  | { readonly kind: "ref"; readonly table: string }
  | { readonly kind: "list"; readonly of: Shape }
  | { readonly kind: "tuple"; readonly of: readonly Shape[] }

/** A shape that knows the type its readers see. */
export type Column<T> = Shape & { readonly reads?: T }
export type Columns = Readonly<Record<string, Column<unknown>>>
export type Reads<C> = C extends { readonly reads?: infer T } ? T : never

export type Cell = number | string | null | readonly Cell[]

export const num: Column<number> = { kind: "number" }
export const str: Column<string> = { kind: "string" }
export const text: Column<string> = { kind: "text" }
export const textId: Column<number> = { kind: "textId", table: "Language" }
/** The words themselves, or the id of a text where a table serves several languages. */
export const words: Column<number | string> = { kind: "textId", table: "Language" }
export const uiTextId: Column<number> = { kind: "textId", table: "Language_ui" }
export const masked: Column<number> = { kind: "masked" }
export const big: Column<number> = { kind: "big" }
/** A number or a text, where what it means hangs on its neighbours. */
export const mixed: Column<Cell> = { kind: "mixed" }

export function ref(table: string): Column<number> {
  return { kind: "ref", table }
}

/** A reference stored masked. */
export function hidden(table: string): Column<number> {
  return { kind: "masked", table }
}

/** Absent, it reads as an empty list. */
export function list<T>(of: Column<T>): Column<readonly T[]> {
  return { kind: "list", of }
}

/** A short list whose places differ in meaning. Absent, it reads as an empty list. */
export function tuple<const C extends readonly Column<unknown>[]>(
  ...of: C
): Column<{ readonly [I in keyof C]: Reads<C[I]> }> {
  return { kind: "tuple", of }
}

/** A goods id and how many. */
export const goods = tuple(ref("Goods"), num)
export const goodsList = list(goods)
/** Attribute ids and their values. */
export const attributes = list(tuple(ref("Attribute"), num))
/** Skill ids and their levels. */
export const skills = list(tuple(ref("Skill"), num))

/** [x, y] */
export const point = tuple(num, num)
/** The least and the greatest, both included. */
export const range = tuple(num, num)
/** [hour, minute, second] */
export const clock = tuple(num, num, num)
/** The two ends of a gradient and the outline, each as red, green and blue. */
export const colours = list(list(num))
/** Units of one wave, in order, and the points of the map they appear at. */
export const spawns = list(tuple(ref("Unit"), num))
/** [[length, action frame, action frame, …], where bullets leave the model], in logic frames. */
export const animation = tuple(list(num), point)

type ClockTime = readonly [hour: number, minute: number, second: number]
/** From a date on, or from a day of the server on (1 is the opening day). Empty is always. */
export type OpenRule =
  | readonly []
  | readonly [1, readonly [readonly [year: number, month: number, day: number], ClockTime]]
  | readonly [2, number, ClockTime]

/** When something is first shown. */
export const openRule: Column<OpenRule> = { kind: "list", of: mixed }

export interface TableDeclaration<C extends Columns = Columns, K extends keyof C = keyof C> {
  readonly mainKey: K
  /** In the order in which a stored row holds them. */
  readonly columns: C
  /** What rows are looked up by: the main key and any others. */
  readonly keys: readonly K[]
  /** What tells every row from the others. */
  readonly unique: readonly K[]
}

/**
 * Declares a table by its main key, its columns in stored order and further columns to look rows up by. Where the main
 * key repeats, such as over the levels of one skill, a second column tells the rows apart: `table(["id", "level"], …)`.
 */
export function table<C extends Columns, M extends keyof C & string, I extends keyof C & string = never>(
  main: M | readonly [M, M],
  columns: C,
  indexes: readonly I[] = [],
): TableDeclaration<C, M | I> {
  const unique: readonly M[] = typeof main === "string" ? [main] : main
  return { mainKey: unique[0]!, columns, keys: [...unique, ...indexes], unique }
}
