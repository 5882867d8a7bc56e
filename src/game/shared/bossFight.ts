import { Texts } from "../../../build/generated/texts"
import { decimal } from "../../base/numbers"
import type { ChapterType } from "../../battle/enums"
import { RoleAttr } from "../../config/contract/character"
import type { Pairs } from "../../config/pairs"
import { TimeUtil } from "../../core/util/TimeUtil"
import { textWith } from "../../core/util/textWith"
import { tip } from "../../ui/text/tip"
import { confirm } from "./message/confirm"

/** A stage of a boss challenge. */
interface Stage {
  /** The day after the realm's start on which the stage opens. */
  readonly time_limit: number
  /** Days on which the monsters are stronger, with their attributes on that day. */
  readonly difficulty_adjust: readonly (readonly [day: number, attributes: Pairs])[]
  readonly bossModel: number
}

/** Starts the fight of a stage if it is open. Asks first on days on which the monsters are stronger. */
export function tryBossFight(
  { time_limit, difficulty_adjust, bossModel }: Stage,
  type: ChapterType,
  level: number,
): void {
  const today = TimeUtil.getServerOpenDay()
  const fight = () => ISN("DungeonControl").enter(type, level, bossModel)
  const storm = difficulty_adjust.find(([day]) => day === today)?.[1]
  if (today < time_limit) tip(Texts.OpensOnLaterDay)
  else if (!storm) fight()
  else
    confirm(
      textWith(Texts.FightInStorm, decimal((storm.findLast(([id]) => id === RoleAttr.ATT)?.[1] ?? 0) / 100)),
      fight,
      {
        ensure: GetLanguage(Texts.Yes),
      },
    )
}
