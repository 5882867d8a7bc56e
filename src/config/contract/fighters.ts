/** Keys of `ext` in the snapshots of fighters. */
export enum FighterExt {
  Position = 1,
  /** The remaining health in ten-thousandths of the maximum. */
  HealthShare = 2,
  /** An additional skill, or a buff of the guild war. */
  Buff = 3,
  Health = 4,
  /** Only in reports of the guild war. */
  MaxHealth = 5,
}
