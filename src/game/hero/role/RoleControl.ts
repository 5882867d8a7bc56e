/*
 * Connects the server's messages about the player's hero with the caches and views. The `send`
 * methods put their arguments into a request and return at once; what comes back reaches the
 * handlers that the constructor registers. A handler passes its message to a cache, emits an
 * event, or does both, and stores data before it announces it, so that listeners read the new
 * state. The one piece of state kept here is a flag for the tutorials, which joins two messages
 * that may arrive in either order.
 */
import type { ClientValue, KV, KVName, Messages, PlayerInfoList } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { printLog } from "../../../base/log"
import { AttributeList } from "../../../config/contract/character"
import type { Appeal } from "../../../config/contract/chat"
import type { ClientData, ClientDataUpdate, ClientLog } from "../../../config/contract/clientData"
import type { HelpType } from "../../../config/contract/guild"
import { tip } from "../../../ui/text/tip"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { RoleEventDefine } from "./RoleDefine"

/**
 * Makes the class known to `ISN` by its name, and declares the global through which views send
 * requests without an import.
 */
declare global {
  interface Singletons {
    RoleControl: RoleControl
  }
  var roleControl: RoleControl
}

/**
 * Sends requests about the player's hero and receives the replies. The names of many functions contain the number of
 * their message: 3 is the package `role`, 37 the package `jobs_wakeup`.
 */
export class RoleControl {
  /**
   * Field initialisers run before the body of the constructor, so both caches are at hand before
   * the first listener is registered.
   */
  readonly #role = ISN("RoleDataCache")
  readonly #attributes = ISN("RoleAttrDataCache")
  /** Whether the progress of the tutorials has been received. */
  #isGuideKnown = false

  constructor() {
    // Publishes the instance under the global name declared above. The listeners below are passed
    // as unbound methods, so each registration also passes `this`: without it, access to private
    // fields such as `#role` would throw.
    _G("roleControl", this)
    netManager.addEventListener("role.role_info_s2c", this.update_3_1, this)
    netManager.addEventListener("role.role_resource_change_s2c", this.update_3_2, this)
    netManager.addEventListener("role.role_info_change_s2c", this.update_3_4, this)
    netManager.addEventListener("role.role_open_function_s2c", this.update_3_5, this)
    netManager.addEventListener("role.role_total_sp_info_s2c", this.update_3_7, this)
    netManager.addEventListener("role.role_total_sp_update_s2c", this.update_3_8, this)
    netManager.addEventListener("role.role_rename_s2c", this.update_3_11, this)
    netManager.addEventListener("role.role_setting_info_s2c", this.update_3_13, this)
    netManager.addEventListener("role.role_set_setting_s2c", this.update_3_14, this)
    netManager.addEventListener("role.role_change_gender_s2c", this.update_3_15, this)
    netManager.addEventListener("role.role_skin_list_s2c", this.update_3_16, this)
    netManager.addEventListener("role.role_change_skin_s2c", this.update_3_17, this)
    netManager.addEventListener("role.role_used_skin_list_s2c", this.update_3_18, this)
    netManager.addEventListener("role.role_guide_s2c", this.update_3_25, this)
    netManager.addEventListener("role.role_preview_s2c", this.update_3_27, this)
    netManager.addEventListener("role.role_preview_reward_s2c", this.update_3_28, this)
    netManager.addEventListener("role.client_data_s2c", this.update_3_29, this)
    netManager.addEventListener("role.role_client_log_s2c", this.update_3_30, this)
    netManager.addEventListener("role.role_show_control_s2c", this.update_3_31, this)
    netManager.addEventListener("role.role_red_point_s2c", this.on_role_red_point_s2c, this)
    netManager.addEventListener("role.role_red_point_change_s2c", this.on_role_red_point_change_s2c, this)
    netManager.addEventListener("role.role_goods_refresh_list_s2c", this.update_3_34, this)
    netManager.addEventListener("role.role_power_info_s2c", this.update_3_36, this)
    netManager.addEventListener("role.role_skin_upgrade_lv_s2c", this.update_3_37, this)
    netManager.addEventListener("role.role_complaint_s2c", this.on_role_complaint_s2c, this)
    netManager.addEventListener("role.role_appeal_s2c", this.on_role_appeal_s2c, this)
    netManager.addEventListener("role.role_complaint_check_s2c", this.on_role_complaint_check_s2c, this)
    netManager.addEventListener("role.role_plan_info_s2c", this.on_role_plan_info_s2c, this)
    netManager.addEventListener("role.role_choose_plan_s2c", this.on_role_choose_plan_s2c, this)
    netManager.addEventListener("role.role_change_plan_name_s2c", this.on_role_change_plan_name_s2c, this)
    netManager.addEventListener("role.role_update_plan_s2c", this.on_role_update_plan_s2c, this)
    netManager.addEventListener("role.role_default_plan_info_s2c", this.on_role_default_plan_info_s2c, this)
    netManager.addEventListener("role.role_sp_cmp_s2c", this.on_role_sp_cmp_s2c, this)
    // Awakening has a package of its own, but its results end in `RoleDataCache` like the looks
    // and jobs.
    netManager.addEventListener("jobs_wakeup.jobs_wakeup_info_s2c", this.update_37_1, this)
    netManager.addEventListener("jobs_wakeup.jobs_wakeup_wakeup_s2c", this.update_37_2, this)
    netManager.addEventListener("jobs_wakeup.jobs_wakeup_upgrade_s2c", this.update_37_3, this)
  }

