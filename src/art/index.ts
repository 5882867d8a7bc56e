/** The sample game's art, painted by rule where no file exists. Real art wins by being there. */
import { glyphs } from "../../build/generated/glyphs"
import { addGlyphs } from "./glyphSet"
import "./effects"
import "./field"
import "./font"
import "./kit"
import "./maps"
import "./pictures"
import "./rigs"
import "./sounds"
import "./warLand"

addGlyphs(glyphs)
