/** The supported part of the published JSON format. Angles are in degrees, colours are written "rrggbbaa". */
export interface SkeletonFile {
  skeleton?: { x?: number; y?: number; width?: number; height?: number }
  /** Parents come before their children. */
  bones: BoneEntry[]
  /** From back to front. */
  slots?: SlotEntry[]
  skins?: SkinEntry[]
  events?: Record<string, EventValues>
  /** An animation named "*" is used for all names that the file doesn't have. */
  animations?: Record<string, AnimationEntry>
}

interface BoneEntry {
  name: string
  parent?: string
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  shearX?: number
  shearY?: number
}

export interface SlotEntry {
  name: string
  bone: string
  color?: string
  /** The attachment in the setup pose. */
  attachment?: string | null
  blend?: "normal" | "additive" | "multiply" | "screen"
}

export interface SkinEntry {
  name: string
  /** By slot name, then by attachment name. */
  attachments?: Record<string, Record<string, AttachmentEntry>>
}

export interface AttachmentEntry {
  /** "region" by default. Types that draw nothing are ignored. */
  type?: string
  /** The attachment's own name, if it differs from its key in the skin. */
  name?: string
  /** The picture's name, if it differs from the attachment's. */
  path?: string
  color?: string
  width?: number
  height?: number
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  /** For meshes only, like `triangles` and `vertices`. */
  uvs?: number[]
  triangles?: number[]
  /** x and y of each vertex; or for each vertex the number of its bones, then index, x, y and weight for each bone. */
  vertices?: number[]
  /** For linked meshes: the name of the mesh whose geometry is used, and its skin. */
  parent?: string
  skin?: string
}

export interface AnimationEntry {
  bones?: Record<string, Record<string, Key[]>>
  slots?: Record<string, Record<string, Key[]>>
  drawOrder?: { time?: number; offsets?: { slot: string; offset: number }[] }[]
  events?: ({ time?: number; name: string } & EventValues)[]
}

/** A keyframe of a timeline. Missing values are those of the setup pose. */
export interface Key {
  time?: number
  value?: number
  /** The value of a rotation in older files. */
  angle?: number
  x?: number
  y?: number
  color?: string
  /** For attachment timelines: the attachment's name, or null to hide the slot. */
  name?: string | null
  /**
   * The interpolation to the next key: linear if missing, "stepped" for none, or a Bézier curve. A curve has two
   * control points for each value of the key: time 1, value 1, time 2, value 2. In older files all values share one
   * curve, with control points from 0 to 1 in `curve`, `c2`, `c3` and `c4`.
   */
  curve?: "stepped" | number[] | number
  c2?: number
  c3?: number
  c4?: number
}

export interface EventValues {
  int?: number
  float?: number
  string?: string
}
