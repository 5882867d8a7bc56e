/*
 * Fills the result screen from the server's message, which is passed on opening. Without a message
 * the window closes at once. The podium is rebuilt on each opening, and the models of the previous
 * one are removed first.
 */
import type { GvGHero, Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { goodsPairs } from "../../../../config/pairs"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"

const PLACES = [1, 2, 3]
const HERO = 2.2

/** The result of a battle: the three best players, the scores and the rewards. */
export class GvGResultView extends BaseView {
  declare openArgs: [result?: Messages["gvg.gvg_fight_settlement_s2c"]]
  #goods!: ItemSlots
  /**
   * What `AddRoleModel` returned for the models on the podium, kept so that they can be removed
   * later.
   */
  readonly #models: number[] = []

  override onInit(): void {
    this.#goods = new ItemSlots(this, this.need("scores/rewards"))
  }

  override onAfterOpen(): void {
    const [result] = this.openArgs
    if (!result) {
      this.close()
      return
    }
    const isWon = result.status !== 0
    this.need("title/won").active = this.need("rays").active = isWon
    this.need("title/lost").active = !isWon
    this.need(`title/${isWon ? "won" : "lost"}/txtTitle`, Label).text = GetLanguage_UI(
      isWon ? Texts.Victory : Texts.Defeat,
    )
    this.#showHeroes(result.top_three)
    this.need("scores/txtKills", Label).text = textWith(Texts.OwnVictories, result.kill_num)
    this.need("scores/status/txtWhat", Label).text = GetLanguage(isWon ? Texts.PointsForVictory : Texts.PointsForDefeat)
    // Each name serves twice: `self` fills the label below `scores/self` from the field
    // `self_score`.
    for (const name of ["status", "self", "guild", "total"] as const)
      this.need(`scores/${name}/txtScore`, Label).text = String(result[`${name}_score`])
    this.#goods.show(goodsPairs(result.reward_list))
  }

  #showHeroes(heroes: GvGHero[]): void {
    // `splice(0)` empties the list and returns its old content, so no model is removed twice.
    for (const model of this.#models.splice(0)) this.removeUnitModel(model)
    for (const place of PLACES) {
      // The first hero goes to place 1. If there are only two, `hero` is undefined for place 3,
      // which gets the text for nobody, no victories and no model.
      const hero = heroes[place - 1]
      const path = `heroes/place${place}`
      this.need(`${path}/txtName`, Label).text = hero?.name ?? GetLanguage(Texts.NobodyYet)
      this.need(`${path}/txtKills`, Label).text = hero ? `${GetLanguage_UI(Texts.Wins)}${hero.kill_num}` : ""
      if (hero?.figure)
        this.#models.push(
          ISN("CommonModel").AddRoleModel(this, hero.figure, this.need(`${path}/model`), { x: 0, y: 0 }, HERO),
        )
    }
  }
}
