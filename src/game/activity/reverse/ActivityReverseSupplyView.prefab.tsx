import { SupplyWindow } from "../common/parts"
import { wild } from "./parts"

export default <SupplyWindow title="Supplies" text="Every few hours somebody leaves bones at the gate." {...wild} />
