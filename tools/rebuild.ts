/**
 * Builds changed sources for `npm start`, and ends with it. Only a new process knows tables that were declared since the
 * start. tools/install.js runs it for the first build.
 */
import { buildClient } from "./build"

process.once("disconnect", () => process.exit(1))
try {
  await buildClient({ lenient: true })
} catch (error) {
  console.error((error as Error).message)
  process.exit(1)
}
process.exit()
