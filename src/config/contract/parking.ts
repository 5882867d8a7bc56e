/** Two kinds of yards. In public ones places are numbered across all floors. */
export enum ParkKind {
  Private = 0,
  Public = 1,
}

/** What a search is for. */
export enum ParkingListName {
  friendSpaceList = 0,
  searchSpaceList = 1,
  publicSpaceList = 2,
}

/** Whom an owner protects for money, by the tax's `protect_type`. */
export enum Payers {
  All = 0,
  Guild = 1,
  Friends = 2,
  Both = 3,
}
