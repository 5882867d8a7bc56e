/*
 * Declares the seven activities that make up the Halloween festival and links two of them to their
 * task groups.
 */
import { ActivityType } from "../../src/config/contract/activities"
import { groups } from "./tasks"

/**
 * Shared defaults. They are spread first in each row, so a later key replaces them: the pass ends
 * up with group 11 instead of 1.
 */
const first = { round_range: [1, 9999], group_id: 1 }

/**
 * The game takes its groups from `tasks.ts` and so follows the number of chapters, whereas the
 * pass names group 5401 directly.
 */
export default [
  { ...first, id: 4901, type: ActivityType.Halloween, rank_id: 3011 },
  { ...first, id: 5001, type: ActivityType.HalloweenPvp },
  { ...first, id: 5101, type: ActivityType.HalloweenBuy },
  {
    ...first,
    id: 5201,
    type: ActivityType.HalloweenGame,
    name: { en: "Sweets at midnight", de: "Süßes um Mitternacht" },
    task_list: groups.map(({ id }) => id),
  },
  { ...first, id: 5301, type: ActivityType.HalloweenTurn },
  { ...first, id: 5401, type: ActivityType.HalloweenPass, group_id: 11, task_list: [5401] },
  { ...first, id: 5501, type: ActivityType.HalloweenGift },
]
