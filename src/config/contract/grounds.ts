/** What the server tells of somebody on a map. */
export enum AreaNews {
  Arrived = 1,
  /** They have opened the map, or closed it. */
  Break = 2,
  Walks = 3,
  Left = 4,
}
