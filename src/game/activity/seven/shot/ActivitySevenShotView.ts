/*
 * Connects the shared `ShotField` with the tables, labels and messages of the trial. Opening the
 * view resets the attempt, loads bullet 1 and lays out the units of the chapter. From then on the
 * field calls back: `#refusal` can forbid a shot, `onShot` counts it, and `#onEnd` subtracts the
 * damage and sends the result once the attempt is decided. The result view opens when
 * `OnSevenChapterResult` arrives for this chapter.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ActivityState, ActivityType } from "../../../../config/contract/activities"
import { SlingUnit } from "../../../../config/contract/eventGames"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { owned } from "../../../shared/prices"
import { starsOf } from "../../common/chapters/starsOf"
import { runClock, timeLeftText } from "../../common/clock"
import { closeAtEnd } from "../../common/gate"
import { type Placed, ShotField } from "../../common/slingshot/ShotField"
import { shotsText } from "../../common/slingshot/shotsText"
import { ActivitySevenEventDefine } from "../SevenDefine"

/** One attempt at a chapter of the trial's slingshot. It is won if all targets fall within the allowed shots. */
export class ActivitySevenShotView extends BaseView {
  /**
   * `declare` gives the field a narrower type without creating it anew, which could overwrite the
   * value from the base class.
   */
  declare openArgs: [chapter: number]
  override fullScreen = true
  #field!: ShotField
  /**
   * The units of the chapter with the hit points they have left. `#onEnd` lowers `hp` in place.
   */
  #units: Placed[] = []
  /**
   * The row id of the loaded bullet. Price, damage and icon all follow from it.
   */
  #bullet = 1
  #shots = 0
  /** Whether the result has been sent to the server. */
  #isReported = false

