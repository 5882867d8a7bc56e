/*
 * Shows how long idle rewards have been building up, what they amount to, and who attacked in the
 * meantime. The content comes from the war data cache, the player's power and two configuration
 * tables, so the view itself keeps only its widgets. Opening and the refresh event run a full
 * redraw, while a timer updates the time each second and the amounts when a whole minute is
 * reached. Claiming and reconnecting just send requests through the control and draw nothing
 * themselves.
 */
import type { IdleFight } from "../../../../../build/generated/messages"
import { MINUTE } from "../../../../base/seconds"
import { RaidResult, WarSetting } from "../../../../config/contract/realmWar"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { LoginEventDefine } from "../../../../net/login/LoginEventDefine"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { CrossWarEventDefine } from "../CrossWarDefine"

/** Shows the idle rewards of the war, and the attacks on the player since the last claim. */
export class CrossWarOutlinePopView extends BaseView {
  override poolTime = 3000
  readonly #war = ISN("CrossWarDataCache")
  #rewards!: readonly ItemGrid[]
  #fights!: UIList<FightRow>

  override onInit(): void {
    this.#rewards = [1, 2].map(i => new ItemGrid(this, this.need(`rewards/item${i}/itemGrid`)))
    this.#fights = this.addList("fights/scroll", FightRow)
    this.onClick("btnClaim", () => ISN("CrossWarControl").reqCrossWarGetIdelReward())
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_IDLE_REWARD_REFRESH, this.#show)
    this.addEvent(LoginEventDefine.RECONNECT_NET_LINK, () => ISN("CrossWarControl").reqCrossWarIdelReward())
  }

  override onAfterOpen(): void {
    this.#show()
    this.every(1, () => {
      if (this.#seconds % MINUTE === 0) this.#showRewards()
      else this.#showTime()
    })
  }

  /** The idle time that counts, in seconds. */
  get #seconds(): number {
    const longest = Number(this.#setting[2] ?? 0)
    // Clamped between 0 and the longest time: if 5000 seconds have passed and the limit is 3600,
    // this gives 3600, and a last reward time ahead of the server clock gives 0. A missing setting
    // makes the limit 0, so nothing accrues.
    return Math.min(Math.max(TimeUtil.serverTime - this.#war.las_reward_time, 0), longest)
  }

  /** The settings of idle rewards: the interval in seconds, an unused value, and the longest idle time in seconds. */
  get #setting(): readonly unknown[] {
    return configCross_war_kv.getDataByKey(WarSetting.Idle)?.value ?? []
  }

  #show(): void {
    this.#showRewards()
    this.#fights.datas = this.#war.report_list
    this.need("fights/nodeEmpty").active = !this.#war.report_list.length
  }

  #showTime(): void {
    this.need("rest/txtTime", Label).text = TimeUtil.formatTimeForSecond(this.#seconds)
  }

  #showRewards(): void {
    this.#showTime()
    const power = ISN("RoleDataCache").GetPowerInfoByID(0)
    // The first row whose range contains the power wins, with both bounds included. An upper bound
    // of 0 means no limit, so [1000, 0] matches a power of 5000.
    const row = configCross_war_idle_reward.rows?.find(
      ({ power: [least = 0, most = 0] }) => least <= power && (power <= most || !most),
    )
    // Only complete intervals count: 150 seconds at an interval of 60 give 2 steps, so a reward of
    // 3 shows a total of 6. The fallback of 1 prevents a division by zero.
    const steps = Math.floor(this.#seconds / Number(this.#setting[0] || 1))
    for (const [i, grid] of this.#rewards.entries()) {
      const item = `rewards/item${i + 1}`
      // Without a matching row, or without a reward at this index, `gtid` is undefined and the
      // slot is hidden instead of keeping its former item.
      const [gtid, num = 0] = row?.reward[i] ?? []
      this.need(item).active = !!gtid
      if (!gtid) continue
      grid.SetItemId(gtid, 0)
      this.need(`${item}/txtRate`, Label).text = `${num}/m`
      this.need(`${item}/txtTotal`, Label).text = StringUtil.GetNumString(num * steps)
    }
  }
}

class FightRow extends ListItem<IdleFight, CrossWarOutlinePopView> {
  override onRender({ serv_id, name, result, time, reduce_time, head }: IdleFight): void {
    this.need("about/txtName", Label).text = `[s${serv_id}]${name}`
    this.need("about/txtTime", Label).text = TimeUtil.getDateDiff(time)
    this.need("txtLoss", Label).text = `-${Math.floor(reduce_time / MINUTE)}min`
    // Both sprites are set on each render, so a row that is filled again keeps no earlier result.
    // Anything but `Won` counts as a loss.
    this.need("result/win").active = result === RaidResult.Won
    this.need("result/loss").active = result !== RaidResult.Won
    showHead(this.view, this.need("head"), head)
  }
}
