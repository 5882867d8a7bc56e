const [blossom, candle, wish] = [1912, 1913, 1911]

/** Where it hides and what it is, where it floats there, and the clue. Each screen hides one. */
const hidden: [view: string, picture: string, at: [anchor: number, x: number, y: number], en: string, de: string][] = [
  [
    "SkillMainView",
    "handheld-fan",
    [0, 290, 420],
    "Who trains so hard needs some air.",
    "Wer so hart übt, braucht frische Luft.",
  ],
  [
    "PetMainView",
    "dango",
    [0, -290, 300],
    "Somebody on four paws smelled it.",
    "Jemand auf vier Pfoten hat sie gerochen.",
  ],
  [
    "DungeonMainView",
    "paper-lantern",
    [0, 300, -330],
    "It gets dark where heroes are tried.",
    "Wo Helden geprüft werden, wird es dunkel.",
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
    [blossom, 20],
    [candle, 3],
    [wish, 1],
  ],
}))
