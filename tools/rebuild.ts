/** Builds changed sources for `npm start`. Only a new process knows tables that were declared since the start. */
import { buildClient } from "./build"

try {
  await buildClient({ lenient: true })
} catch (error) {
  console.error((error as Error).message)
  process.exit(1)
}
