import { fightOf as fill } from "../../../battle/runner/fightOf"

type FightArgs = Parameters<typeof fill> extends [unknown, ...infer Rest] ? Rest : never

/** Creates the data of a fight from its mode, chapter, seed, roles and optional monster. */
export const fightOf = (...args: FightArgs) => fill(ISN("ConfigMgr").tables, ...args)
