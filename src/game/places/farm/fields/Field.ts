import type { FarmBuilding, FarmCrop, FarmLand } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import { CropState } from "../../../../config/contract/farm"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { quickTaps } from "../../../../engine/quickTaps"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { canSteal } from "../canSteal"
import type { Thief } from "./Thief"

/** A view that shows a farm. */
export interface ShownFarm extends BaseView {
  readonly isOther: boolean
  landOf(field: number): FarmLand | undefined
  buildingOf(building: number): FarmBuilding | undefined
  /** Requests the visited farm again. Call it when a countdown has ended. */
  requestAgain(): void
}

/** Parts of the names of animations, by the id of the crop and of the seed. */
const crops: Readonly<Record<number, string>> = { 6011: "baicai", 6012: "qiezi", 6013: "hulu" }
const seeds: Readonly<Record<number, string>> = { 101: "LV1", 102: "LV2", 103: "LV3" }
/** The texts that announce a sprouting crop. */
const titles: Readonly<Record<number, Texts>> = {
  6011: Texts.PaperCabbageSprouts,
  6012: Texts.InkAubergineSprouts,
  6013: Texts.LanternGourdSprouts,
}
/** Durations of the animations of a field in seconds. The field isn't redrawn meanwhile. */
export const animationSeconds = { fertilizing: 1, growthStep: 1.5, unlocking: 2.5 }
const BLOOM = 2
const GROWING_OUTLINE = 0x0f5222
const GATHERING_OUTLINE = 0xc35c01
const layers = ["seed", "bloom", "fruit"]
const actions = ["plant", "gather", "steal", "fetch"] as const

/** Whether the crop's state ends at `end_time`. */
export function isTimed({ state, end_time }: FarmCrop): boolean {
  return end_time > 0 && [CropState.GROWING, CropState.COLLECTING, CropState.STEALING].includes(state)
}

/** A field on the farm screen: the crop, its countdown, and an icon of the possible action. */
export class Field {
  /** The state that was drawn last. Undefined after another farm was opened: its first drawing isn't animated. */
  #state: CropState | undefined
  #step: number | undefined
  /** The role id of the thief's owner. */
  #thiefId = 0
  #isAnimating = false
  #timer = 0

  constructor(
    readonly farm: ShownFarm,
    readonly node: Node,
    readonly row: Row<"Farm_pos">,
    readonly thief: Thief,
  ) {}