  // The hero

  send_3_1(): void {
    // The request has no content. The full record comes back to `update_3_1`.
    netManager.send("role.role_info_c2s", {})
  }

  update_3_1(message: Messages["role.role_info_s2c"]): void {
    // The cache stores the record, marks itself as initialised and then emits its events, so
    // listeners run before this call returns.
    this.#role.initRoleInfo(message)
    printLog("init 3_1")
  }

  update_3_2(message: Messages["role.role_resource_change_s2c"]): void {
    // The cache skips goods that have no counterpart in the hero's record, so the message may list
    // others as well.
    this.#role.roleResChange(message)
  }

  send_3_4(type_list: number[]): void {
    netManager.send("role.role_info_change_c2s", { type_list })
  }

  update_3_4(message: Messages["role.role_info_change_s2c"]): void {
    // Unlike `update_3_1`, this carries just the changed values. The cache announces them together
    // in one event that names their ids.
    this.#role.UpdateChangeInfo(message)
  }

  update_3_5(message: Messages["role.role_open_function_s2c"]): void {
    // The list contains additions: functions that were opened before stay open.
    this.#role.UpdateFuncOpenList(message)
  }

  /** Requests attributes. With type 1 the reply is emitted as `ROLE_ATTR_LIST_UPDATE_VIRTUAL`. */
  send_3_7(type: number): void {
    netManager.send("role.role_total_sp_info_c2s", { type })
  }

  update_3_7({ type, list, attr_obj }: Messages["role.role_total_sp_info_s2c"]): void {
    // The two kinds of list must not mix. Battle attributes are stored in the cache, while the
    // shown ones are emitted and not kept, so a view has to listen before it sends the request.
    if (type === AttributeList.Battle) this.#attributes.updateRoleAttrByList(list)
    else if (type === AttributeList.Shown) normalEvent.emit(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, list)
    // Runs for any type, since the attributes of pets and skills come in a separate field.
    this.#attributes.updateRoleAttrObj(attr_obj)
  }

  update_3_8({ list, attr_obj }: Messages["role.role_total_sp_update_s2c"]): void {
    // This message has no type, and its list counts as battle attributes. Ids that it lacks keep
    // their values.
    this.#attributes.updateRoleAttrByList(list)
    this.#attributes.updateRoleAttrObj(attr_obj)
  }

