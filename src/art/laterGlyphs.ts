import { glyphs } from "../../build/generated/laterGlyphs"
import { addGlyphs } from "./glyphSet"

addGlyphs(glyphs)
