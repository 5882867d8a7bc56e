/*
 * Defines the sets of skills and pets that bring players an attribute bonus. `title` builds an
 * entry from positional arguments, while `skillOf` and `petOf` pair an id with its kind.
 * `Illustrated.ts` then turns each entry into rows for levels 0 to 10.
 */
import { AttributeBonus } from "../../src/config/contract/attributes"
import { HandbookKind } from "../../src/config/contract/handbook"
import { type Both, both } from "../both"

interface Entry {
  readonly id: number
  readonly type: HandbookKind
  readonly name: { readonly en: string; readonly de: string }
  /**
   * `Illustrated.ts` copies each pair into a condition and appends the level that the part needs.
   * Entry 1 at level 3 thus asks for level 7 of skills 1001 and 1002.
   */
  readonly parts: readonly (readonly [kind: HandbookKind, id: number])[]
  /**
   * Must have a row in the attribute table, because `Illustrated.ts` reads the name from that row
   * and would throw without it.
   */
  readonly attribute: AttributeBonus
}

const { Attack, Health, Defence } = AttributeBonus

const title = (
  id: number,
  type: HandbookKind,
  name: Both,
  attribute: AttributeBonus,
  parts: Entry["parts"],
): Entry => ({
  id,
  type,
  name: both(name),
  attribute,
  parts,
})

/**
 * `as const` keeps the pair a tuple. Without it the type would widen to an array, which does not
 * fit `parts`.
 */
const skillOf = (id: number) => [HandbookKind.Skill, id] as const
const petOf = (id: number) => [HandbookKind.Pet, id] as const

/** Sets of skills and of pets. Players collect an entry when they own all its parts, and raise it along with them. */
export const entries: readonly Entry[] = [
  title(1, HandbookKind.Skill, ["First strokes", "Erste Striche"], Attack, [skillOf(1001), skillOf(1002)]),
  title(2, HandbookKind.Skill, ["Fire and water", "Feuer und Wasser"], Health, [skillOf(1003), skillOf(1004)]),
  title(3, HandbookKind.Skill, ["Weather report", "Wetterbericht"], Defence, [
    skillOf(1006),
    skillOf(1007),
    skillOf(1005),
  ]),
  title(4, HandbookKind.Skill, ["A full quiver", "Voller Köcher"], Attack, [
    skillOf(1008),
    skillOf(1009),
    skillOf(1011),
  ]),
  title(5, HandbookKind.Skill, ["Rare ink", "Seltene Tinte"], Health, [skillOf(1014), skillOf(1015), skillOf(1012)]),
  title(101, HandbookKind.Pet, ["Small feet", "Kleine Füße"], Health, [petOf(2101), petOf(2201)]),
  title(102, HandbookKind.Pet, ["Two feathers", "Zwei Federn"], Attack, [petOf(2102), petOf(2302)]),
  title(103, HandbookKind.Pet, ["Forest choir", "Waldchor"], Defence, [petOf(2202), petOf(2301), petOf(2401)]),
  title(104, HandbookKind.Pet, ["Night watch", "Nachtwache"], Attack, [petOf(2402), petOf(2501), petOf(2601)]),
  title(105, HandbookKind.Pet, ["Out of the legend", "Aus der Sage"], Health, [petOf(2602), petOf(2701), petOf(2702)]),
]
