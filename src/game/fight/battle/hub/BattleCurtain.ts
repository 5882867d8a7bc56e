import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ChapterType } from "../../../../battle/enums"
import { SkinType } from "../../../../config/contract/character"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { UIUnitModelObj } from "../../../../ui/model/UIUnitModelObj"
import { stageName } from "../../../../ui/text/stageName"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { BattleHubEvent } from "../BattleDefine"

/** Distance of each half from the middle when the curtain is closed. */
const SHUT = 496
/** Distance at which both halves are off the screen. */
const OPEN = 1000
const SECONDS = 0.26

/** A curtain of two halves that covers the field between two fights and announces bosses. */
export class BattleCurtain extends BaseSubView {
  #boss: UIUnitModelObj | null = null
  #isShut = false
  /** Whether a boss is announced, instead of the name of the next fight. */
  #isBoss = false

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.BATTLE_MASK_CLOSE, this.#shut)
    this.addEvent(BattleHubEvent.FIGHT_STARTED, this.#open)
  }

  override onBeforeClose(): void {
    this.#removeModel()
  }

  override onUpdate(dt: number): void {
    if (!this.#isShut) return
    this.need("card/rays").angle -= 30 * dt
    // The server may not have sent the next part yet.
    if (!this.#isBoss) this.need("card/band/txtTitle", Label).text = titleOfNext()
  }

  #shut(bossModelId: number): void {
    const paper = bossModelId ? "danger" : "violet"
    for (const half of ["left", "right"]) this.need(half, Sprite).picture = `kit/plain-2/${paper}`
    this.#isShut = true
    this.#slide(OPEN, SHUT, EasingMethod.QUAD_OUT)
    const card = this.need("card")
    card.active = true
    this.#isBoss = bossModelId > 0 && !previewedArtifact()
    if (this.#isBoss) this.need("card/band/txtTitle", Label).text = GetLanguage(Texts.Boss)
    this.need("card/band").y = bossModelId ? -52 : 40
    this.#removeModel()
    if (bossModelId > 0) this.#boss = createModel(bossModelId, this.need("card/model"))
    this.addTween(0, 1, 0.35, (_, value) => card.setScale(value))
      .easing(EasingMethod.BACK_OUT)
      .delay(0.1)
      .start()
    card.setScale(0)
  }

  #open(): void {
    if (!this.#isShut) return
    this.#isShut = false
    this.need("card").active = false
    this.#removeModel()
    this.#slide(SHUT, OPEN, EasingMethod.QUAD_IN)
  }

  #slide(from: number, to: number, easing: EasingMethod): void {
    const left = this.need("left")
    const right = this.need("right")
    left.active = right.active = true
    this.addTween(from, to, SECONDS, (_, value) => {
      left.setPosition(-value, 0)
      right.setPosition(value, 0)
    })
      .easing(easing)
      .call(() => {
        left.active = right.active = this.#isShut
      })
      .start()
  }

  #removeModel(): void {
    this.#boss?.free()
    this.#boss = null
  }
}

/** Creates the boss, or the player's hero with the artifact of a preview. */
function createModel(bossModelId: number, parent: Node): UIUnitModelObj {
  const artifact = previewedArtifact()
  const model = artifact ? createHero(parent, artifact) : UIUnitModelObj.allocModel(bossModelId, parent)
  if (!artifact) model.direction = -1
  model.scale = 3.2
  return model
}

function previewedArtifact(): number {
  return ISN("ArtifactDataCache").prviewId
}

function createHero(parent: Node, artifact: number): UIUnitModelObj {
  const role = ISN("RoleDataCache")
  const worn = (location: number) => ISN("EquipModel").getShowEquipCfgIdByLocation(location)
  const job = role.GetTypeUsedSkin(SkinType.Job) || role.GetJob()
  const hero = UIUnitModelObj.alloc(job, role.GetTypeUsedSkin(SkinType.Dress) ?? 0, role.GetGender(), parent)
  hero.setSkin(role.GetTypeUsedSkin(SkinType.Hair) ?? 0, worn(1), worn(2), worn(3), artifact)
  return hero
}

/** Returns the name of the next fight: the stage of the main chapter, or the mode. */
function titleOfNext(): string {
  const { chapterType, curChapterId } = chapterDataCache
  if (chapterType !== ChapterType.Main) return configChapter_type.getDataByKey(chapterType)?.name ?? ""
  const row = chapterDataCache.getChapterConfig(curChapterId)
  return row ? format("%s %s-%s", stageName(row.level), row.chapter, row.section) : ""
}
