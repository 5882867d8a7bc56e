import { fightOf as fill } from "../../../battle/runner/fightOf"

type Told = Parameters<typeof fill> extends [unknown, ...infer Rest] ? Rest : never

/** A fight whose fighters come from the server: mode, chapter, seed, roles, and a monster where one is met. */
export const fightOf = (...told: Told) => fill(ISN("ConfigMgr").tables, ...told)
