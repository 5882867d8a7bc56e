/*
 * Lays out the page for the artifacts' common level, with a note that the view hides once
 * artifacts can be carried.
 */
import { Label, Plain } from "../../../ui/kit"
import { TrackPage } from "../../shared/tracks/TrackPage"

/**
 * The 21 in the note is fixed text and has to agree with `EQUIP_LEVEL` in the view.
 */
export default (
  <TrackPage from={150} sky="violet" single level feed="Hone once" use={["Carry", "Put away"]}>
    <Plain name="nodeUnlock" width={420} height={52} bottom={18} radius={26}>
      <Label text="You can carry it once it reaches level 21" width={390} />
    </Plain>
  </TrackPage>
)
