/*
 * Holds the spending and purchase-day goals from which the tasks, groups and terms of this folder
 * are built. Each key is an activity type, and its `kind` decides whether the goals of its steps
 * are dollars or days. The step id becomes the task id, so it must be unique across all
 * activities. The ids follow the type, as in 401 to 404 for type 4 and 200701 to 200704 for type
 * 2007. The group takes the type times 100, and the term lists that group, so a new entry here
 * needs no change in the three tables.
 */
import { Goods } from "../../build/generated/goods"
import { TaskKind } from "../tasks/kinds"

/**
 * Pairs of goods and count, passed on unchanged as the reward of the task. They are the third
 * element of a step: `[403, 3, ...]` becomes task 403 with the condition `[TaskKind.RechargeDays,
 * 0, 3]`, the text "Buy something on 3 days", and 200 diamonds and 10 whistles as its reward.
 */
type Amounts = readonly (readonly [gtid: number, count: number])[]

/** The goals with their rewards, by activity type: an amount to spend, or a number of days with a purchase. */
export const goals: Readonly<
  Record<number, { kind: TaskKind; steps: readonly (readonly [id: number, goal: number, goods: Amounts])[] }>
> = {
  2: {
    kind: TaskKind.Recharge,
    steps: [
      [
        201,
        1,
        [
          [Goods.Diamond, 30],
          [Goods.Box, 10],
        ],
      ],
      [
        202,
        5,
        [
          [Goods.Diamond, 100],
          [Goods.Scroll, 5],
        ],
      ],
      [
        203,
        10,
        [
          [Goods.Diamond, 200],
          [Goods.Whistle, 10],
        ],
      ],
      [
        204,
        20,
        [
          [Goods.Diamond, 300],
          [Goods.Whetstone, 50],
        ],
      ],
    ],
  },
  3: {
    kind: TaskKind.Recharge,
    steps: [
      [
        301,
        5,
        [
          [Goods.Diamond, 100],
          [Goods.Hourglass, 10],
        ],
      ],
      [
        302,
        20,
        [
          [Goods.Diamond, 300],
          [Goods.Box, 100],
        ],
      ],
      [
        303,
        50,
        [
          [Goods.Diamond, 700],
          [Goods.Whistle, 50],
          [Goods.Scroll, 50],
        ],
      ],
      [
        304,
        100,
        [
          [Goods.Diamond, 1500],
          [Goods.Whetstone, 300],
          [Goods.CarnivalTicket, 10],
        ],
      ],
      [
        305,
        200,
        [
          [Goods.Diamond, 3000],
          [Goods.Whetstone, 500],
          [Goods.CarnivalTicket, 20],
        ],
      ],
    ],
  },
  4: {
    kind: TaskKind.RechargeDays,
    steps: [
      [
        401,
        1,
        [
          [Goods.Diamond, 50],
          [Goods.Box, 20],
        ],
      ],
      [
        402,
        2,
        [
          [Goods.Diamond, 100],
          [Goods.Scroll, 10],
        ],
      ],
      [
        403,
        3,
        [
          [Goods.Diamond, 200],
          [Goods.Whistle, 10],
        ],
      ],
      [
        404,
        5,
        [
          [Goods.Diamond, 400],
          [Goods.Whetstone, 100],
          [Goods.CarnivalTicket, 5],
        ],
      ],
    ],
  },
  2007: {
    kind: TaskKind.Recharge,
    steps: [
      [
        200701,
        10,
        [
          [Goods.Diamond, 200],
          [Goods.Box, 50],
        ],
      ],
      [
        200702,
        30,
        [
          [Goods.Diamond, 400],
          [Goods.Scroll, 30],
        ],
      ],
      [
        200703,
        60,
        [
          [Goods.Diamond, 700],
          [Goods.Whistle, 30],
          [Goods.CarnivalTicket, 5],
        ],
      ],
      [
        200704,
        100,
        [
          [Goods.Diamond, 1200],
          [Goods.Whetstone, 200],
          [Goods.CarnivalTicket, 10],
        ],
      ],
    ],
  },
  2009: {
    kind: TaskKind.RechargeDays,
    steps: [
      [
        200901,
        1,
        [
          [Goods.Diamond, 50],
          [Goods.Hourglass, 5],
        ],
      ],
      [
        200902,
        3,
        [
          [Goods.Diamond, 200],
          [Goods.Box, 50],
        ],
      ],
      [
        200903,
        5,
        [
          [Goods.Diamond, 400],
          [Goods.CarnivalTicket, 5],
        ],
      ],
    ],
  },
}
