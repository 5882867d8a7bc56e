export enum EquipChangeType {
  UPDATE = 1,
  ADD = 2,
  DELETE = 3,
}

/** Keys in the `equip_list` of a figure. The first three are also the locations of the visible pieces of equipment. */
export enum FigurePart {
  Weapon = 1,
  Head = 2,
  Face = 3,
  /** A fate card. */
  Fate = 4,
  Wings = 5,
}

/** The parts that show pieces of equipment. */
export const VISIBLE_PIECES = [FigurePart.Weapon, FigurePart.Head, FigurePart.Face]

/** Values of a look besides config ids: the worn piece's own look, and a hidden piece. */
export const [OWN_LOOK, HIDDEN_LOOK] = [0, -1]
