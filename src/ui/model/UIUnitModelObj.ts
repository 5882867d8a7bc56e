import { FixMath } from "../../base/FixMath"
import { printLogErr } from "../../base/log"
import { update } from "../../base/update"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { BARE_HEAD } from "../../config/contract/equipment"
import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import type { AssetPool } from "../pool/AssetPool"
import type { AssetChange } from "../pool/BaseAsset"
import { SlotEquip } from "./SlotEquip"
import { skeletonIn } from "./SpineAsset"
import { UIEffectAsset } from "./UIEffectAsset"
import { UIMountAsset } from "./UIMountAsset"
import { ViewAsset } from "./ViewAsset"

/** An `AssetChange` flag: another mount has been set. */
const SetMount = 512

/** The job that is shown for unknown jobs. */
const DEFAULT_JOB = 1001
/** The factor by which models on screens are smaller than in fights. */
const SCREEN_SCALE = 0.66
/** The `scale` of new models. */
const INITIAL_SCALE = 0.666
/** The animation of a character's aura, by the quality of its fate card. */
const auraAnimations: Record<number, string> = { 1: "lv", 2: "lan", 3: "zi", 4: "huang" }

/**
 * A character on a screen: body, hair, equipment, wings, mount, and the aura of its fate card. All properties can be
 * set before the model has loaded.
 */
export class UIUnitModelObj extends ViewAsset {
  protected readonly fullScale: number = SCREEN_SCALE
  /** The model's row of the table `UnitModel`. */
  configModel: ReturnType<typeof configUnitModel.getDataByKey>
  /**
   * `color` is the hair colour: the name of the skeleton's skin. `fate` is an id of the table `Fate`. The others are ids
   * of the table `Appearance`.
   */
  readonly skin = { color: 0, weapon: 0, ornaments: 0, face: 0, wing: 0, fate: 0 }
  #modelId = 0
  #isSkinPending = false
  #mount = 0
  #body: Node | null = null
  /** The parts of the mount in front of and behind the rider. A mount has one or both. */
  #front: UIMountAsset | null = null
  #back: UIMountAsset | null = null
  #aura: UIEffectAsset | null = null

  /** Returns the model of a job in a dress. If the job doesn't have the dress, returns the job's default model. */
  static getModelId(job: number, dressId: number, gender = 1): number {
    const known = configJobs.getDataByKey(job)
    if (!known) printLogErr("不存在的job_id = ", job)
    const row = known ?? configJobs.getDataByKey(DEFAULT_JOB)!
    const dress = dressId > 0 ? row.fashion.find(([id]) => id === dressId) : undefined
    return dress?.[1][(gender || 1) - 1] ?? configUnit.getDataByKey(row.model)!.model
  }

  /** `life` is in seconds; −1 is unlimited. */
  static alloc(job: number, dressId: number, gender: number | undefined, parent: Node, life = -1): UIUnitModelObj {
    return UIUnitModelObj.allocModel(UIUnitModelObj.getModelId(job, dressId, gender), parent, life)
  }

  static allocModel<T extends UIUnitModelObj = UIUnitModelObj>(
    modelId: number,
    parent: Node,
    life = -1,
    pool = uiUnitModelPool as AssetPool<T>,
  ): T {
    const row = configUnitModel.getDataByKey(modelId)
    if (!row) printLogErr("there is no model", modelId)
    const model = pool.alloc(row?.path ?? "", row?.maxNum, row?.maxTime || undefined)
    model.configModel = row
    model.#modelId = modelId
    model.life = life
    model.parent = parent
    model.scale = INITIAL_SCALE
    model.direction = 1
    model.position = { x: 0, y: 0 }
    model.aniName = "idle"
    model.loadSync()
    return model
  }

  static free(model: UIUnitModelObj): void {
    model.free()
  }

  override get scale(): number {
    return super.scale
  }

  /** 1 is the normal size on screens. The getter returns the scale of the node. */
  override set scale(value: number) {
    super.scale = FixMath.round(this.fullScale * value)
  }

  /** 1 faces right, −1 left. */
  get direction(): number {
    return this.dir
  }

  set direction(value: number) {
    this.dir = value
  }

  /** The id of the mount; 0 for none. */
  get mount(): number {
    return this.#mount
  }

