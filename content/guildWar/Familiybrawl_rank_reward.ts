import { Goods } from "../../build/generated/goods"

/**
 * Factors for the rewards by group: four leagues with one group for players and one for guilds, then the season's two.
 */
const leagues = [1, 1, 1.3, 1.3, 1.6, 1.6, 2, 2, 4, 4]

const bands = [
  {
    rank: [1, 1],
    goods: [
      [Goods.WarRibbon, 100],
      [Goods.Diamond, 200],
      [Goods.CarnivalTicket, 1],
    ],
  },
  {
    rank: [2, 2],
    goods: [
      [Goods.WarRibbon, 80],
      [Goods.Diamond, 150],
    ],
  },
  {
    rank: [3, 3],
    goods: [
      [Goods.WarRibbon, 70],
      [Goods.Diamond, 120],
    ],
  },
  {
    rank: [4, 10],
    goods: [
      [Goods.WarRibbon, 50],
      [Goods.Diamond, 80],
    ],
  },
  {
    rank: [11, 50],
    goods: [
      [Goods.WarRibbon, 30],
      [Goods.Box, 30],
    ],
  },
  {
    rank: [51, 10_000],
    show: "51+",
    goods: [
      [Goods.WarRibbon, 15],
      [Goods.Box, 15],
    ],
  },
]

/** The group for the season's heroes. */
const SEASON_HEROES = 9
/** The rewards of the season's best hero. `familybattle_battle_season_rewardview` previews them. */
const champion = [
  [Goods.WarRibbon, 400],
  [Goods.CarnivalTicket, 1],
  [Goods.FoundersSeal, 1],
  [Goods.Horseshoe, 20],
  [Goods.WakingSplinter, 100],
  [Goods.Diamond, 5000],
  [Goods.Gold, 500_000],
]

export default leagues.flatMap((worth, i) =>
  bands.map(({ rank, show, goods }, place) => ({
    rank_id: 10 * (i + 1) + place,
    group: i + 1,
    rank_range: rank,
    ...(show && { show }),
    rank_reward:
      i + 1 === SEASON_HEROES && !place
        ? champion
        : goods.map(([gtid = 0, num = 0]) => [gtid, gtid === Goods.CarnivalTicket ? num : Math.round(num * worth)]),
  })),
)
