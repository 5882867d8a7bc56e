import { buildClient } from "../../tools/build"

/** Vitest calls it once, before the first test of a whole client. */
export default (): Promise<void> => buildClient()
