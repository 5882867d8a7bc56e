/*
 * Fills the shared `Overview` layout for the sakura land, under its own path.
 */
import { Overview } from "./Overview"

export const path = "ui/module/crosswar/overview/sakura"

export default <Overview land="sakura" />
