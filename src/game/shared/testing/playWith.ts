import { type TestRows, testTables } from "../../../battle/testing/testTables"
import { setUp } from "../../../core/setUp"
import { RedPointMgr } from "../../../ui/red/RedPointMgr"

/** Red dots as they count now. */
export const reds: Readonly<Record<string, number>> = new Proxy(
  {},
  {
    get(_, path: string) {
      const reds = ISN("RedPointMgr")
      // What sums up others needs another round.
      while (reds.recount());
      return reds.getTotal(path)
    },
  },
)
/** What the player owns, by goods. */
export const stock = new Map<number, number>()

/** Lets a feature's rules run without screens and server, by these rows and no others. Every function is open. */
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
