import { Texts } from "../../../build/generated/texts"
import { format } from "../../base/format"
import { decimal } from "../../base/numbers"
import { RoleAttr } from "../../config/contract/character"
import { TimeUtil } from "../../core/util/TimeUtil"
import { tip } from "../../ui/text/tip"
import { confirm } from "./message/confirm"

/** A stage of a ladder of bosses. */
interface Stage {
  /** The first day of the realm on which it can be fought. */
  readonly time_limit: number
  /** Days on which its monsters are stronger, and by how much. */
  readonly difficulty_adjust: readonly (readonly [day: number, attributes: readonly (readonly number[])[]])[]
  readonly bossModel: number
}

/** Begins the fight of a stage, unless it isn't open yet; on stormy days the player is asked first. */
export function tryBossFight({ time_limit, difficulty_adjust, bossModel }: Stage, type: number, level: number): void {
  const today = TimeUtil.getServerOpenDay()
  const fight = () => ISN("DungeonControl").enter(type, level, bossModel)
  const storm = difficulty_adjust.find(([day]) => day === today)?.[1]
  if (today < time_limit) tip(Texts.OpensOnLaterDay)
  else if (!storm) fight()
  else
    confirm(
      format(GetLanguage(Texts.FightInStorm), decimal((storm.findLast(([id]) => id === RoleAttr.ATT)?.[1] ?? 0) / 100)),
      fight,
      {
        ensure: GetLanguage(Texts.Yes),
      },
    )
}
