const TURNS = 5

/** What part of the price comes back, and how likely it is: both in parts of 10000. Later turns are kinder. */
const places = [
  [2000, 2400],
  [10000, 900],
  [3000, 2300],
  [20000, 300],
  [5000, 2000],
  [15000, 500],
  [8000, 1500],
  [30000, 100],
]

export default Array.from({ length: TURNS }, (_, turn) =>
  places.map(([per = 0, weight], i) => ({
    id: 6900 + 10 * (turn + 1) + i,
    act_type: 69,
    activity_group: 1,
    time: turn + 1,
    per: per + 1000 * turn,
    weight,
    icon_picture: per >= 15000 ? "crown-coin" : per >= 8000 ? "coins-pile" : "coins",
  })),
).flat()
