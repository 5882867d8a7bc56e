import { event } from "../../base/event"
import { printLogErr } from "../../base/log"
import type { SkeletonAsset } from "../assets/Asset"
import { assets } from "../assets/assets"
import { makeAsset } from "../assets/makers"
import { registerComponent, withValues } from "../Component"
import { frame } from "../frame"
import type { Node } from "../Node"
import { Bone } from "./Bone"
import type { Pose, Posed } from "./Pose"
import { SkeletonData } from "./SkeletonData"
import type { EventValues } from "./SkeletonFile"
import { SkeletonInstance } from "./SkeletonInstance"
import { Slot } from "./Slot"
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

const emptyPose: Pose = { version: 0, slots: [], vertices: new Float32Array(0) }

/**
 * Plays skeletal animations. Time advances and events are emitted even if the skeleton is out of sight, but bones are
 * updated only while a camera sees it. An unchanged pose isn't drawn again. Animations that the file lacks are logged
 * once and ignored.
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
  readonly #sockets = new Map<Node, string>()
  readonly #listener: TrackListener = {
    onEvent: ({ animation }, index) => {
      const { time: _, name, ...values } = animation.events[index]!
      this.node.emit(SkeletonEvent.Passed, this, animation.name, name, values satisfies EventValues)
    },
    onEnd: ({ animation }) => this.node.emit(SkeletonEvent.Ended, this, animation.name),
    onNext: () => this.#startTransition(),
  }
  #instance: SkeletonInstance | null = null
  #path = ""
  /** Seconds since the last change of the animation. Below `mix` both are mixed. */
  #fade = Number.POSITIVE_INFINITY
  /** Whether the tracks have advanced since the bones were updated. */
  #needsUpdate = true
  /** Whether the current pose hasn't been rendered yet. */
  #isUnrendered = true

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
    this.#startTransition()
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
    const instance = this.#prepare()
    const skins = names.map(name => instance?.data.skin(name))
    if (!instance || !skins.every(skin => !!skin)) return false
    instance.setSkins(skins)
    this.setSlotsToSetupPose()
    return true
  }

  /** Removes all attachments that were set by code. */
  setSlotsToSetupPose(): void {
    const instance = this.#prepare()
    if (!instance) return
    instance.overrides.length = 0
    instance.updateSlots()
    this.#needsUpdate = true
  }

  findBone(name: string): Bone | null {
    const instance = this.#prepare()
    const index = instance?.data.bones.findIndex(bone => bone.name === name) ?? -1
    return index < 0 ? null : new Bone(instance!, index, this.#onPoseChanged)
  }

  findSlot(name: string): Slot | null {
    const instance = this.#prepare()
    const index = instance?.data.slotIndex(name) ?? -1
    return index < 0 ? null : new Slot(instance!, index, this.#onPoseChanged)
  }

  /** Makes a node follow a bone. The path has the names of the bones from the root: "root/chest/hand". */
  addSocket(bonePath: string, node: Node): void {
    this.#sockets.set(node, bonePath)
    this.#needsUpdate = true
  }

  removeSocket(node: Node): void {
    this.#sockets.delete(node)
  }

  /** The current pose for rendering. Until a file has been loaded, it is empty or that of the previous file. */
  pose(): Pose {
    const instance = this.#instance
    if (!instance) return emptyPose
    this.#moveBones(instance)
    instance.updateVertices(this.color)
    instance.white = this.white
    this.#isUnrendered = false
    return instance
  }

  /** A factor for the speed, in addition to `timeScale`. */
  protected get speedFactor(): number {
    return 1
  }

  /** Plays the first animation. Called each time the node becomes active, and when the file has been loaded. */
  protected begin(): void {
    if (this.defaultAnimation) this.setAnimation(0, this.defaultAnimation)
  }

  override onEnable(): void {
    // If the file isn't loaded yet, `#createInstance` calls `begin`.
    if (this.#instance && this.#prepare()) this.begin()
  }

  override update(dt: number): void {
    if (this.skeleton !== this.#path && !frame.hasTime) return
    const instance = this.#prepare()
    if (!instance) return
    const seconds = dt * this.timeScale * this.speedFactor
    if (seconds > 0) this.#advance(seconds)
    // Without rendering, bones aren't needed.
    if (!frame.draw || (!this.#needsUpdate && !this.#isUnrendered)) return
    if (!isInSight(this.node, instance.data.radius)) {
      this.#isUnrendered = true
      return
    }
    const hasChanged = this.#moveBones(instance)
    if (this.#sockets.size) this.#moveSockets(instance)
    if (hasChanged || this.#isUnrendered) this.changed()
  }

  #advance(seconds: number): void {
    const crossing = this.#fade < this.mix
    this.#fade += seconds
    if (crossing) this.#needsUpdate = true
    for (let i = 0; i < this.#tracks.length; i++) {
      const track = this.#tracks[i]
      if (!track || track.isStill) continue
      track.advance(seconds)
      this.#needsUpdate = true
    }
  }

  /** Starts the transition to another animation. A pose that was never rendered needs none. */
  #startTransition(): void {
    this.#fade = Number.POSITIVE_INFINITY
    if (this.mix && !this.#isUnrendered) {
      this.#instance!.savePose()
      this.#fade = 0
    }
    this.#needsUpdate = true
  }

  readonly #onPoseChanged = (): void => {
    this.#needsUpdate = true
  }

  /** Returns whether the skeleton looks different from before. */
  #moveBones(instance: SkeletonInstance): boolean {
    if (!this.#needsUpdate) return false
    this.#needsUpdate = false
    return instance.animate(this.#tracks, this.#fade < this.mix ? this.#fade / this.mix : 1)
  }

  #moveSockets(instance: SkeletonInstance): void {
    for (const [node, path] of this.#sockets) {
      const bone = instance.data.boneAt(path)
      if (!node.isValid) this.#sockets.delete(node)
      else if (bone >= 0) placeOnBone(node, this.node, instance.matrices, bone)
    }
  }

  #prepare(): SkeletonInstance | null {
    const { skeleton } = this
    if (skeleton === this.#path) return this.#instance
    this.#path = skeleton
    this.#instance = null
    this.#tracks.length = 0
    // The previous skeleton must be removed from the screen even if no other one is loaded.
    this.changed()
    if (skeleton)
      loadSkeleton(skeleton, asset => {
        if (this.#path === skeleton) this.#createInstance(asset)
      })
    return this.#instance
  }

  #createInstance(asset: SkeletonAsset): void {
    this.#instance = new SkeletonInstance(SkeletonData.of(asset))
    this.#needsUpdate = true
    this.#isUnrendered = true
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