  /** Requests a change of values that players choose, such as picture and flag. */
  send_3_22(info: PlayerInfoList): void {
    netManager.send("role.role_change_req_c2s", { info })
  }

  update_3_36({ power_info }: Messages["role.role_power_info_s2c"]): void {
    // The cache has to take the list before the event goes out. It compares the new total with the
    // old one to show the gain or loss, and emits `ROLE_ATTR_POWER` itself, so that event comes
    // first.
    this.#role.rolePowerChange(power_info)
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_POWER_INFO)
  }

  send_role_change_mbti_c2s(mbti: number): void {
    netManager.send("role.role_change_mbti_c2s", { mbti })
  }

  /** Requests the attributes of the player and of `target_id`, in total and by source. */
  send_role_sp(target_id: number): void {
    netManager.send("role.role_sp_cmp_c2s", { target_id })
  }

  on_role_sp_cmp_s2c(message: Messages["role.role_sp_cmp_s2c"]): void {
    // The reply isn't stored here. `RoleAttrCompareView` keeps it for as long as it needs the
    // sources, and a view that opens later has to ask again.
    normalEvent.emit(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_COMPARE, message)
  }

  // Name, gender and looks

  send_3_11(name: string): void {
    // The stored name stays as it is until the reply confirms the new one.
    netManager.send("role.role_rename_c2s", { name })
  }

  update_3_11(message: Messages["role.role_rename_s2c"]): void {
    // The reply can also be a refusal. The cache then changes nothing and leaves the window open
    // for another try.
    this.#role.UpdateRename(message)
  }

  send_3_15(gender: number): void {
    netManager.send("role.role_change_gender_c2s", { gender })
  }

  update_3_15(message: Messages["role.role_change_gender_s2c"]): void {
    // Works like the renaming: the cache takes the gender and closes the window if the code is 0.
    this.#role.UpdateGender(message)
  }

  /** Requests to wear the look of a job. */
  send_3_9(job: number): void {
    netManager.send("role.role_job_figure_c2s", { job })
  }

  send_3_16(): void {
    netManager.send("role.role_skin_list_c2s", {})
  }

  update_3_16({ skin_list }: Messages["role.role_skin_list_s2c"]): void {
    // Unpacks the list, as the cache takes the skins themselves and not the message. `update_3_18`
    // does the same with the used ones.
    this.#role.UpdateSkin(skin_list)
  }

  send_3_17(id: number): void {
    netManager.send("role.role_change_skin_c2s", { id })
  }

  update_3_17(message: Messages["role.role_change_skin_s2c"]): void {
    // The cache gets the whole message here, not just the id.
    this.#role.UpdateSkinChange(message)
  }

  send_3_18(): void {
    netManager.send("role.role_used_skin_list_c2s", {})
  }

  update_3_18({ figure_list }: Messages["role.role_used_skin_list_s2c"]): void {
    this.#role.UpdateUsedSkin(figure_list)
  }

  send_3_35(skin_id: number): void {
    netManager.send("role.role_unlock_skin_c2s", { skin_id })
  }

  send_3_37(skin_id: number): void {
    netManager.send("role.role_skin_upgrade_lv_c2s", { skin_id })
  }

  update_3_37(message: Messages["role.role_skin_upgrade_lv_s2c"]): void {
    this.#role.UpdateSkinLevel(message)
  }

  // Jobs and awakening

  send_3_6(job: number): void {
    netManager.send("role.role_change_job_c2s", { job })
  }

  send_37_1(): void {
    netManager.send("jobs_wakeup.jobs_wakeup_info_c2s", {})
  }

  update_37_1(message: Messages["jobs_wakeup.jobs_wakeup_info_s2c"]): void {
    // Takes the full state of the awakening, whereas the two replies below report the result of a
    // single step.
    this.#role.updateAwakeList(message)
  }

  /** Requests the awakening of the next imprint. */
  send_37_2(): void {
    netManager.send("jobs_wakeup.jobs_wakeup_wakeup_c2s", {})
  }

  update_37_2(message: Messages["jobs_wakeup.jobs_wakeup_wakeup_s2c"]): void {
    // Awakening an imprint and raising its level end in the same method of the cache, so a change
    // there affects both.
    this.#role.updateAwakeInfo(message)
  }

  /** Requests `upgrade_lv` more levels for an imprint. */
  send_37_3(id: number, upgrade_lv: number): void {
    netManager.send("jobs_wakeup.jobs_wakeup_upgrade_c2s", { id, upgrade_lv })
  }

  update_37_3(message: Messages["jobs_wakeup.jobs_wakeup_upgrade_s2c"]): void {
    this.#role.updateAwakeInfo(message)
  }

  /** Requests the conversion of awakening stones into the goods that raise imprints. */
  send_37_5(num: number): void {
    netManager.send("jobs_wakeup.jobs_wakeup_item_transform_c2s", { num })
  }

  // Settings, tutorials and client data

  send_3_13(): void {
    netManager.send("role.role_setting_info_c2s", {})
  }

  update_3_13({ list }: Messages["role.role_setting_info_s2c"]): void {
    // The settings have to be stored first, because `#reportGuide` reads them at the end. If the
    // tutorial's message came earlier, its report was held back and is made up for here.
    ISN("GameSetting").UpdateSettingList(list)
    ISN("PayDataCache").UpdateFirstPurcharse()
    this.#reportGuide()
  }

  send_3_14(type: GameSettingKey, value: number): void {
    // Does not touch the local settings. They change when the server sends the value back to
    // `update_3_14`.
    netManager.send("role.role_set_setting_c2s", { type, value })
  }

  update_3_14({ type, value }: Messages["role.role_set_setting_s2c"]): void {
    // Changes one setting and leaves the others alone, in contrast to the list in `update_3_13`.
    ISN("GameSetting").UpdateSettingValue(type, value)
  }

  /** Saves a finished tutorial. */
  send_3_25(id: number): void {
    netManager.send("role.role_guide_c2s", { id })
  }

  update_3_25({ id }: Messages["role.role_guide_s2c"]): void {
    // The id and the flag must both be set before the report, which checks them.
    this.#role.guideId = id
    this.#isGuideKnown = true
    this.#reportGuide()
  }

  /** Reports the end of the tutorials to analytics, once per hero. A setting records that this was done. */
  #reportGuide(): void {
    const settings = ISN("GameSetting")
    // The id is 0 before the message arrives as well as after the last tutorial, and the flag
    // tells these cases apart. An unknown 0 stops here, a received 12 stops here too, and a
    // received 0 goes on.
    if (!this.#isGuideKnown || this.#role.guideId) return
    // If the settings aren't there yet, nothing is lost: `update_3_13` calls this method again
    // when they arrive.
    if (!settings.isInit || settings.Get(GameSettingKey.FINISH_GUIDE)) return
    NativeToJs.hwLogEventApi("finish_guide")
    NativeToJs.logGameEvent("finish_guide", "4")
    // Makes later calls stop at the check above. Without it, each new message with settings would
    // report the end again.
    settings.set(GameSettingKey.FINISH_GUIDE, 1)
  }

  /** Sends one record of a system. */
  send_3_29(sys_id: ClientData, update: ClientDataUpdate, key: string, value: string): void {
    // Wraps the record in a list of one, so single and multiple records take the same path.
    this.send_3_29_All(sys_id, update, [{ k: key, s: value }])
  }

  /** Sends records of a system. */
  send_3_29_All(sys_id: ClientData, update: ClientDataUpdate, data: ClientValue[]): void {
    netManager.send("role.client_data_c2s", { sys_id, update, data })
  }

  update_3_29({ list }: Messages["role.client_data_s2c"]): void {
    // The cache merges the records into the known ones, except for systems whose records it
    // replaces as a whole.
    this.#role.updateClientData(list)
  }

  /** Adds an entry to the client log. */
  send_3_30(type: ClientLog, sub_type: number, args: KVName[] = []): void {
    // Entries without details send an empty list, the default of `args`.
    netManager.send("role.role_client_log_c2s", { type, sub_type, args })
  }

  /** An acknowledgement without content. */
  update_3_30(): void {}

  update_3_31(message: Messages["role.role_show_control_s2c"]): void {
    // The new list replaces the previous one, so a part that it no longer names counts as visible
    // again.
    this.#role.UpdateHideList(message)
  }

  // Previews of functions, refills, red dots

  update_3_27(message: Messages["role.role_preview_s2c"]): void {
    this.#role.ModifyRolePreviewData(message)
  }

  send_3_28(config_id: number): void {
    netManager.send("role.role_preview_reward_c2s", { config_id })
  }

  update_3_28(message: Messages["role.role_preview_reward_s2c"]): void {
    this.#role.UpdayeRolePreviewData(message)
  }

  update_3_34({ goods_refresh_list }: Messages["role.role_goods_refresh_list_s2c"]): void {
    // The cache replaces the entries of the goods in the list, keeps the others and ignores an
    // empty list.
    this.#role.updateGoodsFefreshInfo(goods_refresh_list)
  }

  /** Spends goods to shorten a wait. `type`: 1 the treasure box, 2 science, 3 the farm building `args1`. */
  send_3_19(type: HelpType, goods_id: number, use_num: number, args1?: number): void {
    netManager.send("role.role_common_speed_c2s", { type, goods_id, use_num, args1 })
  }

  on_role_red_point_s2c({ red_point_list }: Messages["role.role_red_point_s2c"]): void {
    // This message carries the complete state. `setRedInfo` merely adds to what is there, so
    // without the clearing a system that the new list lacks would keep its old dots.
    this.#role.systemToRedInfos.clear()
    if (!red_point_list.length) return
    for (const info of red_point_list) this.#role.setRedInfo(info)
    normalEvent.emit(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE)
  }

  on_role_red_point_change_s2c({ red_point_info }: Messages["role.role_red_point_change_s2c"]): void {
    // The field can be missing, and then there is nothing to store or announce.
    if (!red_point_info) return
    this.#role.setRedInfo(red_point_info)
    // Names the system, so that listeners can tell whether the change concerns them.
    normalEvent.emit(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, red_point_info.system)
  }

  // Complaints

  send_role_complaint_c2s(role_id: number, type: number[], content: string): void {
    netManager.send("role.role_complaint_c2s", { role_id, type, content })
  }

  on_role_complaint_s2c(): void {
    // The reply has no content that is read here: its arrival closes the window and shows the
    // confirmation.
    uiMgr.close("InformView")
    tip(Texts.ReportReceived)
  }

  /** With `type` 0, requests the state of the player's appeal. With 1, submits an appeal. */
  send_role_appeal_c2s(type: Appeal, content = ""): void {
    netManager.send("role.role_appeal_c2s", { type, content })
  }

  on_role_appeal_s2c(message: Messages["role.role_appeal_s2c"]): void {
    // The result is handed to listeners and not stored, so a view that opens later has to request
    // the state again.
    normalEvent.emit(CommonEventDefine.UPDATE_APPEAL_RESULT, message)
  }

  send_role_complaint_check_c2s(role_id: number): void {
    netManager.send("role.role_complaint_check_c2s", { role_id })
  }

  on_role_complaint_check_s2c({ role_id }: Messages["role.role_complaint_check_s2c"]): void {
    // Passes on the id of the player who was checked, by which a listener can match the answer to
    // its question.
    normalEvent.emit(CommonEventDefine.COMPLAINT_CHECK, role_id)
  }

  // Build plans

  send_role_plan_info_c2s(): void {
    netManager.send("role.role_plan_info_c2s", {})
  }

  on_role_plan_info_s2c({ plan_id, plan_list }: Messages["role.role_plan_info_s2c"]): void {
    const { planIdToInfo } = this.#role
    // Current plan and plans are both in place before the event, so a listener can look up one
    // with the other.
    this.#role.curPlan = plan_id
    // The message replaces the complete set, so plans that it lacks disappear. The map itself
    // stays the same object, and references to it remain valid.
    planIdToInfo.clear()
    for (const plan of plan_list) planIdToInfo.set(plan.plan_id, plan)
    normalEvent.emit(RoleEventDefine.PLAN_INFO_BACK)
  }

  send_role_choose_plan_c2s(plan_id: number): void {
    netManager.send("role.role_choose_plan_c2s", { plan_id })
  }

  on_role_choose_plan_s2c({ plan_id }: Messages["role.role_choose_plan_s2c"]): void {
    // The selection moves here and not when the request is sent, so the old plan stays current
    // until the server answers.
    this.#role.curPlan = plan_id
    normalEvent.emit(RoleEventDefine.PLAN_SELECT_CHANGE)
  }

  send_role_change_plan_name_c2s(plan_id: number, name: string): void {
    netManager.send("role.role_change_plan_name_c2s", { plan_id, name })
  }

  on_role_change_plan_name_s2c({ plan_id, name }: Messages["role.role_change_plan_name_s2c"]): void {
    const plan = this.#role.planIdToInfo.get(plan_id)
    // A name for an unknown plan is dropped: the window stays open and no event is emitted.
    if (!plan) return
    // Changes the stored plan in place, so code that already holds this object sees the new name.
    plan.name = name
    tip(Texts.NameSaved)
    uiMgr.close("TabRenameView")
    normalEvent.emit(RoleEventDefine.PLAN_NAME_CHANGE, plan_id)
  }

  /** Requests changes of a plan. Keys are of `PlanKey`. */
  send_role_update_plan_c2s(plan_id: number, update_detail: KV[]): void {
    netManager.send("role.role_update_plan_c2s", { plan_id, update_detail })
  }

  on_role_update_plan_s2c({ new_plan }: Messages["role.role_update_plan_s2c"]): void {
    // A reply without a plan leaves the stored one as it is.
    if (!new_plan) return
    // Replaces the whole plan by a new object, unlike a renaming. Code that holds the old object
    // has to fetch the plan again, for which the event names the id.
    this.#role.planIdToInfo.set(new_plan.plan_id, new_plan)
    normalEvent.emit(RoleEventDefine.PLAN_INFO_UPDATE, new_plan.plan_id)
  }

  send_role_default_plan_info_c2s(): void {
    netManager.send("role.role_default_plan_info_c2s", {})
  }

  on_role_default_plan_info_s2c({ default_plans }: Messages["role.role_default_plan_info_s2c"]): void {
    const plans: number[] = []
    // `k` is the slot and `v` the plan. Slots that the message lacks stay empty: the pairs 1 → 5
    // and 3 → 2 give an array of length 4 in which slots 0 and 2 read as undefined.
    for (const { k, v } of default_plans) plans[k] = v
    const { newPresets } = this.#role
    this.#role.presetList = plans
    // A copy, so that the changes in the loop below don't reach the received list.
    this.#role.curPresetList = [...plans]
    // Puts the entries of `newPresets` on top again, so a reply doesn't undo them. If slot 1
    // arrives with plan 5 and `newPresets` has plan 3 for it, `presetList` says 5 and
    // `curPresetList` says 3.
    for (const [slot, plan] of newPresets) this.#role.curPresetList[slot] = plan
    normalEvent.emit(RoleEventDefine.PLAN_PRESET_UPDATE)
  }

  /** Saves presets: pairs of slot and plan. */
  send_role_change_default_plan_c2s(change_list: KV[]): void {
    netManager.send("role.role_change_default_plan_c2s", { change_list })
  }
}
