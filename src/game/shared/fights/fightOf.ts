import { fightOf as fill } from "../../../battle/runner/fightOf"

type Told = Parameters<typeof fill> extends [unknown, ...infer Rest] ? Rest : never

/** Creates the data of a fight from its mode, chapter, seed, roles and optional monster. */
export const fightOf = (...told: Told) => fill(ISN("ConfigMgr").tables, ...told)
