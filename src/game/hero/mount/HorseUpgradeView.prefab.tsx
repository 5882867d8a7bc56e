/*
 * Adds a tier label and ten stars to the shared track page. `HorseUpgradeView` looks them up by
 * name, counting from `star1` to `star10`.
 */
import { Icon, Label, Row } from "../../../ui/kit"
import { TrackPage } from "../../shared/tracks/TrackPage"

export default (
  <TrackPage from={150} plus use={["Ride", "Dismount"]}>
    <Label name="txtTier" bold on="blue" width={200} top={56} />
    <Row name="stars" width={400} height={32} bottom={84} gap={4}>
      {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(star => (
        <Icon name={`star${star}`} glyph="star" size={30} color="night" />
      ))}
    </Row>
  </TrackPage>
)
