import { RatesWindow } from "../common/parts"

export default <RatesWindow title="In the eggs" />
