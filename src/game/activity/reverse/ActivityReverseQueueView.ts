import { ChapterType } from "../../../battle/enums"
import { BattleData } from "../../../battle/runner/BattleData"
import { ActivityType } from "../../../config/contract/activities"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { runIfOpen } from "../common/gate"
import { MonsterUse } from "./ActivityReverseMonsterInfoView"
import { MonsterLines } from "./MonsterLines"
import { ActivityReverseEvent, BONE, type Monster, PLACES } from "./ReverseDefine"
import { showPortrait } from "./showMonsterCard"

/** The seeds of fights begin at 1. */
const HIGHEST_SEED = 19_999

/** The line-up for a chapter's fight, above the list of all monsters. */
export class ActivityReverseQueueView extends BaseView {
  declare openArgs: [chapter: number]
  #monsters!: MonsterLines
  #purse!: ResItems
  /** The monster for which the player has to choose a place. 0 for none. */
  #chosen = 0

  override onInit(): void {
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    this.#monsters = new MonsterLines(this, {
      init: (card, monster) => this.#initCard(card, monster),
      show: (card, { id }) => {
        const cache = ISN("ActivityReverseDataCache")
        const place = cache.monsterEquipPos(id)
        need(card, "isSet").active = !!place
        need(card, "btnWear").active = cache.isOwned(id) && !place
      },
    })
    for (const place of places) {
      this.onClick(`line/place${place}`, () => this.#onPlace(place))
      this.onClick(`line/place${place}/btnRemove`, () => this.put(place, 0))
    }
    this.onClick("btnWearMask", () => this.selectWear(0))
    this.onClick("bottom/btnOneKeyWear", () => this.#wearBest())
    this.onClick("bottom/btnFight", () => {
      if (this.openArgs[0]) runIfOpen(ActivityType.Reverse, () => this.reqTowerDef(this.openArgs[0]))
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, this.#show)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#purse.update()
      this.#monsters.update()
    })
  }

  override onAfterOpen(): void {
    ISN("ActivityReverseDataCache").pending.clear()
    this.#purse.update()
    this.selectWear(0)
    this.#show()
  }

  /** Lets the player choose a place for a monster. 0 cancels the choice. */
  selectWear(monster: number): void {
    this.#chosen = monster
    this.need("btnWearMask").active = monster > 0
    this.need("txtChoose").active = monster > 0
    // A quick second tap on the filled place must not open the details of its monster.
    for (const place of places) quickTaps.setSubject(this.need(`line/place${place}`), monster > 0)
  }

  /** Puts a monster into the first free place. Without one, the player chooses a place. */
  wear(monster: number): void {
    const place = ISN("ActivityReverseDataCache").getEmptyPos(monster)
    if (place) this.put(place, monster)
    else this.selectWear(monster)
  }

  /** Monster 0 empties the place. */
  put(place: number, monster: number): void {
    ISN("ActivityReverseControl").send_24_113([{ k: place, v: monster }])
  }

  /** Starts the fight for a chapter. The fight's panel reads the line-up itself. */
  reqTowerDef(chapter: number): void {
    const data = new BattleData()
    data.chapterType = ChapterType.TowerDef
    data.chapterId = chapter
    data.seed = 1 + Math.floor(Math.random() * HIGHEST_SEED)
    ISN("FightControl").show(data)
  }

  #initCard(card: Node, monster: () => Monster): void {
    this.onClick(card, () => uiMgr.openView("ActivityReverseMonsterInfoView", monster().id, MonsterUse.LineUp))
    this.onClick(need(card, "btnWear"), () => this.wear(monster().id))
    this.onClick(need(card, "isSet/btnRemove"), () => {
      const place = ISN("ActivityReverseDataCache").monsterEquipPos(monster().id)
      if (place) this.put(place, 0)
    })
  }

  #onPlace(place: number): void {
    const monster = ISN("ActivityReverseDataCache").getInfo().equip_list.get(place)
    if (this.#chosen) {
      this.put(place, this.#chosen)
      this.selectWear(0)
    } else if (monster) uiMgr.openView("ActivityReverseMonsterInfoView", monster, MonsterUse.LineUp)
  }

  /** Puts the best owned monsters into the first places. */
  #wearBest(): void {
    const cache = ISN("ActivityReverseDataCache")
    const best = cache
      .getMonsterList()
      .slice(0, PLACES)
      .filter(({ id }) => cache.isOwned(id))
    ISN("ActivityReverseControl").send_24_113(best.map(({ id }, i) => ({ k: i + 1, v: id })))
  }

  #show(): void {
    const cache = ISN("ActivityReverseDataCache")
    this.#monsters.show()
    for (const place of places) {
      const node = this.need(`line/place${place}`)
      const monster = configReversion_war_chess.getDataByKey(cache.getInfo().equip_list.get(place) ?? 0)
      need(node, "monster").active = !!monster
      need(node, "btnRemove").active = !!monster
      need(node, "btnWear").active = !monster
      if (!monster) continue
      cache.pending.fill(place)
      showPortrait(this, need(node, "monster"), monster)
    }
  }
}

const places = Array.from({ length: PLACES }, (_, i) => i + 1)