  set mount(id: number) {
    if (id === this.#mount) return
    this.#mount = id
    this.change(SetMount)
  }

  /** The height from the ground to above the character's head, including the mount. */
  get modelHeight(): number {
    const seat = this.#mount ? (configMount.getDataByKey(this.#mount)?.binds[0]?.[1] ?? 0) : 0
    return ((this.configModel?.bp_top[1] ?? 0) + seat) * this.scale
  }

  GetAnimator(): SpineSkeleton | null {
    return this.skeleton
  }

  /** Sets the appearance. An artifact (`shenqi`) replaces the weapon. A change of `fate` alone has no effect. */
  setSkin(color: number, weapon: number, ornaments: number, face: number, shenqi = 0, fate = 0, wing = 0): void {
    const { skin } = this
    const weaponId = shenqi > 0 ? shenqi : weapon
    const isSame =
      color === skin.color &&
      weaponId === skin.weapon &&
      ornaments === skin.ornaments &&
      face === skin.face &&
      wing === skin.wing
    if (isSame) return
    update(skin, { color, weapon: weaponId, ornaments, face, wing, fate })
    this.#isSkinPending = true
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (!this.isDestroy) this.#applySkin()
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#isSkinPending = false
    update(this.skin, { color: 0, weapon: 0, ornaments: 0, face: 0, wing: 0, fate: 0 })
    this.#mount = 0
    this.#freeMount()
    this.#aura?.free()
    this.#aura = null
    this.node?.get(SlotEquip)?.unload()
    // Models without equipment, such as monsters, never call `setSkin`.
    this.skeleton?.setSkin(...this.skeleton.defaultSkin.split(" ").filter(Boolean))
  }

  protected override onLoadComplete(node: Node): void {
    super.onLoadComplete(node)
    this.#body = node.find("model")
    if (this.#body) this.skeleton = skeletonIn(this.#body)
  }

  protected override onApply(node: Node, changes: AssetChange): void {
    super.onApply(node, changes)
    if (changes & SetMount) this.#loadMount(node)
    // Apply the appearance at once, so that the prefab's own skin is never visible.
    this.#applySkin()
    this.playPending()
  }

  /** Riders stay idle while their mount runs. */
  protected override play(skeleton: SpineSkeleton, name: string): void {
    const isRiding = this.#front || this.#back
    super.play(skeleton, isRiding && name === "run" ? "idle" : name)
    const motion = name === "run" ? "run" : "idle"
    if (this.#front) this.#front.aniName = `${motion}_1`
    if (this.#back) this.#back.aniName = `${motion}_2`
  }

  #applySkin(): void {
    const { skeleton, node } = this
    if (!this.#isSkinPending || !node || !skeleton?.isReady) return
    this.#isSkinPending = false
    this.#setHair(skeleton)
    const equip = node.get(SlotEquip) ?? node.add(SlotEquip)
    const { weapon, ornaments, face, wing } = this.skin
    equip.init(skeleton, this.configModel?.mountPos ?? 1)
    equip.loadEquip([weapon, ornaments, face, wing])
    this.#updateAura(node)
  }

  #setHair(skeleton: SpineSkeleton): void {
    const { color, ornaments } = this.skin
    const extraSkin = this.configModel?.skin
    // Some models have no hair under a hat.
    const hidesHair = ConfigGlobal.hide_bowl_cut.includes(this.#modelId)
    const hasHat = ornaments > 0 && ornaments !== BARE_HEAD
    const skins = hidesHair && hasHat ? [] : extraSkin && !hidesHair ? [String(color), extraSkin] : [String(color)]
    if (skeleton.setSkin(...skins)) return
    if (!hidesHair) printLogErr("缺少皮肤！！！", this.url)
    skeleton.setSlotsToSetupPose()
  }

  /** Shows the aura of the fate card. Without a card, the previous aura stays. */
  #updateAura(node: Node): void {
    const fate = this.skin.fate > 0 ? configFate.getDataByKey(this.skin.fate) : undefined
    const effect = fate && configEffect.getDataByKey(fate.effect)
    if (!fate || !effect) return
    if (this.#aura?.url !== effect.path) {
      this.#aura?.free()
      this.#aura = UIEffectAsset.alloc(effect.path, node, effect.max_time)
      this.#aura.depth = 0
      this.#aura.onFreed = () => {
        this.#aura = null
      }
    }
    const animation = auraAnimations[fate.quality]
    if (animation) this.#aura.aniName = animation
  }

  #loadMount(node: Node): void {
    this.#freeMount()
    this.replay()
    const type = this.#mount > 0 ? configMount.getDataByKey(this.#mount)?.type : 0
    const bindPos = this.configModel?.mountPos
    if (!type || !bindPos) return
    const frontPlace = type === 2 ? null : node.find("top")
    const backPlace = type === 1 ? null : node.find("bottom")
    if (frontPlace) this.#front = UIMountAsset.alloc(this.#mount, frontPlace, this.#body, bindPos)
    if (backPlace) this.#back = UIMountAsset.alloc(this.#mount, backPlace, frontPlace ? null : this.#body, bindPos)
  }

  #freeMount(): void {
    this.#front?.free()
    this.#back?.free()
    this.#front = this.#back = null
  }
}
