import type { BaseConfig } from "./BaseConfig"
import type { Columns, Reads, TableDeclaration } from "./columns"
import type * as declared from "./tables"

type Declared = typeof declared
export type TableName = keyof Declared

type RowOf<C extends Columns> = { readonly [Name in keyof C]: Reads<C[Name]> }

/** What one row of a table reads as: `Row<"Skill">`. */
export type Row<Name extends TableName> = Declared[Name] extends TableDeclaration<infer C> ? RowOf<C> : never

/** Every table of the game by its name. Whole tables, however they are stored. */
export type Tables = {
  readonly [Name in TableName]: Declared[Name] extends TableDeclaration<infer C, infer K>
    ? BaseConfig<RowOf<C>, K>
    : never
}
