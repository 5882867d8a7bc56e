export enum EquipChangeType {
  UPDATE = 1,
  ADD = 2,
  DELETE = 3,
}
