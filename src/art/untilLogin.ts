/** Art and sounds that the login screen needs. */
import { glyphs } from "../../build/generated/glyphs"
import { addGlyphs } from "./glyphSet"
import "./font"
import "./kit"
import "./sounds"

addGlyphs(glyphs)
