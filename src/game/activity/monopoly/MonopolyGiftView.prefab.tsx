import { Button } from "../../../ui/kit"
import { PackWindow } from "../common/parts"
import { town } from "./skin"

export default (
  <PackWindow title="Gift shop" thing="present" {...town}>
    <Button name="btnDouble" text="Double it!" icon="upgrade" look="gold" width={260} />
  </PackWindow>
)
