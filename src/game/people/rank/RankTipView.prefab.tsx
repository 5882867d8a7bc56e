/*
 * Lays out a popup with a title and one fixed text.
 */
import { Label, Popup } from "../../../ui/kit"

export default (
  <Popup title="Ranks">
    <Label text="Places are counted anew each time you look." lines={3} width={480} />
  </Popup>
)
