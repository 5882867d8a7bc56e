import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { ActivityType } from "../../../config/contract/activities"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Touch } from "../../../engine/input"
import { NodeEvent } from "../../../engine/Node"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { UIViewState } from "../../../ui/view/ViewDefine"
import { Figure } from "../../shared/widgets/Figure"
import { closeAtEnd } from "../common/gate"
import { Defence, type DefenceWatcher, type Enemy } from "./Defence"
import { EnemyFigures } from "./EnemyFigures"
import { ActivityFrogEvent, FrogGuide } from "./FrogDefine"
import { showHearts } from "./showHearts"

enum Warning {
  Boss = 1,
  Skill = 2,
}

/** A message over the field, at the start and at the end of a run. */
interface Message {
  readonly text: Texts
  readonly icon?: "imgTime" | "imgHeart"
}
const messages = {
  start: { text: Texts.HereTheyCome },
  won: { text: Texts.ThePondIsSafe, icon: "imgTime" },
  lost: { text: Texts.TheyGotThrough, icon: "imgHeart" },
  challengeOver: { text: Texts.WhatAStand, icon: "imgHeart" },
} satisfies Record<string, Message>
const MESSAGE_SECONDS = 3

/** Dialogs that pause the game until they close. */
const dialogs = ["ActivityFrogGameGuideView", "ActivityFrogGameConfirmView"] as const
/** Position of the hammer at the start, beside the frog. */
const HAMMER = { x: 112, y: -30 }
/** Seconds from the skill's swing to its hit. */
const SWING_SECONDS = 1.1
/** By hammer id. */
const strikeSounds = ["", "dadishu_chui1", "dadishu_chui2", "dadishu_chui3", "dadishu_chui1", "dadishu_chui2"]

/** The hammer game of the frog festival. The player taps enemies before they reach the frogs' pond. */
export class ActivityFrogGameView extends BaseView implements DefenceWatcher {
  override fullScreen = true
  override poolTime = 0
  readonly #data = ISN("ActivityFrogDataCache")
  #run!: Defence
  #enemies!: EnemyFigures
  #frog!: Figure
  #hammer!: SpineSkeleton
  #isUsingSkill = false
  /** Whether the end of the run has been handled. */
  #hasEnded = false

