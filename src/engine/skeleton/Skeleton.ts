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
  /** The path of its file. */
  skeleton: string
  /** What it wears and plays when its node wakes. */
  defaultSkin: string
  defaultAnimation: string
  /** Whether the default animation goes on for ever; also for whoever names none. */
  loop: boolean
  timeScale: number
  /** 0xRRGGBB, multiplied with all its pictures. */
  color: number
  /** Seconds in which one animation passes into the next. */
  mix: number
  /** Shown in white for the moment of a blow. */
  white: boolean
}

/** Told by the node. */
export const SkeletonEvent = {
  Passed: event<[skeleton: Skeleton, animation: string, name: string, values: EventValues]>("skeleton-event"),
  Ended: event<[skeleton: Skeleton, animation: string]>("animation-ended"),
}

const nothing: Pose = { version: 0, slots: [], vertices: new Float32Array(0) }

/**
 * Plays animations of bones and pictures. Time, ends and events go on without anybody looking; bones are moved only when a
 * camera sees them or a node hangs on them. What the file doesn't know is logged once and changes nothing.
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
  /** Nodes that hang on bones, by the bones' paths. */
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
  /** Seconds since the last change of animations; below `mix` both show. */
  #fade = Number.POSITIVE_INFINITY
  /** The bones are not where the tracks have them. */
  #isLate = true
  /** What is drawn is not how the bones lie. */
  #isUnseen = true

  /** Its file is there. */
  get isReady(): boolean {
    return !!this.#prepare()
  }

  /** What track 0 plays; "" for nothing. */
  get animation(): string {
    this.#prepare()
    return this.#tracks[0]?.animation.name ?? ""
  }

  /** Plays at once, also when it is playing already. False when there is no such animation: then all goes on as before. */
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

  /** Plays when what the track has been given so far has come to its end. */
  addAnimation(track: number, name: string, loop = this.loop): boolean {
    const playing = this.#tracks[track]
    if (!playing) return this.setAnimation(track, name, loop)
    const animation = this.#prepare()?.data.animation(name)
    if (animation) playing.add(animation, loop)
    return !!animation
  }

  /**
   * Wears one skin, or several together, and forgets what was put into its slots. False when one of them is missing: then
   * it stays as it was.
   */
  setSkin(...names: string[]): boolean {
    const body = this.#prepare()
    const skins = names.map(name => body?.data.skin(name))
    if (!body || !skins.every(skin => !!skin)) return false
    body.wear(skins)
    this.setSlotsToSetupPose()
    return true
  }

  /** Each slot shows what it shows by itself. */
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

  /** The node goes along with a bone, given by the names from the root down: "root/chest/hand". */
  addSocket(bonePath: string, node: Node): void {
    this.#riders.set(node, bonePath)
    this.#isLate = true
  }

  removeSocket(node: Node): void {
    this.#riders.delete(node)
  }

  /** What is to be drawn: nothing, or the figure before, until `update` has put it together. */
  pose(): Pose {
    const body = this.#body
    if (!body) return nothing
    this.#moveBones(body)
    body.draw(this.color)
    body.white = this.white
    this.#isUnseen = false
    return body
  }

  /** How fast its time goes, besides its own `timeScale`. */
  protected get clock(): number {
    return 1
  }

  /** Plays what it begins with: each time its node wakes, and when its file has come. */
  protected begin(): void {
    if (this.defaultAnimation) this.setAnimation(0, this.defaultAnimation)
  }

  override onEnable(): void {
    // One that is still to be put together begins by itself.
    if (this.#body && this.#prepare()) this.begin()
  }

  override update(dt: number): void {
    if (this.skeleton !== this.#path && !frame.hasTime) return
    const body = this.#prepare()
    if (!body) return
    const seconds = dt * this.timeScale * this.clock
    if (seconds > 0) this.#advance(seconds)
    // Without a picture nobody looks.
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

  /** Begins to pass from the present pose into another animation; what nobody saw needs no passing. */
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
    // What was drawn of the one before goes, also when no other comes.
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

/** Answers at once when the skeleton is made by rule. */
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
