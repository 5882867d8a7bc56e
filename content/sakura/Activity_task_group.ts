import { levels } from "./levels"

export default [{ id: 500401, task_list: levels.map(({ id }) => 5004_000 + id) }]