  override onInit(): void {
    this.#enemies = new EnemyFigures(this, this.need("field"))
    this.#frog = new Figure(this, this.need("field/frog"))
    this.#hammer = this.need("field/hammer/figure", SpineSkeleton)
    this.onClick("btnHelp", () => this.#pauseFor(() => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Hammer)))
    this.onClick("btnSkill", () => this.#useSkill())
    this.addComponentCallbackListener(this.need("field"), NodeEvent.TouchStart, (touch: Touch) => this.#strike(touch))
  }

  override leave(): void {
    this.#pauseFor(() => uiMgr.openView("ActivityFrogGameConfirmView"))
  }

  override registerUpdateHandler(): void {
    closeAtEnd(this, ActivityType.FrogGame, "ActivityFrogGameConfirmView")
    this.addEvent(ActivityFrogEvent.OnTangMoleGameContinue, () => {
      this.#run.isPaused = false
    })
    this.addEvent(ActivityFrogEvent.OnTangMoleAfterBoss, () => {
      this.#run.callBoss()
      this.#continue()
    })
    this.addEvent(ActivityFrogEvent.OnTangMoleAfterSkill, this.#landSkill)
  }

  override onAfterOpen(): void {
    const { curMoleLevelId, curMoleHammer, challengeLevelId, openLevelID } = this.#data
    const isChallenge = curMoleLevelId === challengeLevelId
    const rows = configMole_level.rows
    const stages = rows.filter(({ id }) => (isChallenge ? id >= challengeLevelId : id === curMoleLevelId))
    const enemies = configMole_level.getDataByKey(isChallenge ? openLevelID : curMoleLevelId)?.monster_id ?? []
    const hammer = configMole_hammer.getDataByKey(curMoleHammer)!
    this.#isUsingSkill = false
    this.#hasEnded = false
    this.#run = new Defence({ stages, enemies, hammer, field: configMole_main.getDataByKey(1)! }, this)
    this.#frog.show("beast_frog", 1.25)
    this.#hammer.setSkin(hammer.anim)
    this.need("field/hammer").setPosition(HAMMER.x, HAMMER.y)
    this.need("top/txtTitle", Label).text = isChallenge
      ? GetLanguage(Texts.EndlessChallenge)
      : textWith(Texts.RoundNumber, GetLanguage(Texts.FirstNumber - 1 + curMoleLevelId))
    this.need("top/time").active = !isChallenge
    this.need("about").active = isChallenge
    this.need("about/txtAbout", Label).text = GetLanguage(Texts.FrogGameNeverEnds)
    this.#show()
    this.#announce(messages.start, () => this.#continue())
  }

  override onBeforeClose(): void {
    this.#enemies.clear()
  }

  override onUpdate(dt: number): void {
    this.#run.update(dt)
    this.#enemies.update()
    this.#showTime()
    if (this.#run.isOver && !this.#hasEnded) this.#end()
  }

  onEnemy(enemy: Enemy): void {
    this.#enemies.add(enemy)
  }

  onChange(enemy: Enemy, isHit: boolean): void {
    this.#enemies.change(enemy, isHit)
  }

  onGone(enemy: Enemy): void {
    this.#enemies.remove(enemy)
  }

  onHeartsLost(): void {
    this.#frog.play("hit")
    this.#show()
  }

  onKill(): void {
    this.#show()
  }

  isLoaded(enemy: Enemy): boolean {
    return this.#enemies.isLoaded(enemy)
  }

  onBossNear(): void {
    uiMgr.openView("ActivityFrogGameMaskView", Warning.Boss)
  }

  /** Whether a dialog is open or loading, and above the game. The game covers a dialog that was opened before it. */
  #isBelow(name: (typeof dialogs)[number]): boolean {
    const dialog = uiMgr.getView(name)
    return !!dialog && dialog.state !== UIViewState.Close && dialog.sortIdx > this.sortIdx
  }

  /** Pauses the game and opens a view. The game continues when that view closes. */
  #pauseFor(open: () => void): void {
    this.#run.isPaused = true
    open()
  }

  /** Continues the game. Below a dialog, it stays paused until the dialog closes. */
  #continue(): void {
    this.#run.isPaused = dialogs.some(name => this.#isBelow(name))
  }

  #strike(touch: Touch): void {
    if (this.#isUsingSkill || this.#run.isPaused || this.#run.isOver) return
    const { x, y } = touch.in(this.need("field"))
    if (!this.#run.strike(x, y)) return
    this.need("field/hammer").setPosition(x, y)
    this.#swing("skill1")
    audioMgr.playSound(strikeSounds[this.#data.curMoleHammer] ?? "")
  }

  #swing(animation: string): void {
    this.#hammer.setAnimation(0, animation, false)
    this.#hammer.addAnimation(0, "idle", true)
  }

  #useSkill(): void {
    const { energy, energyNeeded, isPaused, isOver } = this.#run
    if (energy < energyNeeded) tip(Texts.HitSomeMoreFirst)
    else if (!this.#isUsingSkill && !isPaused && !isOver) {
      this.#isUsingSkill = true
      this.#pauseFor(() => uiMgr.openView("ActivityFrogGameMaskView", Warning.Skill))
    }
  }

  #landSkill(): void {
    this.#swing("skill2")
    this.after(SWING_SECONDS, () => {
      audioMgr.playSound("skill_dadihuichun")
      this.addUIEffect("prefab/ui-effect/Qx_tx_zhadan", this.need("field/hammer"), 1.5, { x: 0, y: 0 }, 5)
      this.#run.strikeAll()
      this.#continue()
      this.#isUsingSkill = false
      this.#show()
    })
  }

  #end(): void {
    const { hearts, score, kills, skills, isChallenge } = this.#run
    const level = isChallenge ? this.#data.challengeLevelId : this.#data.curMoleLevelId
    this.#hasEnded = true
    const { guard_point: maxHearts, hp_score: heartScore } = this.#run.stage
    this.#data.lastRun = { level, isWon: hearts > 0, score, hearts, maxHearts, heartScore, kills, skills }
    this.#announce(hearts ? messages.won : isChallenge ? messages.challengeOver : messages.lost, () =>
      uiMgr.openView("ActivityFrogGameResultView"),
    )
  }

  #announce({ text, icon }: Message, then: () => void): void {
    this.need("call").active = true
    for (const name of ["imgTime", "imgHeart"]) this.need(`call/line/${name}`).active = name === icon
    this.need("call/line/txtCall", Label).text = GetLanguage(text)
    this.after(MESSAGE_SECONDS, () => {
      this.need("call").active = false
      then()
    })
  }

  #show(): void {
    const { hearts, energy, energyNeeded, score } = this.#run
    showHearts(this.need("top/hearts"), this.#run.stage.guard_point, hearts)
    this.need("top/txtScore", Label).text = String(FixMath.round(score))
    this.need("energy", ProgressBar).progress = energy / energyNeeded
    this.need("btnSkill", Sprite).grey = energy < energyNeeded
    this.need("btnSkill/ready").active = energy >= energyNeeded
  }

  /** Shows the whole time in digits, and the remaining time in words. */
  #showTime(): void {
    const left = Math.ceil(this.#run.secondsLeft)
    this.need("top/time/txtTime", Label).text =
      left === this.#run.stage.time ? TimeUtil.formatTimeForSecond(left) : TimeUtil.formatTimeStringForSecond(left)
  }
}
