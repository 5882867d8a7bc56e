import { FixMath } from "../../base/FixMath"
import { printLogErr } from "../../base/log"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import type { AssetPool } from "../pool/AssetPool"
import type { AssetChange } from "../pool/BaseAsset"
import { SlotEquip } from "./SlotEquip"
import { skeletonIn } from "./SpineAsset"
import { UIEffectAsset } from "./UIEffectAsset"
import { UIMountAsset } from "./UIMountAsset"
import { ViewAsset } from "./ViewAsset"

const SetMount = 512

/** The calling that unknown ones are shown as. */
const FIRST_JOB = 1001
/** How large models stand on screens, compared with fights. */
const SCREEN_SCALE = 0.66
/** What the light around a character plays, by the quality of its fate card. */
const auraAnimations: Record<number, string> = { 1: "lv", 2: "lan", 3: "zi", 4: "huang" }

/**
 * A character on a screen: a body with its hair, what it wears and carries, its wings, its mount and the light of its fate
 * card. All may be set before anything has loaded.
 */
export class UIUnitModelObj extends ViewAsset {
  protected readonly fullScale: number = SCREEN_SCALE
  /** Its row in the table UnitModel. */
  configModel: ReturnType<typeof configUnitModel.getDataByKey>
  /** `color` is the number of the hair's skin; the rest are ids of Appearance, and of Fate. */
  readonly skin = { color: 0, weapon: 0, ornaments: 0, face: 0, wing: 0, fate: 0 }
  #modelId = 0
  #isUndressed = false
  #mount = 0
  #body: Node | null = null
  /** A mount has one part before its rider, one behind, or both. */
  #upper: UIMountAsset | null = null
  #lower: UIMountAsset | null = null
  #aura: UIEffectAsset | null = null

  /** The body of a calling in a dress; without one, or in one that it doesn't have, its own. */
  static getModelId(job: number, dressId: number, gender = 1): number {
    const known = configJobs.getDataByKey(job)
    if (!known) printLogErr("不存在的job_id = ", job)
    const row = known ?? configJobs.getDataByKey(FIRST_JOB)!
    const dress = dressId > 0 ? row.fashion.find(([id]) => id === dressId) : undefined
    return dress?.[1][(gender || 1) - 1] ?? configUnit.getDataByKey(row.model)!.model
  }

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
    model.scale = 0.666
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

  /** 1 is the size at which screens are drawn. */
  override set scale(value: number) {
    super.scale = FixMath.round(this.fullScale * value)
  }

  /** 1 to the right, −1 to the left. */
  get direction(): number {
    return this.dir
  }

  set direction(value: number) {
    this.dir = value
  }

  /** 0: on foot. */
  get mount(): number {
    return this.#mount
  }

  set mount(id: number) {
    if (id === this.#mount) return
    this.#mount = id
    this.change(SetMount)
  }

  /** From its feet, or its mount's, to above its head. */
  get modelHeight(): number {
    const seat = this.#mount ? (configMount.getDataByKey(this.#mount)?.binds[0]?.[1] ?? 0) : 0
    return ((this.configModel?.bp_top[1] ?? 0) + seat) * this.scale
  }

  GetAnimator(): SpineSkeleton | null {
    return this.skeleton
  }

  /** Dresses it. An artifact, `shenqi`, is carried in place of the weapon. A new fate card shows with the next other change. */
  setSkin(color: number, weapon: number, ornaments: number, face: number, shenqi = 0, fate = 0, wing = 0): void {
    const { skin } = this
    const carried = shenqi > 0 ? shenqi : weapon
    const isSame =
      color === skin.color &&
      carried === skin.weapon &&
      ornaments === skin.ornaments &&
      face === skin.face &&
      wing === skin.wing
    if (isSame) return
    Object.assign(skin, { color, weapon: carried, ornaments, face, wing, fate })
    this.#isUndressed = true
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (!this.isDestroy) this.#dressDue()
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#isUndressed = false
    Object.assign(this.skin, { color: 0, weapon: 0, ornaments: 0, face: 0, fate: 0 })
    this.#mount = 0
    this.#freeMount()
    this.#aura?.free()
    this.#aura = null
    this.node?.get(SlotEquip)?.unload()
    // Not everybody who gets it next is dressed.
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
    // Nobody is seen in the clothes of the prefab.
    this.#dressDue()
    this.playDue()
  }

  /** Whoever rides leaves the running to the mount. */
  protected override play(skeleton: SpineSkeleton, name: string): void {
    const rides = this.#upper || this.#lower
    super.play(skeleton, rides && name === "run" ? "idle" : name)
    const motion = name === "run" ? "run" : "idle"
    if (this.#upper) this.#upper.aniName = `${motion}_1`
    if (this.#lower) this.#lower.aniName = `${motion}_2`
  }

  #dressDue(): void {
    const { skeleton, node } = this
    if (!this.#isUndressed || !node || !skeleton?.isReady) return
    this.#isUndressed = false
    this.#wearSkin(skeleton)
    const equip = node.get(SlotEquip) ?? node.add(SlotEquip)
    const { weapon, ornaments, face, wing } = this.skin
    equip.init(skeleton, this.configModel?.mountPos ?? 1)
    equip.loadEquip([weapon, ornaments, face, wing])
    this.#light(node)
  }

  #wearSkin(skeleton: SpineSkeleton): void {
    const { color, ornaments } = this.skin
    const own = this.configModel?.skin
    // Some hats leave no room for hair.
    const isBare = ConfigGlobal.hide_bowl_cut.includes(this.#modelId)
    const skins = isBare && ornaments > 0 ? [] : own && !isBare ? [String(color), own] : [String(color)]
    if (skeleton.setSkin(...skins)) return
    if (!isBare) printLogErr("缺少皮肤！！！", this.url)
    skeleton.setSlotsToSetupPose()
  }

  /** Shows the light of the fate card; without a card the old one stays. */
  #light(node: Node): void {
    const fate = this.skin.fate > 0 ? configFate.getDataByKey(this.skin.fate) : undefined
    const path = fate && configEffect.getDataByKey(fate.effect)?.path
    if (!fate || !path) return
    if (this.#aura?.url !== path) {
      this.#aura?.free()
      this.#aura = UIEffectAsset.alloc(path, node, -1)
      this.#aura.depth = 0
    }
    const animation = auraAnimations[fate.quality]
    if (animation) this.#aura!.aniName = animation
  }

  #loadMount(node: Node): void {
    this.#freeMount()
    this.replay()
    const type = this.#mount > 0 ? configMount.getDataByKey(this.#mount)?.type : 0
    const bindPos = this.configModel?.mountPos
    if (!type || !bindPos) return
    const above = type === 2 ? null : node.find("top")
    const below = type === 1 ? null : node.find("bottom")
    if (above) this.#upper = UIMountAsset.alloc(this.#mount, above, this.#body, bindPos)
    if (below) this.#lower = UIMountAsset.alloc(this.#mount, below, above ? null : this.#body, bindPos)
  }

  #freeMount(): void {
    this.#upper?.free()
    this.#lower?.free()
    this.#upper = this.#lower = null
  }
}
