import type { FarmBuilding, FarmCrop, FarmLand } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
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
import { goodsName } from "../../../shared/goodsName"
import { canSteal } from "../canSteal"
import { CropState } from "../PlantDefine"
import type { Thief } from "./Thief"

/** The farm that a screen shows. */
export interface ShownFarm extends BaseView {
  readonly isOther: boolean
  landOf(field: number): FarmLand | undefined
  buildingOf(building: number): FarmBuilding | undefined
  /** A time has run out: the visited farm is asked for anew. */
  askAgain(): void
}

/** The words of crops and seeds in the names of their animations. */
const crops: Readonly<Record<number, string>> = { 6011: "baicai", 6012: "qiezi", 6013: "hulu" }
const seeds: Readonly<Record<number, string>> = { 101: "LV1", 102: "LV2", 103: "LV3" }
/** Seconds in which a field shows something and changes in no other way. */
export const [SPREADING, CHANGING, CLEARING] = [1, 1.5, 2.5]
const BLOOM = 2
const SHARE = 10_000
const layers = ["seed", "bloom", "fruit"]
const deeds = ["plant", "gather", "steal", "fetch"] as const

/** Whether something is on its way on a field, which shows in another state once its time is up. */
export function takesTime({ state, end_time }: FarmCrop): boolean {
  return end_time > 0 && [CropState.GROWING, CropState.COLLECTING, CropState.STEALING].includes(state)
}

/** One field: what grows on it, how long that still takes, and what can be done. */
export class Field {
  /** What was drawn last; nothing after another farm was opened, so that its first drawing isn't animated. */
  #state: CropState | undefined
  #step: number | undefined
  /** Whose thief is there. */
  #robber = 0
  #isBusy = false
  #rustling = 0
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