  override onInit(): void {
    this.#field = new ShotField(this, {
      rest: 0.3,
      refusal: () => this.#refusal(),
      // The shot must be counted before `#onEnd` compares the number with the limit.
      onShot: () => {
        this.#shots++
        this.#showShots()
      },
      onEnd: hits => this.#onEnd(hits),
    })
    this.onClick("bottom/btnHelp", () => uiMgr.openView("ActivitySevenShotGuideView"))
    this.onClick("bottom/btnRules", () => ISN("ActivityDataCache").ShowSysTips(ActivityType.SevenGame))
    this.onClick("bottom/btnSwitch", () => {
      // `#onEnd` takes the damage from the current bullet, so a switch during the flight would
      // give the hits the damage of another bullet.
      if (!this.#field.refuseInFlight()) uiMgr.openView("ActivitySevenShotSwitchView", this.#bullet)
    })
  }

  override leave(): void {
    if (!this.#field.refuseInFlight()) confirm(GetLanguage(Texts.LeaveGame), () => this.close())
  }

  override registerUpdateHandler(): void {
    closeAtEnd(this, ActivityType.SevenGame, "ActivitySevenShotSwitchView")
    this.addEvent(ActivitySevenEventDefine.OnSevenShotSwitch, bullet => this.#load(bullet))
    this.addEvent(ActivitySevenEventDefine.OnSevenChapterResult, (result, chapter, step) => {
      if (chapter !== this.#chapter) return
      const star = starsOf(this.#stage?.star_step ?? [], step)
      // A lost attempt passes on neither steps nor stars.
      uiMgr.openView("ActivitySevenGameResultView", result ? { result, step, star } : { result })
    })
  }

  override onAfterOpen(): void {
    const activity = ISN("ActivityDataCache").GetActivityInfo(ActivityType.SevenGame)
    // Without an open activity or a row for the chapter there is nothing to play. The code below
    // can rely on both.
    if (activity?.state !== ActivityState.Open || !this.#stage) {
      this.close()
      return
    }
    // The counters are reset here as well as in their declarations, so that a view that is opened
    // again starts a new attempt.
    this.#shots = 0
    this.#isReported = false
    this.#load(1)
    this.#layOut()
    this.need("top/txtChapter", Label).text = textWith(Texts.RoundNumber, this.#chapter)
    runClock(this, () => timeLeftText(ActivityType.SevenGame), "top/time/txtTime")
    this.#showShots()
    const trial = ISN("ActivitySevenDataCache")
    // The guide opens by itself just until it is marked as opened. Later the help button shows it.
    if (trial.checkHasOpenGuide()) return
    uiMgr.openView("ActivitySevenShotGuideView")
    trial.setOpenGuide()
  }

  override onUpdate(dt: number): void {
    this.#field.update(dt)
  }

  override onBeforeClose(): void {
    this.#field.clear()
  }

  get #chapter(): number {
    return this.openArgs[0]
  }

  get #stage() {
    return configSeven_trial_stage.getDataByKey(this.#chapter)
  }

  #layOut(): void {
    const layout = configSeven_trial_stagetemplate.getDataByKey(this.#stage?.template[0]?.[0] ?? 0)
    // An entry whose unit has no row is left out. The others start with full hit points.
    this.#units = (layout?.arrange ?? []).flatMap(([id, unitId, at]) => {
      const unit = configSeven_trial_unit.getDataByKey(unitId)
      return unit ? [{ id, unit, at, hp: unit.enemy_hp, maxHp: unit.enemy_hp }] : []
    })
    this.#field.setLayout(this.#units)
  }

  #load(id: number): void {
    const bullet = configSeven_trial_bullet.getDataByKey(id)
    // An unknown id changes nothing, so the bullet, the field and the icon stay in step.
    if (!bullet) return
    this.#bullet = id
    this.#field.load(bullet)
    this.loadIcon(this.need("bottom/btnSwitch/imgIcon", Sprite), "autumn_shot", bullet.picture)
  }

  /** The player must own the price of the bullet, but doesn't pay it. Returns the text to show, or 0. */
  #refusal(): Texts | 0 {
    // A bullet without a price can be shot freely. With a price of 1, owning 0 refuses the shot
    // and owning 1 allows it.
    const [gtid = 0, num = 0] = configSeven_trial_bullet.getDataByKey(this.#bullet)?.item_cost ?? []
    return gtid && owned(gtid) < num ? Texts.YouHaveNothingLeftToShoot : 0
  }

  /**
   * `hits` has the number of hits by unit id. With a `demage_num` of 10, two hits take a unit from
   * 30 to 10, and `hp` may drop below 0. Units that weren't hit lose nothing.
   */
  #onEnd(hits: ReadonlyMap<number, number>): void {
    const { demage_num = 0 } = configSeven_trial_bullet.getDataByKey(this.#bullet) ?? {}
    for (const unit of this.#units) {
      unit.hp -= (hits.get(unit.id) ?? 0) * demage_num
      if (unit.unit.type === SlingUnit.Target) this.#field.setHp(unit.id, unit.hp)
    }
    // This looks at units of every type, so one that isn't a target also has to be at 0 or below.
    const isWon = this.#units.every(({ hp }) => hp <= 0)
    // The player can go on shooting until the reply arrives, but an attempt has only one result.
    if (this.#isReported || (!isWon && this.#shots < (this.#stage?.limit ?? 0))) return
    // Set before sending, so that shots that end later don't report again. With a limit of 5, a
    // fourth shot that leaves a unit standing sends nothing, and a fifth sends `result` 0 and
    // `step` 5.
    this.#isReported = true
    netManager.send("act.act_seven_trial_angry_bird_result_c2s", {
      result: Number(isWon),
      chapter_id: this.#chapter,
      step: this.#shots,
    })
  }

  #showShots(): void {
    const { limit = 0 } = this.#stage ?? {}
    // Shots fired while the reply is awaited can exceed the limit. With 6 shots of 5 the text
    // still shows 0 left.
    this.need("top/shots/txtShots", RichText).text = shotsText(Math.max(0, limit - this.#shots), limit)
  }
}