  get #land(): FarmLand | undefined {
    return this.farm.landOf(this.row.id)
  }

  /** Call it before another farm is shown, and when the screen closes. */
  reset(): void {
    this.#state = undefined
    this.#step = undefined
    this.farm.removeTimer(this.#timer)
    this.#isAnimating = false
    this.thief.remove()
  }

  /** Tints the field for the time of day. Ripe crops keep their colours. */
  tint(colour: number): void {
    need(this.node, "plot/bed/imgLand", Sprite).color = colour
    for (const layer of ["seed", "bloom"]) need(this.node, `plot/bed/${layer}`, SpineSkeleton).color = colour
  }

  /** Plays an effect, and redraws the field when the effect is over. */
  playEffect(effect: string, seconds: number): void {
    this.farm.addUIEffect(`prefab/ui-effect/${effect}`, this.node, seconds)
    this.#drawAfter(seconds)
  }

  draw(): void {
    this.tick()
    const land = this.#land
    // The second of two quick taps must not act on the new state, for example plant after a harvest.
    for (const node of [this.node, this.thief.node]) quickTaps.setSubject(node, land?.crop?.state ?? 0)
    if (this.#isAnimating) return
    need(this.node, "lock").active = !land
    need(this.node, "lock/txtDesc", Label).text = this.row.desc
    this.farm.loadIcon(need(this.node, "plot/bed/imgLand", Sprite), "farm_main", `zy_img_tiandi${land ? "" : "02"}`)
    const crop = land?.crop
    if (!crop?.state) {
      // The end of the theft was missed, for example while the connection was lost.
      if (this.#state === CropState.STEALING) this.reset()
      this.#showActionIcon(land && !this.farm.isOther ? "plant" : undefined)
      for (const layer of layers) this.#play(layer)
      need(this.node, "plot/glow").active = false
      return
    }
    this.#showThief(crop)
    this.#showAction(crop)
    need(this.node, "plot/glow").active = crop.state === CropState.MATURE
    this.#showPlants(crop)
    this.#step = ISN("PlantModel").getCropShowByInfo(crop)?.step
    this.#state = crop.state
  }

  /** Updates the countdown and the growth. Runs once a second. */
  tick(): void {
    if (this.#isAnimating) return
    const crop = this.#land?.crop
    const time = need(this.node, "time")
    time.active = false
    // Ripe and harvested crops can still have an end time.
    if (!crop || !isTimed(crop)) return
    const { state, start_time, end_time, acc_time, cfg_id } = crop
    const left = end_time - TimeUtil.serverTime - acc_time
    if (left < 0) this.farm.requestAgain()
    if (state === CropState.STEALING) {
      this.thief.showTime(left, left / (end_time - acc_time - start_time))
      return
    }
    time.active = true
    const isGathering = state === CropState.COLLECTING
    need(time, "panel/growing").active = !isGathering
    need(time, "panel/gathering").active = isGathering
    need(time, "panel/bar/bar", Sprite).picture = `kit/bar-6/${isGathering ? "gold" : "go"}`
    const badge = need(time, "panel/badge", SpineSkeleton)
    const light = isGathering ? "chixu_huang" : "chixu_lv"
    if (badge.animation !== light) badge.setAnimation(0, light, true)
    need(time, "txtStatus", Label).outlineColor = isGathering ? GATHERING_OUTLINE : GROWING_OUTLINE
    const { step = 0, cropShow } = ISN("PlantModel").getCropShowByInfo(crop) ?? {}
    if (isGathering) this.#showTime(Texts.Gathering, left, left / (end_time - start_time))
    else if (step <= 0) {
      const [first = 0] = configFarm_greens.getDataByKey(cfg_id)?.transformation[0] ?? []
      const phase = ((end_time - start_time) * first) / WHOLE
      const until = phase + start_time - TimeUtil.serverTime - acc_time
      this.#showTime(Texts.Sprouting, until, until / phase)
    } else if (this.#state !== undefined && !this.#step) this.#sprout(crop, step)
    else this.#showTime(Texts.Growing, left, left / (end_time - start_time))
    if (this.#isAnimating || this.#step === step || isGathering) return
    if (cropShow && this.#state !== undefined && this.#step) this.#bloom(crop)
    this.#step = step
  }

  // Animated growth

  #sprout({ seed_id, cfg_id }: FarmCrop, step: number): void {
    const word = crops[cfg_id]
    audioMgr.playSound("zhuangyuan_faya")
    need(this.node, "time").active = false
    this.#play("seed", `Qx_tx_${seeds[seed_id]}_${word}_zhongzi_faya`, `Qx_tx_${word}_faya_chixu`)
    const title = titles[cfg_id]
    const showTitle = (node: Node | null) => {
      if (!node || !word || !title) return
      need(node, "Qx_tx_zhuangyuan_zimu", SpineSkeleton).setAnimation(0, word, false)
      need(node, "flyLabel", Label).text = GetLanguage_UI(title)
    }
    this.farm.addUIEffect(
      "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi",
      this.farm.node,
      animationSeconds.growthStep,
      undefined,
      1,
      ({ node }) => showTitle(node),
    )
    this.#step = step
    this.#drawAfter(animationSeconds.growthStep)
  }

  #bloom({ cfg_id }: FarmCrop): void {
    const word = crops[cfg_id]
    audioMgr.playSound("zhuangyuan_shengzhang")
    this.#play("seed")
    this.#play("bloom", `Qx_tx_${word}_faya_kaihua`, `Qx_tx_${word}_kaihua_chixu`)
    this.#drawAfter(animationSeconds.growthStep)
  }

  #drawAfter(seconds: number): void {
    this.#isAnimating = true
    this.farm.removeTimer(this.#timer)
    this.#timer = this.farm.after(seconds, () => {
      this.#isAnimating = false
      this.draw()
    })
  }

  // Display

  #showTime(status: Texts, left: number, share: number): void {
    need(this.node, "time/txtStatus", Label).text = GetLanguage(status)
    need(this.node, "time/panel/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
    need(this.node, "time/panel/bar", ProgressBar).progress = share
  }

  #showThief({ state, robber, robber_list }: FarmCrop): void {
    const isRobbed = state === CropState.STEALING
    if (isRobbed) this.#thiefId = robber?.id ?? 0
    if (isRobbed && this.#state !== state) this.thief.arrive()
    if (isRobbed || this.#state !== CropState.STEALING) return
    const end = robber_list.find(({ k }) => k === this.#thiefId)
    if (end) this.thief.leave(end.v === 1 ? "win" : "dead")
    else this.thief.remove()
  }

  #showAction(crop: FarmCrop): void {
    const { isOther } = this.farm
    if (crop.state === CropState.MATURE)
      this.#showActionIcon(isOther ? (canSteal(crop, false) ? "steal" : undefined) : "gather")
    else if (crop.state === CropState.WAIT_FETCH && !isOther) {
      const each = Number(configGoods.getDataByKey(crop.cfg_id)?.effect[1] ?? 0)
      this.#showActionIcon("fetch")
      need(this.node, "action/fetch/txtNum", Label).text = `x${each * crop.real_fruit_count}`
    } else this.#showActionIcon()
  }

  #showActionIcon(action?: (typeof actions)[number]): void {
    need(this.node, "action").active = !!action
    for (const each of actions) need(this.node, `action/${each}`).active = each === action
  }

  #showPlants(crop: FarmCrop): void {
    const word = crops[crop.cfg_id]
    const { cropShow, step = 0 } = ISN("PlantModel").getCropShowByInfo(crop) ?? {}
    const blooms = `Qx_tx_${word}_kaihua_chixu`
    const isGrowing = crop.state === CropState.GROWING
    const isRipe = !isGrowing && crop.state !== CropState.WAIT_FETCH
    const isInBloom = isGrowing && !!cropShow && step === BLOOM
    const sprout = cropShow ? `Qx_tx_${word}_faya_chixu` : `Qx_tx_${seeds[crop.seed_id]}_zhongzi_chixu`
    this.#play("seed", isGrowing && !isInBloom ? sprout : undefined)
    this.#play("bloom", isInBloom ? blooms : undefined)
    if (isRipe && this.#state === CropState.GROWING) {
      audioMgr.playSound("zhuangyuan_shengzhang")
      this.#play("fruit", `Qx_tx_${word}_kaihua_jieguo`, blooms)
    } else this.#play("fruit", isRipe ? blooms : undefined)
  }

  /** Plays `animation` once and then loops `next`. Without `next` it loops `animation`; "idle" shows an empty layer. */
  #play(layer: string, animation = "idle", next = ""): void {
    const skeleton = need(this.node, `plot/bed/${layer}`, SpineSkeleton)
    if (!next && skeleton.animation === animation) return
    skeleton.setAnimation(0, animation, !next)
    if (next) skeleton.addAnimation(0, next, true)
  }
}
