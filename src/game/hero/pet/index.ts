/*
 * Registers the singletons of the pet feature, then sets up its three groups of red dots: free
 * slots, upgrades and composing. The paths come from `redPathOf`, which the pet page also uses.
 */
import { OpenFunction } from "../../../config/contract/functions"
import { PET_PLACES } from "../../../config/contract/pets"
import { countReds } from "../../../ui/red/countRed"
import { PetControl } from "./PetControl"
import { PetDataCache, redPathOf } from "./PetDataCache"
import { PetModel } from "./PetModel"

ISInclude.PetControl = PetControl
ISInclude.PetDataCache = PetDataCache
ISInclude.PetModel = PetModel

/**
 * A function, so that the singleton is looked up when a dot is computed and not while this module
 * loads.
 */
const cache = () => ISN("PetDataCache")
const pets = () => configPet.rows.map(({ id }) => id)
countReds(
  () => PET_PLACES,
  pos => redPathOf("equip", `/pos-${pos}`),
  pos => cache().getPetEquipRedPoint(pos),
  OpenFunction.FUNC_PET,
)
countReds(
  pets,
  id => redPathOf("upgrade", `/pet-${id}`),
  id => cache().getPetUpgradeRedPoint(id),
  OpenFunction.FUNC_PET,
)
countReds(
  pets,
  id => redPathOf("compose", `/pet-${id}`),
  id => cache().getPetComposeRedPoint(id),
  OpenFunction.FUNC_PET,
)
