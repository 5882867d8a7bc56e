import { ChapterType } from "../../../battle/enums"
import { BattleData } from "../../../battle/runner/BattleData"
import { ScrollView } from "../../../engine/components/ScrollView"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { BeastUse } from "./ActivityReverseMonsterInfoView"
import { ActivityReverseEvent, type Beast, BONE, PLACES } from "./ReverseDefine"
import { showBeast, showPortrait } from "./showBeast"

/** Random seeds of fights are from 1 up to, but without, this. */
const SEEDS = 20_000

class BeastItem extends ListItem<Beast, ActivityReverseQueueView> {
  override onInit(): void {
    this.onClick("", () => uiMgr.openView("ActivityReverseMonsterInfoView", this.data.id, BeastUse.LineUp))
    this.onClick("btnWear", () => this.view.wear(this.data.id))
    this.onClick("isSet/btnRemove", () => {
      const place = ISN("ActivityReverseDataCache").monsterEquipPos(this.data.id)
      if (place) this.view.put(place, 0)
    })
  }

  override onRender(beast: Beast): void {
    const war = ISN("ActivityReverseDataCache")
    const place = war.monsterEquipPos(beast.id)
    showBeast(this.view, this.node, beast)
    this.need("isSet").active = !!place
    this.need("btnWear").active = war.isOwned(beast.id) && !place
  }
}

/** Who fights: ten places, and all beasts to choose from. From here the fight for a chapter begins. */
export class ActivityReverseQueueView extends BaseView {
  declare openArgs: [chapter: number]
  #list!: UIList<BeastItem>
  #purse!: ResItems
  /** Waits for a place that it takes from another; 0: none. */
  #chosen = 0

  override onInit(): void {
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    this.#list = this.addUIList(this.need("scroll", ScrollView), BeastItem)
    for (const place of places) {
      this.onClick(`line/place${place}`, () => this.#onPlace(place))
      this.onClick(`line/place${place}/btnRemove`, () => this.put(place, 0))
    }
    this.onClick("btnWearMask", () => this.selectWear(0))
    this.onClick("bottom/btnOneKeyWear", () => this.#wearBest())
    this.onClick("bottom/btnFight", () => this.openArgs[0] && this.reqTowerDef(this.openArgs[0]))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, () => this.#show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#purse.update()
      this.#list.updateAll()
    })
  }

  override onAfterOpen(): void {
    ISN("ActivityReverseDataCache").ahead.clear()
    this.#purse.update()
    this.selectWear(0)
    this.#show()
  }

  /** The next tap on a place puts this beast there; 0 cancels the choice. */
  selectWear(monster: number): void {
    this.#chosen = monster
    this.need("btnWearMask").active = monster > 0
    this.need("txtChoose").active = monster > 0
    // A quick second tap on the filled place must not open the details of its monster.
    for (const place of places) quickTaps.setSubject(this.need(`line/place${place}`), monster > 0)
  }

  wear(monster: number): void {
    const place = ISN("ActivityReverseDataCache").getEmptyPos(monster)
    if (place) this.put(place, monster)
    else this.selectWear(monster)
  }

  put(place: number, monster: number): void {
    ISN("ActivityReverseControl").send_24_113([{ k: place, v: monster }])
  }

  /** The fight takes the chapter alone; its panel reads the line-up when it begins. */
  reqTowerDef(chapter: number): void {
    const data = new BattleData()
    data.chapterType = ChapterType.TowerDef
    data.chapterId = chapter
    data.chapterMode = data.battleCheckout = 0
    data.seed = 1 + Math.floor(Math.random() * (SEEDS - 1))
    ISN("FightControl").show(data)
  }

  #onPlace(place: number): void {
    const monster = ISN("ActivityReverseDataCache").getInfo().equip_list.get(place)
    if (this.#chosen) {
      this.put(place, this.#chosen)
      this.selectWear(0)
    } else if (monster) uiMgr.openView("ActivityReverseMonsterInfoView", monster, BeastUse.LineUp)
  }

  /** The finest that the player has, from the first place on. */
  #wearBest(): void {
    const war = ISN("ActivityReverseDataCache")
    const best = war
      .getMonsterList()
      .slice(0, PLACES)
      .filter(({ id }) => war.isOwned(id))
    ISN("ActivityReverseControl").send_24_113(best.map(({ id }, i) => ({ k: i + 1, v: id })))
  }

  #show(): void {
    const war = ISN("ActivityReverseDataCache")
    this.#list.datas = war.getMonsterList()
    for (const place of places) {
      const node = this.need(`line/place${place}`)
      const beast = configReversion_war_chess.getDataByKey(war.getInfo().equip_list.get(place) ?? 0)
      need(node, "beast").active = !!beast
      need(node, "btnRemove").active = !!beast
      need(node, "btnWear").active = !beast
      if (beast) war.ahead.fill(place)
      if (beast) showPortrait(this, need(node, "beast"), beast)
    }
  }
}

const places = Array.from({ length: PLACES }, (_, i) => i + 1)
