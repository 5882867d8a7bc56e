import { type TestRows, testTables } from "../../../battle/testing/testTables"
import { setUp } from "../../../core/setUp"
import { RedPointMgr } from "../../../ui/red/RedPointMgr"

/** The current red dot numbers, by path. */
export const reds: Readonly<Record<string, number>> = new Proxy(
  {},
  {
    get(_, path: string) {
      const manager = ISN("RedPointMgr")
      // A path that depends on other paths is only correct after a further recount.
      while (manager.recount());
      return manager.getTotal(path)
    },
  },
)
/** The numbers of goods that the player owns, by goods id. */
export const stock = new Map<number, number>()

/** Prepares tests of a feature without views or a server. Tables contain only `rows`; all functions are unlocked. */
export function setUpFeature(rows: TestRows): void {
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
