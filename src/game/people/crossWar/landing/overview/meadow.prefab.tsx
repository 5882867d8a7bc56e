/*
 * Fills the shared `Overview` layout for the meadow land, under its own path.
 */
import { Overview } from "./Overview"

export const path = "ui/module/crosswar/overview/meadow"

export default <Overview land="meadow" />
