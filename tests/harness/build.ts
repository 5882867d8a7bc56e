import { buildClient } from "../../tools/build"

export default (): Promise<void> => buildClient()
