import { type TestRows, testTables } from "../../../battle/testing/testTables"
import { setUp } from "../../../core/setUp"
import { RedPointMgr } from "../../../ui/red/RedPointMgr"

/** The current red dot numbers, by path. */
export const reds: Readonly<Record<string, number>> = new Proxy(
  {},
  {
    get(_, path: string) {
      const reds = ISN("RedPointMgr")
      // Paths that add up others need another round.
      while (reds.recount());
      return reds.getTotal(path)
    },
  },
)
/** How many the player owns, by goods id. */
export const stock = new Map<number, number>()

/** Sets up tests of a feature's rules without views and server. Tables hold only `rows`, and all functions are open. */
export function playWith(rows: TestRows): void {
  setUp()
  const tables = Object.entries(testTables(rows)).map(([name, table]) => [`config${name}`, table])
  Object.assign(globalThis, Object.fromEntries(tables))
  const services = {
    RoleDataCache: class {
      CheckFuncOpen = () => true
    },
    BagModel: class {
      getGoodsCountByGoodsGtid = (gtid: number) => stock.get(gtid) ?? 0
    },
    RedPointMgr,
  }
  Object.assign(ISInclude, services)
}
