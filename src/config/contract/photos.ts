/** The review state of a player's photo. Other players see it after the approval. */
export enum PhotoState {
  InReview = 0,
  Approved = 1,
}
