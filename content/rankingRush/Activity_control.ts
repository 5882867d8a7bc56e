import { races } from "./races"

const [GROUP, ICON] = [4, 4]

export default races.map(({ type, name }) => ({ id: type, type, name, activity_group: GROUP, main_icon: ICON }))
