import { SLOTS } from "./gems"

export default SLOTS.map(id => ({ id, main_attr_group: id }))
