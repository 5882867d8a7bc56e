/** Lists of [id, amount], the format of goods and attributes in tables. */
export type Pairs = readonly (readonly number[])[]
