/*
 * Lets the player pick one of up to three buffs and displays those already taken. An offer fills
 * the cards and replaces the automatic switch with them; a tap hides the cards again and passes
 * the buff's id to the fight's flow. The signs aren't updated by the tap but by the event that
 * carries the list of taken ids.
 */
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { Toggle } from "../../../../engine/components/Toggle"
import { NodeEvent } from "../../../../engine/Node"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import { BattleHubEvent } from "../BattleDefine"
import type { MountFlow } from "../flows/MountFlow"
import { FightPanel } from "./FightPanel"

type Buff = Row<"Mount_chapter_bufflist">

const PLACES = [1, 2, 3]
/** Places for received buffs. No level has more rounds. */
const SIGNS = [1, 2, 3, 4]

/** Offers three buffs after each round, and shows the received ones and the switch for automatic choice. */
export class BattleMountPanel extends FightPanel {
  /**
   * The latest offer. Index 0 belongs to place 1.
   */
  #buffs: readonly Buff[] = []

  override onInit(): void {
    for (const place of PLACES) this.onClick(`choice/gift${place}`, () => this.#choose(place))
    const toggle = this.need("auto/toggle", Toggle)
    // Stored as 1 or 0, which `begin` turns back into a boolean.
    this.addComponentCallbackListener(toggle.node, NodeEvent.Toggle, () =>
      ISN("GameSetting").set(GameSettingKey.MOUNT_AUTO_GET, Number(toggle.isOn)),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.GIFTS_OFFERED, this.#offer)
    this.addEvent(BattleHubEvent.MountBuffChange, this.#showTaken)
  }

  override begin(): void {
    this.need("auto/toggle", Toggle).isOn = !!ISN("GameSetting").Get(GameSettingKey.MOUNT_AUTO_GET)
    this.#showChoice(false)
    // The empty list hides all signs, so that the first buffs of the next fight count as new.
    this.#showTaken([])
  }

  #offer(buffs: readonly Buff[]): void {
    this.#buffs = buffs
    this.#showChoice(true)
    for (const [i, place] of PLACES.entries()) {
      const buff = buffs[i]
      const card = this.need(`choice/gift${place}`)
      // An offer of fewer than three buffs leaves the remaining cards hidden.
      card.active = !!buff
      if (!buff) continue
      this.need(`choice/gift${place}/paper`, Sprite).picture = `kit/slot-96/q${buff.quality}`
      this.need(`choice/gift${place}/txtName`, Label).text = configSkill.getDataByKey(buff.skill_id)?.name ?? ""
      this.need(`choice/gift${place}/txtDesc`, Label).text = buff.buff_desc
      this.#showSign(this.need(`choice/gift${place}/imgIcon`, Sprite), buff)
      // Set at once, because the tween starts later for each card: the third waits 0.16 seconds
      // and would otherwise be visible at its old size until then.
      card.setScale(0)
      this.addTween(0, 1, 0.3, (_, value) => card.setScale(value))
        .easing(EasingMethod.BACK_OUT)
        .delay(0.08 * i)
        .start()
    }
  }

  #showChoice(on: boolean): void {
    this.need("choice").active = on
    // The switch and the cards are never shown together.
    this.need("auto").active = !on
  }

  #choose(place: number): void {
    const buff = this.#buffs[place - 1]
    // A place beyond the end of the offer has no buff, so a tap there changes nothing.
    if (!buff) return
    this.#showChoice(false)
    ;(battleMain.flow as MountFlow).take(buff.mount_buff_id)
  }

  #showTaken(taken: readonly number[]): void {
    for (const [i, sign] of SIGNS.entries()) {
      // Places beyond the end of the list look up id 0, and a sign without a row is hidden.
      const buff = configMount_chapter_bufflist.getDataByKey(taken[i] ?? 0)
      const paper = this.need(`taken/sign${sign}`, Sprite)
      // Must be read before the next line changes `active`. Signs already shown are neither
      // repainted nor animated again, so a taken buff has to keep its position in the list while
      // the fight lasts.
      const isNew = buff && !paper.node.active
      paper.node.active = !!buff
      if (!buff || !isNew) continue
      paper.picture = `kit/token-52/q${buff.quality}`
      this.#showSign(this.need(`taken/sign${sign}/imgIcon`, Sprite), buff)
      this.addTween(0.3, 1, 0.35, (_, value) => paper.node.setScale(value))
        .easing(EasingMethod.BACK_OUT)
        .start()
    }
  }

  #showSign(sprite: Sprite, { skill_id }: Buff): void {
    const icon = configSkill.getDataByKey(skill_id)?.icon
    if (icon) this.loadIcon(sprite, "icon_skill", icon)
  }
}
