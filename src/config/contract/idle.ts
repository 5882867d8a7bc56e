/** While the player was away, or with the game open. */
export enum IdleType {
  Offline = 0,
  Online = 1,
}
