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

/** The worn piece's own look, instead of a config id. */
export const OWN_LOOK = 0
/** The look of a hidden piece, instead of a config id. */
export const HIDDEN_LOOK = -1

/** The id in `Appearance` that hides all hats. With 0, the hat of the clothes would cover the hair. */
export const BARE_HEAD = 2
/** The hair colour of new heroes, an id of `Skin`. All others are dyes. */
export const NATURAL_HAIR = 8

/** Returns the id in `Appearance` for a location whose piece is hidden. Dyed hair also hides the hat of the clothes. */
export function hiddenPiece(location: FigurePart, hair = 0): number {
  return location === FigurePart.Head && hair && hair !== NATURAL_HAIR ? BARE_HEAD : 0
}

/** The `part` of artifacts and wings in `Appearance`. */
export const ARTIFACT = 11
export const WING = 12

/** The locations at which pieces of equipment are worn. */
export const LOCATIONS: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]
