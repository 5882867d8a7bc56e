/**
 * Lists the 16 four-letter types, from id 1 (INTJ) to 16 (ESFP).
 */
const types = ["I", "E"].flatMap(a =>
  ["N", "S"].flatMap(b => ["T", "F"].flatMap(c => ["J", "P"].map(d => a + b + c + d))),
)

export default types.map((type, i) => ({ id: i + 1, type }))
