/*
 * Drives the main screen from two sides. The `rules` tell the shared base class what each button
 * opens, what its red dot counts and what to request from the server. `show` then sets what
 * depends on the couple: which buttons are visible and the affection number. It reads both from
 * the data cache and runs again whenever the couple's data changes.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { COUPLE_PASS } from "../../../config/contract/tracks"
import { Label } from "../../../engine/components/Label"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { isOpen } from "../common/gate"
import { hasFreePack } from "../framework/freePacks"
import { ActivityValentineEvent, FLOWERS } from "./ValentineDefine"

const { QiXiFlowerRank, QiXiSendFlowerRank, QiXiSign, QiXiTask, Qixi } = ActivityType
const cache = () => ISN("ActivityValentineDataCache")

/** The main screen of the partner festival. Players with a partner don't see the buttons for invitations. */
export class ActivityValentineView extends EventHubView {
  override readonly rules: EventHub = {
    type: Qixi,
    music: "qixi_love",
    coins: FLOWERS,
    // The requests don't wait for their answers, so `show` has to cope with a cache that isn't
    // filled yet.
    request() {
      ISN("BattlePassControl").send_40_1(COUPLE_PASS)
      ISN("ActivityValentineControl").send_24_24()
      ISN("ActivityValentineControl").send_24_27()
    },
    entries: {
      btnPass: {
        needs: QiXiTask,
        red: ["qixi_pass", () => cache().getPassEntryRed()],
        open: () => uiMgr.openView("ActivityValentinePassView"),
      },
      btnGift: {
        needs: Qixi,
        red: ["qixi_gift", () => hasFreePack(Qixi)],
        open: () => uiMgr.openView("ActivityValentineOptionalGiftView"),
      },
      btnTask: {
        needs: QiXiTask,
        red: ["qixi_task", () => ISN("ActivityDataCache").GetTaskRedNum(QiXiTask)],
        // The tasks belong to an activity type of their own, which the opened view gets as its
        // argument.
        open: () => uiMgr.openView("ActivityValentineTaskView", QiXiTask),
      },
      btnRank1: { open: () => uiMgr.openView("ActivityValentineRankView", QiXiFlowerRank) },
      btnRank2: { open: () => uiMgr.openView("ActivityValentineRankView", QiXiSendFlowerRank) },
      btnFlower: {
        red: ["qixi_record"],
        open: () => uiMgr.openView("ActivityValentineSendView"),
      },
      btnPay: { open: () => uiMgr.openView("ActivityValentinePayView", QiXiSign) },
      btnInvite: { open: () => uiMgr.openView("ActivityValentineInviteView") },
      btnSelect: {
        red: ["qixi_select", () => cache().getInvitationRed()],
        isOffIcon: true,
        open: () => uiMgr.openView("ActivityValentineSelectView"),
      },
    },
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // Partner and affection can change while the screen is open, so `show` runs again in full.
    this.addEvent(ActivityValentineEvent.OnActivityValentinePassInfo, this.show)
  }

  override show(): void {
    // The base class goes first, so that the visibility set below has the last word.
    super.show()
    const isRunning = isOpen(Qixi)
    const hasPartner = ISN("ActivityValentineDataCache").getPartnerId() > 0
    for (const name of ["btnFlower", "btnPay"]) this.need(name).active = isRunning
    // With the event running and partner id 0 both buttons show. As soon as the id is above 0, or
    // the event ends, both are hidden.
    for (const name of ["btnInvite", "btnSelect"]) this.need(name).active = isRunning && !hasPartner
    // Without the empty object, taking `my_value` from absent pass info would throw. The number
    // then reads 0.
    const { my_value = 0 } = ISN("ActivityValentineDataCache").getPassInfo() ?? {}
    this.need("value/txtValue", Label).text = `${GetLanguage(Texts.AffectionIs)}${my_value}`
  }
}
