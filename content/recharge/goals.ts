import { TaskKind } from "../tasks/kinds"

const [diamond, box, scroll, whistle, whetstone, hourglass, ticket] = [2, 1001, 1012, 1013, 1017, 1002, 1018]

type Goods = readonly (readonly [gtid: number, count: number])[]

/** What is paid back for having bought so much, or on so many days: by activity. */
export const goals: Readonly<
  Record<number, { kind: TaskKind; steps: readonly (readonly [goal: number, goods: Goods])[] }>
> = {
  2: {
    kind: TaskKind.Recharge,
    steps: [
      [
        1,
        [
          [diamond, 30],
          [box, 10],
        ],
      ],
      [
        5,
        [
          [diamond, 100],
          [scroll, 5],
        ],
      ],
      [
        10,
        [
          [diamond, 200],
          [whistle, 10],
        ],
      ],
      [
        20,
        [
          [diamond, 300],
          [whetstone, 50],
        ],
      ],
    ],
  },
  3: {
    kind: TaskKind.Recharge,
    steps: [
      [
        5,
        [
          [diamond, 100],
          [hourglass, 10],
        ],
      ],
      [
        20,
        [
          [diamond, 300],
          [box, 100],
        ],
      ],
      [
        50,
        [
          [diamond, 700],
          [whistle, 50],
          [scroll, 50],
        ],
      ],
      [
        100,
        [
          [diamond, 1500],
          [whetstone, 300],
          [ticket, 10],
        ],
      ],
      [
        200,
        [
          [diamond, 3000],
          [whetstone, 500],
          [ticket, 20],
        ],
      ],
    ],
  },
  4: {
    kind: TaskKind.RechargeDays,
    steps: [
      [
        1,
        [
          [diamond, 50],
          [box, 20],
        ],
      ],
      [
        2,
        [
          [diamond, 100],
          [scroll, 10],
        ],
      ],
      [
        3,
        [
          [diamond, 200],
          [whistle, 10],
        ],
      ],
      [
        5,
        [
          [diamond, 400],
          [whetstone, 100],
          [ticket, 5],
        ],
      ],
    ],
  },
  2007: {
    kind: TaskKind.Recharge,
    steps: [
      [
        10,
        [
          [diamond, 200],
          [box, 50],
        ],
      ],
      [
        30,
        [
          [diamond, 400],
          [scroll, 30],
        ],
      ],
      [
        60,
        [
          [diamond, 700],
          [whistle, 30],
          [ticket, 5],
        ],
      ],
      [
        100,
        [
          [diamond, 1200],
          [whetstone, 200],
          [ticket, 10],
        ],
      ],
    ],
  },
  2009: {
    kind: TaskKind.RechargeDays,
    steps: [
      [
        1,
        [
          [diamond, 50],
          [hourglass, 5],
        ],
      ],
      [
        3,
        [
          [diamond, 200],
          [box, 50],
        ],
      ],
      [
        5,
        [
          [diamond, 400],
          [ticket, 5],
        ],
      ],
    ],
  },
}
