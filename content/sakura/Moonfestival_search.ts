import { Goods } from "../../build/generated/goods"

/** Where it hides and what it is, where it floats there, and the clue. Each screen hides one. */
const hidden: [view: string, picture: string, at: [anchor: number, x: number, y: number], en: string, de: string][] = [
  [
    "RankView",
    "handheld-fan",
    [0, 290, -470],
    "Whoever stands on top needs some air.",
    "Wer ganz oben steht, braucht frische Luft.",
  ],
  ["GameCenterView", "dango", [0, -290, -470], "Playing makes hungry.", "Spielen macht hungrig."],
  [
    "PetMainView",
    "paper-lantern",
    [0, 290, 330],
    "Somebody on four paws fears the dark.",
    "Jemand auf vier Pfoten fürchtet sich im Dunkeln.",
  ],
]

export default hidden.map(([system_view, picture, coordinate, en, de], i) => ({
  id: 5003_01 + i,
  type: 5003,
  group_id: 1,
  rank_num: i + 1,
  clue: { en, de },
  system_view,
  picture,
  coordinate,
  open_time: 1 + 2 * i,
  clue_reward: [
    [Goods.CherryBlossom, 20],
    [Goods.PondCandle, 3],
    [Goods.WishingLamp, 1],
  ],
}))
