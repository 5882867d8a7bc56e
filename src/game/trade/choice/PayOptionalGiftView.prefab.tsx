/*
 * Lays out a window with a countdown above a list of bundles.
 */
import { Countdown, Well, Window } from "../../../ui/kit"
import { PackList } from "../payment/public/parts"

export default (
  <Window title="" height={700}>
    <Countdown look="paper" width={360} />
    <Well grow>
      <PackList width={616} />
    </Well>
  </Window>
)
