import { type TestRows, testTables } from "../../../battle/testing/testTables"
import { setUp } from "../../../core/setUp"

/** Red dots as they were set last. */
export const reds: Record<string, number> = {}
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
    RedPointMgr: class {
      changeValue = (path: string, value: number | boolean) => {
        reds[path] = Number(value)
      }
      getRedNum = (path: string) => reds[path] ?? 0
    },
  }
  Object.assign(ISInclude, services)
}
