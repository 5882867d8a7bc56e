/** Pictures of the player's own are reviewed before others see them. */
export enum PhotoState {
  InReview = 0,
  Approved = 1,
}
