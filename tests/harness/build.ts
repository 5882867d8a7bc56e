import { buildClient } from "../../tools/build"

/** Vitest calls this function once, before all tests. */
export default (): Promise<void> => buildClient()
