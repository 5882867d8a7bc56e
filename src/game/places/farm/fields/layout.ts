import { BuildingId } from "../../../../config/contract/farm"
import type { Node } from "../../../../engine/Node"
import { need } from "../../../../ui/view/need"

/** A position relative to the centre of the farm, and the scale of nodes there. */
interface Place {
  readonly x: number
  readonly y: number
  readonly size: number
}

/** Positions for two fields per row, the nearest first. */
const wide: readonly Place[] = [
  { x: -186, y: -296, size: 1 },
  { x: 186, y: -296, size: 1 },
  { x: -170, y: -140, size: 0.87 },
  { x: 170, y: -140, size: 0.87 },
  { x: -156, y: -6, size: 0.75 },
  { x: 156, y: -6, size: 0.75 },
]
/** Positions for three fields per row, for farms with more fields. */
const dense: readonly Place[] = [
  ...[-238, 0, 238].map(x => ({ x, y: -296, size: 0.76 })),
  ...[-226, 0, 226].map(x => ({ x, y: -148, size: 0.7 })),
  ...[-212, 0, 212].map(x => ({ x, y: -12, size: 0.64 })),
]
export const MOST_FIELDS = dense.length

const FIELD = { width: 300, height: 156 }
/** Distance of the thief from the centre of a field at scale 1, towards the path. */
const BESIDE = 112
/** Distance of the thief's countdown from the centre of the field, away from the thief. */
const ASIDE = 8

/** Returns the positions for this number of fields. */
export function fieldPlaces(count: number): readonly Place[] {
  return count > wide.length ? dense : wide
}

/** Positions and scales a field and its thief. Texts aren't scaled. */
export function layField(field: Node, thief: Node, { x, y, size }: Place): void {
  const side = x > 0 ? -1 : 1
  field.setPosition(x, y)
  field.width = FIELD.width * size
  field.height = FIELD.height * size
  need(field, "plot").setScale(size)
  need(field, "plot/bed").scaleX = side
  thief.setPosition(x + side * BESIDE * size, y)
  need(thief, "body").scaleX = -side
  need(thief, "body/figure").setScale(size)
  need(thief, "time").x = -side * (BESIDE * size + ASIDE)
}

/** The positions of the buildings. */
export const housePlaces = [
  { id: BuildingId.Barn, house: "barn", x: -246, y: 168, size: 1 },
  { id: BuildingId.Mill, house: "mill", x: 0, y: 184, size: 1.12 },
  { id: BuildingId.Hothouse, house: "hothouse", x: 246, y: 168, size: 0.94 },
] as const
