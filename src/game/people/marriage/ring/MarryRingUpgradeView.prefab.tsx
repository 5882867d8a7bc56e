/*
 * Fills the shared track page with the ring's picture and a strip for the level that unlocks the
 * look.
 */
import { Label, Plain, Sprite } from "../../../../ui/kit"
import { TrackPage } from "../../../shared/tracks/TrackPage"

export default (
  <TrackPage from={190} window="Ring" sky="violet" feed="Polish once">
    <Sprite name="imgRing" size={190} />
    <Plain name="unlock" width={420} height={52} bottom={18} radius={26}>
      <Label name="txtUnlock" width={390} />
    </Plain>
  </TrackPage>
)
