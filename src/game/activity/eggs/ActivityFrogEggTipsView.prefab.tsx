import { RatesWindow } from "../common/parts"

export default <RatesWindow height={820} title="Chances" />
