/** The game's script begins here: the shared services first, then every feature enters its names. */
import { setUp } from "./core/setUp"
import "./core/Launch"
import { NetManager } from "./net/NetManager"

setUp({ NetManager })
