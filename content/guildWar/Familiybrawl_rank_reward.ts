const [ribbon, box, diamond, ticket] = [7003, 1001, 2, 1023]

/** What places earn in each league: groups 1, 3, 5 and 7 of players, 2, 4, 6 and 8 of guilds, then a season's two. */
const leagues = [1, 1, 1.3, 1.3, 1.6, 1.6, 2, 2, 4, 4]

const bands = [
  {
    rank: [1, 1],
    goods: [
      [ribbon, 100],
      [diamond, 200],
      [ticket, 1],
    ],
  },
  {
    rank: [2, 2],
    goods: [
      [ribbon, 80],
      [diamond, 150],
    ],
  },
  {
    rank: [3, 3],
    goods: [
      [ribbon, 70],
      [diamond, 120],
    ],
  },
  {
    rank: [4, 10],
    goods: [
      [ribbon, 50],
      [diamond, 80],
    ],
  },
  {
    rank: [11, 50],
    goods: [
      [ribbon, 30],
      [box, 30],
    ],
  },
  {
    rank: [51, 10_000],
    show: "51+",
    goods: [
      [ribbon, 15],
      [box, 15],
    ],
  },
]

export default leagues.flatMap((worth, i) =>
  bands.map(({ rank, show, goods }, place) => ({
    rank_id: 10 * (i + 1) + place,
    group: i + 1,
    rank_range: rank,
    ...(show && { show }),
    rank_reward: goods.map(([gtid = 0, num = 0]) => [gtid, gtid === ticket ? num : Math.round(num * worth)]),
  })),
)
