import { Node } from "../../../../ui/kit"

export const path = "ui/module/crosswar/CrosswarMapScene"

/** The layers of a war map: the land, the units, and their names and markers. */
export default (
  <Node width={10} height={10}>
    <Node name="map" width={25000} height={10000} />
    <Node name="unit" width={10} height={10} />
    <Node name="unitHub" width={10} height={10} />
    <Node name="unitSelect" width={10} height={10} />
    <Node name="unitState" width={10} height={10} />
  </Node>
)
