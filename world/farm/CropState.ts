/** How a crop stands, as clients know it. */
export enum CropState {
  Growing = 1,
  Ripe = 2,
  /** Its owner gathers it. */
  Gathering = 3,
  /** Gathered, and still to be fetched. */
  Gathered = 4,
  Robbed = 5,
}
