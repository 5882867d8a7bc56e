import { type Both, both } from "../both"

const minute = 60

/**
 * The crops: goods id, growth time in minutes, number of fruits, experience for the farm, and description. There are
 * enough fruits that a harvest bonus of 2 % adds at least one.
 */
const greens: [id: number, ripe: number, fruits: number, experience: number, desc: Both][] = [
  [
    6011,
    40,
    60,
    10,
    ["Grows anywhere, even on the back of a letter.", "Wächst überall, sogar auf der Rückseite eines Briefs."],
  ],
  [6012, 90, 112, 24, ["Drinks a lot, and writes about it.", "Trinkt viel und schreibt darüber."]],
  [6013, 180, 200, 50, ["At dusk the whole bed lights up.", "In der Dämmerung leuchtet das ganze Beet."]],
]

export default greens.map(([id, ripe, fruits, value, desc]) => ({
  id,
  time: ripe * minute,
  harvest_time: 2 * minute,
  reward: [id, fruits],
  value,
  try_stolen_limit: 2,
  stolen_limit: 2,
  stolen_ratio: 1700,
  stolen_time: 10 * minute,
  help_limit: 3,
  // The first step is the sprout, which shows the kind, and the second is the bloom.
  transformation: [
    [1500, "1"],
    [5500, "2"],
  ],
  desc: both(desc),
}))
