import { lands } from "./regions"

/** The models of the main chapter's monsters, in order of first appearance. Bosses are larger. */
const small = [...new Set(lands.flatMap(land => land.monsters))]
const large = lands.map(land => land.boss)

export const modelOf = (beast: string) =>
  small.includes(beast) ? 1001 + small.indexOf(beast) : 1101 + large.indexOf(beast)
export const beasts = [...small.map(name => ({ name, isBoss: false })), ...large.map(name => ({ name, isBoss: true }))]
