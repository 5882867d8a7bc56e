/**
 * Column types for table declarations. The type of a row, the code that reads and writes its cells, and the checks of
 * the content build are derived from them.
 *
 *     export const Buff = table("id", { id: num, name: text, param5: list(num) })
 */

/** The content of a cell or of an element in a list. */
export type Shape =
  | { readonly kind: "string" | "mixed" }
  /** `least` is the lowest number that the content build accepts. */
  | { readonly kind: "number"; readonly least?: number }
  /** Stored as the id of a text in `Language`. The field of a row returns the text. */
  | { readonly kind: "text" }
  /** The id of a text. The field of a row returns the id. */
  | { readonly kind: "textId"; readonly table: "Language" | "Language_ui" }
  /** A 32-bit integer, stored XOR `CONFIG_KEY`. With `table`, it is the main key of a row, as in `ref`. */
  | { readonly kind: "masked"; readonly table?: string }
  /** A large integer, stored as the masked limbs of a `BigNumber`. */
  | { readonly kind: "big" }
  /**
   * The main key of a row in `table`. 0 or "" means none, which the content build doesn't accept with `isNeeded`. It
   * accepts no other key than `only`.
   */
  | { readonly kind: "ref"; readonly table: string; readonly only?: number; readonly isNeeded?: true }
  /** With `kinds`, the first element is one of their keys, and the shapes are those of the elements after it. */
  | { readonly kind: "list"; readonly of: Shape; readonly kinds?: Readonly<Record<string, readonly Shape[]>> }
  | { readonly kind: "tuple"; readonly of: readonly Shape[] }

/** A shape with the type that the field of a row returns. */
export type Column<T> = Shape & { readonly reads?: T }
export type Columns = Readonly<Record<string, Column<unknown>>>
export type Reads<C> = C extends { readonly reads?: infer T } ? T : never

export type Cell = number | string | null | readonly Cell[]

export const num: Column<number> = { kind: "number" }
export const str: Column<string> = { kind: "string" }
export const text: Column<string> = { kind: "text" }
export const textId: Column<number> = { kind: "textId", table: "Language" }
/** A text, or the id of a text in `Language`. */
export const textOrId: Column<number | string> = { kind: "textId", table: "Language" }
export const uiTextId: Column<number> = { kind: "textId", table: "Language_ui" }
export const masked: Column<number> = { kind: "masked" }
export const big: Column<number> = { kind: "big" }
/** A value whose type depends on other columns. */
export const mixed: Column<Cell> = { kind: "mixed" }

function atLeast(least: number): Column<number> {
  return { kind: "number", least }
}

export function ref(table: string, only?: number): Column<number> {
  return { kind: "ref", table, only }
}

/** A masked main key of a row in another table. */
export function maskedRef(table: string): Column<number> {
  return { kind: "masked", table }
}

/** An empty cell reads as an empty list. */
export function list<T>(of: Column<T>): Column<readonly T[]> {
  return { kind: "list", of }
}

/** A list with a fixed type for each position. An empty cell reads as an empty list. */
export function tuple<const C extends readonly Column<unknown>[]>(
  ...of: C
): Column<{ readonly [I in keyof C]: Reads<C[I]> }> {
  return { kind: "tuple", of }
}

/** [goods id, count] */
export const goods = tuple(ref("Goods"), atLeast(0))
export const goodsList = list(goods)

/** [goods id, count] of a price that the client always shows in the goods `gtid`. */
export function priceIn(gtid: number, least = 0): typeof goods {
  return tuple(ref("Goods", gtid), atLeast(least))
}

/** [attribute id, value], … */
export const attributes = list(tuple(ref("Attribute"), num))
/** [skill id, level], … */
export const skills = list(tuple(ref("Skill"), num))

/** [x, y] */
export const point = tuple(num, num)
/** [lowest, highest], both inclusive. */
export const range = tuple(num, num)
/** [hour, minute, second] */
export const clock = tuple(num, num, num)
/** Start and end of a gradient and the outline colour, each as [red, green, blue]. */
export const colours = list(list(num))
/** [unit id, spawn point of the map] for the units of one wave, in order. */
export const spawns = list(tuple(ref("Unit"), num))
/** [[length, action frame, action frame, …], point where bullets leave the model]. Times are in logic frames. */
export const animation = tuple(list(num), point)

export type ClockTime = readonly [hour: number, minute: number, second: number]
/** Opens at a date: [1, date], or on a server day: [2, day, time]. Day 1 is the opening day. */
export type OpenTime =
  | readonly [1, readonly [readonly [year: number, month: number, day: number], ClockTime]]
  | readonly [2, number, ClockTime]
/** Empty: always open. */
export type OpenRule = readonly [] | OpenTime

/** The time from which an object is listed. */
export const openRule: Column<OpenRule> = { kind: "list", of: mixed }

const openFunction: Column<number> = { kind: "ref", table: "NewFuncOpen", isNeeded: true }

/**
 * The kinds of conditions for bundles, with the values that follow the kind. The client must know them, because paid
 * orders are delivered without a check.
 */
const bundleConditionKinds = {
  1: [openFunction],
  /** The first and last day of the server. Day 1 is the opening day. */
  open_day: [num, num],
  /** Activity type, and the range of its editions. */
  act_type: [num, range],
  /** Pass, and a value of `UnlockFor`. */
  fairybattlepass: [num, num],
}

/** All kinds of conditions. The world checks them. */
export const conditionKinds = {
  ...bundleConditionKinds,
  openfunc: [openFunction],
  guild_level: [num],
  /** Activity type, and the `group_id` of its edition. */
  activity_group: [num, num],
  /** Activity type. Isn't met while the activity shows its results. */
  activity_open: [num],
}

/** [kind, value, …]. Empty: always met. */
export const condition: Column<readonly Cell[]> = { kind: "list", of: mixed, kinds: conditionKinds }
export const bundleCondition: Column<readonly Cell[]> = { kind: "list", of: mixed, kinds: bundleConditionKinds }

export interface TableDeclaration<C extends Columns = Columns, K extends keyof C = keyof C> {
  readonly mainKey: K
  /** In stored order. */
  readonly columns: C
  /** The key columns: the main key and further columns with an index. */
  readonly keys: readonly K[]
  /** The columns that identify a row: the main key and, if that repeats, a second column. */
  readonly unique: readonly K[]
}

/**
 * Declares a table with its main key, its columns in stored order and further key columns. If several rows share a main
 * key, such as the levels of one skill, add the column that distinguishes them: `table(["id", "level"], …)`.
 */
export function table<C extends Columns, M extends keyof C & string, I extends keyof C & string = never>(
  main: M | readonly [M, M],
  columns: C,
  indexes: readonly I[] = [],
): TableDeclaration<C, M | I> {
  const unique: readonly M[] = typeof main === "string" ? [main] : main
  return { mainKey: unique[0]!, columns, keys: [...unique, ...indexes], unique }
}
