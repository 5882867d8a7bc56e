import { passLevels } from "../passes/passLevels"

const [box, scroll, whistle, feather] = [1001, 1012, 1013, 1084]

export default passLevels(2, 10, 100, { free: [box, scroll], paid: [whistle, box], second: [feather, scroll] })
