import { type EventHub, EventHubView } from "../common/EventHubView"
import { ActivityType } from "../framework/ActivityDefine"
import { freePacks } from "../framework/freePacks"
import { EventHero } from "./EventHero"
import { ActivityStrategyEvent, IDEA } from "./StrategyDefine"

const needs = ActivityType.Strategy
const hero = () => ISN("ActivityStrategyDataCache")

/** Where the hero for a week waits for its player. */
export class ActivityStrategyView extends EventHubView {
  override readonly rules: EventHub = {
    type: ActivityType.Strategy,
    music: "hero_for_a_week",
    coins: [IDEA],
    entries: {
      btnRole: {
        needs,
        red: ["ActivityStrategy/changeJob", () => hero().GetJobRed()],
        open: () => uiMgr.openView("ActivityStrategyRoleInfoView"),
      },
      btnDungeon: {
        needs,
        red: ["ActivityStrategy/dungeon", () => hero().GetDungeonRed()],
        open: () => uiMgr.openView("ActivityStrategyDungeonView"),
      },
      btnMilestone: {
        red: ["ActivityStrategy/Milestone", () => hero().GetMillionStoneRed()],
        open: () => uiMgr.openView("ActivityStrategyMilestoneView"),
      },
      btnSupply: {
        needs,
        red: ["ActivityStrategy/timeReward", () => hero().GetTimeRewardRed()],
        open: () => uiMgr.openView("ActivityStrategyTimeRewardView"),
      },
      btnGift: {
        needs,
        red: ["ActivityStrategy/shop", () => hero().GetShopRed() + freePacks(needs)],
        open: () => uiMgr.openView("ActivityStrategyPayView"),
      },
    },
  }

  #figure!: EventHero

  override onInit(): void {
    super.onInit()
    this.#figure = new EventHero(this, this.need("model"), 3.4)
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    for (const event of [ActivityStrategyEvent.OnStrategyInfoBack, ActivityStrategyEvent.OnStrategyEquipListUpdate])
      this.addEvent(event, () => this.#figure.show())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#figure.show()
  }
}
