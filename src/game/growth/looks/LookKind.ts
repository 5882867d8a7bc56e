/** The state of a look that is raised level by level: wings, mounts and artifacts share the numbers. */
export enum LookState {
  NotOwned = 1,
  Owned = 2,
  Top = 3,
  InUse = 4,
  /** Its next level can be paid. */
  Affordable = 5,
}

type Pairs = readonly (readonly number[])[]

/** One level of a look. Level 0 is one that isn't owned yet. */
export interface LookLevel {
  readonly expend: Pairs
  readonly skin_skill: readonly (readonly [skill: number, level: number])[]
  readonly attr: Pairs
}

export interface LookPicture {
  readonly name: string
  /** What shows it in full. */
  readonly path: string
  readonly icon_small: string
  readonly quality: number
  readonly back_location_adjust?: number
}

/** What differs between the screens of looks. */
export interface LookKind {
  /** Those that may be listed, in the order of their table. */
  list(): number[]
  levelAt(id: number, level: number): LookLevel | undefined
  pictureOf(id: number): LookPicture | undefined
  levelOf(id: number): number
  stateOf(id: number): LookState
  canRaise(id: number): boolean
  inUse(): number
  skillInUse(): number
  raise(id: number): void
  /** 0 takes it off. */
  use(id: number): void
  useSkill(id: number): void
  /** The column that names an attribute. */
  readonly attributeName: "name" | "desc"
  /** The view that shows what the skill will become. */
  readonly milestones: string
  readonly scale: number
  readonly events: { readonly changed: string; readonly chosen: string; readonly skill: string }
}