  /** Another farm is shown, or the screen is closing. */
  forget(): void {
    this.#state = undefined
    this.#step = undefined
    this.farm.removeTimer(this.#timer)
    this.#isBusy = false
    this.#rustle(false)
    this.thief.remove()
  }

  /** What the sky shines on it. Ripe things glow by themselves. */
  light(colour: number): void {
    need(this.node, "plot/bed/imgLand", Sprite).color = colour
    for (const layer of ["seed", "bloom"]) need(this.node, `plot/bed/${layer}`, SpineSkeleton).color = colour
  }

  /** Shows an effect on the field, and only then what has become of it. */
  show(effect: string, seconds: number): void {
    this.farm.addUIEffect(`prefab/ui-effect/${effect}`, this.node, seconds)
    this.#wait(seconds)
  }

  draw(): void {
    this.tick()
    const land = this.#land
    // A second tap on what was ripe sows nothing.
    for (const node of [this.node, this.thief.node]) quickTaps.setSubject(node, land?.crop?.state ?? 0)
    if (this.#isBusy) return
    need(this.node, "lock").active = !land
    need(this.node, "lock/txtDesc", Label).text = this.row.desc
    this.farm.loadIcon(need(this.node, "plot/bed/imgLand", Sprite), "farm_main", `zy_img_tiandi${land ? "" : "02"}`)
    const crop = land?.crop
    if (!crop?.state) {
      // The end of the theft was missed, for example while the connection was lost.
      if (this.#state === CropState.STEALING) this.forget()
      this.#offer(land && !this.farm.isOther ? "plant" : undefined)
      for (const layer of layers) this.#play(layer)
      this.#rustle(false)
      need(this.node, "plot/glow").active = false
      return
    }
    this.#showThief(crop)
    this.#showDeed(crop)
    this.#rustle(crop.state === CropState.COLLECTING)
    need(this.node, "plot/glow").active = crop.state === CropState.MATURE
    this.#showPlants(crop)
    this.#step = ISN("PlantModel").getCropShowByInfo(crop)?.step
    this.#state = crop.state
  }

  /** Once a second: what still takes its time, and what shows by itself. */
  tick(): void {
    if (this.#isBusy) return
    const crop = this.#land?.crop
    const time = need(this.node, "time")
    time.active = false
    // What is ripe or gathered may still tell when that was.
    if (!crop || !takesTime(crop)) return
    const { state, start_time, end_time, acc_time, cfg_id } = crop
    const left = end_time - TimeUtil.serverTime - acc_time
    if (left < 0) this.farm.askAgain()
    if (state === CropState.STEALING) {
      this.thief.showTime(left, left / (end_time - acc_time - start_time))
      return
    }
    time.active = true
    const isGathering = state === CropState.COLLECTING
    need(time, "panel/growing").active = !isGathering
    need(time, "panel/gathering").active = isGathering
    const { step = 0, cropShow } = ISN("PlantModel").getCropShowByInfo(crop) ?? {}
    if (isGathering) this.#showTime(Texts.Gathering, left, left / (end_time - start_time))
    else if (step <= 0) {
      const [first = 0] = configFarm_greens.getDataByKey(cfg_id)?.transformation[0] ?? []
      const phase = ((end_time - start_time) * first) / SHARE
      const until = phase + start_time - TimeUtil.serverTime - acc_time
      this.#showTime(Texts.Sprouting, until, until / phase)
    } else if (this.#state !== undefined && !this.#step) this.#sprout(crop, step)
    else this.#showTime(Texts.Growing, left, left / (end_time - start_time))
    if (this.#isBusy || this.#step === step || isGathering) return
    if (cropShow && this.#state !== undefined && this.#step) this.#bloom(crop)
    this.#step = step
  }

  // Growing before the player's eyes

  #sprout({ seed_id, cfg_id }: FarmCrop, step: number): void {
    const word = crops[cfg_id]
    audioMgr.playSound("zhuangyuan_faya")
    need(this.node, "time").active = false
    this.#play("seed", `Qx_tx_${seeds[seed_id]}_${word}_zhongzi_faya`, `Qx_tx_${word}_faya_chixu`)
    const name = goodsName(cfg_id)
    const sayName = (node: Node | null) => {
      const label = node?.find("flyLabel")?.get(Label)
      if (label) label.text = name
    }
    this.farm.addUIEffect(
      "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi",
      this.farm.node,
      CHANGING,
      undefined,
      1,
      ({ node }) => sayName(node),
    )
    this.#step = step
    this.#wait(CHANGING)
  }

  #bloom({ cfg_id }: FarmCrop): void {
    const word = crops[cfg_id]
    audioMgr.playSound("zhuangyuan_shengzhang")
    this.#play("seed")
    this.#play("bloom", `Qx_tx_${word}_faya_kaihua`, `Qx_tx_${word}_kaihua_chixu`)
    this.#wait(CHANGING)
  }

  #wait(seconds: number): void {
    this.#isBusy = true
    this.farm.removeTimer(this.#timer)
    this.#timer = this.farm.addTimer(seconds, 1, () => {
      this.#isBusy = false
      this.draw()
    })
  }

  // What it shows

  #showTime(status: number, left: number, share: number): void {
    need(this.node, "time/txtStatus", Label).text = GetLanguage(status)
    need(this.node, "time/panel/txtTime", Label).text = TimeUtil.formatTimeForSecond(Math.max(0, left))
    need(this.node, "time/panel/bar", ProgressBar).progress = Math.min(1, Math.max(0, share))
  }

  #showThief({ state, robber, robber_list }: FarmCrop): void {
    const isRobbed = state === CropState.STEALING
    if (isRobbed) this.#robber = robber?.id ?? 0
    if (isRobbed && this.#state !== state) this.thief.come()
    if (isRobbed || this.#state !== CropState.STEALING) return
    const end = robber_list.find(({ k }) => k === this.#robber)
    if (end) this.thief.leave(end.v === 1 ? "win" : "dead")
    else this.thief.remove()
  }

  #showDeed(crop: FarmCrop): void {
    const { isOther } = this.farm
    if (crop.state === CropState.MATURE) this.#offer(isOther ? (canSteal(crop, false) ? "steal" : undefined) : "gather")
    else if (crop.state === CropState.WAIT_FETCH && !isOther) {
      const each = Number(configGoods.getDataByKey(crop.cfg_id)?.effect[1] ?? 0)
      this.#offer("fetch")
      need(this.node, "action/fetch/txtNum", Label).text = `x${each * crop.real_fruit_count}`
    } else this.#offer()
  }

  #offer(deed?: (typeof deeds)[number]): void {
    need(this.node, "action").active = !!deed
    for (const each of deeds) need(this.node, `action/${each}`).active = each === deed
  }

  /** Leaves rustle while its owner gathers. */
  #rustle(on: boolean): void {
    if (on === !!this.#rustling) return
    if (on) this.#rustling = this.farm.addTimer(1, -1, () => audioMgr.playSound("zhuangyuan_shoucai"))
    else {
      this.farm.removeTimer(this.#rustling)
      this.#rustling = 0
    }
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

  /** Once, and then for ever what follows; without a name the layer is empty. What plays already goes on. */
  #play(layer: string, animation = "idle", next = ""): void {
    const skeleton = need(this.node, `plot/bed/${layer}`, SpineSkeleton)
    if (!next && skeleton.animation === animation) return
    skeleton.setAnimation(0, animation, !next)
    if (next) skeleton.addAnimation(0, next, true)
  }
}
