import { FontAsset } from "../engine/assets/Asset"
import { addMaker } from "../engine/assets/makers"

/** The web font that the page loads. */
addMaker({ kind: "font", paths: /^fonts\/font$/, make: path => new FontAsset(path) })
