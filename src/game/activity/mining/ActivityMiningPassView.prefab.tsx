/*
 * Builds the pass window from the shared PassWindow part, configured through props alone.
 */
import { PassWindow } from "../common/parts"

export default <PassWindow title="Shaft pass" thing="pass_violet" land="cave" look="violet" rounds guide />
