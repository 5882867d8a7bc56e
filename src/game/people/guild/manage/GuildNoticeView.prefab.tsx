/*
 * Uses the shared text window in its `long` form.
 */
import { TextWindow } from "../public/textWindow"

export default <TextWindow title="On the board" max={100} action="Pin it up" long />
