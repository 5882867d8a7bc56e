export enum FindState {
  Locked = 0,
  Findable = 1,
  Found = 2,
}
