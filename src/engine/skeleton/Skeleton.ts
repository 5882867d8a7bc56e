import { event } from "../../base/event"
import { printLogErr } from "../../base/log"
import type { SkeletonAsset } from "../assets/Asset"
import { assets } from "../assets/assets"
import { makeAsset } from "../assets/makers"
import { registerComponent, withValues } from "../Component"
import { frame } from "../frame"
import type { Node } from "../Node"
import { Body } from "./Body"
import { Bone, Slot } from "./limbs"
import type { Pose, Posed } from "./Pose"
import { SkeletonData } from "./SkeletonData"
import type { EventValues } from "./SkeletonFile"
import { isInSight, placeOnBone } from "./sight"
import { Track, type TrackListener } from "./Track"

interface SkeletonValues {
  /** The path of the skeleton file. */
  skeleton: string
  /** Skin names, separated by spaces. */
  defaultSkin: string
  /** Played each time the node becomes active. */
  defaultAnimation: string
  /** Whether animations loop if `setAnimation` and `addAnimation` don't say so. */
  loop: boolean
  timeScale: number
  /** A tint for all pictures, 0xRRGGBB. */
  color: number
  /** The duration of the transition between two animations, in seconds. */
  mix: number
  /** Shows the skeleton in white, as when a unit is hit. */
  white: boolean
}

/** Events on the skeleton's node. */
export const SkeletonEvent = {
  /** An event of the animation. */
  Passed: event<[skeleton: Skeleton, animation: string, name: string, values: EventValues]>("skeleton-event"),
  /** The end of an animation, or of each round of a looping one. */
  Ended: event<[skeleton: Skeleton, animation: string]>("animation-ended"),
}

const nothing: Pose = { version: 0, slots: [], vertices: new Float32Array(0) }

/**
 * Plays skeletal animations. Time advances and events are emitted even if the skeleton is out of sight, but bones are
 * updated only while a camera sees it. Animations that the file lacks are logged once and ignored.
 */
