import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { format } from "../../../base/format"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Touch } from "../../../engine/input"
import { NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { Figure } from "../../shared/widgets/Figure"
import { ActivityFrogDataCache } from "./ActivityFrogDataCache"
import { Defence, type DefenceWatcher, type Enemy } from "./Defence"
import { EnemyFigures } from "./EnemyFigures"
import { ActivityFrogEvent } from "./FrogDefine"
import { showHearts } from "./showHearts"

const GUIDE = 1
enum Warning {
  Boss = 1,
  Skill = 2,
}
/** What is called out at the start, and at each kind of end. */
const calls = {
  start: Texts.HereTheyCome,
  time: Texts.ThePondIsSafe,
  hearts: Texts.TheyGotThrough,
  challenge: Texts.WhatAStand,
}
const CALL_SECONDS = 3
/** Play goes on as they close. */
const dialogs = ["ActivityFrogGameGuideView", "ActivityFrogGameConfirmView"]
/** From the great blow's swing to where it lands. */
const SWING_SECONDS = 1.1
const strikeSounds = ["", "dadishu_chui1", "dadishu_chui2", "dadishu_chui3", "dadishu_chui1", "dadishu_chui2"]

/** The hammer game: whoever makes for the frogs' pond is struck down with a tap. */
export class ActivityFrogGameView extends BaseView implements DefenceWatcher {
  override fullScreen = true
  override poolTime = 0
  readonly #data = IS(ActivityFrogDataCache)
  #run!: Defence
  #enemies!: EnemyFigures
  #frog!: Figure
  #hammer!: Figure
  #isUsingSkill = false
  #isJudged = false

  override onInit(): void {
    this.#enemies = new EnemyFigures(this, this.need("field"))
    this.#frog = new Figure(this, this.need("field/frog"))
    this.#hammer = new Figure(this, this.need("field/hammer"), "prefab/ui-effect")
    this.onClick("btnHelp", () => this.#rest(() => uiMgr.openView("ActivityFrogGameGuideView", GUIDE)))
    this.onClick("btnSkill", () => this.#useSkill())
    this.addComponentCallbackListener(this.need("field"), NodeEvent.TouchStart, (touch: Touch) => this.#strike(touch))
  }

  override leave(): void {
    this.#rest(() => uiMgr.openView("ActivityFrogGameConfirmView"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnTangMoleGameContinue, () => {
      this.#run.isPaused = this.#isJudged
    })
    this.addEvent(ActivityFrogEvent.OnTangMoleAfterBoss, () => this.#run.callBoss())
    this.addEvent(ActivityFrogEvent.OnTangMoleAfterSkill, () => this.#landSkill())
  }

  override onAfterOpen(): void {
    const { curMoleLevelId, curMoleHammer, challengeLevelId, openLevelID } = this.#data
    const isChallenge = curMoleLevelId === challengeLevelId
    const rows = configMole_level.getDatas() ?? []
    const stages = rows.filter(({ id }) => (isChallenge ? id >= challengeLevelId : id === curMoleLevelId))
    const enemies = configMole_level.getDataByKey(isChallenge ? openLevelID : curMoleLevelId)?.monster_id ?? []
    const hammer = configMole_hammer.getDataByKey(curMoleHammer)!
    this.#isUsingSkill = false
    this.#isJudged = false
    this.#run = new Defence({ stages, enemies, hammer, field: configMole_main.getDataByKey(1)! }, this)
    this.#frog.show("beast_frog", 1.25)
    this.#hammer.show(hammer.anim, 0.9)
    this.need("field/hammer").active = false
    this.need("top/txtTitle", Label).text = isChallenge
      ? GetLanguage(Texts.EndlessChallenge)
      : format(GetLanguage(Texts.RoundNumber), curMoleLevelId)
    this.need("top/time").active = !isChallenge
    this.need("about").active = isChallenge
    this.need("about/txtAbout", Label).text = GetLanguage(Texts.FrogGameNeverEnds)
    this.#show()
    this.#call(calls.start, () => {
      // Whoever still reads or thinks about leaving begins afterwards.
      this.#run.isPaused = dialogs.some(dialog => !!uiMgr.findOpenView(dialog))
    })
  }

  override onBeforeClose(): void {
    this.#enemies.clear()
  }

  override onUpdate(dt: number): void {
    this.#run.update(dt)
    this.#enemies.update()
    this.need("top/time/txtTime", Label).text = TimeUtil.formatTimeToMS(Math.ceil(this.#run.secondsLeft))
    if (this.#run.isOver && !this.#isJudged) this.#judge()
  }

  onEnemy(enemy: Enemy): void {
    this.#enemies.add(enemy)
  }

  onChange(enemy: Enemy): void {
    this.#enemies.change(enemy)
  }

  onGone(enemy: Enemy): void {
    this.#enemies.remove(enemy)
  }

  onHeartsLost(): void {
    this.#frog.play("hit")
    audioMgr.playSound("dadishu_shoushang")
    this.#show()
  }

  onKill(): void {
    this.#show()
  }

  onBossNear(): void {
    uiMgr.openView("ActivityFrogGameMaskView", Warning.Boss)
  }

  /** Play goes on when the dialog closes. */
  #rest(open: () => void): void {
    this.#run.isPaused = true
    open()
  }

  #strike(touch: Touch): void {
    if (this.#isUsingSkill || this.#run.isPaused || this.#run.isOver) return
    const { x, y } = touch.in(this.need("field"))
    if (!this.#run.strike(x, y)) return
    this.#swing("skill1", x, y)
    audioMgr.playSound(strikeSounds[this.#data.curMoleHammer] ?? "")
  }

  #swing(animation: string, x: number, y: number): void {
    const hammer = this.need("field/hammer")
    hammer.active = true
    hammer.setPosition(x, y)
    this.#hammer.play(animation)
  }

  #useSkill(): void {
    const { energy, energyNeeded, isPaused, isOver } = this.#run
    if (energy < energyNeeded) tip(Texts.HitSomeMoreFirst)
    else if (!this.#isUsingSkill && !isPaused && !isOver) {
      this.#isUsingSkill = true
      this.#rest(() => uiMgr.openView("ActivityFrogGameMaskView", Warning.Skill))
    }
  }

  #landSkill(): void {
    this.#swing("skill2", 0, 60)
    this.addTimer(SWING_SECONDS, 1, () => {
      audioMgr.playSound("skill_dadihuichun")
      this.addUIEffect("prefab/ui-effect/Qx_tx_zhadan", this.need("field"), 1, { x: 0, y: 0 }, 5)
      this.#run.strikeAll()
      this.#isUsingSkill = false
      this.#show()
    })
  }

  #judge(): void {
    const { hearts, score, kills, skills, isChallenge } = this.#run
    const level = isChallenge ? this.#data.challengeLevelId : this.#data.curMoleLevelId
    this.#isJudged = true
    const { guard_point: mostHearts, hp_score: heartScore } = this.#run.stage
    this.#data.lastRun = { level, isWon: hearts > 0, score, hearts, mostHearts, heartScore, kills, skills }
    this.#call(hearts ? calls.time : isChallenge ? calls.challenge : calls.hearts, () =>
      uiMgr.openView("ActivityFrogGameResultView"),
    )
  }

  #call(text: Texts, then: () => void): void {
    this.need("call").active = true
    this.need("call/txtCall", Label).text = GetLanguage(text)
    this.addTimer(CALL_SECONDS, 1, () => {
      this.need("call").active = false
      then()
    })
  }

  #show(): void {
    const { hearts, energy, energyNeeded, score } = this.#run
    showHearts(this.need("top/hearts"), this.#run.stage.guard_point, hearts)
    this.need("top/txtScore", Label).text = String(FixMath.round(score))
    this.need("energy", ProgressBar).progress = Math.min(1, energy / energyNeeded)
    this.need("btnSkill/ready").active = energy >= energyNeeded
  }
}
