/*
 * Lays out the tournament's rank list by adding title badges and a help button to the shared
 * `RankBoard`.
 */
import { HelpButton, TitleBadge } from "../../../../ui/kit"
import { RankBoard } from "../../rank/public/RankBoard"

export default (
  <RankBoard
    title="Tournament"
    onPodium={<TitleBadge width={150} />}
    inRow={<TitleBadge width={150} right={20} top={16} />}
    inOwn={<TitleBadge width={150} right={26} top={20} />}
  >
    <HelpButton left={20} top={20} />
  </RankBoard>
)
