export enum PosState {
  lock = 0,
  empty = 1,
  Equipped = 2,
}
