/** What the published JSON format holds, as far as it is played. Angles are degrees, colours "rrggbbaa". */
export interface SkeletonFile {
  skeleton?: { x?: number; y?: number; width?: number; height?: number }
  /** Parents come before their children. */
  bones: BoneEntry[]
  /** From back to front. */
  slots?: SlotEntry[]
  skins?: SkinEntry[]
  events?: Record<string, EventValues>
  /** One called "*" answers to every name that has none of its own. */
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
  /** The one it shows at rest. */
  attachment?: string | null
  blend?: "normal" | "additive" | "multiply" | "screen"
}

export interface SkinEntry {
  name: string
  /** By slot, then by name. */
  attachments?: Record<string, Record<string, AttachmentEntry>>
}

export interface AttachmentEntry {
  /** A region when not given. Kinds that draw nothing are passed over. */
  type?: string
  /** The picture, where it isn't the attachment's name. */
  path?: string
  color?: string
  width?: number
  height?: number
  x?: number
  y?: number
  rotation?: number
  scaleX?: number
  scaleY?: number
  /** Of meshes. */
  uvs?: number[]
  triangles?: number[]
  /** x and y of each corner; or for each the number of its bones, and of each bone its index, x, y and weight. */
  vertices?: number[]
  /** A linked mesh takes the shape of another one. */
  parent?: string
  skin?: string
}

export interface AnimationEntry {
  bones?: Record<string, Record<string, Key[]>>
  slots?: Record<string, Record<string, Key[]>>
  drawOrder?: { time?: number; offsets?: { slot: string; offset: number }[] }[]
  events?: ({ time?: number; name: string } & EventValues)[]
}

/** A moment of a timeline. What it leaves out is as at rest. */
export interface Key {
  time?: number
  value?: number
  /** As older files call the value of a rotation. */
  angle?: number
  x?: number
  y?: number
  color?: string
  /** Of attachments. */
  name?: string | null
  /**
   * How it goes on to the next key: at once there, or along a curve given by its two inner points: time and value of each,
   * for each value of the key; older files give them once as shares of the way, the other three in `c2` to `c4`.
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
