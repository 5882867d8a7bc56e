/** Ids of single red dots: the `module` within a system of `RoleRedPointSystemEnum`. */
export enum ParkingRed {
  Log = 1,
  Reports = 2,
}

export enum FarmRed {
  Actions = 1,
  Battles = 2,
}

export enum FavorRed {
  Milestones = 1,
}

export enum CaptureRed {
  Reports = 1,
}
