export enum PosState {
  lock = 0,
  empty = 1,
  Equipped = 2,
}

/** The slots for cards. */
export const FATE_PLACES: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8]

/** The `type` of a request that changes a slot. */
export enum CardMove {
  PutOn = 0,
  TakeOff = 1,
}

/** Whether the character shows a worn card, in requests. */
export enum CardDisplay {
  Show = 0,
  Hide = 1,
}

/** The `type` of a message about cards. */
export enum CardUpdate {
  Changed = 0,
  Removed = 1,
}

/** The `type` of a fusion's result that the player must choose. */
export const CHOICE_PENDING = 1
