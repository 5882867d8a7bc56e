/**
 * When what goes on in the realm. The world runs it by its clock and numbers the editions; the rows of an edition are
 * found by `Activity_term`.
 */
export interface Plan {
  /** Activities that begin and end together; any of them starts all from the console. */
  types: readonly number[]
  /** Days from one edition to the next, counted by the real date. 0: there is one, counted from the realm's first day. */
  every: number
  /** The day on which it begins: of each turn from 0, or of the realm from 1. */
  from: number
  /** How many of a realm's first days it leaves to the opening, whose events take the places beside the fight. */
  after?: number
  /** How many days it is announced, open, and shown after its end. */
  preview?: number
  open: number
  show?: number
  /** Types that begin later than the others, by days. All end together. */
  later?: Readonly<Record<number, number>>
  /** The function without which players don't hear of it. */
  opensWith?: number
  /** Its tasks begin anew each day. */
  daily?: boolean
  isFestival?: boolean
}

const [opening, guildWar, war, optionGift, weekCard, piggyBank] = [1, 20, 33, 2001, 2003, 4002]

/** The festivals in their order, each with all that belongs to it. One follows the other, a fortnight each. */
const festivals: readonly (readonly number[])[] = [
  // The moon festival.
  [34, 35, 36, 37, 38, 39, 41, 42, 43],
  // The dice board. It takes the moon festival's sprigs: never both at once.
  [4003],
  // Children's day.
  [45, 46, 47, 48],
  // The festival for two.
  [21, 22, 23, 25, 26],
  // The school term.
  [29, 30, 31, 32],
  // The blossom festival.
  [5001, 5002, 5003, 5004, 5005],
  // The candy robbery.
  [120, 121, 122, 123, 4004],
  // The pyjama party, with the pillow fight.
  [2004, 18],
  // The night of pumpkins.
  [49, 50, 51, 52, 53, 54, 55],
  // The frogs.
  [111, 112, 113, 114, 115, 117, 118, 119],
]
const FORTNIGHT = 14
/** Who has just begun learns to play first. */
const FESTIVALS = 73
/** The tasks of these last as long as they do. */
const unhurried = [21, 29, 2004]

/** Games that come by themselves, one each week: the mine, the beasts' war, the hero for a week. */
const games: readonly (readonly number[])[] = [[70], [83], [40]]
const WEEK = 7

const OPENING_DAYS = 10

/** Seven days, each an activity of its own that begins a day after the one before. */
const sevenDays = (first: number) => {
  const types = Array.from({ length: 7 }, (_, i) => first + i)
  return { types, later: Object.fromEntries(types.map((type, i) => [type, i])) }
}
const firstWeek = sevenDays(56)
const trial = sevenDays(84)
const [trialBoss, slingshot] = [72, 73]

/** The draw pools: mounts, artifacts, fates, and artifacts with limited prizes. */
const pools: readonly (readonly number[])[] = [[5], [15], [17], [16]]

/** What buying brings besides: the lucky cat, the boxes, and what is paid back by the sum or by the day. */
const thanks: readonly (readonly number[])[] = [[69], [2007], [2002], [2009]]

/** Races, from Monday to Sunday, two at a time; that of the guilds has a week of its own. */
const races = [6, 7, 8, 9, 10, 11, 12, 13, 14]
const [MONDAY, RACE_WEEKS] = [4, 5]

export const schedule: readonly Plan[] = [
  ...festivals.map((types, i) => ({
    types,
    every: FORTNIGHT * festivals.length,
    from: FORTNIGHT * i,
    preview: 1,
    open: 11,
    show: 2,
    opensWith: FESTIVALS,
    daily: !types.some(type => unhurried.includes(type)),
    isFestival: true,
  })),
  ...games.map((types, i) => ({
    types,
    every: WEEK * games.length,
    from: WEEK * i,
    after: OPENING_DAYS,
    open: WEEK,
    isFestival: true,
  })),
  ...races.map((type, i) => ({
    types: [type],
    every: WEEK * RACE_WEEKS,
    from: MONDAY + WEEK * (i % RACE_WEEKS),
    open: WEEK,
  })),
  { types: [opening], every: 0, from: 1, open: OPENING_DAYS },
  // Two days more than seven: whoever came late can still finish.
  { ...firstWeek, every: 0, from: 1, open: 9, isFestival: true },
  {
    ...trial,
    types: [...trial.types, trialBoss, slingshot],
    // In weeks of the mine, which has no place beside the fight.
    every: 2 * WEEK * games.length,
    from: 0,
    after: OPENING_DAYS,
    open: 9,
    isFestival: true,
  },
  ...pools.map((types, i) => ({
    types,
    every: WEEK * pools.length,
    from: WEEK * i + 2,
    after: OPENING_DAYS,
    open: 5,
    isFestival: true,
  })),
  ...thanks.map((types, i) => ({ types, every: 4 * WEEK, from: WEEK * i + 2, open: 5, isFestival: true })),
  { types: [3, 4], every: 0, from: 1, open: 7, isFestival: true },
  { types: [2], every: 0, from: 1, open: 7, daily: true, isFestival: true },
  { types: [piggyBank], every: 7, from: 4, open: 7 },
  { types: [weekCard], every: 14, from: 8, open: 7 },
  { types: [optionGift], every: 14, from: 1, open: 7 },
  { types: [guildWar], every: 7, from: MONDAY, open: 7 },
  { types: [war], every: 7, from: 4, preview: 1, open: 5, show: 1 },
]
