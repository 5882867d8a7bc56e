import { Label, Plain } from "../../../ui/kit"
import { TrackPage } from "../../shared/tracks/TrackPage"

export default (
  <TrackPage from={150} sky="violet" single level feed="Hone once" use={["Carry", "Put away"]}>
    <Plain name="nodeUnlock" width={420} height={52} bottom={18} radius={26}>
      <Label text="At its level 21 you can carry it" width={390} />
    </Plain>
  </TrackPage>
)
