/** The review state of a player's photo. Other players see it after the approval. */
export enum PhotoState {
  InReview = 0,
  Approved = 1,
}

/** The places for a player's head pictures. */
export const PHOTO_PLACES: readonly number[] = [1, 2, 3]
