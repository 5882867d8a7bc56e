/** Tests that screens show all rewards if the tables of an operator give more goods than those of the sample game. */

import { afterAll, beforeAll, expect, it } from "vitest"
import type { Node } from "../src/engine/Node"
import type { ViewName } from "../src/ui/view/enterViews"
import { opening, readSamples } from "../tools/samples"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { nodeAt, view as pathOf } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const MANY = 9
/** The columns that are filled with many goods. */
const columns = {
  Activity_rank_reward: ["rank_reward"],
  Activity_task: ["reward"],
  Cross_war_rank_reward: ["reward"],
  Moonfestival_search: ["clue_reward"],
  Pay_mall: ["reward"],
  Pvp_reward: ["reward"],
  Wartoken_reward: ["reward", "middle_reward", "high_reward"],
  Weekly_card: ["reward"],
} as const

/**
 * Loaded while the module is evaluated, so the samples are there before any hook or test runs.
 */
const features = await readSamples()
let play: Play
let client: TestClient

// Heroes are prepared before they enter, so the login already delivers the state that the views
// need. The hook may use `views`, declared further down, because it runs after the whole module
// has been evaluated.
beforeAll(async () => {
  play = await Play.start()
  const hero = play.world.addHero("anna")
  for (const { prepare, samples } of features) if (views.some(view => view in samples)) prepare?.(hero)
  client = await enterAs(play, "anna")
  await play.run(1)
  const goods = client.realm.configGoods.rows.slice(0, MANY)
  // The amounts count up from 1, so the third good gets 3. This makes a missing or misplaced slot
  // visible.
  for (const [table, names] of Object.entries(columns))
    for (const row of client.realm[`config${table as keyof typeof columns}`].rows)
      for (const name of names) Object.defineProperty(row, name, { value: goods.map(({ id }, i) => [id, i + 1]) })
})
afterAll(() => play.stop())

/**
 * Each name needs a sample in one of the features, as the test looks it up without a fallback.
 */
const views = [
  "AccRechargeTotalView",
  "ActivityFrogFindView",
  "ActivityFrogGameTaskView",
  "ActivityFrogGiftView",
  "ActivityFrogPassView",
  "ActivityFrogRankView",
  "ActivityHalloweenGameMainView",
  "ActivitySevenView",
  "CrossWarRewardView",
  "PvpRewardView",
  "WeeklyCardView",
] as const satisfies readonly ViewName[]

// One row with the texts 1 to 9 in order is enough; other rows may differ. The view is closed at
// the end because all cases share one client.
it.each(views)("shows all goods in %s", async view => {
  client.evaluate(opening(view, features.find(({ samples }) => view in samples)!.samples[view]!))
  await play.run(1)
  const rows = rowsIn(nodeAt(client, pathOf(view))!).map(countsIn)
  expect(rows).toContainEqual(Array.from({ length: MANY }, (_, i) => String(i + 1)))
  client.realm.uiMgr.close(view)
})

/** Returns all nodes that are rows of goods. */
function rowsIn(node: Node): Node[] {
  // The search stops at a row, so nothing inside it is reported as another row.
  if (node.components.some(({ values }) => "shrinks" in values)) return [node]
  return node.children.flatMap(rowsIn)
}

/** Returns the amounts shown in a row's slots. */
function countsIn(row: Node): string[] {
  // Slots are in the scrolled content if there is one, otherwise directly in the row. Components
  // without a text add nothing to the joined amount.
  return (row.find("view/content")?.children ?? row.children)
    .filter(({ active, name }) => active && name.startsWith("item"))
    .map(slot =>
      slot
        .find("num")!
        .components.map(({ values }) => values.text)
        .join(""),
    )
}
