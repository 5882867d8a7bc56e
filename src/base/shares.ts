/** 100 %, in the unit of tables and messages: they count shares, chances, bonuses and factors in ten-thousandths. */
export const WHOLE = 10_000
