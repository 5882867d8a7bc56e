/** What the game behind the login is drawn with. It comes while the player stands there. */
import { glyphs } from "../../build/generated/laterGlyphs"
import "./effects"
import "./field"
import { addGlyphs } from "./glyphSet"
import "./maps"
import "./pictures"
import "./rigs"
import "./warLand"

addGlyphs(glyphs)
