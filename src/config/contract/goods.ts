/** Goods that the program itself knows. */
export enum ItemIdDefine {
  Gold = 1,
  Diamond = 2,
  Experience = 3,
  GuildExp = 8,
  /** Credit that pays for bundles, kept in hundredths. */
  FakeRechare = 999,
  ArenaTicket = 1006,
}

/** What a goods template stands for. */
export enum GoodsType {
  Normal = 1,
  Equip = 2,
  Skill = 3,
  Pet = 4,
  Skin = 5,
  Privilege = 6,
  Dress = 11,
  Fate = 12,
  /** One of several goods. */
  Group = 13,
  /** Whichever of its goods the player wants. */
  Choice = 20,
  Mount = 27,
  Artifact = 28,
  Wing = 32,
}
