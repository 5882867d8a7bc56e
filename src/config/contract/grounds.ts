/** Updates about a player in a walkable scene. */
export enum AreaUpdate {
  Arrived = 1,
  /** The player has opened or closed the map. */
  Break = 2,
  Walks = 3,
  Left = 4,
  /** The player stands at another position without having walked there. Only the wedding hall uses it. */
  Placed = 5,
}

/** Value of `break`: the player is on the grounds, but has the map closed. */
export const AWAY = 1
