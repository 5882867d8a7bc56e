/*
 * Shows the shared choice of a trick in the orange look.
 */
import { TrickChoice } from "../common/den/parts"

export default <TrickChoice look="orange" text="It helps you at every door tonight" />
