import { beforeAll, expect, it } from "vitest"
import { breakDown } from "./breakdown"

const list = (...pairs: [number, number][]) => pairs.map(([k, v]) => ({ k, v }))
const rows = [
  { id: 1001, type: 1, group: 0 },
  { id: 2001, type: 1, group: 0 },
  { id: 2002, type: 1, group: 0 },
  { id: 2090, type: 1, group: 1001 },
  { id: 3001, type: 3, group: 1001 },
]
const reply = {
  my_attr: list([1001, 900], [2001, 30], [2090, 7]),
  target_attr: list([1001, 800], [2002, 5]),
  my_system_sp: [
    { type: 4, attr_list: list([1001, 100]) },
    { type: 2, attr_list: list([1001, 500], [3001, 1]) },
  ],
  target_system_sp: [
    { type: 2, attr_list: list([1001, 650]) },
    { type: 9, attr_list: list([1001, 50]) },
  ],
}

beforeAll(() => {
  const tables = {
    configAttribute: {
      getDataByKey: (id: number) => rows.find(row => row.id === id),
      getDataByList: (_: string, group: number) => rows.filter(row => row.group === group),
    },
    configAttr_source: { getDataByKey: (id: number) => ({ order: id === 9 ? 0 : 5 }) },
  }
  Object.assign(globalThis, tables)
})

it.each([
  // Sources are listed below the battle attribute, then the attributes of its group. Sources of equal order go by id.
  [1, ["1001: 600 700", "2 500 650", "4 100 0", "9 0 50", "2090: 7 0"]],
  // A percentage bonus shows the two attributes that it consists of, and not itself.
  [3001, ["2001: 30 0", "2002: 0 5"]],
  [2090, []],
])("breaks attribute %i down", (id, lines) => {
  const shown = breakDown(id, reply).map(({ id, source, me_val, other_val }) => {
    return `${source || `${id}:`} ${me_val} ${other_val}`
  })
  expect(shown).toEqual(lines)
})
