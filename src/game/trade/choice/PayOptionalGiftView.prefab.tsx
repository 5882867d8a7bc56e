import { Countdown, Well, Window } from "../../../ui/kit"
import { PackList } from "../payment/public/parts"

export default (
  <Window LanguageNo={0} height={700}>
    <Countdown look="paper" width={360} />
    <Well grow>
      <PackList width={616} />
    </Well>
  </Window>
)
