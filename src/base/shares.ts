/** 100 % in tables and messages, which store shares, chances, bonuses and factors in ten-thousandths. */
export const WHOLE = 10_000
