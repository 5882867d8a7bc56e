/*
 * Describes the event's hub as data: `rules` gives each button its red dot and the page it opens,
 * and the base class works with that. The class itself only adds the character's model, which is
 * shown on opening and again after updates. The milestones are the one entry without `needs`.
 */
import { ActivityType } from "../../../config/contract/activities"
import { IDEA } from "../../../config/contract/eventGoods"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { EventCharacterModel } from "./EventCharacterModel"
import { ActivityStrategyEvent, JOB_DOT } from "./StrategyDefine"

const needs = ActivityType.Strategy
/**
 * A function, so the cache is fetched when a dot is checked and not while the module loads.
 */
const cache = () => ISN("ActivityStrategyDataCache")

/** The main screen of the strategy event. */
export class ActivityStrategyView extends EventHubView {
  /**
   * The dots are given as functions, so each check asks the cache for its present state.
   */
  override readonly rules: EventHub = {
    type: ActivityType.Strategy,
    music: "hero_for_a_week",
    coins: [IDEA],
    entries: {
      btnRole: {
        needs,
        red: [JOB_DOT, () => cache().GetJobRed()],
        open: () => uiMgr.openView("ActivityStrategyRoleInfoView"),
      },
      btnDungeon: {
        needs,
        red: ["ActivityStrategy/dungeon", () => cache().GetDungeonRed()],
        open: () => uiMgr.openView("ActivityStrategyDungeonView"),
      },
      btnMilestone: {
        red: ["ActivityStrategy/Milestone", () => cache().GetMillionStoneRed()],
        open: () => uiMgr.openView("ActivityStrategyMilestoneView"),
      },
      btnSupply: {
        needs,
        red: ["ActivityStrategy/timeReward", () => cache().GetTimeRewardRed()],
        open: () => uiMgr.openView("ActivityStrategyTimeRewardView"),
      },
      btnGift: {
        needs,
        red: ["ActivityStrategy/shop", () => cache().GetShopRed()],
        open: () => uiMgr.openView("ActivityStrategyPayView"),
      },
    },
  }

  #model!: EventCharacterModel

  override onInit(): void {
    super.onInit()
    this.#model = new EventCharacterModel(this, this.need("model"), 3.4)
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // The equipment has an event of its own, and a changed piece can alter the model's look.
    for (const event of [ActivityStrategyEvent.OnStrategyInfoBack, ActivityStrategyEvent.OnStrategyEquipListUpdate])
      this.addEvent(event, () => this.#model.show())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // Shows the model from the cached data, without waiting for an event.
    this.#model.show()
  }
}
