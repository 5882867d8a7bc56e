/** Art and sounds of the game itself. They load while the player is at the login screen. */
import { glyphs } from "../../build/generated/laterGlyphs"
import "./effects"
import "./field"
import { addGlyphs } from "./glyphSet"
import "./maps"
import "./pictures"
import "./rigs"
import "./warLand"

addGlyphs(glyphs)
