/*
 * Fills the shared `Overview` layout for the desert land, under its own path.
 */
import { Overview } from "./Overview"

export const path = "ui/module/crosswar/overview/desert"

export default <Overview land="desert" />
