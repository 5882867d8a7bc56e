import { pets } from "./pets"

export default pets.map(({ id, name, icon, quality, race }) => ({ id, name, icon, quality, type: [race], unitId: id }))