export class Skeleton
  extends withValues<SkeletonValues>({
    skeleton: "",
    defaultSkin: "",
    defaultAnimation: "",
    loop: true,
    timeScale: 1,
    color: 0xffffff,
    mix: 0,
    white: false,
  })
  implements Posed
{
  readonly #tracks: (Track | null)[] = []
  /** Nodes that follow a bone, with the bone's path. */
  readonly #riders = new Map<Node, string>()
  readonly #listener: TrackListener = {
    onEvent: ({ animation }, index) => {
      const { time: _, name, ...values } = animation.events[index]!
      this.node.emit(SkeletonEvent.Passed, this, animation.name, name, values satisfies EventValues)
    },
    onEnd: ({ animation }) => this.node.emit(SkeletonEvent.Ended, this, animation.name),
    onNext: () => this.#cross(),
  }
  #body: Body | null = null
  #path = ""
  /** Seconds since the last change of the animation. Below `mix` both are mixed. */
  #fade = Number.POSITIVE_INFINITY
  /** Whether the tracks have advanced since the bones were updated. */
  #isLate = true
  /** Whether the current pose hasn't been rendered yet. */
  #isUnseen = true

  /** Whether the file has been loaded. */
  get isReady(): boolean {
    return !!this.#prepare()
  }

  /** The name of the animation on track 0, or "". */
  get animation(): string {
    this.#prepare()
    return this.#tracks[0]?.animation.name ?? ""
  }

  /** Starts an animation, even if it is already playing. Returns false, and changes nothing, if the file lacks it. */
  setAnimation(track: number, name: string, loop = this.loop): boolean {
    const animation = this.#prepare()?.data.animation(name)
    if (!animation) return false
    this.#cross()
    const playing = this.#tracks[track]
    if (playing) playing.play(animation, loop)
    else {
      while (this.#tracks.length < track) this.#tracks.push(null)
      this.#tracks[track] = new Track(animation, this.#listener)
      this.#tracks[track].loop = loop
    }
    return true
  }

  /** Adds an animation to the track's queue. Returns false if the file lacks it. */
  addAnimation(track: number, name: string, loop = this.loop): boolean {
    const playing = this.#tracks[track]
    if (!playing) return this.setAnimation(track, name, loop)
    const animation = this.#prepare()?.data.animation(name)
    if (animation) playing.add(animation, loop)
    return !!animation
  }

  /**
   * Sets one skin or a combination of several, and resets the slots. Returns false, and changes nothing, if one of them
   * is missing.
   */
  setSkin(...names: string[]): boolean {
    const body = this.#prepare()
    const skins = names.map(name => body?.data.skin(name))
    if (!body || !skins.every(skin => !!skin)) return false
    body.wear(skins)
    this.setSlotsToSetupPose()
    return true
  }

  /** Removes all attachments that were set by code. */
  setSlotsToSetupPose(): void {
    const body = this.#prepare()
    if (!body) return
    body.worn.length = 0
    body.redress()
    this.#isLate = true
  }

  findBone(name: string): Bone | null {
    const body = this.#prepare()
    const index = body?.data.bones.findIndex(bone => bone.name === name) ?? -1
    return index < 0 ? null : new Bone(body!, index, this.#stir)
  }

  findSlot(name: string): Slot | null {
    const body = this.#prepare()
    const index = body?.data.slotIndex(name) ?? -1
    return index < 0 ? null : new Slot(body!, index, this.#stir)
  }

  /** Makes a node follow a bone. The path has the names of the bones from the root: "root/chest/hand". */
  addSocket(bonePath: string, node: Node): void {
    this.#riders.set(node, bonePath)
    this.#isLate = true
  }

  removeSocket(node: Node): void {
    this.#riders.delete(node)
  }

  /** The current pose for rendering. Until a file has been loaded, it is empty or that of the previous file. */
  pose(): Pose {
    const body = this.#body
    if (!body) return nothing
    this.#moveBones(body)
    body.draw(this.color)
    body.white = this.white
    this.#isUnseen = false
    return body
  }

  /** A factor for the speed, in addition to `timeScale`. */
  protected get clock(): number {
    return 1
  }

  /** Plays the first animation. Called each time the node becomes active, and when the file has been loaded. */
  protected begin(): void {
    if (this.defaultAnimation) this.setAnimation(0, this.defaultAnimation)
  }

  override onEnable(): void {
    // If the file isn't loaded yet, `#takeBody` calls `begin`.
    if (this.#body && this.#prepare()) this.begin()
  }

  override update(dt: number): void {
    if (this.skeleton !== this.#path && !frame.hasTime) return
    const body = this.#prepare()
    if (!body) return
    const seconds = dt * this.timeScale * this.clock
    if (seconds > 0) this.#advance(seconds)
    // Without rendering, bones aren't needed.
    if (!frame.draw || (!this.#isLate && !this.#isUnseen)) return
    if (!isInSight(this.node, body.data.reach)) {
      this.#isUnseen = true
      return
    }
    if (this.#riders.size) this.#carry(body)
    this.changed()
  }

  #advance(seconds: number): void {
    const crossing = this.#fade < this.mix
    this.#fade += seconds
    if (crossing) this.#isLate = true
    for (let i = 0; i < this.#tracks.length; i++) {
      const track = this.#tracks[i]
      if (!track || track.isStill) continue
      track.advance(seconds)
      this.#isLate = true
    }
  }

  /** Starts the transition to another animation. A pose that was never rendered needs none. */
  #cross(): void {
    this.#fade = Number.POSITIVE_INFINITY
    if (this.mix && !this.#isUnseen) {
      this.#body!.leave()
      this.#fade = 0
    }
    this.#isLate = true
  }

  readonly #stir = (): void => {
    this.#isLate = true
  }

  #moveBones(body: Body): void {
    if (!this.#isLate) return
    this.#isLate = false
    body.move(this.#tracks, this.#fade < this.mix ? this.#fade / this.mix : 1)
  }

  #carry(body: Body): void {
    this.#moveBones(body)
    for (const [node, path] of this.#riders) {
      const bone = body.data.boneAt(path)
      if (!node.isValid) this.#riders.delete(node)
      else if (bone >= 0) placeOnBone(node, this.node, body.matrices, bone)
    }
  }

  #prepare(): Body | null {
    const { skeleton } = this
    if (skeleton === this.#path) return this.#body
    this.#path = skeleton
    this.#body = null
    this.#tracks.length = 0
    // The previous skeleton must be removed from the screen even if no other one is loaded.
    this.changed()
    if (skeleton)
      loadSkeleton(skeleton, asset => {
        if (this.#path === skeleton) this.#takeBody(asset)
      })
    return this.#body
  }

  #takeBody(asset: SkeletonAsset): void {
    this.#body = new Body(SkeletonData.of(asset))
    this.#isLate = true
    this.#isUnseen = true
    const { defaultSkin } = this
    if (defaultSkin && !this.setSkin(...defaultSkin.split(" "))) printLogErr(`${asset.path} has no skin ${defaultSkin}`)
    if (this.running) this.begin()
  }
}

const made = new Map<string, SkeletonAsset | null>()

/** Loads a skeleton file. For generated skeletons `done` is called immediately. */
function loadSkeleton(path: string, done: (asset: SkeletonAsset) => void): void {
  const answer = (error: unknown, asset: SkeletonAsset | null) => (asset ? done(asset) : printLogErr(error))
  for (const bundle of assets.bundles.values()) {
    if (!bundle.entry(path)) continue
    bundle.load(path, "skeleton", answer)
    return
  }
  let asset = made.get(path)
  if (asset === undefined) {
    asset = makeAsset(path, "skeleton")
    made.set(path, asset)
  }
  answer(`no skeleton at ${path}`, asset)
}

declare module "../Component" {
  interface ComponentNames {
    Skeleton: Skeleton
  }
}
registerComponent("Skeleton", Skeleton)
