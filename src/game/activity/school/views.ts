/*
 * Sets up the windows of the school activity by giving shared base views a `rules` object each, so
 * the classes here hold settings and no flow of their own. The hub leads to the wheel, pass, tasks
 * and store by view name through `uiMgr`, and the poster names the hub in turn. Red dots and
 * tickets' counts are not stored here: the callbacks ask the data caches when they run. The wheel
 * and the task window link onwards too, so a player can move between them without the hub.
 */
import { Texts } from "../../../../build/generated/texts"
import { decimal } from "../../../base/numbers"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { ItemIdDefine } from "../../../config/contract/goods"
import { enterViews } from "../../../ui/view/enterViews"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { type EventPoster, EventPosterView } from "../common/EventPosterView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventTasks, EventTasksView } from "../common/EventTasksView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { limitedText } from "../common/limitedText"
import { SCHOOL_PASS, SchoolGoods, STORE_SEEN } from "./SchoolDefine"

const { School, SchoolPass, SchoolTask, SchoolTurn } = ActivityType

class ActivitySchoolView extends EventHubView {
  /**
   * `btnTurn` and `btnGift` both depend on `SchoolTurn`, while `btnStore` names no needed activity
   * and sets `fromPreview` instead. `btnGift` has no `red` entry.
   */
  override readonly rules: EventHub = {
    type: School,
    music: "school_term",
    coins: [SchoolGoods.Coin, SchoolGoods.Ticket],
    entries: {
      btnTurn: {
        needs: SchoolTurn,
        red: ["school_turn", () => ISN("ActivitySchoolDataCache").GetTurnRed()],
        open: () => uiMgr.openView("ActivitySchoolTurnView"),
      },
      btnPass: {
        needs: SchoolPass,
        red: ["school_pass", () => ISN("ActivitySchoolDataCache").getPassRedNum()],
        open: () => uiMgr.openView("ActivitySchoolPassView"),
      },
      btnTask: {
        needs: SchoolTask,
        red: ["school_task", () => ISN("ActivityDataCache").GetTaskRedNum(SchoolTask)],
        // The type is passed as an argument because the rules of `ActivitySchoolTaskView` don't
        // name an activity.
        open: () => uiMgr.openView("ActivitySchoolTaskView", SchoolTask),
      },
      btnStore: {
        fromPreview: true,
        red: ["school_store", () => ISN("ActivitySchoolDataCache").GetStoreRed()],
        open: () => uiMgr.openView("ActivitySchoolStoreView", School),
      },
      btnGift: { needs: SchoolTurn, open: () => uiMgr.openView("HorseCarnivalGiftView", SchoolTurn) },
    },
  }
}

class ActivitySchoolPopView extends EventPosterView {
  override readonly rules: EventPoster = {
    type: School,
    hub: ["ActivitySchoolView"],
    gifts: ConfigGlobal.schoolopen_poster_show,
  }
}

class ActivitySchoolTaskView extends EventTasksView {
  override readonly rules: EventTasks = {
    lead: [
      {
        // A function, so that the text is looked up when it is called and not when the view is
        // constructed.
        text: () => GetLanguage(Texts.WheelBringsStars),
        goods: [SchoolGoods.PassItem, 1],
        go: () => uiMgr.openView("ActivitySchoolTurnView"),
      },
    ],
  }
}

class ActivitySchoolTurnView extends EventWheelView {
  override readonly rules: EventWheel = {
    type: () => SchoolTurn,
    limitText: limitedText,
    lamps: ["prefab/ui-effect/Qx_tx_shiguangzhuanpan", "deng1", "deng2"],
    figure: "ren",
    hidesDrawDots: true,
    store: () => uiMgr.openView("ActivitySchoolStoreView", School),
    packs: type => uiMgr.openView("HorseCarnivalGiftView", type),
    // The callback receives the type first, but the tips view takes the button first, so the order
    // of the arguments is swapped here.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }
}

/** The school pass. Also requests the shared pass of couples. */
class ActivitySchoolPassView extends EventPassView {
  override readonly rules: EventPass = {
    type: SchoolPass,
    id: SCHOOL_PASS,
    line: [0.4, 0.8],
    boxTexts: { about: Texts.BoxFillsAfterSchool, refusal: Texts.BoxNeedsSchoolPass },
    worth: ratio => `x${decimal(ratio)}`,
    request: () => ISN("ActivityValentineControl").send_24_24(),
  }
}

class ActivitySchoolStoreView extends EventStoreView {
  override readonly rules: EventStore = {
    type: School,
    also: [[SchoolTurn, ActivityState.Open]],
    coins: [SchoolGoods.Coin, ItemIdDefine.Diamond],
    seen: STORE_SEEN,
  }
}

/**
 * The shorthand keys make the class names the names of the views. The strings given to `openView`
 * and `hub` above must match them, so renaming a class means changing those strings as well.
 */
export default enterViews("ui/module/school", {
  ActivitySchoolView,
  ActivitySchoolPopView,
  ActivitySchoolTaskView,
  ActivitySchoolTurnView,
  ActivitySchoolPassView,
  ActivitySchoolStoreView,
})
