import { lands } from "./regions"

/** Every kind of monster on the road has a model; bosses are larger. Model ids follow the order of first appearance. */
const small = [...new Set(lands.flatMap(land => land.monsters))]
const large = lands.map(land => land.boss)

export const modelOf = (beast: string) =>
  small.includes(beast) ? 1001 + small.indexOf(beast) : 1101 + large.indexOf(beast)
export const beasts = [...small.map(name => ({ name, isBoss: false })), ...large.map(name => ({ name, isBoss: true }))]
